namespace Pallmere.Engine.Canvas.Pointers;

/// <summary>Brings events to the components that handle them.</summary>
public static class Dispatch
{
    /// <summary>Returns the nearest element, from this one upwards, that has a running component of the type.</summary>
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

    /// <summary>Passes a press and its release on, as if the watcher weren't there. For handlers that only watch.</summary>
    public static void HandPressUp(SceneObject watcher, PointerData pointer)
    {
        pointer.Pressed = FindHandler<IPressHandler>(watcher.Parent);
        Send<IPressHandler, PointerData>(pointer.Pressed, pointer, static (handler, data) => handler.OnPointerDown(data));
    }

    /// <summary>Passes a beginning drag on to the nearest handler around this one. For handlers that don't want it.</summary>
    public static void HandDragUp(SceneObject refuser, PointerData pointer)
    {
        pointer.Dragged = FindHandler<IDragHandler>(refuser.Parent);
        Send<IDragHandler, PointerData>(pointer.Dragged, pointer, static (handler, data) => handler.OnBeginDrag(data));
    }

    /// <summary>Calls all components of the type on the element, unless the element is destroyed or switched off.</summary>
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
