/*
 * Fetches the content of some labels ahead of its use and reports the progress. TriggerDownload is
 * a routine that does nothing until it is run: it asks Delivery for the missing size, then
 * downloads and polls once per frame. Errors carried by a request are logged and end the routine
 * without being thrown. The shared instance also passes section names and loaded assets on to a
 * tracker.
 */
namespace Com.Tarvosk.Core.Frontend.Engine;

public enum CatalogueLoggerCategory
{
    Catalogue,
}

/// <summary>The phases of loading. Content is downloaded by the phase that first needs it.</summary>
public enum CatalogueLabels
{
    Bootstrap,
    BootStateChartStartup,
    BootStagePreparation,
    Tutorial,
    Preload,
    Ignore,
}

/// <summary>Downloads content before it is needed.</summary>
public sealed class CatalogueDownloader
{
    /// <summary>
    /// Created with tracking switched off, so the two methods that forward to it record nothing.
    /// </summary>
    private readonly CatalogueAssetsTracker _tracker = new();

    public readonly record struct DownloadProgressChanged(float Progress, int TotalDownloadSize);

    public static CatalogueDownloader Instance { get; } = new();

    /// <summary>
    /// LocalContent reports 0 bytes, so TriggerDownload stops after the size check until another
    /// delivery is set.
    /// </summary>
    public IContentDelivery Delivery { get; set; } = new LocalContent();

    public IEnumerator TriggerDownload(string label, Action<DownloadProgressChanged>? onChangeCallback) =>
        TriggerDownload([label], MergeMode.UseFirst, onChangeCallback);

    /// <summary>
    /// Reports the progress in every frame, and 1 when everything has arrived. If nothing is missing, nothing is reported.
    /// </summary>
    public IEnumerator TriggerDownload(List<string> labels, MergeMode mergeMode, Action<DownloadProgressChanged>? onChangeCallback)
    {
        var size = Delivery.GetDownloadSize(labels);
        // Yielding the request holds the routine while KeepWaiting is true, so the error and the
        // size are read once it is done.
        yield return size;
        if (size.Error != null)
            LogError(labels, "Could not get download size", size.Error);
        // Both a failed request and a size of 0 end here, before the callback was ever called.
        if (size.Error != null || size.Bytes <= 0)
            yield break;

        var download = Delivery.Download(labels, mergeMode);
        while (!download.IsDone)
        {
            Report(download.Progress);
            yield return null;
        }

        // The loop stops as soon as the download is done and may not have reported full progress,
        // so 1 is sent separately. After an error the last reported value stands.
        if (download.Error == null)
            Report(1);
        else
            LogError(labels, "Download failed with", download.Error);

        void Report(float progress) => onChangeCallback?.Invoke(new DownloadProgressChanged(progress, unchecked((int)size.Bytes)));
    }

    public void SetTrackingLabel(string label) => _tracker.SetSection(label);

    public void OnAssetLoaded(string guid, Type type) => _tracker.OnAssetLoaded(guid, type);

    private static void LogError(List<string> labels, string what, Exception error) =>
        CoreLogger.Error(CatalogueLoggerCategory.Catalogue, $"{string.Join(',', labels)}, {what} {error}");
}
