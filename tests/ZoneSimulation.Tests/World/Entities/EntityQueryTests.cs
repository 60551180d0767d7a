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
    private readonly EntityId _order = new(500);

    public EntityQueryTests()
    {
        _hidden = _zone.Designed(1, Key.LongGrass, isPlaced: true);
        _unveiled = _zone.Designed(2, Key.ResourceFactory, isPlaced: true);
        _zone.Unveiled.Add(_unveiled);
        _built = _zone.Build(Key.Bakery);
        _fruit = _zone.Locator.EntityManager.CreateResourceFactoryItemEntityInStage(Key.BlueBerries, _unveiled, HomeStage);
        _zone.Locator.EntityManager.CreatePlayerCharacter(EntityIdConstants.PlayerCharacter, HomeStage);
        _zone.Locator.EntityManager.CreateOrder(_order, Key.OrderboardSlot);
        _zone.Others
            .Answer("OrderBoardLogic.GetAllOrders", (EntityId[])[_order])
            .Answer("OrderBoardLogic.Exists", x => _order.Equals(x[0]));
    }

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
        Assert.Equal([_unveiled, _built], Query.GetAll(Has.LocationState, HomeStage, filter: null));
        Assert.Equal(_unveiled, Query.GetFirst(Has.ZoneTypeState, HomeStage, Key.ResourceFactory));
        Assert.Equal(EntityId.Invalid, Query.GetFirst(Has.ZoneTypeState, HomeStage, ZoneArchetype.BoatType));
    }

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
