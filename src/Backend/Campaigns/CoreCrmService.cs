/*
 * Drives campaign items from the backend's answer to the player's reaction. An answer goes into
 * the cache as new items, Update starts their downloads, and finished downloads come back through
 * the callbacks until the cache can load the pictures. The game then asks for a ready item by
 * display point and calls Open, Allow or Dismiss, which report to the backend and change the
 * state. The State in the shared item objects decides each next step.
 */
using Com.Tarvosk.Core.Frontend.DeviceInfo;
using Com.Tarvosk.Core.Frontend.Localization;

namespace Pallmere.Backend.Campaigns;

public interface ICallToActionHandler
{
    void ExecuteAction(string? targetId, CtaContentVO? valueObject);
}

/// <summary>Moves campaign items from state to state. It has no timer: the game calls it regularly, and the network calls back.</summary>
public sealed class CoreCrmService : ICrmNetworkCallbacks
{
    private readonly DeviceInfoService _deviceInfo = new();
    private readonly CrmContentCache _cache = CrmContentCache.LoadFromFile();
    private readonly CrmNetwork _network;
    private readonly ScreenElementLoader _loader;
    private Locale _language;

    public CoreCrmService(
        Locale gamesLanguage, CrmNetwork network, ICallToActionHandler ctaHandler, IPlaceHolderReplaceService? replaceService)
    {
        _language = gamesLanguage;
        _network = network;
        _loader = new ScreenElementLoader(ctaHandler, replaceService);
        _cache.ContentReadyToShowEvent += content => ContentReadyToShowEvent?.Invoke(content);
        network.Callbacks = this;
    }

    public event Action? ContentReceivedEvent;

    public event Action<string>? ContentReceiveFailedEvent;

    /// <summary>Raised when an item can be shown, but not for a screen without pictures.</summary>
    public event Action<IContentModel>? ContentReadyToShowEvent;

    /// <summary>Whether to fetch content when none is found and after each reaction, if the caller asks for an update.</summary>
    public bool UsePolling { get; init; }

    /// <summary>
    /// Wipes before fetching, because the cache keeps the old data of items whose target id it
    /// knows. Texts in the old language would stay otherwise.
    /// </summary>
    public void ChangeLanguage(Locale gamesNewLanguage)
    {
        _language = gamesNewLanguage;
        _cache.WipeAllContent();
        GetContentUpdateFromCrmBackendModule();
    }

    public void GetContentUpdateFromCrmBackendModule()
    {
        var device = _deviceInfo.GetDeviceInfoExtras();
        _network.GetContent(_language, device.DeviceTypeBaseOnPixelDensity, device.Platform);
    }

    public IContentModel? GetContentForDisplayPoint(string displayPoint, bool getBackendUpdate, CrmContentType type)
    {
        if (Find() == null && getBackendUpdate)
        {
            Poll(getBackendUpdate);
            return null;
        }

        // The update may remove the item that was found, together with its picture.
        Update();
        return Find();

        IContentModel? Find() => _cache.GetContentFor(displayPoint, ContentState.ReadyToShow, type);
    }

    /// <summary>
    /// An opened item is no longer found for display, but it stays in the cache so that Allow or
    /// Dismiss can follow.
    /// </summary>
    public void Open(IContentModel content, string displayPoint)
    {
        _network.PostOpen(content.TargetId, displayPoint);
        Move(content, ContentState.Opened);
    }

    /// <summary>
    /// Moving to Allowed makes the cache drop the item and its picture files at once. The fetch
    /// comes last, after the report and the removal.
    /// </summary>
    public void Allow(IContentModel content, string displayPoint, bool getBackendUpdate, AdditionalTrackingInformation? button = null)
    {
        _network.PostAllow(content.TargetId, displayPoint, button);
        Move(content, ContentState.Allowed);
        Poll(getBackendUpdate);
    }

    public void Dismiss(IContentModel content, string displayPoint, bool getBackendUpdate)
    {
        _network.PostDismiss(content.TargetId, displayPoint);
        Move(content, ContentState.Dismissed);
        Poll(getBackendUpdate);
    }

    /// <summary>
    /// Drops ended items and writes the file, but unlike this class's own Update it starts no
    /// downloads.
    /// </summary>
    public void SaveData() => _cache.Update();

    public void LoadDataIntoScreenElements(IReadOnlyList<CRMScreenElementBase> elements, ScreenVO screenVo) =>
        _loader.LoadDataIntoScreenElements(elements, screenVo, _language);

    /// <summary>
    /// A null list changes nothing and raises no event, whereas an empty one removes all items.
    /// </summary>
    void ICrmNetworkCallbacks.ContentReceived(List<ContentVOWrapper?>? crmContent)
    {
        if (crmContent == null)
            return;
        _cache.UpdateContentList(crmContent);
        Update();
        ContentReceivedEvent?.Invoke();
    }

    void ICrmNetworkCallbacks.ContentReceiveFailed(string errorMessage) => ContentReceiveFailedEvent?.Invoke(errorMessage);

    /// <summary>
    /// With two pictures, the first to arrive leaves the item Downloading while the other is under
    /// way. The second makes it DownloadedButUncached, and the Update inside Move then loads both
    /// and reports the item as ready.
    /// </summary>
    void ICrmNetworkCallbacks.ImageDownloadSuccess(byte[] imgData, CachedWebImage image, IContentModel content)
    {
        image.SaveImage(imgData, image.ImageUrl);
        // If a picture has failed meanwhile, it is requested again. Otherwise the screen would wait for it for ever.
        Move(content, Has(ImageState.NotDownloaded) ? ContentState.NewContent
            : Has(ImageState.Downloading) ? ContentState.Downloading
            : ContentState.DownloadedButUncached);

        bool Has(ImageState state) => content.Images.Any(other => other.State == state);
    }

    /// <summary>
    /// Doesn't call Update: a picture without a web address fails at once, so trying again from
    /// here would recurse without end. The next Update requests the picture again.
    /// </summary>
    void ICrmNetworkCallbacks.ImageDownloadFailed(string errorMessage, CachedWebImage image, IContentModel content)
    {
        image.State = ImageState.NotDownloaded;
        content.State = ContentState.NewContent;
        CoreLogger.Warning(CrmLogger.Crm_Service, $"issues downloading content image with error message: {errorMessage}");
    }

    private void Move(IContentModel content, ContentState state)
    {
        content.State = state;
        Update();
    }

    private void Poll(bool getBackendUpdate)
    {
        if (getBackendUpdate && UsePolling)
            GetContentUpdateFromCrmBackendModule();
    }

    private void Update()
    {
        var news = _cache.GetContentWithState(ContentState.NewContent);
        // Marks all of them before the first request, since a listener or callback can run Update
        // again during the loop and would start the later ones twice.
        news.ForEach(content => content.State = ContentState.Downloading);
        foreach (var content in news)
        {
            _network.DownloadImagesForContent(content);
            // A hidden item has no pictures and is ready at once, so the cache's own event isn't
            // raised for it.
            if (content is HiddenModel)
                ContentReadyToShowEvent?.Invoke(content);
        }

        _cache.Update();
    }
}
