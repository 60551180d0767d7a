namespace Pallmere.Game.Shop;

/// <summary>The game's side of the video provider. All that the provider reports becomes a message.</summary>
public interface IVideoAdsMediatorService : IBaseService
{
    bool IsRewardedVideoAdAvailable { get; }

    string? GetAdvertiserId();

    /// <summary>The provider hands them to the game's server when it confirms the next video.</summary>
    void SetServerParameters(IReadOnlyDictionary<string, string> parameters);

    void LoadVideoAd();

    bool IsInitialized();
}
