/*
 * Runs a state chart for the life of the component. OnStarted nests the states from
 * SetupStateChart in an outer state, and OnDestroyed triggers the event that ends it. Subclasses
 * read the boat through Boat, Now and Is, and call a timer method for a state that should wait for
 * boarding or travel to end. The timer then triggers its event on this chart, and the subclass
 * decides where that leads.
 */
namespace Pallmere.Game.Farm;

/// <summary>Something at the landing that follows the state of the boat with its own chart. It never changes the simulation.</summary>
public abstract class BoatChartView(string stateName) : Component
{
    protected static readonly IStateChartEvent BoardingTimerComplete = StateChartFactory.CreateEvent("BoardingTimerComplete");
    protected static readonly IStateChartEvent TravelTimerComplete = StateChartFactory.CreateEvent("TravelTimerComplete");

    private static readonly IStateChartEvent DestroyEvent = StateChartFactory.CreateEvent("DestroyEvent");

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public ITimeProvider TimeService = null!;

    private IStateChart? _chart;
    /// <summary>
    /// Both timers share this field, so two states with timers mustn't be active at once, or the
    /// second would overwrite the handle of the first.
    /// </summary>
    private TimedTask _timer;

    protected IZoneBoatInfo Boat => InfoService.Stage.Boat;

    protected DateTime Now => TimeService.GetDateTimeNow();

    protected bool Is(BoatState state) => Boat.GetBoatState(Now) == state;

    protected abstract void SetupStateChart(IStateChartEditor editor);

    protected void RunBoardingTimer(IStateChartStateEditor state) =>
        RunTimer(state, static boat => boat.BoardingProcess, BoardingTimerComplete);

    protected void RunTravelTimer(IStateChartStateEditor state) => RunTimer(state, static boat => boat.TravelProcess, TravelTimerComplete);

    protected override void OnStarted()
    {
        _chart = StateChartFactory.Create(editor => editor.StateUntil(stateName, DestroyEvent).Nest(SetupStateChart));
        _chart.Start();
    }

    protected override void OnDestroyed()
    {
        MessageHub.Forget(this);

        _chart?.Trigger(DestroyEvent);
    }

    private void RunTimer(IStateChartStateEditor state, Func<ZoneBoatState, ProcessId> process, IStateChartEvent complete)
    {
        // The end time is looked up on entry and not when the chart is built, so the timer follows
        // the process that the boat has at that moment.
        state.Entry(() => _timer = TimedTaskService.AddTask(
            InfoService.Stage.Process.GetEndTime(process(Boat.GetBoatData())), _ => _chart!.Trigger(complete), null));
        state.Exit(() =>
        {
            // Destroying the component ends the chart too, and by then the service may have
            // stopped.
            if (TimedTaskService is IBaseService { IsActive: true })
                TimedTaskService.RemoveTask(ref _timer);
        });
    }
}
