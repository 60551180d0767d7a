/*
 * Checks that FilePersistenceService returns what was saved last, forgets a deleted file and falls
 * back on the version before when a file is damaged.
 */
using Modules.Services.LocalPersistence;

namespace Pallmere.Shared.Tests.Persistence;

public sealed class FilePersistenceServiceTests : IDisposable
{
    private const string Name = "simulationContainer.json";

    private readonly TestFolder _folder = new();
    private readonly FilePersistenceService _files = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void A_text_comes_back_until_it_is_deleted()
    {
        Assert.Throws<FileNotFoundException>(() => _files.Read(Name));
        _files.Save(Name, "first");
        _files.Save(Name, "Größe: 3 🌾");
        Assert.Equal("Größe: 3 🌾", _files.Read(Name));

        // The second save left an earlier version behind; deleting must remove that as well, or
        // Read would return "first".
        _files.Delete(Name);
        Assert.False(_files.Exists(Name));
        Assert.Throws<FileNotFoundException>(() => _files.Read(Name));
    }

    [Fact]
    public void The_last_version_stands_in_for_a_damaged_file()
    {
        _files.Save(Name, "first");
        _files.Save(Name, "second");
        // The byte 0xff never occurs in UTF-8, so the newest version can't be read as text.
        File.WriteAllBytes(Path.Combine(DataFolder.Path, Name), [0xff, 0xfe, 0xff]);

        Assert.Equal("first", _files.Read(Name));
    }
}
