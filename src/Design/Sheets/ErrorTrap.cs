/*
 * Collects logged errors as text so that they can stop the export. The constructor replaces
 * Log.Written and registers with CoreLogger, and Dispose undoes both. Draft.Write keeps one
 * instance for the whole run and passes each sheet and each queued step through Run, which throws
 * if the step fails or an error has been logged.
 */
using Com.Tarvosk.Core.Frontend.Logger;
using Pallmere.Engine;
using LogLevel = Pallmere.Engine.LogLevel;

namespace Pallmere.Design;

/// <summary>
/// Listens to both logs while the design is processed. The pipeline and the rules log errors and continue, but the export must fail.
/// </summary>
internal sealed class ErrorTrap : ICoreLoggerHandlerError, ICoreLoggerHandlerException, IDisposable
{
    private readonly Action<LogLevel, string, Exception?> _engineLog = Log.Written;
    private readonly List<string> _errors = [];

    public ErrorTrap()
    {
        CoreLogger.AddHandler(this);
        // Errors are held back for the exception, warnings go on to the previous log, and lower
        // levels are dropped.
        Log.Written = (level, text, exception) =>
        {
            if (level >= LogLevel.Error)
                _errors.Add(text);
            else if (level == LogLevel.Warning)
                _engineLog(level, text, exception);
        };
    }

    /// <summary>Runs a step and turns everything that goes wrong into a <see cref="DesignException"/>.</summary>
    public void Run(Place? place, Action step)
    {
        // A DesignException that already has a place passes through the filter unchanged.
        try
        {
            step();
        }
        catch (Exception exception) when (exception is not DesignException { Place: not null })
        {
            // A failing static field of a sheet arrives wrapped in a TypeInitializationException,
            // whose own message doesn't tell the reason.
            var cause = exception is TypeInitializationException { InnerException: { } inner } ? inner : exception;
            throw new DesignException(
                string.Join(" ", _errors.Append(cause.Message).Distinct()),
                Place.In(new(exception, fNeedFileInfo: true)) ?? place,
                cause is DesignException ? cause.InnerException : cause);
        }

        // The step returned normally, but something was logged on the way.
        if (_errors.Count > 0)
            throw new DesignException(string.Join(" ", _errors), place);
    }

    public void Error(Enum tag, object? message, object? context) => _errors.Add($"{message}");

    public void ErrorFormat(Enum tag, object? context, string message, object?[] args) => _errors.Add(string.Format(message, args));

    public void Exception(Enum tag, Exception exception, object? context) => _errors.Add(exception.ToString());

    public void Dispose()
    {
        Log.Written = _engineLog;
        CoreLogger.RemoveHandler(this);
    }
}
