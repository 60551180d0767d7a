namespace Pallmere.Backend.Payment;

/// <summary>Told of the shop's progress. The shop has already changed its state when it calls.</summary>
public interface IShopCallbacks
{
    void OnInitialized();
    void OnConnected();
    void OnDisconnected();
    void OnProductsFetched(IReadOnlyList<PaymentProduct> products);
    void OnPendingPurchasesResolved(int amountPendingPurchasesProcessed);
    void OnShopOpened();
    void OnShopOpenSessionTrackingIdCreated(string sessionTrackingId);
    void OnBuySuccess(PaymentPurchase successfulPurchase);
    void OnBuyCancelled(PaymentPurchase cancelledPurchase);
    void OnBuyFailed(PaymentError error, PaymentPurchase failedPurchase);
    void OnPurchasePending(PaymentPurchase pendingPurchase);
    void ShowPaymentWaitingScreen();
    void HidePaymentWaitingScreen();
    void OnPaymentLibraryError(PaymentError error);

    /// <summary>Called only in development builds.</summary>
    void OnInvalidStateTransitionRequested(ShopTriggers shopTrigger, ShopStates currentState);
}
