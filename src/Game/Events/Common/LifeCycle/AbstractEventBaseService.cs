namespace Pallmere.Game.Events;

/// <summary>
/// The life cycle of an event that has an adapter in the simulation. Each type argument gives separate types of messages, so that the
/// <see cref="EventEndedEvent"/> of one kind isn't that of another.
/// </summary>
public abstract class AbstractEventBaseService<TState, TEventConfig> : EventLifeCycleService<TState>
    where TState : BaseEventServiceState, new()
{
    protected abstract IZoneEventAdapterInfo<TEventConfig> EventLogic { get; }

    protected sealed override Key EventType => EventLogic.EventType;

    protected sealed override bool HasEventDays => true;

    public sealed override bool IsEventFeatureFlagEnabled() => EventLogic.IsEventFeatureFlagEnabled();

    public sealed override bool IsEventFeatureUnlocked() => EventLogic.IsEventFeatureUnlocked();

    protected sealed override IStateChartTransitionEditor OnParticipation(IStateChartStateEditor eventRunning) =>
        OnJoinRequest<ParticipateOnEventAction>(eventRunning, request => State.WantsToEnter = request.Enter);

    protected sealed override void PublishEventDayPassed() => MessageHub.Publish(new EventDayPassedEvent());

    protected override void PublishOwn(EventStatus step)
    {
        switch (step)
        {
            case EventStatus.EventAnnounced: MessageHub.PublishDeferred(new EventAnnounceEvent()); break;
            case EventStatus.EventRunning: MessageHub.PublishDeferred(new EventStartedEvent()); break;
            case EventStatus.EventActiveAndLoaded: MessageHub.PublishDeferred(new EventLoadedEvent()); break;
            case EventStatus.EventEnded: MessageHub.PublishDeferred(new EventEndedEvent()); break;
            case EventStatus.EventFinished: MessageHub.PublishDeferred(new EventFinishedEvent()); break;
            case EventStatus.EventDisabled: MessageHub.PublishDeferred(new EventDisabledEvent()); break;
        }
    }

    public readonly record struct EventAnnounceEvent : IMessage;

    public readonly record struct EventStartedEvent : IMessage;

    public readonly record struct EventLoadedEvent : IMessage;

    public readonly record struct EventDayPassedEvent : IMessage;

    public readonly record struct EventEndedEvent : IMessage;

    public readonly record struct EventFinishedEvent : IMessage;

    public readonly record struct EventDisabledEvent : IMessage;

    /// <summary>Asks the service to join the event. A screen must publish this before it closes, or the HUD opens it again.</summary>
    public readonly record struct ParticipateOnEventAction(bool Enter = false) : IMessage;
}
