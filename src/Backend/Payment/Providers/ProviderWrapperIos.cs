/*
 * Hands the payment operations to native functions through NativePaymentFunctions.Call, which
 * throws an EntryPointNotFoundException where the library is absent. Members of the records are
 * passed one by one, so their order and types are a contract with the native side. Only the
 * connection check and the tracking id use a returned value.
 */
namespace Pallmere.Backend.Payment;

/// <summary>The iPhone's store. Its functions take plain values, and it keeps all state itself.</summary>
public sealed class ProviderWrapperIos : IProviderWrapper
{
    public PaymentProviderTag ProviderTag => PaymentProviderTag.IOS;

    public void Initialize(string listenerObjectPath, ICoreNetworkHttp? network) =>
        NativePaymentFunctions.Call("Native_Payment_Initialize", listenerObjectPath);

    /// <summary>
    /// The environment goes over as its number, for example Staging as 1, so the enum's values must
    /// not change.
    /// </summary>
    public void Connect(PaymentConfiguration config) => NativePaymentFunctions.Call(
        "Native_Payment_Connect", (int)config.Environment, config.GameName, config.Market, config.WorldId, config.PlayerId,
        config.UserAgent,
        config.MarketReferrer, config.ShouldRequestSubscriptions, config.Device, config.TimeoutInMs);

    public void Disconnect() => NativePaymentFunctions.Call("Native_Payment_Disconnect");

    /// <summary>
    /// Any result other than a true bool, including null, counts as not connected.
    /// </summary>
    public bool IsConnected() => NativePaymentFunctions.Call("Native_Payment_IsConnected") is true;

    /// <summary>
    /// The cast keeps the array together as one argument instead of spreading its ids over the
    /// parameter list. A null list is passed as a single null.
    /// </summary>
    public void RequestProducts(List<string>? productIds) =>
        NativePaymentFunctions.Call("Native_Payment_RequestProducts", (object?)productIds?.ToArray());

    /// <summary>
    /// FeatureMainType is sent by its lower-case name, for example Bundle as bundle.
    /// SubscriptionRuntimeType is already such a text in the record.
    /// </summary>
    public void Purchase(PaymentPurchase purchase, PaymentProduct? productToReplace = null) => NativePaymentFunctions.Call(
        "Native_Payment_Purchase", purchase.ProductIdentifier, purchase.Signature, PaymentPurchase.NameOf(purchase.FeatureMainType),
        purchase.FeatureSubType, purchase.PremiumAmount, purchase.DeveloperPayload, purchase.CrmTrackingId, purchase.Locale,
        purchase.OneTimeBonusApplicable, purchase.MarketBonusPercental, purchase.MarketBonusAbsolute, purchase.BonusPremiumAmount,
        purchase.BonusExpiresAt, purchase.SubscriptionRuntimeType, purchase.SubscriptionRuntimeValue,
        purchase.SubscriptionIntervalPremiumAmount, purchase.SubscriptionPayoutIntervalInMinutes);

    /// <summary>
    /// The native side gets nothing but the session's id, so the purchase must have its session by
    /// now.
    /// </summary>
    public void Consume(PaymentPurchase purchase) => NativePaymentFunctions.Call("Native_Payment_Consume", purchase.Session.SessionId);

    public void RequestPendingPurchases(bool autoResolve, bool resolveExternalRewards) =>
        NativePaymentFunctions.Call("Native_Payment_RequestPendingPurchases", autoResolve);

    public void ContinuePendingPurchases() => NativePaymentFunctions.Call("Native_Payment_ContinuePendingPurchases");

    /// <summary>
    /// Null or a result of another type becomes an empty string.
    /// </summary>
    public string CreateSessionTrackingId() => NativePaymentFunctions.Call("Native_Payment_CreatePaymentSessionTrackingId") as string ?? "";

    public void RestoreCompletedPurchases() => NativePaymentFunctions.Call("Native_Payment_RestoreCompletedPurchases");
}
