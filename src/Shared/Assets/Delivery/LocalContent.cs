namespace Com.Tarvosk.Core.Frontend.Engine;

/// <summary>Stands in for downloads where all content came with the program.</summary>
public sealed class LocalContent : IContentDelivery
{
    public ContentRequest GetDownloadSize(IReadOnlyList<string> labels) => new() { IsDone = true };

    public ContentRequest Download(IReadOnlyList<string> labels, MergeMode mergeMode) => new() { IsDone = true, Progress = 1 };
}
