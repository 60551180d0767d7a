/*
 * Joins the two ends of the answer channel. A provider passes one of these names with its
 * argument, and NativeProviderCallbackReceiver switches on it to choose how the argument is read
 * and who is told. The texts must match exactly, since a name it doesn't know throws.
 */
namespace Pallmere.Backend.Payment;

/// <summary>The names of a provider's answers.</summary>
public static class PaymentCallback
{
    public const string InitializationSuccess = "Payment_Engine_OnInitializationSuccess";
    public const string InitializationFailed = "Payment_Engine_OnInitializationFailed";
    public const string ConnectSuccess = "Payment_Engine_OnConnectSuccess";
    public const string ConnectFailed = "Payment_Engine_OnConnectFailed";
    public const string ProductRequestSuccess = "Payment_Engine_OnProductRequestSuccess";
    public const string ProductRequestFailed = "Payment_Engine_OnProductRequestFailed";
    /// <summary>
    /// Carries the list of product ids that were requested but not delivered, in addition to the
    /// success answer.
    /// </summary>
    public const string ProductRequestMismatch = "Payment_Engine_OnProductRequestMismatch";
    public const string RequestPendingPurchaseSuccess = "Payment_Engine_OnRequestPendingPurchaseSuccess";
    public const string RequestPendingPurchaseFailed = "Payment_Engine_OnRequestPendingPurchaseFailed";
    /// <summary>
    /// Carries no argument, and the handler drops it while pending purchases are resolved
    /// automatically.
    /// </summary>
    public const string ContinuePendingPurchaseFinished = "Payment_Engine_OnContinuePendingPurchaseFinished";
    public const string PurchaseSubmittedToWallet = "Payment_Engine_OnPurchaseSubmittedToWallet";
    public const string PurchaseCancelled = "Payment_Engine_OnPurchaseCancelled";
    public const string PurchasePending = "Payment_Engine_OnPurchasePending";
    public const string PurchaseFailed = "Payment_Engine_OnPurchaseFailed";
    public const string ConsumeSuccess = "Payment_Engine_OnConsumeSuccess";
    public const string ConsumeFailed = "Payment_Engine_OnConsumeFailed";
}
