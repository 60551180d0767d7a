namespace Com.Tarvosk.Core.Frontend.CrashReporting;

public interface ICrashReporter
{
    /// <summary>Stands in every later report.</summary>
    void SetCustomKey(string key, string value);

    /// <summary>Leaves a breadcrumb: a line that tells what happened before an error.</summary>
    void Log(string message);

    void LogNonFatal(string message);
}
