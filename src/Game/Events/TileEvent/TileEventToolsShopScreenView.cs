/*
 * Lists the offers and starts a deduction when one is clicked. Only when the deduction is carried
 * out do the items fly, the purchase is published and the screen closes.
 */
namespace Pallmere.Game.Events;

/// <summary>Sells tools for diamonds. The offers are the same for the whole event.</summary>
public sealed class TileEventToolsShopScreenView : EventScreenView
{
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public UiPooledItemsHandler OfferSlots = null!;

    /// <summary>
    /// No offers at all gives an empty list. The purchase names an offer by its index, so filtering
    /// or sorting before Index would buy the wrong one.
    /// </summary>
    public override void SetInitialData(IUiData? data) => OfferSlots.Show(
        (Player.TileEvents.GetActivePersistentShopOffers() ?? []).Index(),
        (TileEventToolsShopOfferSlotView slot, (int Index, ZoneTileEventShopOffer Offer) entry) =>
            slot.Refresh(entry.Offer, () => Pay(slot.BuyButton, entry.Index, entry.Offer)));

    /// <summary>
    /// Charges the price on the button, which the slot's Refresh took from the offer.
    /// </summary>
    private void Pay(PremiumButtonView button, int index, ZoneTileEventShopOffer offer) => ItemDeductionService.Deduct(new()
    {
        Costs = [new ZoneIntData(Key.HardCurrency, button.PremiumPrice)],
        PremiumButton = button,
        TimeOut = Player.Events.GetActiveEventEndTime(Key.TileEvent),
        OnPlayerExecuteDeductionAction = _ =>
        {
            FlyingResourceUtilities.Spawn(offer.Offer, (Rectangle)button.Transform, MessageHub);
            MessageHub.Publish(new ZoneTileEventPersistentShopPurchaseAction { OfferIndex = index });
            CloseView();
        },
    });
}
