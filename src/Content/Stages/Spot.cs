namespace Pallmere.Content.Stages;

/// <summary>A spot on the land of a stage. Distances are in world units.</summary>
/// <param name="Cell">The position on the stage's map or outside it, in cells.</param>
/// <param name="View">The position relative to the map's middle as the camera sees it: x to the right and y away from it.</param>
/// <param name="FromWay">The distance to the nearest cell on which characters can walk.</param>
/// <param name="Shore">The distance to the nearest water of the map. It is negative in the water.</param>
public readonly record struct Spot(Vector2 Cell, Vector2 View, float FromWay, float Shore)
{
    /// <summary>Returns smooth noise from 0 to 1, in patches of about the given size.</summary>
    public float Patches(float size, float seed = 0) => Noise.Perlin(View.X / size + 40 + seed, View.Y / size + 40);
}
