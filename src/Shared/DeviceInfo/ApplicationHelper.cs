namespace Shared.Utils;

public static class ApplicationHelper
{
    /// <summary>Lets any build behave as the browser's.</summary>
    public static bool ForceWebGL { get; set; }

    public static bool IsWebGL() => ForceWebGL || OperatingSystem.IsBrowser();

    public static bool ShouldDownloadAssetBundles() => IsWebGL();
}
