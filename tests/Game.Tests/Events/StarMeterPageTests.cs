/*
 * Checks which page of milestones the star meter shows and how full it is.
 */
namespace Pallmere.Game.Tests;

public sealed class StarMeterPageTests
{
    private static readonly MilestoneTrack Track = new(Steps(5, 10), Steps(4, 8, 12));

    /// <summary>
    /// With 30 stars, the first page takes 10 and one repeating page 12, so the next begins at 22
    /// and (30 - 22) / 12 = 2/3 is filled. If prize 4 still waits, the meter stays on the page that
    /// begins at 10 and shows it full.
    /// </summary>
    [Theory]
    [InlineData(0, null, 0, 0, 0f)]
    [InlineData(7, null, 0, 0, 0.7f)]
    [InlineData(10, null, 2, 10, 0f)]
    [InlineData(30, null, 5, 22, 2 / 3f)]
    [InlineData(30, 1, 0, 0, 1f)]
    [InlineData(30, 4, 2, 10, 1f)]
    [InlineData(28, 5, 5, 22, 0.5f)]
    public void The_meter_stays_on_the_page_of_the_oldest_prize_that_waits(int stars, int? waiting, int first, int baseStars, float fill)
    {
        var page = StarMeterPage.Of(Track, stars, waiting);

        Assert.Equal((first, baseStars), (page.FirstNumber, page.BaseStars));
        Assert.Equal(fill, page.GetFill(stars), 0.001f);
    }

    [Fact]
    public void Without_repeating_prizes_the_last_page_stays_full() =>
        Assert.Equal(1, StarMeterPage.Of(new(Steps(5, 10), []), stars: 30, oldestUnclaimed: null).GetFill(30));

    private static List<ZoneMilestoneEntryConfig> Steps(params int[] stars) =>
        [.. stars.Select(static required => new ZoneMilestoneEntryConfig { ProgressRequirement = required })];
}
