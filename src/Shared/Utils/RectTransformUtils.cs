namespace Pallmere.Shared.Utils;

public static class RectTransformUtils
{
    /// <summary>The place in the world to which the content must be moved so that the target stands at the window's place.</summary>
    public static Vector3 GetTargetContentPositionX(Rectangle scrollWindow, Rectangle contentPanel, Rectangle target) =>
        contentPanel.Position + Vector3.UnitX * (scrollWindow.Position.X - target.Position.X);

    /// <summary>The element's box in the space of the target.</summary>
    public static Bounds TransformBoundsTo(this Rectangle? source, Transform target) =>
        source != null && source.SceneObject.IsAlive() ? Around(source, target.ToLocalPoint) : default;

    /// <summary>Whether any part of the element is visible. Touching the edge is enough.</summary>
    public static bool IsVisibleOnScrollRect(this Rectangle element, ScrollView scroll, Camera camera) =>
        Touches(Around(element, camera.ToScreen), Around(scroll.Window, camera.ToScreen));

    /// <inheritdoc cref="IsVisibleOnScrollRect"/>
    public static bool IsVisibleForCamera(this Rectangle element, Camera camera) =>
        Touches(Around(element, camera.ToScreen), Bounds.FromMinMax(Vector3.Zero, new Vector3(camera.PixelSize, 0)));

    public static void CenterItemHorizontally(this ScrollView scroll, Rectangle item)
    {
        LayoutQueue.RebuildNow(scroll.Rectangle);
        scroll.Content.LocalPosition += Vector3.UnitX * (scroll.Window.Rect.Center.X - item.TransformBoundsTo(scroll.Window).Center.X);
    }

    private static bool Touches(Bounds one, Bounds other) =>
        one.Max.X >= other.Min.X && one.Max.Y >= other.Min.Y && one.Min.X <= other.Max.X && one.Min.Y <= other.Max.Y;

    private static Bounds Around(Rectangle element, Func<Vector3, Vector3> convert)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        element.GetWorldCorners(corners);
        foreach (ref var corner in corners)
            corner = convert(corner);
        return Bounds.Around(corners);
    }
}
