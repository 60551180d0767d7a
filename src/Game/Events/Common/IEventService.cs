namespace Pallmere.Game.Events;

/// <summary>Keeps the times of events that the server has moved. A simulation takes over those that are there when it is made.</summary>
public interface IEventService : IBaseService
{
    /// <summary>In place of all that was stored.</summary>
    void SetEventTimesInfo(EventTimesInfo eventTimesInfo);

    /// <summary>Offers a reload if the event is or was near.</summary>
    void SetEventTimesInfo(EventTimesEntry eventTimesInfoEntry);

    /// <summary>A copy, by event id.</summary>
    Dictionary<int, EventTimesEntry> GetEventTimesOverrides();
}
