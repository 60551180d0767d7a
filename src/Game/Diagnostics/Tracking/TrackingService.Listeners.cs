/*
 * Turns messages of the running game into client tracking records. Most listeners are added
 * through Send, which looks up the emitter for each message and drops the message while there is
 * none. Stage switches need several messages for one result, so their listeners share a pending
 * journey and a timer. Login records come from a timed task that schedules its own successor.
 * Technical facts, such as loading steps and frame rates, go through a separate emitter that needs
 * only the message hub and therefore works without a simulation.
 */
namespace Pallmere.Game.Diagnostics;

// This part listens for the facts that are sent to the game's server.
public sealed partial class TrackingService
{
    /// <summary>
    /// Counted in UTC, because the scheduling converts the current time before it compares the
    /// hour.
    /// </summary>
    private const int ArtificialLoginHour = 22;

    /// <summary>
    /// A last watched time equal to this date means that no video has been watched. Describe
    /// compares for equality, so a different early date would count as a real view.
    /// </summary>
    private static readonly DateTime BeforeAnyVideo = new(2001, 1, 1);

    /// <summary>
    /// Holds the login task that is due next. Rescheduling replaces it, and StopService removes it,
    /// since unsubscribing from the hub doesn't affect timed tasks.
    /// </summary>
    private TimedTask _artificialLogin;

    /// <summary>
    /// Stops the timer before reading it, then divides by 1000 and rounds to whole seconds.
    /// Math.Round takes the even neighbour for halves: 2600 gives 3, but 2500 gives 2.
    /// </summary>
    private static int StopTimer(string key)
    {
        ProfilingService.StopMeasureSafe(key);
        return (int)Math.Round(ProfilingService.GetLastMeasuredTime(key) / 1000.0);
    }

    private void SetupClientTrackingListeners()
    {
        // Only the first ReadyToPlayEvent counts as the start of the game; later ones belong to
        // stage switches. Without an emitter, the null-conditional call skips its arguments as
        // well, so the timer isn't stopped either.
        ListenOnce<ReadyToPlayEvent>(
            _ => ClientTrackingEmitter?.SendReadyToPlay(StopTimer(ProfilingService.GameStart), Now, artificial: false));
        ScheduleNextArtificialLoginTracking();
        Send<CheckpointCompletedEvent>((emitter, e) =>
        {
            if (e.CausesTrackingEvent)
                emitter.SendTutorialProgress(e.TrackingEventName, Now);
        });
        Send<OpenedByDeviceNotificationEvent>((emitter, e) =>
        {
            if (!string.IsNullOrEmpty(e.NotificationId))
                emitter.SendOpenedByNotification(e.NotificationId, Now);
        });
        SetupStageSwitchingListener();
        SetupCashShopListeners();
        Send<ProductionAttemptWithMissingResourcesEvent>(
            (emitter, e) => emitter.SendProductionError(e.Product, e.Building, e.MissingResources, Now));
        // Missing workers are reported as a list with a single resource, Key.Worker, so both kinds
        // of failed production share one record format.
        Send<ProductionAttemptWithMissingWorkersEvent>(
            (emitter, e) => emitter.SendProductionError(e.Product, e.Building, [new(Key.Worker, e.MissingWorkers)], Now));
        Send<MusicSettingChangedEvent>((emitter, e) => emitter.SendPlayerSettingChanged([new("MusicMuted", $"{e.IsMusicMutedNow}")], Now));
        Send<SoundEffectsSettingChangedEvent>(
            (emitter, e) => emitter.SendPlayerSettingChanged([new("SoundEffectsMuted", $"{e.AreSoundEffectsMutedNow}")], Now));
        Send<CinematicStartedEvent>((emitter, e) => emitter.SendCutsceneAction(e.Cinematic, CutsceneAction.Start, Now));
        Send<ZoneCinematicFinishedEvent>((emitter, e) => emitter.SendCutsceneAction(e.Cinematic.ZoneType, CutsceneAction.Finish, Now));
        Send<GuildCreateButtonClicked>((emitter, _) => emitter.SendGuildCreateButtonClicked(Now));
        Send<GuildSearchTeamButtonClicked>((emitter, _) => emitter.SendGuildSearchTeamButtonClicked(Now));
        Send<TrackingVideoAdNotAvailableEvent>((emitter, e) => emitter.SendVideoAdNotAvailableEvent(e.VideoAdId, e.AdType, e.Reason, Now));
        Send<TrackingVideoAdSeeEvent>((emitter, e) => emitter.SendVideoAdClientTrackingEvent(Describe(e), Now));
        Send<FriendReferralShareLinkEvent>((emitter, _) => emitter.SendFriendReferralInvite(Now));
        Send<ScreenOpenEvent>((emitter, e) => emitter.SendScreenOpenEvent(Now, e.ScreenName, e.Source, e.TrackingScope, e.SaleName));
        Send<ScreenCloseEvent>((emitter, e) => emitter.SendScreenCloseEvent(Now, e.ScreenName, e.SaleName, e.TrackingScope));
        Send<ErrorScreenOpenedEvent>(
            (emitter, e) => emitter.SendErrorScreenOpenedEvent(Now, CrashReporterCrashTracking.WithoutSecrets(e.ErrorMessage)));
        Send<ConsentManagementMessages.OpenLayer>((emitter, _) => emitter.SendCmpLayerOpenedEvent(Now));
        Send<ConsentManagementMessages.ConsentFinished>((emitter, e) => emitter.SendCmpLayerClosedEvent(Now, e.CmpString));
    }

    private void SetupCashShopListeners()
    {
        Send<CashShopOpenSessionTrackingIdCreatedEvent>((emitter, e) => emitter.SendShopOpened(e.SessionTrackingId, Now));
        Send<CashShopClosedEvent>((emitter, _) => emitter.SendShopClosed(Now));
        Send<CashShopPurchaseCancelledEvent>((emitter, e) => emitter.SendShopCancel($"{e.PaymentSessionId}", Now));
        Send<CashShopPurchaseErrorEvent>(
            (emitter, e) => emitter.SendShopError($"{e.PaymentSessionId}", e.ErrorType, $"{e.ErrorCode}", e.Message, Now));
    }

    /// <summary>
    /// A journey lasts from the request to switch the stage until the game is ready to play or
    /// restarts. The local variable is captured by all listeners below, so they see the same
    /// journey, and the timer's key is the name of the destination.
    /// </summary>
    private void SetupStageSwitchingListener()
    {
        Journey? pending = null;
        Send<ZoneState.RequestStageSwitchAction>((emitter, request) =>
        {
            // Ends a journey that hasn't arrived. If the player asks for B and then for C before B
            // is ready, both departures are sent, but only the journey to C gets a finish record.
            EndJourney();
            // Everything the finish record needs is stored now, while CurrentStage is still the
            // stage being left and the destination's loading hasn't been counted.
            pending = new Journey(
                TrackingUtils.GetStageName(InfoService.GameDesign, InfoService.Player.Stage.CurrentStage),
                TrackingUtils.GetStageName(InfoService.GameDesign, request.StageId),
                Now, IsInitialLoading: !StageLoadingService.WasStageLoadedBefore(request.StageId));
            emitter.SendTeleport(pending.From, pending.To, pending.Departure);
            ProfilingService.StartMeasureSafe(pending.To, restartIfActive: true);
        });
        // A restart drops the journey without a finish record. Listen is used instead of Send, so
        // this happens even when there is no emitter.
        Listen<RestartGameAction>(_ => EndJourney());
        Send<ReadyToPlayEvent>((emitter, _) =>
        {
            // EndJourney clears pending while the arguments are being evaluated. The pattern
            // variable keeps its own reference, so Departure can still be read afterwards. Without
            // a pending journey, as after the first loading, nothing is sent.
            if (pending is { } journey)
                emitter.SendTeleportFinish(journey.From, journey.To, journey.IsInitialLoading, EndJourney(), journey.Departure, Now);
        });

        int EndJourney()
        {
            // The timer must be stopped before pending is cleared, because its key is stored
            // there. Without a journey there is no timer to stop, and the result is 0.
            var seconds = pending == null ? 0 : StopTimer(pending.To);
            pending = null;
            return seconds;
        }
    }

    /// <summary>Schedules the next login record. A game that runs for several days counts as played on each of them.</summary>
    private void ScheduleNextArtificialLoginTracking()
    {
        var now = Now.ToUniversalTime();
        // At 21:30 UTC the next record is due at 22:00 on the same day; at 22:00 or 23:15 it is
        // due at 22:00 on the next day. Including the full hour keeps a task that runs exactly on
        // time from scheduling itself again for the same moment.
        var time = now.Date.AddDays(now.Hour >= ArtificialLoginHour ? 1 : 0).AddHours(ArtificialLoginHour);
        // Timed tasks don't pass through Listen, so the callback is shielded here. When the
        // service is inactive, the callback does nothing, which also ends the chain.
        _artificialLogin = TimedTaskService.AddTask(time, Shield<TimedTask>(_ =>
        {
            // The next task is scheduled before anything is sent, so an exception while sending
            // can't break the chain of daily records.
            ScheduleNextArtificialLoginTracking();
            ClientTrackingEmitter?.SendReadyToPlay((int)TechTracking.TrackingRealtimeSinceStartup, Now, artificial: true);
        }));
    }

    /// <summary>
    /// Completes the message with the player's limits. With a cap of 5 and 2 videos watched in the
    /// current cycle, 3 views remain. The time since the last video is cut to whole seconds, so
    /// 90.9 becomes 90.
    /// </summary>
    private VideoAdTrackingData Describe(TrackingVideoAdSeeEvent seen)
    {
        var videos = InfoService.Player.VideoAdsInfo;
        var cap = videos.GetCycleAdCap(seen.EntityId);
        var seconds = seen.LastAdWatchedTime == BeforeAnyVideo
            ? VideoAdTrackingData.NeverWatched
            : (int)(Now - seen.LastAdWatchedTime).TotalSeconds;
        return new(seen.VideoAdId, seen.AdType, VideoAdAction.See, cap - videos.GetWatchedAdsInCycle(seen.EntityId, Now), cap, seconds,
            seen.Provider, 0);
    }

    private void InitializeTechTracking()
    {
        var tech = new TechTrackingEmitter(MessageHub);
        Listen<TechFunnelLoadingProcessEvent>(tech.TechFunnelLoadingProcessEvent);
        Listen<StaticAssetsLoadedEvent>(e => tech.StaticAssetsLoaded(Now, e.DurationInSec));
        Listen<DynamicDataLoadedEvent>(e => tech.DynamicDataLoaded(Now, e.DurationInSec));
        Listen<ApplicationLifecycleChangedEvent>(e =>
        {
            ProfilingService.OnApplicationLifecycleChangedEvent(e.AppLifecycle);
            tech.AppLifecycleChanged(Now, e.AppLifecycle);
        });
        Listen<FpsStatisticSampledEvent>(
            e => tech.FpsStatisticSampled(
                Now, e.LowFpsMode, e.MidFpsMode, e.HighFpsMode, e.MinFps, e.MaxFps, e.AverageFps, e.PerformanceLevel));
        Listen<GameQuitEvent>(_ => tech.QuitDueToErrorAfterReload(Now));
        Listen<SocketServerConnectionStateChangedEvent>(e => tech.SocketServerConnectionStateChanged(Now, e.IsConnected));
        Listen<VideoAdImpressionSuccessEvent>(e => Managers.ForEach(manager => manager.SendAdRevenue(e.ImpressionData)));
    }

    /// <summary>Sends a record, unless no simulation has started yet.</summary>
    private void Send<T>(Action<TrackingEventEmitter, T> send)
        where T : IMessage => Listen<T>(message =>
    {
        // The emitter is read for each message and not when subscribing, because every new
        // simulation brings its own. Listeners can therefore be added once and stay in place.
        if (ClientTrackingEmitter is { } emitter)
            send(emitter, message);
    });

    /// <summary>
    /// Departure is sent with both the start and the finish of a journey, so the two records carry
    /// the same time.
    /// </summary>
    private sealed record Journey(string From, string To, DateTime Departure, bool IsInitialLoading);
}
