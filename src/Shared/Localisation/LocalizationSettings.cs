namespace Com.Tarvosk.Core.Frontend.Localization;

public struct LocaDebugSettings
{
    public bool ShowLocaFromDevJsont;
    public bool ShowTranslationWithKey;
    public bool DisableJsontAutoUpdate;
}

/// <summary>Gives the locale to devices whose language is this text.</summary>
public sealed record LanguageStringToLocaleOverride(string LanguageString, Locale TargetLocale);

/// <summary>The languages of the game, and the places of their texts.</summary>
public sealed partial class LocalizationSettings : ConfiguredAsset
{
    public const string SettingsFileName = "LocalizationSettings";

    public const string ResourcePath = Folder + SettingsFileName;

    private const string Folder = "Localization/";

    private static LocalizationSettings? _instance;

    private LocalizationDataCollection? _devLocaData;

    /// <summary>The settings, or null until the game has registered them.</summary>
    public static LocalizationSettings? Instance => _instance ??= Load();

    /// <summary>What the name of a language's file begins with, before the locale.</summary>
    public string GeneratedFilesPrefix { get; init; } = "";

    public LocaDebugSettings DebugSettings { get; set; }

    public Locale DefaultLanguage { get; set; }

    /// <summary>The languages that have texts.</summary>
    public List<Locale> AvailableLanguages { get; init; } = [];

    /// <summary>The locale to use for each language when a device asks for another locale of it.</summary>
    public List<Locale> DefaultLanguages { get; set; } = [];

    public List<LanguageStringToLocaleOverride>? LanguageToLocaleOverrides { get; set; } = [];

    /// <summary>The places of texts that don't come with the program.</summary>
    public SerializableDictionary<Locale, AssetReference> LocaleToDataCollectionMapping { get; init; } = new();

    /// <summary>The texts that developers write before translators do.</summary>
    public LocalizationDataCollection? DevLocaData
    {
        get => _devLocaData ??= BuiltInResources.Find<LocalizationDataCollection>(PathOf("devLoca"));
        set => _devLocaData = value;
    }

    public static bool IsConfigured() => Instance != null;

    public Dictionary<string, Locale> GetLanguageToLocaleOverrides() => (LanguageToLocaleOverrides ?? [])
        .Where(entry => !string.IsNullOrEmpty(entry.LanguageString))
        .ToDictionary(entry => entry.LanguageString, entry => entry.TargetLocale);

    public void SetConverterAndFormatter()
    {
        var isDebugging = DebugSettings.ShowLocaFromDevJsont || DebugSettings.ShowTranslationWithKey;
        LocalizationService.Instance.SetConverter(
            new DefaultValueFormatter(), isDebugging ? new DebugValueConverter(this) : new DefaultValueConverter());
    }

    /// <summary>The path of a language's texts among the built-in resources.</summary>
    public string PathOf(string locale) => Folder + GeneratedFilesPrefix + locale;

    internal static LocalizationSettings? Load() => BuiltInResources.Find<LocalizationSettings>(ResourcePath);
}
