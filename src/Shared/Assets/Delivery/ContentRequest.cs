namespace Com.Tarvosk.Core.Frontend.Engine;

/// <summary>A request that is being processed.</summary>
public class ContentRequest : Wait
{
    public virtual bool IsDone { get; init; }

    /// <summary>The progress from 0 to 1.</summary>
    public virtual float Progress { get; init; }

    public long Bytes { get; init; }

    public virtual Exception? Error { get; init; }

    public override bool KeepWaiting => !IsDone;
}
