/*
 * Gathers the answers of one round per kind of operation. A Start method empties the round, each
 * provider's result then arrives through the matching On method, and Collect reports once the
 * number of answers reaches the number of providers. Products and pending purchases are stored
 * beside the answers and handed over together at the end.
 */
namespace Pallmere.Backend.Payment;

/// <summary>Waits until every provider has answered an operation, and then tells the game once.</summary>
public sealed class ProviderCallbackHandler(Func<int> countProviders)
{
    /// <summary>
    /// In these four maps true means that the provider succeeded and false that it failed.
    /// </summary>
    private readonly Dictionary<PaymentProviderTag, bool> _initializeAnswers = [];
    private readonly Dictionary<PaymentProviderTag, bool> _connectAnswers = [];
    private readonly Dictionary<PaymentProviderTag, bool> _productAnswers = [];
    private readonly Dictionary<PaymentProviderTag, bool> _pendingAnswers = [];
    private readonly Dictionary<PaymentProviderTag, List<PaymentProduct>> _products = [];
    private readonly List<PaymentPurchase> _pendingPurchases = [];
    private bool _autoResolvePendingPurchases;
    /// <summary>
    /// Shared by all operations and never reset. It is only reported after a failure, which has set
    /// it by then.
    /// </summary>
    private PaymentError _latestError = new();

    /// <summary>
    /// Does nothing until the game's callbacks are set, so early answers need no null check.
    /// </summary>
    public IPaymentGameCallbacks GameCallbacks { get; set; } = new NoopPaymentGameCallbacks();

    public void StartInitialization() => _initializeAnswers.Clear();

    public void StartConnect() => _connectAnswers.Clear();

    public void StartRequestProducts()
    {
        _productAnswers.Clear();
        _products.Clear();
    }

    public void StartRequestPendingPurchases(bool autoResolve)
    {
        _autoResolvePendingPurchases = autoResolve;
        _pendingAnswers.Clear();
        _pendingPurchases.Clear();
    }

    public void OnInitialization(PaymentProviderTag tag, PaymentError? error) =>
        Collect(_initializeAnswers, tag, error, GameCallbacks.OnInitializationSuccess, GameCallbacks.OnInitializationFailed);

    public void OnConnect(PaymentProviderTag tag, PaymentError? error) =>
        Collect(_connectAnswers, tag, error, GameCallbacks.OnConnectSuccess, GameCallbacks.OnConnectFailed);

    public void OnProductRequest(PaymentProviderTag tag, List<PaymentProduct> products, PaymentError? error)
    {
        // Only the first answer of a provider in a round adds data, in line with TryAdd in
        // Collect.
        if (!_productAnswers.ContainsKey(tag))
            _products[tag] = products;
        Collect(_productAnswers, tag, error, () => GameCallbacks.OnProductRequestSuccess(_products), GameCallbacks.OnProductRequestFailed);
    }

    public void OnPendingPurchaseRequest(PaymentProviderTag tag, List<PaymentPurchase> purchases, PaymentError? error)
    {
        if (!_pendingAnswers.ContainsKey(tag))
            _pendingPurchases.AddRange(purchases);
        Collect(_pendingAnswers, tag, error, ReportPendingPurchases, GameCallbacks.OnPendingPurchaseRequestFailed);
    }

    public void OnContinuePendingPurchaseFinished()
    {
        // With automatic resolving the providers' own messages are dropped, because
        // ReportPendingPurchases sends a single one.
        if (!_autoResolvePendingPurchases)
            GameCallbacks.OnContinuePendingPurchaseFinished();
    }

    private void ReportPendingPurchases()
    {
        GameCallbacks.OnPendingPurchaseRequestSuccess(_pendingPurchases);
        if (_autoResolvePendingPurchases)
            GameCallbacks.OnContinuePendingPurchaseFinished();
        // The game was given this very list, so it has to copy the purchases if it needs them
        // after the callback.
        _pendingPurchases.Clear();
    }

    private void Collect(
        Dictionary<PaymentProviderTag, bool> answers, PaymentProviderTag tag, PaymentError? error, Action succeed,
        Action<PaymentError> fail)
    {
        answers.TryAdd(tag, error == null);
        _latestError = error ?? _latestError;
        if (answers.Count < countProviders())
            return;

        // One failure fails the whole round. With two providers, a failure from the first gives
        // count 1 and waits; a success from the second gives 2, and the first one's error is
        // reported.
        var hasFailed = answers.ContainsValue(false);
        // Emptied before the game is told, so that its callback can start the same operation
        // again.
        answers.Clear();
        if (hasFailed)
            fail(_latestError);
        else
            succeed();
    }
}
