/*
 * Checks which entities a query returns, in what order, and how searches are narrowed. The
 * constructor creates one entity for each source: designed and hidden, designed and unveiled,
 * built, factory item, order and player character. The tests then combine source flags with a
 * stage, type, archetype or filter.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Entities;

public class EntityQueryTests
{
    private static readonly EntityId HomeStage = EntityIdConstants.HomeStage;

    private readonly EntityZone _zone = new();
    private readonly EntityId _hidden;
    private readonly EntityId _unveiled;
    private readonly EntityId _built;
    private readonly EntityId _fruit;
    private readonly EntityId _order;

    public EntityQueryTests()
    {
        _hidden = _zone.Designed(1, Key.LongGrass, isPlaced: true);
        _unveiled = _zone.Designed(2, Key.ResourceFactory, isPlaced: true, isUnveiled: true);
        // Index 6 holds level 7, the level unlocked below. A single slot yields the single order
        // that Single() insists on, so this must be set before the slots are unlocked.
        _zone.World.Design.ZonePlayerLevelConfig[6] = _zone.World.Design.ZonePlayerLevelConfig[6] with { OrderSlots = 1 };
        _built = _zone.Build(Key.Bakery);
        _fruit = _zone.Locator.EntityManager.CreateResourceFactoryItemEntityInStage(Key.BlueBerries, _unveiled, HomeStage);
        _zone.Locator.EntityManager.CreatePlayerCharacter(EntityIdConstants.PlayerCharacter, HomeStage);
        _zone.World.Execute(new Change(zone =>
        {
            zone.OrderBoardLogic.UnlockOrderSlotsForLevel(7);
            zone.OrderBoardLogic.UpdateOrderBoard(7);
        }));
        _order = _zone.Locator.OrderBoardLogic.GetAllOrders().Single();
    }

    /// <summary>
    /// The order goes by source and not by id: the unveiled entity 2 comes before the hidden entity
    /// 1. Stage 77 doesn't exist, yet orders and factory items are still returned, while designed
    /// entities are filtered by stage.
    /// </summary>
    [Fact]
    public void Sources_follow_each_other_in_a_fixed_order()
    {
        Assert.Equal([_unveiled, _hidden, _built], Query.GetAll(Has.ZoneTypeIncludingHidden));
        Assert.Equal([_unveiled, _built, _fruit, _order, EntityIdConstants.PlayerCharacter], Query.GetAll(Has.ZoneTypeState, HomeStage));
        Assert.Equal([_fruit, _order], Query.GetAll(Include.Orders | Include.ResourceFactoryItems, new EntityId(77)));
        Assert.Empty(Query.GetAll(Include.PrePlacedAndHidden | Include.PrePlacedAndUnveiled, new EntityId(77)));
    }

    [Fact]
    public void A_search_is_narrowed_by_type_archetype_or_filter()
    {
        Assert.Equal([_built], Query.GetAll(Has.ZoneTypeState, Key.Bakery));
        Assert.Equal([_fruit], Query.GetAll(Has.ZoneTypeState, HomeStage, ZoneArchetype.ResourceFactoryCollectableType));
        Assert.Equal([_built], Query.GetAll(Has.LocationState, HomeStage, id => id != _unveiled));
        // A null filter lets everything through.
        Assert.Equal([_unveiled, _built], Query.GetAll(Has.LocationState, HomeStage, filter: null));
        Assert.Equal(_unveiled, Query.GetFirst(Has.ZoneTypeState, HomeStage, Key.ResourceFactory));
        // A search without a match returns EntityId.Invalid and doesn't throw.
        Assert.Equal(EntityId.Invalid, Query.GetFirst(Has.ZoneTypeState, HomeStage, ZoneArchetype.BoatType));
    }

    /// <summary>
    /// Existence doesn't follow the source flags as GetAll does: the hidden entity is absent even
    /// when hidden ones are asked for, and the fruit is found under a flag for designed entities. A
    /// rift slot has an id but doesn't count as present.
    /// </summary>
    [Fact]
    public void What_is_in_the_world_exists()
    {
        EntityId[] present = [_unveiled, _built, _fruit, _order, EntityIdConstants.PlayerCharacter];
        Assert.All(present, id => Assert.True(Query.Exists(id, Has.ZoneTypeState)));

        var slot = _zone.Locator.EntityManager.CreateRiftSlot();
        Assert.All([_hidden, slot], id => Assert.True(Query.DoesNotExists(id, Has.ZoneTypeState)));
        Assert.False(Query.Exists(_hidden, Include.PrePlacedAndHidden));
        Assert.True(Query.Exists(_fruit, Include.PrePlacedAndUnveiled));
    }

    private IZoneEntityQuery Query => _zone.Locator.EntityQuery;
}
