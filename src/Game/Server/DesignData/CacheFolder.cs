using System.IO.Compression;

namespace Pallmere.Game.Server;

/// <summary>
/// A folder of downloaded files. It is always replaced as a whole, and file names from outside can't lead to other folders.
/// </summary>
internal sealed class CacheFolder(string path)
{
    /// <summary>
    /// Returns the text of the hash file. If there is none, it returns that of the resource in the game, or an empty text.
    /// </summary>
    public static string ReadHash(string serverHashFile, string clientHashFile) =>
        File.Exists(serverHashFile) ? File.ReadAllText(serverHashFile) : ReadBuiltIn(clientHashFile) ?? "";

    public static string? ReadBuiltIn(string fileName) =>
        BuiltInResources.Find<TextAsset>(Path.GetFileNameWithoutExtension(fileName))?.Text;

    public bool Has(string name) => File.Exists(PathOf(name));

    /// <exception cref="InvalidDataException">The name leads out of the folder.</exception>
    public string PathOf(string name)
    {
        var root = Path.GetFullPath(path) + Path.DirectorySeparatorChar;
        var file = Path.GetFullPath(name.Replace('\\', '/'), root);
        return file.StartsWith(root, StringComparison.Ordinal)
            ? file
            : throw new InvalidDataException($"\"{name}\" is no name of a file in the cache.");
    }

    /// <summary>Fills a temporary folder, which replaces this one if everything succeeds.</summary>
    public void Replace(Action<CacheFolder> fill)
    {
        var beside = new CacheFolder(path + ".new");
        beside.Delete();
        Directory.CreateDirectory(path + ".new");
        try
        {
            fill(beside);
            var old = new CacheFolder(path + ".old");
            old.Delete();
            if (Directory.Exists(path))
                Directory.Move(path, path + ".old");
            Directory.Move(path + ".new", path);
            old.Delete();
        }
        finally
        {
            beside.Delete();
        }
    }

    public void Extract(byte[] zip)
    {
        using var archive = new ZipArchive(new MemoryStream(zip));
        foreach (var entry in archive.Entries.Where(entry => entry.Name != ""))
        {
            var file = PathOf(entry.FullName);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            entry.ExtractToFile(file, overwrite: true);

            // The library that reads the archive doesn't compare the checksums, and a damaged file would be used until the hash changes.
            if (Crc32Of(File.ReadAllBytes(file)) != entry.Crc32)
                throw new InvalidDataException($"\"{entry.FullName}\" doesn't match its checksum.");
        }
    }

    public void Write(string name, string text)
    {
        File.Delete(PathOf(name));
        SafeFile.WriteText(PathOf(name), text);
    }

    public void CopyTo(CacheFolder other)
    {
        foreach (var file in Directory.EnumerateFiles(path))
            File.Copy(file, other.PathOf(Path.GetFileName(file)));
    }

    public void Delete()
    {
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
    }

    private static uint Crc32Of(byte[] bytes)
    {
        var remainder = uint.MaxValue;
        foreach (var next in bytes)
        {
            remainder ^= next;
            for (var bit = 0; bit < 8; bit++)
                remainder = (remainder >> 1) ^ (0xEDB88320 * (remainder & 1));
        }

        return ~remainder;
    }
}
