using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>Which tags are written at which levels, and how. Any thread may ask.</summary>
public sealed class LoggerSettings : ConfiguredAsset
{
    public const string ResourcePath = "VoskCore/Settings/Logger/LoggerSettings";

    private static readonly LoggerSettings DefaultSettings = new();
    private static readonly StackTraceRenderer DefaultStackTraceRenderer = new EngineStackTraceRenderer();
    private static readonly ConcurrentDictionary<Enum, string> TagNames = new();
    private static volatile LoggerSettings? _instance;

    private volatile IReadOnlyDictionary<string, TagSettings>? _cachedTagSettings;

    /// <summary>The built-in settings, unless others are set. Without any, every tag is written at every level and has no labels.</summary>
    [AllowNull]
    public static LoggerSettings Instance
    {
        get => _instance ?? Load() ?? DefaultSettings;
        set => _instance = value;
    }

    public List<LoggerCategory> LoggerCategories { get; init; } = [];

    /// <summary>Only for builds that keep the timestamp.</summary>
    public bool LogTime { get; init; }

    public StackTraceRenderer StackTraceRenderer
    {
        get => field ?? DefaultStackTraceRenderer;
        set;
    }

    /// <summary>The entries by the name of their tag's value. They are read once.</summary>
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

        // The report needs the settings itself; of several threads that come here, the first one makes it.
        if (Interlocked.CompareExchange(ref _cachedTagSettings, settings, null) == null && twice.Count > 0)
            CoreLogger.Error($"The logger's settings list more than once: {string.Join(", ", twice)}. The first entry counts.");
        return settings;
    }
}
