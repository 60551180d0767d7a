namespace Pallmere.Game.Shop;

/// <summary>
/// A screen that stays open after a purchase. It waits until the server has granted the goods, and then visits the store again.
/// </summary>
/// <typeparam name="TGrant">The message that reports the grant.</typeparam>
public abstract class RepeatedPurchaseView<TGrant> : StoreScreenView
    where TGrant : IMessage
{
    private const float ReconnectAttemptTimeoutDuration = 3;

    // Whether the goods have been granted. This can happen before the store answers.
    private bool _isGranted;

    protected virtual bool IsOfferAvailableInShop() => true;

    protected abstract bool HasPendingPurchase();

    /// <summary>Shows that nothing can be bought at the moment.</summary>
    protected abstract void ShowWaiting();

    protected abstract void ShowBuyable();

    protected abstract void SendBuyOfferRequest();

    /// <returns>Whether this screen has made the purchase.</returns>
    protected abstract bool OnPurchasedComplete(CashShopPurchaseCompleteEvent purchase);

    protected virtual void OnBackendPurchaseConfirmation()
    {
    }

    /// <summary>Called when the store hasn't sold anything.</summary>
    protected virtual void GiveUp() => CloseView();

    protected override void SetupStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("ShopInitialChoice");
        var notBuyable = editor.State("OfferNotBuyable");
        var connecting = editor.State("waitingForShopConnection");
        var connected = editor.State("ShopConnectedState");
        var paid = editor.State("WaitingForBackendPurchaseConfirmation");
        var reconnectChoice = editor.Choice("ReconnectToShopChoice");
        var granted = editor.Step("BackendPurchaseConfirmationState", reconnectChoice, OnBackendPurchaseConfirmation);
        var reconnect = editor.Step("ReconnectToShop", choice);
        var reconnectLater = editor.State("TryReconnectToShopAfterTimeout");

        editor.Initial().Transition().Target(choice);
        choice.Transition().NotCondition(IsOfferAvailableInShop).Target(notBuyable);
        choice.Transition().Condition(() => ShopServiceWrapper.IsConnected).Target(connected);
        choice.Transition().Target(connecting);

        notBuyable.On<ShopReceivedBackendOffers>().Target(choice);
        connecting.Entry(ShowWaiting);
        connecting.On<CashShopConnectedEvent>().Target(choice);
        connecting.On<TGrant>().Target(choice);
        connected.Entry(ShowWaiting);
        connected.Entry(ShopServiceWrapper.OpenShop);
        connected.Nest(SetupConnected);
        connected.Transition().Condition(() => _isGranted).Target(granted);
        connected.Transition().Target(paid);

        paid.On<TGrant>().Target(granted);
        paid.EventEffect<CashShopPurchaseZoneConfirmationTimeout>(_ => CloseView());
        reconnectChoice.Transition().Condition(() => ShopServiceWrapper.IsResolvingPendingPurchases).Target(reconnectLater);
        reconnectChoice.Transition().Target(reconnect);
        reconnectLater.TransitionDelayed(reconnectChoice, ReconnectAttemptTimeoutDuration);

        void SetupConnected(IStateChartEditor inside)
        {
            var (opening, idle, buying) = SetupVisit(inside, SendBuyOfferRequest, GiveUp);
            var pendingChoice = inside.Choice("PendingPurchaseChoice");
            var pending = inside.State("WaitingForPendingPurchaseState");

            opening.On<CashShopOpenedEvent>().Target(pendingChoice);
            pendingChoice.Transition().Condition(HasPendingPurchase).Target(pending);
            pendingChoice.Transition().Target(idle);
            // The delay lets all other confirmations of the same grant finish first.
            pending.EventDelayed<TGrant>().Effect(OnBackendPurchaseConfirmation).Target(pendingChoice);
            pending.EventEffect<CashShopPurchaseZoneConfirmationTimeout>(_ => CloseView());
            idle.Entry(ShowBuyable);
            buying.Entry(() => _isGranted = false);
            buying.EventEffect<TGrant>(_ => _isGranted = true);
            buying.On<CashShopPurchaseCompleteEvent>(OnPurchasedComplete).Target(inside.Final());
            // This isn't done during a purchase, because the screen would miss its end.
            foreach (var state in new[] { opening, pending, idle })
                state.EventDelayed<CashShopNeedUpdateEvent>().Effect(ShopServiceWrapper.CloseShop).Target(reconnect);
        }
    }
}
