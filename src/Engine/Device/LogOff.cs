using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Pallmere.Engine.Device;

/// <summary>
/// Notices when the user logs off from Windows. Windows only tells the window, and ends the program as soon as the window has answered.
/// Other systems send a signal.
/// </summary>
internal static unsafe partial class LogOff
{
    private const int WindowProcedure = -4;
    private const uint EndOfSession = 0x16;

    private static nint _next;

    public static void Watch(SDL_Window* window)
    {
        var handle = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);
        _next = SetWindowLongPtr(handle, WindowProcedure, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&Answer);
    }

    [UnmanagedCallersOnly]
    private static nint Answer(nint window, uint message, nint word, nint value)
    {
        // The value is zero if the log-off was cancelled.
        if (message == EndOfSession && word != 0)
            GameHost.Leave();
        return CallWindowProc(_next, window, message, word, value);
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLongPtr(nint window, int index, nint value);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint CallWindowProc(nint procedure, nint window, uint message, nint word, nint value);
}
