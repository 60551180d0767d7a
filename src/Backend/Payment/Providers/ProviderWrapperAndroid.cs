/*
 * Turns each payment operation into a call on one native object, which is created together with
 * the wrapper and kept for its lifetime. Plain values go straight to the bridge, while records and
 * lists pass through CallWithJson and arrive as JSON text. Initialize tells the native side where
 * to send its answers.
 */
namespace Pallmere.Backend.Payment;

/// <summary>Forwards every operation to a native class, which sends its answers to the listener's path.</summary>
public sealed class ProviderWrapperAndroid(string providerName) : IProviderWrapper
{
    public const string NativeClass = "com.tarvosk.core.frontend.payment.engine.PaymentServiceEngineBridge";

    private readonly INativeObject _bridge = NativeBridge.Create(NativeClass);

    public PaymentProviderTag ProviderTag => PaymentProviderTag.Android;

    public void Initialize(string listenerObjectPath, ICoreNetworkHttp? network) =>
        _bridge.Call("initialize", [listenerObjectPath, providerName]);

    public void Connect(PaymentConfiguration config) => CallWithJson("connect", config);

    public void Disconnect() => _bridge.Call("disconnect", []);

    public bool IsConnected() => _bridge.Call<bool>("isConnected");

    /// <summary>
    /// A null list still makes one argument, the JSON text null, so the native method gets the same
    /// number of arguments either way.
    /// </summary>
    public void RequestProducts(List<string>? productIds) => CallWithJson("requestProducts", productIds);

    public void RequestProducts(List<string> productIds, List<string> subscriptionGroupIds) =>
        CallWithJson("requestProducts", productIds, subscriptionGroupIds);

    /// <summary>
    /// Sends one argument for a plain purchase and two when a product is to be replaced.
    /// </summary>
    public void Purchase(PaymentPurchase purchase, PaymentProduct? productToReplace = null) =>
        CallWithJson("purchase", productToReplace == null ? [purchase] : [purchase, productToReplace]);

    public void Consume(PaymentPurchase purchase) => CallWithJson("consume", purchase);

    public void RequestPendingPurchases(bool autoResolve, bool resolveExternalRewards) =>
        _bridge.Call("requestPendingPurchases", [autoResolve, resolveExternalRewards]);

    public void ContinuePendingPurchases() => _bridge.Call("continuePendingPurchases", []);

    /// <summary>
    /// A null answer becomes an empty string, so callers needn't check for null.
    /// </summary>
    public string CreateSessionTrackingId() => _bridge.Call<string>("createPaymentSessionTrackingId") ?? "";

    public void ForceNativeError() => _bridge.Call("forceError", []);

    public void SetLocale(string locale) => _bridge.Call("setLocale", [locale]);

    /// <summary>
    /// Each record becomes a JSON text of its own, in the order given, so two records make two
    /// string arguments and not one array.
    /// </summary>
    private void CallWithJson(string method, params object?[] records) =>
        _bridge.Call(method, Array.ConvertAll(records, static record => (object?)PaymentJsonSettings.ToJson(record)));
}
