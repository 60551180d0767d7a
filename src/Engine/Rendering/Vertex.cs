using System.Runtime.InteropServices;

namespace Pallmere.Engine.Rendering;

/// <summary>A corner as the shaders read it. <see cref="Color"/> is four bytes, see <see cref="Maths.Color.ToBytes"/>.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, Vector3 normal, uint color, Vector2 uv = default)
{
    public Vector3 Position = position;
    public Vector3 Normal = normal;
    public uint Color = color;
    public Vector2 Uv = uv;

    /// <summary>How much of the sky the corner sees: 255 in the open, 0 in the deepest nook.</summary>
    public byte Openness = 255;

    /// <summary>How far the wind moves the corner.</summary>
    public byte Sway;

    /// <summary>Light of its own.</summary>
    public byte Glow;

    /// <summary>Which of a material's four dyes multiplies the colour, from 1; 0 for none.</summary>
    public byte Dye;

    /// <summary>The way outwards that all corners in this place share, packed; outlines grow along it.</summary>
    public uint Outward = PackDirection(normal);

    /// <summary>Gives all corners in one place the same way outwards: the mean of their normals.</summary>
    public static void ShareOutward(Span<Vertex> vertices)
    {
        var sums = new Dictionary<Vector3, Vector3>();
        foreach (ref readonly var vertex in vertices)
            sums[Place(vertex)] = sums.GetValueOrDefault(Place(vertex)) + vertex.Normal;
        foreach (ref var vertex in vertices)
            vertex.Outward = PackDirection(sums[Place(vertex)].Normalized());
    }

    // Corners that were reckoned by different ways differ in their last digits.
    private static Vector3 Place(in Vertex vertex) => Vector3.Round(vertex.Position * 1000);

    private static uint PackDirection(Vector3 direction) => Byte(direction.X) | Byte(direction.Y) << 8 | Byte(direction.Z) << 16;

    private static uint Byte(float value) => (byte)(sbyte)MathF.Round(Math.Clamp(value, -1, 1) * 127);
}
