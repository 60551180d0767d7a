/*
 * Offers interchangeable targets for crash reports behind ICrashReporter: the files on this
 * machine, a wrapper that repeats each call in the log, and one that discards everything.
 * DefaultCrashReporter creates the file reporter on first request and keeps it for later callers.
 * Its extension method sets the common keys on any reporter and returns the same one, so it can
 * end a construction expression.
 */
namespace Com.Tarvosk.Core.Frontend.CrashReporting;

/// <summary>Writes to the crash reports on this machine.</summary>
public sealed class SdkCrashReporter : ICrashReporter
{
    public void SetCustomKey(string key, string value) => CrashReports.SetCustomKey(key, value);

    public void Log(string message) => CrashReports.Log(message);

    /// <summary>
    /// The exception is never thrown and so has no stack trace; the report shows only its type and
    /// the message.
    /// </summary>
    public void LogNonFatal(string message) => CrashReports.LogException(new Exception(message));
}

/// <summary>Also writes each call to the log.</summary>
[Spare]
public sealed class LoggedCrashReporter(ICrashReporter crashReporter) : ICrashReporter
{
    private const string LogPrefix = "[CrashReporter]";

    public void SetCustomKey(string key, string value)
    {
        // The wrapped reporter comes first, so a log line appears only after its call has
        // returned.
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

public sealed class NoopCrashReporter : ICrashReporter
{
    public static NoopCrashReporter Instance { get; } = new();

    public void SetCustomKey(string key, string value) { }

    public void Log(string message) { }

    public void LogNonFatal(string message) { }
}

/// <summary>The reporter of libraries that weren't given another one.</summary>
public static class DefaultCrashReporter
{
    private static ICrashReporter? _defaultInstance;

    /// <summary>
    /// The common keys are set once, when the instance is created. CrashReports remembers them and
    /// repeats them at the head of each new file.
    /// </summary>
    public static ICrashReporter GetInstance() => _defaultInstance ??= new SdkCrashReporter().WithDefaultReporting();

    public static ICrashReporter WithDefaultReporting(this ICrashReporter reporter)
    {
        reporter.SetCustomKey("Installer Name", "None");
        reporter.SetCustomKey("Engine Version", $"{typeof(GameHost).Assembly.GetName().Version}");
        reporter.SetCustomKey("Install Mode", "Desktop");
        return reporter;
    }
}
