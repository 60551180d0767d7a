namespace Pallmere.Engine.Input;

public enum InputKind
{
    PointerDown,
    PointerMove,
    PointerUp,
    /// <summary>The system took the pointer away. Whatever it held is released without a click.</summary>
    PointerCancel,
    Wheel,
    KeyDown,
    KeyUp,
    /// <summary>Finished text. See <see cref="TextInput"/>.</summary>
    Text,
    /// <summary>Unfinished text of an input method. It replaces the previous one; an empty text removes it.</summary>
    Composing,
}

/// <summary>One thing that the player did. Positions are window pixels, counted right and up from the lower left corner.</summary>
public readonly record struct InputEvent()
{
    public InputKind Kind { get; init; }

    public int Pointer { get; init; }

    public Vector2 Position { get; init; }

    /// <summary>A finger's pressure from 0 to 1, if the device measures it.</summary>
    public float Pressure { get; init; }

    /// <summary>The wheel steps; y is positive away from the player.</summary>
    public Vector2 Wheel { get; init; }

    public KeyCode Key { get; init; }

    public KeyModifiers Modifiers { get; init; }

    /// <summary>Whether this is a repetition because the key is held down.</summary>
    public bool IsRepeat { get; init; }

    public string? Text { get; init; }

    /// <summary>
    /// The time at which the player did it, on the clock of <see cref="Time.SinceStart"/>. A slow frame reads its events much later.
    /// </summary>
    public double Moment { get; init; } = Time.SinceStart;
}
