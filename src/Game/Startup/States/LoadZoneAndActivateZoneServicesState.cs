/*
 * Brings a zone to life in a fixed order: the simulation gets the state, new accounts take their
 * own branch, the tutorial decides about notifications and a download, and the zone services start
 * last. The container has to be set before the chart runs, and stopping the simulation clears it.
 * Two further entry points take the zone down again: one quiets ticks, agents, screens and message
 * handlers before the world is unloaded, the other builds a chart that stops the services and then
 * the simulation.
 */
using Pallmere.Pipeline;

namespace Pallmere.Game.Startup;

/// <summary>Starts the simulation with the fetched state and then the zone's services, and stops both again.</summary>
public sealed partial class LoadZoneAndActivateZoneServicesState : GameState
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IDeviceNotificationService DeviceNotificationService = null!;
    [Install] public IZoneSimulationService ZoneSimulationService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public INetworkInfoService NetworkInfoService = null!;
    [Install] public IViewGameDesignData ViewGameDesignData = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public ITimeProvider TimeProvider = null!;
    [Install] public ITrackingService TrackingService = null!;
    [Install] public IGameDesignProviderService GameDesignProviderService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public IStageLoadingService StageLoadingService = null!;
    [Install] public ICharacterLocationService CharacterLocationService = null!;
    [Install] public IAiAgentUpdateService AiAgentUpdateService = null!;
    [Install] public IMainHudService MainHudService = null!;
    [Install] public IZoneActionFilePersistenceService ZoneActionFilePersistenceService = null!;

    /// <summary>
    /// The same instance is started by the startup chart and stopped by the cleanup chart, so both
    /// charts must be built from the same object of this class.
    /// </summary>
    private readonly ZoneServices _zoneServices = new();

    /// <summary>The quest whose completion ends the tutorial.</summary>
    public required EntityId TutorialQuestId { get; init; }

    /// <summary>The state for the simulation. It is set before the chart starts, and null again after the simulation was stopped.</summary>
    public ZoneStateContainer? Container { get; set; }

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var initial = editor.Initial("Initial");
        var startSimulation = editor.State("StartZoneSimulation");
        var isNewAccount = editor.Choice("CreateNewAccountChoice");
        var isTutorialComplete = editor.Choice("isTutorialCompleteChoice");
        var startServices = editor.State("ActivatePreGameworldLoadingServices");
        var downloadTutorial = editor.State("DownloadTutorialAssets");

        initial.Transition().Target(startSimulation);

        startSimulation.DoTechTracking("ZoneSimulation creation");
        startSimulation.Entry(StartZoneSimulationService);
        startSimulation.Entry(TrackingService.ReInitializeEventTracking);
        // The choices that follow read the player's level and quests, so they come after the
        // simulation has received the state.
        startSimulation.Transition().Target(isNewAccount);

        // The call builds the whole branch and returns its first state. Its two exits lead to the
        // tutorial choice or, if the tutorial is skipped, directly to the services.
        isNewAccount.Transition().Condition(IsCreateNewAccount).Target(SetupNewAccount(editor, isTutorialComplete, startServices));
        isNewAccount.Transition().ElseCondition().Target(isTutorialComplete);

        // Notifications are enabled at once if the tutorial quest is completed. Otherwise that
        // waits for the completion event, whose subscription is made on the way to the download.
        isTutorialComplete.Transition().Condition(IsTutorialComplete).Effect(SetNotificationsEnabled).Target(startServices);
        isTutorialComplete.Transition().ElseCondition().Effect(SubscribeToTutorialCompletion).Target(downloadTutorial);

        // The services start only when the coroutine has ended, so the tutorial's assets are
        // requested before them.
        downloadTutorial.WaitForCoroutine(WaitForDownload).Transition().Target(startServices);

        startServices.DoTechTracking("ZoneService initialization");
        startServices.Entry(_zoneServices.StartZoneServices);
        startServices.Entry(MainHudService.SetShowMergeTwoBoardAfterLoginInHomeStage);
        // The lambda delays the check until the state is entered, when the player's quests can be
        // read. It passes false while the tutorial quest is still open.
        startServices.Entry(() => StageLoadingService.SetStageAssetDownloadingEnabled(IsTutorialComplete()));
        startServices.Transition().Target(editor.Final("Final"));
    }

    /// <summary>Stops everything that happens in the world before the world is unloaded.</summary>
    public void RunPreZoneUnloadingCleanup()
    {
        // Subscriptions with another origin, such as System, are kept.
        TickProvider.ClearAllSubscriptionsWithOrigin(SubscriptionOrigin.Zone);
        if (AiAgentUpdateService.IsActive)
            AiAgentUpdateService.Stop();
        UiService.CloseAllUiOnAllLayersExcept([LayerType.System, LayerType.GameWorld]);
        foreach (var component in GameWorldReferenceService.InteractableRoot.SceneObject.GetAllInChildren<Component>())
            MessageHub.UnsubscribeAll(component);
    }

    public void SetupZoneServicesCleanupState(IStateChartEditor editor)
    {
        var cleanup = editor.State("Cleanup");
        editor.Initial().Transition().Target(cleanup);
        // This also runs if the tutorial was complete at login and nothing had been subscribed.
        cleanup.Entry(UnsubscribeFromTutorialCompletion);
        cleanup.Transition().Target(editor.Final());
        // The reverse of the start order: the services stop while the simulation still runs, and
        // the simulation stops after them.
        cleanup.Exit(_zoneServices.StopZoneServices);
        cleanup.Exit(StopZoneSimulationService);
    }

    private void StartZoneSimulationService()
    {
        var zone = new ZoneContainer { Config = GameDesignProviderService.CreateZoneConfigContainer(), State = Container! };

        // Online, the server updates old states.
        var isOffline = NetworkInfoService.IsOfflineMode();
        // An offline save may stem from an older game design, so it is repaired before the
        // simulation gets it. Unveiling needs the started simulation and therefore comes
        // afterwards.
        if (isOffline)
            BringUpToDate(zone);
        ZoneSimulationService.StartZoneSimulation(zone, ViewGameDesignData);
        if (isOffline)
            ZoneSimulationService.UnveilLatecomers();
    }

    private void BringUpToDate(ZoneContainer zone)
    {
        // The result maps the name of each list to the number of entries that were dropped from
        // it. An empty result means there is nothing to keep or to log.
        var dropped = SaveRepair.Apply(zone.State, zone.Config, TimeProvider.GetDateTimeNow());
        // The save as it was read is kept if anything was dropped. It is marked as missed if at
        // least one of the affected lists counts among the belongings.
        if (dropped.Count > 0)
            ZoneActionFilePersistenceService.KeepWhatWasRead(isMissed: dropped.Keys.Any(SaveRepair.Belongings.Contains));
        foreach (var (list, count) in dropped)
        {
            CoreLogger.Warning(
                PallmereClientLoggerCategory.PallmereClient_Loading, $"The game no longer has {count} of the save's {list}. They were dropped.");
        }

        if (zone.Config.Player.VideoAdConfigs is { } placements)
            VideoAdsStateExporter.AddMissingPlacements(placements, zone.State);
    }

    private void StopZoneSimulationService()
    {
        ZoneSimulationService.StopZoneSimulation();
        // The next start reads the container without a null check, so a new one must be set before
        // the chart runs again.
        Container = null;
    }

    private bool IsTutorialComplete() => InfoService.Player.QuestsInfo.IsQuestCompleted(TutorialQuestId);

    private void SubscribeToTutorialCompletion() => MessageHub.Subscribe<CinematicTutorialCompleteEvent>(OnTutorialCompleted);

    /// <summary>
    /// Works because both calls name the same method. A lambda in each place would be two different
    /// handlers, and the first would stay subscribed.
    /// </summary>
    private void UnsubscribeFromTutorialCompletion() => MessageHub.Unsubscribe<CinematicTutorialCompleteEvent>(OnTutorialCompleted);

    private void OnTutorialCompleted(CinematicTutorialCompleteEvent message) => SetNotificationsEnabled();

    private void SetNotificationsEnabled() => DeviceNotificationService.SetNotificationEnabled();

    private IEnumerator WaitForDownload()
    {
        // Ending here completes the coroutine without a download, so the chart goes on to the
        // services.
        if (!ApplicationHelper.ShouldDownloadAssetBundles())
            yield break;
        yield return CatalogueDownloader.Instance.TriggerDownload(
            nameof(CatalogueLabels.Tutorial),
            download => MessageHub.Publish(new DownloadProgressChangedEvent(download.Progress, download.TotalDownloadSize)));
    }
}
