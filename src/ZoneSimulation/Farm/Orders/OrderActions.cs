/*
 * Lets a player deliver or delete the order in a slot. Both actions call `OrderBoardLogic`, but a
 * delivery needs a second call to refill the slot, while `DeleteOrder` does this itself and starts
 * a cooldown.
 */
namespace Modules.ZoneSimulation.Actions.Orders;

public struct ZoneOrderCompleteAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required int SlotIndex;
    public bool ForHardCurrency;

    public readonly MainFeature FeatureMainType => MainFeature.Order;
    public readonly string FeatureSubType => "complete";

    public readonly void ExecuteOn(IZoneLocator locator)
    {
        locator.OrderBoardLogic.CompleteOrder(SlotIndex, ForHardCurrency);
        // Has to run second, as it overwrites the delivered order. The level is read only now, so
        // that one gained by the reward counts.
        locator.OrderBoardLogic.CreateNewOrder(SlotIndex, locator.LevelXpLogic.Level, false);
    }
}

public struct ZoneOrderDeleteAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required int SlotIndex;

    public readonly MainFeature FeatureMainType => MainFeature.Order;
    public readonly string FeatureSubType => "delete";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.OrderBoardLogic.DeleteOrder(SlotIndex);
}
