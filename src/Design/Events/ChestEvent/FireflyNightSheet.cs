/*
 * Sets up a week-long event in which lamp oil pays for chests, chests bring progress towards grand
 * prizes, and a separate pass has its own rewards. Write declares the currencies and meters,
 * creates and schedules the fair's stage, adds the errands, and last attaches the result of Rules
 * to the event type. Rules calls WritePass while it fills in its fields, so the pass is created
 * during that last step. The names "FireflyFair" and "FireflyErrands" link the stages to the rules
 * and must match wherever they occur.
 */
namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key FireflyNight = NewKey(), GlowOil = NewKey(), Fireflies = NewKey(), Deco_FireflyJar = NewKey();
    /// <summary>
    /// Counts the points of the pass. The grand prizes use Fireflies instead, so the two meters
    /// advance apart.
    /// </summary>
    public static readonly Key FireflyTicket = NewKey();
}

/// <summary>The chest event. Errands on the farm give lamp oil, which opens chests, and twelve fireflies win a grand prize.</summary>
internal sealed class FireflyNightSheet : ISheet
{
    /// <summary>
    /// The percents of every chest add up to 95, and this chance brings them to 100, as in 50 + 35
    /// + 10 + 5. Changing it means adjusting the contents of each chest too.
    /// </summary>
    private const int DailyPrizeChance = 5;

    public void Write()
    {
        // The two lists pair up by position: 30 oil cost 15, 100 cost 45 and 250 cost 100, so the
        // price per unit falls from 0.5 to 0.4.
        Item(GlowOil, ZoneArchetype.CurrencyType, Special).Unsellable().In(Group.EventCurrency, Group.UserResources)
            .With(new ZoneSpecialOfferShopConfig { StackSize = [30, 100, 250], HcCost = [15, 45, 100] });
        Declare(Fireflies, ZoneArchetype.ChestEventProgress, Group.UserResources);
        Declare(FireflyTicket, ZoneArchetype.EventPassEventProgress, Group.UserResources);
        Ornament(Deco_FireflyJar, size: (3, 3), price: 8000, level: 23);
        StageNamed("Home").Put(Placed(LanternTree, "LanternTree"), 88, 14);

        Stage("FireflyFair", default, Event);
        Declare(ChestEvent, ZoneArchetype.EventClassificationType);
        Schedule(IdOf("FireflyFair"), ChestEvent, FireflyNight);
        WriteErrands();
        Declare(FireflyNight, ZoneArchetype.ChestEventType).With(Rules());
    }

    /// <summary>
    /// Each colour of chest costs 10 oil per step, so the 12 steps of a grand prize take 120 oil in
    /// any mixture. The initial 60 and one round of errands (5 times 15) make 135, which is enough
    /// for the first prize.
    /// </summary>
    private static ZoneChestEventConfig Rules() => new()
    {
        ContainerId = IdOf("FireflyFair"),
        EndlessQuestContainerId = IdOf("FireflyErrands"),
        PassEventId = WritePass(),
        EventCurrency = GlowOil,
        InitialEventCurrency = 60,
        UpgradableEventBuilding = LanternTree,
        EventProgressCurrency = Fireflies,
        GrandPrizeProgressCost = 12,
        // A tree can be used for a week. Without a new one in each edition, the lanterns would have no use.
        FirstGrandPrizes = [4 * TreeLantern, 1 * LanternTree, 8 * TreeLantern, 1 * Deco_FireflyJar],
        InfiniteGrandPrizes = [4 * TreeLantern, 60 * Energy, 50 * EventMerchantCurrency],
        DailyPrizesRewards =
        [
            3 * TreeLantern, 2 * Hourglass, 2 * LP_PlumTree_Fragments, 80 * Energy, 3 * Fertilizer, 2 * Whistle, 8 * HardCurrency,
        ],
        DailyLoginRewards = [Gift(20, 10 * Energy), Gift(30, 100 * SoftCurrency), Gift(30, 1 * TreeLantern), Gift(40, 20 * Energy)],
        BronzeChests =
        [
            Chest("Bronze", steps: 1, oil: 10, (50, 40 * SoftCurrency), (35, 8 * Energy), (10, 1 * TreeLantern)),
            Chest("Bronze", steps: 1, oil: 10, (45, 3 * Plank), (40, 8 * MergeTwoEnergy), (10, 1 * Fertilizer)),
        ],
        SilverChests =
        [
            Chest("Silver", steps: 2, oil: 20, (45, 100 * SoftCurrency), (30, 18 * Energy), (20, 1 * TreeLantern)),
            Chest("Silver", steps: 2, oil: 20, (40, 2 * Bricks), (35, 18 * MergeTwoEnergy), (20, 1 * Hourglass)),
        ],
        GoldChests =
        [
            Chest("Gold", steps: 3, oil: 30, (35, 30 * Energy), (35, 2 * TreeLantern), (25, 1 * LP_PlumTree_Fragments)),
            Chest("Gold", steps: 3, oil: 30, (45, 180 * SoftCurrency), (25, 2 * HardCurrency), (25, 1 * LP_PlumTree_Fragments)),
        ],
        TutorialUrl = "",
        EndEventItemConversions = [IntoCoins(GlowOil, coins: 2)],
        RankingBracketSize = BracketSize,
        GlobalRankingBracketSize = BracketSize,
        TeamRankingBracketSize = BracketSize,
        RankingRewardRanges = RankPrizes([3 * TreeLantern, 300 * SoftCurrency], [2 * TreeLantern], [1 * TreeLantern]),
        GlobalRankingRewardRanges = RankPrizes([5 * HardCurrency], [3 * HardCurrency], [1 * HardCurrency]),
        DailyRankingRewardRanges = RankPrizes([20 * GlowOil], [15 * GlowOil], [10 * GlowOil]),
        TeamRankingRewardRanges = RankPrizes([40 * Energy], [25 * Energy], [10 * Energy]),
    };

    private static DailyLoginRewardConfig Gift(int oil, ZoneIntData extra) => new() { Rewards = [oil * GlowOil, extra] };

    /// <summary>
    /// Both variants of a colour pass the same name, so TrackingEventName tells the colours apart
    /// but not the variants.
    /// </summary>
    private static ZoneChestConfig Chest(string name, int steps, int oil, params (int Percent, ZoneIntData Goods)[] contents) => new()
    {
        TrackingEventName = name, ProgressValue = steps, Costs = oil, DailyPrizeChance = DailyPrizeChance,
        Rewards = [.. contents.Select(entry => new ZoneWeightedReward { Value = entry.Goods, Weight = entry.Percent })],
    };

    /// <summary>
    /// One point stands for 10 spent, so the step at 90 points stands for 900. Pass marks
    /// milestones by position, here the steps at 12, 42 and 90, so inserting a step moves the later
    /// ones.
    /// </summary>
    private static EntityId WritePass() => Pass("FireflyPass", FireflyTicket, conversion: 10,
        (2, 10 * GlowOil, 30 * GlowOil), (6, 15 * Energy, 50 * Energy), (12, 1 * TreeLantern, 5 * TreeLantern),
        (20, 40 * EventMerchantCurrency, 120 * EventMerchantCurrency), (30, 20 * GlowOil, 60 * GlowOil),
        (42, 1 * Hourglass, 20 * HardCurrency),
        (56, 30 * Energy, 100 * Energy), (72, 2 * TreeLantern, 6 * TreeLantern), (90, 5 * HardCurrency, 1 * Deco_FireflyJar));

    /// <summary>Writes the errands. They only need what every farm of that level can do repeatedly.</summary>
    private static void WriteErrands()
    {
        var errands = Stage("FireflyErrands", default, Event);
        QuestDraft? previous = null;
        // The order of this array is the order of play, and each added errand puts 15 more oil
        // into a round.
        foreach (var (name, giver, goal) in new[]
        {
            ("Wicks", Wilma, Collect(10, Wheat)),
            ("Supper", Odile, Collect(2, Bread)),
            ("Poles", Anton, Collect(4, Plank)),
            ("Rounds", Ferris, Do(2, QuestActionCompleteOrder, icon: Orderboard)),
            ("Nightcap", Jory, Collect(3, Milk)),
        })
        {
            var quest = errands.Quest(name, goal).By(giver).Gives(15 * GlowOil).Edit(x => x.Skin = ZoneQuestSkin.ChestEvent);
            // Only the first errand opens on entering the stage. The others wait for the one
            // before, so previous must be updated in each pass of the loop.
            previous = previous == null ? quest.OnEntering(IdOf("FireflyErrands")) : quest.After(previous);
        }
    }
}
