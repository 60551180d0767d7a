using System.Diagnostics;

namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>
/// Writes to the log. Only builds that ask for them include the levels below error; in all others the compiler removes the calls together
/// with their arguments.
/// </summary>
public static partial class CoreLogger
{
    private const LoggerCoreLogger DefaultTag = LoggerCoreLogger.CoreLogger_General;

    public enum LoggerCoreLogger
    {
        CoreLogger_General = 0,
    }

    [Conditional("DEBUG"), Conditional("CORE_LOGGER_VERBOSE")]
    public static void Verbose(Enum tag, object? message, object? context = null)
    {
        foreach (ICoreLoggerHandlerVerbose handler in HandlersOf<ICoreLoggerHandlerVerbose>())
            handler.Verbose(tag, message, context);
    }

    [Conditional("DEBUG"), Conditional("CORE_LOGGER_VERBOSE")]
    public static void VerboseFormat(Enum tag, object? context, string message, params object?[] args)
    {
        foreach (ICoreLoggerHandlerVerbose handler in HandlersOf<ICoreLoggerHandlerVerbose>())
            handler.VerboseFormat(tag, context, message, args);
    }

    [Conditional("DEBUG"), Conditional("CORE_LOGGER_VERBOSE")]
    public static void Verbose(object? message, object? context = null) => Verbose(DefaultTag, message, context);

    [Conditional("DEBUG"), Conditional("CORE_LOGGER_VERBOSE"), Conditional("CORE_LOGGER_LOG")]
    public static void Log(Enum tag, object? message, object? context = null)
    {
        foreach (ICoreLoggerHandlerLog handler in HandlersOf<ICoreLoggerHandlerLog>())
            handler.Log(tag, message, context);
    }

    [Conditional("DEBUG"), Conditional("CORE_LOGGER_VERBOSE"), Conditional("CORE_LOGGER_LOG")]
    public static void LogFormat(Enum tag, object? context, string message, params object?[] args)
    {
        foreach (ICoreLoggerHandlerLog handler in HandlersOf<ICoreLoggerHandlerLog>())
            handler.LogFormat(tag, context, message, args);
    }

    [Conditional("DEBUG"), Conditional("CORE_LOGGER_VERBOSE"), Conditional("CORE_LOGGER_LOG")]
    public static void Log(object? message, object? context = null) => Log(DefaultTag, message, context);

    [Conditional("DEBUG"), Conditional("CORE_LOGGER_VERBOSE"), Conditional("CORE_LOGGER_LOG"), Conditional("CORE_LOGGER_INFO")]
    public static void Info(Enum tag, object? message, object? context = null)
    {
        foreach (ICoreLoggerHandlerInfo handler in HandlersOf<ICoreLoggerHandlerInfo>())
            handler.Info(tag, message, context);
    }

    [Conditional("DEBUG"), Conditional("CORE_LOGGER_VERBOSE"), Conditional("CORE_LOGGER_LOG"), Conditional("CORE_LOGGER_INFO")]
    public static void InfoFormat(Enum tag, object? context, string message, params object?[] args)
    {
        foreach (ICoreLoggerHandlerInfo handler in HandlersOf<ICoreLoggerHandlerInfo>())
            handler.InfoFormat(tag, context, message, args);
    }

    [Conditional("DEBUG"), Conditional("CORE_LOGGER_VERBOSE"), Conditional("CORE_LOGGER_LOG"), Conditional("CORE_LOGGER_INFO")]
    public static void Info(object? message, object? context = null) => Info(DefaultTag, message, context);

    [Conditional("DEBUG"), Conditional("CORE_LOGGER_VERBOSE"), Conditional("CORE_LOGGER_LOG"), Conditional("CORE_LOGGER_INFO")]
    [Conditional("CORE_LOGGER_WARNING")]
    public static void Warning(Enum tag, object? message, object? context = null)
    {
        foreach (ICoreLoggerHandlerWarning handler in HandlersOf<ICoreLoggerHandlerWarning>())
            handler.Warning(tag, message, context);
    }

    [Conditional("DEBUG"), Conditional("CORE_LOGGER_VERBOSE"), Conditional("CORE_LOGGER_LOG"), Conditional("CORE_LOGGER_INFO")]
    [Conditional("CORE_LOGGER_WARNING")]
    public static void WarningFormat(Enum tag, object? context, string message, params object?[] args)
    {
        foreach (ICoreLoggerHandlerWarning handler in HandlersOf<ICoreLoggerHandlerWarning>())
            handler.WarningFormat(tag, context, message, args);
    }

    [Conditional("DEBUG"), Conditional("CORE_LOGGER_VERBOSE"), Conditional("CORE_LOGGER_LOG"), Conditional("CORE_LOGGER_INFO")]
    [Conditional("CORE_LOGGER_WARNING")]
    public static void Warning(object? message, object? context = null) => Warning(DefaultTag, message, context);

    public static void Error(Enum tag, object? message, object? context = null)
    {
        foreach (ICoreLoggerHandlerError handler in HandlersOf<ICoreLoggerHandlerError>())
            handler.Error(tag, message, context);
    }

    public static void ErrorFormat(Enum tag, object? context, string message, params object?[] args)
    {
        foreach (ICoreLoggerHandlerError handler in HandlersOf<ICoreLoggerHandlerError>())
            handler.ErrorFormat(tag, context, message, args);
    }

    public static void Error(object? message, object? context = null) => Error(DefaultTag, message, context);

    public static void Exception(Enum tag, Exception exception, object? context = null)
    {
        foreach (ICoreLoggerHandlerException handler in HandlersOf<ICoreLoggerHandlerException>())
            handler.Exception(tag, exception, context);
    }

    public static void Exception(Exception exception, object? context = null) => Exception(DefaultTag, exception, context);
}
