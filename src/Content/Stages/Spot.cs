namespace Pallmere.Content.Stages;

/// <summary>A place of a stage's land. Distances are in world units.</summary>
/// <param name="Cell">On the stage's map, or beyond its edges.</param>
/// <param name="View">From the map's middle as the camera sees it: x to the right, y away from it.</param>
/// <param name="FromWay">To the nearest cell that is walked on.</param>
/// <param name="Shore">To the map's nearest water, and below 0 in it.</param>
public readonly record struct Spot(Vector2 Cell, Vector2 View, float FromWay, float Shore)
{
    /// <summary>Soft noise from 0 to 1, in patches of about that size.</summary>
    public float Patches(float size, float seed = 0) => Noise.Perlin(View.X / size + 40 + seed, View.Y / size + 40);
}

/// <summary>Something that grows or lies off the ways.</summary>
/// <param name="Height">So that it can be kept from hiding a way behind it.</param>
/// <param name="Weight">How often it is chosen among those that fit.</param>
public sealed record Flora(string Name, Func<int, Sculptor> Model, float Height, float Weight = 1)
{
    public static Flora Of(ModelKit kit, float height, float weight = 1) => new(kit.Name, _ => kit.Shape(0), height, weight);

    public Flora In(StageLook look) => this with { Name = $"{Name}, {look.Name}", Model = seed => Model(seed).Recolor(look.Tint) };
}
