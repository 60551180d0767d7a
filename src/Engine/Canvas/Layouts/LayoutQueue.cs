namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>Collects elements whose layout is out of date, until the frame's layout step.</summary>
public static class LayoutQueue
{
    // A limit, so that layouts that keep changing each other can't hold up the frame.
    private const int PassesPerFrame = 8;

    private static HashSet<Rectangle> _waiting = [];
    private static HashSet<Rectangle> _running = [];

    /// <summary>Call this when the element's content has another size or its place in a layout has changed.</summary>
    public static void Add(Rectangle element)
    {
        if (LayoutPass.IsRunning || !element.SceneObject.IsActive)
            return;
        if (FindRoot(element) is { } root)
            _waiting.Add(root);
    }

    /// <summary>Gives the element and all below it their final places before it returns. The element may be inactive.</summary>
    public static void RebuildNow(Rectangle element)
    {
        _waiting.Remove(element);
        LayoutPass.Run(element);
    }

    internal static void Run()
    {
        for (var pass = 0; _waiting.Count > 0 && pass < PassesPerFrame; pass++)
        {
            (_waiting, _running) = (_running, _waiting);
            foreach (var root in _running)
            {
                if (!root.SceneObject.IsDestroyed && root.SceneObject.IsActive)
                    LayoutPass.Run(root);
            }

            _running.Clear();
        }
    }

    internal static void Clear() => _waiting.Clear();

    /// <summary>The highest element of the unbroken chain of layouts around this one.</summary>
    private static Rectangle? FindRoot(Rectangle element)
    {
        var root = IsController(element) ? element : null;
        for (var above = Parent(element); above != null && IsController(above); above = Parent(above))
            root = above;
        return root;
    }

    private static Rectangle? Parent(Rectangle element) => element.SceneObject.Parent?.Transform as Rectangle;

    private static bool IsController(Rectangle element)
    {
        var components = element.SceneObject.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is ILayoutController)
                return true;
        }

        return false;
    }
}
