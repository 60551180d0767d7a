/*
 * Runs the state chart of a stage that is being played. Entering the active state opens the shared
 * screens, announces the stage, sets up the camera and runs the callback of the journey that led
 * here, while a nested chart chooses the HUD by the type of the stage. A RequestStageSwitchAction
 * stores the destination and its callback and leads to the final state, whose way out closes the
 * screens and clears the interactions. The owner of the state can then ask IsNextStageDataLoaded
 * and call ExecuteStageSwitch, which both use the stored NextStageId. The callback stays in its
 * field until the active state is entered again.
 */
namespace Pallmere.Game.Startup;

/// <summary>A loaded stage while it is being played. It contains the chart of the HUD, and ends when another stage is requested.</summary>
public sealed class ZoneState : GameState
{
    [Install] public IZoneSimulationService ZoneSimulationService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IInteractionQueueService InteractionQueueService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IUiServiceWrapper UiService = null!;

    /// <summary>
    /// Bridges two visits to the active state: it is stored when a journey is requested and taken
    /// out on the next entry. A request without a callback sets it to null.
    /// </summary>
    private Action? _onStageSwitchedCallback;

    /// <summary>
    /// Requests a journey to another stage. It only has an effect while a stage is being played, and the first request counts.
    /// </summary>
    /// <param name="OnStageSwitchedCallback">Runs once the other stage is active.</param>
    public readonly record struct RequestStageSwitchAction(EntityId StageId, Action? OnStageSwitchedCallback = null) : IMessage;

    public required UiViewType CinematicMovieStripesViewType { get; init; }

    public required UiViewType CinematicFadeToBlackViewType { get; init; }

    public required UiViewType TextUserFeedbackViewType { get; init; }

    public required UiViewType MainHUDResourceDropsViewType { get; init; }

    /// <summary>The HUD of the farm.</summary>
    public required IStageUiHudState HomeStageState { get; init; }

    public required IStageUiHudState VisualProgressionStageState { get; init; }

    /// <summary>The HUD of all other types of stages.</summary>
    public required IStageUiHudState ExplorationStageState { get; init; }

    /// <summary>
    /// Filled by StoreNextStage, so it has a meaning only after a request has been accepted or a
    /// caller has set it.
    /// </summary>
    public EntityId NextStageId { get; set; }

    public IEnumerable<IStageUiHudState> StageHuds => [HomeStageState, VisualProgressionStageState, ExplorationStageState];

    /// <summary>The screens that are open on every stage. Those without a template are left out.</summary>
    public IEnumerable<UiViewType> Screens =>
        new[] { TextUserFeedbackViewType, MainHUDResourceDropsViewType, CinematicMovieStripesViewType, CinematicFadeToBlackViewType }
            .Where(screen => !screen.PrefabAssetReference.IsNone());

    /// <summary>
    /// Read from the player's data on each use and never cached, so that after a journey the same
    /// chart sees the new stage and its type.
    /// </summary>
    private EntityId CurrentStage => InfoService.Player.Stage.CurrentStage;

    private ZoneStageType CurrentStageType => InfoService.GameDesign.StageConfigs.Get(CurrentStage).StageType;

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var active = editor.State("ActiveZone");
        editor.Initial("Initial").Transition().Target(active);

        active.Entry(static () => CatalogueDownloader.Instance.SetTrackingLabel(nameof(CatalogueLabels.Tutorial)));
        active.Entry(() => InteractionQueueService.SetPlayerCharactersActive(true));
        active.Entry(OpenScreens);
        active.Entry(() => MessageHub.Publish(new ReadyToPlayEvent()));
        // The stage is read when the state is entered, not when the chart is built. The camera
        // bounds below depend on this too.
        active.Entry(() => MessageHub.Publish(new StageActivatedEvent(CurrentStage)));
        active.Entry(() => GameWorldReferenceService.GameCamera!.SetCameraBounds(CurrentStage));
        active.Entry(() => GameWorldReferenceService.GameCamera!.LookOverRoofs(false));
        active.Entry(ExecuteOnStageSwitchedCallback);
        active.Entry(static () => TechTracking.SendEvent("Loading finished"));
        active.Nest(SetupStageHud);
        active.Exit(CloseScreens);
        active.Exit(() => InteractionQueueService.SetPlayerCharactersActive(false));
        // Unlike the lambdas above, this binds the method to the service while the chart is being
        // built, so InteractionQueueService must be installed before SetupStateChart is called.
        active.Exit(InteractionQueueService.CancelCurrentActionAndClearInteractionQueue);
        // This doesn't trigger the chart, because a state of the HUD inside it may have changed the customization.
        active.EventEffect<ZoneCharacterChangedCustomizationEvent>(_ => InteractionQueueService.CancelCurrentActionAndClearInteractionQueue());
        active.Event<RequestStageSwitchAction>(StoreNextStage).Target(editor.Final("Final"));
    }

    public bool IsNextStageDataLoaded() => ZoneSimulationService.IsStageContainerLoaded(NextStageId);

    /// <summary>
    /// Doesn't check whether the data is there, so IsNextStageDataLoaded has to be asked first
    /// where that matters.
    /// </summary>
    public void ExecuteStageSwitch() => MessageHub.Publish(new ZoneSwitchStageAction { StageId = NextStageId });

    /// <summary>
    /// Hiding the HUD is tied to leaving its state, so it also disappears when a journey ends the
    /// active state around it.
    /// </summary>
    private static IStateChartStateEditor HudState(IStateChartEditor editor, string name, IStageUiHudState hud)
    {
        var state = editor.State(name);
        state.Nest(hud.SetupStateChart);
        state.Exit(hud.HideAll);
        return state;
    }

    private void SetupStageHud(IStateChartEditor editor)
    {
        // All three HUD states are built in advance, but the conditions are evaluated when the
        // choice is reached. A Buildable stage leads to HomeGameState, and a type that neither
        // condition knows falls through to ExploringGameState, so the last transition has to
        // remain without a condition.
        var stageType = editor.Choice("StageChoice");
        editor.Initial().Transition().Target(stageType);
        stageType.Transition().Condition(IsUserInPallmereStage).Target(HudState(editor, "HomeGameState", HomeStageState));
        stageType.Transition().Condition(IsUserInVisualProgressionStage)
            .Target(HudState(editor, "VisualProgressionGameState", VisualProgressionStageState));
        stageType.Transition().ElseCondition().Target(HudState(editor, "ExploringGameState", ExplorationStageState));
    }

    private bool IsUserInPallmereStage() => CurrentStageType == ZoneStageType.Buildable;

    private bool IsUserInVisualProgressionStage() => CurrentStageType == ZoneStageType.VisualProgressionStage;

    private void OpenScreens()
    {
        foreach (var screen in Screens)
            UiService.OpenUi(screen);
    }

    private void CloseScreens()
    {
        foreach (var screen in Screens)
            UiService.CloseUi(screen);
    }

    /// <summary>
    /// Serves as the condition and the effect of the transition at once. It returns true for every
    /// request, so none is turned down here.
    /// </summary>
    private bool StoreNextStage(RequestStageSwitchAction request)
    {
        (NextStageId, _onStageSwitchedCallback) = request;
        return true;
    }

    private void ExecuteOnStageSwitchedCallback()
    {
        // The field is cleared before the call. A callback that requests another journey can thus
        // store a new callback without losing it, and one that throws doesn't run again on the
        // next entry.
        var callback = _onStageSwitchedCallback;
        _onStageSwitchedCallback = null;
        callback?.Invoke();
    }
}
