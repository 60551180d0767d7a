namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>
/// Shows a part of content that is larger than the view. The content follows the finger, glides on, and springs back at its ends. It is
/// anchored to the upper left corner of the view.
/// </summary>
public class ScrollView : Component, IDragHandler, IScrollHandler, ILateUpdate
{
    private const float WheelStep = 160;
    private const float SlowestSpeed = 8;
    private const float ShortestThumb = 0.15f;

    private Vector2 _grip;
    private Vector2 _start;
    private Vector2 _last;
    private Vector2 _glide;

    public required Rectangle Content { get; set; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Whether the content glides on after the finger is lifted.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>How far a wheel step moves the content; 0 ignores the wheel.</summary>
    public float WheelSensitivity { get; set; } = 1;

    /// <summary>A bar that shows which part of a column is visible. It is hidden when everything is.</summary>
    public Rectangle? Thumb { get; set; }

    /// <summary>The speed in canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Raised with <see cref="NormalizedPosition"/> whenever the content has moved.</summary>
    public Signal<Vector2> Scrolled { get; } = new();

    public Rectangle Rectangle => (Rectangle)Transform;

    /// <summary>The element through which the content is seen: the content's parent.</summary>
    public Rectangle Window => (Rectangle)Content.SceneObject.Parent!.Transform;

    /// <summary>The position from 0 to 1: x from the left end to the right, y from the bottom to the top.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var offset = Offset;
            var range = Range;
            return new Vector2(range.X > 0 ? offset.X / range.X : 0, range.Y > 0 ? 1 - offset.Y / range.Y : 1);
        }
        set => Offset = new Vector2(value.X, 1 - value.Y) * Range;
    }

    /// <summary>How far the content is moved left and up.</summary>
    public Vector2 Offset
    {
        get
        {
            var view = Window.Rect;
            var content = ContentRect;
            return new Vector2(view.X - content.X, content.Max.Y - view.Max.Y);
        }
        set
        {
            var way = value - Offset;
            Content.AnchoredPosition += new Vector2(Horizontal ? -way.X : 0, Vertical ? way.Y : 0);
        }
    }

    /// <summary>The largest offset.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, ContentRect.Size - Window.Size);

    public bool IsDragged { get; private set; }

    /// <summary>Whether the view is still moving after a wheel step.</summary>
    protected bool IsTurnedByWheel => _glide != Vector2.Zero;

    private Rect ContentRect
    {
        get
        {
            var place = Content.LocalPosition;
            var scale = Content.LocalScale;
            var rect = Content.Rect;
            return new Rect(place.X + rect.X * scale.X, place.Y + rect.Y * scale.Y, rect.Width * scale.X, rect.Height * scale.Y);
        }
    }

    public void StopMovement()
    {
        Velocity = Vector2.Zero;
        _glide = Vector2.Zero;
        Tween.KillAll(this);
    }

    /// <summary>Changes the offset without counting it as a movement: a drag or glide simply continues from there.</summary>
    public void Shift(Vector2 way)
    {
        Offset += way;
        _start += way;
        _last += way;
    }

    /// <summary>Whether some of the element lies in the window or touches its edge.</summary>
    public bool Shows(Rectangle element)
    {
        var low = InWindow(element.Rect.Min);
        var high = InWindow(element.Rect.Max);
        return Rect.FromCorners(Vector2.Min(low, high), Vector2.Max(low, high)).Grow(0.01f).Overlaps(Window.Rect);

        Vector2 InWindow(Vector2 point) => Window.ToLocalPoint(element.ToWorldPoint(new Vector3(point, 0))).AsVector2();
    }

    /// <summary>Brings an element of the content into the middle of the view, as far as the ends allow.</summary>
    public void ScrollTo(Rectangle element, float seconds = 0)
    {
        StopMovement();
        var center = Window.ToLocalPoint(element.ToWorldPoint(new Vector3(element.Rect.Center, 0)));
        var way = new Vector2(center.X, -center.Y) - new Vector2(Window.Rect.Center.X, -Window.Rect.Center.Y);
        var goal = Vector2.Clamp(Offset + way, Vector2.Zero, Range);
        Tween.Value(() => Offset, goal, seconds, value => Offset = value).With(Eases.InOutQuad).For(this).Play();
    }

    public virtual void OnDragPossible(PointerData pointer) => StopMovement();

    public virtual void OnBeginDrag(PointerData pointer)
    {
        if (HandOver(pointer))
            return;
        IsDragged = true;
        _grip = Window.ToElement(pointer.PressPosition);
        _start = Offset;
    }

    public virtual void OnDrag(PointerData pointer)
    {
        if (!IsDragged)
            return;
        var way = _grip - Window.ToElement(pointer.Position);
        var goal = _start + new Vector2(way.X, -way.Y);
        var inside = Vector2.Clamp(goal, Vector2.Zero, Range);
        Offset = inside + Resist(goal - inside);
    }

    public virtual void OnEndDrag(PointerData pointer) => IsDragged = false;

    public virtual void OnScroll(PointerData pointer)
    {
        Velocity = Vector2.Zero;
        var steps = pointer.Scroll * WheelStep * WheelSensitivity;
        // Most mice only have a vertical wheel, so it also scrolls a row sideways.
        _glide += Vertical ? new Vector2(steps.X, -steps.Y) : new Vector2(steps.X - steps.Y, 0);
    }

    public virtual void LateUpdate()
    {
        var seconds = Time.Delta;
        if (seconds <= 0)
            return;
        if (IsDragged)
            Velocity = Vector2.Lerp(Velocity, (Offset - _last) / seconds, 0.5f);
        else
            Move(seconds);

        var offset = Offset;
        if (offset != _last)
            Scrolled.Raise(NormalizedPosition);
        _last = offset;
        ShowThumb();
    }

    protected override void OnDisabled()
    {
        IsDragged = false;
        StopMovement();
    }

    /// <summary>Passes a drag on to the view around this one, if this view doesn't scroll in the drag's direction.</summary>
    private bool HandOver(PointerData pointer)
    {
        var way = pointer.Position - pointer.PressPosition;
        var isSideways = MathF.Abs(way.X) > MathF.Abs(way.Y);
        if ((isSideways ? Horizontal : Vertical) || Dispatch.FindHandler<IDragHandler>(SceneObject.Parent) == null)
            return false;
        Dispatch.HandDragUp(SceneObject, pointer);
        return true;
    }

    private void Move(float seconds)
    {
        var offset = Offset;
        var inside = Vector2.Clamp(offset, Vector2.Zero, Range);
        if (Vector2.DistanceSquared(offset, inside) > 0.25f)
        {
            // Content beyond its end springs back quickly, but not in one jump.
            Offset = Vector2.Lerp(offset, inside, 1 - MathF.Exp(-14 * seconds));
            Velocity = Vector2.Zero;
            _glide = Vector2.Zero;
            return;
        }

        if (_glide != Vector2.Zero)
        {
            var step = _glide.LengthSquared() < 1 ? _glide : _glide * (1 - MathF.Exp(-16 * seconds));
            _glide -= step;
            Offset = Vector2.Clamp(offset + step, Vector2.Zero, Range);
        }
        else if (Velocity != Vector2.Zero)
        {
            Velocity = HasInertia && Velocity.Length() > SlowestSpeed ? Velocity * MathF.Exp(-2.5f * seconds) : Vector2.Zero;
            Offset = offset + Velocity * seconds;
        }
    }

    /// <summary>Content follows the finger less and less the further it is beyond its end.</summary>
    private Vector2 Resist(Vector2 beyond)
    {
        var size = Vector2.Max(Vector2.One, Window.Size);
        return beyond / (Vector2.One + Vector2.Abs(beyond) / size * 2) * 0.55f;
    }

    private void ShowThumb()
    {
        if (Thumb == null)
            return;
        var range = Range.Y;
        if (Thumb.SceneObject.ActiveSelf != range > 1)
            Thumb.SceneObject.ActiveSelf = range > 1;
        if (range <= 1)
            return;
        var view = Window.Size.Y;
        var whole = range + Window.Size.Y;
        // The thumb stays large enough to be seen beside a thousand rows.
        var length = Math.Max(view / whole, ShortestThumb);
        var top = 1 - Math.Clamp(Offset.Y / range, 0, 1) * (1 - length);
        Thumb.AnchorMax = new Vector2(1, top);
        Thumb.AnchorMin = new Vector2(1, top - length);
    }
}
