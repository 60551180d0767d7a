namespace Pallmere.Game.Shop;

/// <summary>The device's provider of videos with rewards. It never answers during a call.</summary>
public interface IAdMediation
{
    /// <summary>The name and version of the provider, for the log.</summary>
    string Title { get; }

    string AdvertiserId { get; }

    bool IsRewardedVideoAvailable { get; }

    IAdMediationListener? Listener { get; set; }

    void Initialize(AdMediationSettings settings);

    void LoadRewardedVideo();

    void ShowRewardedVideo(string placementName);

    /// <summary>Sets the parameters and replaces earlier ones.</summary>
    void SetServerParameters(IReadOnlyDictionary<string, string> parameters);

    void OnApplicationPause(bool isPaused);
}

public sealed record AdMediationSettings(
    string AppKey, string UserId, bool HasConsent, IReadOnlyDictionary<string, string> MetaData, bool TracksNetworkState,
    bool LoadsManually);

public interface IAdMediationListener
{
    void OnAvailable(string adNetwork);

    void OnUnavailable();

    void OnReady();

    void OnOpened(string? adNetwork);

    /// <summary>Called with data about an advertisement. This is the only call that can come from another thread.</summary>
    void OnImpressionDataReady(MediationImpressionData impression);

    void OnRewarded(string placementName);

    void OnClosed();

    /// <summary>Called when a video couldn't be loaded or shown.</summary>
    void OnFailed(int errorCode, string error);
}
