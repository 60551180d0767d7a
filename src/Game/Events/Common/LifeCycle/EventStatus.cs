namespace Pallmere.Game.Events;

public enum EventStatus
{
    NoEvent = 0,
    EventScheduled = 1,
    EventAnnounced = 2,

    /// <summary>The event is running, and the player hasn't joined it.</summary>
    EventRunning = 3,

    /// <summary>The event is running, and the player has joined it.</summary>
    EventActive = 4,
    EventActiveAndLoaded = 5,
    EventEnded = 6,

    /// <summary>The player's event is finished. This is only published; no service stays in this status.</summary>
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

    /// <summary>The timer for the announcement, the start or the end. There is only one at a time.</summary>
    public TimedTask TimedTask;
    public TimedTask NextEventDayTask;
    public EventStatus Status;

    /// <summary>Whether the player has asked to join and the simulation hasn't answered yet.</summary>
    public bool IsJoining;

    /// <summary>Whether the last request to join also asked to travel to the event.</summary>
    public bool WantsToEnter;
    public bool IsLoadingScreenOpen;
}
