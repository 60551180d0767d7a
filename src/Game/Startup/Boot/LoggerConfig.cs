namespace Pallmere.Game.Startup;

/// <summary>Connects the logger to the engine's log.</summary>
public static class LoggerConfig
{
    public static bool IsEnabled { get; private set; }

    public static void InitLogger()
    {
#if !DEBUG
        StackTraceRenderer.SetStackTraceEnabled(Pallmere.Engine.LogLevel.Info, false);
        StackTraceRenderer.SetStackTraceEnabled(Pallmere.Engine.LogLevel.Warning, false);
#endif
        CoreLogger.AddHandler(new CoreLoggerEngineHandler());
        IsEnabled = true;
    }

    public static void DisableLogger()
    {
        CoreLogger.RemoveHandler(typeof(CoreLoggerEngineHandler));
        IsEnabled = false;
    }
}
