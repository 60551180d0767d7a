/*
 * Drives a world map marker with a state chart that starts when the component is enabled and is
 * told to end when it is disabled. A choice asks the event's service for its status and leads to
 * the active, running, announced or hidden state. Entering one of the first three shows the stage
 * and starts the countdown, and leaving a state hides both. EventType selects the service, so it
 * has to be set before the chart starts.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// Shows the stage of the maze event, the tile event or a timed stage on the world map, with the time until its start or end.
/// </summary>
public sealed class EventStageWorldMapViewController : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IFeatureFlagService FeatureFlagService = null!;
    [Install] public IMazeEventService MazeEventService = null!;
    [Install] public ITileEventService TileEventService = null!;
    [Install] public ITimedStageEventService TimedStageEventService = null!;
    [Install] public MessageHub MessageHub = null!;
    [UiRef] public WorldMapLocationView Target = null!;
    [UiRef] public TimerWithColor TimerText = null!;

    public Key EventType;

    private readonly IStateChartEvent _disableEvent = StateChartFactory.CreateEvent("evDisable");
    private IStateChart _statemachine = null!;

    /// <summary>
    /// Keys other than the maze and tile events end up at the timed stage service without an error.
    /// </summary>
    private IEventBaseService Service => EventType switch
    {
        Key.MazeEvent => MazeEventService,
        Key.TileEvent => TileEventService,
        _ => TimedStageEventService,
    };

    private IZoneMazeEventInfo Mazes => InfoService.Player.MazeEvents;

    private DateTime Now => TimeService.GetDateTimeNow();

    protected override void OnCreated() => _statemachine = StateChartFactory.Create(editor =>
    {
        var enabled = editor.State("Enabled");
        // Hides the marker and the timer at each start, before the choice decides whether there is
        // something to show.
        editor.Initial().Transition().Effect(HideEventButton).Target(enabled);
        enabled.Nest(SetupEnabledChart);
        enabled.Event(_disableEvent).Target(editor.Final());
    });

    protected override void OnEnabled() => _statemachine.Start();

    protected override void OnDisabled()
    {
        // Once the hub is inactive, the chart is left as it is and its exit effects don't run.
        if (MessageHub.IsActive)
            _statemachine.Trigger(_disableEvent);
    }

    private void SetupEnabledChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("ActiveEventChoice");
        var active = editor.State("ActiveEvent");
        var running = editor.State("EventRunning");
        var announced = editor.State("EventAnnounced");
        var hidden = editor.State("NoEventAnnounced");

        editor.Initial().Transition().Target(choice);
        // The conditions below don't repeat the check of flag and unlocking, so this one has to
        // stay first.
        choice.Transition().NotCondition(() => Service.IsEventFeatureFlagEnabled() && Service.IsEventFeatureUnlocked()).Target(hidden);
        // A timed stage is shown with EventActive, while the other kinds need
        // EventActiveAndLoaded. A maze event that is only EventActive fits none of the conditions
        // and stays hidden.
        choice.Transition()
            .Condition(() => Is(EventType == Key.TimedStageEvent ? EventStatus.EventActive : EventStatus.EventActiveAndLoaded))
            .Target(active);
        choice.Transition().Condition(() => Is(EventStatus.EventRunning) && Service.RunningEvent.EventId.IsValid).Target(running);
        // The flag suppresses only the teaser. An event that has started is shown regardless of
        // it.
        choice.Transition()
            .Condition(() => Is(EventStatus.EventAnnounced) && Service.NextEvent.EventId.IsValid
                && !FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.HIDE_EVENT_TEASER))
            .Target(announced);
        choice.Transition().ElseCondition().Target(hidden);

        active.Entry(() => Show(Service.ActiveEvent, Mazes.GetActiveEventMazeStage, hasStarted: true));
        running.Entry(() => Show(Service.RunningEvent, () => Mazes.GetRunningEventMazeStage(Now), hasStarted: true));
        announced.Entry(() => Show(Service.NextEvent, () => Mazes.GetNextEventMazeStage(Now), hasStarted: false));
        // The hidden state takes part too, since otherwise the marker couldn't appear when an
        // event is announced or starts later.
        foreach (var state in new[] { active, running, announced, hidden })
        {
            state.ChooseAgainOnAnyStep(choice);
            state.Exit(HideEventButton);
        }
    }

    private bool Is(EventStatus status) => Service.GetCurrentStatus() == status;

    /// <param name="mazeStage">Returns the current maze. The stages of other kinds have the id of their event.</param>
    private void Show(ZoneEventTimeInfo shown, Func<EntityId> mazeStage, bool hasStarted)
    {
        // The function is called for the maze event only, so other kinds never ask for a maze
        // stage.
        Target.InitializeEvent(EventType == Key.MazeEvent ? mazeStage() : shown.EventId, unlocked: hasStarted);
        Target.SceneObject.ActiveSelf = TimerText.SceneObject.ActiveSelf = true;
        Target.UpdateView();
        // The time is computed from the clock within the callback. With an end at 12:00, it
        // returns 15 minutes at 11:45.
        TimerText.StartTimerUpdate(() => (hasStarted ? shown.EndTime : shown.StartTime) - Now);
    }

    private void HideEventButton()
    {
        // This also runs before a timer was ever started and when the hidden state is left, so
        // stopping has to work without a running timer.
        TimerText.StopTimerUpdate();
        Target.SceneObject.ActiveSelf = TimerText.SceneObject.ActiveSelf = false;
    }
}
