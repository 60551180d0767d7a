namespace Pallmere.Backend.Payment;

/// <summary>The payment library as a guarded sequence: initialize, connect, open a visit, buy, close, disconnect.</summary>
public interface IShopService : IPaymentProviderHost
{
    ShopStates CurrentState { get; }
    bool IsInitialized { get; }
    bool IsConnected { get; }

    /// <summary>Also true while something is bought without a visit.</summary>
    bool IsOpened { get; }

    bool IsRequestingProducts { get; }
    bool IsResolvingPendingPurchases { get; }
    IShopCallbacks? Callbacks { set; }
    bool ShouldResolveExternalProducts { get; set; }

    /// <summary>Those of the store's last answer.</summary>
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

    /// <summary>A visit that is still opening, or in the middle of a purchase, closes as soon as it can.</summary>
    void CloseShop();

    void Disconnect();
    void SetProviderLocale(string locale);
}

/// <summary>The shop has already moved on when it calls.</summary>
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

    /// <summary>In development builds only.</summary>
    void OnInvalidStateTransitionRequested(ShopTriggers shopTrigger, ShopStates currentState);
}

/// <summary>Tells the failures apart that otherwise all go to <see cref="IShopCallbacks.OnPaymentLibraryError"/>.</summary>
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
