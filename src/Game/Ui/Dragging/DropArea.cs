/*
 * Translates pointer events over AreaGraphic into events for listeners. Entering and dropping go
 * through Tell, which hands over the dragged object's first component of the type given to
 * SetDraggableType; leaving is reported without that check. Until SetDraggableType is called, only
 * OnItemDraggedOut can be raised.
 */
namespace Pallmere.Game.Ui;

/// <summary>Accepts dragged elements that have a certain component.</summary>
[ForElement("Box", "Stack", "Row", "Column", "Icon", "Image")]
[Spare]
public sealed class DropArea : Component, IDropHandler, IHoverHandler
{
    private Type? _draggableType;

    public event Action<Component>? OnItemDraggedIn;
    public event Action<Component>? OnItemDropped;

    /// <summary>Raised when a pointer leaves the area, even if it carries nothing.</summary>
    public event Action? OnItemDraggedOut;

    public Graphic AreaGraphic => field ??= TouchArea.Ensure(SceneObject);

    public void SetDraggableType<T>() => _draggableType = typeof(T);

    public void EnableDrop(bool value) => AreaGraphic.RaycastTarget = value;

    public void OnDrop(PointerData pointer) => Tell(OnItemDropped, pointer);

    public void OnPointerEnter(PointerData pointer) => Tell(OnItemDraggedIn, pointer);

    public void OnPointerExit(PointerData pointer) => OnItemDraggedOut?.Invoke();

    protected override void OnCreated() => _ = AreaGraphic;

    private void Tell(Action<Component>? listeners, PointerData pointer)
    {
        // IsInstanceOfType also accepts subclasses and, for an interface, its implementers.
        // Without a match, no listener is called.
        if (_draggableType != null && pointer.Dragged?.Components.FirstOrDefault(_draggableType.IsInstanceOfType) is { } dragged)
            listeners?.Invoke(dragged);
    }
}
