/*
 * Handles the web shop flow that the browser wrappers share. Initialize stores the network object
 * and Connect the configuration, whose SessionUrl and SessionId are needed for the requests, so
 * both must come before products or purchases. Purchase asks the server for a page address and
 * passes it to OpenWebshop, which subclasses override along with OnInitialize and OnConnect to
 * suit their platform. Several operations answer before the call returns, so a caller must be
 * ready for that.
 */
namespace Pallmere.Backend.Payment;

/// <summary>
/// Sells through a web shop. The game's server provides the products and the address of the page, on which the player pays.
/// </summary>
public abstract class BaseTkPayment : IProviderWrapper
{
    private ICoreNetworkHttp _coreNetworkHttp = null!;
    private PaymentConfiguration _paymentConfiguration = new();
    /// <summary>
    /// Created on first use from the configuration of that moment and then kept, even if Connect is
    /// called again.
    /// </summary>
    private string? _sessionTrackingId;

    public abstract PaymentProviderTag ProviderTag { get; }

    /// <summary>The purchase whose page was requested last. It is kept after its end.</summary>
    protected PaymentPurchase? CurrentPurchase { get; private set; }

    protected NativeProviderCallbackReceiver Callbacks { get; private set; } = null!;

    private string SessionTrackingId => _sessionTrackingId ??= _paymentConfiguration.CreateSessionTrackingId();

    public void SetNativeCallbackReceiver(NativeProviderCallbackReceiver receiver) => Callbacks = receiver;

    public void Initialize(string listenerObjectPath, ICoreNetworkHttp? network)
    {
        // Nothing is stored in this case, so the provider cannot send requests afterwards.
        if (network == null)
        {
            Callbacks.Answer(
                PaymentCallback.InitializationFailed,
                new PaymentError(PaymentErrorCode.PaymentProviderDeveloperError, "TkPayment requires a valid ICoreNetworkHttp object"));
            return;
        }

        _coreNetworkHttp = network;
        OnInitialize(listenerObjectPath);
    }

    public void Connect(PaymentConfiguration config)
    {
        // Stored before OnConnect, because its answer may make the game request products at once,
        // and that needs the new session.
        _paymentConfiguration = config;
        OnConnect(config);
    }

    public virtual void Disconnect()
    {
    }

    /// <summary>
    /// There is no lasting connection to lose, so this provider never holds back
    /// PaymentService.IsConnected.
    /// </summary>
    public bool IsConnected() => true;

    public void RequestProducts(List<string>? productIds)
    {
        // A copy, because the ids are compared again when the response arrives and the caller may
        // have changed its list by then. Null counts as empty.
        List<string> requested = [.. productIds ?? []];
        Post("/core/api/payment/products", requested, Succeed, _ => Fail());

        void Succeed(string json)
        {
            if (PaymentJsonSettings.Read<List<PaymentProduct>>(json) is not { } products)
            {
                Fail();
                return;
            }

            // The server's JSON is passed on unchanged. The receiver parses it again and sets the
            // provider tag.
            Callbacks.OnNativeMessage(PaymentCallback.ProductRequestSuccess, json);
            // Sent after the success and only if something is missing. For requested ids a and b
            // and a response with only a, it reports b.
            if (requested.FindAll(id => !products.Exists(product => product.ProductIdentifier == id)) is [_, ..] missing)
                Callbacks.Answer(PaymentCallback.ProductRequestMismatch, missing);
        }

        void Fail() => Callbacks.Answer(
            PaymentCallback.ProductRequestFailed,
            new PaymentError(PaymentErrorCode.PaymentProductRequestError, "Couldn't request payment products for TkPayment"));
    }

    public void Purchase(PaymentPurchase purchase, PaymentProduct? productToReplace = null)
    {
        // If given, productToReplace becomes the product of the caller's own purchase object,
        // which is changed here.
        purchase.Product = productToReplace ?? purchase.Product;
        CurrentPurchase = purchase;
        var request =
            new { productId = purchase.ProductIdentifier, unvalidatedPayload = purchase.DeveloperPayload, trackingId = SessionTrackingId };
        Post("/core/api/payment/create-browser-shop-url", request, Succeed, Fail);

        void Succeed(string json)
        {
            // Fails if the response has no data, if the address is missing or empty, or if
            // OpenWebshop returns false.
            if (PaymentJsonSettings.Read<WebshopUrlResponseData>(json)?.Url is not { Length: > 0 } url || !OpenWebshop(url))
                Fail("The web shop has no address that can be opened.");
        }

        void Fail(string reason) => Callbacks.Answer(
            PaymentCallback.PurchaseFailed,
            new PaymentPurchaseError(CurrentPurchase, new PaymentError(PaymentErrorCode.PaymentTkRequestWebShopUrlError, reason)));
    }

    /// <summary>
    /// Confirmed at once without asking the server.
    /// </summary>
    public void Consume(PaymentPurchase purchase) => Callbacks.Answer(PaymentCallback.ConsumeSuccess, purchase);

    public void RequestPendingPurchases(bool autoResolve, bool resolveExternalRewards)
    {
        // Reports an empty list, as this class keeps no record of unfinished purchases.
        Callbacks.OnNativeMessage(PaymentCallback.RequestPendingPurchaseSuccess, "[]");
        if (autoResolve)
            ContinuePendingPurchases();
    }

    public void ContinuePendingPurchases() => Callbacks.Answer(PaymentCallback.ContinuePendingPurchaseFinished);

    public string CreateSessionTrackingId() => SessionTrackingId;

    /// <summary>
    /// An override that doesn't call the base method takes over the duty to have the answer sent,
    /// or the handler's round stays open. The same holds for OnConnect.
    /// </summary>
    protected virtual void OnInitialize(string listenerObjectPath) => Callbacks.Answer(PaymentCallback.InitializationSuccess);

    protected virtual void OnConnect(PaymentConfiguration config) => Callbacks.Answer(PaymentCallback.ConnectSuccess);

    /// <summary>
    /// Opens the page, which counts as a submitted purchase because the browser doesn't report the payment. The player only gets goods when
    /// the server grants them.
    /// </summary>
    protected virtual bool OpenWebshop(string url)
    {
        // Returning false makes Purchase answer with a failure, so the submitted answer is only
        // sent once the page has opened.
        if (!Browser.Open(url))
            return false;
        Callbacks.Answer(PaymentCallback.PurchaseSubmittedToWallet, CurrentPurchase);
        return true;
    }

    /// <summary>
    /// On failure the response body is passed on. Purchase uses it as the error message, while
    /// RequestProducts ignores it and sends a fixed text.
    /// </summary>
    private void Post(string path, object body, Action<string> succeed, Action<string> fail) => _coreNetworkHttp.Post<string, byte[]>(
        Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(body)), _paymentConfiguration.SessionUrl + path,
        (text, _) => succeed(text), (_, response) => fail(response.Body),
        new()
        {
            ["X-AUTH-TOKEN"] = [_paymentConfiguration.SessionId ?? ""], ["Accept"] = ["application/json"],
            ["Content-Type"] = ["application/json"],
        });

    private sealed record WebshopUrlResponseData(string? Url);
}
