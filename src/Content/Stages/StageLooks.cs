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

public static class StageLooks
{
    public static StageLook Larkfield { get; } = new("Larkfield", Grass, Color.Lerp(Grass, Leaf, 0.4f), Palette.Path, Leaf, Stone);

    public static StageLook HazelGap { get; } =
        new("Hazel Gap", Color.Lerp(Grass, Leaf, 0.4f), Fern, Color.Lerp(Palette.Path, Timber, 0.3f),
            Color.Lerp(Leaf, Sprout, 0.35f), Color.Lerp(Stone, Fern, 0.15f));

    public static StageLook Chalkstep { get; } =
        new("Chalkstep", Color.Lerp(Sand, Meadow, 0.2f), Color.Lerp(Meadow, Moss, 0.25f), Palette.Path,
            Color.Lerp(Moss, Stone, 0.35f), Chalk);

    public static StageLook ReedlightFen { get; } =
        new("Reedlight Fen", Color.Lerp(Moss, Grass, 0.4f), Color.Lerp(Pine, Moss, 0.4f), Color.Lerp(Timber, Sand, 0.5f),
            Color.Lerp(Pine, Teal, 0.5f),
            Color.Lerp(Slate, Lavender, 0.3f));

    public static StageLook BellwetherTop { get; } =
        new("Bellwether Top", Snow, Ice, Color.Lerp(Sand, Ice, 0.35f), Color.Lerp(Pine, Deep, 0.15f), Color.Lerp(Slate, Ice, 0.35f))
        {
            IsSnowy = true,
        };

    /// <summary>
    /// The looks of obstacles by the theme in the design. Obstacles must be clearly different from the scenery around them.
    /// </summary>
    public static IEnumerable<(AssetVariation Theme, StageLook Look)> Themes =>
    [
        (AssetVariation.Forest, HazelGap),
        (AssetVariation.Desert, Chalkstep with { Name = "Flint", Rock = Color.Lerp(Stone, Slate, 0.22f) }),
        (AssetVariation.Sea, ReedlightFen with { Name = "Sedge", Foliage = Color.Lerp(Sprout, Wheat, 0.45f) }),
        (AssetVariation.Snowy, BellwetherTop with { Name = "Rime", Foliage = Color.Lerp(Leaf, Moss, 0.5f) }),
    ];

    /// <summary>Creates a round piece of the stage with some of its obstacles, in order to compare its colours.</summary>
    public static Sculptor Sample(StageLook look)
    {
        ModelKit[] kits =
        [
            ObstacleModels.PineLarge, ObstacleModels.TreeMedium, ObstacleModels.StoneMedium, ObstacleModels.GrassSmall,
            ObstacleModels.BushMedium,
            ObstacleModels.StoneLarge,
        ];
        return Islet.Of(look, land => land.Around(default, kits.Length, (s, i) => s.Put(kits[i].Shape(0), new(0, 0, 1.9f))))
            .Paint(look.Way).Post(default, 0.9f, 0.85f, 0.01f);
    }
}
