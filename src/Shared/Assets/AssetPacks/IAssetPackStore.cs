namespace Game.Services.Asset;

public enum AssetPackStatus
{
    Pending,
    Retrieving,
    Available,
    Loading,
    Loaded,
    Failed,
    WaitingForWifi,
    RequiresUserConfirmation,
}

/// <summary>The app store's delivery of large files.</summary>
public interface IAssetPackStore
{
    bool IsDownloaded(string assetPackName);

    /// <summary>Calls back when the pack is available, which may be at once.</summary>
    void Retrieve(string assetPackName, Action<IAssetPack> onRetrieved);
}

public interface IAssetPack
{
    /// <summary>The error, or null.</summary>
    string? Error { get; }

    AssetPackStatus Status { get; }
    bool IsDone { get; }
    void LoadBundle(string path, Action<IDisposable?> onLoaded);
}
