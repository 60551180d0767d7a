/*
 * Turns a system language into a locale, and a locale into its name for web links or the rule for
 * its plural forms. The three methods are independent lookups, each with a fallback: an unlisted
 * language gives Locale.Unknown, a value outside the table gives "en", and a locale with no arm of
 * its own gets PluralRules.Simple. Languages may share a locale, so "sr" and "bs" both become
 * hr_HR. Matching is exact, so "EN" or "en-GB" isn't recognised.
 */
namespace Com.Tarvosk.Core.Frontend.Localization;

public static class LocaleExtensions
{
    // The names that web links use, indexed by the locale's value.
    private static readonly string[] Markets =
    [
        "en", "ae", "ar", "bs", "bg", "br", "ch", "cn", "cz", "dk", "de", "en", "es", "fi", "fr", "gr", "hr", "hu", "id", "il", "it",
        "jp", "kr", "lt", "mx", "nl", "no", "pl", "pt", "ro", "rs", "ru", "sg", "si", "sk", "se", "th", "tr", "uk", "us", "en",
    ];

    /// <param name="language">The system's language in two letters.</param>
    public static Locale ToLocale(string language) => language switch
    {
        "ar" => Locale.ar_AE,
        "bg" => Locale.bg_BG,
        "ca" or "es" => Locale.es_ES,
        "zh" => Locale.zh_CN,
        "cs" => Locale.cs_CZ,
        "da" => Locale.da_DK,
        "nl" => Locale.nl_NL,
        "en" => Locale.en_DK,
        "fi" => Locale.fi_FI,
        "fr" => Locale.fr_FR,
        "de" => Locale.de_DE,
        "el" => Locale.el_GR,
        "he" => Locale.he_IL,
        "hu" => Locale.hu_HU,
        "id" => Locale.id_ID,
        "it" => Locale.it_IT,
        "ja" => Locale.ja_JP,
        "ko" => Locale.ko_KR,
        "lt" => Locale.lt_LT,
        "no" or "nb" or "nn" => Locale.nb_NO,
        "pl" => Locale.pl_PL,
        "pt" => Locale.pt_PT,
        "ro" => Locale.ro_RO,
        "ru" => Locale.ru_RU,
        "hr" or "sr" or "bs" => Locale.hr_HR,
        "sk" => Locale.sk_SK,
        "sl" => Locale.sl_SI,
        "sv" => Locale.sv_SE,
        "th" => Locale.th_TH,
        "tr" => Locale.tr_TR,
        _ => Locale.Unknown,
    };

    /// <summary>
    /// The number behind the enum member is the index, so Markets must keep the order of Locale:
    /// inserting a member without its market would shift the names after it. ElementAtOrDefault
    /// gives null for an index below 0 or above 40, and that becomes "en".
    /// </summary>
    public static string ToMarketId(this Locale locale) => Markets.ElementAtOrDefault((int)locale) ?? "en";

    /// <summary>Returns the function that chooses the form of a text for a count. Looking up texts uses a simpler rule.</summary>
    public static Func<int, int> PluralForm(this Locale locale) => locale switch
    {
        Locale.Unknown or Locale.id_ID or Locale.ja_JP or Locale.ko_KR or Locale.th_TH or >= Locale.zh_TW or < 0 => PluralRules.None,
        Locale.pt_BR or Locale.zh_CN or Locale.fr_FR or Locale.tr_TR => PluralRules.AboveOne,
        Locale.bs_BA or Locale.hr_HR or Locale.sr_CS or Locale.ru_RU => PluralRules.EastSlavic,
        Locale.cs_CZ or Locale.sk_SK => PluralRules.Czech,
        Locale.ar_AE => PluralRules.Arabic,
        Locale.lt_LT => PluralRules.Lithuanian,
        Locale.pl_PL => PluralRules.Polish,
        Locale.ro_RO => PluralRules.Romanian,
        Locale.sl_SI => PluralRules.Slovenian,
        _ => PluralRules.Simple,
    };
}
