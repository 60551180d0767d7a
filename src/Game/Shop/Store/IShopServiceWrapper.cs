namespace Pallmere.Game.Shop;

/// <summary>The game's side of the store.</summary>
public interface IShopServiceWrapper : IBaseService;
