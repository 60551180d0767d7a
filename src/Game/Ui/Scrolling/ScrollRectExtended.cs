namespace Pallmere.Game.Ui;

/// <summary>A sideways scroll view that moves one of its children to its centre whenever the player releases it.</summary>
public sealed class ScrollRectExtended : ScrollView, IClickHandler
{
    /// <summary>Whether a drag ends at the nearest child, and not always at the next one in its direction.</summary>
    public bool AllowSnapBack;

    /// <summary>The distance from the centre, in canvas units, that is near enough.</summary>
    public int PixelSnapThreshold = 5;

    /// <summary>The speed for each unit of distance.</summary>
    public float SnapSpeed = 2;

    /// <summary>Above this speed, the view glides freely.</summary>
    public int SnapVelocityThreshold = 100;

    private Rectangle? _focusElement;
    private Rectangle? _closestBeforeWheel;
    private bool _snap;
    private bool _dragInProgress;
    private bool _scrollInProgress;
    private float _dragDirection;

    /// <summary>Raised for clicks that aren't part of a drag or a wheel step.</summary>
    public Signal OnPointerClickHandler { get; } = new();

    /// <summary>Moves the item to the centre at once, as far as the ends allow.</summary>
    public void CenterItem(Rectangle item)
    {
        LayoutQueue.RebuildNow(SceneObject.GetInParents<UiCanvas>()?.Rectangle ?? Rectangle);
        ScrollTo(item);
    }

    public void SnapToItem(Rectangle item)
    {
        _snap = true;
        _focusElement = item;
    }

    public void ResetCache()
    {
        _snap = false;
        _focusElement = null;
    }

    public void OnPointerClick(PointerData pointer)
    {
        if (!_dragInProgress && !_scrollInProgress)
            OnPointerClickHandler.Raise();
    }

    public override void OnBeginDrag(PointerData pointer)
    {
        ResetCache();
        base.OnBeginDrag(pointer);
        _dragInProgress = IsDragged;
    }

    public override void OnEndDrag(PointerData pointer)
    {
        base.OnEndDrag(pointer);
        _snap = true;
        _dragDirection = pointer.Position.X - pointer.PressPosition.X;
        _dragInProgress = false;
    }

    public override void OnScroll(PointerData pointer)
    {
        base.OnScroll(pointer);
        if (!_scrollInProgress)
            _closestBeforeWheel = GetClosestElement();
        _scrollInProgress = true;
        _dragDirection = pointer.Scroll.Y - pointer.Scroll.X;
        _snap = false;
    }

    public override void LateUpdate()
    {
        base.LateUpdate();
        if (_scrollInProgress && !IsTurnedByWheel)
            EndWheel();
        if (_snap && Velocity.Length() <= SnapVelocityThreshold)
            Glide();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ResetCache();
        _dragInProgress = false;
        _scrollInProgress = false;
    }

    /// <summary>Ends the movement of the wheel. A step may be less than half a child, but must still lead to the next one.</summary>
    private void EndWheel()
    {
        var closest = GetClosestElement();
        _scrollInProgress = false;
        _snap = true;
        _focusElement = closest == _closestBeforeWheel ? GetNextElement() : closest;
    }

    private void Glide()
    {
        if (_focusElement?.SceneObject is not { IsActive: true })
            _focusElement = AllowSnapBack ? GetClosestElement() : GetNextElement();
        if (_focusElement == null)
            return;
        // The first and last children may not be able to reach the centre.
        var way = Math.Clamp(Offset.X + FromMiddle(_focusElement), 0, Range.X) - Offset.X;
        Velocity = new Vector2(SnapSpeed * way, 0);
        if (MathF.Abs(way) < PixelSnapThreshold)
            ResetCache();
    }

    private float FromMiddle(Rectangle child) =>
        Window.ToLocalPoint(child.ToWorldPoint(new Vector3(child.Rect.Center, 0))).X - Window.Rect.Center.X;

    private IEnumerable<Rectangle> GetChildren() =>
        Content.SceneObject.Children.Where(static child => child.IsActive).Select(static child => child.Transform).OfType<Rectangle>();

    private Rectangle? GetClosestElement() => GetChildren().MinBy(child => MathF.Abs(FromMiddle(child)));

    private Rectangle? GetNextElement() =>
        GetChildren().Where(child => FromMiddle(child) <= 0 == _dragDirection >= 0).MinBy(child => MathF.Abs(FromMiddle(child)))
        ?? (_dragDirection > 0 ? GetChildren().FirstOrDefault() : GetChildren().LastOrDefault());
}
