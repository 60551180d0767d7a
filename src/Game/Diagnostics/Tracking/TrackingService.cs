/*
 * Starts and stops tracking and connects its parts. StartService creates the journal and adds the
 * listeners needed during loading; InitializeMarketingTracking adds the managers and the other
 * listeners later, and ReInitializeEventTracking brings a new collector and emitter for each
 * simulation. Listeners are wrapped so that failures and late messages do no harm, and they are
 * registered under this service, so StopService can remove them together. Longer-lived data is
 * kept in TrackingServiceState and read from there at each use.
 */
namespace Pallmere.Game.Diagnostics;

public sealed class TrackingServiceState : IServiceData
{
    /// <summary>The collector, or null before the first simulation has started.</summary>
    public TrackingDataCollector? EventTracking { get; set; }

    /// <summary>
    /// Set at the beginning of StartService and not null from then on. Code that runs earlier must
    /// not use it.
    /// </summary>
    public MarketingJournal Journal { get; set; } = null!;

    /// <summary>Sends the facts about returning players. It isn't in the list of managers.</summary>
    public AttributionSdkManager AttributionSdkManager { get; set; } = null!;

    public List<IMarketingSDKManager> MarketingSDKManagers { get; } = [];

    /// <summary>
    /// Keeps the opening notification from being reported again when ShowAttPrompt is called
    /// several times.
    /// </summary>
    public bool AppStartedByNotificationTrackingSent { get; set; }

    public bool HasTracked1hAction { get; set; }
}

/// <inheritdoc cref="ITrackingService"/>
public sealed partial class TrackingService : BaseService<TrackingServiceState>, ITrackingService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeProvider = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IDeviceNotificationService DeviceNotificationService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public IAppTrackingTransparencyService AppTrackingTransparencyService = null!;
    [Install] public IConsentManagementService ConsentManagementService = null!;
    [Install] public IStageLoadingService StageLoadingService = null!;
    [Install] public IPerformanceTuningService PerformanceTuningService = null!;

    public required PlayerLevelToRetentionDay[] LevelToRetentionDays { get; init; }

    /// <summary>
    /// Handed to the attribution managers when they are created, the first of them in StartService.
    /// Replacing the settings later doesn't reach existing managers.
    /// </summary>
    public AttributionSettings Attribution { get; set; } = new();

    /// <summary>
    /// Whether records are also created from the simulation's messages. This is off by default, because the server derives them itself.
    /// </summary>
    public bool CollectsBackendRecords { get; set; }

    public IAttributionSdk AttributionSdk => State.Journal;

    private TrackingEventEmitter? ClientTrackingEmitter => State.EventTracking?.ClientTrackingEmitter;

    private DateTime Now => TimeProvider.GetDateTimeNow();

    public void InitializeMarketingTracking()
    {
        // A filled list shows that the listeners have been added; adding them twice would send
        // each record twice. StopService empties the list, so initialization is possible again
        // after a stop.
        if (State.MarketingSDKManagers.Count > 0)
            return;
        AddMarketingSDKManagers();
        InitializeTechTracking();
        SetupClientTrackingListeners();
        SetupMarketingListeners();
    }

    public void ShowAttPrompt()
    {
        // Other platforms skip both steps, the report of the opening notification as well as the
        // prompt.
        if (!Platform.IsPhone)
            return;
        ManageNotificationTrackingIfAppWasClosed();
        AppTrackingTransparencyService.AskForTrackingAuthorizationIfNeeded();
    }

    public void ReInitializeEventTracking()
    {
        // The old collector must be detached first, or it would keep reacting to messages next to
        // the new one.
        State.EventTracking?.UnsubscribeFromAllEvents();
        var emitter = new TrackingEventEmitter(InfoService.Stage, InfoService.Player, InfoService.GameDesign, MessageHub);
        // The stage has to implement IZoneLocator as well, otherwise the cast throws. The
        // collector is created even if it collects nothing, because client tracking gets its
        // emitter from it.
        State.EventTracking = new TrackingDataCollector(MessageHub, emitter, (IZoneLocator)InfoService.Stage);
        if (CollectsBackendRecords)
            State.EventTracking.SetupAllListeners();
    }

    protected override void StartService()
    {
        // Passed as a function because neither the session nor the consent is known yet; both are
        // read whenever the journal asks. The journal must exist before the retention setup below,
        // which hands it to a manager.
        State.Journal = new MarketingJournal(() => IsMarketingTrackingAllowed() && ConsentManagementService.AllowsTracking());
        State.HasTracked1hAction = Preferences.GetInt(HasTracked1hActionKey) == 1;
        SetupM2eRetentionTestTracking();

        // Loading begins some time before the other listeners are added.
        Listen<StartLoadingGameEvent>(static _ => ProfilingService.StartMeasureSafe(ProfilingService.GameStart, restartIfActive: true));
    }

    protected override void StopService()
    {
        // The managers are disabled before the list is cleared, since they can't be reached
        // through it afterwards.
        State.MarketingSDKManagers.ForEach(static manager => manager.SetEnabled(false));
        State.MarketingSDKManagers.Clear();
        MessageHub.UnsubscribeAll(this);
        State.EventTracking?.UnsubscribeFromAllEvents();
        TimedTaskService.RemoveTask(ref _artificialLogin);
    }

    private void ManageNotificationTrackingIfAppWasClosed()
    {
        // Requires an emitter and a non-empty notification id. If one is missing, the flag stays
        // unset, so a later call can still send the record.
        if (State.AppStartedByNotificationTrackingSent || ClientTrackingEmitter is not { } emitter
            || DeviceNotificationService.GetOpenedFromNotificationId() is not { Length: > 0 } notification)
        {
            return;
        }

        emitter.SendOpenedByNotification(notification, Now);
        State.AppStartedByNotificationTrackingSent = true;
    }

    /// <summary>
    /// The service is passed as the owner of the subscription, which is how UnsubscribeAll finds
    /// it.
    /// </summary>
    private void Listen<T>(Action<T> listener)
        where T : IMessage => MessageHub.Subscribe(Shield(listener), this);

    private void ListenOnce<T>(Action<T> listener)
        where T : IMessage => MessageHub.SubscribeOnce(Shield(listener), this);

    /// <summary>Wraps a listener. The message that ends the game still reaches all listeners that existed when it was published.</summary>
    private Action<T> Shield<T>(Action<T> listener) => message =>
    {
        // Tested when a message arrives and not when the listener is wrapped, so a listener goes
        // quiet as soon as the service stops.
        if (IsActive)
            TrackingUtils.Shielded(listener, message);
    };

    public readonly record struct PlayerLevelToRetentionDay(int PlayerLevel, string RetentionKey);
}
