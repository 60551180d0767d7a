/*
 * Runs the rules shared by both merchant events: seen categories, purchase counts, limits and the
 * purchase itself. A subclass supplies the State that is read and written and the offers of a
 * config. SetupEventState starts with empty records and CleanUpEventState clears them, so counts
 * last for one event. State is a struct behind a property, so a changed copy has to be assigned
 * back.
 */
namespace Modules.ZoneSimulation.Logic.EventMerchant;

/// <summary>The common part of the merchant's two events: offers with a price and a limit, which is reset with each event.</summary>
public abstract class ZoneEventMerchantOfferLogic<TEventConfig>(IZoneLocator locator) : AbstractZoneEventAdapterLogic<TEventConfig>(locator)
    where TEventConfig : struct
{
    public override GameFeatureFlags EventFeatureFlag => GameFeatureFlags.EVENT_MERCHANT_EVENT;

    protected abstract ZoneEventMerchantOfferEventState State { get; set; }

    protected bool HasSeenAnything => State.SeenCategories is { Count: > 0 };

    public void MarkCategoryAsSeen(Key category)
    {
        _ = GetActiveEvent();
        var seen = State.SeenCategories ?? [];
        // Add returns false for a known category, so nothing is written then. The write is needed
        // because the set may have just been created here.
        if (seen.Add(category))
            State = State with { SeenCategories = seen };
    }

    protected abstract List<ZoneEventMerchantOfferItemConfig>? OffersOf(TEventConfig config);

    protected bool TryGetActiveConfig(out TEventConfig config) => GdConfigAccess.TryGet(GetActiveEventId(), out config);

    /// <summary>
    /// Gives null instead of a default struct, which would pass for a real offer without a limit.
    /// </summary>
    protected ZoneEventMerchantOfferItemConfig? FindOffer(EntityId eventId, EntityId offerId) =>
        GdConfigAccess.TryGet(eventId, out var config) && OffersOf(config)?.Where(offer => offer.EntityId == offerId) is [var first, ..]
            ? first
            : null;

    /// <summary>
    /// Find gives a default entry with Amount 0 for an offer never bought.
    /// </summary>
    protected int CountPurchases(EntityId offerId) => State.PurchasedOfferAmountsByEntityId?.Find(x => x.EntityId == offerId).Amount ?? 0;

    protected bool IsSoldOut(ZoneEventMerchantOfferItemConfig offer) =>
        offer.PurchaseLimit > 0 && CountPurchases(offer.EntityId) >= offer.PurchaseLimit;

    protected void Purchase(EntityId offerId)
    {
        var offer = FindOffer(GetActiveEvent().EventId, offerId) ?? throw Refusal($"The merchant has no offer {offerId}");
        if (IsSoldOut(offer))
            throw Refusal($"Offer purchase limit reached for offer {offerId}");

        // Offer, limit and price are checked before Deduct, so a refusal at these points costs the
        // player nothing.
        var price = Locator.ItemLogic.CanDeduct(offer.OfferPrice, useHardCurrency: false);
        if (!price.HasEnough)
            throw Refusal($"Not enough currency to purchase offer due to missing resources: {price.MissingAmount} {price.ZoneType};");

        Locator.ItemLogic.EnsureSellable([offer.OfferReward]);
        Locator.ItemLogic.Deduct(price, useHardCurrency: false);
        GrantItem(offer.OfferReward);
        Publish(new ZoneLootCollectedEvent(EntityId.Invalid, [offer.OfferReward], preferRewardScreen: true, Key.None));

        var purchases = State.PurchasedOfferAmountsByEntityId ?? [];
        // Counted before the old entry is removed: a stored 2 becomes 3 here, but would restart at
        // 1 after RemoveAll.
        var amount = CountPurchases(offerId) + 1;
        purchases.RemoveAll(purchase => purchase.EntityId == offerId);
        purchases.Add(new() { EntityId = offerId, Amount = amount });
        State = State with { PurchasedOfferAmountsByEntityId = purchases };
    }

    protected override void SetupEventState(TEventConfig eventConfig, ZoneEventTimeInfo scheduledEvent, DateTime executionTime) =>
        State = new() { SeenCategories = [], PurchasedOfferAmountsByEntityId = [] };

    protected override void CleanUpEventState(TEventConfig eventConfig, DateTime executionTime)
    {
        Locator.RemoveStageContainer(GetActiveEventId());
        State = default;
    }
}
