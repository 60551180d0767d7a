namespace Pallmere.Game.Ui;

/// <summary>Raises events for drags on its element, for things that the player turns or takes out.</summary>
[ForElement("Box", "Stack", "Model", "Image", "Button")]
public sealed class DragDetector : Component, IDragHandler
{
    public Action<PointerData>? OnDragAction { get; set; }

    public Action<PointerData>? OnBeginDragAction { get; set; }

    public void OnBeginDrag(PointerData pointer) => OnBeginDragAction?.Invoke(pointer);

    public void OnDrag(PointerData pointer) => OnDragAction?.Invoke(pointer);

    protected override void OnCreated() => TouchArea.Ensure(SceneObject);
}
