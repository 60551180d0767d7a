/*
 * Runs the purchase of one offer as a state chart. A choice leads to "not buyable", "connecting"
 * or "connected", and events that could change the answer lead back to it. The connected state
 * holds the shop visit: opening, idle, buying and success. Subclasses decide whether the offer is
 * available and whether its button can be clicked. SetInitialData must receive valid data first,
 * since the chart and the offer lookup rely on UIData.
 */
namespace Pallmere.Game.Shop;

/// <summary>
/// Sells one offer, which the screen's data contain. It closes when the store has finished; the server sends the goods later.
/// </summary>
public abstract class BuySingleShopOfferPopupView : StoreScreenView
{
    [UiRef] public BuyButtonView BuyButton = null!;

    private readonly IStateChartEvent _buyingOfferDisabled = StateChartFactory.CreateEvent("evBuyingOfferDisabled");
    private readonly IStateChartEvent _offerChanged = StateChartFactory.CreateEvent("evOfferChanged");
    /// <summary>
    /// Decides in CloseView between the success callback and the cancel callback. It is reset with
    /// each new data, as the view can be opened again.
    /// </summary>
    private bool _isBought;

    protected ISingleShopOfferUiData? UIData { get; private set; }

    /// <summary>
    /// Searches the model on each read, so it follows reloaded offers and is null once the offer
    /// has gone. UIData must be set.
    /// </summary>
    protected ShopOffer? Offer => ShopServiceWrapper.ShopModel.GetShopOfferByOfferIdFunc(UIData!.IsMatchingOffer);

    /// <summary>
    /// Data of another type is logged, and the chart isn't started, so no state or button handling
    /// runs for it.
    /// </summary>
    public override void SetInitialData(IUiData? data)
    {
        UIData = data as ISingleShopOfferUiData;
        _isBought = false;
        if (UIData != null)
        {
            StartStateChart();
        }
        else
        {
            CoreLogger.Error(
                PallmereClientLoggerCategory.PallmereClient_Main, $"Wrong UI data, expecting {nameof(ISingleShopOfferUiData)}");
        }
    }

    /// <summary>Closes the screen. Without a purchase, this counts as cancelling it.</summary>
    public override void CloseView()
    {
        // Chosen before closing and called after it, so that a callback can open another screen.
        // UIData is null after wrong data, and then nothing is called.
        var callback = _isBought ? UIData?.SuccessfulBuyCallback : UIData?.CancelCallback;
        base.CloseView();
        callback?.Invoke();
    }

    protected abstract bool IsOfferAvailable();

    protected virtual bool IsBuyButtonInteractable() => true;

    protected virtual string GetButtonNotBuyableLocaText() => BuyButtonView.NotAvailableKey;

    /// <summary>
    /// Makes the chart check again whether the offer can be bought, which ends the visit if one is
    /// running.
    /// </summary>
    protected void TriggerBuyingDisabledEvent() => Trigger(_buyingOfferDisabled);

    /// <summary>
    /// Only the idle state reacts to it. The other states set the button themselves when they are
    /// entered.
    /// </summary>
    protected void TriggerOfferChanged() => Trigger(_offerChanged);

    protected override void OnLoaded() => BuyButton.BuyButton.Clicked.Add(() => Trigger(BuyShopOfferRequest));

    protected override void SetupStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("ShopInitialChoice");
        var notBuyable = editor.State("OfferNotBuyable");
        var connecting = editor.State("waitingForShopConnection");
        var connected = editor.State("ShopConnectedState");

        editor.Initial().Transition().Target(choice);
        choice.Transition().NotCondition(IsOfferBuyableAndAvailable).Target(notBuyable);
        choice.Transition().Condition(() => ShopServiceWrapper.IsConnected).Target(connected);
        // Has no condition and therefore comes last: it catches an offer that could be bought
        // while the store isn't connected.
        choice.Transition().Target(connecting);

        notBuyable.Entry(() => BuyButton.UpdateButtonToNotBuyable(GetButtonNotBuyableLocaText()));
        notBuyable.On<ShopReceivedBackendOffers>().Target(choice);
        connecting.Entry(BuyButton.UpdateButtonToConnectingState);
        connecting.On<CashShopConnectedEvent>().Target(choice);
        connected.Entry(BuyButton.UpdateButtonToConnectingState);
        connected.Entry(ShopServiceWrapper.OpenShop);
        // Bound to leaving the state, so each way out of the visit closes the shop, including a
        // lost connection or a return to the choice.
        connected.Exit(ShopServiceWrapper.CloseShop);
        connected.On<CashShopDisconnectedEvent>().Target(choice);
        connected.Nest(SetupConnected);
        // notBuyable isn't included, as it already is the outcome of that check.
        foreach (var state in new[] { connecting, connected })
            state.Event(_buyingOfferDisabled).Target(choice);
        // Goods still awaited make an offer not buyable, so their arrival can make it buyable
        // again.
        LookAgainAfterGrants(notBuyable);
        LookAgainAfterGrants(connecting);

        void SetupConnected(IStateChartEditor inside)
        {
            var (opening, idle, buying) = SetupVisit(inside, () => ShopServiceWrapper.Buy(Offer), CloseView);
            var success = inside.State("SuccessState");

            opening.On<CashShopOpenedEvent>().Target(idle);
            idle.Entry(UpdateButtonToBuyable);
            // Redraws the price and the button without leaving idle, so the visit stays open.
            idle.Event(_offerChanged).Effect(UpdateButtonToBuyable);
            // Other purchases are ignored here, because a completed payment may belong to a
            // different offer.
            buying.On<CashShopPurchaseCompleteEvent>(IsOwn).Target(success);
            success.Entry(CloseViewSuccess);
            // This isn't done during a purchase. Otherwise the goods of an earlier one would interrupt it, and the popup would offer the
            // same again.
            foreach (var state in new[] { opening, idle })
            {
                LookAgainAfterGrants(state);
                // This visit has completed a payment that was pending.
                state.On<CashShopPurchaseCompleteEvent>(IsOwn).Target(choice);
            }
        }

        void LookAgainAfterGrants(IStateChartStateEditor state)
        {
            state.On<CashShopReceivedServerConfirmationEvent>().Target(choice);
            state.On<GoldenPassShopOfferServerConfirmationEvent>().Target(choice);
        }
    }

    private void CloseViewSuccess()
    {
        // Must come before CloseView, which would otherwise report a cancelled purchase.
        _isBought = true;
        CloseView();
    }

    private bool IsOwn(CashShopPurchaseCompleteEvent purchase) => UIData!.IsMatchingOffer(purchase.OfferId);

    /// <summary>
    /// While goods of this offer are awaited, it can't be bought again. The zone service must run,
    /// since it reports nothing as waiting when it is stopped, and that would look like a free
    /// offer.
    /// </summary>
    private bool IsOfferBuyableAndAvailable() =>
        ShopZoneService.IsActive && !ShopZoneService.HasWaitingOfferZoneConfirmations(UIData!.IsMatchingOffer) && IsOfferAvailable();

    /// <summary>
    /// Three cases: without a store product the button shows the not-buyable text, otherwise it
    /// shows the price, and the subclass decides whether it can be clicked.
    /// </summary>
    private void UpdateButtonToBuyable() =>
        BuyButton.UpdateButtonToBuyable(Offer, IsBuyButtonInteractable(), GetButtonNotBuyableLocaText());
}
