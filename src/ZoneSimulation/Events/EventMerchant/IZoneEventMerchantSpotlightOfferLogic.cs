/*
 * Separates the spotlight event's queries from the interface that also buys offers and marks
 * categories as seen.
 */
namespace Modules.ZoneSimulation.Logic.EventMerchant;

public interface IZoneEventMerchantSpotlightOfferInfo : IZoneEventAdapterInfo<ZoneEventMerchantSpotlightOfferConfig>
{
    bool TryGetRunningSpotlightOfferConfig(out ZoneEventMerchantSpotlightOfferConfig config);
    /// <summary>
    /// An offer never bought gives false, whatever its limit.
    /// </summary>
    bool IsOfferMaxPurchaseReached(ZoneEventMerchantOfferItemConfig offerItemConfig, out int purchasedAmount);
    bool HasSeenSpotlightOffer();
    /// <summary>
    /// False without a running event.
    /// </summary>
    bool IsAnySpotlightOfferBuyable();
}

public interface IZoneEventMerchantSpotlightOfferLogic :
    IZoneEventMerchantSpotlightOfferInfo,
    IZoneEventAdapterLogic<ZoneEventMerchantSpotlightOfferConfig>
{
    void PurchaseSpotlightOffer(EntityId offerEntityId, DateTime executionTime);
    void MarkCategoryAsSeen(Key category);
}
