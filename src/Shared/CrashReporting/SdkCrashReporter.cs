namespace Com.Tarvosk.Core.Frontend.CrashReporting;

/// <summary>Writes to the crash reports on this machine.</summary>
public sealed class SdkCrashReporter : ICrashReporter
{
    public void SetCustomKey(string key, string value) => CrashReports.SetCustomKey(key, value);

    public void Log(string message) => CrashReports.Log(message);

    public void LogNonFatal(string message) => CrashReports.LogException(new Exception(message));
}
