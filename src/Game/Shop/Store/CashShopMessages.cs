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

/// <summary>Other offers have come while the shop is open.</summary>
public readonly record struct CashShopNeedUpdateEvent : IMessage;

/// <summary>Prices have come, or an offer was activated.</summary>
public readonly record struct CashShopPaymentProductsUpdatedEvent : IMessage;

public readonly record struct CashShopProductsDeactivatedEvent : IMessage;

public readonly record struct CashShopBuyAttemptEvent(string OfferName) : IMessage;

/// <summary>The store is done. The goods come later, with the server's grant.</summary>
public readonly record struct CashShopPurchaseCompleteEvent(string OfferId) : IMessage
{
    /// <summary>Stands for an offer that has ended before the store was done. Only the server still knows what was paid for.</summary>
    public const string EndedOffer = "";
}

public readonly record struct CashShopPurchaseCancelledEvent(long PaymentSessionId) : IMessage;

/// <summary>The store will finish the payment at a later visit.</summary>
public readonly record struct CashShopPurchasePendingEvent : IMessage;

public readonly record struct CashShopPurchaseErrorEvent(
    long PaymentSessionId, ErrorType ErrorType, PaymentErrorCode ErrorCode, string Message)
    : IMessage;

/// <summary>A failure outside a purchase.</summary>
public readonly record struct PaymentLibraryErrorEvent(ErrorType ErrorType, PaymentErrorCode ErrorCode, string Message) : IMessage;

public readonly record struct CashShopIsWaitingForZoneConfirmationChanged : IMessage;

public readonly record struct CashShopPurchaseZoneConfirmationTimeout : IMessage;
