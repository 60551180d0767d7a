namespace Com.Tarvosk.Core.Frontend.CrashReporting;

public interface ICrashReporter
{
    /// <summary>Sets a value that is part of every later report.</summary>
    void SetCustomKey(string key, string value);

    /// <summary>Adds a line that tells what happened before an error.</summary>
    void Log(string message);

    void LogNonFatal(string message);
}
