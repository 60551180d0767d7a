namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>How the log treats one tag.</summary>
public sealed class TagSettings
{
    public string TagName = "";
    public string CategoryName = "";
    public Enum? Tag;
    public bool UseColor;
    public Color Color;
    public bool Verbose;
    public bool Log;
    public bool Info;
    public bool Warning;
    public bool Error;
    public bool Exception;
    public bool IsStillValid;

    public TagSettings(
        string tagName, string categoryName, Color color, bool verbose, bool log, bool info, bool warning, bool error, bool exception)
    {
        TagName = tagName;
        CategoryName = categoryName;
        Color = color;
        UseColor = true;
        Verbose = verbose;
        Log = log;
        Info = info;
        Warning = warning;
        Error = error;
        Exception = exception;
        IsStillValid = true;
    }

    /// <summary>The settings of a tag that isn't listed: every level, and no labels.</summary>
    public static TagSettings Default { get; } = new("", "", Color.White, true, true, true, true, true, true)
    {
        Tag = CoreLogger.LoggerCoreLogger.CoreLogger_General,
        UseColor = false,
    };

    public bool IsEnabled(LogLevel logLevel) => logLevel switch
    {
        LogLevel.Verbose => Verbose,
        LogLevel.Log => Log,
        LogLevel.Info => Info,
        LogLevel.Warning => Warning,
        LogLevel.Error => Error,
        LogLevel.Exception => Exception,
        _ => throw new ArgumentOutOfRangeException(nameof(logLevel), logLevel, null),
    };
}
