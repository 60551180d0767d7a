/*
 * Covers the daily challenge from start to claim, together with the weekly track that its tasks
 * feed. The constructor writes a day with two regular tasks and a bonus task into the design.
 * Begin then starts the board, unlocks the feature and starts the day, and Finish completes both
 * regular tasks. Each test case gets its own bench, so balances start at 100 coins and 10
 * diamonds.
 */
using Modules.ZoneSimulation.Actions.DailyChallenge;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.MergeItems;

namespace Pallmere.ZoneSimulation.Tests.MergeBoard;

public class DailyChallengeTests
{
    private static readonly ZoneDailyChallengeStartNewDailyChallengeAction StartDay = new();
    private static readonly ZoneDailyChallengeClaimDailyRewardAction Claim = new();

    private readonly Bench _bench = new("n n");

    public DailyChallengeTests()
    {
        // The regular tasks bring 20 points together, just enough for the milk. The bonus task
        // brings 10 more, which would pass the last milestone at 25.
        var day = new DailyChallenge
        {
            FinalReward = new(Key.HardCurrency, 3),
            Tasks =
            [
                new() { TaskType = DailyChallengeTaskType.MergeItems, RequiredAmount = 1, Reward = new(Key.SoftCurrency, 7),
                    ProgressPointReward = 10 },
                new() { TaskItemType = Key.Wheat, RequiredAmount = 10, ProgressPointReward = 10 },
                new() { TaskItemType = Key.Corn, RequiredAmount = 2, ProgressPointReward = 10, IsBonusTask = true },
            ],
        };
        _bench.Design.ZoneDailyChallengeConfig = new()
        {
            PauseBetweenDailyChallengesInMinutes = 60,
            DailyChallenges = [.. Enumerable.Repeat(day, 6)],
            WeeklyChallenges = [new() { Milestones = [Milestone(20, Key.Milk), Milestone(25, Key.Eggs)] }],
        };
    }

    private IZoneDailyChallengeLogic Challenge => _bench.Zone.DailyChallengeLogic;

    [Fact]
    public void Tasks_pay_at_once_and_the_final_reward_once_all_regular_ones_are_done()
    {
        // The merge pays 7 coins at once. With 8 of 10 wheat the day is not finished, so the claim
        // passes without an error and pays nothing.
        Begin().Do(Bench.Drag(0, 0, 1, 0)).Grant(Key.Wheat, 8).Do(Claim);
        Assert.Equal(
            (107, 10, 0.8f), (_bench.World.Player.SoftCurrency, _bench.World.Player.HardCurrency, Challenge.GetTaskProgressPercentage(1)));
        Assert.Null(Challenge.GetCurrentlyActiveBonusTaskInfo());

        // Wheat reaches 13 but progress stops at 10. The second claim adds nothing to the 3
        // diamonds of the first.
        _bench.Grant(Key.Wheat, 5).Do(Claim).Do(Claim);

        Assert.Equal((10, 13, 1), (Challenge.GetTaskProgress(1), _bench.World.Player.HardCurrency, Amount(Key.Milk)));
        Assert.Equal(Key.Corn, Challenge.GetCurrentlyActiveBonusTaskInfo()?.TaskItemType);
        Assert.Equal(25, Challenge.GetNextWeeklyMilestone()?.RequiredProgressPoints);
    }

    [Fact]
    public void The_weekly_track_stops_at_its_total_and_pays_what_lies_within_the_last_points_again()
    {
        Finish(Begin()).Grant(Key.Corn, 2);

        // The bonus points would lead to 30, but the track ends at 25. The last ten points before
        // that end reach back past 20, so the milk is paid a second time along with the eggs.
        Assert.Equal((25, 2, 1), (Challenge.GetWeeklyProgress(), Amount(Key.Milk), Amount(Key.Eggs)));
    }

    /// <summary>
    /// Hours count from midnight, so -12 is noon of the day before. A claim at exactly 12 still
    /// belongs to the day that began at the previous noon.
    /// </summary>
    [Theory]
    [InlineData(9, -12)]
    [InlineData(12, -12)]
    [InlineData(15, 12)]
    public void Days_begin_at_the_last_noon_before_the_first_claim(int hourOfClaim, int hourOfStart)
    {
        var midnight = _bench.World.Now.Date;
        _bench.World.Now = midnight.AddHours(hourOfClaim);

        Finish(Begin()).Do(Claim);

        // A day lasts 24 hours, less the configured pause of 60 minutes. The next one can start
        // after the full 24 hours and not a second earlier.
        Assert.Equal(TimeSpan.FromHours(23), Challenge.GetRemainingDailyChallengeDuration(midnight.AddHours(hourOfStart)));
        Assert.False(Challenge.CanStartNewDailyChallenge(midnight.AddHours(hourOfStart + 24).AddSeconds(-1)));
        Assert.True(Challenge.CanStartNewDailyChallenge(midnight.AddHours(hourOfStart + 24)));
    }

    [Theory]
    [InlineData(3, 4)]
    [InlineData(30, 31)]
    [InlineData(-30, 0)]
    public void A_start_pays_the_forgotten_reward_and_begins_the_day_that_the_clock_says(int daysAway, int day)
    {
        Finish(Begin()).Do(Claim).Do(StartDay);
        // The merge is reported directly, because Finish has already used up the two nails on the
        // board.
        _bench.Change(zone => zone.DailyChallengeLogic.AddDailyProgress(DailyChallengeTaskType.MergeItems, 1, Key.None))
            .Grant(Key.Wheat, 10);

        _bench.World.Now += TimeSpan.FromDays(daysAway);
        _bench.Do(StartDay);

        // Two final rewards make 10 + 3 + 3 = 16 diamonds, the second one paid by the start
        // without a claim. The index runs on past the six configured days, and a clock set back
        // gives 0.
        Assert.Equal(
            (day, 16, 0), (Challenge.GetCurrentDailyChallengeIndex(), _bench.World.Player.HardCurrency, Challenge.GetTaskProgress(1)));
    }

    [Fact]
    public void A_save_with_fewer_counters_than_the_day_has_tasks_plays_on()
    {
        // Leaves one counter for three tasks. Corn is the third task, so its progress must be kept
        // although its index lies beyond the saved list.
        Begin().World.Player.ZoneDailyChallengeState.currentTaskProgress = [0];

        _bench.Grant(Key.Corn, 1).Grant(Key.Corn, 1).Grant(Key.Corn, 1);

        Assert.Equal((2, 10), (Challenge.GetTaskProgress(2), Challenge.GetWeeklyProgress()));
    }

    [Fact]
    public void A_container_is_opened_once_for_each_unit()
    {
        var days = _bench.Design.ZoneDailyChallengeConfig.DailyChallenges;
        // The six days are one and the same object, so the copy made by "with" changes the first
        // day alone.
        days[0] = days[0] with { FinalReward = new(Crate, 3) };
        _bench.Design.CollectableLootConfig.Add(
            new() { CollectableType = Crate, Loot = [new() { Resource = Key.Butter, DefaultValue = 2 }] });

        Finish(Begin()).Do(Claim);

        // Three crates are opened one by one: three facts, and 3 * 2 = 6 butter.
        Assert.Equal(
            (6, 3), (Amount(Key.Butter), _bench.World.Published<ZoneLootCollectedEvent>().Count(loot => loot.RewardContainer == Crate)));
    }

    private static WeeklyChallengeMilestone Milestone(int points, Key reward) =>
        new() { RequiredProgressPoints = points, Reward = new(reward, 1) };

    /// <summary>
    /// Needs the two nails still in place, so it works once per bench.
    /// </summary>
    private static Bench Finish(Bench bench) => bench.Do(Bench.Drag(0, 0, 1, 0)).Grant(Key.Wheat, 10);

    private Bench Begin() => _bench.Start().Unlock(Key.DailyChallengeFeature).Do(StartDay);

    private int Amount(Key item) => _bench.Zone.ItemLogic.GetAmount(item, _bench.World.Now);
}
