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
    /// <summary>One window for each edition. A joined one keeps the window in which it was last played, so that it can end.</summary>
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

    public EventTimesInfo GetEventTimes(ZonePlayerState player, DateTime now)
    {
        var lastPlayed = player.LastActionExecutionTimeStamp < now ? player.LastActionExecutionTimeStamp : now;
        return new() { EventTimes = _editions.ConvertAll(edition => Window(edition.Id, edition.Type, edition.Rhythm)) };

        EventTimesEntry Window(EntityId id, Key type, EventRhythm rhythm)
        {
            var isJoined = player.ActiveEvents?.Exists(joined => joined.ActiveEvent == id) == true;
            var start = isJoined ? rhythm.LastStartBy(lastPlayed) : rhythm.RunningOrNextStart(now);
            return new() { EntityId = id.Key, EventType = type, StartTime = start, EndTime = start + rhythm.Length };
        }
    }
}
