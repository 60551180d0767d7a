namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>The localisation service that all texts on the screen use.</summary>
public static class LocalizationService
{
    private static ILocalizationService? _instance;

    /// <summary>The service. Until the game sets its own, this one has no texts and returns each key itself.</summary>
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
