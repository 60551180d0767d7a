namespace Pallmere.Shared.Utils;

public static class AndroidUtils
{
    public const string ActivityClass = "android.app.Activity";

    /// <summary>Sends the app to the background. On a desktop this ends the game, as the window's close button does.</summary>
    public static void SuspendToBackgroundOnAndroid() => NativeBridge.CallStatic<object>(ActivityClass, "moveTaskToBack", true);
}
