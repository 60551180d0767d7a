namespace Pallmere.Game.Shop;

/// <summary>Plays videos for rewards.</summary>
public interface IVideoAdsService : IBaseService;
