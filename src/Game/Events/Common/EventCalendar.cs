namespace Pallmere.Game.Events;

/// <summary>When an edition comes, for how long, and how often.</summary>
public readonly record struct EventRhythm(DateTime FirstStart, TimeSpan Length, TimeSpan Period)
{
    /// <summary>The first one, for any time before it.</summary>
    public DateTime LastStartBy(DateTime time) =>
        FirstStart.AddTicks(Math.Max(0, (time - FirstStart).Ticks / Period.Ticks) * Period.Ticks);

    public DateTime RunningOrNextStart(DateTime time) => LastStartBy(time) is var last && time <= last + Length ? last : last + Period;
}

/// <summary>Stands in for the server's schedule when there is no server: each edition returns in its rhythm.</summary>
public interface IEventCalendar
{
    /// <summary>Finds the window of each joined edition whose record has none, or one that is still to come.</summary>
    void DateJoinedEvents(ZonePlayerState player, DateTime now);

    /// <summary>One window for each edition. A joined one keeps the window in which it was joined, so that it can end.</summary>
    EventTimesInfo GetEventTimes(ZonePlayerState player, DateTime now);

    /// <summary>Gives an edition that is over its window that runs now or comes next.</summary>
    void Renew(EventTimesEntry window, DateTime now);

    /// <summary>The last Friday's midnight.</summary>
    DateTime GetMarketChallengeStart(DateTime now);
}

/// <inheritdoc cref="IEventCalendar"/>
public sealed class EventCalendar : ConfiguredAsset, IEventCalendar
{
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
    /// The player joined before the last deed and before the current offers came to the event's shop. Final places tell that the event
    /// was over by the last deed.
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
