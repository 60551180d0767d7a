/*
 * Checks the geometry behind walking: curved way points, circle radius, line crossings and the
 * first steps of a path. The tests call static helpers with points on the ground, where Y is
 * height, and compare the results with values that can be worked out by hand.
 */
namespace Pallmere.Game.Tests;

public sealed class PathShapeTests : AgentStage
{
    [Fact]
    public void A_curve_passes_through_the_corners_and_sets_off_the_way_the_walker_faces()
    {
        var curve = new List<Vector3>();
        BezierCurveUtil.CalculateCurvedWayPoints(curve, 0, 0.2f, 1, [default, new(4, 0, 0), new(4, 0, 4)], -Vector3.UnitZ);
        // Steps of 0.2 make five points for each of the two legs, plus the start: 11 points, with
        // the corner at 5 and the end at 10.
        Assert.Equal((11, new Vector3(4, 0, 0), new Vector3(4, 0, 4)), (curve.Count, curve[5], curve[10]));
        Assert.True(curve[1].Z < 0 && curve[6].X > 4);
    }

    [Theory]
    [InlineData(0, 5, 5)]
    [InlineData(0, 0, float.MaxValue)]
    public void Three_points_have_a_circle_unless_they_lie_in_line(float x, float z, float radius) =>
        Assert.Equal(radius, BezierCurveUtil.CalculateCircleRadius(new(-5, 0, 0), new(x, 3, z), new(5, 0, 0)), 0.001f);

    [Theory]
    [InlineData(true, 4, true)]
    [InlineData(true, 1, false)]
    [InlineData(false, 1, true)]
    public void Lines_cross_on_the_ground(bool onBothSegments, float length, bool crosses)
    {
        Assert.Equal(
            crosses, NavMeshUtil.Intersect(onBothSegments, default, new(length, 0, 0), new(2, 0, -1), new(2, 0, 1), out var point));
        // The point is filled in even when the answer is false: a segment ending at x = 1 still
        // yields its line's crossing at x = 2.
        Assert.Equal(new Vector3(2, 0, 0), point);
    }

    [Theory]
    [InlineData(1, 9, false, 4, 0)]
    [InlineData(2, -9, false, 6, 1)]
    [InlineData(2, -9, true, 6, -1)]
    public void A_start_goes_ahead_first_and_turns_to_the_side_with_room(float x, float z, bool isRightBlocked, int count, int side)
    {
        if (isRightBlocked)
            Block((2, 2, 1.5f, 1));
        List<Vector3> way = [default, new(x, 0, z)];
        Assert.True(NavMeshUtil.CreateStartPath(way, Vector3.UnitZ, 1, 0.3f, 2, 0.5f));
        // way[^2] is the last point before the target. In the four-point path it is way[2] itself,
        // straight ahead, hence side 0.
        Assert.Equal((count, new Vector3(0, 0, 2), side), (way.Count, way[2], Math.Sign(way[^2].X)));
    }
}
