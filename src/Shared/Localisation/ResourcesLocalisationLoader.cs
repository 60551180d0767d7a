/*
 * Builds a path from the settings and the locale's name, looks the texts up there and calls back
 * before returning, with onFailed if nothing is found.
 */
namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>Loads the texts that come with the program, at once.</summary>
public class ResourcesLocalisationLoader : BaseLocalizationLoader
{
    public override void LoadLocalisationData(Locale locale, Action<LocalizationDataCollection> onLoaded, Action? onFailed = null) =>
        LoadImpl(onLoaded, onFailed, GetLocalizationSettings().PathOf(locale.ToString()));

    /// <summary>
    /// Overriding this changes how the path is read, not how it is built.
    /// </summary>
    protected virtual void LoadImpl(Action<LocalizationDataCollection> onLoaded, Action? onFailed, string path) =>
        HandleLoadedLocalisationDataCollection(BuiltInResources.Find<LocalizationDataCollection>(path), onLoaded, onFailed);
}
