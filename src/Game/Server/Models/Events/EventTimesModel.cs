namespace Pallmere.Game.Server;

/// <param name="StartTime">The start in seconds since 1970. The end has the same format.</param>
public readonly record struct EventScheduledMessage(int EventId, long StartTime, long EndTime, string EventType);

/// <summary>Updates the times of an event when the server changes them.</summary>
internal sealed class EventTimesModel(IEventService events, ITimeProvider clock)
{
    public void OnEventScheduled(EventScheduledMessage message)
    {
        // A newer server may have kinds of events that this version doesn't know.
        if (!Enum.TryParse(message.EventType, out Key type))
            return;
        var entry = new EventTimesEntry
        {
            EntityId = message.EventId,
            EventType = type,
            StartTime = clock.FromUnixTime(message.StartTime),
            EndTime = clock.FromUnixTime(message.EndTime),
        };
        events.SetEventTimesInfo(entry);
    }
}
