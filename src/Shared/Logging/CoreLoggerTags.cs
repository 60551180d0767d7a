namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>Tags for messages of native code that has none of the game's.</summary>
[LoggerTag]
public enum CoreLoggerTags
{
    CoreLogger_Native = 0,
}
