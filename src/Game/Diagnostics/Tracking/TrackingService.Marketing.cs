/*
 * Passes facts about purchases, ads, logins and progress to the marketing managers, and some of
 * them straight to the analytics SDK. Other code calls the public methods, while the remaining
 * facts arrive as messages once SetupMarketingListeners has run. A login decides whether the
 * managers are enabled, and they get the account only if the session's privacy settings allow it.
 * All broadcasts go to the list in the state, so they do nothing while it is empty.
 */
namespace Pallmere.Game.Diagnostics;

// This part listens for the facts that all marketing managers receive.
public sealed partial class TrackingService
{
    private List<IMarketingSDKManager> Managers => State.MarketingSDKManagers;

    /// <summary>
    /// The journal serves as the analytics SDK here and as the attribution SDK elsewhere, so both
    /// views share one object and one consent check.
    /// </summary>
    private IAnalyticsSdk Analytics => State.Journal;

    public void TrackPurchase(double revenueValue, string revenueCurrency) =>
        Managers.ForEach(manager => manager.TrackPurchase(revenueValue, revenueCurrency));

    public void TrackAdImpression(MediationImpressionData? impressionData) =>
        Managers.ForEach(manager => manager.TrackAdImpression(impressionData));

    /// <summary>
    /// Reaches just the managers that are in the list at this moment, so it has to be called after
    /// InitializeMarketingTracking.
    /// </summary>
    public void SetDeepLinkCallback(Action<DeepLink> callback) => Managers.ForEach(manager => manager.SetDeepLinkResponse(callback));

    /// <summary>
    /// Needs the attribution manager from the list and throws if marketing tracking hasn't been
    /// initialized or has been stopped. The separate manager in the state isn't searched.
    /// </summary>
    public string? GenerateFriendReferralLink(string accountId, string market) =>
        (Managers.OfType<AttributionSdkManager>().FirstOrDefault()
            ?? throw new InvalidOperationException("Cannot find correct MarketingSDKManager for FriendReferral"))
        .GenerateFriendReferralLink(accountId, market);

    /// <summary>
    /// The pattern is also false when the session or its privacy settings are null, so it can be
    /// asked before a login.
    /// </summary>
    private bool IsMarketingTrackingAllowed() =>
        NetworkService is { IsActive: true, SessionInfo.PrivacySettings.AcceptedAdjustEvents: true };

    private void AddMarketingSDKManagers() =>
        Managers.AddRange([new AttributionSdkManager(State.Journal, Attribution), new AnalyticsSdkManager(State.Journal)]);

    private void SetupMarketingListeners()
    {
        Listen<LoginSuccessEvent>(login => OnLogin(login.SessionInfo));
        Listen<ZoneLoadedEvent>(_ => RequestTrackingPixel("IN_GAME"));
        Listen<ZoneCharacterLevelUpInfoEvent>(levelUp => TrackRetentionForMarketing(levelUp.Level));
        // Login messages are also checked for a registration, because a player's first login can
        // arrive as an ordinary login. OnRegister ignores the others.
        Listen<LoginSuccessEvent>(login => OnRegister(login.SessionInfo));
        Listen<RegisterSucceededEvent>(registration => OnRegister(registration.SessionInfo));
        Listen<CinematicTutorialCompleteEvent>(_ => Managers.ForEach(static manager => manager.TrackTutorialFinished()));
        Listen<TrackingAuthorizationEvent>(OnTrackingAuthorizationEvent);

        // Everything that was sent before the player's consent was dropped, including the account, so it is sent again.
        Listen<ConsentManagementMessages.ConsentFinished>(_ => SetAccountInfoIfAllowed(NetworkService.SessionInfo));
    }

    private void OnLogin(SessionInfo session)
    {
        SetAccountInfoIfAllowed(session);
        var isAllowed = IsMarketingTrackingAllowed();
        // Called with false as well, so a login with a refused setting turns off managers that an
        // earlier session had enabled.
        Managers.ForEach(manager => manager.SetEnabled(isAllowed));
        // Added anew at each login and used up by the next loaded zone, so the event is logged
        // when the player has really reached the game.
        ListenOnce<ZoneLoadedEvent>(_ => Analytics.LogEvent("login"));
    }

    private void OnRegister(SessionInfo session)
    {
        if (!session.FirstLogin)
            return;
        if (ApplicationHelper.IsWebGL())
        {
            RequestTrackingPixel("REGISTER");
        }
        else
        {
            // The user and the market are set before the event, so that they are already known
            // when sign_up is logged.
            Analytics.SetUserId($"{session.AccountId}");
            Analytics.SetUserProperty("market", session.MarketId);
            Analytics.LogEvent("sign_up");
        }

        SetAccountInfoIfAllowed(session);
        Managers.ForEach(static manager => manager.TrackGuestRegistration());
    }

    /// <summary>
    /// The session may be null, since the consent dialog can finish before a login. Nothing is sent
    /// then, and OnLogin makes up for it.
    /// </summary>
    private void SetAccountInfoIfAllowed(SessionInfo? session)
    {
        if (session != null && IsMarketingTrackingAllowed())
            Managers.ForEach(manager => manager.SetAccountInfo($"{session.AccountId}", session.MarketId));
    }

    /// <summary>The answer contains code for a web page around the game. There is none here, so the code is never run or shown.</summary>
    private void RequestTrackingPixel(string type)
    {
        if (NetworkService.SessionInfo != null)
            NetworkService.GetTrackingPixelSnippet(type, static _ => { });
    }

    private void TrackRetentionForMarketing(int level)
    {
        // Without a matching row, Array.Find returns a default row whose key is null, and the
        // pattern fails. With rows for levels 5 and 10, level 7 sends nothing. If a level occurs
        // twice, the first row wins.
        if (NetworkService.SessionInfo != null && Array.Find(LevelToRetentionDays, row => row.PlayerLevel == level).RetentionKey is { } key)
            Managers.ForEach(manager => manager.TrackRetention(key));
    }

    private void OnTrackingAuthorizationEvent(TrackingAuthorizationEvent answer)
    {
        // Only acceptance updates the collection setting, and the value then comes from the
        // authorization service rather than from the answer itself. The status record is sent for
        // every answer and needs no simulation.
        if (answer.Action == TrackingTransparencyAction.Accept)
            Analytics.SetCollectionEnabled(AppTrackingTransparencyService.IsTrackingAllowed());
        TrackingEventEmitter.SendTrackingAuthorizationStatus(MessageHub, answer.Action, Now);
    }
}
