/*
 * Describes the beds of the farm as data, each with its plant, grid, middle and spacing.
 * `HalfSize` follows from the grid, so another row or a wider spacing also enlarges the bed's
 * area.
 */
namespace Pallmere.Content.World;

/// <summary>A planted bed of the home farm: its crop in rows, and the spot of its middle.</summary>
public sealed record Plot(string Crop, Func<int, Sculptor> Plant, int Rows, int Columns, float X, float Y, float Spacing = 0.56f)
{
    public static readonly Plot[] All =
    [
        new("Wheat", Crops.Wheat, 8, 11, 12.5f, -2.5f),
        new("Corn", Crops.Corn, 7, 7, 20.5f, 1.8f),
        new("Pumpkins", Crops.Pumpkin, 4, 6, 14.5f, -10.5f, 0.8f),
        new("Cabbages", Crops.Cabbage, 5, 6, 21.5f, -6.5f),
        new("Sunflowers", Crops.Sunflower, 2, 8, 14.8f, 6.3f, 0.7f),
        new("Carrots", Crops.Carrot, 4, 5, -15, -9),
        new("Tomatoes", Crops.Tomato, 3, 6, -5.5f, -13.5f, 0.7f),
        new("Garden lavender", static _ => Plants.Lavender(1, 16), 6, 14, -13, -17.5f, 0.58f),
    ];

    public Vector2 Middle => new(X, Y);

    /// <summary>
    /// Includes a margin of 0.3 on every side. The wheat has 11 columns and 8 rows at 0.56, which
    /// gives 3.38 × 2.54.
    /// </summary>
    public Vector2 HalfSize => new Vector2(Columns, Rows) * Spacing / 2 + new Vector2(0.3f);
}
