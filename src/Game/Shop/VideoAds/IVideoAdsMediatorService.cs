namespace Pallmere.Game.Shop;

/// <summary>The game's side of the video provider.</summary>
public interface IVideoAdsMediatorService : IBaseService;
