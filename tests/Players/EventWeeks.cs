namespace Pallmere.Design.Tests;

/// <summary>Schedules the four large events one after the other, for a week each, as in a game without a server.</summary>
public sealed class EventWeeks(IEnumerable<ZoneEventTimeConfig> editions, DateTime start)
{
    public static readonly Key[] Kinds = [TileEvent, ChestEvent, MazeEvent, Key.MultiStageEvent];

    private static readonly TimeSpan Week = TimeSpan.FromDays(7), Round = Kinds.Length * Week;

    /// <summary>The times that the simulation reads.</summary>
    public Dictionary<int, EventTimesEntry> Times { get; } = editions.Where(edition => Kinds.Contains(edition.EventType))
        .ToDictionary(edition => edition.EventId.Key, edition => new EventTimesEntry
        {
            EntityId = edition.EventId.Key, EventType = edition.EventType,
            StartTime = start + Array.IndexOf(Kinds, edition.EventType) * Week,
            EndTime = start + (Array.IndexOf(Kinds, edition.EventType) + 1) * Week,
        });

    /// <summary>Schedules an event again that has ended and that the player has left.</summary>
    public void MoveOn(Key kind, DateTime now)
    {
        foreach (var window in Times.Values.Where(window => window.EventType == kind))
        {
            while (window.EndTime < now)
            {
                window.StartTime = window.StartTime + Round;
                window.EndTime = window.EndTime + Round;
            }
        }
    }
}
