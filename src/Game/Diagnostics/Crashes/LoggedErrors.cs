using System.Globalization;
using Com.Tarvosk.Core.Frontend.MainThreadQueue;

namespace Pallmere.Game.Diagnostics;

/// <param name="Exception">None for an error that is only a text.</param>
public readonly record struct LoggedError(string Message, string StackTrace, Exception? Exception);

/// <summary>Tells of every error and exception that anybody logs, the engine included. Listeners are called on the main thread.</summary>
public sealed class LoggedErrors : ICoreLoggerHandlerError, ICoreLoggerHandlerException
{
    private static bool _isTelling;

    public static event Action<LoggedError>? Received;

    /// <summary>For the end of a game, however far it has come.</summary>
    public static void ForgetListeners() => Received = null;

    public void Error(Enum tag, object? message, object? context) => Tell(new LoggedError($"{message}", Environment.StackTrace, null));

    public void ErrorFormat(Enum tag, object? context, string message, object?[] args)
    {
        try
        {
            message = string.Format(CultureInfo.InvariantCulture, message, args);
        }
        catch (FormatException)
        {
            // Logging never fails its caller: the bare format still says what went wrong.
        }

        Error(tag, message, context);
    }

    public void Exception(Enum tag, Exception exception, object? context) =>
        Tell(new LoggedError($"{exception.GetType().Name}: {exception.Message}", exception.StackTrace ?? "", exception));

    private static void Tell(LoggedError error)
    {
        if (!MainThreadQueueService.IsOnEngineMainThread())
        {
            MainThreadQueueService.QueueOnMainThread(() => Tell(error));
            return;
        }

        // What goes wrong while an error is being shown is logged, and no more.
        if (_isTelling)
            return;
        _isTelling = true;
        try
        {
            Received?.Invoke(error);
        }
        catch (Exception exception)
        {
            CoreLogger.Exception(exception);
        }
        finally
        {
            _isTelling = false;
        }
    }
}
