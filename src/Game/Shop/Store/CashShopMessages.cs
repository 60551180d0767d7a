namespace Pallmere.Game.Shop;

public enum ErrorType
{
    Error = 0,
    Warning = 1,
}

public readonly record struct PaymentShopInitializedEvent : IMessage;

public readonly record struct CashShopConnectedEvent : IMessage;

public readonly record struct CashShopDisconnectedEvent : IMessage;

public readonly record struct CashShopOpenedEvent : IMessage;

public readonly record struct CashShopOpenSessionTrackingIdCreatedEvent(string SessionTrackingId) : IMessage;

public readonly record struct CashShopClosedEvent : IMessage;

/// <summary>Published when the offers were loaded again while the shop is open.</summary>
/// <param name="HasNewOffers">Whether they differ from those before. After a purchase they are usually the same.</param>
public readonly record struct CashShopNeedUpdateEvent(bool HasNewOffers) : IMessage;

/// <summary>Published when prices have arrived or an offer was activated.</summary>
public readonly record struct CashShopPaymentProductsUpdatedEvent : IMessage;

public readonly record struct CashShopProductsDeactivatedEvent : IMessage;

public readonly record struct CashShopBuyAttemptEvent(string OfferName) : IMessage;

/// <summary>Published when the store has completed a purchase. The goods follow later, when the server grants them.</summary>
public readonly record struct CashShopPurchaseCompleteEvent(string OfferId) : IMessage
{
    /// <summary>Used as the id if the offer ended before the store had finished. Only the server still knows what was paid for.</summary>
    public const string EndedOffer = "";
}

public readonly record struct CashShopPurchaseCancelledEvent(long PaymentSessionId) : IMessage;

/// <summary>Published when the store will complete the payment during a later visit.</summary>
public readonly record struct CashShopPurchasePendingEvent : IMessage;

public readonly record struct CashShopPurchaseErrorEvent(
    long PaymentSessionId, ErrorType ErrorType, PaymentErrorCode ErrorCode, string Message)
    : IMessage;

/// <summary>Published when something fails outside a purchase.</summary>
public readonly record struct PaymentLibraryErrorEvent(ErrorType ErrorType, PaymentErrorCode ErrorCode, string Message) : IMessage;

public readonly record struct CashShopIsWaitingForZoneConfirmationChanged : IMessage;

public readonly record struct CashShopPurchaseZoneConfirmationTimeout : IMessage;
