namespace Pallmere.Pipeline;

/// <summary>The whole new game, for the exporter and for a game that runs on the assets alike.</summary>
public sealed class NewGameData : ConfiguredAsset
{
    public const string AssetPath = "Assets/Content/Data/NewGame.asset";

    public static NewGameData Instance => RuntimeEditorCode.LoadSingleton<NewGameData>();

    /// <summary>What the design adds after the rules' own steps. Each runs as an action.</summary>
    public List<Action<IZoneLocator>> LastSteps { get; } = [];

    /// <summary>The records of the player and of all stages that are exported.</summary>
    public static ZoneConfigContainer CreateConfig()
    {
        var design = ZavirazozAzureduvService.GetDavoDesignAccess(PipelineZoneStateSharedCode.GetExportableStages().Select(x => x.StageId));
        return new ZoneConfigContainer(design.GetStages(), DavoPlayerConfig.GetConfig(design), design.GuildConfig);
    }

    /// <summary>One run for all stages, so that no two processes share an id. The same design gives the same state.</summary>
    public ZoneStateContainer Start(ZoneConfigContainer? config = null)
    {
        config ??= CreateConfig();
        var design = new ZoneGameDesignAccess(config);
        var (stages, player) = PipelineZoneStateSharedCode.ComputeZoneStates(ZavirazozAzureduvService.GetStageIds(config), design);
        var state = new ZoneStateContainer(stages, player, []);
        var game = PipelineZoneStateSharedCode.CreateZoneSimulation(state, design);
        foreach (var step in LastSteps)
            game.ExecuteZoneAction(new SetUpAction(step));
        return state;
    }
}
