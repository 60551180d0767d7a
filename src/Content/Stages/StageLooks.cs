namespace Pallmere.Content.Stages;

using static Palette;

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
