/*
 * Follows obstacles from the first energy spent on them to the loot they pay and their removal.
 * Each test places objects in a prepared world, changes the design data it depends on, and
 * executes tap or invest actions. The results are read from the player's stock, the recorded loot
 * and the removal state. Stocks of energy start at 100, which the expected remainders build on.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.WorldMap;

namespace Pallmere.ZoneSimulation.Tests.Collecting;

public class ObstacleTests
{
    private readonly World _world = new World().WithObstacles();

    public ObstacleTests() => _world.AddOpenArea();

    /// <summary>
    /// The pine costs 50 energy and holds 10 logs. The investments add up to 47, so the final tap
    /// takes only the last 3. The payouts of 3, 3, 1 and 3 make up the 10 logs, and both progress
    /// lists must be empty once the tree is gone.
    /// </summary>
    [Fact]
    public void A_tree_gives_its_wood_in_instalments_and_keeps_the_last_log_for_the_end()
    {
        var pine = _world.AddObject(Key.PineTreeSmall, 1, 1);

        foreach (var energy in (int[])[20, 20, 1, 6])
            _world.Execute(Invest(pine, energy));

        // Reloading between the investments and the tap makes the tap depend on the progress that
        // was stored.
        _world.Reload();
        _world.Execute(Tap(pine));

        Assert.Equal([3, 3, 1, 3], _world.Loot().Select(loot => loot.Value));
        Assert.Equal((10, 50), (_world.Stock(Key.WoodLogs), _world.Stock(Key.Energy)));
        Assert.Equal((0, 0), (_world.Home.InvestedEnergyData.Count, _world.Home.ResourcesGrantedData.Count));
        _world.Refuses(Tap(pine), $"Can't collect already removed Entity {pine}");
    }

    /// <summary>
    /// The two log entries count as one sum: 4 + 2 = 6, paid as 1 and then 5. The table has a
    /// single entry, which makes the random find certain, and it comes after the regular loot.
    /// </summary>
    [Fact]
    public void A_cheap_obstacle_pays_by_the_worth_of_its_loot_and_then_its_random_find()
    {
        _world.Design.WeightTableConfigs = [new() { TableId = "find", ItemsConfig = [new() { Key = Key.Eggs, Weight = 1, Amount = 2 }] }];
        _world.SetLoot(Key.StoneMedium002, [new(Key.WoodLogs, 4), new(Key.Stones, 1), new(Key.WoodLogs, 2)], energy: 2, table: "find");
        var stone = _world.AddObject(Key.StoneMedium002, 1, 1);

        _world.Execute(new ZoneInvestEnergyAction { Id = stone });
        _world.Execute(Tap(stone));

        Assert.Equal([new(Key.WoodLogs, 1), new(Key.WoodLogs, 5), new(Key.Stones, 1), new(Key.Eggs, 2)], _world.Loot());
        Assert.Equal(98, _world.Stock(Key.Energy));
    }

    /// <summary>
    /// With 25 percent, 10 logs become 12.5 and are rounded up to 13. In the second row the boost
    /// has run out before the tap, yet the stock ends at 16, above the 10 logs of an unboosted
    /// pine.
    /// </summary>
    [Theory]
    [InlineData(25, 0, 13)]
    [InlineData(100, 90, 16)]
    public void A_boost_adds_loot_and_its_end_takes_nothing_back(int percent, int investedWithBoost, int logs)
    {
        _world.Design.StageResourceBoostConfigs.Add(new()
        {
            BoostType = Key.StageResourceLootBoostMSE01,
            PercentageBoost = percent,
            BoostDuration = 60,
            BoostActivationCost = new(Key.SoftCurrency, 1),
            BoostsPerStage = [new() { StageId = Home, BoostedZoneTypes = [Key.WoodLogs] }],
        });
        var pine = _world.AddObject(Key.PineTreeSmall, 1, 1);
        _world.Execute(new Change(zone => zone.BoostLogic.AddStageResourceLootBoost(Key.StageResourceLootBoostMSE01)));
        if (investedWithBoost > 0)
        {
            _world.Execute(new Change(zone => zone.LootBrellowLogic.CollectLootFor(pine, investedWithBoost)));
            // Moves the clock past the end of the boost. The first row skips this, so its tap
            // happens while the boost is active.
            _world.Now = _world.Now.AddHours(1);
        }

        _world.Execute(Tap(pine));

        Assert.Equal(logs, _world.Stock(Key.WoodLogs));
        Assert.True(_world.Simulation.UnveilInfo.IsEntityRemoved(pine));
    }

    /// <summary>
    /// The pine's 10 logs are halved to 5 by the modifier of 50, and its 50 energy comes out of the
    /// 60 rift energy. The ordinary energy stays at 100.
    /// </summary>
    [Theory]
    [InlineData(Key.PineTreeSmall, Key.WoodLogs, 5, 10)]
    [InlineData(Key.LongGrass, Key.Wheat, 1, 58)]
    public void A_rift_takes_its_own_energy_and_gives_less(Key type, Key item, int amount, int energyLeft)
    {
        var rift = _world.AddStage(EntityIdConstants.RiftStage.Key, ZoneStageType.ProceduralStage);
        _world.AddOpenArea(rift);
        _world.Design.RiftGlobalConfig.CollectableDropModifierPercent = 50;
        (_world.Player.CurrentStage, _world.Player.RiftEnergyData) = (rift, new() { LastEnergyValue = 60 });

        _world.Execute(Tap(_world.AddObject(type, 1, 1, stage: rift)));

        Assert.Equal((amount, energyLeft, 100), (_world.Stock(item), _world.Stock(Key.RiftEnergy), _world.Stock(Key.Energy)));
    }

    /// <summary>
    /// Each object fails for its own reason: energy one short of 50, a type that is still locked,
    /// loot with one item that can't be granted, and no loot configuration. In the last case
    /// investing is refused with a message, while tapping throws.
    /// </summary>
    [Fact]
    public void What_cant_be_cleared_costs_nothing()
    {
        _world.Player.EnergyData.LastEnergyValue = 49;
        _world.Design.TypeUnlocks.Add(new() { ZoneType = Key.LongGrass, UnlockLevels = [2] });
        _world.SetLoot(Key.StoneMedium002, [new(Key.Stones, 1), new(Key.Coupon, 1)], energy: 3);
        var pine = _world.AddObject(Key.PineTreeSmall, 1, 1);
        var grass = _world.AddObject(Key.LongGrass, 2, 1);
        var stone = _world.AddObject(Key.StoneMedium002, 3, 1);
        var boulder = _world.AddObject(Key.Boulder, 4, 1);

        _world.Refuses(Tap(pine), "Can not deduct more Energy 50 than player currently has 49");
        _world.Refuses(Tap(grass), $"Can't collect locked Entity {grass}");
        _world.Refuses(Tap(stone), "Coupon can not be granted now");
        _world.Refuses(new ZoneInvestEnergyAction { Id = boulder }, "Can not find ZoneCollectableLootConfig to Key: Boulder");
        Assert.Throws<InvalidOperationException>(() => _world.Execute(Tap(boulder)));
    }

    /// <summary>
    /// Two pickups of 3 wheat reach the limit of 2 and use 12 energy together. Without a successor
    /// the bush is then removed; otherwise the same id turns into the successor.
    /// </summary>
    [Theory]
    [InlineData(Key.None)]
    [InlineData(Key.Boulder)]
    public void A_bush_is_picked_up_to_its_limit_and_then_goes_or_changes(Key successor)
    {
        var area = _world.AddArea();
        _world.SetLoot(Key.RedBerries, [new(Key.Wheat, 3)]);
        _world.Design.MultiCollectableConfigs.Add(new() { CollectableType = Key.RedBerries, LifeTimeProductionLimit = 2 });
        _world.Design.UpgradableConfigs.Add(new() { BuildingType = Key.RedBerries, UpgradeTo = successor });
        var bush = _world.AddObject(Key.RedBerries, 1, 5);
        _world.Unveil(area);

        _world.Execute(Tap(bush));
        Assert.True(_world.Simulation.Collect.IsCollectable(bush, _world.Now, ignoreUnsupportedTypes: false));
        _world.Execute(Tap(bush));

        Assert.Equal((6, 88), (_world.Stock(Key.Wheat), _world.Stock(Key.Energy)));
        Assert.Equal(successor == Key.None, _world.Simulation.UnveilInfo.IsEntityRemoved(bush));
        // Without a successor this asks for the type of a removed bush, so Get must still answer
        // there instead of throwing.
        Assert.Equal(successor != Key.None, _world.Simulation.ZoneType.Get(bush) == Key.Boulder);
    }

    /// <summary>
    /// Calls the energy logic directly so that a test can choose the amount; the invest action is
    /// given only an id.
    /// </summary>
    private static Change Invest(EntityId id, int energy) => new(zone => zone.EnergyLogic.InvestEnergy(id, energy));
}
