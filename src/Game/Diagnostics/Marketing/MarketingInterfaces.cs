namespace Pallmere.Game.Diagnostics;

/// <summary>Sends the facts that are relevant for one marketing service.</summary>
public interface IMarketingSDKManager
{
    void SetAccountInfo(string accountId, string? marketId);

    void TrackGuestRegistration();

    void TrackTutorialFinished();

    void TrackRetention(string retentionKey);

    void TrackPurchase(double revenueValue, string revenueCurrency);

    void SetEnabled(bool enable) { }

    void SetDeepLinkResponse(Action<DeepLink>? response) { }

    string? GenerateFriendReferralLink(string? accountId, string? market) => null;

    void SendAdRevenue(MediationImpressionData impression) { }

    void TrackAdImpression(MediationImpressionData? impression) { }
}

/// <summary>A service that finds out how players have found the game, and resolves the links that they used.</summary>
public interface IAttributionSdk
{
    PallmereAttributionDeepLinkHandler? LinkHandler { get; set; }

    void Initialize(string apiKey, string apiSecret);

    /// <summary>Sets a property, unless the service already has a value for it.</summary>
    void SetGlobalProperty(string name, string value);

    void SetCustomUserId(string userId);

    void SetTrackingEnabled(bool isEnabled);

    void Event(string name, Dictionary<string, object?> attributes);

    void CustomRevenue(string name, string currency, double amount);

    void AdRevenue(string platform, string currency, double amount, Dictionary<string, object?> details);
}

/// <summary>A service that counts what players do.</summary>
public interface IAnalyticsSdk
{
    void LogEvent(string name, params ReadOnlySpan<(string, object?)> parameters);

    void SetUserId(string userId);

    void SetUserProperty(string name, string? value);

    void SetCollectionEnabled(bool isEnabled);
}
