using System.Globalization;

namespace Com.Tarvosk.Core.Frontend.CrashReporting;

/// <summary>
/// Reports on this machine of what led to an error. Each run has a text file, which is written line by line so that a crash loses nothing.
/// The oldest files are deleted. May be called from any thread.
/// </summary>
public static class CrashReports
{
    private const int KeptFiles = 10;
    private const int LongestFile = 1 << 20;

    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, string> Keys = [];
    private static StreamWriter? _file;
    private static DateTime _begun;

    static CrashReports() => AppDomain.CurrentDomain.UnhandledException += static (_, fault) =>
        LogException((Exception)fault.ExceptionObject);

    public static string Folder => Path.Combine(DataFolder.Path, "crash-reports");

    public static void SetCustomKey(string key, string value)
    {
        lock (Gate)
        {
            Keys[key] = value;
            Write($"{key} = {value}");
        }
    }

    public static void Log(string message)
    {
        lock (Gate)
            Write(message);
    }

    public static void LogException(Exception exception)
    {
        lock (Gate)
            Write($"Error: {exception}");
    }

    /// <summary>Ends the file. The next line begins a new one.</summary>
    public static void Close()
    {
        lock (Gate)
        {
            var file = _file;
            _file = null;
            UnlessDiskFails(() => file?.Dispose());
        }
    }

    private static void Write(string text) => UnlessDiskFails(() =>
    {
        if (_file == null || _file.BaseStream.Length > LongestFile)
            Open();
        _file!.WriteLine($"{TimingInfo.Clock} {text}");
    });

    private static void UnlessDiskFails(Action work)
    {
        try
        {
            work();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // A full disk costs the report, but must not stop the game.
        }
    }

    private static void Open()
    {
        Close();
        Directory.CreateDirectory(Folder);
        foreach (var old in Directory.GetFiles(Folder).Order().SkipLast(KeptFiles - 1))
            File.Delete(old);
        // The names of files sort by age, however quickly the files follow each other.
        _begun = new DateTime(Math.Max(TimingInfo.Now.Ticks, _begun.AddMilliseconds(1).Ticks));
        var name = _begun.ToString("yyyy-MM-dd HH.mm.ss.fff", CultureInfo.InvariantCulture) + ".txt";
        var stream = new FileStream(Path.Combine(Folder, name), FileMode.CreateNew, FileAccess.Write, FileShare.Read);
        _file = new StreamWriter(stream) { AutoFlush = true };
        foreach (var (key, value) in Keys)
            _file.WriteLine($"{key} = {value}");
    }
}
