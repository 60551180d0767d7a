using System.Runtime.InteropServices;
using SDL;

namespace Pallmere.Engine.Input;

/// <summary>
/// What the player has done since the last frame, in order. A press and its release are both here, even within one frame.
/// </summary>
public static class InputQueue
{
    private static readonly List<InputEvent> Events = [];
    private static readonly List<SDL_FingerID> Fingers = [];
    private static readonly HashSet<int> Held = [];

    /// <summary>When the last frame had read all events, in nanoseconds of SDL.</summary>
    private static ulong _lastReading;

    /// <summary>The events of this frame. They are valid until the next one.</summary>
    public static ReadOnlySpan<InputEvent> Current => CollectionsMarshal.AsSpan(Events);

    /// <summary>The last position of the mouse or a finger.</summary>
    public static Vector2 PointerPosition { get; private set; }

    /// <summary>Whether a finger has touched the screen since the program started.</summary>
    public static bool HasTouch { get; private set; }

    /// <summary>Whether the player uses a mouse: the last pointer that was used isn't a finger.</summary>
    public static bool IsMousePresent { get; private set; } = true;

    /// <summary>When false, further fingers are ignored while one is down.</summary>
    public static bool IsMultiTouchEnabled { get; set; } = true;

    /// <summary>Whether the finger or mouse button is down now.</summary>
    public static bool IsHeld(int pointer) => Held.Contains(pointer);

    /// <summary>Whether any finger or mouse button is down.</summary>
    public static bool IsAnyHeld => Held.Count > 0;

    /// <summary>When the player last pressed or released something, on the clock of <see cref="Time.SinceStart"/>.</summary>
    public static double LastAction { get; internal set; } = double.NegativeInfinity;

    internal static void Clear() => Events.Clear();

    internal static void NoteReading() => _lastReading = SDL3.SDL_GetTicksNS();

    internal static void Add(in InputEvent input)
    {
        if (input.Kind <= InputKind.PointerUp)
        {
            PointerPosition = input.Position;
            IsMousePresent = input.Pointer < 0;
        }

        if (input.Kind == InputKind.PointerDown)
            Held.Add(input.Pointer);
        else if (input.Kind is InputKind.PointerUp or InputKind.PointerCancel)
            Held.Remove(input.Pointer);
        if (input.Kind != InputKind.PointerMove)
            LastAction = input.Moment;
        Events.Add(input);
    }

    internal static unsafe void Add(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                AddPointer(InputKind.PointerMove, ButtonOf(e.motion.state), Pixel(e.motion.x, e.motion.y), e.motion.timestamp);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                AddButton(InputKind.PointerDown, e.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                AddButton(InputKind.PointerUp, e.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                var place = Pixel(e.wheel.mouse_x, e.wheel.mouse_y);
                Add(new InputEvent { Kind = InputKind.Wheel, Wheel = new Vector2(e.wheel.x, e.wheel.y), Position = place });
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                AddFinger(InputKind.PointerDown, e.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                AddFinger(InputKind.PointerMove, e.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                AddFinger(InputKind.PointerUp, e.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                AddFinger(InputKind.PointerCancel, e.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                AddKey(InputKind.KeyDown, e.key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                AddKey(InputKind.KeyUp, e.key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Add(new InputEvent { Kind = InputKind.Text, Text = Marshal.PtrToStringUTF8((nint)e.text.text) });
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Add(new InputEvent { Kind = InputKind.Composing, Text = Marshal.PtrToStringUTF8((nint)e.edit.text) });
                break;
        }
    }

    private static void AddPointer(InputKind kind, int pointer, Vector2 position, ulong time, float pressure = 0) => Add(new InputEvent
    {
        Kind = kind, Pointer = pointer, Position = position, Pressure = pressure, Moment = MomentOf(time),
    });

    private static void AddButton(InputKind kind, in SDL_MouseButtonEvent e)
    {
        var pointer = e.button switch { 1 => PointerId.LeftMouse, 2 => PointerId.MiddleMouse, 3 => PointerId.RightMouse, _ => 0 };
        if (pointer != 0)
            AddPointer(kind, pointer, Pixel(e.x, e.y), e.timestamp);
    }

    private static void AddFinger(InputKind kind, in SDL_TouchFingerEvent e)
    {
        HasTouch = true;
        var pointer = Fingers.IndexOf(e.fingerID);
        if (pointer < 0 && !IsMultiTouchEnabled && (kind != InputKind.PointerDown || Fingers.Exists(static finger => finger != default)))
            return;
        if (pointer < 0)
            pointer = TakePlace(e.fingerID);
        var size = Window.Size;
        AddPointer(kind, pointer, new Vector2(e.x * size.X, (1 - e.y) * size.Y), e.timestamp, e.pressure);
        if (kind is InputKind.PointerUp or InputKind.PointerCancel)
            Fingers[pointer] = default;
    }

    private static int TakePlace(SDL_FingerID finger)
    {
        var free = Fingers.IndexOf(default);
        if (free < 0)
        {
            Fingers.Add(finger);
            return Fingers.Count - 1;
        }

        Fingers[free] = finger;
        return free;
    }

    private static void AddKey(InputKind kind, in SDL_KeyboardEvent e) => Add(new InputEvent
    {
        Kind = kind, Key = (KeyCode)e.key, Modifiers = Modifiers(e.mod), IsRepeat = e.repeat, Moment = MomentOf(e.timestamp),
    });

    private static KeyModifiers Modifiers(SDL_Keymod held)
    {
        var command = OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;
        return ((held & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? KeyModifiers.Shift : 0)
            | ((held & command) != 0 ? KeyModifiers.Command : 0)
            | ((held & SDL_Keymod.SDL_KMOD_ALT) != 0 ? KeyModifiers.Alt : 0);
    }

    /// <summary>
    /// Converts a time of the window system. Its clock can be slower than SDL's, and events would seem older with each hour, but nothing is
    /// older than the last reading. When frames have a fixed length, everything happens in the middle of the one before, as real clicks do.
    /// </summary>
    private static double MomentOf(ulong nanoseconds)
    {
        if (Time.FixedDelta is { } frame)
            return Time.SinceStart - frame / 2;
        var age = SDL3.SDL_GetTicksNS() - Math.Max(nanoseconds, _lastReading);
        return Time.SinceStart - age / 1e9;
    }

    private static int ButtonOf(SDL_MouseButtonFlags buttons) =>
        (buttons & SDL_MouseButtonFlags.SDL_BUTTON_RMASK) != 0 && (buttons & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) == 0
            ? PointerId.RightMouse
            : PointerId.LeftMouse;

    private static Vector2 Pixel(float x, float y) => new(x * Window.PixelDensity, Window.Size.Y - y * Window.PixelDensity);
}
