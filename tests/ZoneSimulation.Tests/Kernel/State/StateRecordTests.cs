/*
 * Pins down how state records are named and compared, which decides where they are saved and when
 * two of them count as the same. Each test builds its records in memory and shares nothing with
 * the others.
 */
namespace Pallmere.ZoneSimulation.Tests.State;

public class StateRecordTests
{
    [Fact]
    public void A_stage_is_saved_under_its_id()
    {
        var stage = new ZoneStageState { EntityId = new EntityId(-17) };

        Assert.Equal("zone_EntityId: -17", stage.GameStateContainerId);
        Assert.False(GameStateContainerIds.IsProceduralStageConfig(stage.GameStateContainerId));
        Assert.True(GameStateContainerIds.IsProceduralStageConfig(GameStateContainerIds.ToProceduralStageConfig(stage.EntityId)));
    }

    [Fact]
    public void Order_slots_are_equal_when_their_orders_are()
    {
        var slot = new ZoneOrderBoardSlotState { OrderConfigData = new() { OrderId = new EntityId(3) } };
        // Only the cooldown differs here, and it takes no part in equality. The hash set below
        // shows that the hash code leaves it out too.
        var coolingDown = slot with { CooldownProcessId = new ProcessId(8) };

        Assert.Equal(slot, coolingDown);
        Assert.Single(new HashSet<ZoneOrderBoardSlotState> { slot, coolingDown });
        Assert.NotEqual(slot, default);
    }

    [Fact]
    public void Orders_with_equal_lists_are_different_orders()
    {
        var order = new ZoneOrderConfigData { Stacks = [new(Key.Eggs, 1)] };

        // The plain copy shares the list instance, while a new list with the same content makes
        // the orders unequal, because lists compare by reference.
        Assert.Equal(order, order with { });
        Assert.NotEqual(order, order with { Stacks = [new(Key.Eggs, 1)] });
    }

    [Fact]
    public void A_cinematic_of_no_entity_is_told_by_its_type()
    {
        var cinematic = new ZoneTypeEntityTouple(Key.IntroBusCinematic);

        Assert.Equal(new ZoneTypeEntityTouple(Key.IntroBusCinematic, EntityReference.Invalid), cinematic);
        Assert.NotEqual(new ZoneTypeEntityTouple(Key.IntroBusCinematic, new EntityReference(4)), cinematic);
    }
}
