namespace Pallmere.Game.Simulation;

/// <summary>Executed actions that are sent to the server together. The batch keeps its number when it is sent again.</summary>
public sealed class ZoneActionRequestBatch
{
    /// <summary>The reasons for closing a batch.</summary>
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

    /// <summary>The number of batches that were waiting when this one was closed.</summary>
    public required int BatchQueueSize { get; init; }

    public required DateTime CreatedTime { get; init; }

    public int SendingAttempt { get; set; }

    public DateTime SentTime { get; set; }

    public States State { get; set; }

    /// <summary>The text about each request for the server's log.</summary>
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
