/*
 * Completes the rift order in one board slot, paid with hard currency if asked, and refills the
 * slot in the same action.
 */
namespace Modules.ZoneSimulation.Actions.Orders;

public class ZoneRiftOrderCompleteAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required int SlotIndex;
    public bool ForHardCurrency;

    public MainFeature FeatureMainType => MainFeature.Rifts;
    public string FeatureSubType => "order_complete";

    public void ExecuteOn(IZoneLocator locator)
    {
        locator.RiftOrderBoardLogic.CompleteOrder(SlotIndex, ForHardCurrency);
        // CompleteOrder must run first, as it needs the old order. The level is read afterwards,
        // so experience gained by completing counts.
        locator.RiftOrderBoardLogic.CreateNewOrder(SlotIndex, locator.LevelXpLogic.Level, false);
    }
}
