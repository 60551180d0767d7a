/*
 * Checks how the type of an entity is resolved: a type stored in the state wins, and without one
 * the type from the design applies. A test puts ids into the design through EntityZone, then calls
 * the logic behind Types and reads the result back through it or from the state. xUnit creates the
 * class anew for each test, so the entities of one test don't show up in another.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Entities;

public class EntityTypeTests
{
    private static readonly EntityId HomeStage = EntityIdConstants.HomeStage;

    private readonly EntityZone _zone = new();

    [Fact]
    public void A_type_is_stored_only_where_it_differs_from_the_design()
    {
        // The design already says FarmPlot for id 1, so adding FarmPlot stores nothing, while
        // Bakery differs and gets an entry.
        var plot = _zone.Designed(1, Key.FarmPlot, isPlaced: true);
        Types.AddIfNeeded(plot, HomeStage, Key.FarmPlot);
        Assert.Empty(_zone.World.Home.ZoneTypeData);

        // The repeated call shows that adding the stored type again is accepted. Only a different
        // one, such as Dairy below, is refused, and replacing it takes ChangeType.
        Types.AddIfNeeded(plot, HomeStage, Key.Bakery);
        Types.AddIfNeeded(plot, HomeStage, Key.Bakery);
        Assert.Equal(Key.Bakery, Types.Get(plot));

        Assert.Equal(
            "Cannot add ZoneTypeState Dairy to: EntityId: 1, because there already exists a different one Bakery",
            Assert.Throws<InvalidOperationException>(() => Types.AddIfNeeded(plot, HomeStage, Key.Dairy)).Message);

        Types.ChangeType(plot, Key.Dairy);
        Assert.Equal(Key.Dairy, Types.Get(plot));

        // Removal deletes only the stored entry, so the type falls back to the FarmPlot of the
        // design. The second call finds nothing to remove and must not throw.
        Types.RemoveIfPresent(plot);
        Types.RemoveIfPresent(plot);
        Assert.Equal(Key.FarmPlot, Types.Get(plot));
    }

    [Fact]
    public void No_entity_has_no_type_but_an_unknown_one_is_an_error()
    {
        Assert.Equal(Key.None, Types.Get(EntityId.Invalid));
        Assert.False(Types.TryGet(new(9), out _));
        Assert.Equal(
            "Cannot find ZoneType for: EntityId: 9", Assert.Throws<InvalidOperationException>(() => Types.Get(new(9))).Message);
    }

    [Fact]
    public void What_the_design_only_reserves_does_not_exist_yet()
    {
        // Without isPlaced the id gets a type in the design but no stage object, so it counts for
        // exists: false only.
        var reserved = _zone.Designed(1, Key.Bakery);
        Assert.True(Types.Any(Key.Bakery, exists: false));
        Assert.True(Types.None(Key.Bakery, exists: true));
        Assert.True(Types.None(Key.Bakery, exists: false, id => id != reserved));

        _zone.Build(Key.Bakery);
        Assert.True(Types.Any(Key.Bakery, exists: true));

        _zone.Locator.EntityManager.CreateProcessSpeedBoost(Key.CheatProcessSpeedBoost);
        Assert.True(Types.Any(Key.CheatProcessSpeedBoost, exists: true));
    }

    private IZoneTypeLogic Types => _zone.Locator.ZoneTypeLogic;
}
