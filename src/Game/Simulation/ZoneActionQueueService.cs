using Modes = Pallmere.Game.Simulation.ZoneActionRequestBatch.Modes;

namespace Pallmere.Game.Simulation;

public sealed class ZoneActionQueueServiceState : IServiceData
{
    public List<ISinglePlayerAction> BatchBuffer { get; } = [];

    public DateTime LastAddedActionTime { get; set; }

    public ZoneActionRequestBatchQueue ZoneActionRequestBatchQueue { get; } = new();

    public int SeqIdCounter { get; set; }

    public bool HasLostActions { get; set; }

    /// <summary>When the last of the lost actions was carried out.</summary>
    public DateTime? LastLostActionTime { get; set; }

    /// <summary>When the game last came to the foreground, in seconds since the start of the program.</summary>
    public double LastToForegroundTime { get; set; }

    /// <summary>
    /// When the last loading screen closed, in seconds since the start of the program. It is null while a loading screen is open, and until
    /// the first one has closed.
    /// </summary>
    public double? LoadingScreenClosedTime { get; set; }
}

/// <inheritdoc cref="IZoneActionQueueService"/>
public sealed class ZoneActionQueueService : BaseService<ZoneActionQueueServiceState>, IZoneActionQueueService
{
    // A batch is closed after this time at the latest. Otherwise the actions of a player who never pauses wouldn't be saved, and would
    // become too old for the server.
    private static readonly TimeSpan LongestBatch = TimeSpan.FromSeconds(10);

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITimeProvider TimeProvider = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public INetworkConfig Config = null!;

    private ZoneActionRequestBatchQueue Queue => State.ZoneActionRequestBatchQueue;

    public void StartUpdating()
    {
        MessageHub.Subscribe<ExecutedZoneActionEvent>(OnExecuted);
        TickProvider.Subscribe(CloseBatchWhenDue, SubscriptionOrigin.System, TriggerType.OncePer200MsGameTime);
    }

    public void StopUpdating()
    {
        MessageHub.Unsubscribe<ExecutedZoneActionEvent>(OnExecuted);
        TickProvider.Unsubscribe(CloseBatchWhenDue, TriggerType.OncePer200MsGameTime);
    }

    public bool HasQueuedZoneActionBatch() => IsActive && !Queue.IsEmpty();

    public bool HasQueuedZoneActionsOrBatch() => State.BatchBuffer.Count > 0 || !Queue.IsEmpty();

    public ZoneActionRequestBatch? Next() => Queue.Next();

    public void Remove(ZoneActionRequestBatch actions) => Queue.Remove(actions);

    public void ClearQueuedActions()
    {
        State.BatchBuffer.Clear();
        Queue.Clear();
    }

    public void LoseQueuedActions()
    {
        if (HasQueuedZoneActionsOrBatch())
        {
            // After a second loss, the farm can't show any more what has become of the first.
            State.LastLostActionTime = State.HasLostActions ? null : FindLastActionTime();
            State.HasLostActions = true;
        }

        ClearQueuedActions();
    }

    public void RecoverLoss(DateTime lastAction)
    {
        // The times are compared in milliseconds, because the server gets no finer ones.
        if (State.LastLostActionTime is { } lost && Math.Abs((lastAction - lost).TotalMilliseconds) < 1)
            State.HasLostActions = false;
    }

    public bool TakeLoss()
    {
        var hasLost = IsActive && State.HasLostActions;
        if (hasLost)
            State.HasLostActions = false;
        return hasLost;
    }

    public bool HasNextZoneActionBatchOfflineTimeout() =>
        Time.SinceStart - State.LastToForegroundTime > Config.OfflineTimeout.TotalSeconds
        && Time.SinceStart - State.LoadingScreenClosedTime > Config.LoadingScreenGracePeriod.TotalSeconds
        && IsNextBatchOlderThan(Config.OfflineTimeout);

    public bool HasNextZoneActionBatchValidationTimeout() =>
        IsNextBatchOlderThan(Config.ZoneSimulationMaxAge - NetworkConfig.EstimatedRoundTripTime);

    public void CreateBatchFromBuffer(Modes mode, bool notifyDelayed = false)
    {
        if (State.BatchBuffer.Count == 0)
            return;

        Queue.Add(new ZoneActionRequestBatch
        {
            Actions = [.. State.BatchBuffer],
            CreatedTime = TimeProvider.GetDateTimeNow(),
            SeqId = State.SeqIdCounter++,
            Mode = mode,
            BatchQueueSize = Queue.GetActions().Count,
        });
        State.BatchBuffer.Clear();
        if (notifyDelayed)
            MessageHub.PublishDeferred(new ZoneActionBatchQueuedEvent());
        else
            MessageHub.Publish(new ZoneActionBatchQueuedEvent());
    }

    public void ResetZoneActionBatchSeqIdCounter() => State.SeqIdCounter = 0;

    protected override void StartService()
    {
        MessageHub.Subscribe<ApplicationLifecycleChangedEvent>(OnLifecycleChanged);
        MessageHub.Subscribe<LoadingScreenOpenedEvent>(_ => State.LoadingScreenClosedTime = null, this);
        MessageHub.Subscribe<LoadingScreenClosedEvent>(_ => State.LoadingScreenClosedTime = Time.SinceStart, this);
    }

    protected override void StopService()
    {
        StopUpdating();
        MessageHub.UnsubscribeAll(this);
    }

    private DateTime? FindLastActionTime() => Queue.GetActions().SelectMany(static batch => batch.Actions).Concat(State.BatchBuffer)
        .LastOrDefault(static action => action.RequiresExecutionTimeCheck())?.ExecutionTime;

    private void OnExecuted(ExecutedZoneActionEvent executed)
    {
        if (executed.Action is not ISinglePlayerAction action)
            return;
        State.BatchBuffer.Add(action);
        State.LastAddedActionTime = TimeProvider.GetDateTimeNow();
    }

    private void OnLifecycleChanged(ApplicationLifecycleChangedEvent change)
    {
        if (change.AppLifecycle == AppLifecycle.ToBackground)
            CreateBatchFromBuffer(Modes.FlushedBeforeBackground);
        else if (change.AppLifecycle == AppLifecycle.ToForeground)
            State.LastToForegroundTime = Time.SinceStart;
    }

    private void CloseBatchWhenDue(float delta)
    {
        if (State.BatchBuffer is not [var oldest, ..])
            return;
        var now = TimeProvider.GetDateTimeNow();
        var isQuiet = now > State.LastAddedActionTime.AddRoundedSeconds(Config.ZoneActionBatchAggregateSeconds);
        if (isQuiet || now - oldest.ExecutionTime >= LongestBatch)
            CreateBatchFromBuffer(Modes.NormalBatch);
    }

    private bool IsNextBatchOlderThan(TimeSpan age)
    {
        var now = TimeProvider.GetDateTimeNow();
        return Next()?.Actions.Exists(action => now - action.ExecutionTime > age) == true;
    }
}
