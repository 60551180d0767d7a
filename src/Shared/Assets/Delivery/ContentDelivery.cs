namespace Com.Tarvosk.Core.Frontend.Engine;

public enum MergeMode
{
    UseFirst,
    Union,
    Intersection,
}

/// <summary>Brings the content behind labels to this machine.</summary>
public interface IContentDelivery
{
    /// <summary>Asks how many bytes are still missing.</summary>
    ContentRequest GetDownloadSize(IReadOnlyList<string> labels);

    ContentRequest Download(IReadOnlyList<string> labels, MergeMode mergeMode);
}

/// <summary>Something that is under way.</summary>
public class ContentRequest : Wait
{
    public virtual bool IsDone { get; init; }

    /// <summary>From 0 to 1.</summary>
    public virtual float Progress { get; init; }

    public long Bytes { get; init; }

    public virtual Exception? Error { get; init; }

    public override bool KeepWaiting => !IsDone;
}

/// <summary>All content came with the program.</summary>
public sealed class LocalContent : IContentDelivery
{
    public ContentRequest GetDownloadSize(IReadOnlyList<string> labels) => new() { IsDone = true };

    public ContentRequest Download(IReadOnlyList<string> labels, MergeMode mergeMode) => new() { IsDone = true, Progress = 1 };
}
