using System.Text;

namespace Pallmere.Engine.Device;

/// <summary>
/// Reads and writes files that survive a crash at any moment. A file is written beside the old one, flushed and then put in its place, and
/// the old one is kept as a backup. The backup replaces a file that is missing or can't be read; an unreadable file is set aside.
/// </summary>
public static class SafeFile
{
    // The error codes for a read-only disk on Linux and macOS, and on Windows.
    private const int ReadOnlyFileSystem = 30;
    private const int WriteProtectedDisk = unchecked((int)0x80070013);

    public static void Write(string path, Action<Stream> write)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        WriteBeside(path, write);
        if (File.Exists(path))
            Replace(Backup(path), path);
        HeldFile.Replace(Beside(path), path);
    }

    /// <summary>Whether the folder can't be written to, as opposed to a full or broken disk.</summary>
    public static bool IsDenied(Exception exception) => exception is
        UnauthorizedAccessException or DirectoryNotFoundException or IOException { HResult: ReadOnlyFileSystem or WriteProtectedDisk };

    /// <summary>Returns whether the operation failed because another program has the file open.</summary>
    public static bool IsHeld(Exception exception) => HeldFile.IsCauseOf(exception);

    /// <summary>UTF-8 without a byte-order mark.</summary>
    public static void WriteText(string path, string text) => Write(path, stream => stream.Write(Encoding.UTF8.GetBytes(text)));

    /// <summary>
    /// Returns what the reader makes of the file, or of its backup if the file is missing or the reader throws or returns null. Returns
    /// null if neither can be read.
    /// </summary>
    public static T? Read<T>(string path, Func<Stream, T?> read) where T : class => Read(path, read, out _);

    /// <inheritdoc cref="Read{T}(string, Func{Stream, T})"/>
    public static T? Read<T>(string path, Func<Stream, T?> read, out bool wasDamaged) where T : class
    {
        wasDamaged = false;
        if (!Exists(path))
            return null;
        if (File.Exists(path) && TryRead(path, read) is { } content)
            return content;

        wasDamaged = true;
        if (File.Exists(Backup(path)) && TryRead(Backup(path), read) is { } older)
        {
            TryRestore(path);
            return older;
        }

        SetAside(path, "damaged");
        return null;
    }

    /// <summary>Whether there is anything to read: the file or its backup.</summary>
    public static bool Exists(string path) => File.Exists(path) || File.Exists(Backup(path));

    /// <summary>Moves the file and its backup to names that nothing will overwrite.</summary>
    public static void SetAside(string path) => SetAside(path, "kept");

    /// <summary>Copies the file, or the backup that stands in for it, to a name that nothing will overwrite.</summary>
    public static void KeepCopy(string path) => Replace(Aside(path, "kept"), File.Exists(path) ? path : Backup(path));

    /// <summary>Whether the file has a backup that the reader accepts.</summary>
    public static bool CanGoBack<T>(string path, Func<Stream, T?> read) where T : class
    {
        try
        {
            return File.Exists(path) && File.Exists(Backup(path)) && TryRead(Backup(path), read) != null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Moves the file to a name that nothing will overwrite, so that its backup is read from then on.</summary>
    public static void GoBack(string path) => HeldFile.Insist(() => File.Move(path, Aside(path, "kept")));

    /// <summary>Deletes the file with its backup.</summary>
    public static void Delete(string path)
    {
        HeldFile.Insist(() => File.Delete(path));
        HeldFile.Insist(() => File.Delete(Backup(path)));
    }

    private static string Beside(string path) => path + ".new";

    private static string Backup(string path) => path + ".backup";

    /// <summary>
    /// Replaces a damaged or missing file with its backup if possible. The backup has been read already, so the game can go on even if the
    /// disk is full or can't be written to.
    /// </summary>
    private static void TryRestore(string path)
    {
        var aside = Aside(path, "damaged");
        try
        {
            // The damaged file keeps its place until the restored one takes it.
            if (File.Exists(path))
                File.Copy(path, aside);
            Replace(path, Backup(path));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Without this, each start would leave another copy on a disk that may be full.
            File.Delete(aside);
            Log.Warning($"{path} can't be restored: {exception.Message}");
        }
    }

    private static T? TryRead<T>(string path, Func<Stream, T?> read) where T : class
    {
        // A file that can't be opened isn't damaged: that fault goes to the caller.
        using var stream = HeldFile.Insist(() => File.OpenRead(path));
        try
        {
            return read(stream);
        }
        catch (Exception exception) when (exception is not (IOException or OutOfMemoryException))
        {
            Log.Warning($"{path} can't be read: {exception.Message}");
            return null;
        }
    }

    private static void Replace(string path, string source)
    {
        WriteBeside(path, stream =>
        {
            using var original = HeldFile.Insist(() => File.OpenRead(source));
            original.CopyTo(stream);
        });
        HeldFile.Replace(Beside(path), path);
    }

    private static void WriteBeside(string path, Action<Stream> write)
    {
        using var stream = HeldFile.Insist(() => File.Create(Beside(path)));
        write(stream);
        stream.Flush(flushToDisk: true);
    }

    private static void SetAside(string path, string reason)
    {
        var aside = Aside(path, reason);
        foreach (var (file, place) in new[] { (path, aside), (Backup(path), Backup(aside)) })
        {
            if (File.Exists(file))
                HeldFile.Insist(() => File.Move(file, place));
        }
    }

    private static string Aside(string path, string reason)
    {
        var number = 1;
        while (Exists($"{path}.{reason}{number}"))
            number++;
        return $"{path}.{reason}{number}";
    }
}
