/*
 * Deletes the rift order in one board slot by handing the index to the board logic, which alone
 * decides what happens to the slot.
 */
namespace Modules.ZoneSimulation.Actions.Orders;

public class ZoneRiftOrderDeleteAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required int SlotIndex;

    public MainFeature FeatureMainType => MainFeature.Rifts;
    public string FeatureSubType => "order_delete";

    public void ExecuteOn(IZoneLocator locator) => locator.RiftOrderBoardLogic.DeleteOrder(SlotIndex);
}
