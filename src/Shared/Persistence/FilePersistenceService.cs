using System.Text;

namespace Modules.Services.LocalPersistence;

/// <summary>Whole text files in the game's data folder.</summary>
public interface IFilePersistenceService : IBaseService
{
    void Save(string fileName, string contents);
    string Read(string fileName);

    /// <summary>
    /// The last version stands in for a file that is gone, or on which the parser throws or answers null. None when that fails too.
    /// </summary>
    T? Read<T>(string fileName, Func<string, T?> parse, out bool wasDamaged) where T : class;

    /// <summary>Also when only the last version is left.</summary>
    bool Exists(string fileName);
    void Delete(string fileName);

    /// <summary>Keeps the file under another name.</summary>
    void SetAside(string fileName);

    /// <summary>Keeps a copy under another name.</summary>
    void KeepCopy(string fileName);
}

public sealed class FilePersistenceService : BaseService<FilePersistenceServiceState>, IFilePersistenceService
{
    private static readonly UTF8Encoding Encoding = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <summary>A crash while it writes leaves the last version.</summary>
    public void Save(string fileName, string contents) => SafeFile.WriteText(PathOf(fileName), contents);

    /// <summary>The last version stands in for a file that isn't text any more.</summary>
    public string Read(string fileName) =>
        SafeFile.Read(PathOf(fileName), ReadText) ?? throw new FileNotFoundException("There is no such file, or it can't be read.", fileName);

    public T? Read<T>(string fileName, Func<string, T?> parse, out bool wasDamaged)
        where T : class => SafeFile.Read(PathOf(fileName), stream => parse(ReadText(stream)), out wasDamaged);

    public bool Exists(string fileName) => SafeFile.Exists(PathOf(fileName));

    public void Delete(string fileName) => SafeFile.Delete(PathOf(fileName));

    public void SetAside(string fileName) => SafeFile.SetAside(PathOf(fileName));

    public void KeepCopy(string fileName) => SafeFile.KeepCopy(PathOf(fileName));

    private static string PathOf(string fileName) => Path.Combine(DataFolder.Path, fileName);

    private static string ReadText(Stream stream)
    {
        using var reader = new StreamReader(stream, Encoding, detectEncodingFromByteOrderMarks: false);
        return reader.ReadToEnd();
    }
}

public sealed class FilePersistenceServiceState : IServiceData;
