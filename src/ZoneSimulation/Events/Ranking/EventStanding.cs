namespace Modules.ZoneSimulation.Logic;

/// <param name="Score">The points by which the player is ranked. A player without any doesn't take part.</param>
/// <param name="DailyScore">The points since the last daily ranking.</param>
/// <param name="DailyRank">The place in the last daily ranking, until its reward is collected.</param>
public readonly record struct EventStanding(
    int Score, int Rank, int GlobalRank, int TeamRank, int DailyScore, int DailyDay, int DailyRank, bool ShowNotification)
{
    public EventStanding Restarted(int day) => new(
        Score: 0,
        RankingTable.NotDetermined,
        RankingTable.NotDetermined,
        RankingTable.NotDetermined,
        DailyScore: 0,
        day,
        RankingTable.NotDetermined,
        ShowNotification);
}
