namespace Pallmere.Backend.WebPage;

/// <summary>What a web page would tell a game that runs inside it. There is no such page here.</summary>
public static class GameWebConfig
{
    /// <summary>The host name of the game's site without a scheme, or an empty text. It comes from the settings.</summary>
    public static string LandingPage { private get; set; } = "";

    public static float GetCrashReportSampleRate() => 0.01f;

    public static string GetLandingPageUrl() => LandingPage;

    public static string GetMasterUrl() => "";

    public static string GetCdnUrl() => "";
}
