namespace Pallmere.Shared.Utils;

public static class ApplicationHelper
{
    /// <summary>Makes the game behave as it does in a browser.</summary>
    public static bool ForceWebGL { get; set; }

    public static bool IsWebGL() => ForceWebGL || OperatingSystem.IsBrowser();
}
