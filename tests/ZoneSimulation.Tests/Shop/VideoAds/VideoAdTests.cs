/*
 * Checks how watching video ads on one board pays, counts and waits. The constructor sets up the
 * board with its flags, unlocked features, two timers and rewards. The tests change that
 * configuration where they need to, run actions against the world inherited from Farmstead, and
 * read the outcome from the zone's logic or the player's currencies. Time matters within a test: a
 * watch starts the cycle and the cooldown, so the next one must come late enough to be accepted.
 */
using Modules.ZoneSimulation.Actions.VideoAds;
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Shop;

public class VideoAdTests : Farmstead
{
    private const int Hour = 3600;

    private static readonly EntityId Board = new(60);
    private static readonly ZoneVideoAdWatchedAction Watch = new()
    {
        EntityId = Board, AdPlacement = "", AdProvider = "", ProductionBuildingId = default,
    };

    public VideoAdTests()
    {
        var cycle = new ProcessId(61);
        var cooldown = new ProcessId(62);
        World.FeatureFlags["VIDEO_ADS"] = true;
        World.Player.UnlockedFeatures.AddRange(Key.OrderBoardVideoAdsFeature, Key.VideoAdEnergyAlarmFeature);
        World.Player.VideoAds.Add(new() { EntityId = Board });
        World.Home.ZoneTypeData.Add(new() { EntityId = Board, ZoneType = Key.Orderboard });
        World.Home.ProcessData.AddRange(new() { ProcessId = cycle, EntityId = Board }, new() { ProcessId = cooldown, EntityId = Board });
        // Allows 3 watches in 24 hours, an hour apart. The two process ids have to match the
        // ProcessData entries added for the board above.
        Design.VideoAdConfigs =
        [
            new() { EntityId = Board, AdCapPerCycle = 3, AdCycleDurationInHours = 24, AdCooldownInSeconds = Hour, CycleProcessId = cycle,
                CooldownProcessId = cooldown },
        ];
        // There are two reward entries for three allowed watches, so the third watch has no entry
        // of its own.
        Design.VideoAdRewardsConfigs =
        [
            new() { AdPlacementId = Board, CycleRewards = [new() { Rewards = [Coins(1)] }, new() { Rewards = [Coins(5)] }],
                ProductionBuildingTimersAllowedToSkip = [] },
        ];
    }

    private int Watched => Zone.VideoAdsLogic.GetWatchedAdsInCycle(Board, Now);

    [Fact]
    public void Watches_pay_by_their_place_in_the_cycle_until_its_cap()
    {
        var orders = CountForQuest(Key.QuestActionCompleteOrder);
        WatchAt(0, 1, 2);
        WaitUntil(5 * Hour);
        Assert.False(Zone.VideoAdsPlacementLogic.HasAvailableVideoAd(Board, Now));
        // The cycle began at hour 0 and it is now hour 5, which leaves 19 of its 24 hours. The
        // message counts the refused watch as well, hence 4 of 3.
        World.Refuses(
            Watch,
            $"Not allowed to finish ad, since the time to next ad is greater than zero for {GameIdMeta.GetName(Board, "EntityId")}. "
            + "TimeToNextAd: 19:00:00, WatchedAdsInCycle: 4/3");

        WatchAt(24);

        // The third watch repeats the last entry, 5 coins, and the watch at hour 24 opens a new
        // cycle that pays from the first entry again.
        Assert.Equal([Coins(1), Coins(5), Coins(5), Coins(1)], LootOf(EntityId.Invalid));
        Assert.Equal((1, 4), (Watched, orders()));
    }

    /// <summary>
    /// With both timers running, the cooldown frees the next watch after 1 hour, but after a watch
    /// at 23.5 the cycle ends first, at 24 and not 24.5. Without a cooldown the wait lasts until
    /// the cycle ends. A cycle that ends at midnight leaves 1 hour at 23:00 and a full day at
    /// midnight itself.
    /// </summary>
    [Theory]
    [InlineData(false, true, new[] { 0.0 }, 1)]
    [InlineData(false, true, new[] { 0, 23.5 }, 0.5)]
    [InlineData(false, false, new[] { 0.0 }, 24)]
    [InlineData(true, false, new[] { 11.0 }, 1)]
    [InlineData(true, false, new[] { 12.0 }, 24)]
    public void The_timer_that_ends_first_frees_the_next_watch(bool endsAtMidnight, bool hasCooldown, double[] hoursAfterNoon, double wait)
    {
        var config = Design.VideoAdConfigs[0];
        Design.VideoAdConfigs[0] =
            config with { UseFixedCooldownInterval = endsAtMidnight, CooldownProcessId = hasCooldown ? config.CooldownProcessId : default };

        WatchAt(hoursAfterNoon);

        Assert.Equal(TimeSpan.FromHours(wait), Zone.VideoAdsLogic.GetTimeToNextPossibleAdWatch(Board, Now));
    }

    [Fact]
    public void A_dismissed_ad_starts_the_cooldown_but_does_not_count()
    {
        var dismissal = new ZoneVideoAdDismissedAction { EntityId = Board, AdPlacement = "", AdProvider = "" };
        // Both timers are scheduled although no watch is counted, and the running cooldown is what
        // makes the ad unavailable.
        Assert.Equal("ProcessScheduled ProcessScheduled VideoAdChestDismissed", Told(dismissal));
        Assert.Equal((0, false), (Watched, Zone.VideoAdsPlacementLogic.HasAvailableVideoAd(Board, Now)));
    }

    [Fact]
    public void With_confirmation_the_watch_counts_at_once_and_the_server_pays()
    {
        // AdsWatchedInCycle is the count before the watch, so 0 selects the first reward, 1 coin.
        var confirm = new ZoneVideoAdWatchConfirmedAction { EntityIdKey = Board.Key, AdsWatchedInCycle = 0 };
        World.Refuses(confirm, "Trying to credit video AD rewards when server confirmation is disabled");
        World.FeatureFlags["VIDEO_ADS_S2S_VERIFICATION"] = true;

        World.Execute(Watch);
        Assert.Equal((1, 100), (Watched, Owned(Key.SoftCurrency)));

        World.Execute(confirm);
        Assert.Equal((1, 101), (Watched, Owned(Key.SoftCurrency)));
    }

    [Theory]
    [InlineData(0, 4, 102)]
    [InlineData(4, 0, 101)]
    [InlineData(0, 0, 100)]
    public void A_random_reward_follows_its_weights_and_an_empty_one_still_counts(int firstWeight, int secondWeight, int coins)
    {
        // With weights 0 and 4 only the 2 coins can be drawn, with 4 and 0 only the 1 coin. When
        // both are 0 nothing is drawn, yet the watch still counts.
        Design.VideoAdRewardsConfigs[0] = new()
        {
            AdPlacementId = Board,
            UseRandomRewardList = true,
            CycleRewards = [new() { RandomRewardList =
                [new() { Value = Coins(1), Weight = firstWeight }, new() { Value = Coins(2), Weight = secondWeight }] }],
        };
        var random = Zone.RandomLogic.GetInternalState();
        // Looking ahead at the reward must not advance the random state, or merely showing an ad
        // would change later draws.
        Zone.VideoAdsPlacementLogic.GetNextVideoAdWatchRewards(Board, Now, usePeekRandom: true);
        Zone.VideoAdsPlacementLogic.GetVideoAdOrderConfig(Board, Now);
        Assert.Equal(random, Zone.RandomLogic.GetInternalState());

        World.Execute(Watch);

        Assert.Equal((1, coins), (Watched, Owned(Key.SoftCurrency)));
    }

    [Fact]
    public void A_watch_finishes_the_production_of_a_listed_building_for_free()
    {
        var listed = Place(Key.Bakery);
        var other = Place(Key.Bakery);
        Design.VideoAdRewardsConfigs[0].ProductionBuildingTimersAllowedToSkip.Add(listed);
        Give(Key.Wheat, 4);
        World.Execute(Make(other, Key.Dough));
        World.Execute(Watch with { ProductionBuildingId = other });
        // The first watch started the one-hour cooldown, so the second has to wait for it.
        WaitUntil(Hour);
        World.Execute(Make(listed, Key.Dough));

        World.Execute(Watch with { ProductionBuildingId = listed });

        // Both buildings are bakeries, so the match is by entity: the unlisted one keeps its end
        // at 120 seconds, while the listed one ends at the moment of the watch.
        Assert.Equal([120, Hour], [.. Ends(other), .. Ends(listed)]);
        Assert.Equal([new(Board, listed, Key.Dough, 120, 3, At(0))], World.Published<ZoneVideoAdWatchedProductionFinishEvent>());
        Assert.Equal(10, Owned(Key.HardCurrency));
    }

    [Theory]
    [InlineData(Key.OrderBoardVideoAdsFeature, "VIDEO_ADS", true)]
    [InlineData(Key.OrderBoardVideoAdsFeature, "", false)]
    [InlineData(Key.VideoAdEnergyAlarmFeature, "VIDEO_ADS", false)]
    [InlineData(Key.VideoAdEnergyAlarmFeature, "VIDEO_ADS VIDEO_ADS_ENERGY_ALARM", true)]
    public void Ads_need_their_flags(Key feature, string flags, bool isOn)
    {
        // The constructor has turned VIDEO_ADS on and unlocked both features, so after clearing
        // only the flags decide. The energy alarm needs its own flag besides the general one.
        World.FeatureFlags.Clear();
        Array.ForEach(flags.Split(' '), flag => World.FeatureFlags[flag] = true);

        Assert.Equal(isOn, Zone.VideoAdsPlacementLogic.IsVideoAdsFeatureUnlockedAndEnabled(feature));
    }

    /// <summary>
    /// Hours are counted from the start of the test, not from the previous watch, so they must be
    /// given in ascending order.
    /// </summary>
    private void WatchAt(params double[] hours) =>
        Array.ForEach(hours, hour => World.Execute(Watch with { ExecutionTime = At(0).AddHours(hour) }));
}
