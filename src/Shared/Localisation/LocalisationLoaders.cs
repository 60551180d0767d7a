/*
 * Finds a language's texts and reports the outcome through callbacks: onLoaded with the
 * collection, or onFailed, which may be null. The loaders differ in where and when they look,
 * while the base class turns a null result into a failure. The path comes from the settings and
 * the locale, and LoadImpl is the step a subclass replaces to read it differently. The catalogue
 * loader wraps a resources loader and continues only when that one fails.
 */
namespace Com.Tarvosk.Core.Frontend.Localization;

public abstract class BaseLocalizationLoader : ILocalisationLoader
{
    /// <summary>
    /// The runtime type gives the name, so a subclass gets its own without extra code.
    /// </summary>
    protected BaseLocalizationLoader() => Name = GetType().Name;

    public string Name { get; }

    public abstract void LoadLocalisationData(Locale locale, Action<LocalizationDataCollection> onLoaded, Action? onFailed = null);

    /// <summary>
    /// Missing settings throw here instead of leading to onFailed.
    /// </summary>
    protected static LocalizationSettings GetLocalizationSettings() =>
        LocalizationSettings.Load() ?? throw new InvalidOperationException("The game has no localisation settings.");

    protected static void HandleLoadedLocalisationDataCollection(
        LocalizationDataCollection? dataCollection, Action<LocalizationDataCollection> onLoaded, Action? onFailed)
    {
        if (dataCollection != null)
            onLoaded(dataCollection);
        else
            onFailed?.Invoke();
    }
}

/// <summary>Loads the texts that come with the program, at once.</summary>
public class ResourcesLocalisationLoader : BaseLocalizationLoader
{
    public override void LoadLocalisationData(Locale locale, Action<LocalizationDataCollection> onLoaded, Action? onFailed = null) =>
        LoadImpl(onLoaded, onFailed, GetLocalizationSettings().PathOf(locale.ToString()));

    protected virtual void LoadImpl(Action<LocalizationDataCollection> onLoaded, Action? onFailed, string path) =>
        HandleLoadedLocalisationDataCollection(BuiltInResources.Find<LocalizationDataCollection>(path), onLoaded, onFailed);
}

/// <summary>Loads the same texts in a later frame, for moments in which a long read would be visible.</summary>
[Spare]
public class ResourcesLocalisationLoaderAsync : ResourcesLocalisationLoader
{
    /// <summary>
    /// A result of another type becomes null through the cast, so it counts as a failure.
    /// </summary>
    protected override void LoadImpl(Action<LocalizationDataCollection> onLoaded, Action? onFailed, string path) =>
        BuiltInResources.Load(path).WhenDone(load =>
            HandleLoadedLocalisationDataCollection(load.Result as LocalizationDataCollection, onLoaded, onFailed));
}

/// <summary>Loads texts from the catalogue when they didn't come with the program.</summary>
[Spare]
public class CatalogueLocalizationLoader : BaseLocalizationLoader
{
    private readonly ResourcesLocalisationLoader _resourcesLoader = new();

    /// <summary>
    /// The caller's onFailed is held back until the catalogue has failed too.
    /// </summary>
    public override void LoadLocalisationData(Locale locale, Action<LocalizationDataCollection> onLoaded, Action? onFailed = null) =>
        _resourcesLoader.LoadLocalisationData(locale, onLoaded, () => LoadFromCatalogue(locale, onLoaded, onFailed));

    private static void LoadFromCatalogue(Locale locale, Action<LocalizationDataCollection> onLoaded, Action? onFailed)
    {
        // A locale without a mapping fails at once, with no catalogue request.
        if (!GetLocalizationSettings().LocaleToDataCollectionMapping.Dictionary.TryGetValue(locale, out var reference))
        {
            onFailed?.Invoke();
            return;
        }

        Catalogue.Load(reference.GUID ?? "").WhenDone(load =>
            HandleLoadedLocalisationDataCollection(load.Result as LocalizationDataCollection, onLoaded, onFailed));
    }
}
