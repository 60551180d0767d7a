namespace Pallmere.Game.Diagnostics;

/// <summary>
/// A report whose stack trace begins with its own name, because reports are grouped by the first line of the stack trace.
/// </summary>
public sealed class ModifiedException(string name, string reason, Exception? exception) : Exception($"{name} - {reason}")
{
    // The number of lines that belong to the reporting itself. They are left out on phones.
    private static int TruncateStackTraceFrameCount => Platform.IsPhone ? 3 : 0;

    public override string StackTrace { get; } = CreateModifiedStackTrace(name, exception);

    private static string CreateModifiedStackTrace(string name, Exception? exception)
    {
        var trace = exception?.StackTrace is { Length: > 0 } thrown
            ? thrown
            : new System.Diagnostics.StackTrace(TruncateStackTraceFrameCount, fNeedFileInfo: true).ToString();
        var method = Platform.Current == PlatformKind.IPhone ? name : "NonFatal";
        return $"   at {name}.{method} () <0x00000 + 0xffffffff> 0 in <00000000000000000000000000000000>:0{Environment.NewLine}{trace}";
    }
}
