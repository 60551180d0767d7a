using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;

namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>
/// Writes the log to the engine's: the labels of the tag, and then the message. A message that can't be written, for example because its
/// format doesn't fit its arguments, is dropped, because logging must never make its caller fail.
/// </summary>
public sealed class CoreLoggerEngineHandler : ICoreLoggerHandler
{
    [ThreadStatic]
    private static StringBuilder? _builder;

    private readonly Action<EngineLogLevel, string, Exception?> _engineLogHandler = CoreLoggerEngineRedirect.Enable();

    public void Verbose(Enum tag, object? message, object? context) => Write(LogLevel.Verbose, tag, message);

    public void VerboseFormat(Enum tag, object? context, string message, object?[] args) =>
        Write(LogLevel.Verbose, tag, message, Required(args));

    public void Log(Enum tag, object? message, object? context) => Write(LogLevel.Log, tag, message);

    public void LogFormat(Enum tag, object? context, string message, object?[] args) =>
        Write(LogLevel.Log, tag, message, Required(args));

    public void Info(Enum tag, object? message, object? context) => Write(LogLevel.Info, tag, message);

    public void InfoFormat(Enum tag, object? context, string message, object?[] args) =>
        Write(LogLevel.Info, tag, message, Required(args));

    public void Warning(Enum tag, object? message, object? context) => Write(LogLevel.Warning, tag, message);

    public void WarningFormat(Enum tag, object? context, string message, object?[] args) =>
        Write(LogLevel.Warning, tag, message, Required(args));

    public void Error(Enum tag, object? message, object? context) => Write(LogLevel.Error, tag, message);

    public void ErrorFormat(Enum tag, object? context, string message, object?[] args) =>
        Write(LogLevel.Error, tag, message, Required(args));

    public void Exception(Enum tag, Exception exception, object? context)
    {
        try
        {
            if (LoggerSettings.Instance.SettingsOf(tag).Exception)
                _engineLogHandler(EngineLogLevel.Exception, exception.Message, exception);
        }
        catch (Exception failure)
        {
            Report(EngineLogLevel.Error, $"Error logging Exception message with tag '{tag}'.\n{failure.Message}");
        }
    }

    private static object?[] Required(object?[] args) =>
        args ?? throw new ArgumentNullException(nameof(args), "The args array must not be null.");

    private void Write(LogLevel level, Enum tag, object? message, object?[]? args = null, [CallerMemberName] string caller = "")
    {
        try
        {
            var settings = LoggerSettings.Instance.SettingsOf(tag);
            if (settings.IsEnabled(level))
                Write(TypeOf(level), settings, (string?)message ?? "Null", args);
        }
        catch (Exception failure)
        {
            Report(EngineLogLevel.Warning, $"Failed to log {caller} message with tag '{tag}' and message '{message}'.\n{failure}");
        }
    }

    private void Write(EngineLogLevel logType, TagSettings settings, string message, object?[]? args)
    {
        // Converting an argument to text may log something itself, which then needs a builder of its own.
        var builder = _builder ?? new StringBuilder();
        _builder = null;
        builder.Clear();
        Compose(builder, logType, settings, message, args);
        _engineLogHandler(logType, builder.ToString(), null);
        _builder = builder;
    }

    private static void Compose(StringBuilder builder, EngineLogLevel logType, TagSettings settings, string message, object?[]? args)
    {
#if DEBUG || CORE_LOGGER_TIMESTAMP_RELEASE
        if (LoggerSettings.Instance.LogTime)
            TimingInfo.AppendTimestamp(builder);
#endif
#if DEBUG || CORE_LOGGER_COLOR_RELEASE
        if (settings.UseColor)
            builder.Append($"<color=#{Byte(settings.Color.R):X2}{Byte(settings.Color.G):X2}{Byte(settings.Color.B):X2}>");
#endif
        AppendLabels(builder, settings);
        if (args == null)
            builder.Append(message);
        else
            builder.AppendFormat(CultureInfo.InvariantCulture, message, args);
#if DEBUG || CORE_LOGGER_COLOR_RELEASE
        if (settings.UseColor)
            builder.Append("</color>");
#endif
        LoggerSettings.Instance.StackTraceRenderer.Render(logType, builder);
    }

    private static void AppendLabels(StringBuilder builder, TagSettings settings)
    {
        if (settings.CategoryName != "")
            builder.Append('[').Append(settings.CategoryName).Append(']');
        if (settings.TagName != "")
            builder.Append('[').Append(settings.TagName).Append(']');
        if (settings.CategoryName != "" || settings.TagName != "")
            builder.Append(' ');
    }

    // While the redirect is on, a report would come back here.
    private static void Report(EngineLogLevel logType, string text)
    {
        if (!CoreLoggerEngineRedirect.IsEnabled)
            Pallmere.Engine.Log.Written(logType, text, null);
    }

    private static EngineLogLevel TypeOf(LogLevel level) => level switch
    {
        LogLevel.Error => EngineLogLevel.Error,
        LogLevel.Warning => EngineLogLevel.Warning,
        _ => EngineLogLevel.Info,
    };

#if DEBUG || CORE_LOGGER_COLOR_RELEASE
    private static int Byte(float channel) => (int)Math.Round(Math.Clamp(channel, 0, 1) * 255);
#endif
}
