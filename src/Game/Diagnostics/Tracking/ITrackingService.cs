namespace Pallmere.Game.Diagnostics;

/// <summary>Turns what happens into tracking records.</summary>
public interface ITrackingService : IBaseService
{
    void InitializeMarketingTracking();

    void ShowAttPrompt();

    /// <summary>For each new simulation.</summary>
    void ReInitializeEventTracking();

    void SetDeepLinkCallback(Action<DeepLink> callback);
}
