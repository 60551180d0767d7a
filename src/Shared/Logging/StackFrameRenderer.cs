using System.Diagnostics;
using System.Reflection;
using System.Text;

namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>Writes a call as Class.Method(Type name, Type name):line.</summary>
public sealed class StackFrameRenderer
{
    public bool RenderFullClassType { get; init; }

    public bool RenderParameterNames { get; init; }

    public void RenderFrame(StringBuilder builder, StackFrame frame)
    {
        if (frame.GetMethod() is not { } method)
        {
            builder.Append("<UnknownMethod>");
            return;
        }
        builder.Append(NameOf(method.DeclaringType)).Append('.').Append(method.Name);
        builder.Append('(').AppendJoin(", ", method.GetParameters().Select(NameOf)).Append(')');
        if (frame.GetFileLineNumber() is > 0 and var line)
            builder.Append(':').Append(line);
    }

    private string? NameOf(Type? type) => type == null ? "<UnknownClass>" : RenderFullClassType ? type.FullName : type.Name;

    private string NameOf(ParameterInfo parameter) =>
        RenderParameterNames ? $"{parameter.ParameterType.Name} {parameter.Name}" : parameter.ParameterType.Name;
}
