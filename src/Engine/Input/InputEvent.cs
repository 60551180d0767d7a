namespace Pallmere.Engine.Input;

public enum InputKind
{
    PointerDown,
    PointerMove,
    PointerUp,
    /// <summary>The system took the pointer away: what it held is let go without a click.</summary>
    PointerCancel,
    Wheel,
    KeyDown,
    KeyUp,
    /// <summary>Finished text, see <see cref="TextInput"/>.</summary>
    Text,
    /// <summary>Unfinished text of an input method; it replaces the last one, and empty text takes it away.</summary>
    Composing,
}

/// <summary>Which finger or mouse button a pointer event belongs to. Fingers count from 0.</summary>
public static class PointerId
{
    public const int LeftMouse = -1;
    public const int RightMouse = -2;
    public const int MiddleMouse = -3;
}

/// <summary>One thing the player did. Positions are window pixels, growing right and up from the lower left corner.</summary>
public readonly record struct InputEvent
{
    public InputKind Kind { get; init; }

    public int Pointer { get; init; }

    public Vector2 Position { get; init; }

    /// <summary>Of a finger, from 0 to 1 as far as the device tells.</summary>
    public float Pressure { get; init; }

    /// <summary>Wheel steps: y is positive away from the player.</summary>
    public Vector2 Wheel { get; init; }

    public KeyCode Key { get; init; }

    public KeyModifiers Modifiers { get; init; }

    /// <summary>The key is held down and says so again.</summary>
    public bool IsRepeat { get; init; }

    public string? Text { get; init; }
}
