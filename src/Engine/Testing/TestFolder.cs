namespace Pallmere.Engine.Testing;

/// <summary>A data folder for one test: either a given one, or an empty one that is deleted after the test.</summary>
public sealed class TestFolder : IDisposable
{
    private readonly string _before = DataFolder.Path;
    private readonly DirectoryInfo? _own;

    public TestFolder(string? path = null)
    {
        _own = path == null ? Directory.CreateTempSubdirectory("pallmere-") : null;
        DataFolder.Path = path ?? _own!.FullName;
    }

    /// <summary>Forgets everything in memory, as a new start of the program does.</summary>
    public static void Restart() => DataFolder.Path = DataFolder.Path;

    public string File(string name) => Path.Combine(DataFolder.Path, name);

    public void Dispose()
    {
        DataFolder.Path = _before;
        _own?.Delete(recursive: true);
    }
}
