namespace Pallmere.Backend.Payment;

/// <summary>
/// Sells products. Register the providers, initialize and connect; then request products and buy. Each answer goes to the game's callbacks.
/// </summary>
public interface IPaymentService : IPaymentProviderHost
{
    void Initialize(IPaymentGameCallbacks gameCallbacks, ICoreNetworkHttp? coreNetworkHttp);
    void Connect(PaymentConfiguration config);
    bool IsConnected();
    void ConfigureErrorReporter(IErrorReporter errorReporter);
    string CreateSessionTrackingId();
    void RequestProducts(Dictionary<PaymentProviderTag, List<string>>? productIds);
    void RequestPendingPurchases(bool autoResolve, bool resolveExternalRewards);
    void ContinuePendingPurchases();
    void Purchase(PaymentPurchase purchase, PaymentProduct? productToReplace = null);
    void Consume(PaymentPurchase purchase);
    void RestoreCompletedPurchases();
    void Disconnect();
    void SetProviderLocale(string locale);
}

public interface IPaymentProviderHost
{
    void RegisterProvider(IProviderWrapper providerWrapper);
    void UnregisterProvider(IProviderWrapper providerWrapper);
    List<PaymentProviderTag> GetRegisteredProviders();
}

public interface IPaymentGameCallbacks
{
    void OnInitializationSuccess() { }
    void OnInitializationFailed(PaymentError error) { }
    void OnConnectSuccess() { }
    void OnConnectFailed(PaymentError error) { }
    void OnProductRequestSuccess(Dictionary<PaymentProviderTag, List<PaymentProduct>> products) { }
    void OnProductRequestFailed(PaymentError error) { }
    void OnProductRequestMismatch(List<string> mismatchedProducts) { }

    /// <param name="pendingPurchases">The purchases. The list is cleared after the call.</param>
    void OnPendingPurchaseRequestSuccess(List<PaymentPurchase> pendingPurchases) { }

    void OnPendingPurchaseRequestFailed(PaymentError error) { }
    void OnContinuePendingPurchaseFinished() { }
    void OnPurchaseSubmittedToWallet(PaymentPurchase purchase) { }
    void OnPurchaseCancelled(PaymentPurchase purchase) { }
    void OnPurchaseFailed(PaymentPurchase purchase, PaymentError error) { }
    void OnPurchasePending(PaymentPurchase purchase) { }
    void OnConsumeSuccess(PaymentPurchase purchase) { }
    void OnConsumeFailed(PaymentPurchase purchase, PaymentError error) { }
}

public sealed class NoopPaymentGameCallbacks : IPaymentGameCallbacks;
