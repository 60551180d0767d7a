using System.Collections.Concurrent;

namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>Decides which tags are logged at which levels, and how. May be read from any thread.</summary>
public sealed class LoggerSettings : ConfiguredAsset
{
    public const string ResourcePath = "VoskCore/Settings/Logger/LoggerSettings";

    private static readonly LoggerSettings DefaultSettings = new();
    private static readonly StackTraceRenderer DefaultStackTraceRenderer = new EngineStackTraceRenderer();
    private static readonly ConcurrentDictionary<Enum, string> TagNames = new();
    private static volatile LoggerSettings? _instance;

    private volatile IReadOnlyDictionary<string, TagSettings>? _cachedTagSettings;

    /// <summary>
    /// The built-in settings, unless others are set. If there are none, every tag is logged at every level and has no labels.
    /// </summary>
    [AllowNull]
    public static LoggerSettings Instance
    {
        get => _instance ?? Load() ?? DefaultSettings;
        set => _instance = value;
    }

    public List<LoggerCategory> LoggerCategories { get; init; } = [];

    /// <summary>Whether to write the time. It only has an effect in builds that include the timestamp.</summary>
    public bool LogTime { get; init; }

    public StackTraceRenderer StackTraceRenderer
    {
        get => field ?? DefaultStackTraceRenderer;
        set;
    }

    /// <summary>The settings of each tag, by the name of its value. They are collected once.</summary>
    public IReadOnlyDictionary<string, TagSettings> CachedTagSettings => _cachedTagSettings ?? CreateTagSettingsCache();

    public TagSettings SettingsOf(Enum tag) =>
        CachedTagSettings.GetValueOrDefault(TagNames.GetOrAdd(tag, static tag => tag.ToString()), TagSettings.Default);

    public void SetUseColor(bool value)
    {
        foreach (var entry in LoggerCategories.SelectMany(category => category.TagSettingsEntries))
            entry.UseColor = value;
    }

    private static LoggerSettings? Load()
    {
        var settings = BuiltInResources.Find<LoggerSettings>(ResourcePath);
        return Interlocked.CompareExchange(ref _instance, settings, null) ?? settings;
    }

    private Dictionary<string, TagSettings> CreateTagSettingsCache()
    {
        var settings = new Dictionary<string, TagSettings>();
        var twice = new List<string>();
        foreach (var entry in LoggerCategories.SelectMany(category => category.TagSettingsEntries))
        {
            var key = $"{entry.CategoryName}_{entry.TagName}";
            if (!settings.TryAdd(key, entry))
                twice.Add(key);
        }

        // Logging the report needs these settings. If several threads collect them at once, only the first one reports.
        if (Interlocked.CompareExchange(ref _cachedTagSettings, settings, null) == null && twice.Count > 0)
            CoreLogger.Error($"The logger's settings list more than once: {string.Join(", ", twice)}. The first entry counts.");
        return settings;
    }
}
