namespace Pallmere.Shared.Utils;

public static class DirectoryUtils
{
    private const string AssetsFolder = "Assets";

    /// <summary>Where the program lies, and beside it any loose assets.</summary>
    public static string ProjectFolder { get; } = Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory);

    public static void EnsureParentDirectoryExist(string path) => EnsureDirectoryExists(Path.GetDirectoryName(path));

    public static void EnsureDirectoryExists(string? directory)
    {
        if (!string.IsNullOrEmpty(directory))
            Directory.CreateDirectory(directory);
    }

    /// <summary>A path in the working folder loses that folder, but not the separator after it.</summary>
    public static string ToRelative(string path) => Below(Directory.GetCurrentDirectory(), path) ?? path;

    /// <summary>A path in the assets' folder begins with that folder's name.</summary>
    public static string ToAssetPath(string path) =>
        Below(Path.Combine(ProjectFolder, AssetsFolder), path) is { } rest ? AssetsFolder + rest : path;

    /// <summary>In bytes, with all subfolders.</summary>
    public static long GetDirectoryContentSize(string path) => new DirectoryInfo(path) is { Exists: true } folder
        ? folder.EnumerateFiles("*", SearchOption.AllDirectories).Sum(static file => file.Length)
        : 0;

    private static string? Below(string folder, string path) =>
        path == folder || path.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal) ? path[folder.Length..] : null;
}
