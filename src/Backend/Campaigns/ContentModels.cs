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

[JsonObject(MemberSerialization.OptIn)]
public abstract class ContentModel<TValue>(TValue? data) : IContentModel
    where TValue : ContentVO, new()
{
    [JsonProperty("data")] public TValue ValueObject { get; } = data ?? new();

    [JsonProperty("state")] public ContentState State { get; set; }

    [JsonProperty("active_start_time")] public long? ActiveStartTimestamp { get; } = FileTimeOf(data?.ValidFrom);

    [JsonProperty("active_end_time")] public long? ActiveEndsTimestamp { get; } = FileTimeOf(data?.ValidTo);

    public IReadOnlyList<string> DisplayPoints => ValueObject.DisplayPoints ?? [];

    public int Priority => ValueObject.Priority;

    public string? TargetId => ValueObject.TargetId;

    public virtual IReadOnlyList<CachedWebImage> Images => [];

    public bool ValidForDisplayPoint(string displayPoint) => DisplayPoints.Contains(displayPoint);

    public override string ToString() => $"Crm Campaign; State: {State}";

    /// <summary>Reads a date. Without a time zone, it is in the device's local time.</summary>
    private static long? FileTimeOf(string? text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var time)
            ? time.UtcTicks - DateTime.FromFileTimeUtc(0).Ticks
            : null;
}

public sealed class InterstitialModel(InterstitialVO? data) : ContentModel<InterstitialVO>(data)
{
    public CachedWebImage Image { get; } = new(data?.ImageLocation);

    public CtaContentVO? CallToAction => ValueObject.Cta;

    public override IReadOnlyList<CachedWebImage> Images => [Image];
}

public sealed class HiddenModel(HiddenVO? data) : ContentModel<HiddenVO>(data)
{
    public CtaContentVO? CallToAction => ValueObject.Cta;
}

public sealed class ScreenModel(ScreenVO? data) : ContentModel<ScreenVO>(data)
{
    public override IReadOnlyList<CachedWebImage> Images { get; } = AddImages(data?.Components ?? []);

    /// <summary>Gives each picture of the screen its image, which is loaded before the screen shows.</summary>
    private static List<CachedWebImage> AddImages(ScreenComponentVOWrapper?[] components)
    {
        var images = new List<CachedWebImage>();
        foreach (var picture in components.Select(static component => component?.Image).OfType<ImageComponentVO>())
            images.Add(picture.LoadedImage = new CachedWebImage(picture.Url));
        return images;
    }
}
