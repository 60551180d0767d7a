namespace Pallmere.Game.Clock;

/// <summary>The handle of a scheduled task. The default handle is invalid; a copy stays valid even after its task has run.</summary>
public record struct TimedTask
{
    private uint _id;

    internal TimedTask(uint id) => _id = id;

    public object? ExtraData { get; init; }

    /// <summary>The start, as information for the caller. Only the end decides when the task runs.</summary>
    public DateTime StartTime { get; init; }

    public DateTime EndTime { get; init; }

    public Action<TimedTask>? Callback { get; init; }

    public IStateChartDoActivity? Activity { get; init; }

    public readonly bool IsValid => _id != 0;

    public void Invalidate() => _id = 0;

    public readonly bool Equals(TimedTask other) => _id == other._id;

    public override readonly int GetHashCode() => (int)_id;

    public override readonly string ToString() => $" Id: {_id}, StartTime: {StartTime}, EndTime: {EndTime}, ExtraData: {ExtraData}";
}
