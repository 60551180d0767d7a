/*
 * Checks where zone entities are: their cell, rotation, world position and parked state. A
 * position can come from the design, from a stored location after a move, or from a parent object,
 * and the location logic gives one answer for all three. The tests set up an EntityZone and mostly
 * compare through Place, which gathers the cell and the three kinds of rotation.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Entities;

public class EntityLocationTests
{
    private static readonly EntityId HomeStage = EntityIdConstants.HomeStage;

    private readonly EntityZone _zone = new();

    /// <summary>
    /// A designed position is readable without a location record; only the move creates one. The
    /// combined rotation is the footprint's quarter turns plus the view angle: 1 * 90 + 30 = 120,
    /// then 2 * 90 + 30 = 210.
    /// </summary>
    [Fact]
    public void What_the_design_placed_stands_there_until_it_is_moved()
    {
        var tree = _zone.Designed(1, Key.ResourceFactory, isPlaced: true);
        Assert.False(Locations.HasLocation(tree));
        Assert.Equal((new Cell(10, 10), 1, 30, 120), Place(tree));

        Locations.ChangeLocation(tree, 5, 6, 2);
        Assert.True(Locations.HasLocation(tree));
        Assert.Equal((new Cell(5, 6), 2, 30, 210), Place(tree));
        Assert.Equal(HomeStage, Assert.Single(_zone.World.Home.Locations).StageId);
    }

    /// <summary>
    /// The offset is looked up by the type of the parent and added to its cell: (10 + 1, 10 + 2) =
    /// (11, 12). The rotations are the tree's own.
    /// </summary>
    [Fact]
    public void A_fruit_hangs_on_its_tree()
    {
        _zone.World.Design.ChildOffsetConfig.Add(new() { ZoneType = Key.ResourceFactory, X = 1, Y = 2 });
        var tree = _zone.Designed(1, Key.ResourceFactory, isPlaced: true);
        var fruit = _zone.Locator.EntityManager.CreateResourceFactoryItemEntityInStage(Key.BlueBerries, tree, HomeStage);

        Assert.Equal((new Cell(11, 12), 1, 30, 120), Place(fruit));
        Assert.Equal([fruit], _zone.Locator.ParentObjectLogic.GetAll(HomeStage));

        _zone.Locator.EntityManager.RemoveEntityFromStage(fruit);
        Assert.Empty(_zone.FilledLists);
    }

    /// <summary>
    /// Parking twice is allowed and announces nothing. The first move ends the parking and
    /// publishes the event; the second finds the character no longer parked.
    /// </summary>
    [Fact]
    public void A_parked_character_is_announced_when_it_comes_back()
    {
        var npc = _zone.Build(Key.InventorNPC);
        Locations.SetParked(npc);
        Locations.SetParked(npc);
        Assert.True(Locations.IsParked(npc));
        Assert.Empty(_zone.World.Published<ZoneParkedNpcVisibleEvent>());

        Locations.ChangeLocation(npc, 1, 1, 0);
        Locations.ChangeLocation(npc, 2, 2, 0);
        Assert.Equal([new(npc)], _zone.World.Published<ZoneParkedNpcVisibleEvent>());
    }

    [Fact]
    public void An_entity_without_a_place_is_an_error()
    {
        var slot = _zone.Locator.EntityManager.CreateRiftSlot();
        var error = Assert.Throws<InvalidOperationException>(() => Locations.GetCellFromEntity(slot));
        Assert.Equal($"Cannot find cell of entity: {slot}", error.Message);
    }

    /// <summary>
    /// The values fit half a unit per cell. At rotation 1 the bakery covers 3 by 4 cells, so its
    /// middle is (4 + 1.5) / 2 = 2.75 and (6 + 2) / 2 = 4; rotation 2 swaps the sides. An impostor
    /// has the footprint of the type it imitates.
    /// </summary>
    [Theory]
    [InlineData(Key.Bakery, 1, 2.75f, 4f)]
    [InlineData(Key.Bakery, 2, 3f, 3.75f)]
    [InlineData(Key.ImpostorBuilding, 1, 2.75f, 4f)]
    [InlineData(Key.LT_ChestNormal_ChestIncident2023, 1, 2.25f, 3.25f)]
    public void An_entity_stands_in_the_middle_of_its_footprint(Key type, int rotation, float x, float z)
    {
        var id = new EntityId(1);
        _zone.World.Home.Impostors.Add(new() { ReferenceId = id, ImitatedType = Key.Bakery });
        // This creation method takes the id from the caller, so it can match the Impostors entry
        // added above.
        _zone.Locator.EntityManager.CreateChestEncounter(type, id, HomeStage);
        Locations.ChangeLocation(id, 4, 6, rotation);

        Assert.Equal(new ZoneVector3(x, 0, z), Locations.GetWorldPositionFromEntity(id));
    }

    [Fact]
    public void Placements_are_tried_out_on_a_copy()
    {
        var bakery = _zone.Build(Key.Bakery);
        var live = _zone.Locator.GridLogic.GetGrid(HomeStage);
        // Copied, because comparing the live cells with themselves later would prove nothing.
        var before = live.Cells.ToArray();

        var (locations, grids) = Locations.CreateReadOnlyGridModifier();
        grids.MoveGridObject(bakery, HomeStage, 5, 1, 0, false);

        Assert.Equal(new Cell(5, 1), locations.GetCellFromEntity(bakery));
        Assert.Equal(ZoneGridFlags.Usable | ZoneGridFlags.Blocked, grids.GetGrid(HomeStage)[5, 1]);
        Assert.Equal(new Cell(0, 0), Locations.GetCellFromEntity(bakery));
        Assert.Equal(before, live.Cells);
    }

    private IZoneLocationLogic Locations => _zone.Locator.LocationLogic;

    private (Cell Cell, int Footprint, int View, int Both) Place(EntityId id) => (
        Locations.GetCellFromEntity(id),
        Locations.GetRotation(id, ZoneLocationLogic.RotationType.Footprint),
        Locations.GetRotation(id, ZoneLocationLogic.RotationType.WorldObject),
        Locations.GetRotation(id, ZoneLocationLogic.RotationType.Both));
}
