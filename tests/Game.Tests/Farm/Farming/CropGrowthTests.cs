/*
 * Checks two pure calculations behind a farm plot: which growth stage a crop shows and how long to
 * wait before looking again, and where its plants stand.
 */
namespace Pallmere.Game.Tests;

public class CropGrowthTests
{
    /// <summary>
    /// Four meshes over 100 seconds give stages of 25 seconds. At 72 the stage is 2, which ends at
    /// 75, and the wait of 3.3 lands just past that. A negative age counts as 0, an age past the
    /// end keeps the last mesh, and no meshes or no duration give stage 0 and no wait.
    /// </summary>
    [Theory]
    [InlineData(0, 100, 4, 0, 25.5f)]
    [InlineData(25.5, 100, 4, 1, 25.5f)]
    [InlineData(72, 100, 4, 2, 3.3f)]
    [InlineData(500, 100, 4, 3, 25.5f)]
    [InlineData(-5, 30, 3, 0, 10.5f)]
    [InlineData(10, 30, 3, 1, 10.5f)]
    [InlineData(50, 100, 0, 0, 0)]
    [InlineData(50, 0, 4, 0, 0)]
    public void A_crop_shows_the_stage_of_its_age_and_looks_again_just_after_the_next_begins(
        double elapsed, int duration, int meshes, int stage, float wait)
    {
        var found = FarmPlotUpdateCropStateChart.CalculateGrowingState(
            TimeSpan.FromSeconds(elapsed), TimeSpan.FromSeconds(duration), meshes);
        Assert.Equal(stage, found.Stage);
        Assert.Equal(wait, found.Wait, 0.001f);
    }

    [Fact]
    public void Plants_stand_in_rows_within_the_margin_and_the_same_way_each_time()
    {
        var even = FarmPlotCropRenderView.LayOut(Crop(perLine: 2, variation: 0), plotWidth: 10, yaw: 0, seed: 1);
        // The order is part of the check: x runs first, then z. The comparison with the varied
        // layout below pairs plants by index and relies on it.
        Assert.Equal([new(-1, 0, -1), new(1, 0, -1), new(-1, 0, 1), new Vector3(1, 0, 1)], even.Select(static place => place.Translation));

        var wild = FarmPlotCropRenderView.LayOut(Crop(perLine: 2, variation: 1), 10, 0, seed: 1);
        Assert.Equal(wild, FarmPlotCropRenderView.LayOut(Crop(perLine: 2, variation: 1), 10, 0, seed: 1));
        // The lower bound proves that each plant has moved, and the upper one, just above the
        // square root of 2, allows a shift of 1 along both x and z.
        Assert.All(wild.Zip(even),
            static pair => Assert.InRange(Vector3.Distance(pair.First.Translation, pair.Second.Translation), 0.01f, 1.42f));
        Assert.Empty(FarmPlotCropRenderView.LayOut(Crop(perLine: 0, variation: 0), 10, 0, seed: 1));
    }

    /// <summary>
    /// The mesh and the material may be null because these tests only compute places and draw
    /// nothing.
    /// </summary>
    private static FarmPlotCropSettings Crop(int perLine, float variation) => new()
    {
        PlantType = Key.Wheat, FullGrownMesh = null!, GrowingMeshes = [], CropsMaterial = null!,
        CropsPerLine = perLine, CropMargin = 0.5f, CropPositionVariation = variation,
    };
}
