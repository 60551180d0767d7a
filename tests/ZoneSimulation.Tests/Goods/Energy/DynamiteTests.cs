/*
 * Tests which objects a dynamite blast reaches, how its damage is divided and what it costs. The
 * constructor opens an area, puts one stick in storage and gives the medium stone a 2 by 1
 * footprint and 3 energy of work. FindObjectsInRange lists the targets without setting anything
 * off, while the blast action uses the stick, invests the damage and grants loot. Because there is
 * a single stick, a test can set off one blast from storage. A keg standing in the world is paid
 * with gems instead.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.WorldMap;

namespace Pallmere.ZoneSimulation.Tests.Energy;

/// <summary>Tests dynamite that reaches less than 3 cells and does the work of 10 energy.</summary>
public class DynamiteTests
{
    private readonly World _world = new World().WithObstacles();

    public DynamiteTests()
    {
        _world.AddOpenArea();
        _world.Design.DynamiteConfig.Add(
            new() { DynamiteType = Key.DynamiteRegular, Radius = 3, EnergyDamage = 10, HardCurrencyCosts = 4 });
        _world.Design.StorageItemConfigs.Add(new() { ZoneType = Key.DynamiteRegular, StorageBuilding = Key.Barn });
        _world.Player.StorageContent.Add(new(Key.DynamiteRegular, 1));
        _world.SetLoot(Key.StoneMedium002, [new(Key.Stones, 2)], energy: 3);
        _world.SetFootprint(Key.StoneMedium002, 2, 1);
    }

    /// <summary>
    /// Of the 10 damage the stone can take 3, and the other 7 go on to the pine, which keeps them
    /// as invested energy and already gives a log. The grass is exactly 3 cells away and so out of
    /// reach.
    /// </summary>
    [Fact]
    public void A_blast_is_shared_out_round_by_round()
    {
        var pine = _world.AddObject(Key.PineTreeSmall, 8, 0);
        var stone = _world.AddObject(Key.StoneMedium002, 10, 1);
        var grass = _world.AddObject(Key.LongGrass, 13, 0);

        _world.Execute(Blast(10, 0));

        Assert.Equal([stone], _world.Home.RemovedEntities);
        Assert.Equal((7, 0), (_world.Simulation.Energy.GetInvestedEnergyIn(pine), _world.Simulation.Energy.GetInvestedEnergyIn(grass)));
        Assert.Equal([new(Key.Stones, 2), new(Key.WoodLogs, 1)], _world.Loot());
        // The blast does the work of energy without using the player's own.
        Assert.Equal(100, _world.Stock(Key.Energy));
        // The stick is used up, so a second blast fails and must leave the pine at 7.
        Assert.Throws<ZoneSimulationException>(() => _world.Execute(Blast(10, 0)));
        Assert.Equal(7, _world.Simulation.Energy.GetInvestedEnergyIn(pine));
    }

    /// <summary>
    /// Distances are squared, so 2 cells away is 4 and the reach is below 9. Unturned or turned
    /// twice, the stone covers x 12 and 13, and 13 is out at 9. Turned once, its second cell lies
    /// beside the first at 4 + 1 = 5, so both are hit.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    public void A_turned_object_is_hit_where_it_stands(int rotation, int cells)
    {
        var stone = _world.AddObject(Key.StoneMedium002, 12, 0, rotation);

        Assert.Equal(
            [new(stone, MinDistance: 4, cells, DamageTaken: 0, MaxDamage: 3)],
            _world.Simulation.DynamiteInfo.FindObjectsInRange(Home, new Cell(10, 0), Key.DynamiteRegular));
    }

    [Fact]
    public void Locked_objects_scenery_and_other_stages_are_spared()
    {
        var woods = _world.AddStage(50);
        var area = _world.AddArea(stage: woods);
        var bush = _world.AddBerryBush(10, 0, woods);
        // Grass now needs level 2, which puts it out of reach for this player.
        _world.Design.TypeUnlocks.Add(new() { ZoneType = Key.LongGrass, UnlockLevels = [2] });
        _world.AddObject(Key.LongGrass, 10, 0);
        _world.AddObject(Key.Boulder, 11, 0);
        _world.Unveil(area);
        _world.Now = _world.Now.AddHours(1);
        // The bush needs a grown resource, otherwise it would be no target on its own stage
        // either.
        _world.Execute(new Change(zone => zone.ResourceFactoryLogic.SpawnResource(bush)));

        // Shows that the bush can be hit in the woods, so its absence from the blast at home is
        // due to the stage.
        Assert.Single(_world.Simulation.DynamiteInfo.FindObjectsInRange(woods, new Cell(10, 0), Key.DynamiteRegular));
        _world.Execute(Blast(10, 0));

        Assert.Empty(_world.Loot());
        // A blast that hits nothing still uses up the stick.
        Assert.Equal(0, _world.Stock(Key.DynamiteRegular));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_energy_construction_is_hit_when_its_step_allows_that(bool isAllowed)
    {
        var area = _world.AddArea();
        // The step needs 8 energy, less than the 10 of the blast, so one hit finishes the pile if
        // dynamite is allowed.
        _world.SetSteps(Key.EC_ScrapPile_C6S5, Step(Key.Energy, 8) with { PlayerCanUseDynamite = isAllowed });
        var pile = _world.AddObject(Key.EC_ScrapPile_C6S5, 10, 4);
        _world.Unveil(area);

        _world.Execute(Blast(10, 3));

        Assert.Equal(isAllowed, _world.Simulation.UnveilInfo.IsEntityRemoved(pile));
    }

    [Fact]
    public void A_blast_whose_loot_cant_be_granted_keeps_its_dynamite()
    {
        // The coupon can't be granted, so the blast is refused as a whole, although the grass next
        // to it is a valid target.
        _world.SetLoot(Key.BlueBerries, [new(Key.Coupon, 1)], energy: 1);
        _world.AddObject(Key.LongGrass, 10, 0);
        _world.AddObject(Key.BlueBerries, 11, 0);

        _world.Refuses(Blast(10, 0), "Coupon can not be granted now");
    }

    [Fact]
    public void A_keg_in_the_world_goes_off_once_for_gems()
    {
        _world.Player.UnlockedFeatures.Add(Key.PremiumFeature);
        var keg = _world.AddObject(Key.DynamiteRegular, 10, 0);
        var stone = _world.AddObject(Key.StoneMedium002, 10, 1);

        _world.Execute(new ZoneDynamiteEntityAction { Id = keg });

        // The keg is removed after the objects it destroyed.
        Assert.Equal([stone, keg], _world.Home.RemovedEntities);
        // The keg costs 4 of 10 gems and leaves the stored stick untouched.
        Assert.Equal((6, 1), (_world.Player.HardCurrency, _world.Stock(Key.DynamiteRegular)));
        _world.Refuses(new ZoneDynamiteEntityAction { Id = keg }, $"Can't detonate {keg}, because it is not in the world");
    }

    private static ZoneDynamiteAction Blast(int x, int y) => new() { DynamiteType = Key.DynamiteRegular, StageId = Home, Cell = new(x, y) };
}
