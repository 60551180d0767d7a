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

public sealed class NoopPaymentGameCallbacks : IPaymentGameCallbacks;
