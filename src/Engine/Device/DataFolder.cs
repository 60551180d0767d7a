namespace Pallmere.Engine.Device;

/// <summary>The folder that keeps the player's files between runs.</summary>
public static class DataFolder
{
    private static string? _path;

    /// <summary>
    /// The path of the folder. It is created by whatever writes first, so a player without write access can still play, unsaved. Set the
    /// path before anything is read. By default it is named after the program, so that tests never touch a player's files.
    /// </summary>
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
