/*
 * Supplies the shared merchant logic with the spotlight event's key, configs, state and offers,
 * and adds queries on those offers. Purchases go through the base class, which applies its own
 * limit check; the sold-out query here is stricter for offers without a limit.
 */
namespace Modules.ZoneSimulation.Logic.EventMerchant;

public sealed class ZoneEventMerchantSpotlightOfferLogic(IZoneLocator locator, IEventMerchantSpotlightOfferDataResolver data)
    : ZoneEventMerchantOfferLogic<ZoneEventMerchantSpotlightOfferConfig>(locator), IZoneEventMerchantSpotlightOfferLogic
{
    public override Key EventType => Key.EventMerchantSpotlightOfferEvent;

    public override IZoneListReadAccess<ZoneEventMerchantSpotlightOfferConfig, EntityId> GdConfigAccess =>
        Design.EventMerchantSpotlightOffers;

    protected override ZoneEventMerchantOfferEventState State
    {
        get => data.EventMerchantSpotlightOfferEventState;
        set => data.EventMerchantSpotlightOfferEventState = value;
    }

    public bool TryGetRunningSpotlightOfferConfig(out ZoneEventMerchantSpotlightOfferConfig config) => TryGetActiveConfig(out config);

    /// <summary>
    /// Whether the offer is sold out. An offer without a limit counts as sold out after its first purchase, although it can be bought
    /// again.
    /// </summary>
    public bool IsOfferMaxPurchaseReached(ZoneEventMerchantOfferItemConfig offerItemConfig, out int purchasedAmount)
    {
        purchasedAmount = CountPurchases(offerItemConfig.EntityId);
        // Without the first test, an unlimited offer never bought would count as sold out, since 0
        // >= 0. With a limit of 2, one purchase gives false and two give true.
        return purchasedAmount > 0 && purchasedAmount >= offerItemConfig.PurchaseLimit;
    }

    public bool HasSeenSpotlightOffer() => HasSeenAnything;

    /// <summary>
    /// An unlimited offer that was bought once no longer counts here, because the stricter query
    /// decides.
    /// </summary>
    public bool IsAnySpotlightOfferBuyable() =>
        TryGetActiveConfig(out var config) && config.OfferItems.Exists(offer =>
            !IsOfferMaxPurchaseReached(offer, out _) && Locator.ItemLogic.CanDeduct(offer.OfferPrice, useHardCurrency: false).HasEnough);

    public void PurchaseSpotlightOffer(EntityId offerEntityId, DateTime executionTime) => Purchase(offerEntityId);

    protected override List<ZoneEventMerchantOfferItemConfig> OffersOf(ZoneEventMerchantSpotlightOfferConfig config) => config.OfferItems;
}
