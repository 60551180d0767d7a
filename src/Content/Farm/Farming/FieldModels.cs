namespace Pallmere.Content.Farm;

using static Palette;

/// <summary>
/// The look of a crop on a plot: the model of its plant in each step up to <see cref="Crops.RipeStep"/>, and the number of plants in a row.
/// </summary>
public sealed record CropLook(string Name, Func<int, Sculptor> Plant, int PerLine, float Scale = 1)
{
    /// <summary>Returns the mesh of one plant. Its material must show both sides.</summary>
    public Mesh MeshAt(int step) => SharedMeshes.Get($"Crop {Name} {step}", () => Plant(step));
}

public static class FieldModels
{
    /// <summary>The height of the earth on which plants stand.</summary>
    public const float SoilHeight = 0.12f;

    /// <summary>The side of the square that contains the plants.</summary>
    public const float PlantedWidth = 1.7f;

    private const int Rows = 3;
    private const int Clods = 7;

    public static CropLook Wheat { get; } = new(nameof(Wheat), Crops.Wheat, 4);

    public static CropLook Peas { get; } = new(nameof(Peas), Crops.Peas, 3);

    public static CropLook Corn { get; } = new(nameof(Corn), Crops.Corn, 3);

    public static CropLook Sugarcane { get; } = new(nameof(Sugarcane), Crops.Sugarcane, 3);

    public static CropLook Tomatoes { get; } = new(nameof(Tomatoes), Crops.Tomato, 2, 1.4f);

    public static CropLook Pumpkin { get; } = new(nameof(Pumpkin), Crops.Pumpkin, 2, 1.5f);

    public static ModelKit FarmPlot { get; } = ModelKit.Of(4, 4, static () => new Sculptor()
        // The earth around the plot makes it look like a part of the ground and not like a rug on the grass.
        .Paint(Color.Lerp(Soil, Moss, 0.3f))
        .Polygon(new(-1.15f, 0.012f, -1.15f), new(-1.15f, 0.012f, 1.15f), new(1.15f, 0.012f, 1.15f), new(1.15f, 0.012f, -1.15f))
        .Paint(Furrow).Block(default, new(2, 0.05f, 2), top: 0.99f)
        // Each row consists of separate clods, because an unbroken row would look like a plank.
        .Times(Rows * Clods, static (s, i) => s.Paint(Furrow, Color.Lerp(Furrow, Soil, 0.6f + i * 5 % 7 * 0.06f)).At(
            new((i / Rows + 0.3f + i * 2 % 3 * 0.2f) * (1.94f / Clods) - 0.97f, 0.03f, (i % Rows - 1) * 0.62f + (i * 3 % 5 - 2) * 0.02f),
            new(i * 7 % 5 * 4 - 8, i * 50, i * 3 % 5 * 4 - 8),
            clod => clod.Post(new(0, -0.03f, 0), 0.26f, 0, 0.12f + i * 2 % 5 * 0.015f, 5))));

    /// <summary>
    /// A plot in a greenhouse. The glass is low at the sides and high at the roof, so that the crop is visible whichever way the greenhouse
    /// is turned.
    /// </summary>
    public static ModelKit GreenHouse { get; } = ModelKit.Built(6, 6, static () => FarmPlot.Shape(0)
        .Around(default, 4, static (s, _) => s.Paint(Brick, Tile).Block(new(0.07f, 0, 1.25f), new(2.5f, 0.28f, 0.14f))
            .Paint(Daisy).Block(new(1.25f, 0, 1.25f), new(0.1f, 1.7f, 0.1f)).Box(new(0, 1.7f, 1.25f), new(2.6f, 0.08f, 0.08f))
            .Rod(new(-1.25f, 0.62f, 1.26f), new(1.25f, 0.62f, 1.26f), 0.025f)
            .Glow(0.25f).Paint(Shallows, Ice)
            .Sheet(new(-1.2f, 0.28f, 1.26f), new(-1.2f, 0.62f, 1.26f), new(1.2f, 0.62f, 1.26f), new(1.2f, 0.28f, 1.26f)).Glow(0))
        .Paint(Daisy).Times(4, static (s, i) => s.At(new(i * 0.833f - 1.25f, 0, 0), static rib => rib
            .Rope(0.05f, new(0, 1.7f, -1.25f), new(0, 2.6f, 0), new(0, 1.7f, 1.25f))))
        .Rod(new(-1.4f, 2.62f, 0), new(1.4f, 2.62f, 0), 0.06f)
        .Paint(Gold).Twice(static s => s.Ball(new(1.3f, 2.76f, 0), 0.09f)).Glow(0.25f).Paint(Shallows, Ice)
        .Times(2, static (s, i) => s.Facing(default, i * 180, static roof => roof
            .Sheet(new(-1.25f, 2.1f, -0.7f), new(-1.25f, 2.6f, 0), new(1.25f, 2.6f, 0), new(1.25f, 2.1f, -0.7f))))
        .Glow(0));

    /// <summary>Returns a whole plot with its crop as one model, for pictures and scenery.</summary>
    public static Sculptor Planted(CropLook crop, [Samples(0, 1, 2, 3)] int step) =>
        FarmPlot.Shape(0).Times(crop.PerLine * crop.PerLine, (s, i) =>
    {
        var spot = (new Vector2(i % crop.PerLine, i / crop.PerLine) + new Vector2(0.5f)) / crop.PerLine - new Vector2(0.5f);
        s.Put(crop.Plant(step), new(spot.X * PlantedWidth, SoilHeight, spot.Y * PlantedWidth), i * 77, crop.Scale);
    });
}
