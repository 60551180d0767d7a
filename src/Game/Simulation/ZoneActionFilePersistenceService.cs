namespace Pallmere.Game.Simulation;

public interface IZoneActionFilePersistenceService : IBaseService
{
    bool SaveFileExists();

    /// <summary>Whether the last two starts have ended on the error screen, so that the next one may do so too.</summary>
    bool KeepsFailing { get; }

    /// <summary>
    /// Whether the player is asked to go back to the farm's previous version. That is the case after every other failed start, so that a
    /// new farm is offered in between.
    /// </summary>
    bool OffersPreviousSave { get; }

    /// <summary>The text that tells the player why the save can't be opened, or null if there is no such reason.</summary>
    string? ReadObstacle { get; }

    /// <summary>
    /// Writes everything that isn't saved yet. If that fails, this returns the text that warns a player who is about to quit.
    /// </summary>
    string? TrySave();

    /// <summary>Keeps the save that was read under another name, because this version doesn't know some of its contents.</summary>
    /// <param name="isMissed">Whether these contents belonged to the player, who is then told.</param>
    void KeepWhatWasRead(bool isMissed);

    /// <summary>Moves the save to another name, so that a new game can begin without losing it.</summary>
    void SetSaveAside();

    /// <summary>Moves the save to another name, so that its previous version is read.</summary>
    void GoBack();
}

/// <summary>
/// Saves the game offline. It takes the place of the server: when the queue closes a batch, the whole state is written. Actions that never
/// get into a batch, such as those that replace a server's answer, are followed by a write as well.
/// </summary>
public sealed class ZoneActionFilePersistenceService
    : BaseService<ZoneActionFilePersistenceService.ServiceState>, IZoneActionFilePersistenceService
{
    public const string SimulationSaveFileName = "simulationContainer.json";

    /// <summary>The folder in the built-in resources with the saves that come with the game.</summary>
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

    /// <summary>The first seconds of play. An error within them may be caused by the save, and would then happen at each start.</summary>
    private const float TrialTime = 60;

    /// <summary>
    /// The number of failed attempts to save, one per second, before the player is told that another program has the file open.
    /// </summary>
    private const int SilentFailures = 5;

    private readonly IStateChartEvent _saveNow = StateChartFactory.CreateEvent("saveNow");

    public sealed class ServiceState : IServiceData
    {
        public IStateChart PersistenceStateChart { get; set; } = null!;

        public string? SaveFileName { get; set; }

        public bool HasUnsavedActions { get; set; }

        /// <summary>Whether the farm is loaded. A start that fails before this must not overwrite the save.</summary>
        public bool IsPlaying { get; set; }

        /// <summary>Whether the error screen has opened before the farm was loaded. The state behind it must not be saved either.</summary>
        public bool HasStartFailed { get; set; }

        /// <summary>Whether the farm is loaded and no error screen has opened since.</summary>
        public bool IsStanding { get; set; }

        /// <summary>The seconds since the farm was loaded, up to <see cref="TrialTime"/>.</summary>
        public float SecondsStanding { get; set; }

        /// <summary>Whether the next write must keep a copy of the save that was read.</summary>
        public bool MustKeepSave { get; set; }

        public string? ReadObstacle { get; set; }

        /// <summary>What the player is told about the save when the farm is loaded.</summary>
        public string? Notice { get; set; }

        /// <summary>The number of attempts in a row that failed because another program had the file open.</summary>
        public int HeldWrites { get; set; }

        /// <summary>Whether the last write has failed and the player has been told.</summary>
        public bool IsFailing { get; set; }
    }

    public bool KeepsFailing => FailedStarts >= 2;

    public bool OffersPreviousSave =>
        KeepsFailing && FailedStarts % 2 == 0 && FilePersistenceService.CanGoBack(SimulationSaveFileName, Parse);

    public string? ReadObstacle => State.ReadObstacle;

    /// <summary>
    /// The number of failed starts in a row. It is stored on the disk, because players often close the game when they see an error screen.
    /// </summary>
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

    public string? TrySave() =>
        !CanSave() || !State.HasUnsavedActions || Write() is not { } failure ? null
        : SafeFile.IsHeld(failure) ? "ui.exitGame.unsavedHeld"
        : SafeFile.IsDenied(failure) ? "ui.exitGame.unsavedDenied"
        : "ui.exitGame.unsaved";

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

    public void GoBack() => FilePersistenceService.GoBack(SimulationSaveFileName);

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

    /// <summary>Reads a save. Returns null if the text is empty, cut off, or has no player or no stages.</summary>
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

    // Whether the game can be saved here. Online, batches are sent to the server instead.
    private bool CanSave() => NetworkInfoService.IsOfflineMode() && State.IsPlaying && ZoneSimulationService.IsRunning;

    private void Save() => State.PersistenceStateChart.Trigger(_saveNow);

    private void OnErrorScreenOpened()
    {
        TickProvider.Unsubscribe(CountTrialTime, TriggerType.OncePerSecondGameTime);
        State.HasStartFailed |= !State.IsPlaying;
        State.IsStanding = false;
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
        State.IsStanding = true;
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
        if (change.AppLifecycle != AppLifecycle.Exit)
            return;
        InsistOnSaving();
        // Whoever ends a short game without an error must not be asked to go back from it.
        if (State.IsStanding)
            FailedStarts = 0;
    }

    /// <summary>Tries to save several times in a row. When the game ends, it can't wait a second for the next attempt.</summary>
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

    // Tells the player that saving has failed. This isn't an error screen, because that would restart the game from the old file, whereas a
    // later write may still save everything.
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
        TickProvider.Unsubscribe(ReadAgain, TriggerType.OncePerSecondRealTime);
        State.ReadObstacle = null;
        try
        {
            MessageHub.Publish(new ZoneStateContainerReadEvent(State.SaveFileName is { } name ? ReadIncludedSave(name) : ReadDeviceSave()));
        }
        catch (Exception exception) when (SafeFile.IsHeld(exception) || SafeFile.IsDenied(exception))
        {
            State.ReadObstacle = SafeFile.IsHeld(exception) ? "ui.save.readHeld" : "ui.save.readDenied";
            TickProvider.Subscribe(ReadAgain, SubscriptionOrigin.System, TriggerType.OncePerSecondRealTime);
        }
        catch (Exception exception)
        {
            // A file that can't be opened may be intact, so no new game may replace it.
            CoreLogger.Exception(PallmereClientLoggerCategory.PallmereClient_Loading, exception);
        }

        activity.Complete();
    }

    private void ReadAgain(float seconds) => MessageHub.Publish(new RequestZoneStateContainerRead(State.SaveFileName));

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
