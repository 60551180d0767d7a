using System.Globalization;
using Com.Tarvosk.Core.Frontend.MainThreadQueue;

namespace Pallmere.Game.Diagnostics;

/// <param name="Exception">The exception, or null for an error that only has a text.</param>
public readonly record struct LoggedError(string Message, string StackTrace, Exception? Exception);

/// <summary>
/// Reports every error and exception that is logged, including those of the engine. Listeners are called on the main thread.
/// </summary>
public sealed class LoggedErrors : ICoreLoggerHandlerError, ICoreLoggerHandlerException
{
    private static bool _isTelling;

    public static event Action<LoggedError>? Received;

    /// <summary>Removes all listeners at the end of a game, however far its start has come.</summary>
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
            // Logging must never fail. The text without its values still explains what went wrong.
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

        // An error that happens while another one is being reported is only logged.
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
