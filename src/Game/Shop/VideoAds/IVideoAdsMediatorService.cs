namespace Pallmere.Game.Shop;

/// <summary>Connects the game with the provider of videos. Everything that the provider reports is published as a message.</summary>
public interface IVideoAdsMediatorService : IBaseService
{
    bool IsRewardedVideoAdAvailable { get; }

    string? GetAdvertiserId();

    /// <summary>Sets the parameters that the provider sends to the game's server when it confirms the next video.</summary>
    void SetServerParameters(IReadOnlyDictionary<string, string> parameters);

    void LoadVideoAd();

    bool IsInitialized();
}
