namespace Pallmere.Game.Shop;

/// <summary>Keeps the offers of the shop up to date with the server.</summary>
public interface IShopOfferSyncService : IBaseService;

/// <summary>Requests the offers. It is ignored while they are already being loaded.</summary>
/// <param name="IsBlockingShopUiUntilResponse">Whether the shop stays closed until the offers have arrived.</param>
public readonly record struct RequestShopOffersAction(bool IsBlockingShopUiUntilResponse) : IMessage;

public readonly record struct ShopReceivedBackendOffers : IMessage;

public sealed class ShopOffersChangedPush;
