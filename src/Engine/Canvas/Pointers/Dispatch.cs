namespace Pallmere.Engine.Canvas.Pointers;

/// <summary>Brings events to the components that handle them.</summary>
public static class Dispatch
{
    /// <summary>The nearest element, from this one up, with a running component of the kind.</summary>
    public static SceneObject? FindHandler<T>(SceneObject? start) where T : class
    {
        for (var current = start; current != null; current = current.Parent)
        {
            if (Handles<T>(current))
                return current;
        }

        return null;
    }

    public static bool Handles<T>(SceneObject subject) where T : class
    {
        var components = subject.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is T && components[i].IsRunning)
                return true;
        }

        return false;
    }

    /// <summary>For a handler that only watches: the press, and its release, go to whom they would without it.</summary>
    public static void HandPressUp(SceneObject watcher, PointerData pointer)
    {
        pointer.Pressed = FindHandler<IPressHandler>(watcher.Parent);
        Send<IPressHandler, PointerData>(pointer.Pressed, pointer, static (handler, data) => handler.OnPointerDown(data));
    }

    /// <summary>For a handler that doesn't want the drag that begins: it goes to the nearest one around, or to nobody.</summary>
    public static void HandDragUp(SceneObject refuser, PointerData pointer)
    {
        pointer.Dragged = FindHandler<IDragHandler>(refuser.Parent);
        Send<IDragHandler, PointerData>(pointer.Dragged, pointer, static (handler, data) => handler.OnBeginDrag(data));
    }

    /// <summary>To all components of the kind on the element. Nothing happens when it is gone or switched off.</summary>
    public static void Send<T, TData>(SceneObject? target, TData data, Action<T, TData> call) where T : class
    {
        if (!target.IsAlive() || !target.IsActive)
            return;
        var components = target.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is T handler && components[i].IsRunning)
                Guard.Call((handler, data, call), static call => call.call(call.handler, call.data));
        }
    }
}
