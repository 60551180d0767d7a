namespace Pallmere.Shared.NativeClasses;

/// <summary>Stands in for the phone's main class. A window can't be sent to the background, and there is no store app to start.</summary>
internal sealed class DesktopActivity : INativeObject
{
    public object? Call(string method, ReadOnlySpan<object?> arguments)
    {
        if (method == "startActivity")
            throw new PlatformNotSupportedException("There are no activities on this machine.");
        if (method != "moveTaskToBack")
            throw new MissingMethodException(nameof(DesktopActivity), method);
        GameHost.Quit();
        return true;
    }
}
