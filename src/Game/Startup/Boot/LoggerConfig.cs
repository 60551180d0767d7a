namespace Pallmere.Game.Startup;

/// <summary>Connects the logger to the engine's log.</summary>
public static class LoggerConfig
{
    public static bool IsEnabled { get; private set; }

    public static void InitLogger()
    {
        if (IsEnabled)
            return;
#if !DEBUG
        StackTraceRenderer.SetStackTraceEnabled(Pallmere.Engine.LogLevel.Info, false);
        StackTraceRenderer.SetStackTraceEnabled(Pallmere.Engine.LogLevel.Warning, false);
#endif
        CoreLogger.AddHandler(new CoreLoggerEngineHandler());
        CoreLogger.AddHandler(new LoggedErrors());
        IsEnabled = true;
    }

    public static void DisableLogger()
    {
        CoreLogger.RemoveHandler(typeof(CoreLoggerEngineHandler));
        CoreLogger.RemoveHandler(typeof(LoggedErrors));
        IsEnabled = false;
    }
}
