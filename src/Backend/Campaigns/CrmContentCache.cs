/*
 * Keeps campaign items in one list per kind and mirrors them in a JSON file. LoadFromFile creates
 * the cache, UpdateContentList merges an answer into it, and Update drops finished items, loads
 * downloaded pictures and writes the file. Merging or setting an item's State writes nothing by
 * itself, so Update has to follow. A new kind needs its place in All, Keep, GetContentWithType and
 * UpdateContentList.
 */
namespace Pallmere.Backend.Campaigns;

/// <summary>All campaign items that the client knows, in the order of the last answer. Each update writes them to a file.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CrmContentCache
{
    /// <summary>
    /// A file with another number is discarded on loading, so raise this when the stored format
    /// changes. A new object starts with it, which lets the empty JSON pass the same check.
    /// </summary>
    private const int CacheFileVersion = 4;
    private const string EmptyJson = "{}";

    [JsonProperty("file-version")] private readonly int _fileVersion = CacheFileVersion;
    [JsonProperty("interstitials")] private List<InterstitialModel> _interstitials = [];
    [JsonProperty("screens")] private List<ScreenModel> _screens = [];
    [JsonProperty("hiddens")] private List<HiddenModel> _hiddens = [];

    /// <summary>Every display point that has ever had an item.</summary>
    [JsonProperty("displayPoints")] private readonly List<string> _displayPoints = [];

    public event Action<IContentModel>? ContentReadyToShowEvent;

    public static string CrmFilePath => Path.Combine(DataFolder.Path, "crm.json");

    /// <summary>
    /// A new list each time, so items can be removed while a caller goes through it. Its order
    /// matters: among items equal in priority and end, GetContentFor's stable sort keeps the first,
    /// so an interstitial comes before a screen.
    /// </summary>
    private List<IContentModel> All => [.. _interstitials, .. _screens, .. _hiddens];

    /// <summary>
    /// Loads the items from the file. All of them count as new, so their pictures are fetched again, and an item that was only opened is
    /// shown again.
    /// </summary>
    public static CrmContentCache LoadFromFile()
    {
        var json = EmptyJson;
        if (File.Exists(CrmFilePath))
            CrmFiles.Try(() => json = File.ReadAllText(CrmFilePath), "Error load cache from file content cache");
        if (Read(json) is not { _fileVersion: CacheFileVersion } cache)
            return new CrmContentCache();
        // Null entries in the lists must go first, since the steps after this one use each item.
        cache.Keep(content => content != null && HasDates(content));
        cache.All.ForEach(content => content.State = ContentState.NewContent);
        cache.Update();
        return cache;
    }

    /// <summary>
    /// Returns the item with the highest priority, and among equals the one that ends first. When an item becomes valid isn't checked.
    /// </summary>
    public IContentModel? GetContentFor(string displayPoint, ContentState state, CrmContentType contentType) =>
        (contentType == CrmContentType.ALL ? All : GetContentWithType(contentType))
        .Where(content => content.State == state && content.ValidForDisplayPoint(displayPoint))
        .OrderByDescending(content => content.Priority).ThenBy(content => content.ActiveEndsTimestamp).FirstOrDefault();

    public List<IContentModel> GetContentWithState(ContentState state) => All.FindAll(content => content.State == state);

    public List<IContentModel> GetContentWithType(CrmContentType type) => type switch
    {
        CrmContentType.CONTENT_TYPE_INTERSTITIAL => [.. _interstitials],
        CrmContentType.CONTENT_TYPE_SCREEN => [.. _screens],
        CrmContentType.CONTENT_TYPE_HIDDEN => [.. _hiddens],
        _ => [],
    };

    public void Update()
    {
        var now = Time.UtcNow.ToFileTimeUtc();
        // An end equal to the present moment counts as over. Finished items go first, so that no
        // pictures are loaded for them.
        All.FindAll(content => content.State is ContentState.Allowed or ContentState.Dismissed || content.ActiveEndsTimestamp <= now)
            .ForEach(Remove);
        GetContentWithState(ContentState.DownloadedButUncached).ForEach(CacheImages);
        // If writing fails, the old file is deleted too, as it could bring back items that were
        // dismissed since.
        if (!CrmFiles.Try(() => SafeFile.WriteText(CrmFilePath, JsonConvert.SerializeObject(this))))
            DeleteFile();
    }

    /// <summary>
    /// Takes over an answer. Items that are known already keep their old data and state; items that aren't in the answer are removed.
    /// </summary>
    public void UpdateContentList(List<ContentVOWrapper?> contentList)
    {
        _interstitials = Merge(_interstitials, contentList.Select(entry => entry?.Interstitial), data => new InterstitialModel(data));
        _screens = Merge(_screens, contentList.Select(entry => entry?.Screen), data => new ScreenModel(data));
        _hiddens = Merge(_hiddens, contentList.Select(entry => entry?.Hidden), data => new HiddenModel(data));
        _displayPoints.AddRange([.. All.SelectMany(content => content.DisplayPoints).Except(_displayPoints)]);
    }

    public void WipeAllContent()
    {
        All.ForEach(Remove);
        DeleteFile();
    }

    private static CrmContentCache? Read(string json)
    {
        try
        {
            // Ignoring nulls keeps the empty lists of the field initializers where the file has
            // null in place of a list.
            return JsonConvert.DeserializeObject<CrmContentCache>(
                json, new JsonSerializerSettings { NullValueHandling = NullValueHandling.Ignore });
        }
        catch (JsonException exception)
        {
            CoreLogger.Warning(CrmLogger.Crm_Service, $"Error deserializing content cache. {exception.Message}");
            return null;
        }
    }

    private static void DeleteFile() => CrmFiles.Try(() => SafeFile.Delete(CrmFilePath));

    /// <summary>
    /// With A opened and B known, an answer of A and C gives A, still opened, and a new C. The
    /// known object itself is kept, because running downloads hold a reference to it.
    /// </summary>
    private static List<TModel> Merge<TModel, TValue>(List<TModel> known, IEnumerable<TValue?> answer, Func<TValue, TModel> create)
        where TModel : class, IContentModel
        where TValue : ContentVO =>
        [.. answer.OfType<TValue>().Select(data => known.Find(old => old.TargetId == data.TargetId) ?? create(data)).Where(HasDates)];

    /// <summary>
    /// Update would never drop an item without an end, since comparing null with the present moment
    /// is false.
    /// </summary>
    private static bool HasDates(IContentModel content)
    {
        if (content is { ActiveStartTimestamp: not null, ActiveEndsTimestamp: not null })
            return true;
        CoreLogger.Warning(CrmLogger.Crm_Service, $"Campaign {content.TargetId} is skipped: its dates can't be read.");
        return false;
    }

    /// <summary>
    /// All or nothing: one picture that can't be loaded removes the item with its files. It is then
    /// unknown, so the next answer that lists it creates it anew.
    /// </summary>
    private void CacheImages(IContentModel content)
    {
        foreach (var image in content.Images)
            image.LoadTexture();
        if (content.Images.Any(image => image.Image == null))
        {
            Remove(content);
            return;
        }

        // Set before the event, so a listener that asks for ready content finds this item.
        content.State = ContentState.ReadyToShow;
        ContentReadyToShowEvent?.Invoke(content);
    }

    private void Remove(IContentModel content)
    {
        foreach (var image in content.Images)
            image.DeleteImageFile();
        Keep(other => other != content);
    }

    /// <summary>
    /// Replaces the lists instead of changing them, which leaves loops over the old ones
    /// undisturbed.
    /// </summary>
    private void Keep(Predicate<IContentModel> isKept)
    {
        _interstitials = _interstitials.FindAll(isKept);
        _screens = _screens.FindAll(isKept);
        _hiddens = _hiddens.FindAll(isKept);
    }
}
