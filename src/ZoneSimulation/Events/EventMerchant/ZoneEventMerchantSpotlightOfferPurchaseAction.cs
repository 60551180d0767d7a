/*
 * Buys a spotlight offer as a player action, by passing the offer id and execution time to the
 * spotlight logic.
 */
namespace Modules.ZoneSimulation.Actions.EventMerchant;

public class ZoneEventMerchantSpotlightOfferPurchaseAction : ISinglePlayerAction
{
    /// <summary>
    /// Must belong to the active event, or the purchase is refused.
    /// </summary>
    public required EntityId OfferEntityId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public MainFeature FeatureMainType => MainFeature.EventMerchant;
    public string FeatureSubType => "spotlightOfferPurchase";

    public void ExecuteOn(IZoneLocator locator) =>
        locator.EventMerchantSpotlightOfferLogic.PurchaseSpotlightOffer(OfferEntityId, ExecutionTime);
}
