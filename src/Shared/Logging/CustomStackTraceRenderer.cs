using System.Diagnostics;
using System.Text;

namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>Writes each call on its own line, in short or in full, beginning with the call of the logger.</summary>
public sealed class CustomStackTraceRenderer : StackTraceRenderer
{
    // No-break spaces keep the indent of a wrapped line.
    private const string Indent = "\u00A0\u00A0";

    public bool ShowNamespace { get; init; }

    public bool ShowParameterNames { get; init; } = true;

    public bool IndentEachStackFrame { get; init; } = true;

    public override void AppendStackTrace(StringBuilder builder)
    {
        var frames = new StackTrace(fNeedFileInfo: true).GetFrames();
        var renderer = new StackFrameRenderer { RenderFullClassType = ShowNamespace, RenderParameterNames = ShowParameterNames };
        builder.Append('\n');
        foreach (var frame in frames.Skip(FindLoggerEntryPointIndex(frames)))
        {
            builder.Append(IndentEachStackFrame ? Indent : "");
            renderer.RenderFrame(builder, frame);
            builder.Append('\n');
        }
    }

    /// <summary>The index of the outermost call of the logger, or 0 if there is none.</summary>
    internal static int FindLoggerEntryPointIndex(StackFrame[] frames) =>
        Math.Max(0, Array.FindLastIndex(frames, frame => frame.GetMethod()?.DeclaringType is { } type && (type == typeof(CoreLogger) || type == typeof(Log))));
}
