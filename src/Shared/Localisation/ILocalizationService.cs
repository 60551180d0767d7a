namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>Converts keys into texts of the current language.</summary>
public interface ILocalizationService : IDisposable
{
    /// <param name="availableLanguages">The languages to choose from. The service uses this list itself, so later changes have an
    /// effect.</param>
    /// <param name="mappingOverride">The locale to use for a language such as "pt".</param>
    void Init(
        Locale defaultLanguage, List<Locale> availableLanguages, Dictionary<string, Locale> mappingOverride, ILocalisationLoader loader);

    /// <summary>Changes the language at once. Its texts follow when they are loaded.</summary>
    void Switch(Locale language);

    void SetConverter(IValueFormatter valueFormatter, IValueConverter valueConverter);

    /// <summary>The best available language for this device.</summary>
    Locale GetMatchingLocaleForSystemLanguage();

    string GetText(string key, int pluralCount = 0);

    /// <summary>Returns the text with the parameters in place of {0}, {1} and so on.</summary>
    string GetText(string key, object?[]? parameters, int pluralCount = 0);

    Locale CurrentLanguage { get; }

    Locale DefaultLanguage { get; }

    List<Locale> AvailableLanguages { get; }

    /// <summary>Raised when a change begins, while the texts are still those of the last language.</summary>
    event Action<Locale>? OnLanguageChanged;

    /// <summary>Raised when the new texts are loaded and visible.</summary>
    event Action<Locale>? OnLocalizationLoaded;

    bool IsValidKey(string? key);
}
