namespace Pallmere.Game.Server;

/// <summary>Adds the downloaded texts of a language to those in the game, and replaces texts with the same key.</summary>
/// <param name="read">Reads the document of a language.</param>
public sealed class PallmereLocalizationLoader(IFeatureFlagService flags, Func<byte[], LocalizationDataCollection> read)
    : ILocalisationLoader
{
    private readonly ResourcesLocalisationLoader _fallbackLoader = new();

    public void LoadLocalisationData(Locale locale, Action<LocalizationDataCollection> onLoaded, Action? onFailed = null) =>
        _fallbackLoader.LoadLocalisationData(locale, builtIn => onLoaded(Complete(ReadDownload(locale), builtIn)), onFailed);

    private static LocalizationDataCollection Complete(LocalizationDataCollection? downloaded, LocalizationDataCollection builtIn)
    {
        if (downloaded == null)
            return builtIn;

        foreach (var (key, text) in builtIn.DataItems.Dictionary)
            downloaded.DataItems.Dictionary.TryAdd(key, text);
        return downloaded;
    }

    private LocalizationDataCollection? ReadDownload(Locale locale)
    {
        var file = LocalizationCacheManager.DataFileOf(locale);
        if (!flags.IsActive || !flags.IsFeatureEnabled(GameFeatureFlags.DOWNLOADABLE_TRANSLATIONS) || !File.Exists(file))
            return null;

        try
        {
            return read(File.ReadAllBytes(file));
        }
        catch (Exception exception) when (exception is InvalidDataException or Core.Json.JsonFormatException)
        {
            // Without the file, the texts are requested again at the next start.
            SafeFile.Delete(file);
            CoreLogger.Warning(PallmereClientLoggerCategory.PallmereClient_Localization, $"Failed to load AssetBundle for {locale}!");
            return null;
        }
    }
}
