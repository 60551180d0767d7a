namespace Pallmere.Content.Stages;

using static Palette;

/// <summary>Defines the look of a stage: the colours of its ground and of the obstacles that all stages share.</summary>
public sealed record StageLook(string Name, Color Ground, Color GroundShade, Color Way, Color Foliage, Color Rock)
{
    public bool IsSnowy { get; init; }

    /// <summary>The layers of the ground: open ground, its patches, the paths, and bare rock or shore.</summary>
    public TerrainLayer[] Layers =>
    [
        new() { Name = "Ground", Color = Ground, Shade = Color.Lerp(Ground, GroundShade, 0.6f), PatchSize = 8, Grain = 0.24f },
        new() { Name = "Patches", Color = GroundShade, Shade = Color.Lerp(GroundShade, Ground, 0.4f), PatchSize = 5 },
        new() { Name = "Path", Color = Way, Shade = Color.Lerp(Way, Soil, 0.2f), PatchSize = 3, Grain = 0.28f },
        new() { Name = "Rock", Color = Rock, Shade = Color.Lerp(Rock, Granite, 0.4f), PatchSize = 4 },
    ];

    public ModelKit Dress(ModelKit kit) => kit.Recolored(Name, Tint);

    /// <summary>
    /// Changes greens to the foliage of this stage and greys to its rock, without changing their brightness. Other colours stay the same.
    /// </summary>
    public Color Tint(Color color, Vector3 facing)
    {
        var snow = IsSnowy ? (facing.Y - 0.56f) * 7 : 0;
        var spread = Math.Max(color.R, Math.Max(color.G, color.B)) - Math.Min(color.R, Math.Min(color.G, color.B));
        var tinted = spread < 0.1f ? Shaded(Rock, color.G / Stone.G)
            : color.G > color.R && color.G > color.B ? Color.Lerp(color, Shaded(Foliage, color.G / Leaf.G), 0.85f)
            : color;
        return Color.Lerp(tinted, Snow, snow);

        static Color Shaded(Color color, float lightness) => color * new Color(lightness, lightness, lightness);
    }
}
