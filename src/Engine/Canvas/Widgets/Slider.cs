namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>A value between two ends, dragged by its handle or set by a touch on its track.</summary>
public sealed class Slider : Control, IDragHandler
{
    private float _value;

    public Signal<float> Changed { get; } = new();

    public float Minimum { get; set; }

    public float Maximum { get; set; } = 1;

    public bool WholeNumbers { get; set; }

    public Axis Direction { get; set; }

    /// <summary>An element that grows with the value.</summary>
    public Rectangle? Fill { get; set; }

    /// <summary>An element that stands at the value.</summary>
    public Rectangle? Handle { get; set; }

    public float Value
    {
        get => _value;
        set
        {
            if (SetSilently(value))
                Changed.Raise(_value);
        }
    }

    /// <summary>The value's position between the two ends, from 0 to 1.</summary>
    public float Share
    {
        get => Maximum == Minimum ? 0 : (_value - Minimum) / (Maximum - Minimum);
        set => Value = float.Lerp(Minimum, Maximum, value);
    }

    /// <summary>Sets the value without telling listeners. Returns whether it has changed.</summary>
    public bool SetSilently(float value)
    {
        value = Math.Clamp(WholeNumbers ? MathF.Round(value) : value, Minimum, Math.Max(Minimum, Maximum));
        var isNew = value != _value;
        _value = value;
        ShowValue();
        return isNew;
    }

    public override void OnPointerDown(PointerData pointer)
    {
        base.OnPointerDown(pointer);
        if (IsPressed)
            Follow(pointer);
    }

    public void OnDrag(PointerData pointer)
    {
        if (IsInteractable)
            Follow(pointer);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowValue();
    }

    private void Follow(PointerData pointer)
    {
        var track = Rectangle.Rect;
        var place = Rectangle.ToElement(pointer.Position);
        Share = Math.Clamp(((place - track.Min) / track.Size)[(int)Direction], 0, 1);
    }

    private void ShowValue()
    {
        var share = Share;
        if (Fill != null)
            Fill.AnchorMax = Direction == Axis.Horizontal ? new Vector2(share, Fill.AnchorMax.Y) : new Vector2(Fill.AnchorMax.X, share);
        if (Handle == null)
            return;
        Handle.AnchorMin = Direction == Axis.Horizontal ? new Vector2(share, 0.5f) : new Vector2(0.5f, share);
        Handle.AnchorMax = Handle.AnchorMin;
    }
}
