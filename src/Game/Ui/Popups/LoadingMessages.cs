namespace Pallmere.Game.Ui;

/// <summary>The reasons for a loading screen. Each value is the total size of the steps that follow.</summary>
public enum LoadingCategory
{
    ReloadZone = 13,
    InitialBoot = 18,
}

public enum LoadingTaskSize
{
    Small = 5,
    Medium = 8,
    Big = 13,
}

/// <summary>Published when one step of loading is complete.</summary>
public readonly record struct LoadingProgressEvent(LoadingTaskSize LoadingTaskSize) : IMessage;

public readonly record struct LoadingScreenOpenedEvent(LoadingCategory LoadingCategory) : IMessage;

public readonly record struct LoadingScreenClosedEvent : IMessage;

/// <param name="Progress">The progress from 0 to 1.</param>
/// <param name="TotalDownloadSize">The total size in bytes.</param>
public readonly record struct DownloadProgressChangedEvent(float Progress, int TotalDownloadSize) : IMessage;

public readonly record struct LoadingDownloadEvent(bool IsDownloading) : IMessage;
