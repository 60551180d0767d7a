namespace Pallmere.Game.Player;

/// <summary>Contains the addresses of web pages. A button whose address is empty is hidden.</summary>
public interface IUrlConfig
{
    string ForumPage { get; }

    string NpcGachaYoutubeVideo { get; }
    string MultiStageEventVideo { get; }

    string LocalizedTermsAndConditions(Locale locale);

    string LocalizedPrivacyPolicy(Locale locale);

    string LocalizedGeneralSupport(Locale locale);
}

/// <inheritdoc cref="IUrlConfig"/>
public sealed class UrlConfig : ConfiguredAsset, IUrlConfig
{
    public string ForumPage { get; set; } = "";

    public string FacebookPage { get; set; } = "";
    public string FacebookGroup { get; set; } = "";
    public string InstagramPage { get; set; } = "";
    public string YoutubeChannel { get; set; } = "";
    public string DiscordChannel { get; set; } = "";
    public string TikTokPage { get; set; } = "";
    public string SurveyURL { get; set; } = "";
    public string NpcGachaYoutubeVideo { get; set; } = "";
    public string MultiStageEventVideo { get; set; } = "";

    /// <summary>
    /// The address, in which {0} is replaced with the market of the language, such as "de". The same applies to the privacy policy.
    /// </summary>
    public string TermsAndConditionsFormat { get; set; } = "";

    public string PrivacyPolicyFormat { get; set; } = "";

    /// <summary>The address, in which {0} is replaced with the locale, such as "de_DE".</summary>
    public string GeneralSupportFormat { get; set; } = "";

    public string LocalizedTermsAndConditions(Locale locale) => Fill(TermsAndConditionsFormat, locale.ToMarketId());

    public string LocalizedPrivacyPolicy(Locale locale) => Fill(PrivacyPolicyFormat, locale.ToMarketId());

    public string LocalizedGeneralSupport(Locale locale) => Fill(GeneralSupportFormat, locale.ToString());

    private static string Fill(string format, string value) => format.Replace("{0}", value, StringComparison.Ordinal);
}
