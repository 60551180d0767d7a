namespace Pallmere.Game.Ui;

/// <summary>The occasion of a loading screen. Its value is the weight of all steps to come.</summary>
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

/// <summary>One step of loading is done.</summary>
public readonly record struct LoadingProgressEvent(LoadingTaskSize LoadingTaskSize) : IMessage;

public readonly record struct LoadingScreenOpenedEvent(LoadingCategory LoadingCategory) : IMessage;

public readonly record struct LoadingScreenClosedEvent : IMessage;

/// <param name="Progress">From 0 to 1.</param>
/// <param name="TotalDownloadSize">Bytes.</param>
public readonly record struct DownloadProgressChangedEvent(float Progress, int TotalDownloadSize) : IMessage;

public readonly record struct LoadingDownloadEvent(bool IsDownloading) : IMessage;
