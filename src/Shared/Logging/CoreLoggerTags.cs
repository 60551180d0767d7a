namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>For messages of native code that has no tag of the game.</summary>
[LoggerTag]
public enum CoreLoggerTags
{
    CoreLogger_Native = 0,
}
