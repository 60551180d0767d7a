using SkiaSharp;

namespace Pallmere.Content.Tests;

public sealed class StagePreviewTests
{
    [Theory, InlineData("HazelGap"), InlineData("RiftTheme_Wood")]
    public void A_stage_is_drawn_as_grey_cells_beside_coloured_areas(string name)
    {
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "pictures")).FullName, $"plan-{name}.png");
        Assert.Equal(0, StagePreview.Draw(name, file, seed: 3));

        using var picture = SKBitmap.Decode(file);
        var halves = picture.Pixels.Index().ToLookup(pixel => pixel.Index % picture.Width < picture.Width / 2, pixel => pixel.Item);
        Assert.Equal(
            [new SKColor(50, 50, 50), new SKColor(200, 200, 200)], halves[true].Except([SKColors.Black]).OrderBy(grey => grey.Red));
        Assert.InRange(halves[false].Distinct().Count(), 5, 1000);
    }
}
