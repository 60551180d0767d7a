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
}
