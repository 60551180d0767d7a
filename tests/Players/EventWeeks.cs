namespace Pallmere.Design.Tests;

/// <summary>The four big events take turns, a week each, as they do without a server.</summary>
public sealed class EventWeeks(IEnumerable<ZoneEventTimeConfig> editions, DateTime start)
{
    public static readonly Key[] Kinds = [TileEvent, ChestEvent, MazeEvent, Key.MultiStageEvent];

    private static readonly TimeSpan Week = TimeSpan.FromDays(7), Round = Kinds.Length * Week;

    /// <summary>For the simulation, which looks into them at every question.</summary>
    public Dictionary<int, EventTimesEntry> Times { get; } = editions.Where(edition => Kinds.Contains(edition.EventType))
        .ToDictionary(edition => edition.EventId.Key, edition => new EventTimesEntry
        {
            EntityId = edition.EventId.Key, EventType = edition.EventType,
            StartTime = start + Array.IndexOf(Kinds, edition.EventType) * Week,
            EndTime = start + (Array.IndexOf(Kinds, edition.EventType) + 1) * Week,
        });

    /// <summary>Lets an event that is over, and that the player has left, come round again.</summary>
    public void MoveOn(Key kind, DateTime now)
    {
        foreach (var window in Times.Values.Where(window => window.EventType == kind))
        {
            while (window.EndTime < now)
                (window.StartTime, window.EndTime) = (window.StartTime + Round, window.EndTime + Round);
        }
    }
}
