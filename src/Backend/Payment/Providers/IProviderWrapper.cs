namespace Pallmere.Backend.Payment;

/// <summary>A store. It sends its answers to its listener, by the names in <see cref="PaymentCallback"/>.</summary>
public interface IProviderWrapper
{
    PaymentProviderTag ProviderTag { get; }

    void Initialize(string listenerObjectPath, ICoreNetworkHttp? network);
    void Connect(PaymentConfiguration config);
    void Disconnect();
    bool IsConnected();
    void RequestProducts(List<string>? productIds);

    /// <summary>Starts a purchase. The answer is that it was submitted, cancelled, pending or has failed.</summary>
    void Purchase(PaymentPurchase purchase, PaymentProduct? productToReplace = null);

    void Consume(PaymentPurchase purchase);
    void RequestPendingPurchases(bool autoResolve, bool resolveExternalRewards);
    void ContinuePendingPurchases();
    string CreateSessionTrackingId();
    void ForceNativeError() { }
    void RestoreCompletedPurchases() { }
    void SetNativeCallbackReceiver(NativeProviderCallbackReceiver receiver) { }
    void SetLocale(string locale) => CoreLogger.Warning($"Localization is not implemented for {ProviderTag}");
}

/// <summary>The default stores of each platform, for a game that doesn't choose its own.</summary>
public static class IProviderSetupExtensions
{
    public static void RegisterDefaultProviders(this IPaymentProviderHost host)
    {
        if (Platform.Current == PlatformKind.Android)
            host.RegisterProvider(new ProviderWrapperAndroid(AndroidProviderNames.ActiveProvider));
        else if (Platform.Current == PlatformKind.IPhone)
            host.RegisterProvider(new ProviderWrapperIos());
    }

    public static void RegisterTkPaymentProviders(this IPaymentProviderHost host) => host.RegisterProvider(Platform.Current switch
    {
        PlatformKind.Browser => new ProviderWrapperWebGLiFrameTkPayment(),
        PlatformKind.Desktop => new ProviderWrapperStandaloneBrowserTkPayment(),
        _ => new ProviderWrapperMobileBrowserTkPayment(),
    });
}
