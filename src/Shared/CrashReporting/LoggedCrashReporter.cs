/*
 * Decorates another reporter: each call goes to the wrapped reporter first and then, with a common
 * prefix, to the log. If the wrapped call throws, the log line isn't written and the exception
 * reaches the caller.
 */
namespace Com.Tarvosk.Core.Frontend.CrashReporting;

/// <summary>Also writes each call to the log.</summary>
[Spare]
public sealed class LoggedCrashReporter(ICrashReporter crashReporter) : ICrashReporter
{
    private const string LogPrefix = "[CrashReporter]";

    public void SetCustomKey(string key, string value)
    {
        crashReporter.SetCustomKey(key, value);
        CoreLogger.Info($"{LogPrefix} SetCustomKey '{key}' '{value}'");
    }

    public void Log(string message)
    {
        crashReporter.Log(message);
        CoreLogger.Info($"{LogPrefix} Log '{message}'");
    }

    public void LogNonFatal(string message)
    {
        crashReporter.LogNonFatal(message);
        CoreLogger.Info($"{LogPrefix} LogNonFatal '{message}'");
    }
}
