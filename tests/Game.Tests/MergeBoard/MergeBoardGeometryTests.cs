/*
 * Checks three calculations of the merge board's views: the outline in which a slot accepts a
 * drop, the fill of the weekly bar and the scroll position of the album.
 */
namespace Pallmere.Game.Tests;

public sealed class MergeBoardGeometryTests
{
    /// <summary>
    /// With a size of 90 and a margin of 50, a lone slot reaches 140: 135 hits and 145 misses. Next
    /// to a grown neighbour that side ends between 85 and 95, while the others stay wide. A
    /// diagonal neighbour takes away only the corner. Rows count downwards, so row 1 lies towards
    /// negative y.
    /// </summary>
    [Theory]
    [InlineData(5, 5, 135, 135, true)]
    [InlineData(5, 5, 145, 0, false)]
    [InlineData(1, 0, 95, 0, false)]
    [InlineData(1, 0, 85, 135, true)]
    [InlineData(0, 1, 0, -95, false)]
    [InlineData(0, 1, 0, 135, true)]
    [InlineData(1, 1, 100, -100, false)]
    [InlineData(1, 1, 120, -40, true)]
    [InlineData(1, -1, 100, 100, false)]
    [InlineData(1, -1, 40, 120, true)]
    public void A_drop_area_grows_but_not_into_a_grown_neighbour(int column, int row, float x, float y, bool isHit)
    {
        var area = new PolygonRaycastTarget();
        HashSet<BoardPosition> grown = [default, new(column, row)];
        area.Bounds.AddRange(MergeTwoBoardSlotView.GrownOutline(default, new Vector2(90), grown, margin: 50));

        Assert.Equal(isHit, area.IsHit(new Vector2(x, y)));
    }

    /// <summary>
    /// Each marker gets an equal part of the bar, whatever its points. With markers at 30 and 80,
    /// 55 points are half of the second part: 0.5 + 0.5 x 25 / 50 = 0.75.
    /// </summary>
    [Theory]
    [InlineData(15, 0, 0.25f)]
    [InlineData(30, 1, 0.5f)]
    [InlineData(55, 1, 0.75f)]
    [InlineData(79, 1, 0.99f)]
    [InlineData(80, 2, 1)]
    public void The_weekly_bar_runs_evenly_from_marker_to_marker(int points, int claimed, float fill) => Assert.Equal(
        fill, MergeTwoWeeklyChallengeView.GetFill(
            [new() { RequiredProgressPoints = 30 }, new() { RequiredProgressPoints = 80 }], points, claimed), 3);

    /// <summary>
    /// 1 is the top. A range of 1200 gives 1 - 300 / 1200 = 0.75, and a range of 200 would give
    /// -0.5 and is limited to 0. With no range or a negative one there is nothing to scroll, so the
    /// result is 1.
    /// </summary>
    [Theory]
    [InlineData(300, 0, 1)]
    [InlineData(300, -50, 1)]
    [InlineData(300, 1200, 0.75f)]
    [InlineData(300, 200, 0)]
    public void The_album_scrolls_no_further_than_it_can(float rowTop, float range, float target) =>
        Assert.Equal(target, MergeTwoCollectionsScreenView.ScrollTarget(rowTop, range));
}
