namespace Shared;

/// <summary>The languages that players may choose, set by the content. Without any, everybody plays in the default language.</summary>
public static class LocalizationConstantsGame
{
    public const GameFeatureFlags PreviewLanguagesFeatureFlag = GameFeatureFlags.LANGUAGES_PREVIEW;

    public static List<Locale> EnabledLanguages { get; set; } = [];

    /// <summary>Languages that are offered while their feature is on, and until the game knows whether it is.</summary>
    public static List<Locale> PreviewLanguages { get; set; } = [.. EnabledLanguages];
}
