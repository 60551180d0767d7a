using Modules.ZoneSimulation.Actions.Buildings;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.WorldMap;

namespace Pallmere.ZoneSimulation.Tests.BuildMode;

/// <summary>Tests building. Rows 0 to 7 are free, and the player has 100 coins.</summary>
public class BuildModeTests
{
    private const Key Pot = Key.Deco_FlowerPotA3;

    private readonly World _world = new();

    public BuildModeTests()
    {
        _world.AddOpenArea();
        _world.AddOpenArea();
        _world.SetFootprint(Key.LP_CherryTree, 1, 1);
        foreach (var (type, price) in new[] { (Pot, 10), (Key.Bakery, 60), (Key.Dairy, 101), (Key.LP_CherryTree, 10) })
        {
            List<ZoneIntData> costs = [new(Key.SoftCurrency, price)];
            _world.Design.Pricing.Add(
                new() { ZoneType = type, IsPriceIncremental = true, PriceIncrease = 5, Prices = [new() { Costs = costs }] });
        }
    }

    private EntityId Newest => _world.Home.PlayerPlacedEntities[^1];

    [Fact]
    public void A_bought_building_stands_and_makes_the_next_one_dearer()
    {
        _world.Execute(Buy(Pot, 1, 1));
        _world.Execute(Buy(Pot, 2, 1));

        Assert.Equal((75, 2), (_world.Player.SoftCurrency, _world.Simulation.Building.GetCurrentCount(Pot)));
        Assert.Equal(new Cell(2, 1), _world.Simulation.Location.GetCellFromEntity(Newest));
        Assert.Equal(new(Newest, Pot), _world.Published<ZoneConstructionStartedEvent>().Last());
    }

    [Fact]
    public void A_refused_building_does_not_stand()
    {
        _world.AddArea();
        _world.Design.TypeUnlocks =
            [new() { ZoneType = Key.Bakery, UnlockLevels = [2] }, new() { ZoneType = Pot, IsRestricted = true, UnlockLevels = [1, 5] }];
        _world.Execute(Buy(Pot, 1, 1));

        _world.Refuses(Buy(Key.Bakery, 10, 0), "The building 'Bakery' is not unlocked");
        _world.Refuses(Buy(Key.Bakery, 10, 0) with { PlaceFromRewards = true }, "The building 'Bakery' is not unlocked");
        _world.Refuses(Buy(Pot, 10, 0), $"The building '{Pot}' is restricted");
        _world.Refuses(Buy(Key.Dairy, 10, 0), "Not enough SoftCurrency, current Amount: 90, requested: 101");
        _world.Refuses(Buy(Key.Dairy, 0, 0), "Cannot construct building: Dairy, because its not on a valid grid position");
        _world.Refuses(Buy(Key.Dairy, 10, 5), "Cannot construct building: Dairy, because its not on a valid grid position");
    }

    [Fact]
    public void A_stored_building_comes_back_for_free_at_its_level()
    {
        _world.Design.TypeUnlocks = [new() { ZoneType = Key.LP_CherryTree, IsRestricted = true, UnlockLevels = [1] }];
        _world.Execute(Buy(Key.LP_CherryTree, 1, 1));
        Assert.Equal(1, _world.Simulation.UpgradeLevelData.GetCurrentUpgradeLevel(Newest));
        _world.Execute(new Change(zone => zone.UpgradeLevelLogic.ResetLevel(Newest, 3)));

        _world.Execute(Store(Newest));
        Assert.Equal((1, false), (_world.Stock(Key.LP_CherryTree), _world.Simulation.Restrictions.IsRestricted(Key.LP_CherryTree)));
        _world.Execute(Buy(Key.LP_CherryTree, 1, 1));

        Assert.Equal((90, 3), (_world.Player.SoftCurrency, _world.Simulation.UpgradeLevelData.GetCurrentUpgradeLevel(Newest)));
        Assert.True(_world.Simulation.Restrictions.IsRestricted(Key.LP_CherryTree));
        Assert.Empty(_world.Player.BuildingInventory);
    }

    [Fact]
    public void A_gift_is_placed_though_it_is_locked_and_forgotten_once_it_was_stored()
    {
        _world.Design.TypeUnlocks = [new() { ZoneType = Pot, IsRestricted = true, UnlockLevels = [9] }];
        _world.Execute(new Change(zone => zone.ItemLogic.Add(Pot, 1, ItemCollectContext.Undefined)));

        _world.Execute(Buy(Pot, 1, 1) with { PlaceFromRewards = true });
        Assert.Equal((1, 1), (_world.Simulation.Building.GetCurrentCount(Pot), _world.Simulation.Building.GetMaxCount(Pot)));

        _world.Execute(Store(Newest));
        _world.Execute(Buy(Pot, 1, 1));
        Assert.Equal((100, 0), (_world.Player.SoftCurrency, _world.Simulation.Building.GetCurrentCount(Pot)));
    }

    [Fact]
    public void What_cant_be_stored_stays_whole()
    {
        _world.SetFootprint(Key.LP_CherryTree, 1, 1, canBeRemoved: false);
        _world.SetSteps(Pot, Step(Key.Wheat, 1));
        _world.Execute(Buy(Key.LP_CherryTree, 1, 1));
        _world.Refuses(Store(Newest), "Trying to move LP_CherryTree to inventory, which has ZoneFootprintConfig.CanBeRemoved set to false");
        _world.Execute(Buy(Key.Bakery, 10, 0));
        _world.Refuses(Store(Newest), "Cannot remove Bakery, because a ProductionBuilding stays for good");
        _world.Execute(Buy(Pot, 2, 1));
        _world.Refuses(Store(Newest), $"This building {Pot} is currently not supported by the inventory.");
    }

    [Fact]
    public void A_producer_with_a_stray_timer_is_not_half_removed()
    {
        _world.SetFootprint(Key.AP_WaterWell, 1, 1);
        _world.Execute(new Change(
            zone => zone.EntityManager.CreateProcess(zone.BuildModeLogic.PlaceBuilding(Key.AP_WaterWell, Home, 1, 1, 0, false), Home)));

        _world.Refuses(Store(Newest), "Cannot remove ZoneProductionState with id: ProcessId: 1, because it does not exists");
    }

    [Fact]
    public void A_building_moves_over_its_own_cells_but_not_onto_others()
    {
        _world.Execute(Buy(Pot, 0, 3));
        _world.Execute(Buy(Key.Bakery, 0, 0));
        var bakery = Newest;

        _world.Refuses(Move(bakery, 0, 1), "Overriding grid cell 0, 3 with flag Blocked");
        _world.Refuses(Move(bakery, 0, 0, rotation: 1), "Overriding grid cell 0, 3 with flag Blocked");
        Assert.False(Fits(0, 0));

        _world.Execute(Move(bakery, 1, 0));
        _world.Execute(Move(bakery, 1, 0, rotation: 1));
        _world.Execute(Move(bakery, 1, 0, rotation: 3));

        Assert.Equal((true, true, false), (Fits(0, 0), Fits(4, 0), Fits(1, 3)));
        Assert.Equal(3, _world.Simulation.Location.GetRotation(bakery, ZoneLocationLogic.RotationType.Footprint));
        Assert.Equal(3, _world.Published<ZoneBuildingMovedEvent>().Count());
    }

    [Fact]
    public void Objects_that_overlap_dont_spoil_the_grid()
    {
        _world.AddObject(Key.Boulder, 1, 1);
        _world.AddObject(Key.FarmPlot, 1, 1);
        _world.AddObject(Key.Boulder, 5, 1);

        Assert.Equal((false, false, true), (Fits(2, 2), Fits(5, 1), Fits(4, 1)));
    }

    [Theory]
    [InlineData(ZoneStageUnveilGroupFlags.None, true)]
    [InlineData(ZoneStageUnveilGroupFlags.BlockBuilding, false)]
    public void Land_can_be_built_on_as_soon_as_it_is_unveiled(ZoneStageUnveilGroupFlags flags, bool fits)
    {
        var area = _world.AddArea(flags);
        Assert.False(Fits(1, 9));

        _world.Unveil(area);

        Assert.Equal(fits, Fits(1, 9));
    }

    private bool Fits(int x, int y) => _world.Simulation.Grid.IsPlacementValid(Pot, Home, x, y, 0);

    private static ZoneCreateBuildingAction Buy(Key type, int x, int y) => new() { ZoneType = type, StageId = Home, X = x, Y = y };

    private static ZoneMoveBuildingToInventoryAction Store(EntityId id) => new() { Id = id };

    private static ZoneMoveObjectOnGridAction Move(EntityId id, int x, int y, int rotation = 0) =>
        new() { Id = id, TargetGridId = Home, CellX = x, CellY = y, RotationStep = rotation, Name = default };
}
