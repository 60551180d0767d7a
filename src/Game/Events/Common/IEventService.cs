namespace Pallmere.Game.Events;

/// <summary>Keeps the times of events that the server has moved.</summary>
public interface IEventService : IBaseService
{
    void SetEventTimesInfo(EventTimesInfo info);

    /// <summary>A copy, by event id.</summary>
    Dictionary<int, EventTimesEntry> GetEventTimesOverrides();
}
