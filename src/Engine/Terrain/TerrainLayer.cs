namespace Pallmere.Engine.Terrain;

/// <summary>One kind of ground, whose colour varies between two shades.</summary>
public sealed class TerrainLayer
{
    public required string Name { get; init; }

    public required Color Color { get; init; }

    public required Color Shade { get; init; }

    /// <summary>The distance between two patches of shade, in world units.</summary>
    public float PatchSize { get; init; } = 9;

    /// <summary>How many small specks the ground has: 0 is even, 1 is full of them.</summary>
    public float Grain { get; init; } = 0.3f;
}
