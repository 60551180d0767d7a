namespace Pallmere.Engine.Canvas;

/// <summary>
/// The place of an element on a canvas. Its corners are attached to its parent's rectangle by anchors, which are shares of the parent's
/// size.
/// </summary>
public sealed class Rectangle : Transform
{
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _anchoredPosition;
    private Vector2 _sizeDelta;
    private Vector2 _size;
    private Vector2 _nudge;

    public Vector2 AnchorMin { get => _anchorMin; set => Change(ref _anchorMin, value); }

    public Vector2 AnchorMax { get => _anchorMax; set => Change(ref _anchorMax, value); }

    /// <summary>The point about which the rectangle is placed, turned and scaled, as shares of its size.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set
        {
            if (_pivot == value)
                return;
            _pivot = value;
            Place();
            if (SceneObject != null)
                PlaceChildren();
        }
    }

    /// <summary>The pivot's distance from its place between the anchors.</summary>
    public Vector2 AnchoredPosition { get => _anchoredPosition; set => Change(ref _anchoredPosition, value); }

    /// <summary>How much larger the rectangle is than the space between its anchors.</summary>
    public Vector2 SizeDelta { get => _sizeDelta; set => Change(ref _sizeDelta, value); }

    /// <summary>The lower left corner, measured from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper right corner, measured from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>A temporary offset for animations, which layouts don't overwrite.</summary>
    public Vector2 Nudge { get => _nudge; set => Change(ref _nudge, value); }

    public Vector2 Size => _size;

    /// <summary>The rectangle in the element's own space, whose origin is the pivot.</summary>
    public Rect Rect => new(-_size * _pivot, _size);

    public override Vector3 LocalPosition
    {
        get => base.LocalPosition;
        set
        {
            _anchoredPosition += new Vector2(value.X, value.Y) - new Vector2(LocalPosition.X, LocalPosition.Y);
            base.LocalPosition = value;
        }
    }

    /// <summary>The width that the element wants from its parent's layout, as of the last layout pass.</summary>
    public LayoutSize WantedWidth { get; internal set; }

    /// <inheritdoc cref="WantedWidth"/>
    public LayoutSize WantedHeight { get; internal set; }

    public LayoutSize Wanted(Axis axis) => axis == Axis.Horizontal ? WantedWidth : WantedHeight;

    private Rect ParentRect => SceneObject?.Parent?.Transform is Rectangle parent ? parent.Rect : default;

    /// <summary>Fills in the corners, clockwise from the lower left one.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var min = Rect.Min;
        var max = Rect.Max;
        corners[0] = ToWorldPoint(new Vector3(min, 0));
        corners[1] = ToWorldPoint(new Vector3(min.X, max.Y, 0));
        corners[2] = ToWorldPoint(new Vector3(max, 0));
        corners[3] = ToWorldPoint(new Vector3(max.X, min.Y, 0));
    }

    public void SetOffsets(Vector2 min, Vector2 max)
    {
        _sizeDelta = max - min;
        _anchoredPosition = min + _sizeDelta * _pivot;
        Place();
    }

    /// <summary>Fills the parent up to a margin.</summary>
    public void Stretch(float margin = 0)
    {
        _anchorMin = Vector2.Zero;
        _anchorMax = Vector2.One;
        SetOffsets(new Vector2(margin), new Vector2(-margin));
    }

    /// <summary>Gives the rectangle this size, wherever its anchors are.</summary>
    public void SetSize(Vector2 size) => SizeDelta = size - ParentRect.Size * (_anchorMax - _anchorMin);

    /// <summary>Places the rectangle along one axis, measured from the parent's left or upper edge.</summary>
    public void SetInset(Axis axis, float start, float size)
    {
        var i = (int)axis;
        var fromLow = axis == Axis.Horizontal;
        _anchorMin[i] = _anchorMax[i] = fromLow ? 0 : 1;
        _sizeDelta[i] = size;
        _anchoredPosition[i] = fromLow ? start + size * _pivot[i] : -start - size * (1 - _pivot[i]);
        Place();
    }

    internal override void OnParentChanged()
    {
        Invalidate();
        Place();
        LayoutQueue.Add(this);
    }

    internal override void OnChildrenChanged()
    {
        LayoutQueue.Add(this);
        for (var i = 0; i < SceneObject.ComponentList.Count; i++)
        {
            if (SceneObject.ComponentList[i] is { IsRunning: true } component)
                (component as IChildrenObserver)?.OnChildrenChanged();
        }
    }

    internal override void OnActivityChanged()
    {
        // When an element is switched off, its parent has space to give to others.
        if (SceneObject.IsActive)
            LayoutQueue.Add(this);
        else if (SceneObject.Parent?.Transform is Rectangle parent)
            LayoutQueue.Add(parent);
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Place();
    }

    /// <summary>Updates size and position from the parent's.</summary>
    private void Place()
    {
        if (SceneObject == null)
            return;
        var parent = ParentRect;
        var low = parent.Min + parent.Size * _anchorMin;
        var high = parent.Min + parent.Size * _anchorMax;
        var position = low + (high - low) * _pivot + _anchoredPosition + _nudge;
        if (position.X != base.LocalPosition.X || position.Y != base.LocalPosition.Y)
            base.LocalPosition = new Vector3(position, base.LocalPosition.Z);

        var size = high - low + _sizeDelta;
        if (size == _size)
            return;
        _size = size;
        PlaceChildren();
        for (var i = 0; i < SceneObject.ComponentList.Count; i++)
            (SceneObject.ComponentList[i] as IResizeObserver)?.OnResized();
    }

    private void PlaceChildren()
    {
        for (var i = 0; i < SceneObject.ChildList.Count; i++)
            (SceneObject.ChildList[i].Transform as Rectangle)?.Place();
    }
}

/// <summary>A running component that is told when its object gains, loses or reorders children.</summary>
public interface IChildrenObserver
{
    void OnChildrenChanged();
}
