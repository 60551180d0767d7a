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

    /// <summary>How strongly the wind moves the corner.</summary>
    public byte Sway;

    /// <summary>How brightly the corner glows by itself.</summary>
    public byte Glow;

    /// <summary>The number, from 1 to 4, of the material's dye that multiplies the colour; 0 for none.</summary>
    public byte Dye;

    /// <summary>The outward direction, packed, that all corners in this place share. Outlines extend along it.</summary>
    public uint Outward = PackDirection(normal);

    /// <summary>Gives all corners in the same place one outward direction: the mean of their normals.</summary>
    public static void ShareOutward(Span<Vertex> vertices)
    {
        var sums = new Dictionary<Vector3, Vector3>();
        foreach (ref readonly var vertex in vertices)
            sums[Place(vertex)] = sums.GetValueOrDefault(Place(vertex)) + vertex.Normal;
        foreach (ref var vertex in vertices)
            vertex.Outward = PackDirection(sums[Place(vertex)].Normalized());
    }

    // Corners in the same place may differ in their last digits, because they were computed in different ways.
    private static Vector3 Place(in Vertex vertex) => Vector3.Round(vertex.Position * 1000);

    private static uint PackDirection(Vector3 direction) => Byte(direction.X) | Byte(direction.Y) << 8 | Byte(direction.Z) << 16;

    private static uint Byte(float value) => (byte)(sbyte)MathF.Round(Math.Clamp(value, -1, 1) * 127);
}
