using System.Diagnostics;
using System.Text;

namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>
/// Writes the runtime's own text of the stack, beginning with the code that logged. It is cut to the length of the buffer.
/// </summary>
[Spare]
public sealed class FastStackTraceRenderer : StackTraceRenderer
{
    private const int BufferSize = 16384;

    public override void AppendStackTrace(StringBuilder builder)
    {
        var frames = new StackTrace(fNeedFileInfo: true).GetFrames();
        var caller = CustomStackTraceRenderer.FindLoggerEntryPointIndex(frames) + 1;
        builder.Append('\n').Append(Limit(new StackTrace(frames.Skip(caller)).ToString())).Append('\n');
    }

    private static string Limit(string text)
    {
        Span<byte> buffer = stackalloc byte[BufferSize];
        Encoding.UTF8.GetEncoder().Convert(text, buffer, flush: false, out var fitting, out _, out _);
        return text[..fitting];
    }
}
