namespace Pallmere.Game.Shop;

/// <summary>Brings purchases into the zone.</summary>
public interface IShopZoneService : IBaseService;
