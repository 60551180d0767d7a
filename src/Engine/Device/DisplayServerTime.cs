using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Pallmere.Engine.Device;

/// <summary>
/// Gives the events of the pointer and the keys on X11 the time at which the display server received them. SDL gives them the time at which
/// it reads them, which is later by up to a frame.
/// </summary>
internal static unsafe partial class DisplayServerTime
{
    /// <summary>
    /// The milliseconds that an event may have waited for the program. If it seems to be older, the server uses another clock.
    /// </summary>
    private const int LongestWait = 60_000;

    private static int _clockDifference;

    /// <summary>The age in milliseconds of the event that SDL is reading.</summary>
    private static int _age;

    public static void Watch()
    {
        SetX11EventHook(&Read, 0);
        SDL_AddEventWatch(&Correct, 0);
    }

    /// <summary>
    /// Returns how many milliseconds ago the server received an event. On another clock, the event that took the shortest time to arrive
    /// counts as new.
    /// </summary>
    /// <param name="time">The time of the server, which begins again after 49 days.</param>
    internal static int AgeOf(uint time, uint now)
    {
        var age = (int)(now - time) - _clockDifference;
        if (age is >= 0 and < LongestWait)
            return age;
        _clockDifference += age;
        return 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static byte Read(nint data, Event* e)
    {
        var time = e->Kind switch
        {
            >= EventKind.KeyPress and <= EventKind.LeaveNotify => e->Time,
            EventKind.Generic when e->Details != null => e->Details->Time,
            _ => 0ul,
        };
        _age = time == 0 ? 0 : AgeOf((uint)time, (uint)Environment.TickCount64);
        return 1;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Correct(nint data, SDL_Event* e)
    {
        if (e->Type is SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP
            or (>= SDL_EventType.SDL_EVENT_MOUSE_MOTION and <= SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP)
            or (>= SDL_EventType.SDL_EVENT_FINGER_DOWN and <= SDL_EventType.SDL_EVENT_FINGER_CANCELED))
        {
            e->common.timestamp -= (ulong)_age * SDL_NS_PER_MS;
        }

        return true;
    }

    // The native library has this function, but its C# package doesn't declare it.
    [LibraryImport("SDL3", EntryPoint = "SDL_SetX11EventHook")]
    private static partial void SetX11EventHook(delegate* unmanaged[Cdecl]<nint, Event*, byte> hook, nint data);

    private enum EventKind
    {
        KeyPress = 2,
        LeaveNotify = 8,
        Generic = 35,
    }

    /// <summary>An event of Xlib, as it lies in the memory of 64-bit systems.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private readonly struct Event
    {
        [FieldOffset(0)] public readonly EventKind Kind;
        [FieldOffset(48)] public readonly GenericEvent* Details;
        [FieldOffset(56)] public readonly ulong Time;
    }

    [StructLayout(LayoutKind.Explicit)]
    private readonly struct GenericEvent
    {
        [FieldOffset(40)] public readonly ulong Time;
    }
}
