/*
 * Turns answers of the payment library into triggers for the state machine and callbacks to the
 * game. The same answer can belong to connecting, opening a visit, an instant purchase or a
 * separate request, and ApiState tells which. Handlers that move the machine fire the trigger
 * before they report, so the game sees the new state. A failed step either ends the visit, is
 * passed over, or is only reported, as FailStep decides.
 */
namespace Pallmere.Backend.Payment;

// Handles the payment library's answers, whose meaning depends on the step that asked for them.
public sealed partial class ShopService
{
    /// <summary>
    /// Product answers can still arrive after a disconnection, and they are dropped then.
    /// </summary>
    private bool IsGone => CurrentState is ShopStates.Disconnecting or ShopStates.Disconnected;

    void IPaymentGameCallbacks.OnInitializationSuccess() => Fire(ShopTriggers.InitializationSuccess);

    void IPaymentGameCallbacks.OnInitializationFailed(PaymentError error)
    {
        Fire(ShopTriggers.InitializationFailed);
        Report(error, game => game.OnInitializedFailed);
    }

    /// <summary>
    /// The shop isn't connected yet. It first fetches products, if ids are waiting, and then
    /// pending purchases, and OnContinuePendingPurchaseFinished completes the connection.
    /// </summary>
    void IPaymentGameCallbacks.OnConnectSuccess() => RequestProductsOrPendingPurchases();

    void IPaymentGameCallbacks.OnConnectFailed(PaymentError error)
    {
        Fire(ShopTriggers.ConnectionFailed);
        Report(error, game => game.OnConnectedFailed);
    }

    void IPaymentGameCallbacks.OnProductRequestSuccess(Dictionary<PaymentProviderTag, List<PaymentProduct>> products)
    {
        if (IsGone)
            return;
        // Joins the lists of all stores into a new list, which replaces the previous answer as a
        // whole.
        _productsAvailable = [.. products.Values.SelectMany(list => list)];
        // This is read first, because the game may open a visit as soon as it is told of the products.
        var goesOn = ApiState is ShopStates.Connecting or ShopStates.Opening;
        if (Callbacks is { } callbacks)
            ReportProducts(callbacks);
        // During a separate request at rest there is no next step, so the state stays as it is.
        if (goesOn)
            Fire(ShopTriggers.ResolvePending);
    }

    void IPaymentGameCallbacks.OnProductRequestFailed(PaymentError error)
    {
        if (!IsGone)
            FailStep(error, game => game.OnProductsFetchedFailed);
    }

    void IPaymentGameCallbacks.OnProductRequestMismatch(List<string> mismatchedProducts) =>
        (Callbacks as IShopCallbacksExtended)?.OnProductsFetchedMismatch(mismatchedProducts);

    /// <summary>
    /// Only the number is kept here. It is reported when the whole request has finished, or on
    /// arrival in Connected or Opened.
    /// </summary>
    void IPaymentGameCallbacks.OnPendingPurchaseRequestSuccess(List<PaymentPurchase> pendingPurchases) =>
        _pendingPurchases = pendingPurchases.Count;

    void IPaymentGameCallbacks.OnPendingPurchaseRequestFailed(PaymentError error)
    {
        // A failed look at old purchases doesn't stop the new one, which goes ahead without a
        // report.
        if (ApiState == ShopStates.StartInstantBuy)
            Fire(ShopTriggers.InstantBuy);
        else
            FailStep(error, game => game.OnPendingPurchasesResolvedFailed);
    }

    void IPaymentGameCallbacks.OnContinuePendingPurchaseFinished()
    {
        // Finishes the step that asked for pending purchases. In the last case no step is waiting,
        // so the game is told directly, even when the number is zero.
        if (ApiState == ShopStates.StartInstantBuy)
            Fire(ShopTriggers.InstantBuy);
        else if (ApiState == ShopStates.Opening)
            Fire(ShopTriggers.OpenSuccess);
        else if (ApiState == ShopStates.Connecting)
            Fire(ShopTriggers.ConnectionSuccess);
        else if (Callbacks is { } callbacks)
            ReportPendingPurchases(callbacks);
    }

    /// <summary>
    /// The purchase is consumed only after it was submitted to the wallet. OnConsumeSuccess then
    /// completes it.
    /// </summary>
    void IPaymentGameCallbacks.OnPurchaseSubmittedToWallet(PaymentPurchase purchase) => _payment.Consume(purchase);

    void IPaymentGameCallbacks.OnConsumeSuccess(PaymentPurchase purchase)
    {
        // This must be checked before the trigger fires, because the answer depends on the state.
        // An older purchase leaves the state alone and reaches only extended listeners.
        if (!IsBeingBought(purchase))
        {
            (Callbacks as IShopCallbacksExtended)?.OnPendingPurchaseConsumeSuccess(purchase);
            return;
        }

        // A purchase made without a visit has its own trigger, since it doesn't return to an open
        // visit.
        Fire(CurrentState == ShopStates.ContinueInstantBuy ? ShopTriggers.InstantBuySuccess : ShopTriggers.BuySuccess);
        Callbacks?.OnBuySuccess(purchase);
    }

    void IPaymentGameCallbacks.OnConsumeFailed(PaymentPurchase purchase, PaymentError error)
    {
        if (IsBeingBought(purchase))
            GiveUpPurchase()?.OnBuyFailed(error, purchase);
        else
            Report(error, game => game.OnPendingPurchaseConsumeFailed);
    }

    void IPaymentGameCallbacks.OnPurchaseCancelled(PaymentPurchase purchase) => GiveUpPurchase()?.OnBuyCancelled(purchase);

    void IPaymentGameCallbacks.OnPurchaseFailed(PaymentPurchase purchase, PaymentError error) =>
        GiveUpPurchase()?.OnBuyFailed(error, purchase);

    void IPaymentGameCallbacks.OnPurchasePending(PaymentPurchase purchase)
    {
        // The shop stops waiting for a pending purchase and is free again, so the waiting screen
        // goes too.
        GiveUpPurchase()?.OnPurchasePending(purchase);
        Callbacks?.HidePaymentWaitingScreen();
    }

    /// <summary>Whether this purchase is the current one. An old pending purchase may be consumed during a new one.</summary>
    private bool IsBeingBought(PaymentPurchase purchase) => ApiState is ShopStates.Buying or ShopStates.ContinueInstantBuy
        && purchase.ProductIdentifier == _purchase!.ProductIdentifier;

    /// <summary>
    /// Ends the current purchase in the state machine and returns the listener, read after the
    /// transition. Callers use it to say why the purchase ended, and a null listener means that
    /// nobody is told.
    /// </summary>
    private IShopCallbacks? GiveUpPurchase()
    {
        Fire(CurrentState == ShopStates.ContinueInstantBuy ? ShopTriggers.InstantBuyFailedOrCancelled : ShopTriggers.BuyFailedOrCancelled);
        return Callbacks;
    }

    /// <summary>Handles a failed step. A visit fails with it, but a connection is still made.</summary>
    private void FailStep(PaymentError error, Func<IShopCallbacksExtended, Action<PaymentError>> otherwise)
    {
        if (ApiState == ShopStates.Opening)
        {
            Fire(ShopTriggers.OpenFailed);
            Report(error, game => game.OnShopOpenedFailed);
        }
        else if (ApiState == ShopStates.Connecting)
        {
            // The error isn't reported in this case. The game gets its connection, and can ask for
            // products again later.
            Fire(ShopTriggers.ConnectionSuccess);
        }
        else
        {
            Report(error, otherwise);
        }
    }

    /// <summary>
    /// The function picks a method of the extended listener, for example OnConnectedFailed, and
    /// that method gets the error. Other listeners get OnPaymentLibraryError instead.
    /// </summary>
    private void Report(PaymentError error, Func<IShopCallbacksExtended, Action<PaymentError>> callback)
    {
        if (Callbacks is IShopCallbacksExtended extended)
            callback(extended)(error);
        else
            Callbacks?.OnPaymentLibraryError(error);
    }
}
