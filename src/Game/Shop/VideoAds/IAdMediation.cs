namespace Pallmere.Game.Shop;

/// <summary>The device's provider of rewarded videos. It never answers inside a call.</summary>
public interface IAdMediation
{
    /// <summary>With its version, for logs.</summary>
    string Title { get; }

    string AdvertiserId { get; }

    bool IsRewardedVideoAvailable { get; }

    IAdMediationListener? Listener { get; set; }

    void Initialize(AdMediationSettings settings);

    void LoadRewardedVideo();

    void ShowRewardedVideo(string placementName);

    /// <summary>Takes the place of those set before.</summary>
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

    /// <summary>The only call that may come from another thread.</summary>
    void OnImpressionDataReady(MediationImpressionData impression);

    void OnRewarded(string placementName);

    void OnClosed();

    /// <summary>Loading or showing.</summary>
    void OnFailed(int errorCode, string error);
}
