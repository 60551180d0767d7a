/*
 * Takes a purchase from the buy request to its outcome and keeps the offers active or inactive.
 * Buy checks the offer, remembers the current offers and hands a PaymentPurchase to the store,
 * which answers through the callbacks below. These publish the messages that move the selling
 * screen out of its buying state. Payments that complete later come in through
 * OnPendingPurchaseConsumeSuccess and are looked up in the current model, not among the remembered
 * offers.
 */
using System.Globalization;

namespace Pallmere.Game.Shop;

public sealed partial class ShopServiceWrapper
{
    [Install] public ITrackingService TrackingService = null!;

    /// <summary>
    /// The offers at the beginning of the purchase. New ones can arrive during it, and the offer that is being bought must still be found.
    /// </summary>
    private IReadOnlyList<ShopOffer>? _shopOffersWhenPaymentInitiated;

    public void Buy(ShopOffer? shopOffer)
    {
        // A second press is ignored without a message, so it can't replace the remembered offers
        // of the running purchase.
        if (IsBuying)
            return;
        // A null offer is refused here like one without a product. This test must stay before the
        // parsing, which reads the offer.
        if (!IsActive || shopOffer?.PaymentProduct == null
            || !Enum.TryParse<FeatureMainType>(shopOffer.FeatureMainType, ignoreCase: true, out var mainType))
        {
            Refuse(PaymentErrorCode.PaymentProductUnavailableError, "The offer can't be bought.");
            return;
        }

        _shopOffersWhenPaymentInitiated = _shopModel.ShopOffers;
        // Set before the store is called, so that the chart later asks about this payment even if
        // its outcome is never reported. It is cleared when the store reports that it processed
        // none.
        State.HasOpenPayments = true;
        MessageHub.Publish(new CashShopBuyAttemptEvent(shopOffer.OfferId));
        // False means that the store didn't take the purchase, so the refusal is reported from
        // here.
        if (!Store.Buy(CreatePurchase(shopOffer, mainType)))
            Refuse(PaymentErrorCode.PaymentStoreNotConnectedError, $"Nothing can be bought while the shop is {Store.CurrentState}.");

        void Refuse(PaymentErrorCode code, string reason)
        {
            // Uses session 0, because a refused purchase has no PaymentPurchase from the store to
            // read a session from.
            MessageHub.Publish(new CashShopPurchaseErrorEvent(0, ErrorType.Error, code, reason));
            ShowPopup(PaymentErrorKey, code);
        }
    }

    /// <summary>
    /// Updates the offers. Known prices are kept until the store has answered again, because an open screen may still sell them.
    /// </summary>
    public void UpdateShopOffers(List<ShopOffer> offers)
    {
        // This query is lazy and runs inside SequenceEqual, so the comparison must stay before
        // UpdateModel. Order counts, and inactive offers are left out: if A and B are known but A
        // is inactive, receiving A and B again counts as new.
        var known = _shopModel.ShopOffers.Where(static offer => offer.IsActive).Select(static offer => offer.Terms);
        _hasNewOffers = !known.SequenceEqual(offers.Select(static offer => offer.Terms));
        _shopModel.UpdateModel(offers);
        // Cached products give the new offers their prices before the next fetch. Without a
        // service there is nothing to attach.
        AttachProducts(_shopService?.CachedProducts ?? []);
    }

    public void ActivateShopOffer(string offerId, DateTime? expiryTime)
    {
        foreach (var offer in _shopModel.ShopOffers.Where(offer => offer.OfferId == offerId))
        {
            offer.IsActive = true;
            offer.ExpireAt = expiryTime;
        }

        MessageHub.Publish(new CashShopPaymentProductsUpdatedEvent());
    }

    public void DeactivateShopOffer(string offerId) => Deactivate(offer => offer.OfferId == offerId);

    /// <summary>
    /// A null group must match nothing, or it would switch off all offers that have no group.
    /// </summary>
    public void DeactivateShopOffers(string? purchaseGroup) =>
        Deactivate(offer => purchaseGroup != null && offer.PurchaseGroup == purchaseGroup);

    /// <summary>
    /// Replaces the wrapper's model, so later lookups and purchases use the mocked offers.
    /// </summary>
    public ShopModel CreateMockedShopModel()
    {
        _shopModel = new ShopModel();
        _shopModel.UpdateModel(MockedShopOffersForOfficeBeta.Get());
        return _shopModel;
    }

    void IShopCallbacks.OnBuySuccess(PaymentPurchase successfulPurchase)
    {
        Breadcrumb("OnBuySuccess");
        var product = successfulPurchase.Product!;
        // Without remembered offers, the current ones are searched.
        var offers = _shopOffersWhenPaymentInitiated ?? _shopModel.ShopOffers;
        // The price is tracked in whole units, so 499 cents become 4.99.
        TrackingService.TrackPurchase(product.PriceInCents / 100d, product.CurrencyCode ?? "");
        if (offers.FirstOrDefault(offer => offer.ProductId == successfulPurchase.ProductIdentifier) is { } bought)
        {
            OnSuccessfulPurchase(bought, closeShopView: true);
            _shopOffersWhenPaymentInitiated = null;
            return;
        }

        var available = string.Concat(offers.Select(offer => offer.ProductId + "\n"));
        CompleteWithoutOffer($"Could not found product with id {successfulPurchase.ProductIdentifier}. Available products: {available}");
        // Without the offer, the screen that sold it can't recognise its own purchase, so it is told that the goods come later.
        MessageHub.Publish(new CashShopPurchasePendingEvent());
    }

    void IShopCallbacks.OnBuyCancelled(PaymentPurchase cancelledPurchase)
    {
        MessageHub.Publish(new CashShopPurchaseCancelledEvent(cancelledPurchase.Session.SessionId));
        _shopOffersWhenPaymentInitiated = null;
    }

    /// <summary>
    /// The error is published before the popup opens, so the selling screen can give up first.
    /// Passing the purchase on makes error codes without a text of their own show the "declined"
    /// notice.
    /// </summary>
    void IShopCallbacks.OnBuyFailed(PaymentError error, PaymentPurchase failedPurchase)
    {
        MessageHub.Publish(
            new CashShopPurchaseErrorEvent(failedPurchase.Session.SessionId, ErrorType.Error, error.ErrorCode, error.Message));
        _shopOffersWhenPaymentInitiated = null;
        HandlePaymentError(error, failedPurchase);
    }

    void IShopCallbacks.OnPurchasePending(PaymentPurchase pendingPurchase)
    {
        MessageHub.Publish(new CashShopPurchasePendingEvent());
        // Must be set before the popup opens, because its question counts a cleared flag as
        // settled.
        State.HasOpenPayments = true;
        var hasCompleted = WatchForLatePayment();
        ShowPopup(
            NotOwnedKey, PaymentErrorCode.PaymentProviderPendingPurchaseError,
            isSettled: () => hasCompleted() || !State.HasOpenPayments);
    }

    void IShopCallbacksExtended.OnPendingPurchaseConsumeSuccess(PaymentPurchase purchase)
    {
        Breadcrumb($"Pending purchase success: {purchase.ProductIdentifier}");
        // Counted before the checks below, so an open notice learns of the payment even if its
        // product or offer is unknown.
        State.PaymentsCompletedLater++;
        if (string.IsNullOrEmpty(purchase.Product?.ProductIdentifier))
        {
            CrashtrackingLogService.LogNonFatalException(
                $"Received an empty successful pending purchase, this will be silently ignored.\n{purchase}");
        }
        else if (_shopModel.GetShopOfferByProductId(purchase.ProductIdentifier) is { } offer)
        {
            // A late payment closes the shop only if its own offer fills it and no other purchase
            // is running. Otherwise the player's visit goes on.
            OnSuccessfulPurchase(offer, closeShopView: !IsBuying && FillsShop(offer));
        }
        else
        {
            CompleteWithoutOffer($"Couldn't find shop offer data for pending purchased product {purchase.ProductIdentifier}.");
        }
    }

    void IShopCallbacksExtended.OnPendingPurchaseConsumeFailed(PaymentError error) => OnPaymentLibraryError(error);

    private static PaymentPurchase CreatePurchase(ShopOffer offer, FeatureMainType mainType)
    {
        // The bonus is the premium above the original amount: 1200 against 1000 gives 200. Without
        // a bonus offer both values are null and the result is 0. The end is converted to UTC
        // first, because the "s" format carries no zone and the "Z" is added by hand.
        var bonus = offer.IsPayBonus() ? offer : null;
        return new PaymentPurchase
        {
            Product = offer.PaymentProduct, Signature = offer.Signature, FeatureMainType = mainType, FeatureSubType = offer.FeatureSubType,
            PremiumAmount = offer.OriginalPremium, DeveloperPayload = offer.Payload is "" ? null : offer.Payload, CrmTrackingId = "",
            Locale = LocalizationService.Instance.CurrentLanguage.ToString(),
            OneTimeBonusApplicable = bonus != null,
            BonusPremiumAmount = bonus?.Premium - bonus?.OriginalPremium ?? 0,
            BonusExpiresAt = bonus?.ExpireAt is { } end ? end.ToUniversalTime().ToString("s", CultureInfo.InvariantCulture) + "Z" : null,
        };
    }

    /// <summary>Whether a limited offer fills the shop. The thanks for it can't come before it closes.</summary>
    private bool FillsShop(ShopOffer offer) => UiService.GetOpenScreens().OfType<CashShopView>()
        .Any(shop => shop.IsFullScreen && shop.FullScreenOfferView.FullScreenOfferCard.ShopOffer == offer);

    /// <summary>
    /// Publishes the completion before closing anything, so that the selling screen can still
    /// recognise its purchase.
    /// </summary>
    private void OnSuccessfulPurchase(ShopOffer offer, bool closeShopView)
    {
        MessageHub.Publish(new CashShopPurchaseCompleteEvent(offer.OfferId));
        if (closeShopView)
        {
            // An open shop view is closed by a command to the HUD. Without one, only the visit to
            // the store has to end.
            if (UiService.IsUiCurrentlyOpen(CashShopView))
                MessageHub.Publish(new UiHudStateEvents.CloseUiCommand(CashShopView));
            else
                CloseShop();
            UiService.CloseUi(CashShopDetailView);
        }

        // The 1 stands for this purchase, which the count doesn't include yet. With a limit of 3,
        // an offer bought twice before is now used up, and one bought once stays. Offers of the
        // same group go with it.
        if (offer.TimesPurchased + 1 >= offer.PurchaseLimit)
            Deactivate(other => other == offer || offer.PurchaseGroup != null && other.PurchaseGroup == offer.PurchaseGroup);
    }

    /// <summary>Completes a purchase whose offer isn't known any more. It has been paid for, and the server knows the goods.</summary>
    private void CompleteWithoutOffer(string warning)
    {
        CoreLogger.Warning(PallmereClientLoggerCategory.PallmereClient_Payment, warning);
        MessageHub.Publish(new CashShopPurchaseCompleteEvent(CashShopPurchaseCompleteEvent.EndedOffer));
    }

    /// <summary>
    /// Offers are only marked and stay in the model, so a late payment can still find them. The
    /// message is sent even if none matched.
    /// </summary>
    private void Deactivate(Func<ShopOffer, bool> matches)
    {
        foreach (var offer in _shopModel.ShopOffers.Where(matches))
            offer.IsActive = false;
        MessageHub.Publish(new CashShopProductsDeactivatedEvent());
    }
}
