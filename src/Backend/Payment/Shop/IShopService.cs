namespace Pallmere.Backend.Payment;

/// <summary>Uses the payment library in a safe order: initialize, connect, open a visit, buy, close, disconnect.</summary>
public interface IShopService : IPaymentProviderHost
{
    ShopStates CurrentState { get; }
    bool IsInitialized { get; }
    bool IsConnected { get; }

    /// <summary>Whether a visit is open. This is also true while something is bought without a visit.</summary>
    bool IsOpened { get; }

    bool IsRequestingProducts { get; }
    bool IsResolvingPendingPurchases { get; }
    IShopCallbacks? Callbacks { set; }
    bool ShouldResolveExternalProducts { get; set; }

    /// <summary>The products of the store's last answer.</summary>
    IReadOnlyList<PaymentProduct> CachedProducts { get; }

    void Initialize(IShopCallbacks callbacks, ICoreNetworkHttp? coreNetworkHttp);
    void Connect(PaymentConfiguration config, Dictionary<PaymentProviderTag, List<string>>? productIds = null);
    string CreateSessionTrackingId();

    /// <returns>False when the shop is busy. No callback follows then.</returns>
    bool UpdateAvailableProductIdList(Dictionary<PaymentProviderTag, List<string>> productIds);
    void ResolvePendingPurchases();
    void ResolvePendingPurchasesWithExternals();
    void OpenShop(Dictionary<PaymentProviderTag, List<string>>? productIds = null);

    /// <returns>False when the shop can't sell now. No callback follows then.</returns>
    bool Buy(PaymentPurchase buyData, string? subscriptionProductIdBeingReplaced = null);

    void RestoreCompletedPurchases();

    /// <summary>Closes the visit. If it is still opening or something is being bought, it closes as soon as possible.</summary>
    void CloseShop();

    void Disconnect();
    void SetProviderLocale(string locale);
}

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

/// <summary>Distinguishes the failures that otherwise all go to <see cref="IShopCallbacks.OnPaymentLibraryError"/>.</summary>
public interface IShopCallbacksExtended
{
    void OnInitializedFailed(PaymentError error);
    void OnConnectedFailed(PaymentError error);
    void OnProductsFetchedFailed(PaymentError error);
    void OnProductsFetchedMismatch(List<string> mismatchedProducts) { }
    void OnPendingPurchasesResolvedFailed(PaymentError error);
    void OnShopOpenedFailed(PaymentError error);
    void OnPendingPurchaseConsumeSuccess(PaymentPurchase purchase);
    void OnPendingPurchaseConsumeFailed(PaymentError error);
}
