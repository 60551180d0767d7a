/*
 * Turns errors and game events into reports, breadcrumbs and custom keys. InitLogService resets
 * the counter and sets a first user id, and SubscribeToMessages connects the handlers until
 * UnsubscribeFromMessages. Neither is called by a service start or stop in this class, so that is
 * up to the caller. Log and LogNonFatalException inform the listeners first and then
 * CrashTracking, while some handlers write to CrashTracking alone.
 */
namespace Pallmere.Game.Diagnostics;

public sealed class CrashtrackingLogServiceState : IServiceData
{
    public int LowMemoryWarningsCounter { get; set; }
}

/// <inheritdoc cref="ICrashtrackingLogService"/>
public sealed class CrashtrackingLogService : BaseService<CrashtrackingLogServiceState>, ICrashtrackingLogService
{
    public const string CrashReporterZoneIdCustomKey = "ZoneId";
    public const string CrashReporterMarketCustomKey = "Market";
    public const string CrashReporterGameWasReloadedCustomKey = "GameWasReloadedInSession";
    public const string CrashReporterLowMemoryCustomKey = "LowMemoryWarningCountInSession";

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IJsonSerializer JsonSerializer = null!;

    public event Action<string>? OnLogMessageReceived;

    /// <summary>
    /// The crash reports. They can be written before the service has started, because the earliest errors are the most important ones.
    /// </summary>
    public ICrashTracking CrashTracking { get; init; } = new CrashReporterCrashTracking();

    /// <summary>
    /// Uses a generated id for the user until a login or registration brings the account's id. The
    /// activity is handed over last, because its completion may start the next step.
    /// </summary>
    public void InitLogService(IStateChartDoActivity activity)
    {
        State.LowMemoryWarningsCounter = 0;
        SetUserId(UUIDGenerator.LoadOrCreateUUID());
        CrashTracking.InitializeWithActivity(activity);
    }

    /// <summary>
    /// Must be paired with UnsubscribeFromMessages. A second call without it would add the handlers
    /// of the static events again, and each error would be reported twice.
    /// </summary>
    public void SubscribeToMessages()
    {
        LoggedErrors.Received += OnError;
        GameHost.LowMemory += OnLowMemory;
        Catalogue.LoadFailed += OnLoadFailed;
        MessageHub.Subscribe<ExecutedZoneActionEvent>(executed => LogWithJson("Zone Action", executed.Action, "executed"), this);
        MessageHub.Subscribe<ServerActionRequestSentEvent>(sent => LogWithJson("Server Action Request", sent.ServerRequestAction, "sent"), this);
        MessageHub.Subscribe<GameRestartedEvent>(OnGameRestarted);
        MessageHub.Subscribe<LoginSuccessEvent>(login => OnSession(login.SessionInfo), this);
        MessageHub.Subscribe<RegisterSucceededEvent>(registration => OnSession(registration.SessionInfo), this);
        MessageHub.Subscribe<StageActivatedEvent>(stage => SetCrashReporterCustomKey(CrashReporterZoneIdCustomKey, $"{stage.StageId.Key}"), this);
        MessageHub.Subscribe<ZoneSwitchStageAction>(
            journey => Log($"Switching stage from {InfoService.Player.Stage.CurrentStage} to {journey.StageId}"), this);
        MessageHub.Subscribe<ApplicationLifecycleChangedEvent>(
            change => CrashTracking.Log($"ApplicationLifecycleChangedEvent: {change.AppLifecycle}"), this);
    }

    /// <summary>
    /// The static events outlive this service. Without this step they would keep it in memory and
    /// go on calling it.
    /// </summary>
    public void UnsubscribeFromMessages()
    {
        LoggedErrors.Received -= OnError;
        GameHost.LowMemory -= OnLowMemory;
        Catalogue.LoadFailed -= OnLoadFailed;
        MessageHub.UnsubscribeAll(this);
    }

    /// <summary>
    /// Wraps the text in an exception, because reports are written from exceptions.
    /// </summary>
    public void LogNonFatalException(string logMessage) => LogNonFatalException(new NonFatalClientException(logMessage));

    public void LogNonFatalException<T>(T exception)
        where T : Exception
    {
        // Listeners get the full text of the exception, with time and frame in front, while
        // CrashTracking gets the exception itself.
        OnLogMessageReceived?.Invoke(Line(exception.ToString()));
        CrashTracking.LogException(exception);
    }

    /// <summary>
    /// The name also becomes the first line of the stack trace, which is what groups the reports.
    /// The message joins both texts, so "Shop" and "no price" give "Shop - no price".
    /// </summary>
    public void LogNonFatal(string name, string reason, Exception? exception = null) =>
        LogNonFatalException(new ModifiedException(name, reason, exception));

    public void Log(string logMessage)
    {
        // Built once, so listeners and crash reports get the same time and frame. With
        // Time.SinceStart at 12 and Time.Frame at 300, "Ready" becomes "[12.00][300]: Ready".
        var line = Line(logMessage);
        OnLogMessageReceived?.Invoke(line);
        CrashTracking.Log(line);
    }

    public void SetCrashReporterCustomKey(string customKeyName, string value) => CrashTracking.SetCustomKey(customKeyName, value);

    public void SetUserId(string userId) => CrashTracking.SetUserId(userId);

    // Listeners write these lines to their own files, so secrets are removed from them as well.
    private static string Line(string text) => $"[{Time.SinceStart:0.00}][{Time.Frame}]: {CrashReporterCrashTracking.WithoutSecrets(text)}";

    /// <summary>
    /// Takes the name from the runtime type, so the breadcrumb shows the concrete action even if
    /// the event declares a base type. The JSON passes through Log, which masks secrets in it.
    /// </summary>
    private void LogWithJson(string kind, object record, string verb) =>
        Log($"{kind} {record.GetType().Name} {verb}\n{JsonSerializer.SerializeObjectWithType(record)}");

    /// <summary>
    /// An error that only has a text is wrapped in an exception that carries the place where it was
    /// logged, so the report still has a stack trace.
    /// </summary>
    private void OnError(LoggedError error) =>
        CrashTracking.LogException(error.Exception ?? new EngineLogException($"Error : {error.Message}", error.StackTrace));

    private void OnLowMemory()
    {
        // The counter is raised before it is written, so the first warning gives "1". The key is
        // set before the report, which is then written with the current count.
        SetCrashReporterCustomKey(CrashReporterLowMemoryCustomKey, $"{++State.LowMemoryWarningsCounter}");
        CrashTracking.LogException(new LowMemoryException());
    }

    private void OnLoadFailed(AssetHandle load) =>
        LogNonFatal("ResourceManagerException", $"Handle failed to load: {load.Key} with error: {load.Error}", load.Error);

    private void OnGameRestarted(GameRestartedEvent message)
    {
        CrashTracking.Log("GameRestartedEvent published");
        SetCrashReporterCustomKey(CrashReporterGameWasReloadedCustomKey, "true");
    }

    /// <summary>
    /// Handles login and registration alike. A missing market is written as an empty text, so that
    /// the market of an earlier account doesn't remain.
    /// </summary>
    private void OnSession(SessionInfo session)
    {
        SetUserId($"{session.AccountId}");
        SetCrashReporterCustomKey(CrashReporterMarketCustomKey, session.MarketId ?? "");
    }
}
