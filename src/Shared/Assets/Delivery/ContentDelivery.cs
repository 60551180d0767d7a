namespace Com.Tarvosk.Core.Frontend.Engine;

public enum MergeMode
{
    UseFirst,
    Union,
    Intersection,
}

/// <summary>Downloads the content that belongs to labels.</summary>
public interface IContentDelivery
{
    /// <summary>Returns the number of bytes that are still missing.</summary>
    ContentRequest GetDownloadSize(IReadOnlyList<string> labels);

    ContentRequest Download(IReadOnlyList<string> labels, MergeMode mergeMode);
}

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

/// <summary>Stands in for downloads where all content came with the program.</summary>
public sealed class LocalContent : IContentDelivery
{
    public ContentRequest GetDownloadSize(IReadOnlyList<string> labels) => new() { IsDone = true };

    public ContentRequest Download(IReadOnlyList<string> labels, MergeMode mergeMode) => new() { IsDone = true, Progress = 1 };
}
