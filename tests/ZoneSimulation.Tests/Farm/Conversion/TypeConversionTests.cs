/*
 * Tests the conversion of an entity into the type that its upgrade config names. PlantTree
 * configures the target and places a tree as the player would; the tests then convert it and
 * compare what the entity keeps, or expect a refusal. Another case converts an object that belongs
 * to the map and becomes a building site.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.WorldMap;

namespace Pallmere.ZoneSimulation.Tests.Conversion;

public class TypeConversionTests
{
    private readonly World _world = new();

    public TypeConversionTests()
    {
        _world.AddOpenArea();
        // A footprint of two different sides makes the rotation matter, so a conversion that lost
        // it would be noticed.
        _world.SetFootprint(Key.LP_CherryTree, 2, 1);
    }

    [Theory]
    [InlineData(Key.Deco_FlowerPotA3)]
    [InlineData(Key.LP_PeachTree)]
    public void A_converted_building_keeps_its_id_place_level_and_owner(Key target)
    {
        var tree = PlantTree(target);
        _world.Execute(new Change(zone => zone.UpgradeLevelLogic.ResetLevel(tree, 3)));

        // The conversion is told before the creation of the new world object. Other messages may
        // come earlier, so only the last two are compared.
        Assert.Equal([typeof(ZoneEntityConvertedEvent), typeof(WorldObjectsCreatedEvent)], _world.MessagesOf(Convert(tree))[^2..]);

        Assert.Equal((target, 3), (_world.Simulation.ZoneType.Get(tree), _world.Simulation.UpgradeLevelData.GetCurrentUpgradeLevel(tree)));
        // Comparing the whole list also proves that the old location is replaced and not joined by
        // a second one.
        Assert.Equal([(7, 1, 1)], _world.Home.Locations.Select(place => (place.X, place.Y, place.FootprintRotation)));
        Assert.Equal([tree], _world.Home.PlayerPlacedEntities);
    }

    [Theory]
    [InlineData(Key.None, "Cannot replace EntityId: -2147483648, because there is no type to replace it with")]
    [InlineData(Key.Wheat, "Cannot create Wheat, because a RecipeType is no world object")]
    [InlineData(Key.FeedMill, "Can not find ZoneProductionBuildingConfig to Key: FeedMill")]
    public void A_building_is_not_given_up_for_what_cant_be_created(Key target, string refusal) =>
        _world.Refuses(Convert(PlantTree(target)), refusal);

    [Fact]
    public void A_pre_placed_object_turns_into_a_building_site_but_not_under_fog()
    {
        _world.AddArea();
        _world.SetSteps(Key.Bakery, Step(Key.Plank, 4));
        _world.Design.UpgradableConfigs.Add(new() { BuildingType = Key.Boulder, UpgradeTo = Key.Bakery });
        var ruin = _world.AddObject(Key.Boulder, 1, 0);
        var veiled = _world.AddObject(Key.Boulder, 1, 5);
        // The price shown for the conversion is that of the bakery's first step. Execute needs no
        // planks beforehand: it leaves a bakery under construction, whose steps are paid later.
        Assert.Equal([new(Key.Plank, 4)], _world.Simulation.ConvertZoneTypeInfo.GetConvertRequirements(ruin));

        _world.Execute(Convert(ruin));

        Assert.True(_world.Simulation.Construction.IsUnderConstruction(ruin));
        // The ruin was put on the map by the test and not by the build mode, and converting it
        // doesn't make it the player's.
        Assert.Empty(_world.Home.PlayerPlacedEntities);
        _world.Refuses(Convert(veiled), $"Can't convert {veiled}, because it is not in the world");
    }

    private EntityId PlantTree(Key target)
    {
        _world.Design.UpgradableConfigs.Add(new() { BuildingType = Key.LP_CherryTree, UpgradeTo = target });
        _world.Execute(new Change(zone => zone.BuildModeLogic.PlaceBuilding(Key.LP_CherryTree, Home, 7, 1, 1, buildingIsReward: false)));
        // Index 0 is the tree, since nothing else has been placed through the build mode in this
        // world.
        return _world.Home.PlayerPlacedEntities[0];
    }

    private static ZoneConvertEntityAction Convert(EntityId id) => new() { Id = id };
}
