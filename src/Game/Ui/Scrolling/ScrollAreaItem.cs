/*
 * Scales itself by its place on the screen and sends pointer events with its index to listeners.
 * OnCreated finds the group and canvas above it, which the other methods use without null checks.
 * While enabled, the item is registered with the group, whose Update calls UpdateSize each time.
 * Drags go first to the group's scroll view and then to the listeners.
 */
namespace Pallmere.Game.Ui;

/// <summary>An item of a <see cref="ScrollAreaGroup"/>. It reports clicks and drags with its index; drags still move the view.</summary>
public sealed class ScrollAreaItem : Component, IClickHandler, IDragHandler
{
    private int _index = -1;
    private ScrollAreaGroup _scrollAreaGroup = null!;
    private UiCanvas _canvas = null!;

    public event Action<int>? OnBeginDragAction;
    public event Action<int>? OnDragAction;
    public event Action<int>? OnEndDragAction;
    public event Action<int>? OnItemSelected;

    public Rectangle RectTransform => (Rectangle)Transform;

    public void Init(int index) => _index = index;

    public void UpdateSize()
    {
        if (!_scrollAreaGroup.EnableScaling)
            return;
        var width = ScreenSpaceUtil.GetVirtualSpaceSize(_canvas).X;
        var x = ScreenSpaceUtil.RectTransformToVirtualCameraSpace(RectTransform, _canvas, Vector2.Zero).X;
        // The curve is read at the share of the screen width, with x counted from the centre. For
        // a width of 1000, x = 250 gives 0.75 and x = -600 is clamped to 0. A width of zero also
        // reads the curve at 0, which avoids a division by zero.
        Transform.LocalScale = new Vector3(_scrollAreaGroup.ScaleCurve.At(width > 0 ? Math.Clamp(x / width + 0.5f, 0, 1) : 0));
    }

    public void OnPointerClick(PointerData pointer) => OnItemSelected?.Invoke(_index);

    public void OnBeginDrag(PointerData pointer)
    {
        // Cleared before the view and the listeners get the pointer, so that a drag doesn't also
        // select the item.
        pointer.MayClick = false;
        _scrollAreaGroup.ScrollRect.OnBeginDrag(pointer);
        OnBeginDragAction?.Invoke(_index);
    }

    public void OnDrag(PointerData pointer)
    {
        _scrollAreaGroup.ScrollRect.OnDrag(pointer);
        OnDragAction?.Invoke(_index);
    }

    public void OnEndDrag(PointerData pointer)
    {
        _scrollAreaGroup.ScrollRect.OnEndDrag(pointer);
        OnEndDragAction?.Invoke(_index);
    }

    protected override void OnCreated()
    {
        _scrollAreaGroup = SceneObject.GetInParents<ScrollAreaGroup>()!;
        _canvas = SceneObject.GetInParents<UiCanvas>()!;
        TouchArea.Ensure(SceneObject);
    }

    protected override void OnEnabled()
    {
        _scrollAreaGroup.RegisterItem(this);
        UpdateSize();
    }

    protected override void OnDisabled() => _scrollAreaGroup.UnregisterItem(this);
}
