/*
 * Ends the active spotlight offer event through the spotlight logic, with the same call that a
 * forced end by the server uses, and needs no input of its own.
 */
namespace Modules.ZoneSimulation.Actions.EventMerchant;

public class ZoneFinishEventMerchantSpotlightOfferEventAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public MainFeature FeatureMainType => MainFeature.EventMerchant;
    public string FeatureSubType => "finishSpotlightOffer";

    public void ExecuteOn(IZoneLocator locator) => locator.EventMerchantSpotlightOfferLogic.FinishActiveEvent();
}
