/*
 * Forwards exceptions and messages to CoreLogger under the tag given at construction. Calls to
 * Exception and Error are compiled into every build, while calls to the other levels depend on the
 * symbols in their attributes.
 */
using System.Diagnostics;

namespace Modules.ZoneSimulation.Utils;

/// <summary>A logger that always uses the same tag.</summary>
public sealed class LocalLogger(Enum tag)
{
    internal const string DEBUG = "DEBUG";
    internal const string VERBOSE = "CORE_LOGGER_VERBOSE";
    internal const string LOG = "CORE_LOGGER_LOG";
    internal const string INFO = "CORE_LOGGER_INFO";
    internal const string WARNING = "CORE_LOGGER_WARNING";

    private readonly Enum _tag = tag;

    public void Exception(Exception exception) => CoreLogger.Exception(_tag, exception);

    public void Error(string message) => CoreLogger.Error(_tag, message);

    /// <summary>
    /// The compiler drops the call and the evaluation of its argument if the calling code defines
    /// none of these symbols, so the argument must not have needed side effects.
    /// </summary>
    [Conditional(DEBUG), Conditional(VERBOSE), Conditional(LOG), Conditional(INFO), Conditional(WARNING)]
    public void Warning(string message) => CoreLogger.Warning(_tag, message);

    [Conditional(DEBUG), Conditional(VERBOSE), Conditional(LOG), Conditional(INFO)]
    public void Info(string message) => CoreLogger.Info(_tag, message);

    /// <summary>
    /// With only CORE_LOGGER_INFO defined, calls to Warning and Info remain, but calls to Log and
    /// Verbose vanish.
    /// </summary>
    [Conditional(DEBUG), Conditional(VERBOSE), Conditional(LOG)]
    public void Log(string message) => CoreLogger.Log(_tag, message);

    [Conditional(DEBUG), Conditional(VERBOSE)]
    public void Verbose(string message) => CoreLogger.Verbose(_tag, message);
}
