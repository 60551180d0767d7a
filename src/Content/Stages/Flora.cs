namespace Pallmere.Content.Stages;

/// <summary>A plant or stone beside the paths.</summary>
/// <param name="Height">The height, which is used to keep it from hiding a path behind it.</param>
/// <param name="Weight">The probability of being chosen, relative to the others that fit.</param>
public sealed record Flora(string Name, Func<int, Sculptor> Model, float Height, float Weight = 1)
{
    public static Flora Of(ModelKit kit, float height, float weight = 1) => new(kit.Name, _ => kit.Shape(0), height, weight);

    public Flora In(StageLook look) => this with { Name = $"{Name}, {look.Name}", Model = seed => Model(seed).Recolor(look.Tint) };
}
