using System.Runtime.InteropServices;

namespace Pallmere.Engine.Device;

public interface IDesktopNotices
{
    void RequestPermission();

    /// <returns>The notice's number, or 0 when the desktop can't show any.</returns>
    uint Show(string title, string text);

    void Remove(uint notice);
}

/// <summary>The small notices that the desktop shows outside the game's window.</summary>
public sealed partial class DesktopNotices : IDesktopNotices
{
    private const string Library = "SDL3";

    /// <summary>Shows the notices. Tests replace it.</summary>
    public static IDesktopNotices Current { get; set; } = new DesktopNotices();

    public void RequestPermission()
    {
        // Only macOS asks the player for permission.
        if (OperatingSystem.IsMacOS())
            RequestNotificationPermission();
    }

    public uint Show(string title, string text) => ShowNotification(title, text, image: 0, actions: 0, actionCount: 0);

    public void Remove(uint notice) => RemoveNotification(notice);

    // The native library has these functions, but its C# package doesn't declare them.
    [LibraryImport(Library, EntryPoint = "SDL_RequestNotificationPermission")]
    private static partial void RequestNotificationPermission();

    [LibraryImport(Library, EntryPoint = "SDL_ShowNotification", StringMarshalling = StringMarshalling.Utf8)]
    private static partial uint ShowNotification(string title, string message, nint image, nint actions, int actionCount);

    [LibraryImport(Library, EntryPoint = "SDL_RemoveNotification")]
    private static partial void RemoveNotification(uint notification);
}
