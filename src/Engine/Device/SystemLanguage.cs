using System.Globalization;

namespace Pallmere.Engine.Device;

/// <summary>The language and the country of the player's system.</summary>
public static class SystemLanguage
{
    /// <summary>The culture for the few numbers and dates that are shown as the system would write them.</summary>
    public static CultureInfo Culture => CultureInfo.InstalledUICulture;

    /// <summary>
    /// The language of the system's texts as two letters such as "de", or "en" if it is unknown. The format of numbers can belong to
    /// another country.
    /// </summary>
    public static string Language =>
        CultureInfo.CurrentUICulture.Name == "" ? LanguageOfVariables : CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;

    /// <summary>The system's country as two letters such as "DE", or an empty text if it is unknown.</summary>
    public static string Country => Culture.IsNeutralCulture || Culture.Equals(CultureInfo.InvariantCulture)
        ? ""
        : new RegionInfo(Culture.Name).TwoLetterISORegionName;

    /// <summary>
    /// The language in the first variable that isn't empty. .NET stops at an empty one and knows no language, but POSIX says that it counts
    /// as unset.
    /// </summary>
    private static string LanguageOfVariables
    {
        get
        {
            var locale = new[] { "LC_ALL", "LC_MESSAGES", "LANG" }
                .Select(Environment.GetEnvironmentVariable)
                .FirstOrDefault(static value => !string.IsNullOrEmpty(value));
            return locale?.Split('_', '.', '@')[0] is { Length: 2 } language ? language : "en";
        }
    }
}
