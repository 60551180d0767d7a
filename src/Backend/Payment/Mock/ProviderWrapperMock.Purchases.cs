using static Pallmere.Backend.Payment.PaymentErrorCode;

namespace Pallmere.Backend.Payment;

// Buys and consumes. A purchase stays in the cache, and therefore pending, until the backend has been told of it and the game has consumed
// it.
public sealed partial class ProviderWrapperMock
{
    private static readonly StatusMessage PendingStatus = new()
    {
        Code = (int)PaymentProviderPendingPurchaseError,
        DeveloperMessage = "[MockProvider] Pending purchase.",
        LocalizedMessage = "[MockProvider] We have received your purchase request, but the payment process still needs to be completed. "
            + "This pending status usually means that your chosen payment method requires additional steps. Please contact your payment "
            + "provider if you need support. Once the payment is confirmed, switch back to the game to receive your product or reward.",
    };

    private readonly List<PaymentPurchase> _pendingPurchases = [];
    private PaymentPurchase? _currentPurchase;
    private bool _creatingSession;
    private bool _resolvingPendingPurchase;

    public void Purchase(PaymentPurchase purchase, PaymentProduct? productToReplace = null)
    {
        if (RefusalOf(purchase) is { } error)
        {
            Answer(PaymentCallback.PurchaseFailed, new PaymentPurchaseError(purchase, error));
            return;
        }

        _creatingSession = true;
        _sessionApi.CreateSession(purchase, _cachedConfig, _paymentSessionTrackingId ?? CreateSessionTrackingId(), Ask, Refuse);

        void Ask()
        {
            _creatingSession = false;
            _popup.ShowPopup(purchase.Product!, options =>
            {
                _simulations.Settings = options;
                ContinuePurchase(purchase);
            });
        }

        // The cache doesn't change, because its entry for this product is an earlier purchase that was paid.
        void Refuse(string reason)
        {
            _creatingSession = false;
            Fail(PaymentCallback.PurchaseFailed, purchase, PaymentWalletCreateSessionError, reason);
        }
    }

    public void Consume(PaymentPurchase purchase)
    {
        PaymentError? error = !IsConnected() ? new(PaymentStoreNotConnectedError, NotConnected)
            : !purchase.IsReceiptValid ? NotOwned("Invalid Receipt. Was this item ever purchased?")
            : _currentPurchase == null ? NotOwned("Cannot complete purchase once no current purchase found.")
            : !IsCached(purchase) || purchase.ProductIdentifier != _currentPurchase.ProductIdentifier
                ? NotOwned($"Cannot consume a purchase that was not started: {purchase}")
            : null;
        if (error == null)
            FinishPurchase(purchase);
        else
            Answer(PaymentCallback.ConsumeFailed, new PaymentPurchaseError(purchase, error));

        static PaymentError NotOwned(string message) => new(PaymentProviderItemNotOwnedError, message);
    }

    public void RequestPendingPurchases(bool autoResolve, bool resolveExternalRewards)
    {
        if (RefusalOfPendingRequest() is { } error)
        {
            Answer(PaymentCallback.RequestPendingPurchaseFailed, error);
            return;
        }

        var cached = _cache.PendingPurchases.Select(_cache.Get).OfType<PaymentPurchase>().ToList();
        cached.FindAll(purchase => !purchase.IsValid).ForEach(_cache.Remove);
        _pendingPurchases.Clear();
        _pendingPurchases.AddRange(cached.Where(purchase => purchase.IsValid));
        Answer(PaymentCallback.RequestPendingPurchaseSuccess, _pendingPurchases.ToList());
        if (autoResolve)
            ContinuePendingPurchases();
    }

    public void ContinuePendingPurchases()
    {
        _resolvingPendingPurchase = _pendingPurchases.Count > 0;
        if (!_resolvingPendingPurchase)
        {
            Answer(PaymentCallback.ContinuePendingPurchaseFinished);
            return;
        }

        var purchase = _pendingPurchases[0];
        _pendingPurchases.RemoveAt(0);
        if (purchase.Session is { IsValid: true, State: MockPaymentSessionApi.SESSION_STATUS_DONE })
            FinishPurchase(purchase);
        else
            _sessionApi.SendProviderReceipt(purchase, _cachedConfig, () => FinishPurchase(purchase), _ => ContinuePendingPurchases());
    }

    private static void GiveReceipt(PaymentPurchase purchase)
    {
        var token = MockPaymentSessionApi.NewToken();
        purchase.ProviderReceipt = new PaymentProviderReceipt("core-mock-receipt-" + purchase.ProductIdentifier, token, token);
    }

    private bool IsCached(PaymentPurchase purchase) =>
        _cachedProducts.Exists(product => product.ProductIdentifier == purchase.ProductIdentifier);

    private PaymentError? RefusalOf(PaymentPurchase purchase)
    {
        if (!IsConnected())
            return new(PaymentStoreNotConnectedError, NotConnected);
        if (_currentPurchase != null || _creatingSession || _resolvingPendingPurchase)
        {
            return new(
                PaymentPurchaseAlreadyInProgressError,
                $"You cannot start a new purchase since there is already another purchase (or pending purchase) in progress: {_currentPurchase}");
        }

        if (!IsCached(purchase))
            return new(PaymentProductNotCachedError, $"Product not cached. Have you requested this product yet?. Product: {purchase}");
        return !purchase.IsSubscription ? null : new PaymentError(
            PaymentProviderFeatureNotSupportedError,
            "A subscriptions product was requested to be bought but subscriptions as a feature is not available.");
    }

    private PaymentError? RefusalOfPendingRequest()
    {
        if (!IsConnected())
            return new(PaymentStoreNotConnectedError, NotConnected);
        if (_currentPurchase != null)
        {
            return new(
                PaymentPurchaseAlreadyInProgressError,
                "You cannot request pending purchases while another purchase is being processed. "
                + "No pending purchases should be resolved in this state.");
        }

        if (_resolvingPendingPurchase)
            return new(PaymentPendingPurchaseRequestInProgressError, "Cannot start a pending request with another in progress.");
        return !Simulates(MockSimulationOptions.FailRequestPending) ? null : new PaymentError(
            PaymentPendingPurchaseRequestInProgressError,
            "Simulated RequestPending Failure (via MockProviderSimulations.Settings.RequestPendingFailing)!");
    }

    private void ContinuePurchase(PaymentPurchase purchase)
    {
        if (_cache.Get(purchase.ProductIdentifier) != null)
        {
            FailSession(
                PaymentProviderItemAlreadyOwnedError,
                "Item already owned but not consumed! Is it maybe a pending purchase? Did you call request pending and continue pending?");
        }
        else if (Simulates(MockSimulationOptions.PurchaseAsPending))
        {
            Keep(purchase);
            purchase.StatusMessage = PendingStatus;
            Answer(PaymentCallback.PurchasePending, purchase);
        }
        else if (Simulates(MockSimulationOptions.FailPurchase))
        {
            FailSession(PaymentUnknownError, "Simulated Purchase Failure (via MockProviderSimulations.Settings.PurchaseFailing)!");
        }
        else if (Simulates(MockSimulationOptions.CancelPurchase))
        {
            _sessionApi.UpdateSession(purchase, MockPaymentSessionApi.SESSION_STATUS_CANCEL);
            Answer(PaymentCallback.PurchaseCancelled, purchase);
        }
        else
        {
            Pay(purchase);
        }

        void FailSession(PaymentErrorCode code, string message)
        {
            _sessionApi.UpdateSession(purchase, MockPaymentSessionApi.SESSION_STATUS_FAILED);
            Fail(PaymentCallback.PurchaseFailed, purchase, code, message);
        }
    }

    private void Keep(PaymentPurchase purchase)
    {
        _cache.Add(purchase);
        _cache.MarkPending(purchase);
        GiveReceipt(purchase);
    }

    private void Pay(PaymentPurchase purchase)
    {
        Keep(purchase);
        if (Simulates(MockSimulationOptions.FailRequestPending))
        {
            _pendingPurchases.Add(purchase);
            ContinuePendingPurchases();
            return;
        }

        _currentPurchase = purchase;
        _sessionApi.SendProviderReceipt(purchase, _cachedConfig, OnAccepted, OnRefused);

        void OnAccepted() => Answer(PaymentCallback.PurchaseSubmittedToWallet, purchase);

        void OnRefused(string reason)
        {
            _currentPurchase = null;
            Fail(PaymentCallback.PurchaseFailed, purchase, PaymentWalletReceiptValidationError, reason);
        }
    }

    private void FinishPurchase(PaymentPurchase purchase)
    {
        _currentPurchase = null;
        if (Simulates(MockSimulationOptions.FailConsume))
        {
            Fail(
                PaymentCallback.ConsumeFailed, purchase, PaymentProviderItemNotOwnedError,
                "Simulated Consume Failure (via MockProviderSimulations.Settings.ConsumeFailing)!");
        }
        else
        {
            _cache.Remove(purchase);
            Answer(PaymentCallback.ConsumeSuccess, purchase);
        }

        if (_resolvingPendingPurchase)
            Later(ContinuePendingPurchases);
    }
}
