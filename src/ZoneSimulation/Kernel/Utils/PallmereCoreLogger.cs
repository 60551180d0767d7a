/*
 * Passes static log calls to CoreLogger with one fixed tag. The attributes take their symbols from
 * LocalLogger, so the same symbols switch the levels of both loggers.
 */
using System.Diagnostics;
using static Modules.ZoneSimulation.Utils.LocalLogger;

namespace Modules.ZoneSimulation.Utils;

/// <summary>The log for code that has no tag of its own.</summary>
public static class PallmereCoreLogger
{
    private const PallmereClientLoggerCategory Tag = PallmereClientLoggerCategory.PallmereClient_Unspecified;

    /// <summary>
    /// If the caller gives no context, CoreLogger receives null.
    /// </summary>
    public static void Exception(Exception exception, object? context = null) => CoreLogger.Exception(Tag, exception, context);

    public static void Error(string message, object? context = null) => CoreLogger.Error(Tag, message, context);

    /// <summary>
    /// A call is removed together with its arguments unless the calling code is compiled with one
    /// of these symbols, so no needed work may happen inside an argument.
    /// </summary>
    [Conditional(DEBUG), Conditional(VERBOSE), Conditional(LOG), Conditional(INFO), Conditional(WARNING)]
    public static void Warning(string message, object? context = null) => CoreLogger.Warning(Tag, message, context);

    [Conditional(DEBUG), Conditional(VERBOSE), Conditional(LOG), Conditional(INFO)]
    public static void Info(string message) => CoreLogger.Info(Tag, message);

    [Conditional(DEBUG), Conditional(VERBOSE), Conditional(LOG)]
    public static void Log(string message) => CoreLogger.Log(Tag, message);

    /// <summary>
    /// The two symbols here appear on each of the other conditional levels too, so defining either
    /// one turns on all of them.
    /// </summary>
    [Conditional(DEBUG), Conditional(VERBOSE)]
    public static void Verbose(string message) => CoreLogger.Verbose(Tag, message);
}
