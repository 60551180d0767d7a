namespace Pallmere.Shared.NativeClasses;

/// <summary>Through which the classes beside it log. The game hands it the way into its log.</summary>
internal sealed class DesktopLogger : INativeObject
{
    private static INativeObject? _game;

    public static void Error(string tag, string message) => _game?.Call("error", [tag, message]);

    public object? Call(string method, ReadOnlySpan<object?> arguments)
    {
        _game = method == "configure" ? (INativeObject?)arguments[0] : throw new MissingMethodException(nameof(DesktopLogger), method);
        return null;
    }
}
