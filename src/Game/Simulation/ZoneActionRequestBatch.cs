namespace Pallmere.Game.Simulation;

/// <summary>Executed actions that travel to the server together. The batch keeps its number through every resend.</summary>
public sealed class ZoneActionRequestBatch
{
    /// <summary>Why a batch was closed.</summary>
    public enum Modes
    {
        NormalBatch = 0,
        FlushedBeforeServerRequest = 1,
        FlushedBeforeBackground = 2,
        FlushedBeforeVideoAds = 3,
    }

    public enum States
    {
        Waiting = 0,
        InProgress = 1,
        Done = 2,
    }

    public required List<ISinglePlayerAction> Actions { get; init; }

    public required int SeqId { get; init; }

    public required Modes Mode { get; init; }

    /// <summary>How many batches waited when this one came.</summary>
    public required int BatchQueueSize { get; init; }

    public required DateTime CreatedTime { get; init; }

    public int SendingAttempt { get; set; }

    public DateTime SentTime { get; set; }

    public States State { get; set; }

    /// <summary>What the server's log gets to know of each post.</summary>
    public string GetContextString() =>
        $"Mode={Mode} Actions={Actions.Count} SendingAttempt={SendingAttempt} BatchQueueSize={BatchQueueSize} Age={Describe(SentTime - CreatedTime)}";

    public override string ToString() => $"ZoneActionRequestBatch(Actions={string.Join(", ", Actions)})";

    private static string Describe(TimeSpan age) => age switch
    {
        { TotalDays: > 1 } => $"{age.TotalDays}d",
        { TotalHours: > 1 } => $"{age.TotalHours}h",
        { TotalMinutes: > 1 } => $"{age.TotalMinutes}m",
        { TotalSeconds: > 1 } => $"{age.TotalSeconds}s",
        _ => $"{age.TotalMilliseconds}ms",
    };
}

/// <summary>Closed batches, the oldest first.</summary>
public sealed class ZoneActionRequestBatchQueue
{
    private readonly List<ZoneActionRequestBatch> _batches = [];

    public void Add(ZoneActionRequestBatch batch) => _batches.Add(batch);

    public ZoneActionRequestBatch? Next() => _batches.FirstOrDefault();

    public void Remove(ZoneActionRequestBatch batch) => _batches.Remove(batch);

    public void Clear() => _batches.Clear();

    public bool IsEmpty() => _batches.Count == 0;

    public IReadOnlyList<ZoneActionRequestBatch> GetActions() => _batches;

    public override string ToString() => $"Count: {_batches.Count}, Items: "
        + string.Concat(_batches.Select(batch => $"[{string.Concat(batch.Actions.Select(action => action.GetType().Name + ", "))}]; "));
}
