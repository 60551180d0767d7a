namespace Pallmere.Engine.Device;

/// <summary>The folder that keeps the player's files between runs.</summary>
public static class DataFolder
{
    private static string? _path;

    /// <summary>Whoever writes makes it: where nothing can be written, the game is played unsaved. Set it before anything is read. Named after the program unless set, so tests never touch a player's files.</summary>
    public static string Path
    {
        get => _path ??= System.IO.Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            AppDomain.CurrentDomain.FriendlyName);
        set
        {
            _path = value;
            Preferences.Forget();
        }
    }
}
