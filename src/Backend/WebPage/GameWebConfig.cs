namespace Pallmere.Backend.WebPage;

/// <summary>What a web page would tell a game that runs in it. No page surrounds this one.</summary>
public static class GameWebConfig
{
    /// <summary>A setting: a host name without scheme, or empty.</summary>
    public static string LandingPage { private get; set; } = "";

    public static float GetCrashReportSampleRate() => 0.01f;

    public static string GetLandingPageUrl() => LandingPage;

    public static string GetMasterUrl() => "";

    public static string GetCdnUrl() => "";
}
