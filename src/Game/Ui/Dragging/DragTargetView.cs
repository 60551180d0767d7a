/*
 * Turns pointer events into events about the dragged element: the three handlers go through Tell,
 * which looks up the DraggableView on the dragged object.
 */
namespace Pallmere.Game.Ui;

/// <summary>Raises events when draggable elements enter it, leave it or are dropped on it.</summary>
[ForElement("Box", "Stack", "Row", "Column", "Icon", "Image")]
public sealed class DragTargetView : Component, IDropHandler, IHoverHandler
{
    public event Action<DraggableView>? OnDraggableDrop;
    public event Action<DraggableView>? OnDraggableEnter;
    public event Action<DraggableView>? OnDraggableExit;

    public void OnDrop(PointerData pointer) => Tell(OnDraggableDrop, pointer);

    public void OnPointerEnter(PointerData pointer) => Tell(OnDraggableEnter, pointer);

    public void OnPointerExit(PointerData pointer) => Tell(OnDraggableExit, pointer);

    protected override void OnCreated() => TouchArea.Ensure(SceneObject);

    private static void Tell(Action<DraggableView>? listeners, PointerData pointer)
    {
        // Nothing is raised if the pointer drags nothing or an object without a DraggableView, so
        // plain hovering stays silent.
        if (pointer.Dragged?.Get<DraggableView>() is { } view)
            listeners?.Invoke(view);
    }
}
