namespace Pallmere.Core.Tests.Logging;

/// <summary>
/// Records the log until it is disposed. There is only one log for the whole process, so tests that record it run one after another.
/// </summary>
internal sealed class LogRecorder : ICoreLoggerHandlerError, ICoreLoggerHandlerException, IDisposable
{
    public const string Tests = "tests that listen to the log";

    public LogRecorder() => CoreLogger.AddHandler(this);

    public List<(Enum Tag, object? Message, object? Context)> Lines { get; } = [];

    public void Error(Enum tag, object? message, object? context) => Lines.Add((tag, message, context));

    public void ErrorFormat(Enum tag, object? context, string message, object?[] args) =>
        Lines.Add((tag, string.Format(message, args), context));

    public void Exception(Enum tag, Exception exception, object? context) => Lines.Add((tag, exception, context));

    public void Dispose() => CoreLogger.RemoveHandler(this);
}
