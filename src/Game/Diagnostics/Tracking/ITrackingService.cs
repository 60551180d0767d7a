namespace Pallmere.Game.Diagnostics;

/// <summary>Creates tracking records for what happens in the game.</summary>
public interface ITrackingService : IBaseService
{
    /// <summary>Creates the marketing managers and adds all listeners. Further calls do nothing.</summary>
    void InitializeMarketingTracking();

    void ShowAttPrompt();

    /// <summary>Called for each new simulation.</summary>
    void ReInitializeEventTracking();

    void TrackPurchase(double revenueValue, string revenueCurrency);

    void TrackAdImpression(MediationImpressionData? impressionData);

    void SetDeepLinkCallback(Action<DeepLink> callback);

    /// <returns>Null if there is no host for such links in the settings.</returns>
    string? GenerateFriendReferralLink(string accountId, string market);
}
