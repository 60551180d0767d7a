namespace Pallmere.Game.Simulation;

public interface IZoneActionFilePersistenceService : IBaseService
{
    bool SaveFileExists();

    /// <summary>Two starts in a row have ended on the error screen, and nothing says that the next won't.</summary>
    bool KeepsFailing { get; }

    /// <summary>Writes what isn't on the disk yet. False when that fails, and the player hasn't been told.</summary>
    bool TrySave();

    /// <summary>What was read held things that this version doesn't know. It stays on the disk under another name.</summary>
    /// <param name="isMissed">They were the player's, who is told.</param>
    void KeepWhatWasRead(bool isMissed);

    /// <summary>Makes room for another game, without losing this one.</summary>
    void SetSaveAside();
}

/// <summary>
/// The offline save. It takes the server's place: each batch that the queue closes becomes a write of the whole state. What no batch
/// will bring, it writes on its own account.
/// </summary>
public sealed class ZoneActionFilePersistenceService
    : BaseService<ZoneActionFilePersistenceService.ServiceState>, IZoneActionFilePersistenceService
{
    public const string SimulationSaveFileName = "simulationContainer.json";

    /// <summary>Where the built-in resources keep the saves that come with the game.</summary>
    public const string IncludedSavesFolder = "IncludedOfflineSaveStates/";

    [Install] public IZoneActionQueueService ZoneActionQueueService = null!;
    [Install] public IFilePersistenceService FilePersistenceService = null!;
    [Install] public IZoneSimulationService ZoneSimulationService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public INetworkInfoService NetworkInfoService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;

    private const string FailedStartsKey = "FailedStarts";

    /// <summary>Seconds. What goes wrong within them may be the save's fault, and would go wrong at each start.</summary>
    private const float TrialTime = 60;

    /// <summary>Writes that may fail in a row, one a second, before the player hears that another program has the file open.</summary>
    private const int SilentFailures = 5;

    private readonly IStateChartEvent _saveNow = StateChartFactory.CreateEvent("saveNow");

    public sealed class ServiceState : IServiceData
    {
        public IStateChart PersistenceStateChart { get; set; } = null!;

        public string? SaveFileName { get; set; }

        public bool HasUnsavedActions { get; set; }

        /// <summary>The farm stands. A start that fails on the way there must not overwrite what was saved.</summary>
        public bool IsPlaying { get; set; }

        /// <summary>An error screen came before the farm did. What stands behind it must not be saved either.</summary>
        public bool HasStartFailed { get; set; }

        /// <summary>Seconds since the farm stands, up to <see cref="TrialTime"/>.</summary>
        public float SecondsStanding { get; set; }

        /// <summary>The next write must not take the place of what was read without leaving a copy.</summary>
        public bool MustKeepSave { get; set; }

        /// <summary>What the player is told about the save as soon as the farm stands.</summary>
        public string? Notice { get; set; }

        /// <summary>Writes in a row that failed because another program had the file open.</summary>
        public int HeldWrites { get; set; }

        /// <summary>The last write failed, and the player knows.</summary>
        public bool IsFailing { get; set; }
    }

    public bool KeepsFailing => FailedStarts >= 2;

    /// <summary>On the disk, since who meets an error screen often closes the game.</summary>
    private static int FailedStarts
    {
        get => Preferences.GetInt(FailedStartsKey);
        set
        {
            Preferences.SetInt(FailedStartsKey, value);
            Preferences.Save();
        }
    }

    public bool SaveFileExists() => FilePersistenceService.Exists(SimulationSaveFileName);

    public bool TrySave() => !CanSave() || !State.HasUnsavedActions || Write() == null;

    public void KeepWhatWasRead(bool isMissed)
    {
        State.MustKeepSave = true;
        if (isMissed)
            State.Notice ??= "ui.save.unknownThings";
    }

    public void SetSaveAside()
    {
        FailedStarts = 0;
        if (SaveFileExists())
            FilePersistenceService.SetAside(SimulationSaveFileName);
    }

    protected override void StartService()
    {
        State.PersistenceStateChart = StateChartFactory.Create(SetupStateChart);
        State.PersistenceStateChart.Start();
        MessageHub.Subscribe<ExecutedZoneActionEvent>(_ => OnStateChanged(), this);
        MessageHub.Subscribe<ExecutedServerActionEvent>(_ => OnStateChanged(), this);
        MessageHub.Subscribe<ErrorScreenOpenedEvent>(_ => OnErrorScreenOpened(), this);
        MessageHub.Subscribe<RestartGameAction>(_ => State.HasStartFailed = false, this);
        MessageHub.Subscribe<ReadyToPlayEvent>(_ => OnReadyToPlay(), this);
        MessageHub.Subscribe<ZoneSimulationStoppingEvent>(_ => OnSimulationStopping(), this);
        MessageHub.Subscribe<ApplicationLifecycleChangedEvent>(OnLifecycleChanged);
    }

    /// <summary>None for a text that holds no game: empty, cut off, or without player or stages.</summary>
    private static ZoneStateContainer? Parse(string json) =>
        PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(json) is { Player: not null, Stages.Count: > 0 } save ? save : null;

    private static ZoneStateContainer? ReadIncludedSave(string name) => Parse(
        BuiltInResources.Find<TextAsset>(IncludedSavesFolder + name)?.Text
            ?? throw new FileNotFoundException($"The game has no save \"{name}\"."));

    private void SetupStateChart(IStateChartEditor editor)
    {
        var initial = editor.Initial("initial");
        var hasBatches = editor.Choice("hasBuffersChoice");
        var waiting = editor.State("waitingForEvent");
        var persist = editor.State("persist");
        var read = editor.State("read");

        initial.Transition().Target(hasBatches);
        hasBatches.Transition().Condition(CanSave).Condition(ZoneActionQueueService.HasQueuedZoneActionBatch).Target(persist);
        hasBatches.Transition().ElseCondition().Target(waiting);

        waiting.Event<ZoneActionBatchQueuedEvent>().Target(hasBatches);
        waiting.Event(_saveNow).Condition(CanSave).Target(persist);
        waiting.Event<RequestZoneStateContainerRead>(StoreSaveFileName).Target(read);

        persist.Do(Persist);
        persist.Transition().Target(hasBatches);

        read.Do(Read);
        read.Transition().Target(waiting);
    }

    // Online the batches belong to the sender.
    private bool CanSave() => NetworkInfoService.IsOfflineMode() && State.IsPlaying && ZoneSimulationService.IsRunning;

    private void Save() => State.PersistenceStateChart.Trigger(_saveNow);

    private void OnErrorScreenOpened()
    {
        TickProvider.Unsubscribe(CountTrialTime, TriggerType.OncePerSecondGameTime);
        State.HasStartFailed |= !State.IsPlaying;
        if (NetworkInfoService.IsOfflineMode() && State.SecondsStanding < TrialTime)
            FailedStarts++;
    }

    private void OnReadyToPlay()
    {
        if (State.HasStartFailed)
            return;
        if (State.Notice is { } notice)
            SystemPopupService.OpenNoticePopup(notice);
        State.Notice = null;
        if (State.IsPlaying)
            return;
        State.IsPlaying = true;
        TickProvider.Subscribe(CountTrialTime, SubscriptionOrigin.System, TriggerType.OncePerSecondGameTime);
        if (State.MustKeepSave || State.HasUnsavedActions)
            Save();
    }

    private void CountTrialTime(float seconds)
    {
        State.SecondsStanding += seconds;
        if (State.SecondsStanding < TrialTime)
            return;
        TickProvider.Unsubscribe(CountTrialTime, TriggerType.OncePerSecondGameTime);
        FailedStarts = 0;
    }

    private void OnSimulationStopping()
    {
        Save();
        InsistOnSaving();
        State.IsPlaying = false;
        State.SecondsStanding = 0;
        TickProvider.Unsubscribe(CountTrialTime, TriggerType.OncePerSecondGameTime);
    }

    private void OnStateChanged()
    {
        State.HasUnsavedActions = true;
        TickProvider.TriggerDelayed(SaveUnlessQueued);
    }

    private void SaveUnlessQueued()
    {
        if (State is { HasUnsavedActions: true, IsFailing: false } && !ZoneActionQueueService.HasQueuedZoneActionsOrBatch())
            Save();
    }

    private void OnLifecycleChanged(ApplicationLifecycleChangedEvent change)
    {
        if (change.AppLifecycle == AppLifecycle.ToBackground || (change.AppLifecycle == AppLifecycle.Exit && State.HasUnsavedActions))
            Save();
        if (change.AppLifecycle == AppLifecycle.Exit)
            InsistOnSaving();
    }

    /// <summary>The end is no time to try again a second later, when another program has the file open.</summary>
    private void InsistOnSaving()
    {
        for (var tries = 0; tries < SilentFailures && State.HeldWrites is > 0 and <= SilentFailures; tries++)
            Save();
    }

    private void TryAgain(float seconds)
    {
        TickProvider.Unsubscribe(TryAgain, TriggerType.OncePerSecondGameTime);
        Save();
    }

    private void Persist(IStateChartDoActivity activity)
    {
        if (Write() is { } failure)
            ReportFailedWrite(failure);
        activity.Complete();
    }

    /// <returns>What went wrong.</returns>
    private Exception? Write()
    {
        try
        {
            ZoneActionQueueService.ClearQueuedActions();
            if (State.MustKeepSave && SaveFileExists())
                FilePersistenceService.KeepCopy(SimulationSaveFileName);
            State.MustKeepSave = false;
            FilePersistenceService.Save(SimulationSaveFileName, ZoneSimulationService.GetSimulationJsonSnapshot());
            State.HasUnsavedActions = false;
            State.HeldWrites = 0;
            State.IsFailing = false;
            return null;
        }
        catch (Exception exception)
        {
            return exception;
        }
    }

    // No error screen: its restart would go back to the old file, while playing on may yet save everything.
    private void ReportFailedWrite(Exception exception)
    {
        if (State.IsFailing)
            return;
        if (SafeFile.IsHeld(exception) && ++State.HeldWrites <= SilentFailures)
        {
            TickProvider.Subscribe(TryAgain, SubscriptionOrigin.System, TriggerType.OncePerSecondGameTime);
            return;
        }

        State.IsFailing = true;
        CrashtrackingLogService.LogNonFatal("SaveFailed", exception.Message, exception);
        SystemPopupService.OpenNoticePopup(
            SafeFile.IsHeld(exception) ? "ui.save.writeHeld" : SafeFile.IsDenied(exception) ? "ui.save.writeDenied" : "ui.save.writeFailed");
    }

    private bool StoreSaveFileName(RequestZoneStateContainerRead request)
    {
        State.SaveFileName = request.SaveFileName;
        return true;
    }

    private void Read(IStateChartDoActivity activity)
    {
        try
        {
            MessageHub.Publish(new ZoneStateContainerReadEvent(State.SaveFileName is { } name ? ReadIncludedSave(name) : ReadDeviceSave()));
        }
        catch (IOException exception) when (SafeFile.IsHeld(exception))
        {
            TickProvider.Subscribe(ReadAgain, SubscriptionOrigin.System, TriggerType.OncePerSecondRealTime);
        }
        catch (Exception exception)
        {
            // A file that can't be opened may be whole. Without an answer no new game takes its place.
            CoreLogger.Exception(PallmereClientLoggerCategory.PallmereClient_Loading, exception);
        }

        activity.Complete();
    }

    private void ReadAgain(float seconds)
    {
        TickProvider.Unsubscribe(ReadAgain, TriggerType.OncePerSecondRealTime);
        MessageHub.Publish(new RequestZoneStateContainerRead(State.SaveFileName));
    }

    private ZoneStateContainer? ReadDeviceSave()
    {
        var save = FilePersistenceService.Read(SimulationSaveFileName, Parse, out var wasDamaged);
        if (wasDamaged)
        {
            State.Notice = save != null ? "ui.save.restored" : "ui.save.lost";
            CrashtrackingLogService.LogNonFatal("SaveDamaged", State.Notice);
        }

        return save;
    }
}
