namespace Pallmere.Game.Ui;

public enum PointerDirection
{
    Hide = 0,
    Left = 1,
    Right = 2,
    Down = 3,
}

/// <summary>
/// An arrow that points at a reward in a scroll view. While the reward isn't visible, the arrow points towards it from the edge of the
/// view.
/// </summary>
public sealed class RewardPointerWidget : Component
{
    /// <summary>The distance from the edge of the view.</summary>
    public float PettingOffset = 100;
    [UiRef] public SceneObject PointerLeft = null!;
    [UiRef] public SceneObject PointerRight = null!;
    [UiRef] public SceneObject PointerDown = null!;
    [UiRef] public Button RewardPointerButton = null!;

    private Action? _onClickedAction;
    private Rectangle? _target;
    private ScrollView? _targetScrollRectParent;
    private PointerDirection _targetPointerDirection;
    private bool _isUsingOffset;

    private Rectangle Rectangle => (Rectangle)Transform;

    /// <param name="direction">The direction of the arrow while the target is visible.</param>
    /// <param name="target">The target. Null keeps the previous one; if there is none, the parent is used.</param>
    /// <param name="onClicked">Called when the arrow is clicked.</param>
    /// <param name="useOffset">Whether the arrow is beside the centre of the target instead of on it.</param>
    public void Show(PointerDirection direction, Rectangle? target = null, Action? onClicked = null, bool useOffset = false)
    {
        SceneObject.ActiveSelf = true;
        _isUsingOffset = useOffset;
        _onClickedAction = onClicked;
        _targetPointerDirection = direction;
        StopListening();
        _target = target ?? _target ?? (Rectangle)SceneObject.Parent!.Transform;
        _targetScrollRectParent = _target.SceneObject.GetInParents<ScrollView>();
        _targetScrollRectParent?.Scrolled.Add(Follow);
        SitOnTarget();
        Follow(default);
    }

    public void Hide()
    {
        if (_target?.SceneObject.IsAlive() == true)
            SitOnTarget();
        RewardPointerButton.SceneObject.ActiveSelf = false;
        StopListening();
        SceneObject.ActiveSelf = false;
    }

    protected override void OnCreated() => RewardPointerButton.Clicked.Add(() => _onClickedAction?.Invoke());

    protected override void OnDestroyed() => StopListening();

    private void StopListening() => _targetScrollRectParent?.Scrolled.Remove(Follow);

    private void Follow(Vector2 scrollPosition)
    {
        var isThere = _target!.SceneObject.ActiveSelf;
        RewardPointerButton.SceneObject.ActiveSelf = isThere;
        if (!isThere)
            Point(PointerDirection.Hide);
        else if (_targetScrollRectParent is { } view && !view.Shows(_target))
            PointFromEdge(view.Window);
        else
            SitOnTarget();
    }

    private void SitOnTarget()
    {
        if (SceneObject.Parent != _target!.SceneObject)
            SceneObject.SetParent(_target.SceneObject, keepWorldPlacement: false);
        var offset = !_isUsingOffset ? Vector2.Zero : _targetPointerDirection switch
        {
            PointerDirection.Left => Vector2.UnitX,
            PointerDirection.Right => -Vector2.UnitX,
            PointerDirection.Down => Vector2.UnitY,
            _ => Vector2.Zero,
        };
        Rectangle.LocalPosition = new Vector3(_target.Rect.Center + offset * Rectangle.Size, 0);
        Rectangle.LocalScale = Vector3.One;
        Point(_targetPointerDirection);
    }

    private void PointFromEdge(Rectangle window)
    {
        if (SceneObject.Parent != window.SceneObject)
            SceneObject.SetParent(window.SceneObject);
        var isRight = window.ToLocalPoint(_target!.Position).X > window.Rect.Center.X;
        var x = isRight ? window.Rect.Max.X - PettingOffset : window.Rect.Min.X + PettingOffset;
        Rectangle.LocalPosition = Rectangle.LocalPosition with { X = x };
        Rectangle.LocalScale = Vector3.One;
        Point(isRight ? PointerDirection.Right : PointerDirection.Left);
    }

    private void Point(PointerDirection direction)
    {
        PointerLeft.ActiveSelf = direction == PointerDirection.Left;
        PointerRight.ActiveSelf = direction == PointerDirection.Right;
        PointerDown.ActiveSelf = direction == PointerDirection.Down;
    }
}
