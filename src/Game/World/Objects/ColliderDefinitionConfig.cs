namespace Pallmere.Game.World;

public sealed class ColliderDefinitionConfig : ConfiguredAsset
{
    /// <summary>The colour in the preview of click colliders.</summary>
    public Color Color { get; init; } = new(1, 0, 0);

    public ColliderDefinition[] ColliderDefinitions { get; init; } = [];
}
