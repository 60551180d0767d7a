namespace Pallmere.Backend.Payment;

/// <summary>The states of the shop. Their order matters, because the shop compares them to know whether it is connected or open.</summary>
public enum ShopStates
{
    NotInitialized = 0,
    Initializing = 1,
    Initialized = 2,
    Disconnecting = 3,
    Disconnected = 4,
    Connecting = 5,
    Connected = 6,
    Opening = 7,
    Opened = 8,
    Buying = 9,
    StartInstantBuy = 10,
    ContinueInstantBuy = 11,
    RequestingProducts = 12,
    ResolvingPending = 13,
}

public enum ShopTriggers
{
    Initialize = 0,
    InitializationSuccess = 1,
    InitializationFailed = 2,
    Connect = 3,
    ConnectionSuccess = 4,
    ConnectionFailed = 5,
    Disconnect = 6,
    Disconnected = 7,
    Open = 8,
    OpenSuccess = 9,
    OpenFailed = 10,
    Close = 11,
    Buy = 12,
    BuySuccess = 13,
    BuyFailedOrCancelled = 14,
    RequestProducts = 15,
    ResolvePending = 16,
    InstantBuy = 17,
    InstantBuySuccess = 18,
    InstantBuyFailedOrCancelled = 19,
}
