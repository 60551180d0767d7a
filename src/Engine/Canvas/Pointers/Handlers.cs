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

/// <summary>Told to all elements from the touched one up.</summary>
public interface IHoverHandler
{
    void OnPointerEnter(PointerData pointer);

    void OnPointerExit(PointerData pointer);
}

public interface IDragHandler
{
    /// <summary>The pointer is down; it may become a drag.</summary>
    void OnDragPossible(PointerData pointer) { }

    void OnBeginDrag(PointerData pointer) { }

    void OnDrag(PointerData pointer);

    void OnEndDrag(PointerData pointer) { }
}

/// <summary>Something that was dragged has been let go here.</summary>
public interface IDropHandler
{
    void OnDrop(PointerData pointer);
}

public interface IScrollHandler
{
    void OnScroll(PointerData pointer);
}

/// <summary>The element has the keyboard.</summary>
public interface IKeyHandler
{
    void OnSelected() { }

    void OnDeselected() { }

    void OnKey(in InputEvent input);
}
