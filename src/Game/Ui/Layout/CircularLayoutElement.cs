/*
 * Turns drags on a child of the arc into one of two actions. At first each movement turns the arc;
 * once the pointer enters the layout's drag zone, the element is detached and follows the pointer
 * until it is released or disabled. The layout's callbacks report the start, the movement and the
 * end of this free drag.
 */
namespace Pallmere.Game.Ui;

/// <summary>A child of a <see cref="CircularLayout"/>. It can be dragged while its tab can be pressed.</summary>
public sealed class CircularLayoutElement : Component, IDragHandler
{
    private const float DegreesPerPixel = 0.1f;

    [UiRef(Own = true)] public ToggleView ToggleView = null!;

    [UiRef(Optional = true)] private readonly SceneObject[] _hideWhenDragged = [];
    [UiRef(Own = true)] private readonly CanvasGroup _canvasGroup = null!;
    private float _scaleWhenDragged = 1.5f;
    private Vector3 _offsetWhenDragged = new(100, 100, 0);
    private Vector2 _position;
    private CircularLayout? _layout;
    private bool _inFreeDrag;

    /// <summary>
    /// Kept after the first lookup, because a detached element may no longer have the layout among
    /// its parents.
    /// </summary>
    private CircularLayout Layout => _layout ??= SceneObject.GetInParents<CircularLayout>()!;

    public void SetFadeOut(float visibility)
    {
        Transform.LocalScale = new Vector3(visibility, visibility, 1);
        _canvasGroup.Alpha = visibility;
    }

    public void OnBeginDrag(PointerData pointer)
    {
        _position = pointer.Position;
        pointer.MayClick = false;
    }

    public void OnDrag(PointerData pointer)
    {
        if (!ToggleView.Toggle.Interactable)
            return;
        if (_inFreeDrag)
        {
            Layout.DragDelegateCb?.Invoke(this, pointer.Position);
            SetPosition(pointer.Position);
        }
        else if (Layout.IsInDragZone(pointer.Position))
        {
            StartFreeDragMode(pointer.Position);
        }
        else
        {
            // Only the part along the layout's right axis counts: 50 pixels that way lower the
            // angle by 5 degrees. Storing the position afterwards makes the next step relative to
            // this one.
            Layout.AddToAngle((pointer.Position - _position) * DegreesPerPixel);
            _position = pointer.Position;
        }
    }

    public void OnEndDrag(PointerData pointer)
    {
        // Free dragging doesn't update this field, so the end callback needs the release position
        // from here.
        _position = pointer.Position;
        FinishFreeDragIfNecessary(isCancelled: false);
    }

    public void StartFreeDragMode(Vector2 screenPoint)
    {
        // Comes first because it changes the parent, on which SetPosition depends, and resets the
        // scale to 1, which would undo the enlargement below.
        Layout.StartDragElement(this);
        Layout.AngleLocked = true;
        _inFreeDrag = true;
        Transform.LocalScale = new Vector3(_scaleWhenDragged);
        SetPosition(screenPoint);
        foreach (var hidden in _hideWhenDragged)
            hidden.ActiveSelf = false;
        Layout.BeginDragDelegateCb?.Invoke(this, screenPoint);
    }

    public void SetPosition(Vector2 screenPoint) =>
        Transform.LocalPosition = new Vector3(((Rectangle)SceneObject.Parent!.Transform).ToElement(screenPoint), 0) + _offsetWhenDragged;

    public void FinishFreeDragIfNecessary(bool isCancelled)
    {
        if (!_inFreeDrag)
            return;
        // Cleared before the callback and the destruction, so that if either disables the element,
        // OnDisabled doesn't report a second, cancelled end.
        _inFreeDrag = false;
        Layout.EndDragDelegateCb?.Invoke(this, _position, isCancelled);
        Layout.AngleLocked = false;
        SceneObject.Destroy();
    }

    protected override void OnEnabled() => SetParentDirty();

    protected override void OnDisabled()
    {
        FinishFreeDragIfNecessary(isCancelled: true);
        SetParentDirty();
    }

    private void SetParentDirty() => SceneObject.Parent?.Get<CircularLayout>()?.SetDirty();
}
