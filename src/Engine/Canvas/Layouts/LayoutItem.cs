namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>Fixed sizes for an element, whatever its content prefers. Null leaves a size to the content.</summary>
public sealed class LayoutItem : Component, ILayoutElement
{
    private float? _width;
    private float? _height;
    private bool _isIgnored;

    public float? Width { get => _width; set => Change(ref _width, value); }

    public float? Height { get => _height; set => Change(ref _height, value); }

    public float? MinWidth { get; set; }

    public float? MinHeight { get; set; }

    /// <summary>The element's share of the space that is left over in a row.</summary>
    public float? GrowWidth { get; set; }

    /// <summary>The element's share of the space that is left over in a column.</summary>
    public float? GrowHeight { get; set; }

    public int LayoutPriority { get; set; } = 1;

    /// <summary>Whether layouts skip the element, which then stays where its anchors put it.</summary>
    public bool IsIgnored
    {
        get => _isIgnored;
        set
        {
            _isIgnored = value;
            if (SceneObject != null)
                LayoutQueue.Add((Rectangle)Transform);
        }
    }

    public LayoutSize Measure(Axis axis) => axis == Axis.Horizontal
        ? new LayoutSize(MinWidth ?? _width ?? -1, _width ?? -1, GrowWidth ?? -1)
        : new LayoutSize(MinHeight ?? _height ?? -1, _height ?? -1, GrowHeight ?? -1);

    private void Change(ref float? field, float? value)
    {
        if (field == value)
            return;
        field = value;
        if (SceneObject != null)
            LayoutQueue.Add((Rectangle)Transform);
    }
}
