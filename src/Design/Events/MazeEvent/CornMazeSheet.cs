namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key Popcorn = NewKey(), MazeTicket = NewKey(), MazeMap = NewKey();
    public static readonly Key CornWall = NewKey(), RipeCorn = NewKey(), StrayPumpkin = NewKey(), Scarecrow = NewKey();
    public static readonly Key MapChest = NewKey(), MazeGate = NewKey();
    public static readonly Key CornChallenge = NewKey(), PumpkinChallenge = NewKey(), ScarecrowChallenge = NewKey();
    public static readonly Key Deco_CornArch = NewKey(), Deco_PrizePumpkin = NewKey();
    public static readonly Key Deco_PopcornCart = NewKey();
    public static readonly Key LP_PopcornCart = NewKey(), LP_PopcornCart_Fragments = NewKey();
}

/// <summary>The maze event. The player cuts a way through Wilma's corn, finds the map and shows it at the gate.</summary>
internal sealed class CornMazeSheet : ISheet
{
    private const string Name = "CornMaze";

    public void Write()
    {
        DeclareKeys();
        var maze = Stage(Name, default, Event);
        Schedule(IdOf(Name), MazeEvent);
        WriteQuests(maze, IdOf(Name));
        AddToEntity(WithPrizes(Rules()));
    }

    private static void DeclareKeys()
    {
        Declare(MazeEvent, ZoneArchetype.EventClassificationType);
        Item(Popcorn, ZoneArchetype.CurrencyType, Special).Unsellable().In(Group.EventCurrency, Group.UserResources);
        Declare(MazeTicket, ZoneArchetype.EventPassEventProgress, Group.UserResources);
        Item(MazeEventStar, ZoneArchetype.Consumable, Special).Level(1).Unsellable();
        Item(MazeMap, ZoneArchetype.Consumable, StageInventory).Level(1).Unsellable();

        Thing(CornWall, ZoneArchetype.Scenery, (4, 4)).Height(1.4f);
        Obstacle(RipeCorn, (4, 4), energy: 5, 6 * Popcorn).Height(1.5f);
        Obstacle(StrayPumpkin, (2, 2), energy: 3, 4 * Popcorn).Height(0.8f);
        Thing(Scarecrow, ZoneArchetype.TotemPole, (2, 2)).With(LootOf(Scarecrow, energy: 0, 5 * Popcorn)).Height(2);
        Thing(MapChest, ZoneArchetype.TreasureChest, (3, 2)).With(LootOf(MapChest, energy: 0, 1 * MazeMap)).Height(1.1f);
        Thing(MazeGate, ZoneArchetype.StageExitType, (4, 4)).With(new ZoneStageExitConfig { StageExitCosts = 1 * MazeMap }).Height(2.8f);
        foreach (var (challenge, item) in CornMazeFields.Challenges)
            Declare(challenge, ZoneArchetype.StageChallenges).With(new ZoneStageChallengeItemsConfig { Items = [item] });

        Ornament(Deco_CornArch, size: (4, 4), price: 3000, level: 21);
        Ornament(Deco_PrizePumpkin, size: (3, 3), price: 4000, level: 22);
        ShopGoal(LP_PopcornCart, LP_PopcornCart_Fragments, Deco_PopcornCart, size: (4, 3), yield: 15 * Energy,
            price: 60000, level: 30);
    }

    private static ZoneMazeEventConfig Rules() => new()
    {
        EventId = IdOf(Name),
        StageList = CornMazeFields.Write(),
        TasksRequiredForStarRating = [1, 2, 3],
        EventCurrency = Popcorn,
        InitialEventCurrency = 20,
        TutorialUrl = "",
        ShopGoal = LP_PopcornCart_Fragments,
        ShopOffersAmount = 3,
        ShopOfferResetIntervalSeconds = 4 * 60 * 60,
        ShopOffers =
        [
            Offer(30, 1 * LP_PopcornCart_Fragments), Offer(55, 2 * LP_PopcornCart_Fragments),
            Offer(35, 1 * LP_PopcornCart_Fragments, 50 * SoftCurrency), Offer(30, 15 * Energy), Offer(20, 120 * SoftCurrency),
            Offer(25, 6 * Corn), Offer(40, 1 * Hourglass), Offer(35, 2 * Fertilizer),
        ],
        ShopSpecialOffers = [Offer(60, 2 * LP_PopcornCart_Fragments, 15 * Energy), Offer(70, 30 * Energy, 2 * HardCurrency)],
        EndEventItemConversions = [IntoCoins(Popcorn, coins: 2), IntoCoins(MazeEventStar, coins: 5)],
    };

    private static ZoneMazeEventConfig WithPrizes(ZoneMazeEventConfig rules) => rules with
    {
        PassEventId = Pass("MazePass", MazeTicket, conversion: 10,
            (2, 10 * Popcorn, 40 * Popcorn), (6, 10 * Energy, 50 * Energy), (12, 100 * SoftCurrency, 2 * LP_PopcornCart_Fragments),
            (20, 20 * Popcorn, 80 * Popcorn), (30, 1 * Fertilizer, 2 * Hourglass), (42, 40 * EventMerchantCurrency, 120 * EventMerchantCurrency),
            (56, 30 * Energy, 100 * Energy), (72, 40 * Popcorn, 4 * LP_PopcornCart_Fragments), (90, 5 * HardCurrency, 40 * HardCurrency)),
        StarMeterMilestoneConfig = new()
        {
            NormalRewards = Steps($"{Name}/stars", (2, 20 * Energy), (5, 40 * Popcorn), (9, 5 * HardCurrency), (15, 1 * Deco_PrizePumpkin)),
            InfiniteRewards = Steps($"{Name}/more stars", (4, 30 * Popcorn), (8, 20 * Energy), (12, 2 * HardCurrency)),
            SpecialMilestoneRewards = [IdOf($"{Name}/stars/9"), IdOf($"{Name}/stars/15")],
        },
        RankingBracketSize = BracketSize,
        GlobalRankingBracketSize = BracketSize,
        TeamRankingBracketSize = BracketSize,
        RankingRewardRanges = Ranks([60 * Energy, 300 * SoftCurrency], [40 * Energy], [20 * Energy]),
        GlobalRankingRewardRanges = Ranks([5 * HardCurrency], [3 * HardCurrency], [1 * HardCurrency]),
        DailyRankingRewardRanges = Ranks([25 * Popcorn], [15 * Popcorn], [10 * Popcorn]),
        TeamRankingRewardRanges = Ranks([40 * Energy], [25 * Energy], [10 * Energy]),
    };

    private static void WriteQuests(StageDraft maze, EntityId id)
    {
        maze.QuestLine(ZoneQuestSkin.MazeStageEvent, ZoneQuestSkin.MazeStageEventMain, Wilma, 1 * Deco_CornArch,
            ("Popcorn", Collect(15, Popcorn), 15 * Energy),
            ("Gate", Do(1, QuestActionFinishMazeStage, icon: MazeGate, stage: id), 20 * Popcorn),
            ("Stall", Do(2, QuestActionPurchaseMazeOffer, icon: Popcorn), 20 * Energy),
            ("Stars", Do(2, QuestActionFinishMazeStageWithAllStars, icon: MazeEventStar, stage: id), 40 * Popcorn));
        maze.Achievement("Mazes", times => Do(times, QuestActionFinishMazeStage, icon: MazeGate, stage: id),
                (1, 80 * SoftCurrency), (4, 150 * SoftCurrency), (8, 300 * SoftCurrency), (30, 500 * SoftCurrency))
            .Achievement("Harvest", amount => Collect(amount, Popcorn),
                (50, 10 * Energy), (250, 20 * Energy), (600, 40 * Energy), (2000, 60 * Energy))
            .Achievement("Starry", amount => Collect(amount, MazeEventStar),
                (3, 20 * Popcorn), (9, 30 * Popcorn), (18, 50 * Popcorn), (40, 1 * Hourglass))
            .With(new ZoneEventMilestonesRewardConfig { FinalRewards = [15 * HardCurrency] });
    }

    private static List<ZoneMazeEventStarMeterMilestoneEntryConfig> Steps(string path, params (int Stars, ZoneIntData Reward)[] steps) =>
        StarSteps(path, steps).ConvertAll(step => new ZoneMazeEventStarMeterMilestoneEntryConfig
        {
            EntityId = step.EntityId, ProgressRequirement = step.ProgressRequirement, Rewards = step.Rewards, Icon = step.Icon,
        });

    private static List<ZoneMazeEventRankingRewardRangeConfig> Ranks(ZoneIntData[] first, ZoneIntData[] runnersUp, ZoneIntData[] topTen) =>
        RankPrizes(first, runnersUp, topTen).ConvertAll(range =>
            new ZoneMazeEventRankingRewardRangeConfig { PlayerAmount = range.PlayerAmount, Rewards = range.Rewards });
}
