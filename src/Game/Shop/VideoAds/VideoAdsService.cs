/*
 * Runs rewarded video ads, one at a time, through a state chart. ShowRewardedVideoAd publishes a
 * request, or parks it until the player has given consent, and the idle state turns it into a new
 * VideoAdState. The nested chart then loads the video, flushes the queued actions and plays it,
 * while mediator events fill in the network and the outcome. When the active state is left, the
 * overlay is closed first, and only then does a successful watch run the caller's callback.
 * Callback and outcome stay in State.ActiveVideoAd after the video, so that a reward arriving in
 * idle can still be granted.
 */
namespace Pallmere.Game.Shop;

/// <inheritdoc cref="IVideoAdsService"/>
public sealed class VideoAdsService : ChartService<VideoAdsService.VideoAdsServiceState>, IVideoAdsService
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;
    [Install] public ITrackingService TrackingService = null!;
    [Install] public IVideoAdsMediatorService Mediator = null!;
    [Install] public IConsentManagementService ConsentManagementService = null!;
    [Install] public IAnrWatchService AnrWatchService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IZoneActionQueueService ZoneActionQueueService = null!;
    [Install] public INetworkService NetworkService = null!;

    private readonly IStateChartEvent _abortWaitForVideoAd = StateChartFactory.CreateEvent("AbortWaitForVideoAd");

    public required UiViewType OverlayViewType { get; init; }

    /// <summary>
    /// Read from State on each access, because a new request replaces the whole object. It isn't
    /// null before the first video either, as the state starts with a placeholder.
    /// </summary>
    private VideoAdState Ad => State.ActiveVideoAd;

    private IZoneVideoAdsInfo Videos => InfoService.Player.VideoAdsInfo;

    public void ShowRewardedVideoAd(EntityId entityId, Action? adWatchedSuccessCallback)
    {
        var request = new StartVideoAdRequest(entityId, adWatchedSuccessCallback);
        if (ConsentManagementService.HasConsent())
        {
            MessageHub.Publish(request);
            return;
        }

        // Only one request can wait for consent, so a later one takes its place. The flag is
        // passed to the overlay and cleared when the overlay closes or the request is dropped.
        State.IsFirstAdAfterConsent = true;
        State.RequestWaitingForConsent = request;
        ConsentManagementService.OpenConsentLayer();
    }

    /// <summary>
    /// Only the active state reacts to this event, whichever nested state it is in. The chart still
    /// passes the success check, so a video that was already rewarded pays out even when it is
    /// aborted.
    /// </summary>
    public void AbortWaitingForVideoAd() => Fire(_abortWaitForVideoAd);

    public void PublishVideoAdWatchedAction(EntityId entityId, EntityId productionBuildingId)
    {
        // A mismatch is only logged. The action is still published for the given entityId, while
        // the provider is that of the current video.
        if (entityId != Ad.EntityId)
        {
            CrashtrackingLogService.LogNonFatal(
                "VideoAdWrongEntityInWatchAction",
                "Triggering VideoAdWatchAction with entityId that is not matching the current "
                + $"VideoAdsService state (expected {Ad.EntityId}, actual: {entityId}");
        }

        MessageHub.Publish(new ZoneVideoAdWatchedAction
        {
            EntityId = entityId, AdPlacement = Videos.GetPlacementTypeName(entityId), AdProvider = Ad.AdNetworkProvider!,
            ProductionBuildingId = productionBuildingId,
        });
    }

    public void PublishDismissVideoAdAction(EntityId entityId) => MessageHub.Publish(new ZoneVideoAdDismissedAction
    {
        EntityId = entityId, AdPlacement = Videos.GetPlacementTypeName(entityId), AdProvider = Ad.AdNetworkProvider!,
    });

    public void ClaimWatchReward(EntityId entityId)
    {
        // The rewards must be read before the action is published. Actions are executed before
        // Publish returns, so a later preview would already start from the changed state.
        var placements = InfoService.Player.VideoAdsPlacementInfo;
        // Only a preview of the random generator is used here, since only actions may change its state.
        var rewards = placements.GetNextVideoAdWatchRewards(entityId, TimeService.GetDateTimeNow(), usePeekRandom: true);

        // The reward is paid before it is shown, because the player may close the game in front of it.
        PublishVideoAdWatchedAction(entityId, EntityId.Invalid);
        // With server confirmation enabled, no reward screen is opened here. Otherwise
        // RewardAlreadyApplied tells the screen that the action above has paid.
        if (!placements.IsVideoAdsServerConfirmationEnabled())
            MessageHub.Publish(new OpenRewardScreenCommand(rewards, RewardAlreadyApplied: true));
    }

    protected override void StartService()
    {
        CrashtrackingLogService.Log("Starting VideoAdsService");
        MessageHub.Subscribe<VideoAdServiceReadyForAdRequests>(_ => StartRequestAfterConsent(), this);
        // Finished consent leads to the same message that idle sends, so a parked request has a
        // single way to start.
        MessageHub.Subscribe<ConsentManagementMessages.ConsentFinished>(
            _ => MessageHub.PublishDeferred(new VideoAdServiceReadyForAdRequests()), this);
        MessageHub.Subscribe<ConsentManagementMessages.LayerDismissed>(_ => DropRequestWithoutConsent(), this);
        base.StartService();
    }

    protected override void StopService()
    {
        CrashtrackingLogService.Log("Disposing VideoAdsService");
        base.StopService();
    }

    protected override void SetupStateChart(IStateChartEditor editor)
    {
        var isInitialized = editor.Choice("WaitForInitializationChoice");
        var waiting = editor.State("WaitForInitialization");
        var idle = editor.State("Idle");
        var active = editor.State("ActiveVideoAd");
        var wasWatched = editor.Choice("VideoAdSuccessfulChoice");

        editor.Initial().Transition().Target(isInitialized);
        // The mediator is asked only once. If it isn't ready, its event moves the chart on to
        // idle.
        isInitialized.Transition().Condition(Mediator.IsInitialized).Target(idle);
        isInitialized.Transition().ElseCondition().Target(waiting);
        waiting.Event<VideoAdsMediatorInitializedEvent>().Target(idle);

        // Idle is entered again after each video, so the next one is loaded ahead of its request.
        idle.Entry(Mediator.LoadVideoAd);
        // Deferred, because a parked request published during this entry would reach the chart
        // before it has settled in idle.
        idle.Entry(() => MessageHub.PublishDeferred(new VideoAdServiceReadyForAdRequests()));
        // CreateVideoAdState runs as the condition of this transition, so the entry steps of the
        // active state already see the new video.
        idle.Event<StartVideoAdRequest>(CreateVideoAdState).Target(active);
        idle.Event<VideoAdRewardedEvent>().Effect(GiveLateReward);

        // The video has stored its watch id by now. If that was 7, its tracking and logs keep 7,
        // whatever id this action generates.
        active.Entry(() => MessageHub.Publish(new ZoneGenerateNewAdWatchIdAction()));
        active.Entry(OpenVideoAdScreen);
        active.Nest(SetupActiveVideoAd);
        active.Exit(CloseVideoAdScreen);
        // The running video goes on, and the callback of the second request is not stored.
        active.EventEffect<StartVideoAdRequest>(_ => CrashtrackingLogService.LogNonFatal(
            "InvalidVideoAdRequest",
            $"Trying to play a new video ad, while there is an active video ad for {GameIdMeta.GetName(Ad.EntityId, "EntityId")}!"));
        active.Event(_abortWaitForVideoAd).Target(wasWatched);
        // Taken when the nested chart reaches its final state, after the video was closed or has
        // failed.
        active.Transition().Target(wasWatched);

        wasWatched.Transition().Condition(() => Ad.IsSuccessfulWatch).Effect(TriggerSuccessCallback).Target(idle);
        wasWatched.Transition().ElseCondition().Target(idle);
    }

    private void SetupActiveVideoAd(IStateChartEditor editor)
    {
        var isAvailable = editor.Choice("VideoAdAvailableChoice");
        var loading = editor.State("WaitForVideoAd");
        var isQueueEmpty = editor.Choice("ZoneActionQueueEmptyChoice");
        // The order matters: the started action must be in the buffer before the buffer is closed
        // into a batch, or the server would get it only after the video.
        var prepare = editor.Step("PrepareShowVideoAd", isQueueEmpty, PublishVideoAdStartedAction, FlushZoneActions);
        var flushing = editor.State("WaitForZoneActionQueue");
        var playing = editor.State("VideoAdActive");
        var final = editor.Final();

        editor.Initial().Transition().Target(isAvailable);
        isAvailable.Transition().Condition(() => Mediator.IsRewardedVideoAdAvailable).Target(prepare);
        isAvailable.Transition().ElseCondition().Target(loading);

        loading.Entry(() => MessageHub.Publish(
            new TrackingVideoAdNotAvailableEvent(Ad.EntityId, Ad.AdPlacement, Ad.AdWatchId, "Video ad not available")));
        loading.Entry(Mediator.LoadVideoAd);
        // A status without an available video leaves the chart waiting here, until a video is
        // loaded or the wait is aborted.
        loading.Event<VideoAdLoadingStatusChangedEvent>(status => status.VideoAdAvailable).Target(prepare);

        // The server must have received all earlier actions before the provider reports the video to it.
        isQueueEmpty.Transition().Condition(() => NetworkService.PermanentlyOffline || !ZoneActionQueueService.HasQueuedZoneActionBatch())
            .Target(playing);
        isQueueEmpty.Transition().ElseCondition().Target(flushing);
        // Each accepted batch leads back to the check. With two batches queued, the first event
        // returns here and the second one lets the video play.
        flushing.Event<ZoneActionPersistedEvent>().Target(isQueueEmpty);

        playing.Entry(OpenAdActivity);
        // As an exit step, this also resets the status after an error or an abort, not just after
        // a normal close.
        playing.Exit(() => AnrWatchService.SetAdvertisementRunningStatus(false));
        playing.EventEffect<VideoAdImpressionSuccessEvent>(OnVideoAdImpressionSuccess);
        // This only marks the success. The callback waits until the video has closed, and an error
        // before that takes the mark back.
        playing.Event<VideoAdRewardedEvent>().Effect(() => Ad.IsSuccessfulWatch = true);
        playing.Event<VideoAdErrorOccuredEvent>(PublishVideoAdErrorAction).Target(final);
        playing.Event<VideoAdClosedEvent>().Target(final);
    }

    private void StartRequestAfterConsent()
    {
        if (State.RequestWaitingForConsent is not { } request || !ConsentManagementService.HasConsent())
            return;
        // Cleared before publishing, because idle announces itself again after the video and would
        // otherwise start the same request once more.
        State.RequestWaitingForConsent = null;
        MessageHub.Publish(request);
    }

    /// <summary>Tells the screen that requested the video that there won't be one.</summary>
    private void DropRequestWithoutConsent()
    {
        if (State.RequestWaitingForConsent == null)
            return;
        State.IsFirstAdAfterConsent = false;
        State.RequestWaitingForConsent = null;
        MessageHub.PublishDeferred(new VideoAdAndLoadingOverlayClosedEvent(SuccessfulWatch: false));
    }

    private bool CreateVideoAdState(StartVideoAdRequest request)
    {
        // A callback is left over when the last video ended without a reward. It is replaced
        // below, so a late reward can't reach it any more.
        if (Ad.AdWatchedSuccessCallback != null)
        {
            CrashtrackingLogService.LogNonFatal(
                "VideoAdPlayedNewlyWithoutCollectedPreviousReward",
                "Trying to play a new video ad, while the reward for the old ad has not yet been claimed!");
        }

        var placement = request.EntityId;
        // A missing callback becomes an empty one, so that null can only mean that no reward is
        // open. An invalid placement has no last watch time and gets the default DateTime.
        State.ActiveVideoAd = new VideoAdState(
            placement, Videos.GetCurrentAdWatchId(), Videos.GetPlacementTypeName(placement),
            placement.IsValid ? Videos.GetLastAdWatchedTime(placement) : default)
        {
            AdWatchedSuccessCallback = request.AdWatchedSuccessCallback ?? (static () => { }),
        };
        // True lets the transition to the active state happen.
        return true;
    }

    private void OpenVideoAdScreen() =>
        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(OverlayViewType, new VideoAdOverlayView.UiData(State.IsFirstAdAfterConsent)));

    private void CloseVideoAdScreen()
    {
        // Runs on leaving the active state, before the success callback, so listeners learn the
        // outcome while the reward is still open.
        MessageHub.Publish(new CloseVideoAdOverlayScreenEvent());
        MessageHub.Publish(new VideoAdAndLoadingOverlayClosedEvent(Ad.IsSuccessfulWatch));
        State.IsFirstAdAfterConsent = false;
    }

    /// <summary>
    /// The video is new here and its network still unknown, so AdProvider is null in this action.
    /// </summary>
    private void PublishVideoAdStartedAction() => MessageHub.Publish(
        new ZoneVideoAdStartedAction { EntityId = Ad.EntityId, AdPlacement = Ad.AdPlacement, AdProvider = Ad.AdNetworkProvider! });

    private void FlushZoneActions() => ZoneActionQueueService.CreateBatchFromBuffer(ZoneActionRequestBatch.Modes.FlushedBeforeVideoAds);

    private void OpenAdActivity()
    {
        AnrWatchService.SetAdvertisementRunningStatus(true);
        CrashtrackingLogService.Log($"Start video ad from '${Ad.AdPlacement}' with id ${Ad.AdWatchId}");
        // The parameters must be set before the event below asks for the video to be shown. The
        // invariant culture keeps the key independent of the device's language.
        Mediator.SetServerParameters(new Dictionary<string, string>
        {
            ["entityId"] = Ad.EntityId.Key.ToString(System.Globalization.CultureInfo.InvariantCulture),
            ["adsWatchedInCycle"] = $"{Videos.GetWatchedAdsInCycle(Ad.EntityId, TimeService.GetDateTimeNow())}",
        });
        MessageHub.Publish(new MediationShowRewardedVideoAdEvent(Ad.AdPlacement));
    }

    private void OnVideoAdImpressionSuccess(VideoAdImpressionSuccessEvent seen)
    {
        // The network is known only from this event on, and later actions for this video read it
        // from Ad.
        var provider = Ad.AdNetworkProvider = seen.ImpressionData.AdNetwork;
        CrashtrackingLogService.Log(
            $"VideoAd OnImpressionSuccessEvent received, AdProvider: {provider}; AdId: {Ad.AdWatchId}\n{seen.ImpressionData}");
        TrackingService.TrackAdImpression(seen.ImpressionData);
        MessageHub.Publish(
            new TrackingVideoAdSeeEvent(Ad.EntityId, Ad.AdPlacement, Ad.AdWatchId, provider, Ad.LastAdWatchForCurrentPlacement));
    }

    private bool PublishVideoAdErrorAction(VideoAdErrorOccuredEvent error)
    {
        // Revokes an earlier reward event, so the callback is not run on closing. It is kept,
        // however, and a reward event in idle can still trigger it.
        Ad.IsSuccessfulWatch = false;
        MessageHub.Publish(new ZoneVideoAdErrorAction
        {
            EntityId = Ad.EntityId, ErrorCode = error.ErrorCode, AdPlacement = Ad.AdPlacement, AdProvider = Ad.AdNetworkProvider!,
        });
        return true;
    }

    private void GiveLateReward()
    {
        Ad.IsSuccessfulWatch = true;
        // Null means that the reward was already granted or no video has run, so a repeated event
        // pays nothing.
        if (Ad.AdWatchedSuccessCallback == null)
            return;
        CrashtrackingLogService.LogNonFatal("VideoRewardGivenComingInLate", "Success callback coming in after ad was already closed");
        TriggerSuccessCallback();
    }

    private void TriggerSuccessCallback()
    {
        var callback = Ad.AdWatchedSuccessCallback;
        // Cleared before the call, so that a callback which leads back here, or throws, can't be
        // run a second time.
        Ad.AdWatchedSuccessCallback = null;
        callback?.Invoke();
    }

    public sealed record VideoAdState(EntityId EntityId, int AdWatchId, string AdPlacement, DateTime LastAdWatchForCurrentPlacement)
    {
        /// <summary>The network of the advertisement, or null until it is reported.</summary>
        public string? AdNetworkProvider { get; set; }

        /// <summary>
        /// Set by a reward event and cleared by an error. Its value on closing decides whether the
        /// callback runs.
        /// </summary>
        public bool IsSuccessfulWatch { get; set; }

        /// <summary>The callback, which is kept until the reward is granted or the next video starts.</summary>
        public Action? AdWatchedSuccessCallback { get; set; }
    }

    public sealed class VideoAdsServiceState : IServiceData
    {
        /// <summary>The current video, or the last one.</summary>
        public VideoAdState ActiveVideoAd { get; set; } = new(EntityId.Invalid, 0, "", default);

        public bool IsFirstAdAfterConsent { get; set; }

        public StartVideoAdRequest? RequestWaitingForConsent { get; set; }
    }
}
