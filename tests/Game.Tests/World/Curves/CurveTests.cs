namespace Pallmere.Game.Tests;

public class CurveTests
{
    [Theory]
    // Both arcs have their centre at (0, 0, 4).
    [InlineData(1, 0, 4, 4, 0, 1, true)]
    // The curve returns to a point beside its start.
    [InlineData(1, 0, 0, 2, -1, 0, true)]
    // The direction stays the same and the position is shifted to the side, which gives an S.
    [InlineData(1, 0, 5, 3, 1, 0, true)]
    // The end is at a right angle to the common direction, which gives two half circles.
    [InlineData(1, 0, 0, 2, 1, 0, true)]
    // A straight connection has one piece if its length is 1, and otherwise two.
    [InlineData(1, 0, 1, 0, 1, 0, false)]
    [InlineData(1, 0, 3, 0, 1, 0, true)]
    public void A_bi_arc_leaves_and_arrives_as_asked_without_a_bend(
        float leaveX, float leaveZ, float endX, float endZ, float arriveX, float arriveZ, bool hasTwoPieces)
    {
        var leaving = new Vector3(leaveX, 0, leaveZ);
        var end = new Vector3(endX, 0, endZ);
        var arriving = new Vector3(arriveX, 0, arriveZ);
        CircularArcExtensions.ComputeBiArc(out var first, out var second, Vector3.Zero, leaving, end, arriving);
        Assert.Equal(hasTwoPieces, second != null);
        var last = second ?? first;
        AssertNear(Vector3.Zero, first.Point(0));
        AssertNear(end, last.Point(1));
        AssertNear(leaving, Way(first, 0, 0.001f));
        AssertNear(arriving, Way(last, 0.999f, 1));
        if (second == null)
            return;
        AssertNear(first.Point(1), second.Point(0));
        AssertNear(Way(first, 0.999f, 1), Way(second, 0, 0.001f));
    }

    [Fact]
    public void Two_tangents_at_a_right_angle_share_one_circle()
    {
        CircularArcExtensions.ComputeBiArc(out var first, out _, Vector3.Zero, Vector3.UnitX, new Vector3(4, 0, 4), Vector3.UnitZ);
        AssertNear(new Vector3(2.828f, 0, 1.172f), first.Point(1));
        var arc = Assert.IsType<CircularArc>(first);
        AssertNear(new Vector3(0, 0, 4), arc.Center);
        Assert.Equal(4, arc.Radius(), 1e-3f);
    }

    [Fact]
    public void A_chain_gives_each_piece_as_much_room_as_it_is_long()
    {
        var chain = new MultiCurve(new LineSegment3D(Vector3.Zero, new(1, 0, 0)), new LineSegment3D(new(1, 0, 0), new(1, 0, 3)));
        Assert.Equal(4, chain.Length());
        AssertNear(new Vector3(1, 0, 1), chain.Point(0.5f));
        AssertNear(new Vector3(1, 0, 3), chain.Point(1));
        AssertNear(Vector3.UnitX, chain.Tangent(0.25f));
        Assert.ThrowsAny<Exception>(() => chain.Point(1.01f));

        // Characters ask for their position in every frame, so this must not allocate memory.
        var before = GC.GetAllocatedBytesForCurrentThread();
        chain.Point(0.7f);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void A_chain_begins_where_its_first_piece_does_even_if_that_has_no_length()
    {
        var place = new Vector3(3, 0, 5);
        var stay = new LineSegment3D(place, place);
        Assert.Equal(place, new MultiCurve(stay).Point(1));
        Assert.Equal(place, new MultiCurve(stay, new LineSegment3D(place, Vector3.Zero)).Point(0));
    }

    [Fact]
    public void An_offset_runs_beside_its_curve()
    {
        var line = new LineSegment3D(Vector3.Zero, new Vector3(10, 0, 0));
        foreach (var aside in new[] { line.OffsetCurve(2, VectorMaths.Up), new OffsetCurve(line, 2, VectorMaths.Up) })
        {
            AssertNear(new Vector3(4, 0, 2), aside.Point(0.4f));
            Assert.Equal(10, aside.Length(), 1e-3f);
        }
    }

    private static Vector3 Way(ICurve3D curve, float from, float to) => Vector3.Normalize(curve.Point(to) - curve.Point(from));

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"Expected {expected}, not {actual}.");
}
