/*
 * Replaces browser functions with fixed answers: page queries return empty texts or false, page
 * actions do nothing, and both ways of opening an address go to Browser.Open. Callers need not
 * check for a browser first.
 */
namespace Pallmere.Backend.WebPage;

/// <summary>What the game would ask of a web page around it. Outside a browser, only opening addresses works.</summary>
public static class GameWebUtils
{
    public const string TokenParameter = "token";
    public const string DebugLoginParameter = "debug-login";

    public static string GetPageUrl() => "";

    public static string GetStartupEpochTime() => "";

    public static bool ElementExits(string elementId) => false;

    /// <summary>
    /// Reports each parameter as absent, so callers take their path without a token or debug login.
    /// </summary>
    public static bool TryGetQueryParam(string paramId, [NotNullWhen(true)] out string? paramValue)
    {
        paramValue = null;
        return false;
    }

    public static void OpenUrl(string url) => Browser.Open(url);

    public static void OpenUrlSelf(string url) => Browser.Open(url);

    public static void Alert(string text) { }

    public static void ReloadPage() { }

    public static void DeleteOldCatalogueData() { }

    public static void CleanupIndexedDB(string pattern) { }

    public static void CopyToClipboard(string text) { }
}
