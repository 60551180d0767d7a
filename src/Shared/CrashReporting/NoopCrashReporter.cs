/*
 * Discards all reports, so callers can hold a reporter without null checks; Instance can be shared
 * because it has no state.
 */
namespace Com.Tarvosk.Core.Frontend.CrashReporting;

public sealed class NoopCrashReporter : ICrashReporter
{
    public static NoopCrashReporter Instance { get; } = new();

    public void SetCustomKey(string key, string value) { }

    public void Log(string message) { }

    public void LogNonFatal(string message) { }
}
