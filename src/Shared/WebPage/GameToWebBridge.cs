namespace Pallmere.Shared.WebPage;

// Calls to a web page that hosts the game. This program has none, so the answers are fixed.

[Spare]
public static class GameToWebBridge
{
    public static bool IsTabVisible() => true;

    public static string GetUserAgent() => "No browser";
}

[Spare]
public static class WebGLResolutionWrapper
{
    public static void SetWebGLViewSizeInPercent(int x, int y) { }

    public static void SetWebGLMaxResolution(int x, int y) { }

    public static void DisableWebGLMaxResolution() { }
}

[Spare]
public static class BrowserLoadingProcessTrackingBridge
{
    public static void TrackBrowserLoadingProgress(
        string stepName, float? durationInSec, float timeSinceAppStartInSec, float memoryUsedInMb) =>
        CoreLogger.Info("Browser loading-process event would now be sent via JS: \n" + stepName);
}
