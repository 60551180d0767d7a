namespace Pallmere.Game.Shop;

/// <summary>Offers the chest that a video opens.</summary>
public interface IVideoAdChestService : IBaseService;
