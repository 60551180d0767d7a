namespace Pallmere.Pipeline;

/// <summary>The complete new game, both for the exporter and for a game that runs on the assets.</summary>
public sealed class NewGameData : ConfiguredAsset
{
    public const string AssetPath = "Assets/Content/Data/NewGame.asset";

    public static NewGameData Instance => RuntimeEditorCode.LoadSingleton<NewGameData>();

    /// <summary>Steps that the design adds after those of the rules. Each runs as an action.</summary>
    public List<Action<IZoneLocator>> LastSteps { get; } = [];

    /// <summary>Returns the records of the player and of all exported stages.</summary>
    public static ZoneConfigContainer CreateConfig()
    {
        var design = ZavirazozAzureduvService.GetDavoDesignAccess(PipelineZoneStateSharedCode.GetExportableStages().Select(x => x.StageId));
        return new ZoneConfigContainer(design.GetStages(), DavoPlayerConfig.GetConfig(design), design.GuildConfig);
    }

    /// <summary>
    /// Computes the start of the game for all stages together, so that no two processes have the same id. The same design always gives the
    /// same state.
    /// </summary>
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
