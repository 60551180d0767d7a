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
