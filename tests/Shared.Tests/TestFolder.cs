namespace Pallmere.Shared.Tests;

/// <summary>An empty data folder of its own for each test.</summary>
public sealed class TestFolder : IDisposable
{
    private readonly string _before = DataFolder.Path;

    public TestFolder() => DataFolder.Path = Directory.CreateTempSubdirectory("pallmere-").FullName;

    /// <summary>Forgets what is in memory, as a new start of the program does.</summary>
    public static void Restart() => DataFolder.Path = DataFolder.Path;

    public void Dispose()
    {
        Directory.Delete(DataFolder.Path, recursive: true);
        DataFolder.Path = _before;
    }
}
