/*
 * Sends the campaign requests and turns the answers into calls on the listener in Callbacks.
 * GetContent leads through OnContent to ContentReceived, or through OnGetContentError to
 * ContentReceiveFailed. DownloadImagesForContent requests each missing picture separately, and the
 * listener gets the same image and item objects back, whose State both sides change. The Post
 * methods only report and don't call the listener.
 */
using Com.Tarvosk.Core.Frontend.Localization;

namespace Pallmere.Backend.Campaigns;

public interface ICrmNetworkCallbacks
{
    /// <summary>
    /// The list is null if the answer was the JSON word null, and single entries can be null too.
    /// </summary>
    void ContentReceived(List<ContentVOWrapper?>? crmContent);

    void ContentReceiveFailed(string errorMessage);

    void ImageDownloadSuccess(byte[] imgData, CachedWebImage image, IContentModel content);

    void ImageDownloadFailed(string errorMessage, CachedWebImage image, IContentModel content);
}

/// <summary>Fetches campaigns and their pictures, and reports what the player did. A report that fails isn't sent again.</summary>
public sealed class CrmNetwork(string serverUrl, ICoreNetworkHttp http, HttpHeaders headers)
{
    private const string ContentEndpoint = "core/api/crm/contents";
    private const string OpenEndpoint = "core/api/crm/content/open";
    private const string AllowEndpoint = "core/api/crm/content/allow";
    private const string DismissEndpoint = "core/api/crm/content/dismiss";

    /// <summary>
    /// Leaves out null members, so an open or dismiss report has no additionalInformation.
    /// </summary>
    private static readonly JsonSerializerSettings WithoutNulls = new() { NullValueHandling = NullValueHandling.Ignore };

    /// <summary>
    /// The endpoints have no leading slash, so the base must end in one. It is added only if it is
    /// missing.
    /// </summary>
    private readonly string _serverUrl = serverUrl.EndsWith('/') ? serverUrl : serverUrl + "/";
    private readonly HttpHeaders _headers = JsonHeaders.AddedTo(headers);

    // Pictures may be on other servers, so their requests don't carry the session.
    private readonly HttpHeaders _imageCallHeaders =
        headers.Where(header => header.Key is not ("Authorization" or "X-AUTH-TOKEN")).ToDictionary();

    /// <summary>The listener. While there is none, answers are dropped.</summary>
    public ICrmNetworkCallbacks? Callbacks { get; set; }

    public void GetContent(Locale currentLocale, string deviceType, string platform) => http.Get<string>(
        $"{_serverUrl}{ContentEndpoint}?locale={currentLocale}&deviceType={deviceType}&platform={platform}",
        (json, _) => OnContent(json), (_, response) => OnGetContentError(response.Body, response.StatusCode), _headers);

    public void PostOpen(string? targetId, string displayPoint) => Report(OpenEndpoint, new(displayPoint, targetId));

    public void PostAllow(string? targetId, string displayPoint, AdditionalTrackingInformation? additionalTrackingInformation) =>
        Report(AllowEndpoint, new(displayPoint, targetId, additionalTrackingInformation));

    public void PostDismiss(string? targetId, string displayPoint) => Report(DismissEndpoint, new(displayPoint, targetId));

    /// <summary>Downloads the pictures of an item. If none is missing, the item is ready at once.</summary>
    public void DownloadImagesForContent(IContentModel content)
    {
        var missing = content.Images.Where(image => image.State == ImageState.NotDownloaded).ToList();
        // Must come before the loop: a picture without a web address fails inside Download, and
        // the listener then sets the item back to NewContent, which a later assignment would
        // overwrite.
        content.State = missing.Count == 0 ? ContentState.ReadyToShow : ContentState.Downloading;
        foreach (var image in missing)
            Download(image, content);
    }

    private void Download(CachedWebImage image, IContentModel content)
    {
        // Set before the request, so that the state the listener sets afterwards is the one that
        // stays, even if the failure comes at once.
        image.State = ImageState.Downloading;
        if (Browser.IsWebAddress(image.ImageUrl, out _))
        {
            http.Get<byte[]>(
                image.ImageUrl, (bytes, _) => Callbacks?.ImageDownloadSuccess(bytes, image, content), (message, _) => Fail(message),
                _imageCallHeaders);
        }
        else
        {
            Fail($"\"{image.ImageUrl}\" is no web address");
        }

        void Fail(string message) => Callbacks?.ImageDownloadFailed(message, image, content);
    }

    private void OnContent(string json)
    {
        List<ContentVOWrapper?>? content;
        try
        {
            content = JsonConvert.DeserializeObject<List<ContentVOWrapper?>>(json);
        }
        catch (JsonException exception)
        {
            OnGetContentError($"{exception.Message}\nReceived json response:\n{json}", status: null);
            return;
        }

        // Outside the try block, so a JsonException thrown by the listener isn't taken for an
        // unreadable answer.
        Callbacks?.ContentReceived(content);
    }

    private void OnGetContentError(string message, int? status)
    {
        // Rejected credentials aren't logged, whether they show as status 401 or as
        // CREDENTIALS_INVALID in the text. A status of null, from an unreadable answer, differs
        // from 401 and so doesn't prevent the warning. The listener is told in each case.
        if (status != 401 && !message.Contains("CREDENTIALS_INVALID", StringComparison.Ordinal))
            CoreLogger.Warning(CrmLogger.Crm_Service, $"Error receiving content. {message}");
        Callbacks?.ContentReceiveFailed(message);
    }

    /// <summary>
    /// For PostOpen with target "7" at "shop", the body is {"displayPoint":"shop","targetId":"7"}.
    /// Success and failure are both ignored.
    /// </summary>
    private void Report(string endpoint, CrmContentUpdateDTO report) => http.Post<string, string>(
        JsonConvert.SerializeObject(report, WithoutNulls), _serverUrl + endpoint, static (_, _) => { }, static (_, _) => { }, _headers);

    private sealed record CrmContentUpdateDTO(
        [property: JsonProperty("displayPoint")] string DisplayPoint,
        [property: JsonProperty("targetId")] string? TargetId,
        [property: JsonProperty("additionalInformation")] AdditionalTrackingInformation? AdditionalInformation = null);
}
