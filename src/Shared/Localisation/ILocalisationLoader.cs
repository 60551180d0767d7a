namespace Com.Tarvosk.Core.Frontend.Localization;

public interface ILocalisationLoader
{
    /// <summary>Loads the texts. The callback may come at once or in a later frame.</summary>
    void LoadLocalisationData(Locale locale, Action<LocalizationDataCollection> onLoaded, Action? onFailed = null);
}
