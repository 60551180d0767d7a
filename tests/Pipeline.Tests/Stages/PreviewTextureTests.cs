/*
 * Compares whole pixel arrays, so it fixes the colours that PreviewTextureGeneration gives to cell
 * values and group numbers, and their order.
 */
namespace Pallmere.Pipeline.Tests;

public sealed class PreviewTextureTests
{
    private static readonly Color32 Black = new(0, 0, 0), White = new(255, 255, 255), Magenta = new(255, 0, 255);

    /// <summary>
    /// Three by two asks for six pixels, so the seventh cell, 9, gets none.
    /// </summary>
    [Fact]
    public void Cells_are_grey_by_their_value() => Assert.Equal(
        [Black, new(50, 50, 50), new(200, 200, 200), White, White, Magenta],
        PreviewTextureGeneration.CreateCellGridTexture([0, 1, 2, 3, 4, 255, 9], 3, 2));

    [Fact]
    public void A_group_has_one_colour_which_the_seed_decides()
    {
        int[] grid = [0, -1, -2, -3, 2, 1, 2, 1];
        var pixels = PreviewTextureGeneration.CreateUnveilGroupTexture(grid, 4, 2, seed: 7);

        // Groups 2 and 1 alternate in the last row, so pixel 4 must equal 6 and 5 must equal 7,
        // whatever colours the seed picks.
        Assert.Equal([Black, new(255, 0, 0), Magenta, Black, pixels[6], pixels[7], pixels[4], pixels[5]], pixels);
        Assert.NotEqual(pixels[4], pixels[5]);
        Assert.Equal(pixels, PreviewTextureGeneration.CreateUnveilGroupTexture(grid, 4, 2, seed: 7));
    }
}
