/*
 * Supplies the shared merchant logic with the category event's key, configs, stored state and
 * offer list. Purchases and seen marks run in the base class on that state, while this class adds
 * the sold-out query, which treats outfits differently.
 */
namespace Modules.ZoneSimulation.Logic.EventMerchant;

public sealed class ZoneEventMerchantCategoryOfferLogic(IZoneLocator locator, IEventMerchantCategoryOfferDataResolver data)
    : ZoneEventMerchantOfferLogic<ZoneEventMerchantCategoryOfferConfig>(locator), IZoneEventMerchantCategoryOfferLogic
{
    public override Key EventType => Key.EventMerchantCategoryOfferEvent;

    public override IZoneListReadAccess<ZoneEventMerchantCategoryOfferConfig, EntityId> GdConfigAccess =>
        Design.EventMerchantCategoryOffers;

    protected override ZoneEventMerchantOfferEventState State
    {
        get => data.EventMerchantCategoryOfferEventState;
        set => data.EventMerchantCategoryOfferEventState = value;
    }

    public bool TryGetRunningCategoryOfferConfig(out ZoneEventMerchantCategoryOfferConfig config) => TryGetActiveConfig(out config);

    /// <summary>Whether the offer is sold out. An outfit that the player owns is, no matter where it came from.</summary>
    public bool IsOfferMaxPurchaseReached(EntityId eventEntityId, EntityId orderEntityId, out int purchasedAmount)
    {
        purchasedAmount = 0;
        // An unknown event or offer counts as not sold out, with an amount of 0.
        if (FindOffer(eventEntityId, orderEntityId) is not { } offer)
            return false;
        // For outfits ownership decides, so purchasedAmount stays 0 even if the result is true.
        if (ZoneKeyLookUp.HasArchetypeType(offer.OfferReward.ZoneType, ZoneArchetype.CharacterCustomization))
            return Locator.CharacterCustomizationLogic.IsUnlocked(offer.OfferReward.ZoneType);

        purchasedAmount = CountPurchases(orderEntityId);
        // A limit of 0 gives false however many were bought.
        return IsSoldOut(offer);
    }

    /// <summary>
    /// The comparison with true turns a missing set into false.
    /// </summary>
    public bool IsCategorySeen(Key category) => State.SeenCategories?.Contains(category) == true;

    public bool HasSeenAnyCategory() => HasSeenAnything;

    public void PurchaseShopOffer(EntityId entityId, DateTime executionTime) => Purchase(entityId);

    protected override List<ZoneEventMerchantOfferItemConfig> OffersOf(ZoneEventMerchantCategoryOfferConfig config) => config.OfferItems;
}
