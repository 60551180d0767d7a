/*
 * Pairs a campaign item's backend data with its state on the client. The cache file keeps both.
 * When the file is read, the "data" value goes through the constructor again, so the dates are
 * computed anew from its text and not taken from the file.
 */
namespace Pallmere.Backend.Campaigns;

[JsonObject(MemberSerialization.OptIn)]
public abstract class ContentModel<TValue>(TValue? data) : IContentModel
    where TValue : ContentVO, new()
{
    [JsonProperty("data")] public TValue ValueObject { get; } = data ?? new();

    [JsonProperty("state")] public ContentState State { get; set; }

    /// <summary>
    /// Ticks of 100 ns since 1601 in UTC, so 1601-01-01T00:00:01Z gives 10,000,000. A missing or
    /// unreadable text gives null, which makes the cache skip the item.
    /// </summary>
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
