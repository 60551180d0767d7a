namespace Pallmere.Engine.Rendering;

/// <summary>The slots by which the vertex shaders read each value.</summary>
internal static class VertexSlot
{
    public const uint Position = 0;
    public const uint Normal = 1;
    public const uint Color = 2;
    public const uint Uv = 3;

    /// <summary>A vertex's openness, sway, glow and dye.</summary>
    public const uint Traits = 4;
    public const uint Outward = 5;

    /// <summary>The first of four slots, which hold three rows of the object's matrix and its tint.</summary>
    public const uint Instance = 6;
}
