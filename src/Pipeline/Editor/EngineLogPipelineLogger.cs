/*
 * Sends the pipeline's messages to the engine's Log. The line number, caller and file path are
 * dropped, so a message must say by itself what it is about.
 */
namespace Pallmere.Pipeline;

public sealed class EngineLogPipelineLogger : IPipelineLogger
{
    public void LogError(string message, int lineNumber, string caller, string filePath) => Log.Error(message);

    public void LogInfo(string message, int lineNumber, string caller, string filePath) => Log.Info(message);

    public void LogException(Exception exception, int lineNumber, string caller, string filePath) => Log.Exception(exception);

    public void LogWarning(string message, int lineNumber, string caller, string filePath) => Log.Warning(message);

    /// <summary>
    /// Comes out at the info level, as summaries do, so the log doesn't tell these kinds apart.
    /// </summary>
    public void LogDebug(string message, int lineNumber, string caller, string filePath) => Log.Info(message);

    public void LogSummary(string message, int lineNumber, string caller, string filePath) => Log.Info(message);
}
