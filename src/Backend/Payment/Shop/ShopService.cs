/*
 * Runs the shop as a state machine over the payment library. Public methods store their arguments
 * in fields and fire a trigger, and the action of the state then reached reads those fields and
 * calls the library. Answers come back through IPaymentGameCallbacks and fire the next trigger.
 * Product ids and the number of pending purchases are kept until they are reported to the game.
 * Initialize must come before Connect, and a visit or a purchase needs a connection.
 */
using Pallmere.Shared.Utils;

namespace Pallmere.Backend.Payment;

/// <inheritdoc cref="IShopService"/>
public sealed partial class ShopService : IShopService, IPaymentGameCallbacks
{
    private const float DisconnectionCheckSeconds = 1;

    private readonly IPaymentService _payment;
    private readonly ICoroutineService _routines;
    private readonly ShopStateMachine _machine;
    /// <summary>
    /// Ids whose products haven't been reported yet. Whether any are left decides if the next step
    /// fetches products, and ReportProducts empties it.
    /// </summary>
    private readonly Dictionary<PaymentProviderTag, List<string>> _requestingProductsIds = [];
    private List<PaymentProduct> _productsAvailable = [];
    private ICoreNetworkHttp? _http;
    private PaymentConfiguration _configuration = new();
    /// <summary>
    /// Set by Buy before its trigger fires, so it isn't null while a purchase runs.
    /// </summary>
    private PaymentPurchase? _purchase;
    private string? _productIdToBeReplaced;
    /// <summary>
    /// The number of pending purchases found but not yet reported. Zero means there is nothing to
    /// tell.
    /// </summary>
    private int _pendingPurchases;
    /// <summary>
    /// Set when the game closes the shop while it is opening or buying. StateActionShopOpened then
    /// carries out the closing.
    /// </summary>
    private bool _closesOnArrival;
    private Routine? _disconnectionCheck;

    public ShopService(IPaymentService paymentService, ICoroutineService coroutineService, bool shouldResolveExternalProducts)
    {
        _payment = paymentService;
        _routines = coroutineService;
        ShouldResolveExternalProducts = shouldResolveExternalProducts;
        // The actions read the fields only when they run, so a method must set its fields before
        // it fires. StartInstantBuy first has pending purchases resolved, and only
        // ContinueInstantBuy hands over the new one.
        var entries = new Dictionary<ShopStates, Action>
        {
            [ShopStates.Initializing] = () => _payment.Initialize(this, _http),
            [ShopStates.Initialized] = StateActionInitialized,
            [ShopStates.Connecting] = () => _payment.Connect(_configuration),
            [ShopStates.Connected] = StateActionConnected,
            [ShopStates.Disconnecting] = StateActionDisconnect,
            [ShopStates.Disconnected] = () => Callbacks?.OnDisconnected(),
            [ShopStates.RequestingProducts] = StateActionRequestProducts,
            [ShopStates.ResolvingPending] = StateActionResolvePending,
            [ShopStates.Opening] = () => WaitFor(RequestProductsOrPendingPurchases),
            [ShopStates.Opened] = StateActionShopOpened,
            [ShopStates.Buying] = () => WaitFor(HandOverPurchase),
            [ShopStates.StartInstantBuy] = () => WaitFor(() => Fire(ShopTriggers.ResolvePending)),
            [ShopStates.ContinueInstantBuy] = HandOverPurchase,
        };
        // The listener is looked up at each call, so a later change of Callbacks takes effect here
        // too.
        _machine = new ShopStateMachine(entries, () => Callbacks?.HidePaymentWaitingScreen(), StateActionTransitionFailed);
    }

    public ShopStates CurrentState => _machine.CurrentState;

    /// <summary>
    /// This and the next two properties compare by the order of ShopStates, so moving a value in
    /// that enum changes their results.
    /// </summary>
    public bool IsInitialized => ApiState > ShopStates.Initializing;

    public bool IsConnected => ApiState > ShopStates.Connecting;

    public bool IsOpened => ApiState > ShopStates.Opening;

    public bool IsRequestingProducts => CurrentState == ShopStates.RequestingProducts;

    public bool IsResolvingPendingPurchases => CurrentState == ShopStates.ResolvingPending;

    /// <summary>
    /// Setting this to null also ends the watch on the connection.
    /// </summary>
    public IShopCallbacks? Callbacks { private get; set; }

    public bool ShouldResolveExternalProducts { get; set; }

    public IReadOnlyList<PaymentProduct> CachedProducts => _productsAvailable;

    /// <summary>
    /// The step that the shop is working on. While CurrentState is RequestingProducts or
    /// ResolvingPending, this still names the step that needs the answer, such as Connecting or
    /// Opening.
    /// </summary>
    private ShopStates ApiState => _machine.CurrentApiState;

    /// <summary>
    /// Only in these states may products or pending purchases be requested on their own, because no
    /// step is waiting for the same kind of answer.
    /// </summary>
    private bool IsAtRest => ApiState is ShopStates.Connected or ShopStates.Opened;

    public void RegisterProvider(IProviderWrapper providerWrapper) => _payment.RegisterProvider(providerWrapper);

    public void UnregisterProvider(IProviderWrapper providerWrapper) => _payment.UnregisterProvider(providerWrapper);

    public List<PaymentProviderTag> GetRegisteredProviders() => _payment.GetRegisteredProviders();

    public string CreateSessionTrackingId() => _payment.CreateSessionTrackingId();

    public void RestoreCompletedPurchases() => _payment.RestoreCompletedPurchases();

    public void SetProviderLocale(string locale) => _payment.SetProviderLocale(locale);

    public void Initialize(IShopCallbacks callbacks, ICoreNetworkHttp? coreNetworkHttp)
    {
        Callbacks = callbacks;
        _http = coreNetworkHttp;
        Fire(ShopTriggers.Initialize);
    }

    public void Connect(PaymentConfiguration config, Dictionary<PaymentProviderTag, List<string>>? productIds = null)
    {
        _configuration = config;
        Remember(productIds);
        Fire(ShopTriggers.Connect);
    }

    public void Disconnect() => Fire(ShopTriggers.Disconnect);

    public bool UpdateAvailableProductIdList(Dictionary<PaymentProviderTag, List<string>> productIds)
    {
        // Outside a state of rest nothing is stored or requested, so the ids of a running step
        // survive.
        if (!IsAtRest)
        {
            StateActionTransitionFailed(ShopTriggers.RequestProducts);
            return false;
        }

        Remember(productIds);
        // Calls the action directly instead of firing a trigger. The state stays at rest, and the
        // answer is only reported.
        StateActionRequestProducts();
        return true;
    }

    public void ResolvePendingPurchases()
    {
        if (IsAtRest)
            StateActionResolvePending();
        else
            StateActionTransitionFailed(ShopTriggers.ResolvePending);
    }

    public void ResolvePendingPurchasesWithExternals()
    {
        (var before, ShouldResolveExternalProducts) = (ShouldResolveExternalProducts, true);
        // The flag is read during this call, so it can be put back at once. When the shop is busy,
        // nothing is requested and the flag is put back as well.
        ResolvePendingPurchases();
        ShouldResolveExternalProducts = before;
    }

    public void OpenShop(Dictionary<PaymentProviderTag, List<string>>? productIds = null)
    {
        Remember(productIds);
        // A close request left from an earlier visit must not close this one.
        _closesOnArrival = false;
        Fire(ShopTriggers.Open);
    }

    public void CloseShop()
    {
        // Closing during a purchase, for example, only sets the flag. When the shop is back in
        // Opened, this method is called again, clears the flag and fires Close.
        _closesOnArrival = ApiState is ShopStates.Opening or ShopStates.Buying;
        if (!_closesOnArrival)
            Fire(ShopTriggers.Close);
    }

    public bool Buy(PaymentPurchase buyData, string? subscriptionProductIdBeingReplaced = null)
    {
        // With a connection but no visit, the purchase runs as an instant one. In other states the
        // ordinary trigger is tried.
        var trigger = ApiState == ShopStates.Connected ? ShopTriggers.InstantBuy : ShopTriggers.Buy;
        // Asked before firing, because firing changes the state. A refused call must not overwrite
        // the purchase that is running.
        var isTaken = _machine.Takes(trigger);
        if (isTaken)
        {
            _purchase = buyData;
            _productIdToBeReplaced = subscriptionProductIdBeingReplaced;
        }

        // Also fired when it was refused, so that the machine can treat it as an invalid
        // transition.
        Fire(trigger);
        return isTaken;
    }

    private void Fire(ShopTriggers trigger) => _machine.Fire(trigger);

    /// <summary>Remembers the ids of the products. Without any, it keeps those of an earlier request that was never answered.</summary>
    private void Remember(Dictionary<PaymentProviderTag, List<string>>? productIds)
    {
        if (productIds == null)
            return;
        // An empty dictionary therefore cancels waiting ids, while null keeps them. The lists are
        // copied, so later changes by the caller have no effect.
        _requestingProductsIds.Clear();
        foreach (var (tag, ids) in productIds)
            _requestingProductsIds[tag] = [.. ids];
    }

    private void WaitFor(Action request)
    {
        // The screen comes first, because the request may be answered during the call and hide it
        // again.
        Callbacks?.ShowPaymentWaitingScreen();
        request();
    }

    /// <summary>
    /// With ids for one store waiting, products are fetched first. With none, the shop goes
    /// straight to pending purchases.
    /// </summary>
    private void RequestProductsOrPendingPurchases() =>
        Fire(_requestingProductsIds.Count > 0 ? ShopTriggers.RequestProducts : ShopTriggers.ResolvePending);

    /// <summary>
    /// The replaced subscription is passed as a product with nothing but its id. A null or empty id
    /// means that nothing is replaced.
    /// </summary>
    private void HandOverPurchase() => _payment.Purchase(
        _purchase!, string.IsNullOrEmpty(_productIdToBeReplaced)
            ? null
            : new PaymentProduct { ProductIdentifier = _productIdToBeReplaced });

    private void StateActionInitialized()
    {
        // Coming back to this state from a later one isn't a new initialization, so the game isn't
        // told again.
        if (_machine.PreviousApiState == ShopStates.Initializing)
            Callbacks?.OnInitialized();
    }

    private void StateActionConnected()
    {
        // Coming back from a visit or an instant purchase only hides the waiting screen. The
        // connection is announced just when it is new.
        if (_machine.PreviousApiState is not (ShopStates.Disconnected or ShopStates.Connecting))
        {
            Callbacks?.HidePaymentWaitingScreen();
        }
        else if (Callbacks is { } callbacks)
        {
            // Products and pending purchases are reported before OnConnected, so the game already
            // has them when it hears of the connection.
            ReportFindings(callbacks);
            callbacks.OnConnected();
            // A watch that is still running serves the new connection too, so there are never two
            // at once.
            if (_disconnectionCheck is null or { IsDone: true })
                _disconnectionCheck = _routines.StartCoroutine(CheckForDisconnection());
        }
    }

    private void StateActionDisconnect()
    {
        _payment.Disconnect();
        // Fired right after the call, without waiting for an answer from the library.
        Fire(ShopTriggers.Disconnected);
    }

    private void StateActionRequestProducts() => _payment.RequestProducts(_requestingProductsIds);

    private void StateActionResolvePending() => _payment.RequestPendingPurchases(autoResolve: true, ShouldResolveExternalProducts);

    private void StateActionShopOpened()
    {
        // The close request wins over the announcements, so the game isn't told of a visit that
        // ends at once.
        if (_closesOnArrival)
        {
            CloseShop();
            return;
        }

        // A finished purchase also leads back here. The visit was already announced then and needs
        // no new tracking id.
        if (_machine.PreviousApiState != ShopStates.Opening)
            return;
        var trackingId = _payment.CreateSessionTrackingId();
        if (Callbacks is not { } callbacks)
            return;
        callbacks.OnShopOpenSessionTrackingIdCreated(trackingId);
        ReportFindings(callbacks);
        callbacks.HidePaymentWaitingScreen();
        callbacks.OnShopOpened();
    }

    /// <summary>
    /// Called for triggers that the machine refuses and for requests made while the shop is busy.
    /// It only informs the game and changes no state.
    /// </summary>
    private void StateActionTransitionFailed(ShopTriggers trigger)
    {
        if (ApplicationHelper.IsDevelopmentBuild)
            Callbacks?.OnInvalidStateTransitionRequested(trigger, CurrentState);
    }

    /// <summary>
    /// Reports what a step left behind. Products already reported on arrival have emptied the ids
    /// and aren't sent twice.
    /// </summary>
    private void ReportFindings(IShopCallbacks callbacks)
    {
        if (_requestingProductsIds.Count > 0)
            ReportProducts(callbacks);
        if (_pendingPurchases > 0)
            ReportPendingPurchases(callbacks);
    }

    private void ReportProducts(IShopCallbacks callbacks)
    {
        // The list is cleared first, because the game may request more products during the call.
        _requestingProductsIds.Clear();
        callbacks.OnProductsFetched(_productsAvailable);
    }

    private void ReportPendingPurchases(IShopCallbacks callbacks)
    {
        callbacks.OnPendingPurchasesResolved(_pendingPurchases);
        // Without this, the next connection or visit would report the same purchases again.
        _pendingPurchases = 0;
    }

    /// <summary>
    /// Watches the connection. It also ends when there are no listeners, because the game may have dropped this shop. The next connection
    /// starts it again.
    /// </summary>
    private IEnumerator CheckForDisconnection()
    {
        // A lost connection counts only in Connected or Opened. If it breaks during a purchase,
        // the loop goes on until the shop is back in one of them.
        while (Callbacks != null && (_payment.IsConnected() || CurrentState is not (ShopStates.Connected or ShopStates.Opened)))
            yield return new WaitForSeconds(DisconnectionCheckSeconds);
        // Cleared before the trigger, because the game may connect again while it is told, and
        // that connection must be able to start a new watch.
        _disconnectionCheck = null;
        if (Callbacks != null)
            Fire(ShopTriggers.Disconnected);
    }
}
