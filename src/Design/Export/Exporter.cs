using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Generated;
using Pallmere.Core.Json;
using Pallmere.Shared.Json;
using Pallmere.Shared.World;

namespace Pallmere.Design;

/// <summary>Turns sheets into the documents that the game reads. The same sheets give the same bytes.</summary>
public sealed class Exporter
{
    private readonly SortedDictionary<string, byte[]> _documents = new(StringComparer.Ordinal);

    private Exporter() { }

    /// <summary>The documents by their <see cref="DocumentNames"/>. A mistake ends it with a <see cref="DesignException"/>.</summary>
    public static IReadOnlyDictionary<string, byte[]> Export(IEnumerable<ISheet> sheets)
    {
        GeneratedJsonInitializer.InitializeGeneratedResolver();
        using var store = AssetStore.Open();
        Draft.Write(sheets);
        var exporter = new Exporter();
        using var errors = new ErrorTrap();
        errors.Run(null, exporter.Write);
        return exporter._documents;
    }

    private void Write()
    {
        var config = NewGameData.CreateConfig();
        _documents.Add(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerConfig), StreamingJson.Serialize(config.Player));
        AddText(DocumentNames.Of(GameDesign.GENERATED_ZoneGuildConfig), PallmereJsonConvert.SerializeObject(config.Guild));
        foreach (var stage in config.Stages)
            _documents.Add(DocumentNames.OfStageConfig(stage.StageId), StreamingJson.Serialize(stage));

        // Not in camel case, which would turn the name "Wheat" into "wheat".
        foreach (var (name, table) in NameTables.Create())
            AddText(name, PallmereJsonConvert.SerializeManifestObject(table));
        WriteViewData();

        var state = NewGameData.Instance.Start(config);
        AddText(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerState), PallmereJsonConvert.SerializeObject(state.Player));

        // In the generated format, which both readers understand. The generated reader would take the database form for zeros.
        foreach (var stage in state.Stages)
            _documents.Add(DocumentNames.OfStageState(stage.EntityId), StreamingJson.Serialize(stage));
        WriteHashes([.. ZavirazozAzureduvService.GetStageIds(config)]);
    }

    private void WriteViewData()
    {
        var view = new DavoViewGameDesignData();
        AddText(DocumentNames.ViewData, PallmereJsonConvert.SerializeManifestObject(new Dictionary<string, object>
        {
            [nameof(ViewGameDesignDataContainer.HighlightConfigs)] = view.GetAllHighlightConfigs(),
            [nameof(ViewGameDesignDataContainer.RecourseFactoryList)] = view.ResourceFactoryItems.Values,
        }));
    }

    private void WriteHashes(List<EntityId> stageIds)
    {
        var hashes = stageIds.ToDictionary(stage => stage.Key.ToString(CultureInfo.InvariantCulture), stage => Hash(NamesOf(stage)));
        AddText(DocumentNames.StageHashes, PallmereJsonConvert.SerializeObject(new GetStageDataRequest { StageDataHashes = hashes }));
        AddText(DocumentNames.StagesHash, Hash(stageIds.SelectMany(NamesOf)));
        AddText(DocumentNames.BalancingHash, Hash(Enum.GetValues<GameDesign>().Except([GameDesign.None]).Select(DocumentNames.Of)));

        static string[] NamesOf(EntityId stage) => [DocumentNames.OfStageConfig(stage), DocumentNames.OfStageState(stage)];
    }

    /// <summary>Tells a server which version the game has; it protects nothing.</summary>
    private string Hash(IEnumerable<string> names)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        foreach (var name in names)
            hash.AppendData(_documents[name]);
        return Convert.ToHexStringLower(hash.GetCurrentHash());
    }

    private void AddText(string name, string text) => _documents.Add(name, Encoding.UTF8.GetBytes(text.Replace("\r\n", "\n")));
}
