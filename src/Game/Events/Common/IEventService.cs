namespace Pallmere.Game.Events;

/// <summary>Keeps the times of events that the server has moved. A simulation takes over those that are there when it is made.</summary>
public interface IEventService : IBaseService
{
    /// <summary>In place of all that was stored.</summary>
    void SetEventTimesInfo(EventTimesInfo eventTimesInfo);

    /// <summary>Offers a reload if the event is or was near.</summary>
    void SetEventTimesInfo(EventTimesEntry eventTimesInfoEntry);

    /// <summary>Takes the times from the calendar, and from then on renews them by it.</summary>
    void FollowCalendar(ZonePlayerState player);

    /// <summary>Lets an edition that is over run again, if there is a calendar and no server to say when. The player must have left it.</summary>
    void RenewTimes(Key eventType);

    /// <summary>A new map, by event id, of the entries themselves: the simulation sees a renewed one at once.</summary>
    Dictionary<int, EventTimesEntry> GetEventTimesOverrides();
}
