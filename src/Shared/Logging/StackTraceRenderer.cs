using System.Text;

namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>Adds the stack of the logging call to a line.</summary>
public abstract class StackTraceRenderer : ConfiguredAsset
{
    private static readonly bool[] IsEnabled = [.. Enum.GetValues<EngineLogLevel>().Select(_ => true)];

    public static bool GetStackTraceEnabled(EngineLogLevel logType) => IsEnabled[(int)logType];

    public static void SetStackTraceEnabled(EngineLogLevel logType, bool enabled) => IsEnabled[(int)logType] = enabled;

    public void Render(EngineLogLevel logType, StringBuilder builder)
    {
        if (GetStackTraceEnabled(logType))
            AppendStackTrace(builder);
    }

    public abstract void AppendStackTrace(StringBuilder builder);
}
