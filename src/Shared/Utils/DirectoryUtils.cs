namespace Pallmere.Shared.Utils;

public static class DirectoryUtils
{
    private const string AssetsFolder = "Assets";

    /// <summary>The program's folder, which may also contain loose assets.</summary>
    public static string ProjectFolder { get; } = Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory);

    public static void EnsureParentDirectoryExist(string path) => EnsureDirectoryExists(Path.GetDirectoryName(path));

    public static void EnsureDirectoryExists(string? directory)
    {
        if (!string.IsNullOrEmpty(directory))
            Directory.CreateDirectory(directory);
    }

    /// <summary>Removes the working folder from the start of a path, but not the separator after it.</summary>
    public static string ToRelative(string path) => Below(Directory.GetCurrentDirectory(), path) ?? path;

    /// <summary>Makes a path in the assets' folder begin with that folder's name.</summary>
    public static string ToAssetPath(string path) =>
        Below(Path.Combine(ProjectFolder, AssetsFolder), path) is { } rest ? AssetsFolder + rest : path;

    /// <summary>The size of the folder with all subfolders, in bytes.</summary>
    public static long GetDirectoryContentSize(string path) => new DirectoryInfo(path) is { Exists: true } folder
        ? folder.EnumerateFiles("*", SearchOption.AllDirectories).Sum(static file => file.Length)
        : 0;

    private static string? Below(string folder, string path) =>
        path == folder || path.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal) ? path[folder.Length..] : null;
}
