/*
 * Drives a timed stage event through its life cycle by filling in the steps of a shared state
 * chart: times, conditions, actions and messages. A join request stores in State whether the
 * player wants to enter, and the travel follows on entry to the running state. When the event
 * ends, it is finished at once if there is nothing to show. While nothing is announced, the chart
 * also checks whether a personal journey can start, and a timed task repeats that check when the
 * pause after the last event is over.
 */
namespace Pallmere.Game.Events;

/// <inheritdoc cref="ITimedStageEventService"/>
public sealed class TimedStageEventService : EventLifeCycleService<BaseEventServiceState>, ITimedStageEventService
{
    public override ZoneEventTimeInfo ActiveEvent => Describe(Info.GetActiveEvent());

    public override ZoneEventTimeInfo RunningEvent => Describe(Info.GetRunningEvent(Now));

    public override ZoneEventTimeInfo NextEvent => Describe(Info.GetNextEvent(Now));

    /// <summary>
    /// A visit counts only if the last one was at or after the start of the event. A stage last
    /// visited on day 3 doesn't count for an event that began on day 5.
    /// </summary>
    public bool HasTakenPart => ActiveEvent is { EventId: var stage, StartTime: var start }
        && Player.Stage.WasStageVisited(stage) && Player.Stage.GetLastVisited(stage) >= start;

    protected override Key EventType => Key.TimedStageEvent;

    protected override SeasonalEventService.EventType SeasonalEventUiDefinitionType => SeasonalEventService.EventType.TimedStageEvent;

    /// <summary>
    /// The end screen is worth showing if the player was on the stage or there are rewards left to
    /// give.
    /// </summary>
    protected override bool HasEndToShow => HasTakenPart || Info.GetEventEndRewardsAfterConversion(Now) is not [];

    private IZoneTimedStageEventInfo Info => Player.TimedStageEvents;

    public override bool IsEventFeatureFlagEnabled() => Info.IsEventFeatureFlagEnabled();

    public override bool IsEventFeatureUnlocked() => Info.IsTimedStageEventFeatureUnlocked();

    /// <summary>
    /// The event's id is the id of its stage, so no lookup is needed.
    /// </summary>
    public EntityId GetFirstStage(EntityId eventId) => eventId;

    /// <summary>
    /// Does nothing unless the status is EventActive, so a late call can't send the player to a
    /// stage whose event is over.
    /// </summary>
    public void EnterActiveStage()
    {
        if (GetCurrentStatus() == EventStatus.EventActive)
            TravelTo(ActiveEvent.EventId);
    }

    protected override bool IsActiveEventRunning() => !Info.IsActiveEventOver(Now);

    /// <summary>
    /// The wish is kept in State because joining comes first. SetupActiveEventRunningState takes it
    /// when the running state is entered.
    /// </summary>
    protected override IStateChartTransitionEditor OnParticipation(IStateChartStateEditor eventRunning) =>
        OnJoinRequest<ParticipateOnTimedStageEventAction>(eventRunning, request => State.WantsToEnter = request.EnterStage);

    /// <summary>
    /// The chart leaves the ended state on this event, not on the finish action that asks for it.
    /// </summary>
    protected override IStateChartTransitionEditor OnFinished(IStateChartStateEditor activeEventEnded) =>
        activeEventEnded.EventDelayed<ZoneFinishedTimedStageEventEvent>();

    protected override void PublishParticipateAction()
    {
        // Uses RunningEvent, because the event becomes the active one only through joining.
        MessageHub.Publish(new ZoneParticipateOnTimedStageEventAction { EventStage = RunningEvent.EventId });
        MessageHub.PublishDeferred(new TimedStageEventActiveEvent());
    }

    /// <summary>There is nothing more to load, so the status stays "active".</summary>
    protected override void SetupActiveEventRunningState(IStateChartStateEditor activeEventRunning)
    {
        // Registered before the travel, so that the event is reported as loaded first.
        activeEventRunning.Entry(PublishEventLoadedEvent);
        activeEventRunning.Entry(() =>
        {
            if (TakeWishToEnter())
                EnterActiveStage();
        });
    }

    /// <summary>
    /// Finishes the event without the player's help if there is no end screen to show. Otherwise
    /// the end screen publishes the same action.
    /// </summary>
    protected override void SetupActiveEventEndedState(IStateChartStateEditor activeEventEnded) => activeEventEnded.Entry(() =>
    {
        if (!HasEndToShow)
            MessageHub.Publish(new ZoneFinishTimedStageEventAction());
    });

    protected override void SetupNothingAnnounced(NothingAnnounced at)
    {
        var delayed = at.Editor.State("StartUserJourneyDelayed");
        var start = LoadingUiDefinition(at.Editor, "StartUserJourney");

        // Added before the base class adds its own transitions to the same choice, so the order of
        // these two calls matters.
        at.Choice.Transition().Condition(CanStartUserJourneyTimedStage).Target(delayed);
        base.SetupNothingAnnounced(at);
        // The delayed state stands between the choice and the start, so the journey is not
        // requested within the same step as the check.
        delayed.TransitionDelayed(start);
        start.Entry(() => MessageHub.Publish(new ZoneStartTimedStageEventUserJourneyAction()));
        start.Transition().Target(at.Final);
        // While an event is scheduled or none exists, the request leads back to the choice, which
        // tests the conditions again.
        at.EventScheduled.Event<ReEvaluateUserJourneyAction>().Target(at.Choice);
        at.NoEvent.Event<ReEvaluateUserJourneyAction>().Target(at.Choice);
        // A new level can satisfy the minimum level of a journey, so it triggers the check too.
        at.NoEvent.Event<ZoneCharacterLevelUpInfoEvent>().Target(at.Choice);
        // The task lives as long as the state: it is set on entry and stopped on exit, so no old
        // timer remains after the chart has moved on.
        at.NoEvent.Entry(WaitForNextJourney);
        at.NoEvent.Exit(StopTimedTask);
    }

    /// <summary>
    /// Translates a step of the life cycle into this event's own message. A status without a case
    /// publishes nothing; joining is announced in PublishParticipateAction instead.
    /// </summary>
    protected override void PublishOwn(EventStatus step)
    {
        switch (step)
        {
            case EventStatus.EventAnnounced: MessageHub.PublishDeferred(new TimedStageEventAnnounceEvent()); break;
            case EventStatus.EventRunning: MessageHub.PublishDeferred(new TimedStageEventStartedEvent()); break;
            case EventStatus.EventActiveAndLoaded: MessageHub.PublishDeferred(new EventLoadedEvent()); break;
            case EventStatus.EventEnded: MessageHub.PublishDeferred(new TimedStageEventEndedEvent()); break;
            case EventStatus.EventFinished: MessageHub.PublishDeferred(new TimedStageEventFinishedEvent()); break;
            case EventStatus.EventDisabled: MessageHub.PublishDeferred(new TimedStageEventDisabledEvent()); break;
        }
    }

    /// <summary>
    /// A missing event and one without a valid stage both give the default value, so callers
    /// needn't handle null.
    /// </summary>
    private static ZoneEventTimeInfo Describe(ZoneTimedStageEventInfo? stage) => stage is { EventStage.IsValid: true } info
        ? new() { EventId = info.EventStage, EventType = Key.TimedStageEvent, StartTime = info.StartTime, EndTime = info.EndTime }
        : default;

    /// <summary>Checks again later, because the game may stay open until the pause after the last event is over.</summary>
    private void WaitForNextJourney()
    {
        var pause = TimeSpan.FromHours(InfoService.GameDesign.TimedStageUserJourneyConfig.MinHoursAfterLastEvent);
        // With a pause of 24 hours and an event that ended on Monday at 10:00, the task runs on
        // Tuesday at 10:00. An end that has passed sets no task, so a check that leads back to
        // this state doesn't repeat endlessly.
        if (Info.GetLastEventEndTime() + pause is var end && end > Now)
            State.TimedTask = TimedTaskService.AddTask(end, _ => MessageHub.Publish(new ReEvaluateUserJourneyAction()));
    }

    /// <summary>
    /// The feature flag, the level and an available stage must all be given. The minimum level
    /// itself is enough.
    /// </summary>
    private bool CanStartUserJourneyTimedStage() =>
        Info.IsUserJourneyFeatureFlagEnabled() && Player.LevelXp.Level >= InfoService.GameDesign.TimedStageUserJourneyConfig.MinPlayerLevel
        && Info.GetAvailableUserJourneyTimedStage(Now).IsValid;

    public readonly record struct TimedStageEventAnnounceEvent : IMessage;

    public readonly record struct TimedStageEventStartedEvent : IMessage;

    /// <summary>Published when the player has joined.</summary>
    public readonly record struct TimedStageEventActiveEvent : IMessage;

    public readonly record struct EventLoadedEvent : IMessage;

    public readonly record struct TimedStageEventEndedEvent : IMessage;

    public readonly record struct TimedStageEventFinishedEvent : IMessage;

    public readonly record struct TimedStageEventDisabledEvent : IMessage;

    /// <summary>Makes the service check whether a journey can start, while no event is running or announced.</summary>
    public readonly record struct ReEvaluateUserJourneyAction : IMessage;

    /// <param name="EnterStage">Whether the player travels to the stage after joining.</param>
    public readonly record struct ParticipateOnTimedStageEventAction(bool EnterStage) : IMessage;
}
