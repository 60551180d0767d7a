/*
 * Translates marketing events into LogEvent calls of the analytics service. SetAccountInfo sends
 * nothing and only stores the two ids, from which TrackGuestRegistration builds the user id. It
 * therefore has to be called before a registration is tracked. The other events carry no user id.
 */
namespace Pallmere.Game.Diagnostics;

/// <summary>Sends facts to the analytics service.</summary>
public sealed class AnalyticsSdkManager(IAnalyticsSdk sdk) : IMarketingSDKManager
{
    public const string SignupEventKey = "signup_success";
    public const string SignupGuestEventKey = "guest_success";
    public const string TutorialEventKey = "tutorial";
    public const string PurchaseEventKey = "Purchase";

    private string? _accountId;
    private string? _marketId;

    public void SetAccountInfo(string accountId, string? marketId)
    {
        _accountId = accountId;
        _marketId = marketId;
    }

    public void TrackGuestRegistration()
    {
        var user = ("user", AttributionConstants.GetUserId(_marketId, _accountId));
        // One registration is logged under two names, both with the same user id.
        sdk.LogEvent(SignupEventKey, user);
        sdk.LogEvent(SignupGuestEventKey, user);
    }

    public void TrackTutorialFinished() => sdk.LogEvent(TutorialEventKey);

    public void TrackRetention(string retentionKey) => sdk.LogEvent($"retention_{retentionKey}d");

    /// <summary>
    /// The same amount is sent twice, as "value" and as "price".
    /// </summary>
    public void TrackPurchase(double revenueValue, string revenueCurrency) =>
        sdk.LogEvent(PurchaseEventKey, ("value", revenueValue), ("price", revenueValue), ("currency", revenueCurrency));

    public void TrackAdImpression(MediationImpressionData? impression)
    {
        // Without impression data nothing is logged, whereas an impression without revenue is
        // logged with the value 0.
        if (impression == null)
            return;
        sdk.LogEvent(
            "ad_impression",
            ("ad_platform", AttributionConstants.MediationPlatform), ("ad_source", impression.AdNetwork),
            ("ad_unit_name", impression.InstanceName),
            ("ad_format", impression.AdUnit), ("currency", AttributionConstants.AdCurrency), ("value", impression.Revenue ?? 0));
    }
}
