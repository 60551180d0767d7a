/*
 * Builds matrices for row vectors, with the camera looking along +Z.
 */
namespace Pallmere.Engine.Rendering;

/// <summary>Projections from a left-handed camera to OpenGL's clip space, whose depth runs from -1 to 1.</summary>
internal static class Projections
{
    public static Matrix4x4 Create(Camera camera)
    {
        // A height of zero counts as one pixel, which avoids a division by zero.
        var aspect = camera.PixelSize.X / Math.Max(camera.PixelSize.Y, 1);
        return camera.OrthographicSize > 0
            ? Orthographic(camera.OrthographicSize, aspect, camera.Near, camera.Far)
            : Perspective(camera.FieldOfView, aspect, camera.Near, camera.Far);
    }

    public static Matrix4x4 Perspective(float degrees, float aspect, float near, float far)
    {
        var scale = 1 / MathF.Tan(float.DegreesToRadians(degrees) / 2);
        // The 1 in the third row copies the distance into w, by which the card divides. With near
        // 1 and far 3, depth is (2z - 3) / z: -1 at 1, and 1 at 3.
        return new Matrix4x4(
            scale / aspect, 0, 0, 0,
            0, scale, 0, 0,
            0, 0, (far + near) / (far - near), 1,
            0, 0, -2 * far * near / (far - near), 0);
    }

    /// <summary>
    /// The size is half the visible height: a point that far up lands at 1.
    /// </summary>
    public static Matrix4x4 Orthographic(float size, float aspect, float near, float far) => new(
        1 / (size * aspect), 0, 0, 0,
        0, 1 / size, 0, 0,
        0, 0, 2 / (far - near), 0,
        0, 0, -(far + near) / (far - near), 1);
}
