namespace Pallmere.Game.Events;

public enum EventStatus
{
    NoEvent = 0,
    EventScheduled = 1,
    EventAnnounced = 2,

    /// <summary>The player hasn't joined.</summary>
    EventRunning = 3,

    /// <summary>The player has joined.</summary>
    EventActive = 4,
    EventActiveAndLoaded = 5,
    EventEnded = 6,

    /// <summary>Only ever reported: no service rests in it.</summary>
    EventFinished = 7,
    EventDisabled = 8,
}

/// <summary>Published with every step of every event, in addition to the message of the event's own kind.</summary>
public readonly record struct EventStateChanged(Key EventType, EventStatus Status) : IMessage;

public class BaseEventServiceState : IServiceData
{
    public DailyRankingEventModule? DailyRankingEventModule;
    public EndRankingEventModule? EndRankingEventModule;
    public IStateChart Statemachine = null!;

    /// <summary>Until the announcement, the start or the end: never two of them at a time.</summary>
    public TimedTask TimedTask;
    public TimedTask NextEventDayTask;
    public EventStatus Status;

    /// <summary>From the player's request until the simulation has answered it.</summary>
    public bool IsJoining;

    /// <summary>The wish of the last request to join.</summary>
    public bool WantsToEnter;
    public bool IsLoadingScreenOpen;
}
