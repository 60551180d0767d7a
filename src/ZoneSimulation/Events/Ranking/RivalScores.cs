namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The scores of invented rivals, for events without a server. They depend on the calendar and not on the player, so that a ranking can be
/// lost: a player who plays three times a day for ten minutes ends in the middle, and one who plays twice as long is among the first three.
/// </summary>
public static class RivalScores
{
    /// <param name="share">The part of the event that is over.</param>
    /// <param name="portion">The share of the event's points that counts, for the ranking of a single day.</param>
    public static List<int> Of(Key eventType, int rivals, double share, Random random, double portion = 1)
    {
        var (casual, eager) = MeasureOf(eventType);
        return [.. Enumerable.Range(0, rivals).Select(rival =>
        {
            var fromTop = 2 * (rival + 0.5) / rivals;
            var atTheEnd = portion * (fromTop < 1 ? eager + (casual - eager) * fromTop : casual * (2 - fromTop));
            // Some rivals score early in the event, and others at the last moment.
            var zeal = 0.7 + 0.7 * random.NextDouble();
            return Math.Max(1, (int)Math.Round(atTheEnd * Math.Pow(Math.Clamp(share, 0, 1), zeal)));
        })];
    }

    /// <summary>The player's place, counted from 0. With equal points, the player is ahead of the rivals.</summary>
    public static int PlaceOf(int points, IEnumerable<int> rivals) => rivals.Count(rival => rival > points);

    /// <summary>The points of a whole event. They are a little less than those of the simulated players, who lose no time.</summary>
    private static (double Casual, double Eager) MeasureOf(Key eventType) => eventType switch
    {
        Key.TileEvent => (28, 41),
        Key.MazeEvent => (75, 170),
        Key.ChestEvent => (52, 78),
        Key.MultiStageEvent => (700, 1050),
        Key.MarketChallengeEvent => (6, 18),
        Key.RiftFeature => (600, 2000),
        _ => throw new ArgumentException($"{eventType} has no ranking."),
    };
}
