/*
 * Offers the category event's queries on their own, and adds purchases and seen marks in a second
 * interface that extends them.
 */
namespace Modules.ZoneSimulation.Logic.EventMerchant;

public interface IZoneEventMerchantCategoryOfferInfo : IZoneEventAdapterInfo<ZoneEventMerchantCategoryOfferConfig>
{
    bool TryGetRunningCategoryOfferConfig(out ZoneEventMerchantCategoryOfferConfig config);
    /// <summary>
    /// purchasedAmount stays 0 for an unknown offer and for an outfit, even an owned one.
    /// </summary>
    bool IsOfferMaxPurchaseReached(EntityId eventEntityId, EntityId orderEntityId, out int purchasedAmount);
    bool IsCategorySeen(Key category);
    bool HasSeenAnyCategory();
}

public interface IZoneEventMerchantCategoryOfferLogic :
    IZoneEventMerchantCategoryOfferInfo,
    IZoneEventAdapterLogic<ZoneEventMerchantCategoryOfferConfig>
{
    void PurchaseShopOffer(EntityId entityId, DateTime executionTime);
    void MarkCategoryAsSeen(Key category);
}
