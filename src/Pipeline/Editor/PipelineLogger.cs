/*
 * Pairs the pipeline's logging contract with an implementation that forwards each entry straight
 * to the static Log class. The contract has the compiler capture the place of the call, while the
 * implementation passes on just the message or exception, so the place doesn't reach Log through
 * it.
 */
using System.Runtime.CompilerServices;

namespace Pallmere.Pipeline;

/// <summary>Collects the problems that are found in the authoring data.</summary>
public interface IPipelineLogger
{
    void LogError(
        string message,
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "");

    void LogInfo(
        string message,
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "");

    void LogException(
        Exception exception,
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "");

    void LogWarning(
        string message,
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "");

    void LogDebug(
        string message,
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "");

    void LogSummary(
        string message,
        [CallerLineNumber] int lineNumber = 0, [CallerMemberName] string caller = "", [CallerFilePath] string filePath = "");
}

/// <summary>
/// Holds no state. The caller attributes and default values exist on the interface alone, so code
/// that calls through a variable of this class must pass all four arguments, while calls through
/// IPipelineLogger need one.
/// </summary>
public sealed class EngineLogPipelineLogger : IPipelineLogger
{
    public void LogError(string message, int lineNumber, string caller, string filePath) => Log.Error(message);

    public void LogInfo(string message, int lineNumber, string caller, string filePath) => Log.Info(message);

    public void LogException(Exception exception, int lineNumber, string caller, string filePath) => Log.Exception(exception);

    public void LogWarning(string message, int lineNumber, string caller, string filePath) => Log.Warning(message);

    /// <summary>
    /// Debug entries and summaries go out at the same level as LogInfo, so the log's level can't
    /// tell the three apart.
    /// </summary>
    public void LogDebug(string message, int lineNumber, string caller, string filePath) => Log.Info(message);

    public void LogSummary(string message, int lineNumber, string caller, string filePath) => Log.Info(message);
}
