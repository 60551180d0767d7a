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

    /// <returns>None while no host for such links is set.</returns>
    string? GenerateFriendReferralLink(string accountId, string market);
}
