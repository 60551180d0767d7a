/*
 * Simulates a store by deciding each request from local state and the simulation settings, then
 * reporting the result through the callback receiver. Calls have to come in order: the receiver
 * must be set first, Connect is refused until Initialize has taken effect, and RequestProducts is
 * refused until Connect has. Refusals reach the game as failure answers and not as exceptions.
 * Both answers and state changes go through Later, which runs them as coroutines on the receiver,
 * so a caller that reads the state straight after a call still sees the old one.
 */
using static Pallmere.Backend.Payment.PaymentErrorCode;

namespace Pallmere.Backend.Payment;

/// <summary>
/// A store that takes no money. It invents its products and completes purchases with the staging backend. Like a real store, it never
/// answers before the call returns.
/// </summary>
public sealed partial class ProviderWrapperMock(
    MockPaymentSessionApi sessionApi, MockPurchaseCache cache, MockProviderSimulations simulations, PaymentSimulationPopup popup)
        : IProviderWrapper
{
    private const float VERY_SHORT_DELAY = 0.02f;
    private const float SHORT_DELAY = 0.1f;
    /// <summary>
    /// Despite its name this is the longest of the three delays, which are 0.02, 0.1 and 1 second.
    /// </summary>
    private const float SMALL_DELAY = 1;
    private const string NotConnected =
        "You cannot start this operation before calling init and setting a valid configuration. (Did you call Connect?)";

    private readonly MockPaymentSessionApi _sessionApi = sessionApi;
    private readonly MockPurchaseCache _cache = cache;
    private readonly MockProviderSimulations _simulations = simulations;
    private readonly PaymentSimulationPopup _popup = popup;
    private readonly List<PaymentProduct> _cachedProducts = [];
    /// <summary>
    /// Stays null until SetNativeCallbackReceiver is called, and until then Later drops what it is
    /// given.
    /// </summary>
    private NativeProviderCallbackReceiver? _nativeReceiver;
    private PaymentConfiguration _cachedConfig = new();
    private string? _paymentSessionTrackingId;
    private bool _isInitialized;
    private bool _isConnected;

    public PaymentProviderTag ProviderTag => PaymentProviderTag.Mock;

    public void SetNativeCallbackReceiver(NativeProviderCallbackReceiver receiver) => _nativeReceiver = receiver;

    /// <summary>
    /// Both flags must be true, so clearing the simulation's switch makes the store look
    /// disconnected without a call to Disconnect.
    /// </summary>
    public bool IsConnected() => _isConnected && _simulations.ShouldBeConnected;

    public void Initialize(string listenerObjectPath, ICoreNetworkHttp? network)
    {
        // The simulated failure only applies before the first success. A repeated call on an
        // initialized provider answers with success even when the option is set.
        if (!_isInitialized && Simulates(MockSimulationOptions.FailInitialization))
        {
            var error = new PaymentError(
                PaymentStoreUnavailableError,
                "Simulated Initialization Failure (via MockProviderSimulations.Settings.InitializationFailing)!");
            Answer(PaymentCallback.InitializationFailed, error, VERY_SHORT_DELAY);
            return;
        }

        // The flag is queued ahead of the answer with the same zero delay, because a game that
        // calls Connect from the success callback needs it set.
        Later(() => _isInitialized = true);
        Answer(PaymentCallback.InitializationSuccess);
    }

    public void Connect(PaymentConfiguration config)
    {
        if (RefusalOf(config) is { } error)
        {
            // A refusal for an invalid configuration keeps an existing connection, while one with
            // another code ends it. The operator can only clear the flag, so a refusal never
            // connects.
            _isConnected &= error.ErrorCode == PaymentConfigurationInvalidError;
            Answer(PaymentCallback.ConnectFailed, error);
            return;
        }

        Later(
            () =>
            {
                // The new configuration replaces the old one only when the delay ends, together
                // with the account and both connection flags. The answer is queued last, so the
                // game finds IsConnected true when it arrives.
                _cachedConfig = config;
                _cache.UseAccount(config.Account);
                _isConnected = true;
                _simulations.ShouldBeConnected = true;
                Answer(PaymentCallback.ConnectSuccess);
            },
            SHORT_DELAY);
    }

    public void Disconnect() => Later(() => _isConnected = false);

    public void RequestProducts(List<string>? productIds)
    {
        // The checks run in this order and the first match wins, so a disconnected store reports
        // the connection error even for an empty list. Past this point productIds is neither null
        // nor empty.
        PaymentError? error = !IsConnected() ? new(PaymentConfigurationInvalidError, NotConnected)
            : productIds is null or [] ? new(PaymentProductRequestError, "Cannot request products with empty productId list")
            : Simulates(MockSimulationOptions.FailRequestProducts) ? new(
                PaymentProductRequestError,
                "Simulated RequestProducts Failure (via MockProviderSimulations.Settings.RequestProductsFailing)!")
            : null;
        if (error != null)
        {
            Answer(PaymentCallback.ProductRequestFailed, error);
            return;
        }

        _cachedProducts.Clear();
        // Subscriptions are left out unless the configuration asks for them. If nothing else was
        // requested, the answer is still a success, with an empty list.
        _cachedProducts.AddRange(productIds!.Select(id => _simulations.PaymentProductFactoryMethod(id, _cachedConfig))
            .Where(product => !product.IsSubscription || _cachedConfig.ShouldRequestSubscriptions));
        Answer(PaymentCallback.ProductRequestSuccess, _cachedProducts, SMALL_DELAY);
    }

    /// <summary>
    /// Makes a new id on each call and remembers the last one. Before the first connection it comes
    /// from a default configuration.
    /// </summary>
    public string CreateSessionTrackingId() => _paymentSessionTrackingId = _cachedConfig.CreateSessionTrackingId();

    public void SetLocale(string locale) =>
        CoreLogger.Warning("[MockProvider] Localization is only implemented for pending purchases (English only).");

    private static IEnumerator Wait(float seconds, Action action)
    {
        // Yielding null waits for the next frame, so even a delay of 0 runs the action after the
        // caller has returned.
        yield return seconds > 0 ? new WaitForSeconds(seconds) : null;
        action();
    }

    /// <summary>
    /// Returns the first reason to refuse the configuration, or null if it is accepted.
    /// </summary>
    private PaymentError? RefusalOf(PaymentConfiguration config)
    {
        if (!_isInitialized)
            return new(PaymentStoreUnavailableError, "Provider not initialized");
        // An invalid configuration still passes if the store is connected and the configuration
        // equals the cached one.
        if (!config.IsValid && !(IsConnected() && config == _cachedConfig))
        {
            return new(
                PaymentConfigurationInvalidError,
                "The configuration has either NullOrEmpty World, GameName or Market, or it has an invalid PlayerId (< 0)");
        }

        if (config.Environment != PaymentEnvironment.Staging)
            return new(PaymentStoreUnavailableError, "The Mock Provider is only available on staging!");
        return !Simulates(MockSimulationOptions.FailConnection) ? null : new PaymentError
        {
            ErrorCode = PaymentStoreUnavailableError,
            StatusMessage = new StatusMessage
            {
                DeveloperMessage = "Simulated Connection Failure (via MockProviderSimulations.Settings.ConnectFailing)!",
                LocalizedMessage = "Failed to connect to the store. Are you logged into the Play Store? Is the Play Store enabled on your "
                    + "device and up-to-date? Do you have a valid payment method registered with Google?",
            },
        };
    }

    private bool Simulates(MockSimulationOptions option) => _simulations.Settings.HasFlag(option);

    /// <summary>
    /// The argument is turned into JSON when the delay ends and not when this is called, so later
    /// changes to the object show in the answer.
    /// </summary>
    private void Answer(string callback, object? argument = null, float delay = 0) =>
        Later(() => _nativeReceiver!.Answer(callback, argument), delay);

    /// <summary>
    /// Wraps the purchase together with the error, because the receiver rejects a purchase failure
    /// that lacks either of them.
    /// </summary>
    private void Fail(string callback, PaymentPurchase purchase, PaymentErrorCode code, string message) =>
        Answer(callback, new PaymentPurchaseError(purchase, new PaymentError(code, message)));

    /// <summary>Runs the action later on the listener object, so that nothing is answered after the object was destroyed.</summary>
    private void Later(Action action, float delay = 0)
    {
        if (_nativeReceiver.IsAlive())
            _nativeReceiver.StartRoutine(Wait(delay, action));
    }
}
