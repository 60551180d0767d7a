namespace Pallmere.Backend.Campaigns;

/// <summary>The states of a campaign item. Their numbers are stored in the cache file.</summary>
public enum ContentState
{
    NewContent = 0,
    Downloading = 1,
    DownloadedButUncached = 2,
    ReadyToShow = 4,
    Opened = 8,
    Allowed = 9,
    Dismissed = 10,
}

/// <summary>A campaign item with its state, from the backend's answer to the player's reaction.</summary>
public interface IContentModel
{
    IReadOnlyList<string> DisplayPoints { get; }

    int Priority { get; }

    string? TargetId { get; }

    /// <summary>The start as a Windows file time, or null if the backend's text isn't a date.</summary>
    long? ActiveStartTimestamp { get; }

    /// <inheritdoc cref="ActiveStartTimestamp"/>
    long? ActiveEndsTimestamp { get; }

    ContentState State { get; set; }

    IReadOnlyList<CachedWebImage> Images { get; }

    bool ValidForDisplayPoint(string displayPoint);
}
