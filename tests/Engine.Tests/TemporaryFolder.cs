/*
 * Points the static DataFolder.Path at a new temporary directory until Dispose, which deletes that
 * directory and puts the earlier path back.
 */
namespace Pallmere.Engine.Tests;

/// <summary>A data folder that goes with its test.</summary>
public sealed class TemporaryFolder : IDisposable
{
    private readonly string _before = DataFolder.Path;

    public TemporaryFolder() => DataFolder.Path = Directory.CreateTempSubdirectory("pallmere").FullName;

    public string File(string name) => Path.Combine(DataFolder.Path, name);

    public void Dispose()
    {
        // Must come before the path is put back, or the earlier folder would be deleted.
        Directory.Delete(DataFolder.Path, recursive: true);
        DataFolder.Path = _before;
    }
}
