namespace Pallmere.Shared.Weather;

/// <summary>Tells which part of the ground the terrain's colour map covers, beginning at the object's position.</summary>
public sealed class TerrainColorProjector : Component
{
    /// <summary>The size in world units along x and z.</summary>
    public Vector2 Size
    {
        get;
        set => field = Vector2.Max(value, Vector2.Zero);
    }
}
