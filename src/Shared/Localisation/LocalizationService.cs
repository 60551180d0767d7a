namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>Where every text on screen finds the languages.</summary>
public static class LocalizationService
{
    private static ILocalizationService? _instance;

    /// <summary>Until the game sets its own, a service without texts: it answers each key with the key itself.</summary>
    public static ILocalizationService Instance => _instance ??= new CoreLocalizationService();

    public static void SetLocalizationServiceImplementation(ILocalizationService localizationServiceImplementation) =>
        _instance = localizationServiceImplementation;
}

[LoggerTag]
public enum LocalizationLoggerTags
{
    Localization_Service,
    Localization_Component,
    Localization_Loader,
}
