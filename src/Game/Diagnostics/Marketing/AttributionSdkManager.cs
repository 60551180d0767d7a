/*
 * Translates game events into calls of the attribution service. The constructor identifies the
 * player by an installation id, which SetAccountInfo later replaces with the id of the account.
 * Simple events go through TrackEvent, which adds the user id, and detailed ones through
 * TrackEventInternal, which adds event data, the caller's context and a running number. Purchases
 * and ad revenue use separate calls of the service and get neither.
 */
using System.Globalization;
using System.Net;
using static Pallmere.Game.Diagnostics.TrackingUtils;
using Facts = System.Collections.Generic.Dictionary<string, object?>;

namespace Pallmere.Game.Diagnostics;

/// <summary>Sends facts to the attribution service.</summary>
public sealed class AttributionSdkManager : IMarketingSDKManager
{
    private readonly IAttributionSdk _sdk;
    private readonly AttributionSettings _settings;
    private string? _accountId;
    private string? _marketId;
    /// <summary>
    /// Starts at 0 for each instance and counts only the events of TrackEventInternal, so the first
    /// of them carries "1".
    /// </summary>
    private int _attributionTrackingCount;

    public AttributionSdkManager(IAttributionSdk sdk, AttributionSettings settings)
    {
        _sdk = sdk;
        _settings = settings;
        var installId = UUIDGenerator.LoadOrCreateUUID();
        // Both ids are set before Initialize, so that the service has them when it starts. A
        // property that the service already knows keeps its earlier value.
        sdk.SetGlobalProperty("install_id", installId);
        sdk.SetCustomUserId(installId);
        sdk.Initialize(settings.ApiKey, settings.ApiSecret);
    }

    /// <summary>
    /// Built from the stored ids on each read, so events use the new account as soon as
    /// SetAccountInfo has run.
    /// </summary>
    private string UserId => AttributionConstants.GetUserId(_marketId, _accountId);

    public void SetAccountInfo(string accountId, string? marketId)
    {
        _accountId = accountId;
        _marketId = marketId;
        _sdk.SetCustomUserId(UserId);
    }

    public void TrackGuestRegistration()
    {
        TrackEvent(AttributionConstants.SignupSuccess);
        TrackEvent(AttributionConstants.GuestSuccess);
    }

    public void TrackTutorialFinished() => TrackEvent(AttributionConstants.TutorialCompletion);

    public void SetEnabled(bool enable) => _sdk.SetTrackingEnabled(enable);

    public void TrackRetention(string retentionKey)
    {
        // A key that isn't in the list is dropped without a message.
        if (AttributionConstants.RetentionTrackingTokens.Contains(retentionKey))
            TrackEvent(retentionKey);
    }

    /// <summary>
    /// Each call replaces the previous handler, also when the response is null.
    /// </summary>
    public void SetDeepLinkResponse(Action<DeepLink>? response) => _sdk.LinkHandler = new PallmereAttributionDeepLinkHandler(response);

    public string? GenerateFriendReferralLink(string? accountId, string? market)
    {
        // Without a host no link can be built, so callers must expect null.
        if (_settings.ShortLinkHost == "")
            return null;

        // A null account becomes 0, which the JSON omits: null and "eu" give {"market":"eu"}. Text
        // that isn't a whole number in the range of int throws.
        var invitation = new PallmerePassthroughLink(Convert.ToInt32(accountId, CultureInfo.InvariantCulture), market);
        // The JSON contains quotes and braces, so it must be encoded. It can be appended with "&"
        // because FriendReferralLink already contains a query.
        return $"{_settings.FriendReferralLink}&_p={WebUtility.UrlEncode(invitation.ToJson())}";
    }

    /// <summary>
    /// Missing revenue is reported as 0.
    /// </summary>
    public void SendAdRevenue(MediationImpressionData impression) => _sdk.AdRevenue(
        AttributionConstants.MediationPlatform, AttributionConstants.AdCurrency, impression.Revenue ?? 0,
        Map(
            ("ad_unit_id", impression.InstanceId), ("ad_unit_name", impression.InstanceName), ("impression_id", impression.AuctionId),
            ("network_name", impression.AdNetwork), ("placement_name", impression.Placement), ("ad_type", impression.AdUnit)));

    public void TrackPurchase(double revenueValue, string revenueCurrency) =>
        _sdk.CustomRevenue(AttributionConstants.Purchase, revenueCurrency, revenueValue);

    public void TrackReadyToPlay(Facts context) => TrackEventInternal("ready-to-play", context);

    /// <summary>
    /// Passes the data as event data with a new, empty context, which then contains only the
    /// running number.
    /// </summary>
    public void TrackLoadingProcess(Facts eventData) => TrackEventInternal("loading-process", [], eventData);

    public void TrackTutorialStep(string? stepName, Facts context)
    {
        // The first and last steps become events of their own: "tutorial-start" keeps its name,
        // and "merge-summary-2" is sent as "tutorial-end", both without event data. Other steps,
        // including null, are sent as "tutorial-step" with their name.
        if (stepName is "tutorial-start" or "merge-summary-2")
            TrackEventInternal(stepName == "tutorial-start" ? stepName : "tutorial-end", context);
        else
            TrackEventInternal("tutorial-step", context, Map(("tutorial_stepname", stepName)));
    }

    public void TrackBuildingUpgrade(Key building, int newLevel, Facts context) =>
        TrackEventInternal("building-upgrade", context, Map(("building_id", $"{building}"), ("building_level", newLevel)));

    public void TrackOrderComplete(Facts context) => TrackEventInternal("order-completed", context);

    /// <summary>
    /// The event name carries the sign and the amount is absolute: a change of -5 is sent as
    /// "energy-spent" with 5. A change of 0 also counts as spent.
    /// </summary>
    public void TrackEnergyChange(int total, int change, string type, string stageName, Facts context) => TrackEventInternal(
        change > 0 ? "energy-gained" : "energy-spent", context,
        Map(("energy_total", total), ("energy_change", Math.Abs(change)), ("energy_type", type), ("stage_name", stageName)));

    public void TrackQuestCompleted(int questId, string stageName, Facts context) =>
        TrackEventInternal("quest-completed", context, Map(("quest_id", questId), ("stage_name", stageName)));

    public void TrackOutOfEnergy(string energyType, int price, Facts context) =>
        TrackEventInternal("out-of-energy", context, Map(("energy_type", energyType), ("energy_price", price)));

    public void TrackStageMilestoneStarGained(string stageName, int questId, Facts context) =>
        TrackEventInternal("star-gained", context, Map(("quest_id", questId), ("stage_name", stageName)));

    public void TrackItemMerged(string type, Facts context) => TrackEventInternal("item-merged", context, Map(("item_type", type)));

    public void TrackEndOfContent(Facts context) => TrackEventInternal("end-of-content", context);

    public void TrackSoundChange(bool soundEnabled, Facts context) =>
        TrackEventInternal("sound-setting-changed", context, Map(("sound_enabled", soundEnabled)));

    public void TrackQyv1hRetention() => TrackEventInternal("retention_1h", []);

    private void TrackEvent(string eventName) => _sdk.Event(eventName, Map(("user", UserId)));

    private void TrackEventInternal(string eventName, Facts context, Facts? eventData = null)
    {
        // Writes into the caller's dictionary, so the entry remains there after the call, and a
        // dictionary that is used again gets the next number.
        context["session_tracking_count"] = $"{++_attributionTrackingCount}";
        _sdk.Event(eventName, Map(("event_data", eventData ?? []), ("context", context)));
    }
}
