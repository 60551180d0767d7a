/*
 * Takes the game from its launch to the app context through one chain of states: start the network
 * services, choose a login, prepare and show the loading screen, ask for permissions, connect, and
 * hand over. The login configuration, kept in the network info service, links the steps; the
 * seasonal events and the network setup read it, so both come after the choice. Connecting is a
 * nested chart with its own retry loop, which ends when the game design is loaded. The app context
 * is nested in the last state.
 */
using EventType = Pallmere.Game.Events.SeasonalEventService.EventType;

namespace Pallmere.Game.Startup;

/// <summary>Connects the game to its server or its offline replacement. It runs once and then starts the app context.</summary>
public sealed partial class RootState : GameState
{
    /// <summary>The name of the scene object that is visible until the loading screen opens.</summary>
    public const string SplashScreen = "SplashScreen";

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IChatServiceWrapper ChatServiceWrapper = null!;
    [Install] public IPallmereSocketPushService PallmereSocketPushService = null!;
    [Install] public IMultiplayerDataChangedService MultiplayerDataChangedService = null!;
    [Install] public IStompSocketService StompSocketService = null!;
    [Install] public INetworkInfoService NetworkInfoService = null!;
    [Install] public ILoadingScreenService LoadingScreenService = null!;
    [Install] public INetworkStateMachine NetworkStateMachine = null!;
    [Install] public ILocalPersistenceService LocalPersistenceService = null!;
    [Install] public IDeviceNotificationService DeviceNotificationService = null!;
    [Install] public ITrackingService TrackingService = null!;
    [Install] public IGameDesignProviderService GameDesignProviderService = null!;
    [Install] public ILocalizationProviderService LocalizationProviderService = null!;
    [Install] public IZoneActionQueueService ZoneActionQueueService = null!;
    [Install] public IZoneActionFilePersistenceService ZoneActionFilePersistenceService = null!;
    [Install] public ISeasonalEventService SeasonalEventService = null!;

    public LoadGameDesignState LoadGameDesignState { get; init; } = new();

    public required AppContextState AppContextState { get; init; }

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var initial = editor.Initial("Initial");
        var initNetwork = editor.State("InitNetwork");
        var loginOption = editor.Choice("LoginOptionChoice");
        var loginScreen = editor.State("LoginScreen");
        var preloadLoadingScreen = editor.State("PreloadLoadingScreenUi");
        var seasonalEvents = editor.State("InitSeasonalEventService");
        var openLoadingScreen = editor.State("OpenLoadingScreen");
        var trackingPrompt = editor.State("attPromptState");
        var notificationPrompt = editor.State("askForNotificationPermissionPopup");
        var marketingTracking = editor.State("initMarketingTracking");
        var startNetwork = editor.State("StartNetworkStatemachine");
        var appContext = editor.State("AppContextState");

        initial.Transition().Target(initNetwork);

        initNetwork.Entry(LoadingScreenService.Start);
        // The services start before a login is chosen. The host reaches the network service later,
        // when the loading screen opens.
        initNetwork.Entry(StartNetworkServices);
        initNetwork.Transition().Target(loginOption);
        initNetwork.StopMeasure(ProfilingService.AppBoot);

        // Adds the transitions between the choice, the login screen and the next state. Whichever
        // way is taken, the configuration is set before the loading screen is preloaded.
        SetupLogin(loginOption, loginScreen, preloadLoadingScreen);

        preloadLoadingScreen.DoTechTracking("Loading Screen Ui preloading");
        preloadLoadingScreen.Entry(() => MessageHub.Publish(new StartLoadingGameEvent()));
        // The state is left when the preloading reports completion, so the screen is ready before
        // it is shown further down.
        preloadLoadingScreen.Do(LoadingScreenService.PreloadUi);
        preloadLoadingScreen.Transition().Target(seasonalEvents);

        SetupSeasonalEvents(seasonalEvents);
        seasonalEvents.Transition().Target(openLoadingScreen);

        openLoadingScreen.DoTechTracking("Loading Screen presented");
        // Has to run after the login and before the network state machine starts, because it sets
        // the host and settles which credentials remain.
        openLoadingScreen.Entry(ConfigureNetworkService);
        openLoadingScreen.Entry(() => LoadingScreenService.ShowLoadingScreen(LoadingCategory.InitialBoot));
        openLoadingScreen.Transition().Target(trackingPrompt);
        // The splash screen goes on exit, after the loading screen was requested on entry, so that
        // there is no gap between the two.
        openLoadingScreen.Exit(DestroySplashScreen);

        trackingPrompt.DoTechTracking("Tracking permission dialog");
        trackingPrompt.Entry(TrackingService.ShowAttPrompt);
        trackingPrompt.TransitionDelayed(notificationPrompt);

        notificationPrompt.DoTechTracking("Notification permission dialog");
        notificationPrompt.Entry(DeviceNotificationService.AskForNotificationPermissionPopup);
        notificationPrompt.Transition().Target(marketingTracking);

        marketingTracking.DoTechTracking("Marketing tracking initialization");
        // Stays behind the tracking prompt, so that the player is asked before marketing tracking
        // is initialized.
        marketingTracking.Entry(TrackingService.InitializeMarketingTracking);
        marketingTracking.Transition().Target(startNetwork);

        startNetwork.Nest(SetupStartNetworkAndConnectState);
        // Taken when the nested chart reaches its final state. Connection errors are handled
        // inside that chart and don't get here.
        startNetwork.Transition().Target(appContext);

        appContext.Entry(() => MessageHub.Publish(new LoadingProgressEvent(LoadingTaskSize.Small)));
        appContext.Nest(AppContextState.SetupStateChart);
    }

    /// <summary>
    /// Can run twice: when the login screen opens and again when the loading screen was shown. The
    /// second time there is no such object left, which the null check allows.
    /// </summary>
    internal static void DestroySplashScreen() => LoadedScenes.Find(SplashScreen)?.Destroy();

    private void StartNetworkServices()
    {
        StompSocketService.Start();
        MultiplayerDataChangedService.Start();
        ChatServiceWrapper.Start();
        PallmereSocketPushService.Start();
        NetworkService.Start();
        NetworkInfoService.Start();
        GameDesignProviderService.Start();
        ZoneActionFilePersistenceService.Start();
        ZoneActionQueueService.Start();
        LocalizationProviderService.Start();
    }

    private void SetupSeasonalEvents(IStateChartStateEditor state)
    {
        state.DoTechTracking("Seasonal Event Service initialization");
        state.Entry(SeasonalEventService.Start);
        state.Entry(DisableVisibleSeasonalEventsForNewAccounts);
        // Each event type adds an activity of its own, and the state ends when all are completed:
        // with three types, it waits for three. The loop variable is new in each round, so each
        // lambda keeps its own type.
        foreach (var type in Enum.GetValues<EventType>())
            state.Do(activity => SeasonalEventService.UpdateLoadedEventUiDefinition(type, activity));
    }

    /// <summary>
    /// Runs after the service's start, which is registered before it, and depends on the login that
    /// was chosen earlier.
    /// </summary>
    private void DisableVisibleSeasonalEventsForNewAccounts()
    {
        if (NetworkInfoService.LoginConfiguration.IsCreateNewAccount())
            SeasonalEventService.ResetVisibleEvents();
    }

    /// <summary>
    /// The usual way leads from the start through the ready event to the game design and the end.
    /// After an error the player sees the retry screen, and a request to retry leads to waiting for
    /// the next ready event, from where the loading of the game design is entered.
    /// </summary>
    private void SetupStartNetworkAndConnectState(IStateChartEditor editor)
    {
        var start = editor.State("StartNetworkStatemachine");
        var retry = editor.State("RetryNetworkConnectionScreen");
        var reconnect = editor.State("WaitingForReconnect");
        var loadGameDesign = editor.State("LoadGameDesign");
        var landingPage = editor.State("redirectToLandingPage");

        editor.Initial().Transition().Target(start);

        start.DoTechTracking("Network Statemachine startup");
        // The state machine is started here and not again on a retry. The reconnect state just
        // listens for the outcome.
        start.Entry(NetworkStateMachine.Start);
        start.Event<NetworkErrorEvent>().Target(retry);
        // In the browser, a failed authentication during the first start sends the player to the
        // landing page. No transition leads out of that state, so the startup doesn't continue
        // from there. The same error in a later state opens the retry screen on every platform.
        start.Event<NetworkAuthenticationErrorEvent>().Condition(ApplicationHelper.IsWebGL).Target(landingPage);
        start.Event<NetworkAuthenticationErrorEvent>().ElseCondition().Target(retry);
        start.Event<NetworkPortalUnreachableEvent>().Target(retry);
        start.Event<ZoneReadyEvent>().Target(loadGameDesign);

        landingPage.Entry(NetworkService.RedirectToLandingPage);

        retry.Entry(SystemPopupService.OpenRetryScreen);
        retry.Event<UserRequestsRetryInternetConnectionEvent>().Target(reconnect);
        retry.Exit(SystemPopupService.CloseRetryScreen);

        reconnect.Entry(LoadingScreenService.ShowDownloadMode);
        reconnect.Event<NetworkErrorEvent>().Target(retry);
        reconnect.Event<NetworkAuthenticationErrorEvent>().Target(retry);
        reconnect.Event<NetworkPortalUnreachableEvent>().Target(retry);
        reconnect.Event<ZoneReadyEvent>().Target(loadGameDesign);
        // Hides the download display on every way out, whether the zone is ready or the retry
        // screen opens again.
        reconnect.Exit(LoadingScreenService.HideDownloadMode);

        loadGameDesign.Nest(LoadGameDesignState.SetupStateChart);
        // An error interrupts the loading. After a retry, the next ready event enters this state
        // again.
        loadGameDesign.Event<NetworkErrorEvent>().Target(retry);
        loadGameDesign.Event<NetworkAuthenticationErrorEvent>().Target(retry);
        // A restart skips the retry screen, so the player isn't asked first.
        loadGameDesign.On<RestartGameAction>().Target(reconnect);
        // Has no event, so it waits until the nested chart has finished.
        loadGameDesign.Transition().Target(editor.Final());
    }
}
