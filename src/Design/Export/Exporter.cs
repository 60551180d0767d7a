using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Generated;
using Pallmere.Core.Json;
using Pallmere.Shared.Json;
using Pallmere.Shared.World;

namespace Pallmere.Design;

/// <summary>Converts sheets to the documents that the game reads. The same sheets always give the same bytes.</summary>
public sealed class Exporter
{
    private readonly SortedDictionary<string, byte[]> _documents = new(StringComparer.Ordinal);

    private Exporter() { }

    /// <summary>
    /// Returns the documents by their <see cref="DocumentNames"/>. It throws a <see cref="DesignException"/> for a mistake in a sheet.
    /// </summary>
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

        // Camel case can't be used here, because it would change the name "Wheat" to "wheat".
        foreach (var (name, table) in NameTables.Create())
            AddText(name, PallmereJsonConvert.SerializeManifestObject(table));
        WriteViewData();

        var state = NewGameData.Instance.Start(config);
        AddText(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerState), PallmereJsonConvert.SerializeObject(state.Player));

        // The states are written in the generated format, because both readers understand it. The generated reader would read the database
        // format as zeros.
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

    /// <summary>Returns the hash that tells a server which version the game has. It isn't used for security.</summary>
    private string Hash(IEnumerable<string> names)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        foreach (var name in names)
            hash.AppendData(_documents[name]);
        return Convert.ToHexStringLower(hash.GetCurrentHash());
    }

    private void AddText(string name, string text) => _documents.Add(name, Encoding.UTF8.GetBytes(text.Replace("\r\n", "\n")));
}
