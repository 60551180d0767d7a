/*
 * Chooses a locale from the language that the device reports. That text is brought into the form
 * of the locale names, may be replaced through MappingOverrides, and is then compared with ever
 * wider groups of candidates. Each candidate must be in AvailableLanguages, except for the final
 * DefaultLanguage.
 */
using Com.Tarvosk.Core.Frontend.DeviceInfo;

namespace Com.Tarvosk.Core.Frontend.Localization;

public sealed partial class CoreLocalizationService
{
    private IDeviceInfoService _deviceInfoService = new DeviceInfoService();

    public void SetDeviceInfoService(IDeviceInfoService deviceInfoService) => _deviceInfoService = deviceInfoService;

    /// <summary>Systems write "pt-BR" or "pt_BR"; locales use the second form.</summary>
    public static string CheckLocaleFormatting(string osLanguage) => osLanguage.Replace('-', '_');

    public static string GetLanguageFromLocale(string osLocale) => osLocale.Split('_')[0];

    /// <summary>The device's own locale, or else another one of its language, or else the default.</summary>
    public Locale GetMatchingLocaleForSystemLanguage()
    {
        var osLocale = CheckLocaleFormatting(_deviceInfoService.GetDeviceInfoExtras().OsLanguage);
        if (MappingOverrides?.TryGetValue(GetLanguageFromLocale(osLocale), out var mapped) == true)
            osLocale = mapped.ToString();

        // Parsing alone isn't enough, since a known locale may not be available in this game. The
        // comparison is case-sensitive.
        if (Enum.TryParse(osLocale, out Locale exact) && AvailableLanguages.Contains(exact))
            return exact;

        var language = GetLanguageFromLocale(osLocale);
        var preferred = LocalizationSettings.Instance?.DefaultLanguages ?? [];
        // If "pt_PT" isn't available but pt_BR is, the language "pt" leads to pt_BR.
        // DefaultLanguages come first, so they decide between several locales of one language.
        return FirstAvailable(preferred.Concat(AvailableLanguages).Where(locale => IsOfLanguage(locale, language)))
            ?? FirstAvailable([LocaleExtensions.ToLocale(SystemLanguage.Language)])
            ?? DefaultLanguage;
    }

    private static bool IsOfLanguage(Locale locale, string language) => GetLanguageFromLocale(locale.ToString()).Contains(language);

    /// <summary>
    /// The cast to a nullable makes an empty result null. Without it, FirstOrDefault would return
    /// the enum's zero value and the fallbacks would never run.
    /// </summary>
    private Locale? FirstAvailable(IEnumerable<Locale> candidates) =>
        candidates.Where(AvailableLanguages.Contains).Select(locale => (Locale?)locale).FirstOrDefault();
}
