using System.Reflection;

namespace Pallmere.Game.World;

/// <summary>
/// Stores photographs between runs of the game. A file contains the width, height and format as three little-endian integers, followed by
/// the raw pixels. Each version of the game has its own folder.
/// </summary>
public static class LocalTextureFileCache
{
    private const string FolderPrefix = "TextureCache_";
    private const int HeaderLength = 12;

    /// <summary>Contains the commit, because models change more often than the number of the version.</summary>
    private static readonly string Build =
        typeof(LocalTextureFileCache).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion;

    public static string GetTextureCacheRootPath() => Path.Combine(DataFolder.Path, FolderPrefix + Build);

    public static string GetTexturePath(string textureName) => Path.Combine(GetTextureCacheRootPath(), textureName + ".bin");

    public static bool ContainsTexture(string textureName) => File.Exists(GetTexturePath(textureName));

    /// <summary>Loads a picture. If the file can't be read, it logs a warning and returns null.</summary>
    public static Texture? LoadTexture(string path)
    {
        try
        {
            using var reader = new BinaryReader(File.OpenRead(path));
            var width = reader.ReadInt32();
            var height = reader.ReadInt32();
            var format = (TextureFormat)reader.ReadInt32();
            var length = reader.BaseStream.Length - HeaderLength;
            if (format != TextureFormat.Rgba8 || width < 1 || height < 1 || 4L * width * height != length)
                throw new InvalidDataException($"{length} bytes aren't {width} x {height} pixels of the format {format}.");
            var pixels = reader.ReadBytes((int)length);
            var texture = new Texture(width, height) { Name = Path.GetFileNameWithoutExtension(path) };
            texture.Write(pixels);
            return texture;
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            CoreLogger.Warning("Failed to load texture: " + exception.Message);
            return null;
        }
    }

    /// <summary>Stores the picture under the texture's name. If that fails, the picture is taken again in the next run.</summary>
    public static void StoreTexture(Texture texture) => Try("Failed to store texture: ", () =>
    {
        var pixels = new byte[texture.Width * texture.Height * texture.BytesPerPixel];
        texture.Read(pixels);
        EnsureFolder();
        var path = GetTexturePath(texture.Name);
        using (var writer = new BinaryWriter(File.Create(path + ".new")))
        {
            writer.Write(texture.Width);
            writer.Write(texture.Height);
            writer.Write((int)texture.Format);
            writer.Write(pixels);
        }

        File.Move(path + ".new", path, overwrite: true);
    });

    public static void DeleteTexture(string textureName)
    {
        if (ContainsTexture(textureName))
            Try("Failed to delete texture: ", () => File.Delete(GetTexturePath(textureName)));
    }

    public static void Clear()
    {
        if (Directory.Exists(GetTextureCacheRootPath()))
            Try("Failed to delete textures: ", static () => Directory.Delete(GetTextureCacheRootPath(), recursive: true));
    }

    /// <summary>Returns the size of all stored pictures in bytes.</summary>
    public static long GetTotalSize() => DirectoryUtils.GetDirectoryContentSize(GetTextureCacheRootPath());

    private static void EnsureFolder()
    {
        if (Directory.Exists(GetTextureCacheRootPath()))
            return;
        foreach (var older in Directory.CreateDirectory(DataFolder.Path).GetDirectories(FolderPrefix + "*"))
            older.Delete(recursive: true);
        Directory.CreateDirectory(GetTextureCacheRootPath());
    }

    // Logs a failure as a warning. An error would open the error screen because of a picture that can be taken again.
    private static void Try(string failure, Action change)
    {
        try
        {
            change();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            CoreLogger.Warning(failure + exception.Message);
        }
    }
}
