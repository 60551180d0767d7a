namespace Pallmere.Shared.Utils;

public static class ApplicationHelper
{
    /// <summary>The major, minor and patch version.</summary>
    public static string Version { get; } = typeof(ApplicationHelper).Assembly.GetName().Version!.ToString(3);

#if DEBUG
    public static bool IsDevelopmentBuild => true;
#else
    public static bool IsDevelopmentBuild => false;
#endif

    public static bool IsWebGL() => Platform.Current == PlatformKind.Browser;

    /// <summary>Only browser builds download content; elsewhere it comes with the program.</summary>
    public static bool ShouldDownloadAssetBundles() => IsWebGL();
}
