/*
 * Lets a simulated player live through several weeks with all events on and compares the result
 * with what the economy intends. The first week is played but not counted, because the accounts
 * are replaced after it. The remaining weeks give an average income a day, which is held against
 * the bands of Economy, and then the rankings, leftover pieces and missing rewards are checked.
 */
using Modules.ZoneSimulation.Events;
using Modules.ZoneSimulation.Logic;

namespace Pallmere.Design.Tests;

public sealed class WeeksOfPlayTests(ITestOutputHelper output)
{
    /// <summary>
    /// Has to be more than 7, since the income is divided by the days after the first week. The
    /// default of 28 leaves 21.
    /// </summary>
    private static readonly int Days = int.Parse(Environment.GetEnvironmentVariable("PLAYER_DAYS") ?? "28");

    [Theory]
    [InlineData(10, 4, 13)]
    [InlineData(20, 1, 3)]
    public void Who_looks_in_three_times_a_day_gets_what_the_economy_means_and_all_that_was_shown(int minutes, int bestPlace, int lastPlace)
    {
        var game = new ExportedGame(hasEvents: true);
        var player = new SimulatedPlayer(game.Simulation, game.Now) { Visit = TimeSpan.FromMinutes(minutes), VisitsADay = 3, JoinsIn = true };
        // The player has a clock of its own, and the event weeks are moved on to its time before
        // it joins. The game's clock stands still and marks the start.
        player.BeforeJoining = kind => game.Events.MoveOn(kind, player.Now);
        player.LoadStage = game.LoadStage;
        // These rewards are learned from messages. The handlers look up player.Accounts when a
        // message arrives, so they write to the new accounts once those are in place.
        game.Hub.Subscribe<MergeTwoDailyChallengeTaskCompleted>(done => player.Accounts.NoteChallengeReward(done.Rewards), this);
        game.Hub.Subscribe<MergeTwoWeeklyMilestoneReached>(reached => player.Accounts.NoteChallengeReward(reached.Rewards), this);
        player.PlayUntil(() => player.Now >= game.Now.AddDays(7));

        player.Accounts = new Accounts();
        for (var day = 8; day <= Days; day++)
        {
            player.PlayUntil(() => player.Now >= game.Now.AddDays(day));
            if (day % 7 == 0)
                output.WriteLine($"Day {day}: {player}");
        }

        var income = player.Accounts.Income;
        var days = Days - 7.0;
        output.WriteLine($"{minutes} minutes: {player.Accounts}");
        foreach (var (flow, amount) in income.OrderBy(x => x.Key.Currency).ThenByDescending(x => x.Value))
            output.WriteLine($"{DesignIds.NameOf(flow.Currency),-16}{flow.Source,-20}{amount / days,10:0.0}");
        // Places count from zero, so one is added here and in the check below.
        output.WriteLine($"Rankings: {string.Join(", ", player.Rankings.Select(x => $"{DesignIds.NameOf(x.Event)} {x.Points}, {x.Place + 1}."))}");
        // The sum of all sources of a currency has to lie within its band, and no single source
        // may exceed its own limit, so one rich source can't make up for the others.
        Assert.All(Economy.IncomeADay, band =>
        {
            var sources = income.Where(x => x.Key.Currency == band.Currency).ToList();
            Assert.InRange(sources.Sum(x => x.Value) / days, band.Least, band.Most);
            Assert.All(sources, source => Assert.InRange(source.Value / days, 0, band.MostFromOneSource));
        });
        // The first event begins before the player has reached its level, and both players reach the end of the isles.
        Assert.All(
            player.Rankings.Skip(1).Where(ranking => ranking.Event != Key.MultiStageEvent),
            ranking => Assert.InRange(ranking.Place + 1, bestPlace, lastPlace));
        Assert.InRange(player.CountFinishedPieces(), 0, 12);
        Assert.Empty(player.Unpaid);
        Assert.Empty(player.Lost);
    }
}
