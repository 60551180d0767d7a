namespace Pallmere.Engine.Device;

/// <summary>Keeps other copies of the program out of the data folder. The system lets go of it when the process ends, however it does.</summary>
public sealed class DataFolderLock : IDisposable
{
    private readonly FileStream? _file;

    private DataFolderLock(FileStream? file) => _file = file;

    /// <summary>None while another copy holds it. A folder that can't be written to has nothing to protect.</summary>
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
