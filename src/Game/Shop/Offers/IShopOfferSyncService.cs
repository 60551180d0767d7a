namespace Pallmere.Game.Shop;

/// <summary>Keeps the shop's offers in step with the server.</summary>
public interface IShopOfferSyncService : IBaseService;

/// <summary>Dropped while a list is being fetched.</summary>
/// <param name="IsBlockingShopUiUntilResponse">No visit opens before the list has come.</param>
public readonly record struct RequestShopOffersAction(bool IsBlockingShopUiUntilResponse) : IMessage;

public readonly record struct ShopReceivedBackendOffers : IMessage;

public sealed class ShopOffersChangedPush;
