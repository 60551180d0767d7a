/*
 * Passes each drag phase and wheel step on to its events with the same PointerData object, and
 * does nothing where no one listens. ScrollRectSnap finds or adds this component on its view to
 * follow the player's input.
 */
namespace Pallmere.Game.Ui;

/// <summary>Raises events for drags and wheel steps on its scroll view.</summary>
[ForElement("Scroll", "List")]
public sealed class ScrollRectEventsPublisher : Component, IDragHandler, IScrollHandler
{
    public event Action<PointerData>? OnBeginDragEvent;
    public event Action<PointerData>? OnDragEvent;
    public event Action<PointerData>? OnEndDragEvent;
    public event Action<PointerData>? OnWheelEvent;

    public void OnBeginDrag(PointerData pointer) => OnBeginDragEvent?.Invoke(pointer);

    public void OnDrag(PointerData pointer) => OnDragEvent?.Invoke(pointer);

    public void OnEndDrag(PointerData pointer) => OnEndDragEvent?.Invoke(pointer);

    public void OnScroll(PointerData pointer) => OnWheelEvent?.Invoke(pointer);
}
