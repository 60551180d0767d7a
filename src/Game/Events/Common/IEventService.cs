namespace Pallmere.Game.Events;

/// <summary>Stores the times of events that the server has changed. A simulation uses those that exist when it is created.</summary>
public interface IEventService : IBaseService
{
    /// <summary>Replaces all stored times.</summary>
    void SetEventTimesInfo(EventTimesInfo eventTimesInfo);

    /// <summary>Changes the time of one event. If it is running or was about to start, the player is offered to reload the game.</summary>
    void SetEventTimesInfo(EventTimesEntry eventTimesInfoEntry);

    /// <summary>Takes the times from the calendar, and from then on renews them by it.</summary>
    void FollowCalendar(ZonePlayerState player);

    /// <summary>Schedules an event that is over again, if there is a calendar and no server. The player must have left the event.</summary>
    void RenewTimes(Key eventType);

    /// <summary>
    /// Returns a new map from event ids to times. The entries themselves are shared, so that the simulation sees changes at once.
    /// </summary>
    Dictionary<int, EventTimesEntry> GetEventTimesOverrides();
}
