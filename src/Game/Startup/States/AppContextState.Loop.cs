/*
 * Wires the states from fetching data to a running zone: fetch, localization, game design, the
 * shop when online, zone services, ZoneReadyState. Errors before the zone runs lead straight to a
 * retry or session screen, while most failures of a running zone first pass a clean-up state that
 * unloads the world. The ways back meet in the choices of SetupCleanUps and return to
 * LoadGameDesignState, from which the chain starts again at the fetch. Crossings holds the states
 * that several of the set-up methods need as targets.
 */
namespace Pallmere.Game.Startup;

/// <summary>The states that lead to a running zone, and the transitions that return to them.</summary>
public sealed partial class AppContextState
{
    /// <summary>States to which both the normal start and several returns lead.</summary>
    private sealed class Crossings(IStateChartEditor editor)
    {
        public IStateChartStateEditor LoadGameDesign { get; } = editor.State("LoadGameDesignState");
        public IStateChartStateEditor Retry { get; } = editor.State("RetryNetworkConnectionScreen");
        public IStateChartStateEditor Reconnect { get; } = editor.State("WaitingForReconnect");
        public IStateChartStateEditor SessionInvalid { get; } = editor.State("sessionInvalidScreen");
        public IStateChartStateEditor CleanUpError { get; } = editor.State("CleanUpNetworkError");
        public IStateChartStateEditor CleanUpRestart { get; } = editor.State("CleanUpNetworkRestart");
        public IStateChartStateEditor Reload { get; } = editor.State("ReloadGameState");
        public IStateChartStateEditor Banned { get; } = editor.State("AccountBannedState");

        /// <summary>
        /// For states in which no zone is running yet, so they can go to the screens without
        /// unloading anything. ZoneReadyState wires NetworkErrorEvent itself, because it has to
        /// pass CleanUpNetworkError first.
        /// </summary>
        public void LeaveOnNetworkErrors(IStateChartStateEditor state)
        {
            state.Event<NetworkErrorEvent>().Target(Retry);
            state.Event<NetworkAuthenticationErrorEvent>().Target(SessionInvalid);
        }
    }

    private void SetupSharedGameWorldState(IStateChartEditor editor)
    {
        var crossings = new Crossings(editor);
        // Comes before SetupLoading, which needs the state returned here as the target of its last
        // transitions.
        var startZone = SetupRunningZone(editor, crossings);
        SetupLoading(editor, crossings, startZone);
        SetupCleanUps(editor, crossings);
    }

    private void SetupLoading(IStateChartEditor editor, Crossings to, IStateChartVertexEditor startZone)
    {
        var fetch = editor.State("FetchZoneData");
        var localization = editor.State("LoadLocalizationState");
        var loadDesign = editor.State("PreLoadingGdd");
        var hasShop = editor.Choice("cashShopChoice");
        var shop = editor.State("activateShop");

        editor.Initial().Transition().Target(fetch);

        // The first start skips this state and begins at the fetch. Only returns after a restart
        // or a lost connection enter it, and it then leads into the same fetch.
        to.LoadGameDesign.Nest(_loadGameDesignState.SetupStateChart);
        to.LeaveOnNetworkErrors(to.LoadGameDesign);
        to.LoadGameDesign.On<RestartGameAction>().Target(to.Reconnect);
        to.LoadGameDesign.Transition().Target(fetch);

        fetch.StartMeasureSafe(DynamicAssetLoadingTime, restartIfActive: true);
        fetch.Nest(_fetchZoneDataState.SetupStateChart);
        to.LeaveOnNetworkErrors(fetch);
        fetch.EventDelayed<RestartGameAction>().Target(to.LoadGameDesign);
        fetch.Transition().Target(localization);

        localization.DoTechTracking("Localization initialization");
        localization.Nest(_loadLocalizationState.SetupStateChart);
        to.LeaveOnNetworkErrors(localization);
        localization.On<RestartGameAction>().Target(to.Reconnect);
        localization.Transition().Target(loadDesign);

        loadDesign.DoTechTracking("Game Design initialization");
        loadDesign.Do(activity => GameDesignProviderService.LoadGameDesignData(_fetchZoneDataState.Container, activity));
        loadDesign.Exit(GameDesignProviderService.UnloadGdBundle);
        loadDesign.Measure("initializeGameDesignProvider");
        // From here on a restart goes through ReloadGameState, which purges the server model and
        // stops services. The earlier states only go back to wait for the network or to load the
        // design again.
        loadDesign.Event<RestartGameAction>().Target(to.Reload);
        loadDesign.Transition().Target(hasShop);

        hasShop.Transition().NotCondition(NetworkInfoService.IsOfflineMode).Target(shop);
        hasShop.Transition().ElseCondition().Target(startZone);

        shop.Nest(_activateShopState.SetupStateChart);
        // A restart can interrupt the shop chart halfway, so the effect stops whatever part of its
        // services is already active.
        shop.On<RestartGameAction>().Effect(_activateShopState.StopPaymentAndCrmServices).Target(to.Reconnect);
        shop.Transition().Target(startZone);
    }

    /// <returns>The state that starts the zone.</returns>
    private IStateChartStateEditor SetupRunningZone(IStateChartEditor editor, Crossings to)
    {
        var startZone = editor.State("activateZoneServicesState");
        var hasErrors = editor.Choice("HasNetworkErrorsChoice");
        var zoneReady = editor.State("ZoneReadyState");

        // Handed over in an entry action, so that the nested chart finds the container of the
        // latest fetch and not that of an earlier round.
        startZone.Entry(() => ZoneServicesState.Container = _fetchZoneDataState.Container);
        startZone.Entry(() => MessageHub.Publish(new LoadingProgressEvent(LoadingTaskSize.Small)));
        startZone.Nest(ZoneServicesState.SetupStateChart);
        startZone.Exit(() => MessageHub.Publish(new ZoneLoadedEvent()));
        startZone.Event<RestartGameAction>().Target(to.Reload);
        startZone.Transition().Target(hasErrors);

        // PreLoadingGdd, activateShop and this start have no transition of their own for
        // NetworkErrorEvent. An error during them is therefore found here by asking for the
        // current state, before the zone counts as ready.
        hasErrors.Transition().Condition(NetworkInfoService.IsInNetworkErrorState).Target(to.CleanUpError);
        hasErrors.Transition().ElseCondition().Target(zoneReady);

        zoneReady.Entry(LocalizationServiceWrapper.SubscribeToLocalizationChanges);
        // Set once for each entry into the running zone. Travel between stages stays inside this
        // state and doesn't set it again.
        zoneReady.Entry(() => _evaluateQuestsOnStageEnter = true);
        zoneReady.Nest(SetupZoneReadyState);
        zoneReady.Exit(LocalizationServiceWrapper.UnsubscribeFromLocalizationChanges);
        zoneReady.Event<RestartGameAction>().Target(to.Reload);
        zoneReady.Event<NetworkErrorEvent>().Target(to.CleanUpError);
        zoneReady.Event<ZoneActionValidationTimeOutEvent>().Target(to.CleanUpRestart);
        // The effect counts the player's goods now, because CleanUpNetworkRestart purges the
        // server model on entry. The comparison follows when the game is ready to play again.
        zoneReady.Event<ServerActionOutcomeUnknownEvent>().Effect(TellOutcomeAfterLoading).Target(to.CleanUpRestart);
        zoneReady.Event<NetworkAuthenticationErrorEvent>().Target(to.SessionInvalid);
        zoneReady.Event<NetworkAccountBannedEvent>().Target(to.Banned);
        return startZone;
    }

    private void SetupCleanUps(IStateChartEditor editor, Crossings to)
    {
        var isReady = editor.Choice("ZoneReadyAfterCleanupChoice");
        var hasFailedMeanwhile = editor.Choice("NetworkErrorDuringCleanupChoice");
        var reconnect = to.Reconnect;
        var landingPage = editor.State("redirectToLandingPage");

        // The zone can become ready while the world is still unloading, when no state waits for
        // ZoneReadyEvent. Asking first avoids waiting for an event that has already passed: if the
        // zone is ready, loading starts at once, otherwise WaitingForReconnect waits for the
        // event.
        isReady.Transition().Condition(IsNetworkZoneReady).Effect(PublishGameRestartedEvent).Target(to.LoadGameDesign);
        isReady.Transition().ElseCondition().Target(reconnect);

        // The new login runs while the world unloads, when no state listens for its failure.
        hasFailedMeanwhile.Transition().Condition(NetworkInfoService.IsInNetworkErrorState).Target(to.Retry);
        hasFailedMeanwhile.Transition().ElseCondition().Target(isReady);

        to.Retry.DoTechTracking("Waiting for user for network retry");
        to.Retry.Entry(SystemPopupService.OpenRetryScreen);
        to.Retry.Exit(SystemPopupService.CloseRetryScreen);
        // If the connection comes back by itself, the game goes on without the player's tap. A tap
        // leads to the check of the zone instead.
        to.Retry.Event<ZoneReadyEvent>().Effect(PublishGameRestartedEvent).Target(to.LoadGameDesign);
        to.Retry.Event<UserRequestsRetryInternetConnectionEvent>().Target(isReady);

        to.SessionInvalid.Entry(OpenSessionInvalidScreen);
        // In the browser the player leaves for the landing page, and that state has no transition
        // out. Elsewhere the old session is dropped and the world unloaded.
        to.SessionInvalid.Event<UserRequestsRetryInternetConnectionEvent>().Condition(ApplicationHelper.IsWebGL).Target(landingPage);
        to.SessionInvalid.Event<UserRequestsRetryInternetConnectionEvent>().ElseCondition().Target(to.CleanUpRestart);

        landingPage.Entry(NetworkService.RedirectToLandingPage);

        reconnect.DoTechTracking("Waiting for Network");
        reconnect.Entry(LoadingScreenService.ShowDownloadMode);
        reconnect.Exit(LoadingScreenService.HideDownloadMode);
        to.LeaveOnNetworkErrors(reconnect);
        reconnect.Event<NetworkAccountBannedEvent>().Target(to.Banned);
        reconnect.Event<ZoneReadyEvent>().Effect(PublishGameRestartedEvent).Target(to.LoadGameDesign);

        to.CleanUpError.Entry(OpenLoadingScreen);
        to.CleanUpError.Nest(UnloadGameWorldAndStopZoneSimulationIfRunning);
        to.CleanUpError.Transition().Target(to.Retry);

        to.CleanUpRestart.Entry(OpenLoadingScreen);
        // This clean-up drops the session as well as the server model, both before the unloading
        // begins. CleanUpNetworkError does neither, and ReloadGameState keeps the session.
        to.CleanUpRestart.Entry(NetworkService.InvalidateSessionAndZoneData);
        to.CleanUpRestart.Entry(ServerRequestService.PurgeServerModel);
        to.CleanUpRestart.Nest(UnloadGameWorldAndStopZoneSimulationIfRunning);
        // Sent on exit, and so only after the nested unloading has finished.
        to.CleanUpRestart.Exit(() => MessageHub.Publish(new AutomaticRequestsRetryInternetConnectionEvent()));
        to.CleanUpRestart.Transition().Target(hasFailedMeanwhile);

        to.Reload.Entry(OpenLoadingScreen);
        to.Reload.Entry(ServerRequestService.ClearPendingActions);
        to.Reload.Entry(ServerRequestService.PurgeServerModel);
        to.Reload.Nest(UnloadGameWorldAndStopZoneSimulationIfRunning);
        to.Reload.Transition().Effect(PublishGameRestartedEvent).Target(hasFailedMeanwhile);

        to.Banned.Entry(OpenLoadingScreen);
        to.Banned.Event<RestartGameAction>().Target(isReady);
    }

    /// <summary>
    /// Nested in all three clean-up states. Both branches end in stopping the zone and shop
    /// services; only the unloading of the world is optional. ReloadGameState, for instance, can be
    /// entered from PreLoadingGdd, before this round has loaded a stage.
    /// </summary>
    private void UnloadGameWorldAndStopZoneSimulationIfRunning(IStateChartEditor editor)
    {
        var isRunning = editor.Choice("GameWorldRunningChoice");
        var unload = editor.State("UnloadGameWorld");
        var stopServices = editor.State("CleanupAndStopZoneService");
        var final = editor.Final();

        editor.Initial().Transition().Target(isRunning);
        // A lambda, so that the service is asked when the choice is reached and not while the
        // chart is being built.
        isRunning.Transition().Condition(() => StageLoadingService.IsActive).Target(unload);
        isRunning.Transition().ElseCondition().Target(stopServices);

        unload.Entry(ZoneServicesState.RunPreZoneUnloadingCleanup);
        unload.Do(StageLoadingService.UnloadGameWorldWithActivity);
        unload.Transition().Target(stopServices);

        stopServices.Nest(ZoneServicesState.SetupZoneServicesCleanupState);
        stopServices.Exit(_activateShopState.StopPaymentAndCrmServices);
        stopServices.Transition().Target(final);
    }

    /// <summary>
    /// Offline counts as ready, because WaitingForReconnect is left only through network events.
    /// </summary>
    private bool IsNetworkZoneReady() => NetworkInfoService.IsZoneReady() || NetworkInfoService.IsOfflineMode();

    private void PublishGameRestartedEvent() => MessageHub.Publish(new GameRestartedEvent());

    private void OpenLoadingScreen() => LoadingScreenService.ShowLoadingScreen(LoadingCategory.ReloadZone);

    /// <summary>
    /// The popup's callback publishes the same event that the session state listens for, so closing
    /// the loop needs no other link between them.
    /// </summary>
    private void OpenSessionInvalidScreen() =>
        SystemPopupService.OpenSessionInvalidErrorPopup(() => MessageHub.Publish(new UserRequestsRetryInternetConnectionEvent()));
}
