namespace Pallmere.Game.Shop;

/// <summary>Decides when a sale is shown.</summary>
public interface IShopSalePopupService : IBaseService;
