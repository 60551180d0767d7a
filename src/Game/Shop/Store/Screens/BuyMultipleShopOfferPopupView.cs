/*
 * Links each slot to the offer id at the same index and supplies the offer-specific steps of a
 * repeated purchase. A click stores the chosen id and triggers the request event;
 * SendBuyOfferRequest then reads that id, and OnPurchasedComplete finds the slot again by the id
 * that was bought. The offers are looked up in the shop model on each use, so only ids are kept.
 */
namespace Pallmere.Game.Shop;

/// <summary>Sells the lanes of a pass side by side.</summary>
public abstract class BuyMultipleShopOfferPopupView : RepeatedPurchaseView<GoldenPassShopOfferServerConfirmationEvent>
{
    [UiRef] public MultipleShopOfferSlotView[] SlotViews = [];

    /// <summary>
    /// Written by a click just before the request is triggered, and read when the purchase is sent.
    /// </summary>
    private string? _offerToBuy;
    private Action? _cancelCallback;

    /// <summary>The offer of each slot. The screen's data can replace them.</summary>
    public IReadOnlyList<string?> ShopOfferIds { get; protected set; } = [];

    /// <summary>
    /// Without data the ids set by the subclass remain. The old callback is dropped first, so that
    /// a previous visit's cancel action can't run, and the chart starts last because its checks use
    /// the ids.
    /// </summary>
    public override void SetInitialData(IUiData? data)
    {
        _cancelCallback = null;
        if (data != null)
            (ShopOfferIds, _cancelCallback) = (MultiShopOfferUiData)data;
        StartStateChart();
    }

    public override void CloseView()
    {
        // Taken before closing and called afterwards, so the callback finds the screen closed and
        // doesn't depend on what closing does to the field.
        var callback = _cancelCallback;
        base.CloseView();
        callback?.Invoke();
    }

    protected virtual bool CanOfferBePurchased(int offerIndex) => true;

    /// <summary>Closes the screen without cancelling, because only the player can cancel.</summary>
    protected override void GiveUp() => base.CloseView();

    protected override void OnLoaded()
    {
        // Each handler captures its own index, as the loop variables are new in each round. Slots
        // without a button are skipped.
        foreach (var (index, slot) in SlotViews.Index())
            slot.BuyButtonView?.BuyButton.Clicked.Add(() => OnBuyButtonClicked(index));
    }

    protected override void OnOpeningView() => UpdateAllButtonsToNotBuyable(BuyButtonView.NotAvailableKey);

    protected override bool IsOfferAvailableInShop() => ShopServiceWrapper.IsActive;

    protected override bool HasPendingPurchase() => ShopZoneService.HasWaitingOfferZoneConfirmations(id => ShopOfferIds.Contains(id));

    protected override void ShowWaiting() => Array.ForEach(SlotViews, slot => slot.BuyButtonView?.UpdateButtonToConnectingState());

    protected override void ShowBuyable()
    {
        // Zip ends with the shorter list, so slots without an id keep their current look.
        foreach (var (slot, offerId) in SlotViews.Zip(ShopOfferIds))
            slot.BuyButtonView?.UpdateButtonToBuyable(OfferOf(offerId), notBuyableKey: BuyButtonView.NotAvailableKey);
    }

    protected override void SendBuyOfferRequest() => ShopServiceWrapper.Buy(OfferOf(_offerToBuy));

    protected override bool OnPurchasedComplete(CashShopPurchaseCompleteEvent purchase)
    {
        // If no id matches, FirstOrDefault gives a pair of nulls. The result is then false, which
        // tells the caller that the purchase isn't one of this screen's.
        var (slot, _) = SlotViews.Zip(ShopOfferIds).FirstOrDefault(pair => pair.Second == purchase.OfferId);
        slot?.OnPurchaseComplete();
        return slot != null;
    }

    private ShopOffer? OfferOf(string? offerId) => ShopServiceWrapper.ShopModel.GetShopOfferByOfferId(offerId);

    private void UpdateAllButtonsToNotBuyable(string locaKey) =>
        Array.ForEach(SlotViews, slot => slot.BuyButtonView?.UpdateButtonToNotBuyable(locaKey));

    private void OnBuyButtonClicked(int index)
    {
        // Disables all lanes at once, so a second lane can't be clicked while the first is being
        // handled.
        UpdateAllButtonsToNotBuyable(BuyButtonView.LoadingKey);
        if (!CanOfferBePurchased(index))
            return;
        _offerToBuy = ShopOfferIds[index];
        Trigger(BuyShopOfferRequest);
    }
}
