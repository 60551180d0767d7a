using Com.Tarvosk.Core.Frontend.Logger;

namespace Com.Tarvosk.Core.Frontend.CrashReporting;

/// <summary>
/// What led to an error, kept on this machine: one text file for each run, written line by line so that a crash loses nothing.
/// The oldest files go. May be called from any thread.
/// </summary>
public static class CrashReports
{
    private const int KeptFiles = 10;
    private const int LongestFile = 1 << 20;

    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, string> Keys = [];
    private static StreamWriter? _file;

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

    /// <summary>Ends the file. The next line begins another one.</summary>
    public static void Close()
    {
        lock (Gate)
        {
            _file?.Dispose();
            _file = null;
        }
    }

    private static void Write(string text)
    {
        try
        {
            if (_file == null || _file.BaseStream.Length > LongestFile)
                Open();
            _file!.WriteLine($"{TimingInfo.Clock} {text}");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // A full disk loses the report, not the game.
        }
    }

    private static void Open()
    {
        _file?.Dispose();
        Directory.CreateDirectory(Folder);
        foreach (var old in Directory.GetFiles(Folder).Order().SkipLast(KeptFiles - 1))
            File.Delete(old);
        _file = new StreamWriter(Path.Combine(Folder, $"{TimingInfo.Now:yyyy-MM-dd HH.mm.ss.fff}.txt")) { AutoFlush = true };
        foreach (var (key, value) in Keys)
            _file.WriteLine($"{key} = {value}");
    }
}
