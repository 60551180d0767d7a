namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>
/// Sends what other code writes to the engine's log through the logger: errors and exceptions get a tag, and everything less serious is
/// dropped.
/// </summary>
public static class CoreLoggerEngineRedirect
{
    private static Action<EngineLogLevel, string, Exception?> _engineLogHandler = Log.Written;

    public static bool IsEnabled { get; private set; }

    /// <returns>The engine's own log, which the logger writes to.</returns>
    public static Action<EngineLogLevel, string, Exception?> Enable()
    {
        if (!IsEnabled)
        {
            _engineLogHandler = Log.Written;
            Log.Written = Write;
            IsEnabled = true;
        }
        return _engineLogHandler;
    }

    public static void Disable()
    {
        if (!IsEnabled)
            return;
        IsEnabled = false;
        Log.Written = _engineLogHandler;
    }

    private static void Write(EngineLogLevel logType, string text, Exception? exception)
    {
        if (exception != null)
            CoreLogger.Exception(EngineRedirectCategory.Engine_Debug, exception);
        else if (logType >= EngineLogLevel.Error)
            CoreLogger.Error(EngineRedirectCategory.Engine_Debug, text);
    }
}
