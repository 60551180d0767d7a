namespace Pallmere.Game.Events;

/// <summary>The first start of an event, its length, and the time between two starts.</summary>
public readonly record struct EventRhythm(DateTime FirstStart, TimeSpan Length, TimeSpan Period)
{
    /// <summary>Returns the last start before this time, or the first start ever.</summary>
    public DateTime LastStartBy(DateTime time) =>
        FirstStart.AddTicks(Math.Max(0, (time - FirstStart).Ticks / Period.Ticks) * Period.Ticks);

    public DateTime RunningOrNextStart(DateTime time) => LastStartBy(time) is var last && time <= last + Length ? last : last + Period;
}

/// <summary>Replaces the server's schedule when there is no server. Every event is repeated at its own interval.</summary>
public interface IEventCalendar
{
    /// <summary>Finds the start of each joined event whose record has none, or one in the future.</summary>
    void DateJoinedEvents(ZonePlayerState player, DateTime now);

    /// <summary>Returns the times of each event. A joined event keeps the times at which it was joined, so that it can end.</summary>
    EventTimesInfo GetEventTimes(ZonePlayerState player, DateTime now);

    /// <summary>Gives an event that is over the times of its current or next repetition.</summary>
    void Renew(EventTimesEntry window, DateTime now);

    /// <summary>Returns the start of the last Friday.</summary>
    DateTime GetMarketChallengeStart(DateTime now);
}

/// <inheritdoc cref="IEventCalendar"/>
public sealed class EventCalendar : ConfiguredAsset, IEventCalendar
{
    /// <summary>The time that must be left of an event when the player is invited unasked.</summary>
    public static readonly TimeSpan LeastTimeToPlay = TimeSpan.FromMinutes(30);

    private readonly List<(EntityId Id, Key Type, EventRhythm Rhythm)> _editions = [];

    public void Add(EntityId eventId, Key eventType, EventRhythm rhythm) => _editions.Add((eventId, eventType, rhythm));

    public DateTime GetMarketChallengeStart(DateTime now) => now.Date.AddDays(-((now.DayOfWeek - DayOfWeek.Friday + 7) % 7));

    public void Renew(EventTimesEntry window, DateTime now)
    {
        var rhythm = _editions.Find(edition => edition.Id.Key == window.EntityId).Rhythm;
        window.StartTime = rhythm.RunningOrNextStart(now);
        window.EndTime = window.StartTime + rhythm.Length;
    }

    public void DateJoinedEvents(ZonePlayerState player, DateTime now)
    {
        foreach (var (id, type, rhythm) in _editions)
        {
            var index = IndexOfJoined(player, id);
            if (index >= 0 && (player.ActiveEvents[index].StartTime == default || player.ActiveEvents[index].StartTime > now))
                player.ActiveEvents[index] = new() { ActiveEvent = id, StartTime = InferStart(player, type, rhythm, now) };
        }
    }

    public EventTimesInfo GetEventTimes(ZonePlayerState player, DateTime now)
    {
        return new() { EventTimes = _editions.ConvertAll(edition => Window(edition.Id, edition.Type, edition.Rhythm)) };

        EventTimesEntry Window(EntityId id, Key type, EventRhythm rhythm)
        {
            var joined = IndexOfJoined(player, id);
            var start = joined < 0 ? rhythm.RunningOrNextStart(now) : player.ActiveEvents[joined].StartTime;
            return new() { EntityId = id.Key, EventType = type, StartTime = start, EndTime = start + rhythm.Length };
        }
    }

    private static int IndexOfJoined(ZonePlayerState player, EntityId id) =>
        player.ActiveEvents?.FindIndex(joined => joined.ActiveEvent == id) ?? -1;

    /// <summary>
    /// Estimates when a joined event has started. The player joined before the last recorded action, and before the current offers of the
    /// event's shop appeared. If the final ranks are known, the event had already ended at the time of that action.
    /// </summary>
    private static DateTime InferStart(ZonePlayerState player, Key type, EventRhythm rhythm, DateTime now)
    {
        var lastDeed = player.LastActionExecutionTimeStamp < now ? player.LastActionExecutionTimeStamp : now;
        var (place, offersCame) = type switch
        {
            Key.ChestEvent => (player.ChestEventState.EventEndRank, lastDeed),
            Key.TileEvent => (player.TileEventState.EventEndRank, player.TileEventState.CurrentShopOfferInitTime),
            Key.MazeEvent => (player.MazeEventState.EventEndRank, player.MazeEventState.CurrentShopOfferInitTime),
            Key.MultiStageEvent => (player.MultiStageEventState.EventEndRank, lastDeed),
            _ => (RankingTable.NotDetermined, lastDeed),
        };
        var start = rhythm.LastStartBy(offersCame < lastDeed ? offersCame : lastDeed);
        return place != RankingTable.NotDetermined && start + rhythm.Length >= lastDeed ? start - rhythm.Period : start;
    }
}
