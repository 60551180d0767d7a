/*
 * Gives loaders a name, access to the settings and a common way to report results. A subclass
 * loads in LoadLocalisationData and can pass the outcome, or null, to
 * HandleLoadedLocalisationDataCollection.
 */
namespace Com.Tarvosk.Core.Frontend.Localization;

public abstract class BaseLocalizationLoader : ILocalisationLoader
{
    protected BaseLocalizationLoader() => Name = GetType().Name;

    public string Name { get; }

    public abstract void LoadLocalisationData(Locale locale, Action<LocalizationDataCollection> onLoaded, Action? onFailed = null);

    protected static LocalizationSettings GetLocalizationSettings() =>
        LocalizationSettings.Load() ?? throw new InvalidOperationException("The game has no localisation settings.");

    /// <summary>
    /// Calls one callback at most: null counts as a failure, which goes unreported if onFailed is
    /// missing.
    /// </summary>
    protected static void HandleLoadedLocalisationDataCollection(
        LocalizationDataCollection? dataCollection, Action<LocalizationDataCollection> onLoaded, Action? onFailed)
    {
        if (dataCollection != null)
            onLoaded(dataCollection);
        else
            onFailed?.Invoke();
    }
}
