using System.Diagnostics;

namespace Pallmere.Design;

/// <summary>A line of a sheet.</summary>
public sealed record Place(string File, int Line)
{
    /// <summary>Returns the innermost line of a sheet in the stack trace, or null if there is none.</summary>
    internal static Place? In(StackTrace calls) =>
        calls.GetFrames().FirstOrDefault(frame => IsSheet(frame.GetMethod()?.DeclaringType)) is { } frame && frame.GetFileName() is { } file
            ? new Place(file, frame.GetFileLineNumber())
            : null;

    /// <summary>Returns the line in the format that builds and editors recognise.</summary>
    public override string ToString() => $"{File}({Line})";

    // The lambda expressions of a sheet are in classes inside it.
    private static bool IsSheet(Type? type) => type is not null && (type.IsAssignableTo(typeof(ISheet)) || IsSheet(type.DeclaringType));
}
