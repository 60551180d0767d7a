/*
 * Turns pointer input on a screen element into hub messages: a click names the entity found in the
 * parents, and a drag is passed on as down, move and up events. Without AllowMapScrolling nothing
 * is forwarded, and a click counts even during a drag.
 */
namespace Pallmere.Game.World;

/// <summary>
/// An element of a screen that represents an entity. Clicking it clicks the entity, and dragging it moves the world behind it.
/// </summary>
public sealed class EntityClickedEventDispatcher : Component, IPressHandler, IClickHandler, IDragHandler
{
    /// <summary>
    /// Suppresses a click only while it is true, so the click must arrive before OnEndDrag clears
    /// it.
    /// </summary>
    private bool _dragging;

    [Install] public IMessageHubService MessageHub = null!;

    public bool AllowMapScrolling = true;

    public void OnPointerDown(PointerData pointer) => _dragging = false;

    public void OnPointerUp(PointerData pointer) { }

    public void OnBeginDrag(PointerData pointer)
    {
        _dragging = true;
        // The start of the drag stands in for the press, because OnPointerDown forwards nothing.
        Forward(PointerEvent.EventType.Down, pointer);
    }

    public void OnDrag(PointerData pointer) => Forward(PointerEvent.EventType.Move, pointer);

    public void OnEndDrag(PointerData pointer)
    {
        _dragging = false;
        Forward(PointerEvent.EventType.Up, pointer);
    }

    public void OnPointerClick(PointerData pointer)
    {
        if (!(_dragging && AllowMapScrolling))
            MessageHub.Publish(new EntityClickedEvent(SceneObject.GetInParents<IEntityId>()!.EntityId));
    }

    private void Forward(PointerEvent.EventType type, PointerData pointer)
    {
        if (AllowMapScrolling)
            MessageHub.Publish(new PlayerControlsHudView.ForwardPointerEvent(type, pointer));
    }
}
