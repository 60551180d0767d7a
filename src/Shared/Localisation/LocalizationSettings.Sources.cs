/*
 * Connects the settings with the source folders on disk and with the running service. Setup is the
 * entry point: it creates the loader, initialises the service, rescans the folders if
 * AutoDetectLanguages is on, fills in unknown languages from the available ones and switches to
 * the editor language. The scan checks the folders first, leaves a problem in ValidationError, and
 * announces the languages only when the check succeeds. It rewrites AvailableLanguages in place.
 */
namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>Settings for tools that process the translators' files: a folder for each locale, and folders of developers' texts.</summary>
public sealed partial class LocalizationSettings
{
    /// <summary>The extension of the translation tool's files.</summary>
    public const string JsontFileExtension = "jsont";

    private Locale _editorLanguage;

    public event Action<List<Locale>>? AvailableLanguagesChanged;

    public List<string> JsontSourcePaths { get; init; } = [];

    public string PoSourcePath { get; init; } = "";

    public string FallbackSourcePath { get; init; } = "Assets/Localization/";

    public string LocaSourcePath => string.IsNullOrEmpty(PoSourcePath) ? FallbackSourcePath : PoSourcePath;

    public bool AutoDetectLanguages { get; init; } = true;

    // These settings decide how the files are imported.
    public bool UseFuzzyKeysAsWell { get; init; } = true;
    public bool GenerateLocaKeysConstants { get; init; } = true;
    public bool RemoveTranslateToolInformationFromKey { get; init; } = true;
    public bool RemoveTranslateToolInformationFromValue { get; init; }
    public bool UseResourcesFolder { get; init; } = true;

    /// <summary>The full type name of the loader that tools use.</summary>
    public string EditorLocalizationLoaderTypeString { get; init; } =
        "Com.Tarvosk.Core.Frontend.Localization.AssetDatabaseLocalisationLoader";

    /// <summary>Describes what is wrong with the source folders, or is empty.</summary>
    public string? ValidationError { get; set; }

    /// <summary>
    /// Setting this also switches the running service at once, even when the value is unchanged.
    /// </summary>
    public Locale EditorLanguage
    {
        get => _editorLanguage;
        set
        {
            _editorLanguage = value;
            LocalizationService.Instance.Switch(value);
        }
    }

    /// <summary>Applies the settings to the running localisation service.</summary>
    public void Setup()
    {
        // Null comes only from an empty type name; an unknown type still yields a fallback loader.
        if (GetEditorLocalizationLoader() is not { } loader)
            return;

        LocalizationService.Instance.Init(DefaultLanguage, AvailableLanguages, GetLanguageToLocaleOverrides(), loader);
        SetConverterAndFormatter();
        if (AutoDetectLanguages)
            LoadAvailableLanguages();
        // With no choice made, the first available language is taken, and the setter already
        // switches to it.
        if (EditorLanguage == Locale.Unknown && AvailableLanguages.Count > 0)
            EditorLanguage = AvailableLanguages[0];
        if (DefaultLanguage == Locale.Unknown && AvailableLanguages.Count > 0)
            DefaultLanguage = AvailableLanguages[0];
        // Needed when EditorLanguage had a value before, because its setter hasn't run here in
        // that case.
        LocalizationService.Instance.Switch(EditorLanguage);
    }

    public ILocalisationLoader? GetEditorLocalizationLoader()
    {
        if (string.IsNullOrEmpty(EditorLocalizationLoaderTypeString))
        {
            CoreLogger.Error(
                LocalizationLoggerTags.Localization_Service,
                "Could not validate settings because editor localization loader is not defined.");
            return null;
        }

        // An assembly without the type gives null; if several have it, the last one listed wins.
        var type = AppDomain.CurrentDomain.GetAssemblies()
            .Select(module => module.GetType(EditorLocalizationLoaderTypeString))
            .LastOrDefault(found => found != null);
        // The type needs a public parameterless constructor and must implement
        // ILocalisationLoader, or this line throws.
        if (type != null)
            return (ILocalisationLoader)Activator.CreateInstance(type)!;

        CoreLogger.Error(
            LocalizationLoggerTags.Localization_Service,
            $"Could not create editor localization loader from type: {EditorLocalizationLoaderTypeString}. "
            + $"Falling back to {typeof(ResourcesLocalisationLoader).FullName}");
        return new ResourcesLocalisationLoader();
    }

    /// <summary>Finds the languages again: each has a folder with its name.</summary>
    public void LoadAvailableLanguages()
    {
        // Cleared before the check, so a failed check leaves the list empty and raises no event.
        AvailableLanguages.Clear();
        if (!CheckSourceDirectories())
            return;

        ValidationError = "";
        foreach (var folder in Directory.EnumerateDirectories(LocaSourcePath))
        {
            // Case is ignored, so a folder "de_de" adds de_DE; a name that can't be parsed is
            // skipped.
            if (Enum.TryParse(Path.GetFileName(folder), ignoreCase: true, out Locale locale))
                AvailableLanguages.Add(locale);
        }

        // Listeners receive the list itself, which the next scan clears.
        AvailableLanguagesChanged?.Invoke(AvailableLanguages);
    }

    public bool CheckSourceDirectories()
    {
        var error = FindSourceError();
        // Success leaves an earlier message in place; LoadAvailableLanguages then clears it.
        if (error != null)
            ValidationError = error;
        return error == null;
    }

    public List<string> GetJsontSourceDirectories() => JsontSourcePaths.Count > 0 ? JsontSourcePaths : [FallbackSourcePath];

    private string? FindSourceError()
    {
        // Only the first problem found is reported, and unset paths come before missing folders.
        if (JsontSourcePaths.Count == 0 || string.IsNullOrEmpty(PoSourcePath))
            return "Please specify _locaJsontSourcePaths and _locaPoSourcePath.";
        if (JsontSourcePaths.Find(path => !Directory.Exists(path)) is { } missing)
            return $"Localization Jsont Directory '{missing}' does not exists. Please check the settings.";
        return Directory.Exists(LocaSourcePath)
            ? null
            : $"Localization PO Directory '{LocaSourcePath}' does not exists. Please check the settings.";
    }
}
