namespace Pallmere.Engine.Canvas;

/// <summary>Converts between window pixels and the space of an element.</summary>
public static class CanvasSpace
{
    /// <summary>The point of the element, in its own space, that lies under a window pixel.</summary>
    public static Vector2 ToElement(this Rectangle element, Vector2 pixel)
    {
        var canvas = element.SceneObject.GetInParents<UiCanvas>();
        return ToElement(canvas == null ? element.ToWorld : element.ToWorld * canvas.ToPixels, pixel);
    }

    /// <summary>The window pixel at which a canvas shows a point of the world.</summary>
    public static Vector2 ToPixel(this UiCanvas? canvas, Vector3 world)
    {
        var place = Vector4.Transform(new Vector4(world, 1), canvas?.ToPixels ?? Matrix4x4.Identity);
        return new Vector2(place.X, place.Y) / place.W;
    }

    /// <summary>Solves for the point of the plane z = 0 that the matrix takes to the pixel.</summary>
    internal static Vector2 ToElement(in Matrix4x4 toPixel, Vector2 pixel)
    {
        var a = toPixel.M11 - pixel.X * toPixel.M14;
        var b = toPixel.M21 - pixel.X * toPixel.M24;
        var c = toPixel.M12 - pixel.Y * toPixel.M14;
        var d = toPixel.M22 - pixel.Y * toPixel.M24;
        var x = pixel.X * toPixel.M44 - toPixel.M41;
        var y = pixel.Y * toPixel.M44 - toPixel.M42;
        var determinant = a * d - b * c;
        return determinant == 0
            ? new Vector2(float.NaN)
            : new Vector2(x * d - b * y, a * y - x * c) / determinant;
    }
}
