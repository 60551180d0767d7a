/*
 * Defines the pipeline's logging contract, in which five methods take text and one takes an
 * exception. Callers normally pass just that first argument, and the compiler adds the line,
 * member and file of the call.
 */
using System.Runtime.CompilerServices;

namespace Pallmere.Pipeline;

/// <summary>Collects the problems that are found in the authoring data.</summary>
public interface IPipelineLogger
{
    /// <summary>
    /// The compiler fills the optional arguments in at the call site, so a helper that wraps this
    /// call has to pass its own caller's values on, or the helper's location is recorded instead.
    /// </summary>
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
