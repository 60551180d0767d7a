namespace Pallmere.Game.Ui;

/// <summary>
/// Converts between the world and the spaces of screens. Device space is in pixels from the lower left corner, virtual space is the same in
/// canvas units, and virtual camera space is in canvas units from the centre of the screen.
/// </summary>
public static class ScreenSpaceUtil
{
    public static Vector2 GetDeviceSpaceSize() => Window.Size;

    public static Rect GetDeviceSpaceRect() => new(Vector2.Zero, GetDeviceSpaceSize());

    public static Vector2 GetVirtualSpaceSize(UiCanvas canvas) => GetDeviceSpaceSize() / canvas.ScaleFactor;

    public static Rect GetVirtualSpaceRect(UiCanvas canvas) => new(Vector2.Zero, GetVirtualSpaceSize(canvas));

    public static Vector2 GetVirtualCameraSpaceSize(UiCanvas canvas) => GetVirtualSpaceSize(canvas);

    public static Rect GetVirtualCameraSpaceRect(UiCanvas canvas) =>
        new(-GetVirtualCameraSpaceSize(canvas) / 2, GetVirtualCameraSpaceSize(canvas));

    /// <summary>Moves the centre of something aside until all of its width is in the window, with a narrow margin.</summary>
    public static Vector2 KeepInWindow(Vector2 virtualCameraSpace, float width, UiCanvas canvas)
    {
        const float Margin = 24;
        var room = Math.Max(0, (GetVirtualSpaceSize(canvas).X - width) / 2 - Margin);
        return virtualCameraSpace with { X = Math.Clamp(virtualCameraSpace.X, -room, room) };
    }

    public static Vector2 DeviceSpaceToVirtualSpace(Vector2 deviceSpacePosition, UiCanvas canvas) =>
        deviceSpacePosition / canvas.ScaleFactor;

    public static Vector2 VirtualSpaceToDeviceSpace(Vector2 virtualSpacePosition, UiCanvas canvas) =>
        virtualSpacePosition * canvas.ScaleFactor;

    public static Vector2 DeviceSpaceToVirtualCameraSpace(Vector2 deviceSpacePosition, UiCanvas canvas) =>
        VirtualToVirtualCameraSpace(DeviceSpaceToVirtualSpace(deviceSpacePosition, canvas), canvas);

    public static Vector2 VirtualToVirtualCameraSpace(Vector2 virtualSpace, UiCanvas canvas) =>
        virtualSpace - GetVirtualSpaceSize(canvas) / 2;

    public static Vector2 VirtualCameraToVirtualSpace(Vector2 virtualCameraSpace, UiCanvas canvas) =>
        virtualCameraSpace + GetVirtualSpaceSize(canvas) / 2;

    /// <summary>The picture of the camera may have fewer pixels than the screen.</summary>
    public static Vector2 WorldToDeviceSpace(Vector3 worldPosition, Camera worldRenderCamera)
    {
        var pixel = worldRenderCamera.ToScreen(worldPosition);
        return new Vector2(pixel.X, pixel.Y) * GetDeviceSpaceSize() / worldRenderCamera.PixelSize;
    }

    public static Vector2 WorldToVirtualSpace(Vector3 worldPosition, Camera worldRenderCamera, UiCanvas canvas) =>
        DeviceSpaceToVirtualSpace(WorldToDeviceSpace(worldPosition, worldRenderCamera), canvas);

    public static Vector2 WorldToVirtualCameraSpace(Vector3 worldPosition, Camera worldRenderCamera, UiCanvas canvas) =>
        DeviceSpaceToVirtualCameraSpace(WorldToDeviceSpace(worldPosition, worldRenderCamera), canvas);

    /// <summary>Returns the point below the position on the screen, on the plane through the camera that faces its view.</summary>
    public static Vector3 DeviceToWorldSpace(Vector2 devicePosition, Camera worldRenderCamera)
    {
        var ray = DeviceToWorldRay(devicePosition, worldRenderCamera);
        var depth = Vector3.Dot(ray.Origin - worldRenderCamera.Transform.Position, worldRenderCamera.Transform.Forward);
        return ray.Origin - ray.Direction * (depth / Vector3.Dot(ray.Direction, worldRenderCamera.Transform.Forward));
    }

    public static Ray DeviceToWorldRay(Vector2 devicePosition, Camera worldRenderCamera) =>
        worldRenderCamera.ToRay(devicePosition * worldRenderCamera.PixelSize / GetDeviceSpaceSize());

    /// <summary>Returns the centre of a rectangle whose units are those of the canvas.</summary>
    public static Vector2 RectTransformToVirtualCameraSpace(Rectangle rectTransform, UiCanvas canvas, Vector2 virtualSpaceOffset) =>
        virtualSpaceOffset + DeviceSpaceToVirtualCameraSpace(canvas.ToPixel(rectTransform.Position), canvas) + rectTransform.Rect.Center;

    /// <summary>Returns the rectangle. Its size is only correct for canvases in front of a camera and without an offset.</summary>
    public static Rect RectTransformToVirtualCameraSpaceRect(Rectangle rectTransform, UiCanvas canvas, Vector2 virtualSpaceOffset)
    {
        var bounds = GetRectTransformBounds(rectTransform);
        return new Rect(ToVirtualCameraSpace(bounds.Min), ToVirtualCameraSpace(bounds.Size));

        Vector2 ToVirtualCameraSpace(Vector3 point) => DeviceSpaceToVirtualCameraSpace(canvas.ToPixel(point), canvas) + virtualSpaceOffset;
    }

    public static Bounds GetRectTransformBounds(Rectangle transform)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        transform.GetWorldCorners(corners);
        return Bounds.Around(corners);
    }

    public static Rect GetVirtualCameraSpaceBoundsOfWorldObject(SceneObject worldObject, Camera worldRenderCamera, UiCanvas canvas)
    {
        var bounds = GetRendererBounds(worldObject);
        var min = new Vector2(float.PositiveInfinity);
        var max = new Vector2(float.NegativeInfinity);
        for (var i = 0; i < 8; i++)
        {
            var side = new Vector3((i & 1) * 2 - 1, (i >> 1 & 1) * 2 - 1, (i >> 2) * 2 - 1);
            var corner = WorldToVirtualCameraSpace(bounds.Center + bounds.Extents * side, worldRenderCamera, canvas);
            min = Vector2.Min(min, corner);
            max = Vector2.Max(max, corner);
        }

        return Rect.FromCorners(min, max);
    }

    /// <summary>Returns the box around an object. An object without anything visible counts as a box of two units.</summary>
    private static Bounds GetRendererBounds(SceneObject worldObject)
    {
        Bounds? bounds = null;
        foreach (var renderer in worldObject.GetAllInChildren<Renderer>())
            bounds = bounds?.Include(renderer.Bounds) ?? renderer.Bounds;
        return bounds is { } found && found.Size.LengthSquared() >= 1e-10f ? found : new Bounds(worldObject.Transform.Position, new Vector3(2));
    }
}
