namespace Pallmere.Game.Server;

/// <param name="StartTime">In unix seconds, as is the end.</param>
public readonly record struct EventScheduledMessage(int EventId, long StartTime, long EndTime, string EventType);

/// <summary>Passes on the server's word that an event has moved.</summary>
internal sealed class EventTimesModel(IEventService events, ITimeProvider clock)
{
    public void OnEventScheduled(EventScheduledMessage message)
    {
        // A newer server may know kinds of events that this client doesn't.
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
