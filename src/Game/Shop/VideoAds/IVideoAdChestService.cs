namespace Pallmere.Game.Shop;

/// <summary>Offers a chest that is opened by watching a video.</summary>
public interface IVideoAdChestService : IBaseService;
