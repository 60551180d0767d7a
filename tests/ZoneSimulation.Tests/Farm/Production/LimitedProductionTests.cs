/*
 * Tests buildings that can be harvested a limited number of times and then turn into something
 * else with a gift. The constructor gives the cherry tree and the peach tree the same loot, a
 * limit of two harvests and the same successor, but upgrade prices only to the peach tree. Many
 * tests therefore run for both types and show where they differ: in the action that converts them,
 * in how levels are counted and in how loot is reported. Place starts the first 60 seconds, and
 * each harvest starts the next.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Farm;

public class LimitedProductionTests : Farmstead
{
    private const Key Limited = Key.LP_CherryTree;
    private const Key Upgradeable = Key.LP_PeachTree;

    public LimitedProductionTests()
    {
        Key[] types = [Limited, Upgradeable];
        // A harvest takes the entries from the front up to the building's level. Logs appear twice
        // so that summed and separate loot can be told apart.
        List<ZoneIntData> loot = [new(Key.WoodLogs, 5), new(Key.Stones, 2), new(Key.WoodLogs, 3)];
        Design.MultiProductionConfigs = [.. types.Select(type => new ZoneMultiProductionConfig
        {
            EntityType = type, ProductionTimeInSeconds = 60, LootPerLevel = loot,
        })];
        Design.LimitedAutoProductionBuildingConfigs = [.. types.Select(type => new ZoneLimitedAutoProductionBuildingConfig
        {
            BuildingType = type, LifeTimeProductionLimit = 2, GiftExplosionReward = [new(Key.Butter, 7)],
        })];
        Design.UpgradableConfigs =
            [.. types.Select(type => new ZoneConvertZoneTypeConfig { BuildingType = type, UpgradeTo = Key.Deco_FlowerPotA3 })];
        // One price for each step: 10 planks to level 1, 20 planks to level 2 and 5 corn to level
        // 3, the highest.
        Design.UpgradeCostConfigs =
            [new() { EntityType = Upgradeable, UpgradeCosts = [new(Key.Plank, 10), new(Key.Plank, 20), new(Key.Corn, 5)] }];
    }

    /// <summary>
    /// The cherry tree announces the cycles left after each harvest; the peach tree publishes no
    /// such event.
    /// </summary>
    [Theory]
    [InlineData(Limited, new[] { 1, 0 })]
    [InlineData(Upgradeable, new int[0])]
    public void After_its_last_harvest_a_building_converts_with_a_gift(Key type, int[] announced)
    {
        var tree = Place(type);
        IZoneAction convert = type == Limited
            ? new ZoneConvertLimitedProductionBuildingAction { Id = tree }
            : new ZoneConvertUpgradeableLimitedProductionBuildingAction { Id = tree };
        // Collecting ten seconds late shows that the next harvest counts from the collect: it is
        // ready at 130, not at 120.
        WaitUntil(70);
        World.Execute(Collect(tree));

        WaitUntil(129);
        World.Refuses(Collect(tree), $"Entity with ID: {tree} cannot be collected because the process is not finished yet.");
        World.Refuses(convert, $"Cannot convert Building. Entity with ID {tree} has 1 harvest cycles left.");

        WaitUntil(130);
        World.Execute(Collect(tree));
        World.Refuses(Collect(tree), $"Entity with ID: {tree} has negative remaining harvest cycles: -1");
        Assert.Equal(announced, World.Published<ZoneLimitedProductionBuildingCollectedEvent>().Select(x => x.RemainingProductionCycles));

        World.Execute(convert);
        // The entity keeps its id and only changes its type. The 10 logs are two harvests of 5.
        Assert.Equal((Key.Deco_FlowerPotA3, 10, 7), (Zone.ZoneTypeLogic.Get(tree), Owned(Key.WoodLogs), Owned(Key.Butter)));
        var gift = Assert.Single(World.Published<ZoneGiftExplosionEvent>());
        Assert.Equal((tree, 0.5f, new ZoneIntData(Key.Butter, 7)), (gift.EntityId, gift.Delay, Assert.Single(gift.Rewards)));
    }

    /// <summary>
    /// The cherry tree counts from level 1, so level 2 takes two entries; the peach tree counts
    /// from 0 and takes two at level 1. Beyond the end of the list both get everything, the peach
    /// tree with its logs added up to 8.
    /// </summary>
    [Theory]
    [InlineData(Limited, 2, "5 2")]
    [InlineData(Limited, 9, "5 2 3")]
    [InlineData(Upgradeable, 1, "5 2")]
    [InlineData(Upgradeable, 9, "8 2")]
    public void A_harvest_grows_with_the_level_up_to_the_end_of_the_loot(Key type, int level, string amounts)
    {
        var tree = Place(type);
        Do(zone => zone.UpgradeLevelLogic.ResetLevel(tree, level));
        WaitUntil(60);

        World.Execute(Collect(tree));

        Assert.Equal(amounts, string.Join(' ', LootOf(tree).Select(loot => loot.Value)));
    }

    [Fact]
    public void The_preview_of_a_harvest_is_summed_by_item()
    {
        var trees = Zone.LimitedProductionBuildingLogic;
        Assert.Equal([new(Key.WoodLogs, 8), new(Key.Stones, 2)], trees.GetSummarizedRewardsToLevel(Limited, 3));
        // A newly placed cherry tree is at level 1, so only the first entry counts.
        Assert.Equal([new(Key.WoodLogs, 5)], trees.GetSummarizedRewards(Place(Limited)));
    }

    [Fact]
    public void A_harvest_that_cannot_be_granted_whole_is_refused()
    {
        // At level 2 the harvest is 5 logs and 0 stones. The bad second entry must stop the logs
        // from being granted too.
        Design.MultiProductionConfigs[0].LootPerLevel[1] = new(Key.Stones, 0);
        var tree = Place(Limited);
        WaitUntil(60);

        Do(zone => zone.UpgradeLevelLogic.ResetLevel(tree, 2));
        World.Refuses(Collect(tree), "Trying to add amount 0 of item Stones");

        Do(zone => zone.UpgradeLevelLogic.ResetLevel(tree, 0));
        World.Refuses(Collect(tree), $"Cannot collect building '{tree}' with level 0");
    }

    [Theory]
    [InlineData(Key.None)]
    [InlineData(Key.Wheat)]
    public void A_building_that_cannot_become_its_successor_stays(Key successor)
    {
        Design.UpgradableConfigs[0] = new() { BuildingType = Limited, UpgradeTo = successor };
        var tree = Place(Limited);
        // Overwrites the record with nothing but the id. A new tree still has harvests left, and
        // the conversion would be refused for that reason alone.
        Do(zone => zone.LimitedProductionBuildingLogic.Data.Set(new() { EntityId = tree }));
        var before = World.Snapshot();

        // The type of the exception does not matter here; what counts is that the snapshot
        // afterwards equals the one before.
        Assert.ThrowsAny<Exception>(() => World.Execute(new ZoneConvertLimitedProductionBuildingAction { Id = tree }));

        Assert.Equal(before, World.Snapshot());
    }

    [Fact]
    public void Levels_are_bought_between_harvests()
    {
        var tree = Place(Upgradeable);
        var upgrade = new ZoneUpgradeLimitedProductionBuildingAction { Id = tree };
        Give(Key.Plank, 25);
        Give(Key.Corn, 5);
        // The first step costs 10 of the 25 planks. The 15 left do not cover the 20 of the second,
        // and the corn cannot be used out of turn.
        Assert.Equal(1, Zone.UpgradeLevelLogic.GetAmountOfPossibleUpgrades(tree, Now));

        Assert.EndsWith("UpgradeableBuildingUpgraded UpgradeableLimitedProductionBuildingUpgraded", Told(upgrade));
        var upgraded = Assert.Single(World.Published<ZoneUpgradeableLimitedProductionBuildingUpgradedEvent>());
        Assert.Equal((Upgradeable, 1), (upgraded.Building, upgraded.NewLevel));
        Assert.Equal([new(Key.WoodLogs, 5), new(Key.Stones, 2)], upgraded.Rewards);
        World.Refuses(upgrade, "Cannot upgrade event building due to missing resources: 5 Plank;");

        Give(Key.Plank, 5);
        // 20 planks and 5 corn now pay for exactly the two steps that are left.
        Assert.Equal(2, Zone.UpgradeLevelLogic.GetAmountOfPossibleUpgrades(tree, Now));
        WaitUntil(60);
        // An upgrade raises the loot, so a harvest that is ready has to be collected at its old
        // level first.
        World.Refuses(upgrade, $"Entity with ID: {tree} cannot be upgraded because production needs to be collected first.");

        World.Execute(Collect(tree));
        World.Execute(upgrade);
        World.Execute(upgrade);
        Assert.Equal((0, 0), (Owned(Key.Plank), Owned(Key.Corn)));
        World.Refuses(upgrade, $"Cannot upgrade event building. Max level has been reached. Level: 3; ID:{tree}");

        var other = Place(Limited);
        World.Refuses(upgrade with { Id = other }, $"The given entity: {other}; type: LP_CherryTree is not in the Upgradeable group");
    }

    [Fact]
    public void A_building_without_prices_goes_by_those_of_its_successor()
    {
        Design.UpgradableConfigs[0] = new() { BuildingType = Limited, UpgradeTo = Upgradeable };
        var tree = Place(Limited);
        var levels = Zone.UpgradeLevelLogic;
        Place(Upgradeable);

        // The cherry tree has no prices itself and takes those of the peach tree, its successor.
        // It starts at level 1, so its current price is the second one.
        Assert.Equal(new(Key.Plank, 20), levels.GetUpgradeCost(tree, ZoneUpgradeLevelLogic.CurrentLevel));
        // Borrowed prices do not make a building upgradeable.
        Assert.False(levels.CanBeUpgraded(Limited));
        Assert.Equal([Limited, Upgradeable], levels.GetExistingBuildingsWithUpgradeCosts(Key.Corn));
        Assert.Empty(levels.GetExistingBuildingsWithUpgradeCosts(Key.Wheat));
    }

    /// <summary>
    /// Levels count from 0 here, so level 9 is the tenth and brings the first star.
    /// </summary>
    [Theory]
    [InlineData(8, 0)]
    [InlineData(9, 1)]
    [InlineData(19, 2)]
    public void Every_tenth_level_brings_a_star(int level, int stars) =>
        Assert.Equal(stars, Zone.UpgradeableLimitedProductionBuildingLogic.GetCurrentStars(level));
}
