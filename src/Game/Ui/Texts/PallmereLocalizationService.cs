/*
 * Passes text lookups to a core service, after swapping the front part of the key when an override
 * map has been set. Init connects the core to its languages, its loader and the formatter held
 * here. Gender updates and error listeners go to that same formatter, so they take effect without
 * touching the core.
 */
namespace Pallmere.Game.Ui;

/// <summary>Provides the game's texts, with redirected keys, coloured tags and the player's gender.</summary>
public sealed class PallmereLocalizationService(TextFormattingTagsConfig? textFormattingTagsConfig) : ILocalizationService
{
    private readonly CoreLocalizationService _core = new();
    private readonly PallmereLocalizationFormatter _formatter = new(textFormattingTagsConfig);
    private LocalizationKeyOverrideMap? _overrides;

    public event Action<Locale>? OnLanguageChanged;

    public event Action<Locale>? OnLocalizationLoaded;

    public event Action? OnInitCompleted;

    public event FormatErrorDelegate? OnFormatError
    {
        add => _formatter.OnFormatError += value;
        remove => _formatter.OnFormatError -= value;
    }

    public Locale CurrentLanguage => _core.CurrentLanguage;

    public Locale DefaultLanguage => _core.DefaultLanguage;

    public List<Locale> AvailableLanguages => _core.AvailableLanguages;

    /// <summary>Starts with the default language, without telling listeners.</summary>
    public void Init(
        Locale defaultLanguage, List<Locale> availableLanguages, Dictionary<string, Locale> mappingOverride, ILocalisationLoader loader)
    {
        _core.Init(defaultLanguage, availableLanguages, mappingOverride, loader);
        _core.SetConverter(new DefaultValueFormatter(), _formatter);
        _core.Switch(defaultLanguage);
        // Forwarding starts after the first switch. If these lines stood above it, listeners would
        // also get whatever the core raises during that switch.
        _core.OnLanguageChanged += language => OnLanguageChanged?.Invoke(language);
        _core.OnLocalizationLoaded += language => OnLocalizationLoaded?.Invoke(language);
        OnInitCompleted?.Invoke();
    }

    public void SetOverrideMap(LocalizationKeyOverrideMap localizationKeyOverrideMap) => _overrides = localizationKeyOverrideMap;

    public void UpdatePlayerGender(bool isPlayerGenderFemale) => _formatter.IsPlayerGenderFemale = isPlayerGenderFemale;

    public void Switch(Locale language) => _core.Switch(language);

    /// <summary>Replaces the converter. Another one handles neither tags nor genders.</summary>
    public void SetConverter(IValueFormatter valueFormatter, IValueConverter valueConverter) =>
        _core.SetConverter(valueFormatter, valueConverter);

    public Locale GetMatchingLocaleForSystemLanguage() => _core.GetMatchingLocaleForSystemLanguage();

    public string GetText(string key, int pluralCount = 0) => _core.GetText(Redirect(key), pluralCount);

    public string GetText(string key, object?[]? parameters, int pluralCount = 0) => _core.GetText(Redirect(key), parameters, pluralCount);

    /// <summary>
    /// Checks the key as given, without redirecting it. With the debug setting on, only the
    /// development texts count, and a null or empty key is invalid. Without a settings instance the
    /// pattern fails and the core decides.
    /// </summary>
    public bool IsValidKey(string? key) => LocalizationSettings.Instance is { DebugSettings.ShowLocaFromDevJsont: true } settings
        ? !string.IsNullOrEmpty(key) && settings.DevLocaData?.ContainsKey(key) == true
        : _core.IsValidKey(key);

    public void Dispose()
    {
        _core.Dispose();
        _overrides = null;
    }

    private string Redirect(string key)
    {
        if (_overrides == null || _overrides.GetAll().Count == 0)
            return key;
        // Splits at the last dot, and the part after it keeps that dot. If the map turns "item.a"
        // into "item.b", then "item.a.name" becomes "item.b.name". A key without a dot is looked
        // up whole, with nothing to append.
        var end = key.LastIndexOf('.') is >= 0 and var dot ? dot : key.Length;
        return _overrides.TryGetValue(key[..end], out var prefix) ? prefix + key[end..] : key;
    }
}
