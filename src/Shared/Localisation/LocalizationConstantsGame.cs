namespace Shared;

/// <summary>The languages that players may choose. Without any, everybody plays in the default language.</summary>
public static class LocalizationConstantsGame
{
    public const GameFeatureFlags PreviewLanguagesFeatureFlag = GameFeatureFlags.LANGUAGES_PREVIEW;

    public static readonly List<Locale> EnabledLanguages = [];

    /// <summary>Offered while the feature is on.</summary>
    public static readonly List<Locale> PreviewLanguages = [.. EnabledLanguages];
}
