namespace Pallmere.Engine.Canvas.Pointers;

/// <summary>What one finger or mouse button is doing. The same record serves from its first event to its last.</summary>
public sealed class PointerData(int pointer)
{
    private const double NewSeconds = 0.5;

    /// <summary>Fingers count from 0, mouse buttons are those of <see cref="PointerId"/>.</summary>
    public int Pointer { get; } = pointer;

    /// <summary>A finger or the left button.</summary>
    public bool IsPrimary => Pointer is >= 0 or PointerId.LeftMouse;

    /// <summary>Window pixels from the lower left corner.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Since the last event.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Since the last frame.</summary>
    public Vector2 FrameDelta => Position - FrameStart;

    public Vector2 PressPosition { get; internal set; }

    /// <summary>Wheel steps of a scroll event.</summary>
    public Vector2 Scroll { get; internal set; }

    /// <summary>Of a finger, from 0 to 1 as far as the device tells.</summary>
    public float Pressure { get; internal set; }

    /// <summary>The topmost element under the pointer.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>The topmost element where the press began.</summary>
    public SceneObject? PressHit { get; internal set; }

    /// <summary>Who was told of the press and will be told of the release.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>Who gets the drag. A handler may pass it on by setting it while the drag begins.</summary>
    public SceneObject? Dragged { get; set; }

    public bool IsDragging { get; internal set; }

    public bool IsDown { get; internal set; }

    /// <summary>Clicks in quick succession on the same spot.</summary>
    public int ClickCount { get; internal set; }

    /// <summary>False makes the release no click.</summary>
    public bool MayClick { get; set; }

    /// <summary>The elements that know that the pointer is on them, the innermost first.</summary>
    public List<SceneObject> Hovered { get; } = [];

    internal Vector2 FrameStart { get; set; }

    internal SceneObject? ClickTarget { get; set; }

    /// <summary>When the first of the quick clicks began, in game time.</summary>
    internal double FirstClickTime { get; set; }

    /// <summary>The element has only just come, during quick clicks on its spot: they were meant for what lay there before.</summary>
    public bool IsMeantForAnother(SceneObject element) =>
        ClickCount > 1 && element.ActiveSince >= FirstClickTime && Time.Now - element.ActiveSince < NewSeconds;
}
