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
