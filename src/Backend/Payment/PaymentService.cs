/*
 * Spreads the game's calls over the registered providers and leaves the gathering of their answers
 * to one shared ProviderCallbackHandler. Providers have to be registered before Initialize, which
 * also sets the callbacks that the game is told through. Operations for all stores reset the
 * handler's round first and then run in registration order, while Purchase and Consume go only to
 * the provider named by the product's tag. Invalid requests are mostly answered through a
 * receiver, so the game gets them by the same path as a store's own failures.
 */
using Pallmere.Backend.NativeClasses;

namespace Pallmere.Backend.Payment;

/// <summary>
/// Combines all stores. Each provider answers to a listener object of its own, and the game gets one answer for each operation.
/// </summary>
public sealed class PaymentService : IPaymentService
{
    /// <summary>
    /// Keeps the order of registration, which decides who is first when no provider is named.
    /// </summary>
    private readonly OrderedDictionary<PaymentProviderTag,
        (IProviderWrapper Provider, NativeProviderCallbackReceiver Receiver)> _providers = [];
    private readonly ProviderCallbackHandler _handler;

    /// <summary>
    /// Passes a function and not a number, because the count changes as providers are registered
    /// and removed.
    /// </summary>
    public PaymentService() => _handler = new ProviderCallbackHandler(() => _providers.Count);

    public void RegisterProvider(IProviderWrapper providerWrapper)
    {
        if (providerWrapper == null)
        {
            throw new ArgumentNullException(
                nameof(providerWrapper), "Provider must not be null. If you don't want to use a provider, do not configure it.");
        }

        var tag = providerWrapper.ProviderTag;
        // The tag identifies the provider, so two wrappers with the same tag cannot be registered
        // together. The standalone and the mobile browser wrappers, for example, both use
        // MobileTkPayment.
        if (_providers.ContainsKey(tag))
            throw new ArgumentException($"A provider is already registered as {tag}.", nameof(providerWrapper));

        // The object's name must agree with ListenerPath, since that path tells a provider where
        // to send its answers.
        var receiver = NativeListener.Create($"Payment{tag}").Add(new NativeProviderCallbackReceiver(_handler, tag));
        providerWrapper.SetNativeCallbackReceiver(receiver);
        _providers.Add(tag, (providerWrapper, receiver));
    }

    public void UnregisterProvider(IProviderWrapper providerWrapper)
    {
        // The entry is found by tag and not by instance. The listener object may already be gone,
        // so it is only destroyed while alive.
        if (_providers.Remove(providerWrapper.ProviderTag, out var entry) && entry.Receiver.IsAlive())
            entry.Receiver.SceneObject.DestroyNow();
    }

    public List<PaymentProviderTag> GetRegisteredProviders() => [.. _providers.Keys];

    public void Initialize(IPaymentGameCallbacks gameCallbacks, ICoreNetworkHttp? coreNetworkHttp)
    {
        // Set before anything can answer, including the failure just below.
        _handler.GameCallbacks = gameCallbacks ?? throw new ArgumentNullException(
            nameof(gameCallbacks), "callbacks can never be null otherwise no native callbacks can be received");
        // Without a provider nobody would ever answer, so the game is told directly.
        if (_providers.Count == 0)
        {
            gameCallbacks.OnInitializationFailed(new PaymentError(
                PaymentErrorCode.PaymentNoProviderRegisteredError,
                "No provider registered! Always call RegisterProvider before Initializing!"));
            return;
        }

        // The round is reset before the providers are called, because some answer within the call.
        // A later reset would erase those answers.
        _handler.StartInitialization();
        ForEach(provider => provider.Initialize(ListenerPath(provider.ProviderTag), coreNetworkHttp));
    }

    public void Connect(PaymentConfiguration config)
    {
        _handler.StartConnect();
        ForEach(provider => provider.Connect(config));
    }

    /// <summary>
    /// True only if no registered provider is disconnected. With none registered the loop is
    /// skipped and the result is true.
    /// </summary>
    public bool IsConnected()
    {
        foreach (var (provider, _) in _providers.Values)
        {
            if (!provider.IsConnected())
                return false;
        }

        return true;
    }

    public void ConfigureErrorReporter(IErrorReporter errorReporter) => ErrorReporterJavaProxy.Register(
        errorReporter ?? throw new ArgumentNullException(
            nameof(errorReporter), "Reporter must not be null. If you don't want to use error reporting, do not configure it."));

    /// <summary>
    /// Takes the id from the provider registered first, and throws if there is none.
    /// </summary>
    public string CreateSessionTrackingId() => _providers.Values.First().Provider.CreateSessionTrackingId();

    public void RequestProducts(Dictionary<PaymentProviderTag, List<string>>? productIds)
    {
        if (productIds is not { Count: > 0 })
        {
            var error = new PaymentError(PaymentErrorCode.PaymentProductRequestError, "Products list cannot be null or empty!");
            // Each receiver reports the failure, so the handler's count becomes complete and the
            // game gets a single error.
            foreach (var (_, receiver) in _providers.Values)
                receiver.Answer(PaymentCallback.ProductRequestFailed, error);
            return;
        }

        // The handler waits for as many answers as there are providers, so the map needs an entry
        // for each registered one. A tag that isn't registered throws.
        _handler.StartRequestProducts();
        // The loop uses a copy, because the caller may clear the map when a provider answers at once.
        foreach (var (tag, ids) in productIds.ToList())
            _providers[tag].Provider.RequestProducts(ids);
    }

    public void RequestPendingPurchases(bool autoResolve, bool resolveExternalRewards)
    {
        // The handler needs autoResolve before the first answer, because it decides who reports
        // the end of the pending purchases.
        _handler.StartRequestPendingPurchases(autoResolve);
        ForEach(provider => provider.RequestPendingPurchases(autoResolve, resolveExternalRewards));
    }

    /// <summary>
    /// For an invalid purchase the failure has already been answered and null comes back, so the
    /// provider isn't called.
    /// </summary>
    public void Purchase(PaymentPurchase purchase, PaymentProduct? productToReplace = null) =>
        ProviderOfValid(purchase, PaymentCallback.PurchaseFailed)?.Purchase(purchase, productToReplace);

    public void Consume(PaymentPurchase purchase) => ProviderOfValid(purchase, PaymentCallback.ConsumeFailed)?.Consume(purchase);

    public void ContinuePendingPurchases() => ForEach(provider => provider.ContinuePendingPurchases());

    public void RestoreCompletedPurchases() => ForEach(provider => provider.RestoreCompletedPurchases());

    public void Disconnect() => ForEach(provider => provider.Disconnect());

    public void SetProviderLocale(string locale) => ForEach(provider => provider.SetLocale(locale));

    public void ForceNativeError() => ForEach(provider => provider.ForceNativeError());

    private static string ListenerPath(PaymentProviderTag tag) => $"{NativeListener.Root}/Payment{tag}";

    /// <summary>
    /// Returns the provider of a purchase. An invalid purchase fails in the name of its provider, or of the first one if it has no product.
    /// </summary>
    private IProviderWrapper? ProviderOfValid(PaymentPurchase purchase, string failure)
    {
        var (provider, receiver) = purchase.Product is { } product ? _providers[product.ProviderTag] : _providers.Values.First();
        if (purchase.IsValid)
            return provider;

        var error = new PaymentError(PaymentErrorCode.PaymentProductInvalidError, "The purchase has some invalid parameters.");
        // The caller chooses the failure name, so that the game hears OnPurchaseFailed or
        // OnConsumeFailed to match the operation.
        receiver.Answer(failure, new PaymentPurchaseError(purchase, error));
        return null;
    }

    /// <summary>
    /// The operation must not register or unregister providers, also not from a game callback that
    /// runs within it, because the collection is being enumerated.
    /// </summary>
    private void ForEach(Action<IProviderWrapper> operation)
    {
        foreach (var (provider, _) in _providers.Values)
            operation(provider);
    }
}
