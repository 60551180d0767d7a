/*
 * Stands between the game's messages and the advertising provider. StartService registers this
 * class as the provider's listener, subscribes to the messages and initializes the provider once
 * there is consent. From then on a show request goes to the provider, and its callbacks come back
 * through Report, which logs them and publishes them as messages. State remembers whether
 * initialization has happened and which network the last impression named.
 */
using Com.Tarvosk.Core.Frontend.MainThreadQueue;

namespace Pallmere.Game.Shop;

/// <inheritdoc cref="IVideoAdsMediatorService"/>
public sealed class VideoAdsMediatorService
    : BaseService<VideoAdsMediatorService.VideoAdsMediatorServiceState>, IVideoAdsMediatorService, IAdMediationListener
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IFeatureFlagService FeatureFlagService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IConsentManagementService ConsentManagementService = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;
    [Install] public IAdMediation Mediation = null!;

    public required string MediationKey { get; init; }

    /// <summary>
    /// The provider is asked only after it has been initialized.
    /// </summary>
    public bool IsRewardedVideoAdAvailable => IsInitialized() && Mediation.IsRewardedVideoAvailable;

    /// <summary>
    /// Read anew on each use, so a flag that changes while the service runs takes effect in the
    /// methods that check it.
    /// </summary>
    private bool IsEnabled => FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.VIDEO_ADS);

    public bool IsInitialized() => IsActive && State.IsInitialized;

    /// <summary>
    /// Null means that the feature is off, or that the provider has no id.
    /// </summary>
    public string? GetAdvertiserId() => CheckEnabled() ? Mediation.AdvertiserId : null;

    public void SetServerParameters(IReadOnlyDictionary<string, string> parameters)
    {
        if (CheckEnabled())
            Mediation.SetServerParameters(parameters);
    }

    public void LoadVideoAd()
    {
        Log("Loading rewarded video manually");
        // Initialize asks for manual loading, which is why this call exists.
        Mediation.LoadRewardedVideo();
    }

    void IAdMediationListener.OnAvailable(string adNetwork) =>
        Report($"Video ad loaded from {adNetwork}", new VideoAdLoadingStatusChangedEvent(true));

    void IAdMediationListener.OnUnavailable() => Report("Video ad unloaded/not available", new VideoAdLoadingStatusChangedEvent(false));

    /// <summary>
    /// Publishes the same message as OnAvailable, so subscribers must cope with receiving it twice
    /// for one video.
    /// </summary>
    void IAdMediationListener.OnReady() => Report("Rewarded video Ad Ready", new VideoAdLoadingStatusChangedEvent(true));

    void IAdMediationListener.OnOpened(string? adNetwork) =>
        Report($"Rewarded video ad opened (AdNetwork: {adNetwork ?? "null"})", new VideoAdOpenedEvent());

    /// <summary>
    /// The name comes from the last impression and not from this callback, so it is null in the log
    /// until an impression has arrived.
    /// </summary>
    void IAdMediationListener.OnClosed() =>
        Report($"Rewarded video ad closed (AdNetwork: {State.AdNetworkProvider})", new VideoAdClosedEvent());

    void IAdMediationListener.OnRewarded(string placementName) =>
        Report($"Video ad rewarded (AdNetwork: {State.AdNetworkProvider}, Placement: {placementName})", new VideoAdRewardedEvent());

    void IAdMediationListener.OnFailed(int errorCode, string error) =>
        Report($"Warning: Rewarded video ad failed: {error}, (AdNetwork: {State.AdNetworkProvider})",
            new VideoAdErrorOccuredEvent(errorCode));

    public void OnImpressionDataReady(MediationImpressionData impression)
    {
        // The provider may call from another thread. The method then queues itself and returns,
        // and State is touched only on the main thread. Whether the service is active is checked
        // there too, because it may have stopped in the meantime.
        if (!MainThreadQueueService.IsOnEngineMainThread())
        {
            MainThreadQueueService.QueueOnMainThread(() => OnImpressionDataReady(impression));
        }
        else if (IsActive)
        {
            State.AdNetworkProvider = impression.AdNetwork;
            Report($"Video ad impression success: {impression}", new VideoAdImpressionSuccessEvent(impression));
        }
    }

    protected override void StartService()
    {
        // With the flag off, there is no listener, no subscription and no initialization.
        if (!IsEnabled)
        {
            Log("VideoAdsMediator will not be started, since the feature flags are disabled");
            return;
        }

        // Set before Initialize, so that callbacks during the initialization already have a
        // receiver.
        Mediation.Listener = this;
        // Only the change to the background counts as a pause. Any other change passes false.
        MessageHub.Subscribe<ApplicationLifecycleChangedEvent>(
            change => Mediation.OnApplicationPause(change.AppLifecycle == AppLifecycle.ToBackground), this);
        MessageHub.Subscribe<MediationShowRewardedVideoAdEvent>(Show, this);
        MessageHub.Subscribe<ZoneVideoAdWatchConfirmedEvent>(
            confirmed => MessageHub.PublishDeferred(new OpenRewardScreenCommand(confirmed.Rewards, RewardAlreadyApplied: true)), this);
        // The end of the consent dialog starts the provider whatever the answer was. The answer
        // itself reaches the provider through the privacy settings that Initialize reads.
        if (ConsentManagementService.HasConsent())
            Initialize();
        else
            MessageHub.Subscribe<ConsentManagementMessages.ConsentFinished>(_ => Initialize(), this);
    }

    // The feature flag isn't checked here, because it may have changed since the service started.
    protected override void StopService()
    {
        Mediation.Listener = null;
        MessageHub.UnsubscribeAll(this);
    }

    private void Initialize()
    {
        // Keeps a repeated ConsentFinished message from initializing the provider twice.
        if (State.IsInitialized)
        {
            Log("Warning: VideoAdsMediatorService already initialized, skipping");
            return;
        }

        var session = NetworkService.SessionInfo;
        // Market 3, world 12 and account 77 give "312_77". Without a session the fixed name is
        // used.
        var userId = session == null ? "OfflinePlay" : $"{session.MarketId}{session.WorldId}_{session.AccountId}";
        // A missing session counts as not accepted, so do_not_sell becomes "true".
        var isAccepted = session?.PrivacySettings.Accepted3rdPartyAds == true;
        var metaData = new Dictionary<string, string> { ["do_not_sell"] = isAccepted ? "false" : "true", ["is_child_directed"] = "false" };
        Mediation.Initialize(new(MediationKey, userId, isAccepted, metaData, TracksNetworkState: true, LoadsManually: true));
        // Set before the message goes out, so that subscribers who ask for an available video get
        // the provider's answer instead of false.
        State.IsInitialized = true;
        Report(
            $"{Mediation.Title} initialized, advertising id: {Mediation.AdvertiserId}, ad available: {Mediation.IsRewardedVideoAvailable}",
            new VideoAdsMediatorInitializedEvent());
    }

    private void Show(MediationShowRewardedVideoAdEvent request)
    {
        Log($"Show rewarded Video Ad for {request.PlacementName}");
        Mediation.ShowRewardedVideo(request.PlacementName);
    }

    private bool CheckEnabled()
    {
        if (!IsEnabled)
            Log("VideoAdsMediator is disabled, since the feature flags are disabled");
        return IsEnabled;
    }

    private void Report<T>(string line, T message)
        where T : IMessage
    {
        // Logged first, so that the line is there even if a subscriber throws.
        Log(line);
        MessageHub.Publish(message);
    }

    private void Log(string line) => CrashtrackingLogService.Log($"VideoAdsMediatorService: {line}");

    public sealed class VideoAdsMediatorServiceState : IServiceData
    {
        /// <summary>
        /// Set once by Initialize, and required by IsRewardedVideoAdAvailable.
        /// </summary>
        public bool IsInitialized { get; set; }

        /// <summary>The network of the last advertisement.</summary>
        public string? AdNetworkProvider { get; set; }
    }
}
