using System.Diagnostics;
using System.Text;

namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>Writes each call on a line of its own, short or in full, from the logger's entry outwards.</summary>
public sealed class CustomStackTraceRenderer : StackTraceRenderer
{
    // No-break spaces, so that a wrapped line keeps its indent.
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

    /// <summary>The outermost call of the logger; 0 when there is none.</summary>
    internal static int FindLoggerEntryPointIndex(StackFrame[] frames) =>
        Math.Max(0, Array.FindLastIndex(frames, frame => frame.GetMethod()?.DeclaringType is { } type && (type == typeof(CoreLogger) || type == typeof(Log))));
}
