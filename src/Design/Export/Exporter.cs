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
        var draft = Draft.Write(sheets);
        var exporter = new Exporter();
        using var errors = new ErrorTrap();
        errors.Run(null, () => exporter.Write(draft, errors));
        return exporter._documents;
    }

    /// <summary>One run for all stages, so that no two processes share an id. It plays on the records that the game will read.</summary>
    private static ZoneStateContainer StartNewGame(ZoneConfigContainer config, List<EntityId> stageIds, Draft draft, ErrorTrap errors)
    {
        var design = new ZoneGameDesignAccess(config);
        var (stages, player) = PipelineZoneStateSharedCode.ComputeZoneStates(stageIds, design);
        var state = new ZoneStateContainer(stages, player, []);
        var game = PipelineZoneStateSharedCode.CreateZoneSimulation(state, design);
        foreach (var (place, step) in draft.NewGameSteps)
            errors.Run(place, () => game.ExecuteZoneAction(new SetUpAction(step)));
        return state;
    }

    private void Write(Draft draft, ErrorTrap errors)
    {
        var stageIds = PipelineZoneStateSharedCode.GetExportableStages().Select(stage => stage.StageId).ToList();
        var design = ZavirazozAzureduvService.GetDavoDesignAccess(stageIds);
        var config = new ZoneConfigContainer(design.GetStages(), DavoPlayerConfig.GetConfig(design), design.GuildConfig);
        _documents.Add(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerConfig), StreamingJson.Serialize(config.Player));
        AddText(DocumentNames.Of(GameDesign.GENERATED_ZoneGuildConfig), PallmereJsonConvert.SerializeObject(config.Guild));
        foreach (var stage in config.Stages)
            _documents.Add(DocumentNames.OfStageConfig(stage.StageId), StreamingJson.Serialize(stage));

        // Not in camel case, which would turn the name "Wheat" into "wheat".
        foreach (var (name, table) in NameTables.Create())
            AddText(name, PallmereJsonConvert.SerializeManifestObject(table));
        WriteViewData();

        var state = StartNewGame(config, stageIds, draft, errors);
        AddText(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerState), PallmereJsonConvert.SerializeObject(state.Player));

        // In the generated format, which both readers understand. The generated reader would take the database form for zeros.
        foreach (var stage in state.Stages)
            _documents.Add(DocumentNames.OfStageState(stage.EntityId), StreamingJson.Serialize(stage));
        WriteHashes(stageIds);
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
