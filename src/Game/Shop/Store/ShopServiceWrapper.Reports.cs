/*
 * Translates the store's callbacks into chart events, hub messages and flags, which is how the
 * connection chart learns that a step has succeeded or failed. Failures also go through
 * HandlePaymentError, which logs them and decides whether the player sees a popup. A notice about
 * a payment that may still complete carries a question that tells when it is settled.
 * WatchForLatePayment builds that question from a counter that the purchase callbacks raise.
 */
using static Pallmere.Backend.Payment.PaymentErrorCode;

namespace Pallmere.Game.Shop;

// This part handles what the store reports outside a purchase, and tells the player about failures.
public sealed partial class ShopServiceWrapper
{
    private const string PaymentErrorKey = "ui.GenericNotifications.paymentError";
    private const string ValidationErrorKey = "ui.GenericNotifications.paymentValidationError";
    private const string RequestErrorKey = "ui.GenericNotifications.paymentRequestErrorPopupHeadline";
    private const string DeclinedKey = "ui.GenericNotifications.paymentDeclined";
    private const string NotOwnedKey = "ui.GenericNotifications.paymentProviderItemNotOwnedErrorPopupHeadline";

    /// <summary>
    /// Changes only when the store delivers products. An empty or failed answer leaves the earlier
    /// value.
    /// </summary>
    private IReadOnlyList<ShopOffer>? _pricedOffers;

    void IShopCallbacks.OnInitialized()
    {
        Breadcrumb("OnInitialized");
        MessageHub.PublishDeferred(new PaymentShopInitializedEvent());
    }

    void IShopCallbacksExtended.OnInitializedFailed(PaymentError error) => FailStart("OnInitializedFailed", _initializeFailed, error);

    void IShopCallbacks.OnConnected()
    {
        Breadcrumb("ShopService.OnConnected");
        MessageHub.PublishDeferred(new CashShopConnectedEvent());
    }

    void IShopCallbacksExtended.OnConnectedFailed(PaymentError error) => FailStart("OnConnectedFailed", _connectFailed, error);

    void IShopCallbacks.OnDisconnected()
    {
        Breadcrumb("ShopService.OnDisconnected");
        MessageHub.Publish(new CashShopDisconnectedEvent());
        // The store opened this screen through ShowPaymentWaitingScreen, and after a lost
        // connection its request to hide it may not come.
        HidePaymentWaitingScreen();
    }

    void IShopCallbacks.OnProductsFetched(IReadOnlyList<PaymentProduct> products)
    {
        // An empty answer counts as a failure for the chart, but it isn't logged and the player
        // sees no popup.
        if (products.Count == 0)
        {
            Fire(_fetchProductsFailed);
            return;
        }

        // Prices must be attached before the message goes out, because the chart then checks again
        // whether products are missing.
        AttachProducts(products);
        _pricedOffers = State.AskedOffers;
        MessageHub.Publish(new CashShopPaymentProductsUpdatedEvent());
    }

    void IShopCallbacksExtended.OnProductsFetchedFailed(PaymentError error)
    {
        Fire(_fetchProductsFailed);
        OnPaymentLibraryError(error);
    }

    void IShopCallbacks.OnPendingPurchasesResolved(int amountPendingPurchasesProcessed)
    {
        Breadcrumb($"OnPendingPurchasesResolved amount: {amountPendingPurchasesProcessed}");
        // Some of them may still be open, so the store is asked until it has none.
        State.HasOpenPayments = amountPendingPurchasesProcessed > 0;
        Fire(_openPaymentsAnswered);
    }

    void IShopCallbacksExtended.OnPendingPurchasesResolvedFailed(PaymentError error)
    {
        // A failed question ends the wait as well. HasOpenPayments keeps its value, so the store
        // is asked again after the next pause.
        Fire(_openPaymentsAnswered);
        OnPaymentLibraryError(error);
    }

    void IShopCallbacks.OnShopOpened() => MessageHub.PublishDeferred(new CashShopOpenedEvent());

    void IShopCallbacksExtended.OnShopOpenedFailed(PaymentError error)
    {
        // In the opened state this leads to a pause and another attempt. While products are being
        // updated, it counts as a failed update.
        Fire(_openFailed);
        OnPaymentLibraryError(error);
    }

    void IShopCallbacks.OnShopOpenSessionTrackingIdCreated(string sessionTrackingId) =>
        MessageHub.Publish(new CashShopOpenSessionTrackingIdCreatedEvent(sessionTrackingId));

    void IShopCallbacks.OnInvalidStateTransitionRequested(ShopTriggers shopTrigger, ShopStates currentState) =>
        Breadcrumb($"TransitionError: Invalid transition from state {currentState} via trigger {shopTrigger}.");

    void IShopCallbacks.ShowPaymentWaitingScreen() => UiService.OpenUi(LoadingOverlayViewType);

    // Closes the waiting screen. If the answer comes quickly, the screen is still loading and doesn't count as open yet.
    public void HidePaymentWaitingScreen() => UiService.CloseUi(LoadingOverlayViewType);

    /// <summary>
    /// The message makes a screen that is visiting the store give up. No purchase is passed on, so
    /// codes without a text of their own are logged but show no popup.
    /// </summary>
    public void OnPaymentLibraryError(PaymentError error)
    {
        MessageHub.Publish(new PaymentLibraryErrorEvent(ErrorType.Error, error.ErrorCode, error.Message));
        HandlePaymentError(error);
    }

    private void AttachProducts(IEnumerable<PaymentProduct> products)
    {
        foreach (var product in products)
            _shopModel.UpdatePaymentProduct(product.ProductIdentifier, product);
    }

    /// <summary>
    /// Publishes no PaymentLibraryErrorEvent, unlike OnPaymentLibraryError. The chart event alone
    /// starts the pause before the next attempt.
    /// </summary>
    private void FailStart(string step, IStateChartEvent failure, PaymentError error)
    {
        Breadcrumb($"{step} with {error.Message} & error code {error.ErrorCode}");
        Fire(failure);
        HandlePaymentError(error);
    }

    private void HandlePaymentError(PaymentError error, PaymentPurchase? purchase = null)
    {
        CrashtrackingLogService.LogNonFatal(error.ErrorCode.ToString(), $"Product = {purchase?.ProductIdentifier}\n{error.Message}");
        // Null means no popup. A PaymentProductRequestError gets its text only if a visit is
        // requested. In a background update it falls through to the last case, where the missing
        // purchase gives null.
        var text = error.ErrorCode switch
        {
            PaymentProductNotCachedError or PaymentProductUnavailableError or PaymentProductInvalidError
                or PaymentWalletCreateSessionError or PaymentWalletUpdateSessionError or PaymentWalletGetSessionError => PaymentErrorKey,
            PaymentWalletReceiptValidationError => ValidationErrorKey,
            PaymentProductRequestError when State.ShopOpenRequested => RequestErrorKey,
            PaymentProviderDeveloperError or PaymentProviderItemNotOwnedError or PaymentProviderItemAlreadyOwnedError
                or PaymentPurchaseAlreadyInProgressError => NotOwnedKey,
            _ => purchase != null ? DeclinedKey : null,
        };
        // Only these two texts get the question, because their payment may still complete. The
        // other notices have nothing to wait for.
        if (text != null)
            ShowPopup(text, error.ErrorCode, isSettled: text is ValidationErrorKey or NotOwnedKey ? WatchForLatePayment() : null);
        // The store still holds an earlier payment for this item, so it is asked at once. This
        // must follow the popup, whose question has to read the counter before the late payment
        // raises it.
        if (error.ErrorCode == PaymentProviderItemAlreadyOwnedError)
            Store.ResolvePendingPurchases();
    }

    /// <summary>
    /// Returns the question whether the store has completed a payment since this call, and its goods have come. A restart also closes the
    /// notice.
    /// </summary>
    private Func<bool> WatchForLatePayment()
    {
        // If the counter is 2 now, the question is answered with yes once it reaches 3 and no
        // offer zone confirmation is waiting. The second condition keeps the notice open until the
        // goods have arrived, not just the payment.
        var completed = State.PaymentsCompletedLater;
        return () => !IsActive
            || State.PaymentsCompletedLater > completed && !ShopZoneService.HasWaitingOfferZoneConfirmations(static _ => true);
    }

    /// <summary>
    /// The numeric error code is passed to the text as its parameter. Without isSettled, the popup
    /// gets no question.
    /// </summary>
    private void ShowPopup(string bodyKey, PaymentErrorCode code, Func<bool>? isSettled = null) => SystemPopupService.OpenGenericPopup(
        new GenericPopupViewData(
            BodyTextLocaKey: bodyKey, OptionalGreenButtonTextLocaKey: "ButtonTexts.ok", BodyTextParameter: [(int)code],
            IsSettled: isSettled));
}
