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
