namespace Pallmere.Design;

/// <summary>The Old Well. This sheet defines its seasons, the orders that give its keys, and the treasure that its points open.</summary>
internal sealed class RiftsSheet : ISheet
{
    public const int FirstLevel = 15;

    private const int Hour = 3600;
    private const int OrdersPerLevel = 6;

    public void Write()
    {
        Declare(RiftPoints, ZoneArchetype.CurrencyType);
        Declare(RiftSlot, ZoneArchetype.IconType);
        Item(IT_RiftKey, ZoneArchetype.Consumable, Special).Worth(400).Level(FirstLevel).Unsellable();
        Service(RiftBuilding, size: (7, 7)).Level(FirstLevel).Height(3.4f);
        Service(RiftBuildingOrderBoard, size: (5, 3)).Level(FirstLevel).Height(2.4f);
        Derive(() => Add(new ZoneOrderBoardConfig
        {
            BuildingKey = RiftBuildingOrderBoard,
            FeatureUnlockKey = RiftFeature,
            CooldownSeconds = Hour / 2,
            TutorialOrders = [],
            OrdersByLevel = [.. Enumerable.Range(1, Economy.LastLevel).Select(OrdersOf)],
        }));

        var home = StageNamed("Home");
        home.Put(Placed(RiftBuilding, "OldWell"), 73, 1);
        home.Put(Placed(RiftBuildingOrderBoard, "RiftOrders"), 64, 0);
        home.Quest("DailyRift", RiftDailyQuest, Do(1, QuestActionFinishRiftStage, icon: IT_RiftKey))
            .AtLevel(FirstLevel).By(Ilo).Gives(200 * SoftCurrency, 20 * RiftEnergy)
            .Edit(quest => quest.FeatureFlagTrigger = GameFeatureFlags.RIFTS);

        Stage("RiftSeason", RiftSeasonContainer, Event);
        WriteTreasure();
        Set(new ZoneRiftGlobalConfig
        {
            AvailableRiftSlotCount = 3,
            RiftSlotCooldownDurationSeconds = 4 * Hour,
            MaxRiftNpc = 2,
            AdditionalRiftEnergyForNpcLevel = [10, 15, 20, 30, 40],
            NpcCooldownPerLevel = [6 * Hour, 5 * Hour, 4 * Hour, 3 * Hour, 2 * Hour],
            EasyRiftMissionRiftPoints = 10,
            MediumRiftMissionRiftPoints = 20,
            HardRiftMissionRiftPoints = 30,
            TaskRiftPoints = 5,
            RiftStageEndItemConversion = [IntoCoins(Glowcap, coins: 10), IntoCoins(RiftTreasureKey, coins: 40)],
            RiftPointsPerTreasureStage = 200,
            TreasureStageId = TreasureRiftStage01,
            CollectableDropModifierPercent = 100,
            RankingRewardRanges = RankPrizes([30 * HardCurrency, 2 * IT_RiftKey], [15 * HardCurrency, 1 * IT_RiftKey], [5 * HardCurrency]),
            GlobalRankingRewardRanges = RankPrizes([1 * NpcGachaPackPremium], [1 * NpcGachaPackGenericLarge], [60 * RiftEnergy]),
            TeamRankingRewardRanges = RankPrizes([1500 * SoftCurrency], [800 * SoftCurrency], [400 * SoftCurrency]),
            EventContainerId = RiftSeasonContainer,
            FirstSeasonStartingTime = EditionDate.Ticks,
            SeasonDurationInDays = 28,
            RankingBracketSize = BracketSize,
            GlobalRankingBracketSize = BracketSize,
            TeamRankingBracketSize = BracketSize,
        });
    }

    /// <summary>Creates orders like those on the farm, which give a key instead of coins.</summary>
    private static ZoneOrderBoardLevelConfig OrdersOf(int level) => new()
    {
        Orders = level < FirstLevel ? [] :
        [
            .. OrderBoardsSheet.OrdersOf(level).Orders.Take(OrdersPerLevel).Select(
                order => order with { Reward = [1 * IT_RiftKey, .. order.Reward.Where(reward => reward.ZoneType == CharacterXp)] }),
        ],
    };

    /// <summary>Writes the stage of the treasure. Nothing there costs energy or is in the fog.</summary>
    private static void WriteTreasure()
    {
        (Key Key, ZoneIntData[] Loot)[] hoards =
            [(HoardOfCoins, [300 * SoftCurrency]), (HoardOfGems, [6 * HardCurrency]), (HoardOfSupplies, [40 * Energy, 2 * Hourglass])];
        foreach (var (key, loot) in hoards)
            Thing(key, ZoneArchetype.TreasureChest, (3, 2)).With(LootOf(key, energy: 0, loot)).Height(1.1f);

        Stage("RiftHoard", TreasureRiftStage01, RiftTreasureStage, things: RiftHoardMap.Drawing, areas: "a",
            legend: [('c', HoardOfCoins), ('g', HoardOfGems), ('s', HoardOfSupplies), ('x', Deco_LampPost)]).Weather(Dusk);
    }
}

public static partial class NewKeys
{
    public static readonly Key HoardOfCoins = NewKey(), HoardOfGems = NewKey(), HoardOfSupplies = NewKey();
}
