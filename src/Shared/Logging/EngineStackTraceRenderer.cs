using System.Text;

namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>Leaves the stack to the engine, which only shows it for exceptions.</summary>
public sealed class EngineStackTraceRenderer : StackTraceRenderer
{
    public override void AppendStackTrace(StringBuilder builder) { }
}
