using Newtonsoft.Json;

namespace Pallmere.Game.Diagnostics;

/// <summary>Replaces both marketing services. Each call is written as a line to a file on this device, and nothing is sent.</summary>
/// <param name="isAllowed">Returns whether tracking is allowed. It is called each time, and calls are dropped while it returns
/// false.</param>
public sealed class MarketingJournal(Func<bool> isAllowed) : IAttributionSdk, IAnalyticsSdk
{
    private const string Attribution = "attribution";
    private const string Analytics = "analytics";

    private readonly HashSet<string> _stoppedServices = [];

    public static string FilePath => Path.Combine(DataFolder.Path, "marketing-journal.txt");

    /// <summary>The maximum size in bytes. A larger file becomes the previous file and replaces the one before.</summary>
    public int LongestFile { get; init; } = 256 << 10;

    public PallmereAttributionDeepLinkHandler? LinkHandler { get; set; }

    public void Initialize(string apiKey, string apiSecret) => Write(Attribution, "initialize");

    public void SetGlobalProperty(string name, string value) => Write(Attribution, "property", name, value);

    public void SetCustomUserId(string userId) => Write(Attribution, "user", userId);

    public void SetTrackingEnabled(bool isEnabled) => Switch(Attribution, isEnabled);

    public void Event(string name, Dictionary<string, object?> attributes) => Write(Attribution, "event", name, attributes);

    public void CustomRevenue(string name, string currency, double amount) => Write(Attribution, "revenue", name, currency, amount);

    public void AdRevenue(string platform, string currency, double amount, Dictionary<string, object?> details) =>
        Write(Attribution, "ad-revenue", platform, currency, amount, details);

    public void LogEvent(string name, params ReadOnlySpan<(string, object?)> parameters) =>
        Write(Analytics, "event", name, TrackingUtils.Map(parameters));

    public void SetUserId(string userId) => Write(Analytics, "user", userId);

    public void SetUserProperty(string name, string? value) => Write(Analytics, "property", name, value);

    public void SetCollectionEnabled(bool isEnabled) => Switch(Analytics, isEnabled);

    private void Switch(string service, bool isEnabled) => _ = isEnabled ? _stoppedServices.Remove(service) : _stoppedServices.Add(service);

    private void Write(string service, string call, params object?[] arguments)
    {
        if (_stoppedServices.Contains(service) || !isAllowed())
            return;
        try
        {
            if (new FileInfo(FilePath) is { Exists: true } file && file.Length > LongestFile)
                file.MoveTo(FilePath + ".old", overwrite: true);
            var time = TrackingUtils.ConvertDateTimeToString(Time.UtcNow);
            File.AppendAllLines(FilePath, [$"{time} {service} {call} {JsonConvert.SerializeObject(arguments)}"]);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // If the disk is full, the line is lost, but the game continues.
        }
    }
}
