namespace Pallmere.Engine.Device;

/// <summary>
/// Keeps other copies of the program out of the data folder. The system releases it when the process ends, even after a crash.
/// </summary>
public sealed class DataFolderLock : IDisposable
{
    private readonly FileStream? _file;

    private DataFolderLock(FileStream? file) => _file = file;

    /// <summary>Returns null while another copy of the program holds the lock. A folder that can't be written to needs no lock.</summary>
    public static DataFolderLock? TryTake()
    {
        var path = Path.Combine(DataFolder.Path, "running.lock");
        try
        {
            Directory.CreateDirectory(DataFolder.Path);
            return new DataFolderLock(new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return new DataFolderLock(null);
        }
    }

    public void Dispose() => _file?.Dispose();
}
