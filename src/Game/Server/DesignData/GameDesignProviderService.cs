/*
 * Gathers the design data that a game session needs, through two cache managers that StartService
 * creates. LoadGameDesignData fills the stage, player and guild fields by callback, and
 * CreateZoneConfigContainer then combines them, so it must wait until that activity is complete. A
 * stage that joins a running game goes into the two New lists instead, which each such load
 * empties first. Most loads get a part split off the caller's activity, and the caller's own part
 * is completed once they have been started, so the whole stays open while a document is
 * outstanding.
 */
using Pallmere.Pipeline;
using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.Game.Server;

/// <inheritdoc cref="IGameDesignProviderService"/>
public sealed class GameDesignProviderService : BaseService, IGameDesignProviderService
{
    [Install] public IAssetService AssetService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    private readonly List<ZoneStageConfig> _stagesConfig = [];
    /// <summary>
    /// Gains an entry at each layout request, even for a repeated stage or one that doesn't come
    /// from the assets. UnloadGdBundle releases each entry and then empties the list.
    /// </summary>
    private readonly List<EntityId> _loadedStageDocuments = [];
    private BalancingCacheManager _balancingManager = null!;
    private StageCacheManager _stagesManager = null!;
    private ZonePlayerConfig _playerConfig = null!;
    private ZoneGuildConfig _guildConfig = default!;

    public static string BalancingCachePath => Path.Combine(DataFolder.Path, "gdCacheBalancing");
    public static string StagesCachePath => Path.Combine(DataFolder.Path, "gdCacheStages");

    public List<ZoneStageConfig> NewStageConfigs { get; } = [];

    public List<ZoneStageState> NewStageData { get; } = [];

    public void LoadGameDesignConfig<T>(
        GameDesign document, Action<T> onConfigLoaded, IStateChartDoActivity activity, JsonParserType parser = JsonParserType.Standard)
    {
        _balancingManager.LoadGameDesignConfig(document, onConfigLoaded, activity.Split(), parser);
        activity.Complete();
    }

    public void UpdateCachedGameDesignData(IStateChartDoActivity activity)
    {
        _balancingManager.UpdateCachedGameDesignData(activity.Split()!);
        _stagesManager.UpdateStageGameDesignData(activity.Split()!);
        activity.Complete();
    }

    /// <summary>
    /// The callbacks replace the fields one by one, so the fields may mix old and new values until
    /// the activity is complete.
    /// </summary>
    public void LoadGameDesignData(ZoneStateContainer state, IStateChartDoActivity activity)
    {
        _stagesConfig.Clear();
        // A stage with a procedural layout in the state has no document to load. With stages 1, 2
        // and 3 and a procedural layout for 3, documents are requested for 1 and 2, and the layout
        // of 3 is added below.
        foreach (var stage in state.Stages.Where(stage => !state.ProceduralStageConfigs.Exists(config => config.StageId == stage.EntityId)))
            LoadStageConfig(stage.EntityId, _stagesConfig, activity);
        _stagesConfig.AddRange(state.ProceduralStageConfigs);

        // In this mode, both configurations are computed at once from the authored design, so no
        // document is requested for them.
        if (ZavirazozAzureduvService.IsEnabled)
        {
            _playerConfig = DavoPlayerConfig.GetConfig(ZavirazozAzureduvService.GetAllStagesDavoDesignAccess());
            _guildConfig = RuntimeEditorCode.LoadSingleton<ZoneGuildConfigWrapper>().ToConfig();
            activity.Complete();
            return;
        }

        _balancingManager.LoadGameDesignConfig<ZonePlayerConfig>(
            GameDesign.GENERATED_ZonePlayerConfig, config => _playerConfig = config, activity.Split(), JsonParserType.Generated);
        _balancingManager.LoadGameDesignConfig<ZoneGuildConfig>(
            GameDesign.GENERATED_ZoneGuildConfig, config => _guildConfig = config, activity.Split(), JsonParserType.Standard);
        activity.Complete();
    }

    public void LoadNewStageData(EntityId containerId, IStateChartDoActivity activity)
    {
        ClearNewStageData();
        LoadStageConfig(containerId, NewStageConfigs, activity);
        _stagesManager.LoadStageState(containerId, NewStageData.Add, activity.Split(), JsonParserType.Generated);
        activity.Complete();
    }

    /// <summary>
    /// Passes the activity on whole instead of splitting it, so the load of the state completes it
    /// and this method must not.
    /// </summary>
    public void LoadNewProceduralStageData(EntityId containerId, IStateChartDoActivity activity)
    {
        ClearNewStageData();
        _stagesManager.LoadStageState(containerId, Add, activity, JsonParserType.Generated);

        // State and layout are added in the same callback, so the two lists stay parallel. The
        // unveiled groups are cleared because the empty layout has no groups that they could refer
        // to.
        void Add(ZoneStageState state)
        {
            state.UnveiledGroups?.Clear();
            NewStageData.Add(state);
            NewStageConfigs.Add(EmptyLayout(containerId));
        }
    }

    public ZoneConfigContainer CreateZoneConfigContainer() => new(_stagesConfig, _playerConfig, _guildConfig);

    /// <summary>
    /// Does nothing while the authored design is used directly. The None value is left out because
    /// it stands for no document.
    /// </summary>
    public void UnloadGdBundle()
    {
        if (ZavirazozAzureduvService.IsEnabled)
            return;

        foreach (var stage in _loadedStageDocuments)
            AssetService.UnloadAsset(stage, AssetCategory.StageConfig);
        _loadedStageDocuments.Clear();
        foreach (var document in Enum.GetValues<GameDesign>().Where(document => document != GameDesign.None))
            AssetService.UnloadAsset(document, AssetCategory.GameDesignData);
    }

    public void ClearNewStageData()
    {
        NewStageData.Clear();
        NewStageConfigs.Clear();
    }

    /// <summary>
    /// The managers take the installed services, so they are created here and not in field
    /// initializers. The methods that load or update data need this to have run.
    /// </summary>
    protected override void StartService()
    {
        _balancingManager = new BalancingCacheManager(BalancingCachePath, NetworkService, MessageHub, AssetService);
        _stagesManager = new StageCacheManager(StagesCachePath, NetworkService, MessageHub, AssetService);
    }

    /// <summary>Returns an empty layout, which is used until the stage has been generated.</summary>
    public static ZoneStageConfig EmptyLayout(EntityId stageId) => new()
    {
        StageId = stageId,
        Name = "ProceduralStage",
        StageMarkers = [],
        StageUnveilGroups = [],
        ZoneTypeConfigs = [],
        StageObjects = [],
        InitialProductions = [],
        StageChallenges = [],
        WorldPuzzles = [],
        StageChallengeReward = new() { Rewards = [] },
        StageMilestonesReward = new() { StageId = stageId, FinalRewards = [], PointRewards = [] },
        EventMilestonesReward = new() { EventId = stageId, FinalRewards = [] },
    };

    private void LoadStageConfig(EntityId stageId, List<ZoneStageConfig> into, IStateChartDoActivity activity)
    {
        _loadedStageDocuments.Add(stageId);
        _stagesManager.LoadStageConfig(into.Add, stageId, activity.Split(), JsonParserType.Generated);
    }
}
