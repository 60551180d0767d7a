/*
 * Supplies one shared reporter, created on the first call to GetInstance with the common keys
 * already set. WithDefaultReporting sets the same keys on any other reporter and returns it for
 * chaining.
 */
namespace Com.Tarvosk.Core.Frontend.CrashReporting;

/// <summary>The reporter of libraries that weren't given another one.</summary>
public static class DefaultCrashReporter
{
    private static ICrashReporter? _defaultInstance;

    public static ICrashReporter GetInstance() => _defaultInstance ??= new SdkCrashReporter().WithDefaultReporting();

    public static ICrashReporter WithDefaultReporting(this ICrashReporter reporter)
    {
        reporter.SetCustomKey("Installer Name", "None");
        reporter.SetCustomKey("Engine Version", $"{typeof(GameHost).Assembly.GetName().Version}");
        reporter.SetCustomKey("Install Mode", "Desktop");
        return reporter;
    }
}
