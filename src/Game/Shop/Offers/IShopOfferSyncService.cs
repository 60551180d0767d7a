namespace Pallmere.Game.Shop;

/// <summary>Keeps the shop's offers in step with the server.</summary>
public interface IShopOfferSyncService : IBaseService;
