namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>Provides the texts of one language at a time.</summary>
public sealed partial class CoreLocalizationService : ILocalizationService
{
    private IValueFormatter _valueFormatter = new DefaultValueFormatter();
    private IValueConverter _valueConverter = new DefaultValueConverter();
    private ILocalisationLoader? _localeLoader;
    private LocalizationDataCollection? _localizationData;

    /// <summary>Raised when code asks for a key that the loaded language doesn't have.</summary>
    public static event Action<string>? TextMissing;

    public event Action<Locale>? OnLanguageChanged;

    public event Action<Locale>? OnLocalizationLoaded;

    public Locale CurrentLanguage { get; private set; }

    public Locale DefaultLanguage { get; private set; }

    public List<Locale> AvailableLanguages { get; private set; } = [];

    public Dictionary<string, Locale>? MappingOverrides { get; set; }

    public void Init(
        Locale defaultLanguage, List<Locale> availableLanguages, Dictionary<string, Locale> mappingOverride, ILocalisationLoader loader)
    {
        DefaultLanguage = defaultLanguage;
        AvailableLanguages = availableLanguages;
        MappingOverrides = mappingOverride;
        _localeLoader = loader;
    }

    public void Switch(Locale language)
    {
        CurrentLanguage = language;
        OnLanguageChanged?.Invoke(language);
        _localeLoader?.LoadLocalisationData(language, texts => Show(language, texts));
    }

    public void SetConverter(IValueFormatter valueFormatter, IValueConverter valueConverter)
    {
        _valueFormatter = valueFormatter;
        _valueConverter = valueConverter;
    }

    public string GetText(string key, int pluralCount = 0)
    {
        if (!IsValidKey(key))
        {
            if (_localizationData != null && !string.IsNullOrEmpty(key))
                TextMissing?.Invoke(key);
            return _valueConverter.ConvertValue(key, null, pluralCount);
        }

        var form = _localizationData!.GetItem(key)!.FormFor(pluralCount);
        return form == null ? key : _valueConverter.ConvertValue(key, form, pluralCount);
    }

    public string GetText(string key, object?[]? parameters, int pluralCount = 0)
    {
        var text = GetText(key, pluralCount);
        return parameters == null ? text : _valueFormatter.FormatValue(text, parameters);
    }

    public bool IsValidKey(string? key) => !string.IsNullOrEmpty(key) && _localizationData?.ContainsKey(key) == true;

    /// <summary>Removes listeners, hooks and languages, but keeps the loader and the texts.</summary>
    public void Dispose()
    {
        SetConverter(new DefaultValueFormatter(), new DefaultValueConverter());
        OnLanguageChanged = null;
        OnLocalizationLoaded = null;
        CurrentLanguage = Locale.Unknown;
        DefaultLanguage = Locale.Unknown;
        AvailableLanguages = [];
    }

    private void Show(Locale language, LocalizationDataCollection texts)
    {
        // A slow load may end after the player has chosen another language.
        if (language != CurrentLanguage)
            return;

        _localizationData = texts;
        foreach (var text in LoadedScenes.FindAll<LocalizedText>(includeInactive: true))
            text.UpdateComponent();
        foreach (var several in LoadedScenes.FindAll<AbstractMultiLocalizationComponent>(includeInactive: true))
            several.UpdateComponent();
        OnLocalizationLoaded?.Invoke(language);
    }
}
