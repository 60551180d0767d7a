using System.Diagnostics;

namespace Pallmere.Design;

/// <summary>A line of a sheet.</summary>
public sealed record Place(string File, int Line)
{
    /// <summary>The innermost sheet of the calls; null when there is none among them.</summary>
    internal static Place? In(StackTrace calls) =>
        calls.GetFrames().FirstOrDefault(frame => IsSheet(frame.GetMethod()?.DeclaringType)) is { } frame && frame.GetFileName() is { } file
            ? new Place(file, frame.GetFileLineNumber())
            : null;

    /// <summary>The form in which builds and editors know a place.</summary>
    public override string ToString() => $"{File}({Line})";

    // A sheet's lambdas are classes inside it.
    private static bool IsSheet(Type? type) => type is not null && (type.IsAssignableTo(typeof(ISheet)) || IsSheet(type.DeclaringType));
}
