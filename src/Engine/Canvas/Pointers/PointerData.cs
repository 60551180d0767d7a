namespace Pallmere.Engine.Canvas.Pointers;

/// <summary>What one finger or mouse button is doing. The same object is used from its first event to its last.</summary>
public sealed class PointerData(int pointer)
{
    /// <summary>The finger's number, counted from 0, or a mouse button of <see cref="PointerId"/>.</summary>
    public int Pointer { get; } = pointer;

    /// <summary>Whether this is a finger or the left mouse button.</summary>
    public bool IsPrimary => Pointer is >= 0 or PointerId.LeftMouse;

    /// <summary>The position in window pixels from the lower left corner.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>The movement since the last event.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>The movement since the last frame.</summary>
    public Vector2 FrameDelta => Position - FrameStart;

    public Vector2 PressPosition { get; internal set; }

    /// <summary>The wheel steps of a scroll event.</summary>
    public Vector2 Scroll { get; internal set; }

    /// <summary>A finger's pressure from 0 to 1, if the device measures it.</summary>
    public float Pressure { get; internal set; }

    /// <summary>The topmost element under the pointer.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>The topmost element where the press began.</summary>
    public SceneObject? PressHit { get; internal set; }

    /// <summary>The element that was told of the press and will be told of the release.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The element that is told of the drag. A handler may choose another one while the drag begins.</summary>
    public SceneObject? Dragged { get; set; }

    public bool IsDragging { get; internal set; }

    public bool IsDown { get; internal set; }

    /// <summary>The number of clicks in quick succession on the same spot.</summary>
    public int ClickCount { get; internal set; }

    /// <summary>When false, the release doesn't count as a click.</summary>
    public bool MayClick { get; set; }

    /// <summary>Whether the release can count as a drop. It can't after Escape, or when the window has lost the pointer.</summary>
    public bool MayDrop { get; internal set; }

    /// <summary>The elements that have been told that the pointer is on them, the innermost first.</summary>
    public List<SceneObject> Hovered { get; } = [];

    internal Vector2 FrameStart { get; set; }

    internal SceneObject? ClickTarget { get; set; }

    /// <summary>When a frame read the press, on the clock of <see cref="Time.SinceStart"/>.</summary>
    internal double PressedAt { get; set; }

    /// <summary>The last event of the pointer.</summary>
    public InputEvent Input { get; internal set; }

    /// <summary>Whether no element has been told of the press, because it was intended for something that isn't there any more.</summary>
    internal bool IsIgnored { get; set; }
}
