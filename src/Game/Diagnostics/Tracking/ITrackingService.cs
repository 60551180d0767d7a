namespace Pallmere.Game.Diagnostics;

/// <summary>Turns what happens into tracking records.</summary>
public interface ITrackingService : IBaseService
{
    /// <summary>Sets up the managers and all listeners. Later calls do nothing.</summary>
    void InitializeMarketingTracking();

    void ShowAttPrompt();

    /// <summary>For each new simulation.</summary>
    void ReInitializeEventTracking();

    void TrackPurchase(double revenueValue, string revenueCurrency);

    void TrackAdImpression(MediationImpressionData? impressionData);

    void SetDeepLinkCallback(Action<DeepLink> callback);

    /// <returns>None while no host for such links is set.</returns>
    string? GenerateFriendReferralLink(string accountId, string market);
}
