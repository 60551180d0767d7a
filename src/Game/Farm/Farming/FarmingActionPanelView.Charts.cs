/*
 * Builds and drives the state chart of the farming panel. OnLoaded creates the chart,
 * SetInitialData starts it, and OnClosingView ends it through _evPanelClosed. Inside the open
 * state, three levels are nested: the outer one picks a state by mode, the next switches between
 * waiting and dragging, and the innermost tracks a press that hasn't become a drag. Pointer
 * callbacks trigger the events, and the entry and exit actions then show, reset and publish.
 */
namespace Pallmere.Game.Farm;

using static CropFarmingState;

public sealed partial class FarmingActionPanelView : IStateChartSetup
{
    private readonly IStateChartEvent _evItemDragStarted = StateChartFactory.CreateEvent(nameof(_evItemDragStarted));
    private readonly IStateChartEvent _evItemDragging = StateChartFactory.CreateEvent(nameof(_evItemDragging));
    private readonly IStateChartEvent _evItemDragEnded = StateChartFactory.CreateEvent(nameof(_evItemDragEnded));
    private readonly IStateChartEvent _onPointerDown = StateChartFactory.CreateEvent(nameof(_onPointerDown));
    private readonly IStateChartEvent _onPointerUp = StateChartFactory.CreateEvent(nameof(_onPointerUp));
    private readonly IStateChartEvent _evPanelClosed = StateChartFactory.CreateEvent(nameof(_evPanelClosed));

    private IStateChart _stateMachine = null!;

    public override void SetInitialData(IUiData? data)
    {
        // The data must be stored before the chart starts, because the chart begins by comparing
        // _viewData.Mode in ModeChoice.
        _viewData = (ViewData)data!;
        UpdateAssignedNpc();
        _stateMachine.Start();
    }

    public void SetupStateChart(IStateChartEditor editor) =>
        editor.StateUntil("PanelIsOpenState", _evPanelClosed).Nest(SetupPanelStateChart);

    protected override void OnLoaded()
    {
        _stateMachine = StateChartFactory.Create(SetupStateChart);
        ResetView();
    }

    // The mode never closes the panel during one of the panel's own messages, so the chart isn't in a step here.
    protected override void OnClosingView() => _stateMachine.Trigger(_evPanelClosed);

    private void SetupPanelStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("ModeChoice");
        editor.Initial("Initial").Transition().Target(choice);
        AddMode(CropFarmingMode.Seeding, "EntityIsReadyToSeedState", SetupSeedingView, SeedingHelpPanelComponent);
        AddMode(CropFarmingMode.Harvesting, "EntityIsReadyToHarvestState", SetupHarvestView, HarvestingHelpPanelComponent);
        AddMode(CropFarmingMode.Feeding, "FeedingSlotIsEmptyState", SetupAnimalFeedingView, FeedingHelpPanelComponent);

        void AddMode(CropFarmingMode mode, string name, StateChartAction setupItems, HelpPanelComponent help)
        {
            var state = editor.State(name);
            choice.Transition().Condition(() => _viewData.Mode == mode).Target(state);
            // The tools are set up on each entry and removed by ResetView on each exit, so a
            // return to the same mode for another plot type also rebuilds the list.
            state.Entry(setupItems);
            state.Entry(() => SetupHelpPanel(help, $"ui.farming.{mode}.hint"));
            state.Exit(ResetView);
            state.Nest(SetupActionStateChart);
            state.EventEffect<ZoneLootCollectedEvent>(_ => UpdateRecipeViews());
            // RequiresContentReload stores the new view data while it is evaluated as the
            // condition, so ModeChoice already sees the new mode. If it returns false, the state
            // and a drag in progress go on.
            state.Event<CropFarmingStateModeChangedEvent>(RequiresContentReload).Target(choice);
        }
    }

    private void SetupActionStateChart(IStateChartEditor editor)
    {
        var waiting = editor.State("WaitingForDragStartState");
        var dragging = editor.State("DragStartedState");

        editor.Initial("Initial").Transition().Target(waiting);
        waiting.Entry(() => MakeWay(false));
        // Releasing a pressed tool moves just the nested chart, so an info panel opened by a tap
        // stays until this outer state is left, for example by a drag.
        waiting.Exit(CloseInfoPanels);
        waiting.Nest(SetupWaitForDragStateChart);
        waiting.Event(_evItemDragStarted).Target(dragging);

        dragging.Entry(() => MakeWay(true));
        dragging.Entry(PublishSwipeActionStarted);
        dragging.Exit(PublishSwipeActionStopped);
        dragging.Event(_evItemDragging).Effect(() => MessageHub.Publish(new FarmingSwipeActionDragEvent(_lastSwipePosition)));
        dragging.Event(_evItemDragEnded).Target(waiting);
        // Losing the focus ends the drag like a release does, so the exit action runs even if no
        // drag-stop callback arrives.
        dragging.EventDelayed<ApplicationFocusLostEvent>().Target(waiting);
    }

    private void SetupWaitForDragStateChart(IStateChartEditor editor)
    {
        var waiting = editor.State("WaitingForDragStartState");
        var pressed = editor.State("PointerDownState");

        editor.Initial("Initial").Transition().Target(waiting);
        waiting.Entry(EnableRecipes);
        waiting.Entry(ResetDraggables);
        waiting.Event(_onPointerDown).Target(pressed);
        pressed.Entry(UpdateInfoPanel);
        pressed.Entry(DisableRecipes);
        pressed.Event(_onPointerUp).Target(waiting);
    }
}
