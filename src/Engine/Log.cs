namespace Pallmere.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
    Exception,
}

/// <summary>The engine's own log. The game redirects <see cref="Written"/> into its logger.</summary>
public static class Log
{
    private static readonly Action<LogLevel, string, Exception?> ToConsole = (level, text, exception) =>
        Console.Error.WriteLine(exception == null ? $"[{level}] {text}" : $"[{level}] {text}\n{exception}");

    /// <summary>Writes a message. May be called from any thread.</summary>
    public static Action<LogLevel, string, Exception?> Written { get; set; } = ToConsole;

    public static void Info(string text) => Written(LogLevel.Info, text, null);

    public static void Warning(string text) => Written(LogLevel.Warning, text, null);

    public static void Error(string text) => Written(LogLevel.Error, text, null);

    public static void Exception(Exception exception) => Written(LogLevel.Exception, exception.Message, exception);
}
