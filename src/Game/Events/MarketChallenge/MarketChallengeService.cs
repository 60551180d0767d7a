/*
 * Follows the event through a state chart that runs from StartService to StopService. After the
 * feature flag check, one nested chart handles a player who has joined and another one who hasn't;
 * each hands over when it reaches its final state. Both begin with the states of FollowServer,
 * which ask the server for the dates, bring the player's stored dates into line and only then let
 * the chart choose its state. A timer in State leads back to the request when the awaited date
 * comes. The Should methods and Invite read the same data and don't move the chart.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// Controls Market Days. Their dates come from the server and not from the design. The service asks for them again at each date, and
/// updates the dates of a player who takes part.
/// </summary>
public sealed class MarketChallengeService : BaseService<MarketChallengeService.MarketChallengeServiceState>, IMarketChallengeService
{
    private const float SecondsUntilAskingAgain = 10;

    /// <summary>
    /// Used by Later for a date that isn't in the future: at 12:00, a date of 11:00 gives a timer
    /// for 12:01. Without the pause the timer would be due at once, and the chart would ask the
    /// server in a tight loop.
    /// </summary>
    private static readonly TimeSpan PauseWithoutDate = TimeSpan.FromMinutes(1);

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IFeatureFlagService FeatureFlagService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public ITimeProvider TimeProvider = null!;
    [Install] public IZoneSimulationService ZoneSimulationService = null!;
    [Install] public IEventContainerLoader ContainerLoader = null!;

    private readonly IStateChartEvent _stopServiceEvent = StateChartFactory.CreateEvent("evStopService");
    private readonly IStateChartEvent _timedTaskFinishedEvent = StateChartFactory.CreateEvent("evTimedTaskFinished");
    private readonly IStateChartEvent _requestEventInfoFailedEvent = StateChartFactory.CreateEvent("evRequestEventInfoFailed");

    public UiViewType? StartScreen { get; set; }

    private IZoneMarketChallengeInfo Challenge => InfoService.Player.MarketChallengeInfo;

    private MarketChallengeModel Model => InfoService.Server.MarketChallengeModel;

    public bool ShouldOpenStartEventPopup() =>
        IsFeatureFlagEnabled() && Challenge.IsFeatureUnlocked() && !Challenge.HasActiveEvent() && Model.IsEventRunning();

    /// <summary>
    /// Stricter than ShouldOpenStartEventPopup: the time left must reach LeastTimeToPlay, and
    /// exactly that much is enough. If it were two hours, an event with 90 minutes left could still
    /// be opened but wouldn't be offered unasked.
    /// </summary>
    public bool ShouldInviteUnasked() =>
        ShouldOpenStartEventPopup() && Model.GetEventInfo().EndTime - TimeProvider.GetDateTimeNow() >= EventCalendar.LeastTimeToPlay;

    /// <summary>
    /// Holds the screen back after the end for as long as the end ranking is missing.
    /// </summary>
    public bool ShouldOpenEndEventPopup() => IsFeatureFlagEnabled() && IsActiveEventOver() && !Challenge.IsMissingEventEndRanking();

    public void Invite()
    {
        if (StartScreen != null && ShouldOpenStartEventPopup())
            MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(StartScreen));
    }

    protected override void StartService()
    {
        // Stored before the start, because timers and failed requests reach the chart through
        // State.
        State.StateChart = StateChartFactory.Create(SetupStateChart);
        State.StateChart.Start();
    }

    protected override void StopService() => State.StateChart.Trigger(_stopServiceEvent);

    private void SetupStateChart(IStateChartEditor editor) =>
        editor.StateUntil(nameof(MarketChallengeService), _stopServiceEvent).Nest(SetupServiceChart);

    private void SetupServiceChart(IStateChartEditor editor)
    {
        var flagChoice = editor.Choice("FeatureFlagEnabledChoice");
        var activeChoice = editor.Choice("ActiveEventChoice");
        var active = editor.State("ActiveEvent");
        var notActive = editor.State("NoActiveEvent");

        editor.Initial().Transition().Target(flagChoice);
        flagChoice.Transition().Condition(IsFeatureFlagEnabled).Target(activeChoice);
        flagChoice.Transition().ElseCondition().Target(editor.State("FeatureFlagDisabled"));
        activeChoice.Transition().Condition(() => Challenge.HasActiveEvent()).Target(active);
        activeChoice.Transition().ElseCondition().Target(notActive);
        active.Nest(SetupActiveEventChart);
        active.Event<FeatureFlagService.FeatureFlagsUpdatedEvent>().Target(flagChoice);
        // Taken when the nested chart reaches its final state, which needs the player to have
        // finished the event.
        active.Transition().Target(notActive);
        notActive.Nest(SetupNoActiveEventChart);
        notActive.Event<FeatureFlagService.FeatureFlagsUpdatedEvent>().Target(flagChoice);
        // The nested chart ends only once the event's container is loaded. The choice then looks
        // at the player again instead of assuming that they have joined.
        notActive.Transition().Target(activeChoice);
    }

    private void SetupActiveEventChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("EventRunningChoice");
        var running = editor.State("EventActive");
        var ended = editor.State("EventEnded");
        var endRanking = RankingRequest.Until<ZoneMarketChallengeEventEndRankingDeterminedEvent>(
            onFail => Model.RequestEventEndRanking(null, onFail));

        // Only the running state waits for a date. The ended one stays until the player finishes
        // the event.
        FollowServer(editor, choice, (running, static info => info.EndTime));
        choice.Transition().Condition(IsActiveEventOver).Target(ended);
        choice.Transition().ElseCondition().Target(running);
        ended.Entry(() => MessageHub.PublishDeferred(new MarketChallengeEventEndedEvent()));
        ended.Entry(() => MessageHub.PublishDeferred(new EventEndedGeneralEvent()));
        ended.Nest(new EndRankingEventModule(endRanking, () => Challenge.IsMissingEventEndRanking()).SetupActiveEventEndedStateChart);
        ended.EventDelayed<ZoneFinishedMarketChallengeEventEvent>().Target(editor.Final());
    }

    private void SetupNoActiveEventChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("EventRunningChoice");
        var running = editor.State("EventRunning");
        var notRunning = editor.State("NoEventRunning");
        var loadedChoice = editor.Choice("IsEventContainerLoadedChoice");
        var load = editor.State("LoadEventData");
        var final = editor.Final();
        // Remembers between entries that the event ran, so that its end is announced once: running
        // sets it, the next entry to notRunning announces the end and clears it, and further
        // entries after each new request stay silent.
        var hasRun = false;

        running.Entry(() => MessageHub.PublishDeferred(new MarketChallengeEventStartedEvent()));
        running.Entry(() => hasRun = true);
        notRunning.Entry(TellOfEnd);
        FollowServer(editor, choice, (running, static info => info.EndTime), (notRunning, static info => info.NextStartTime));
        // The player may have joined while the server was answering.
        choice.Transition().Condition(() => Challenge.HasActiveEvent()).Target(loadedChoice);
        choice.Transition().Condition(() => Model.IsEventRunning()).Target(running);
        choice.Transition().ElseCondition().Target(notRunning);
        running.EventDelayed<ZoneParticipateOnMarketChallengeEventAction>().Target(loadedChoice);
        // Players who joined during the request and those who join in the running state both pass
        // through here, so the container is loaded only where it is missing.
        loadedChoice.Transition()
            .Condition(() => ZoneSimulationService.IsStageContainerLoaded(Challenge.GetEventContainerId()))
            .Target(final);
        loadedChoice.Transition().ElseCondition().Target(load);
        load.Do(activity => ContainerLoader.Load(Challenge.GetEventContainerId(), activity));
        load.Transition().Target(final);

        void TellOfEnd()
        {
            if (hasRun)
                MessageHub.PublishDeferred(new EventEndedGeneralEvent());
            hasRun = false;
        }
    }

    /// <summary>
    /// Adds the states that ask the server. The chart starts with them, and continues with the choice when the stored dates are those of
    /// the answer.
    /// </summary>
    /// <param name="waits">The states that ask again at a date, or when the game comes back to the foreground.</param>
    private void FollowServer(
        IStateChartEditor editor, IStateChartVertexEditor choice,
        params (IStateChartStateEditor State, Func<MarketChallengeEventInfo, DateTime> Until)[] waits)
    {
        var request = editor.State("RequestEventInfo");
        var retry = editor.State("RetryRequestEventInfo");
        var divergedChoice = editor.Choice("EventStateDivergedChoice");
        var diverged = editor.State("EventStateDiverged");

        editor.Initial().Transition().Target(request);
        request.Do(activity => Model.RequestEventInfo(activity, _ => OnRequestFailed()));
        request.Transition().Target(divergedChoice);
        request.Event(_requestEventInfoFailedEvent).Target(retry);
        // A failed request is repeated after 10 seconds, with no limit on the attempts; only
        // leaving the surrounding state ends the loop.
        retry.TransitionDelayed(request, SecondsUntilAskingAgain);
        divergedChoice.Transition().Condition(IsStoredEventStateDiverged).Target(diverged);
        divergedChoice.Transition().ElseCondition().Target(choice);
        diverged.Entry(UpdateStoredTimes);
        // Goes on a moment later, so that the choice reads the player's dates after the update.
        diverged.TransitionDelayed(choice);

        foreach (var (state, until) in waits)
        {
            // Sets the timer anew at each entry, from the model's latest answer. Only one of the
            // waiting states is active at a time, so a single field in State is enough.
            state.Entry(() => State.TimedTask =
                TimedTaskService.AddTask(Later(until(Model.GetEventInfo())), _ => State.StateChart.Trigger(_timedTaskFinishedEvent)));
            state.Event<ApplicationBroughtToForegroundEvent>().Target(request);
            state.Event<MarketChallengeDataChangedEvent>().Target(divergedChoice);
            state.Event(_timedTaskFinishedEvent).Target(request);
            // Removed however the state is left, so an old timer can't trigger a request later.
            // The field is passed by ref, so it can't become a property.
            state.Exit(() => TimedTaskService.RemoveTask(ref State.TimedTask));
        }
    }

    /// <summary>Returns the date, or a later one if it has passed. A server that plans no further event sends none.</summary>
    private DateTime Later(DateTime date) =>
        date > TimeProvider.GetDateTimeNow() ? date : TimeProvider.GetDateTimeNow() + PauseWithoutDate;

    // Triggers the chart a moment later, because a request may fail before the call that sends it returns.
    private void OnRequestFailed()
    {
        // An answer may come when the service is no longer active; the chart is then left alone.
        if (IsActive)
            State.StateChart.TriggerDelayed(_requestEventInfoFailedEvent);
    }

    private bool IsFeatureFlagEnabled() => FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.MARKET_CHALLENGE);

    private bool IsActiveEventOver() => Challenge.IsActiveEventOver(TimeProvider.GetDateTimeNow());

    private bool IsStoredEventStateDiverged()
    {
        // Only stored dates of an event that isn't over are corrected. With days 1 to 5 stored and
        // days 1 to 7 from the server, this is true on day 3 and the dates are updated; on day 6
        // the stored event is already over and stays so.
        var stored = (Challenge.GetEventStartTime(), Challenge.GetEventEndTime());
        var server = Model.GetEventInfo();
        return stored != default && !IsActiveEventOver() && stored != (server.StartTime, server.EndTime);
    }

    private void UpdateStoredTimes()
    {
        var server = Model.GetEventInfo();
        MessageHub.Publish(new ZoneUpdateMarketChallengeEventTimesAction { StartTime = server.StartTime, EndTime = server.EndTime });
    }

    public sealed class MarketChallengeServiceState : IServiceData
    {
        public IStateChart StateChart = null!;

        /// <summary>The timer for the start or the end.</summary>
        public TimedTask TimedTask;
    }
}
