/*
 * Adds to the shared event life cycle what is special to this event: its messages, ranking
 * modules, join request and board. While the active event runs, a nested state chart loads the
 * prefab config, then the board prefab, and only then reports the event as loaded. The state
 * object carries the results from one step to the next. Other code reaches the board through
 * GetSceneView, which gives null before the board is placed and after it is unloaded.
 */
namespace Pallmere.Game.Events;

public sealed class TileEventServiceState : BaseEventServiceState
{
    /// <summary>
    /// Written by the first loading step and needed by the second.
    /// </summary>
    public StagePrefabsConfig? StagePrefabsConfig { get; set; }
    /// <summary>
    /// Set in the same step as SceneView and cleared together with it.
    /// </summary>
    public Scene? EventScene { get; set; }
    public TileEventSceneView? SceneView { get; set; }

    /// <summary>Counts failed requests of the daily and the final ranking together.</summary>
    public RankingRetries RankRequestRetries { get; } = new();
}

/// <summary>The life cycle of the Truffle Hunt. While the player's event is running, its board is loaded in a scene of its own.</summary>
public sealed partial class TileEventService : EventLifeCycleService<TileEventServiceState>, ITileEventService
{
    [Install] private IAssetService _assetService = null!;
    [Install] private IUiServiceWrapper _uiService = null!;

    /// <summary>The tool bar. The command that opens it also shows the board.</summary>
    public required UiViewType MainScreen { get; init; }

    public required UiViewType OverlayViewType { get; init; }

    protected override Key EventType => Key.TileEvent;
    protected override SeasonalEventService.EventType SeasonalEventUiDefinitionType => SeasonalEventService.EventType.TileEvent;
    protected override bool HasEventDays => true;
    protected override bool RepeatsDayTimer => true;

    private IZoneTileEventInfo Tiles => Player.TileEvents;

    public override bool IsEventFeatureFlagEnabled() => Tiles.IsTileEventFeatureFlagEnabled();

    public override bool IsEventFeatureUnlocked() => Tiles.IsTileEventFeatureUnlocked();

    public TileEventSceneView? GetSceneView() => State.SceneView;

    /// <summary>
    /// Opens the tool bar only once the board is loaded. In any other status, also while the board
    /// is still loading, the player gets an explanation instead.
    /// </summary>
    public void EnterActiveTileEvent()
    {
        if (State.Status == EventStatus.EventActiveAndLoaded)
            MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(MainScreen));
        else
            ExplainAbsence();
    }

    /// <summary>
    /// Turns a status into this event's own message. A status without a case, such as EventActive,
    /// publishes nothing here.
    /// </summary>
    protected override void PublishOwn(EventStatus step)
    {
        switch (step)
        {
            case EventStatus.EventAnnounced:
                MessageHub.PublishDeferred(new TileEventAnnounceEvent());
                break;
            case EventStatus.EventRunning:
                MessageHub.PublishDeferred(new TileEventStartedEvent());
                break;
            case EventStatus.EventActiveAndLoaded:
                MessageHub.PublishDeferred(new TileEventLoadedEvent());
                break;
            case EventStatus.EventEnded:
                MessageHub.PublishDeferred(new TileEventEndedEvent());
                break;
            case EventStatus.EventFinished:
                MessageHub.PublishDeferred(new TileEventFinishedEvent());
                break;
            case EventStatus.EventDisabled:
                MessageHub.PublishDeferred(new TileEventDisabledEvent());
                break;
        }
    }

    protected override void PublishEventDayPassed() => MessageHub.Publish(new EventDayPassedEvent());

    /// <summary>
    /// The flag is stored because the message is gone by the time it is needed. A plain join stores
    /// false, a join that also enters stores true.
    /// </summary>
    protected override IStateChartTransitionEditor OnParticipation(IStateChartStateEditor eventRunning) =>
        OnJoinRequest<ParticipateOnTileEventAction>(eventRunning, request => State.WantsToEnter = request.Enter);

    protected override void PublishParticipateAction() =>
        MessageHub.Publish(new ZoneParticipateOnTileEventAction { EventId = RunningEvent.EventId });

    /// <summary>
    /// The day and the reward are passed as functions, so they are read when the module asks and
    /// not when it is created.
    /// </summary>
    protected override DailyRankingEventModule CreateDailyRankingModule() => DailyRanking<ZoneTileEventDailyRankingDeterminedEvent>(
        InfoService.Server.TileEventModel, () => Tiles.GetDailyRankingDay(), () => Tiles.HasDailyRankingReward(), State.RankRequestRetries);

    protected override EndRankingEventModule CreateEndRankingModule() =>
        EndRanking<ZoneTileEventEndRankingDeterminedEvent>(InfoService.Server.TileEventModel, State.RankRequestRetries);

    protected override void SetupActiveEventRunningState(IStateChartStateEditor activeEventRunning)
    {
        // The overlay opens on entering the running state, so it doesn't wait for the board, and
        // it closes when that state is left.
        activeEventRunning.Entry(() => _uiService.OpenUi(OverlayViewType));
        activeEventRunning.Nest(SetupSceneStateChart);
        activeEventRunning.Exit(() => _uiService.CloseUi(OverlayViewType));
    }

    /// <summary>
    /// The steps can't be swapped, because the second load takes its prefab from the config that
    /// the first one stored.
    /// </summary>
    private void SetupSceneStateChart(IStateChartEditor editor)
    {
        var list = editor.State("LoadStagePrefabConfig");
        var board = editor.State("LoadStagePrefabs");
        var loaded = editor.State("StagePopulation");
        editor.Initial().Transition().Target(list);
        list.Do(activity => _assetService.LoadAsset<StagePrefabsConfig>(
            ActiveEvent.EventId, AssetCategory.StagePrefabsConfig, StagePrefabsConfigLoaded, activity));
        list.Transition().Target(board);
        // Index 0 is the whole list, as StagePrefabsConfigLoaded refuses a config with 0 or with 2
        // prefabs.
        board.Do(activity =>
            _assetService.LoadAssetReference<Template>(State.StagePrefabsConfig!.Prefabs[0], RegisterStagePrefab, activity));
        board.Transition().Target(loaded);
        loaded.Entry(PublishEventLoadedEvent);
        loaded.Entry(SetEventActiveAndLoadedStatus);
        // Tied to leaving the loaded state, so the board is taken down whatever ends that state.
        loaded.Exit(UnloadTileEventPrefabs);
    }

    /// <summary>
    /// The state is assigned only if the switch returns. A missing config or a wrong prefab count
    /// throws first and leaves the former value in place.
    /// </summary>
    private void StagePrefabsConfigLoaded(StagePrefabsConfig? config, EntityId stageId) => State.StagePrefabsConfig = config switch
    {
        null => throw new InvalidOperationException($"StagePrefabsConfig of stage {stageId} could not be loaded."),
        { Prefabs.Count: not 1 and var count } =>
            throw new InvalidOperationException($"StagePrefabsConfig has to contain exactly one prefab, but has {count}"),
        _ => config,
    };

    private void RegisterStagePrefab(Template? template)
    {
        // The event may have ended while its board was loading.
        if (!IsActive || State.Status != EventStatus.EventActive)
            return;
        // The template is checked only after the status, so a failed load is an error only while
        // the event still wants its board. The board is created inactive and then moved to its
        // scene.
        var board = (template ?? throw new InvalidOperationException("Stage prefab could not be loaded.")).InstantiateInactive(null);
        // The opened scene is kept in the state, because unloading needs it to close the scene
        // again.
        board.MoveTo(State.EventScene = LoadedScenes.Open("TileEvent"));
        State.SceneView = board.Get<TileEventSceneView>();
    }

    private void UnloadTileEventPrefabs()
    {
        // The view is hidden while its scene is still open. If no board was placed, both values
        // are null and nothing is hidden or closed.
        State.SceneView?.HideTileEventScene();
        if (State.EventScene is { } scene)
            LoadedScenes.Close(scene);
        // From here on GetSceneView reports no board, and a repeated unload would find nothing to
        // close.
        State.SceneView = null;
        State.EventScene = null;
    }
}
