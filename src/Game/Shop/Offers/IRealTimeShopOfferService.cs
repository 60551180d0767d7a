namespace Pallmere.Game.Shop;

/// <summary>Asks for offers at the moments that call for one.</summary>
public interface IRealTimeShopOfferService : IBaseService;
