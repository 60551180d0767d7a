/*
 * Checks three things that hang on a locale: the plural rule for a count, the locale chosen for a
 * system language, and the market code. Each test is a table of cases that goes through the
 * extension methods on Locale.
 */
namespace Pallmere.Shared.Tests.Localisation;

public class LocaleTests
{
    [Theory]
    [InlineData(Locale.id_ID, "0:0 1:0 5:0")]
    [InlineData(Locale.de_DE, "0:1 1:0 2:1 -1:1")]
    [InlineData(Locale.fr_FR, "0:0 1:0 2:1 -1:0")]
    [InlineData(Locale.ar_AE, "0:0 1:1 2:2 5:3 11:4 100:5 102:5 111:4 -3:5")]
    [InlineData(Locale.ru_RU, "1:0 11:2 21:0 22:1 12:2 112:2 -1:2")]
    [InlineData(Locale.cs_CZ, "0:2 1:0 4:1 5:2 22:2")]
    [InlineData(Locale.lt_LT, "1:0 11:2 21:0 9:1 10:2 19:2 0:2")]
    [InlineData(Locale.pl_PL, "1:0 21:2 22:1 12:2 5:2")]
    [InlineData(Locale.ro_RO, "0:1 1:0 19:1 20:2 101:1")]
    [InlineData(Locale.sl_SI, "1:1 101:1 2:2 4:3 5:0 11:0")]
    [InlineData((Locale)41, "1:0 2:0")]
    public void Each_language_has_its_rule_for_counts(Locale locale, string formsByCount)
    {
        var rule = locale.PluralForm();
        // A pair reads count:form, so "5:3" for ar_AE expects form index 3 for the count 5. The
        // sign is part of the count, as in "-3:5".
        foreach (var pair in formsByCount.Split(' ').Select(pair => pair.Split(':')))
            Assert.Equal(int.Parse(pair[1]), rule(int.Parse(pair[0])));
    }

    [Theory]
    [InlineData("en", Locale.en_DK, "en")]
    [InlineData("ca", Locale.es_ES, "es")]
    [InlineData("sr", Locale.hr_HR, "hr")]
    [InlineData("uk", Locale.Unknown, "en")]
    public void The_systems_language_leads_to_a_locale_and_its_market(string language, Locale locale, string market)
    {
        // The language "uk" ends in Locale.Unknown and so in the market "en", while the market
        // "uk" belongs to en_GB.
        Assert.Equal(locale, LocaleExtensions.ToLocale(language));
        Assert.Equal(market, locale.ToMarketId());
    }

    [Theory]
    [InlineData(Locale.en_GB, "uk")]
    [InlineData(Locale.sr_CS, "rs")]
    [InlineData(Locale.en_US, "us")]
    [InlineData(Locale.zh_TW, "en")]
    [InlineData((Locale)(-1), "en")]
    public void Markets_have_codes_of_their_own(Locale locale, string market) => Assert.Equal(market, locale.ToMarketId());
}
