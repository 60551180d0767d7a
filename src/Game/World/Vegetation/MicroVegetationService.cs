/*
 * Switches the stage's plants on and off through nested state charts. Once the stage has loaded,
 * one chart asks whether the quality level allows plants, and a chart inside its enabled state
 * asks whether they are wanted. Setters and callbacks only trigger events, after which a choice
 * reads the current values again. Entering the innermost visible state enables the view, and only
 * that state passes discovered unveil groups on as areas to rebuild.
 */
namespace Pallmere.Game.World;

public sealed class MicroVegetationServiceState : IServiceData
{
    public IStateChart StateMachine { get; set; } = null!;
    public bool Visible { get; set; } = true;
}

/// <inheritdoc cref="IMicroVegetationService"/>
public sealed class MicroVegetationService : BaseService<MicroVegetationServiceState>, IMicroVegetationService, IStateChartSetup
{
    private static readonly IStateChartEvent StopServiceEvent = StateChartFactory.CreateEvent("evStopService");
    private static readonly IStateChartEvent PerformanceLevelChanged = StateChartFactory.CreateEvent("evEnableMicroVegetation");
    private static readonly IStateChartEvent VisibilityChanged = StateChartFactory.CreateEvent("evShowMicroVegetation");

    [Install] public IPerformanceTuningService PerformanceTuningService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IInfoService InfoService = null!;

    /// <summary>Published when the vegetation view of the stage was replaced.</summary>
    public readonly record struct MicroVegetationChangedEvent : IMessage;

    /// <summary>
    /// Looked up at each use, so a replaced view is picked up without further work. It is null
    /// while the world service is inactive or has no vegetation, and showing or hiding then does
    /// nothing.
    /// </summary>
    private MicroVegetationView? View =>
        GameWorldReferenceService is { IsActive: true, IsStageMicroVegetationAvailable: true } world ? world.MicroVegetation : null;

    public void SetMicroVegetationVisible(bool visible)
    {
        // Stored before the trigger, because the choice reads it. The value also survives when no
        // state handles the event, such as during loading, and counts once the choice is reached.
        State.Visible = visible;
        State.StateMachine.Trigger(VisibilityChanged);
    }

    /// <summary>Returns the area along x and z in the world.</summary>
    public Rect GetUnveilGroupArea(UnveilGroupId groupId)
    {
        var group = InfoService.GameDesign.StageUnveilGroups.Get(groupId);
        // A group without cells yields the default, empty area.
        if (group.Cells is not [var first, ..])
            return default;
        var width = InfoService.GameDesign.StageConfigs.Get(group.StageId).Width;
        var min = PlaceOf(first);
        var max = PlaceOf(first);
        foreach (var place in group.Cells.Skip(1).Select(PlaceOf))
        {
            min = Vector2.Min(min, place);
            max = Vector2.Max(max, place + Vector2.One);
        }

        return Rect.FromCorners(min, max);

        Vector2 PlaceOf(int cell)
        {
            // Cells are numbered row by row: with a width of 10, cell 23 lies in column 3 of row
            // 2.
            var place = InfoService.Stage.Location.GetWorldPositionFromCell(group.StageId, cell % width, cell / width);
            return new Vector2(place.X, place.Z);
        }
    }

    public void SetupStateChart(IStateChartEditor editor)
    {
        var loading = editor.State("Loading");
        var growing = editor.State("MicroVegetation");
        var final = editor.Final("Final");
        editor.Initial("Initial").Transition().Target(loading);
        // Hides the plants before the level and visibility are checked, so they appear only if the
        // visible state is entered.
        loading.Exit(HideMicroVegetation);
        loading.Event<StageLoadedEvent>().Target(growing);
        loading.Event(StopServiceEvent).Target(final);
        // Paired with the removal on exit, which also runs when the service stops. Without it, the
        // handler would stay subscribed and be added again on the next entry.
        growing.Entry(() => PerformanceTuningService.OnPerformanceLevelChanged += NotifyPerformanceLevelChanged);
        growing.Nest(SetupLevelStates);
        growing.Exit(() => PerformanceTuningService.OnPerformanceLevelChanged -= NotifyPerformanceLevelChanged);
        growing.Event(StopServiceEvent).Target(final);
    }

    protected override void StartService()
    {
        State.StateMachine = StateChartFactory.Create(SetupStateChart);
        State.StateMachine.Start();
    }

    /// <summary>
    /// Stopping goes through the chart, so that the exit actions can unsubscribe and hide the
    /// plants.
    /// </summary>
    protected override void StopService() => State.StateMachine.Trigger(StopServiceEvent);

    private void SetupLevelStates(IStateChartEditor editor)
    {
        var choice = editor.Choice("PerformanceLevelChoice");
        var enabled = editor.State("Enabled");
        var disabled = editor.State("Disabled");
        editor.Initial("Initial").Transition().Target(choice);
        choice.Transition().Condition(() => PerformanceTuningService.IsMicroVegetationEnabled()).Target(enabled);
        choice.Transition().ElseCondition().Target(disabled);
        disabled.Entry(HideMicroVegetation);
        // Both states return to the choice instead of switching directly, so a level change that
        // doesn't affect plants ends in the same state.
        disabled.Event(PerformanceLevelChanged).Target(choice);
        enabled.Nest(SetupVisibilityStates);
        enabled.Event(PerformanceLevelChanged).Target(choice);
    }

    private void SetupVisibilityStates(IStateChartEditor editor)
    {
        var choice = editor.Choice("VisibleChoice");
        var visible = editor.State("Visible");
        var hidden = editor.State("Hidden");
        editor.Initial("Initial").Transition().Target(choice);
        choice.Transition().Condition(() => !State.Visible).Target(hidden);
        choice.Transition().ElseCondition().Target(visible);
        visible.Entry(ShowMicroVegetation);
        // Has no target, so the chart stays in this state and the view remains enabled while areas
        // are marked.
        visible.EventEffect<UnveilGroupDiscoveredEvent>(OnUnveilGroupDiscovered);
        visible.Exit(HideMicroVegetation);
        foreach (var state in new[] { visible, hidden })
        {
            state.Event(VisibilityChanged).Target(choice);
            // Going round through the choice runs the visible state's exit and entry again, which
            // enables the new view.
            state.Event<MicroVegetationChangedEvent>().Target(choice);
        }
    }

    private void NotifyPerformanceLevelChanged() => State.StateMachine.Trigger(PerformanceLevelChanged);

    private void ShowMicroVegetation() => View?.Enabled = true;

    private void HideMicroVegetation() => View?.Enabled = false;

    private void OnUnveilGroupDiscovered(UnveilGroupDiscoveredEvent message)
    {
        // One message can hold several groups, and each marks its own area, so ground between
        // distant groups isn't rebuilt needlessly.
        foreach (var group in message.Groups)
            View?.RequestUpdatePatchesInArea(GetUnveilGroupArea(group));
    }
}
