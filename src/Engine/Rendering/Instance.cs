using System.Runtime.InteropServices;

namespace Pallmere.Engine.Rendering;

/// <summary>The data of one drawn object that the vertex shaders read.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly struct Instance(in Matrix4x4 m, Color tint)
{
    public readonly Vector4 RowX = new(m.M11, m.M21, m.M31, m.M41);
    public readonly Vector4 RowY = new(m.M12, m.M22, m.M32, m.M42);
    public readonly Vector4 RowZ = new(m.M13, m.M23, m.M33, m.M43);
    public readonly Vector4 Tint = tint;
}
