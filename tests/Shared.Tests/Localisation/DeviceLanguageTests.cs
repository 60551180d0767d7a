/*
 * Checks which of the available locales is chosen for the language of the device, with a fake
 * device that reports a given language.
 */
using Com.Tarvosk.Core.Frontend.DeviceInfo;

namespace Pallmere.Shared.Tests.Localisation;

public class DeviceLanguageTests
{
    /// <summary>
    /// An available override wins even over an exact match, then come the exact match and the first
    /// locale of the same language: "en" gives en_US because it is listed first. An override to a
    /// locale that is not available is ignored. The unknown xx-YY gets the default, fr_FR.
    /// </summary>
    [Theory]
    [InlineData("pt-BR", "pt_PT pt_BR", "", Locale.pt_BR)]
    [InlineData("pt-BR", "en_DK pt_PT", "", Locale.pt_PT)]
    [InlineData("pt-PT", "pt_PT pt_BR", "pt:pt_BR", Locale.pt_BR)]
    [InlineData("pt-PT", "en_DK pt_PT", "pt:pt_BR", Locale.pt_PT)]
    [InlineData("en", "en_US en_DK", "", Locale.en_US)]
    [InlineData("xx-YY", "bs_BA fr_FR", "", Locale.fr_FR)]
    [InlineData("", "bs_BA fr_FR", "", Locale.bs_BA)]
    public void The_device_gets_its_own_locale_or_another_of_its_language(string system, string available, string mapping, Locale expected)
    {
        var service = new CoreLocalizationService();
        service.SetDeviceInfoService(new Device(system));
        // A mapping without a colon does not match the pattern and gives no overrides.
        var overrides = mapping.Split(':') is [var language, var target]
            ? new Dictionary<string, Locale> { [language] = Enum.Parse<Locale>(target) }
            : [];
        service.Init(Locale.fr_FR, [.. available.Split(' ').Select(Enum.Parse<Locale>)], overrides, new ResourcesLocalisationLoader());

        Assert.Equal(expected, service.GetMatchingLocaleForSystemLanguage());
    }

    private sealed class Device(string language) : IDeviceInfoService
    {
        /// <summary>
        /// Throws to show that the choice needs only the language from the extras.
        /// </summary>
        public DeviceInfoVO ReadDeviceInfo(bool forceUpdate = false) => throw new NotSupportedException();

        public DeviceInfoExtrasVO GetDeviceInfoExtras(bool forceUpdate = false) => new("", "", "", "", 0, language, "", 1);
    }
}
