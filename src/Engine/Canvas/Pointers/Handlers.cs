namespace Pallmere.Engine.Canvas.Pointers;

// Components with these interfaces are told what pointers do on their element. An event that an element doesn't handle goes to
// the nearest one above it that does.

public interface IPressHandler
{
    void OnPointerDown(PointerData pointer);

    void OnPointerUp(PointerData pointer);
}

public interface IClickHandler
{
    void OnPointerClick(PointerData pointer);
}

/// <summary>An element that shows other things which can be clicked, such as the world.</summary>
public interface ITargetFinder
{
    /// <summary>Returns the thing that a click at the pixel of the window would hit, or null if it would hit only the element.</summary>
    SceneObject? FindTarget(Vector2 pixel);
}

/// <summary>Is told when a pointer enters or leaves the element. So is every element above it.</summary>
public interface IHoverHandler
{
    void OnPointerEnter(PointerData pointer);

    void OnPointerExit(PointerData pointer);
}

public interface IDragHandler
{
    /// <summary>Called when the pointer is pressed and a drag may follow.</summary>
    void OnDragPossible(PointerData pointer) { }

    void OnBeginDrag(PointerData pointer) { }

    void OnDrag(PointerData pointer);

    void OnEndDrag(PointerData pointer) { }
}

/// <summary>Is told when something that was dragged is released on the element.</summary>
public interface IDropHandler
{
    void OnDrop(PointerData pointer);
}

public interface IScrollHandler
{
    void OnScroll(PointerData pointer);
}

/// <summary>Is told of keys and typed text while its element is selected.</summary>
public interface IKeyHandler
{
    void OnSelected() { }

    void OnDeselected() { }

    void OnKey(in InputEvent input);
}
