/*
 * Asks the resources loader first and goes to the catalogue only when that one reports a failure.
 * The caller's onFailed is therefore held back until the catalogue has no answer either.
 */
namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>Loads texts from the catalogue when they didn't come with the program.</summary>
[Spare]
public class CatalogueLocalizationLoader : BaseLocalizationLoader
{
    private readonly ResourcesLocalisationLoader _resourcesLoader = new();

    public override void LoadLocalisationData(Locale locale, Action<LocalizationDataCollection> onLoaded, Action? onFailed = null) =>
        _resourcesLoader.LoadLocalisationData(locale, onLoaded, () => LoadFromCatalogue(locale, onLoaded, onFailed));

    private static void LoadFromCatalogue(Locale locale, Action<LocalizationDataCollection> onLoaded, Action? onFailed)
    {
        // A locale without an entry in the settings fails here, before anything is requested.
        if (!GetLocalizationSettings().LocaleToDataCollectionMapping.Dictionary.TryGetValue(locale, out var reference))
        {
            onFailed?.Invoke();
            return;
        }

        // A result of another type becomes null through the cast and is reported as a failure.
        Catalogue.Load(reference.GUID ?? "").WhenDone(load =>
            HandleLoadedLocalisationDataCollection(load.Result as LocalizationDataCollection, onLoaded, onFailed));
    }
}
