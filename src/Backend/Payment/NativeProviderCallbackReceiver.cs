/*
 * Translates a callback name and its JSON argument into a typed call. Providers written in C#
 * enter through Answer, which serializes the argument and then takes the same path as native text,
 * so both kinds are read by the same rules. Initialization, connection, product and pending
 * purchase results go to the shared handler, which gathers them from all providers. Results of a
 * single purchase go straight to the game. An argument that cannot be read or an unknown name ends
 * in an exception, not in a callback.
 */
namespace Pallmere.Backend.Payment;

/// <summary>
/// Reads the answers of one provider. The JSON of a purchase contains its receipt and tokens, so it must not appear in logs or errors.
/// </summary>
public sealed class NativeProviderCallbackReceiver(ProviderCallbackHandler handler, PaymentProviderTag tag)
    : Component, INativeMessageReceiver
{
    public PaymentProviderTag ProviderTag => tag;

    /// <summary>
    /// Looked up on each use, because PaymentService sets the game's callbacks in Initialize, after
    /// this receiver was created.
    /// </summary>
    private IPaymentGameCallbacks Game => handler.GameCallbacks;

    /// <summary>Takes the answer of a provider that is written in C#.</summary>
    public void Answer(string callback, object? argument = null) =>
        OnNativeMessage(callback, argument == null ? "" : PaymentJsonSettings.ToJson(argument));

    public void OnNativeMessage(string method, string text)
    {
        switch (method)
        {
            case PaymentCallback.InitializationSuccess:
                handler.OnInitialization(tag, null);
                break;
            case PaymentCallback.InitializationFailed:
                handler.OnInitialization(tag, ReadError(method, text));
                break;
            case PaymentCallback.ConnectSuccess:
                handler.OnConnect(tag, null);
                break;
            case PaymentCallback.ConnectFailed:
                handler.OnConnect(tag, ReadError(method, text));
                break;
            case PaymentCallback.ProductRequestSuccess:
                // The tag in the JSON is overwritten with this receiver's own. PaymentService
                // later uses the tag of a product to find the provider for a purchase.
                handler.OnProductRequest(
                    tag, Read<List<PaymentProduct>>(method, text).ConvertAll(product => product with { ProviderTag = tag }), null);
                break;
            case PaymentCallback.ProductRequestFailed:
                handler.OnProductRequest(tag, [], ReadError(method, text));
                break;
            case PaymentCallback.ProductRequestMismatch:
                // Not gathered by the handler, so the game hears of a mismatch once for each
                // provider that reports one.
                Game.OnProductRequestMismatch(Read<List<string>>(method, text));
                break;
            case PaymentCallback.RequestPendingPurchaseSuccess:
                handler.OnPendingPurchaseRequest(tag, Read<List<PaymentPurchase>>(method, text).ConvertAll(Tagged), null);
                break;
            case PaymentCallback.RequestPendingPurchaseFailed:
                handler.OnPendingPurchaseRequest(tag, [], ReadError(method, text));
                break;
            case PaymentCallback.ContinuePendingPurchaseFinished:
                handler.OnContinuePendingPurchaseFinished();
                break;
            case PaymentCallback.PurchaseFailed:
                ReportFailure(method, text, Game.OnPurchaseFailed);
                break;
            case PaymentCallback.ConsumeFailed:
                ReportFailure(method, text, Game.OnConsumeFailed);
                break;
            default:
                // The callback is looked up before the argument is parsed, so an unknown name
                // throws MissingMethodException whatever the text contains.
                PurchaseCallback(method)(Tagged(Read<PaymentPurchase>(method, text)));
                break;
        }
    }

    /// <summary>
    /// The exception names only the callback, because the JSON may belong to a purchase.
    /// </summary>
    private static T Read<T>(string method, string json)
        where T : class =>
            PaymentJsonSettings.Read<T>(json) ?? throw new InvalidDataException($"Failed to deserialize the argument of {method}.");

    private static PaymentError ReadError(string method, string json)
    {
        // Logged before parsing, so the text is in the log even if it cannot be read. This method
        // must therefore not be used for arguments that contain a purchase.
        Warn(method, json);
        return PaymentJsonSettings.Read<PaymentError>(json)
            ?? throw new InvalidDataException("Failed to deserialize PaymentError.\nMissing: StatusMessage.\nJson:\n" + json);
    }

    private static void ReportFailure(string method, string json, Action<PaymentPurchase, PaymentError> report)
    {
        // If nothing could be read, a pair of nulls stands in, so that the summary can still be
        // built and logged before the check below throws.
        var (purchase, error) = PaymentJsonSettings.Read<PaymentPurchaseError>(json) ?? new(null, null);
        // Built from the parsed objects in place of the raw JSON, and limited to the error code on
        // the error's side.
        var summary = $"Purchase: {purchase}\nError: {error?.ErrorCode}\n";
        Warn(method, summary);
        if (purchase == null || error == null)
            throw new InvalidDataException("Failed to deserialize PaymentPurchaseError.\n" + summary);
        report(purchase, error);
    }

    private static void Warn(string method, string argument) =>
        CoreLogger.Warning(
            LoggerPayment.Payment_NativeProvider, $"{method} ({nameof(NativeProviderCallbackReceiver)}) argument:\n{argument}");

    private Action<PaymentPurchase> PurchaseCallback(string method) => method switch
    {
        PaymentCallback.PurchaseSubmittedToWallet => Game.OnPurchaseSubmittedToWallet,
        PaymentCallback.PurchaseCancelled => Game.OnPurchaseCancelled,
        PaymentCallback.PurchasePending => Game.OnPurchasePending,
        PaymentCallback.ConsumeSuccess => Game.OnConsumeSuccess,
        _ => throw new MissingMethodException(nameof(NativeProviderCallbackReceiver), method),
    };

    private PaymentPurchase Tagged(PaymentPurchase purchase)
    {
        // Changes the purchase in place and does nothing if it has no product.
        purchase.Product?.ProviderTag = tag;
        return purchase;
    }
}
