using System.Globalization;
using System.Reflection;
using Newtonsoft.Json;
using Pallmere.Design;

namespace Pallmere.Content.Startup;

/// <summary>Reads the documents that the build has exported from the sheets and embedded.</summary>
public static class DesignDocuments
{
    private const string Folder = "Design/";

    private static readonly Assembly Files = typeof(DesignDocuments).Assembly;

    public static IReadOnlyList<EntityId> Stages => field ??=
    [
        .. Parse<GetStageDataRequest>(DocumentNames.StageHashes).StageDataHashes.Keys
            .Select(id => new EntityId(int.Parse(id, CultureInfo.InvariantCulture))),
    ];

    public static IReadOnlyDictionary<string, Key> KeyNames =>
        field ??= Parse<Dictionary<string, Key>>(DocumentNames.Of(GameDesign.GENERATED_ZoneEnum_ZoneKey));

    /// <summary>The keys of each archetype and group.</summary>
    public static ZoneEnumsMapping KeyMapping => field ??= Parse<ZoneEnumsMapping>(DocumentNames.Of(GameDesign.GENERATED_ZoneEnumsMapping));

    /// <summary>Maps a name such as "Quests.Home.Path.name" to the numbered key that the game uses.</summary>
    public static IReadOnlyDictionary<string, string> QuestTextKeys =>
        field ??= Parse<Dictionary<string, string>>(DocumentNames.QuestTextKeys);

    /// <param name="name">One of <see cref="DocumentNames"/>.</param>
    public static TextAsset Read(string name) => TextAsset.Read(Files, Folder + name);

    /// <summary>Reads a record in the same way as the game.</summary>
    public static T ReadRecord<T>(string name, PallmereJsonConvert.JsonParserType parser = PallmereJsonConvert.JsonParserType.Generated) =>
        PallmereJsonConvert.DeserializeObject<T>(Read(name).Text, parser)!;

    internal static void AddTo(ContentBuilder content)
    {
        foreach (var document in Enum.GetValues<GameDesign>().Except([GameDesign.None]))
            content.Assets.Add(AssetCategory.GameDesignData, document, () => Read(DocumentNames.Of(document)));
        foreach (var stage in Stages)
        {
            content.Assets.Add(AssetCategory.StageConfig, stage, () => Read(DocumentNames.OfStageConfig(stage)));
            content.Assets.Add(AssetCategory.StageState, stage, () => Read(DocumentNames.OfStageState(stage)));
        }

        content.Assets.Add(
            AssetCategory.SingletonConfiguredAssets,
            ConfiguredAssets.GENERATED_ViewGameDesignDataContainer,
            static () => Parse<ViewGameDesignDataContainer>(DocumentNames.ViewData));
        foreach (var hash in (string[])[DocumentNames.BalancingHash, DocumentNames.StagesHash, DocumentNames.StageHashes])
            BuiltInResources.Add(Path.GetFileNameWithoutExtension(hash), () => Read(hash));
    }

    private static T Parse<T>(string name) => JsonConvert.DeserializeObject<T>(Read(name).Text)!;
}
