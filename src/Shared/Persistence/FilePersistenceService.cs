using System.Text;

namespace Modules.Services.LocalPersistence;

/// <summary>Reads and writes whole text files in the game's data folder.</summary>
public interface IFilePersistenceService : IBaseService
{
    void Save(string fileName, string contents);
    string Read(string fileName);

    /// <summary>
    /// Parses the file. If the file is missing, or the parser throws or returns null, the previous version is parsed instead. Returns null
    /// if that fails too.
    /// </summary>
    T? Read<T>(string fileName, Func<string, T?> parse, out bool wasDamaged) where T : class;

    /// <summary>Whether the file or at least its previous version exists.</summary>
    bool Exists(string fileName);
    void Delete(string fileName);

    /// <summary>Moves the file to another name.</summary>
    void SetAside(string fileName);

    /// <summary>Copies the file to another name.</summary>
    void KeepCopy(string fileName);

    /// <summary>Whether the file has a previous version that the parser accepts.</summary>
    bool CanGoBack<T>(string fileName, Func<string, T?> parse) where T : class;

    /// <summary>Moves the file to another name, so that its previous version is read from then on.</summary>
    void GoBack(string fileName);
}

public sealed class FilePersistenceService : BaseService<FilePersistenceServiceState>, IFilePersistenceService
{
    private static readonly UTF8Encoding Encoding = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <summary>Writes the file. If the program crashes meanwhile, the previous version stays.</summary>
    public void Save(string fileName, string contents) => SafeFile.WriteText(PathOf(fileName), contents);

    /// <summary>Reads the file, or its previous version if the file is damaged.</summary>
    public string Read(string fileName) =>
        SafeFile.Read(PathOf(fileName), ReadText) ?? throw new FileNotFoundException("There is no such file, or it can't be read.", fileName);

    public T? Read<T>(string fileName, Func<string, T?> parse, out bool wasDamaged)
        where T : class => SafeFile.Read(PathOf(fileName), stream => parse(ReadText(stream)), out wasDamaged);

    public bool Exists(string fileName) => SafeFile.Exists(PathOf(fileName));

    public void Delete(string fileName) => SafeFile.Delete(PathOf(fileName));

    public void SetAside(string fileName) => SafeFile.SetAside(PathOf(fileName));

    public void KeepCopy(string fileName) => SafeFile.KeepCopy(PathOf(fileName));

    public bool CanGoBack<T>(string fileName, Func<string, T?> parse)
        where T : class => SafeFile.CanGoBack(PathOf(fileName), stream => parse(ReadText(stream)));

    public void GoBack(string fileName) => SafeFile.GoBack(PathOf(fileName));

    private static string PathOf(string fileName) => Path.Combine(DataFolder.Path, fileName);

    private static string ReadText(Stream stream)
    {
        using var reader = new StreamReader(stream, Encoding, detectEncodingFromByteOrderMarks: false);
        var text = reader.ReadToEnd().TrimEnd('\0');

        // A power cut can leave zeros in a file. Behind its end they do no harm, but the JSON reader also skips those in the middle, and would
        // return a farm with a part missing.
        return text.Contains('\0') ? throw new InvalidDataException("The text has a hole.") : text;
    }
}

public sealed class FilePersistenceServiceState : IServiceData;
