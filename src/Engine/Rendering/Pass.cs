namespace Pallmere.Engine.Rendering;

/// <summary>What a pass draws of a surface. Each pass is a variant of the material's shader.</summary>
internal enum Pass
{
    Color,
    /// <summary>Only the distance of the surface, for shadow maps.</summary>
    Depth,
    /// <summary>The surface, extended outwards.</summary>
    Outline,
    /// <summary>The first of a shader's passes over a whole picture. The others follow it.</summary>
    Screen,
    Screen1,
    Screen2,
    Screen3,
}
