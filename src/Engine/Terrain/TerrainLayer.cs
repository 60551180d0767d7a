namespace Pallmere.Engine.Terrain;

/// <summary>One kind of ground. Its colour wanders between two shades.</summary>
public sealed class TerrainLayer
{
    public required string Name { get; init; }

    public required Color Color { get; init; }

    public required Color Shade { get; init; }

    /// <summary>World units from one patch of shade to the next.</summary>
    public float PatchSize { get; init; } = 9;

    /// <summary>0 for even ground, 1 for ground full of small specks.</summary>
    public float Grain { get; init; } = 0.3f;
}
