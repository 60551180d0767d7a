/*
 * Checks the inside test and the closest point of a polygon on the ground, using a square of 10 by
 * 10 whose corners lie at height 5.
 */
using Pallmere.Shared.World;

namespace Pallmere.Shared.Tests.World;

public class PolygonBoundsTests
{
    private readonly PolygonBounds _square = new() { Bounds = [new(0, 5, 0), new(10, 5, 0), new(10, 5, 10), new(0, 5, 10)] };

    [Theory]
    [InlineData(5, 5, true)]
    [InlineData(0.1f, 9.9f, true)]
    [InlineData(15, 5, false)]
    [InlineData(5, -0.1f, false)]
    public void Only_the_ground_plan_counts(float x, float z, bool isInside)
    {
        // The point is 300 high and the corners are at 5, so height can't play a part. A polygon
        // without corners contains no point.
        Assert.Equal(isInside, _square.IsPointInside(new Vector3(x, 300, z)));
        Assert.False(new PolygonBounds().IsPointInside(new Vector3(x, 0, z)));
    }

    /// <summary>
    /// A point beyond a corner goes to that corner, and one inside, such as (4, 9), still moves out
    /// to the nearest edge.
    /// </summary>
    [Theory]
    // For a straight edge the result is slightly beside the line, which callers expect.
    [InlineData(15, 5, 10, 4.99995f)]
    [InlineData(12, 12, 10, 10)]
    [InlineData(4, 9, 4, 10)]
    public void The_closest_point_lies_on_the_line(float x, float z, float closestX, float closestZ)
    {
        var closest = _square.FindClosestPoint(new Vector3(x, 3, z));
        Assert.Equal(closestX, closest.X, 1e-4f);
        Assert.Equal(closestZ, closest.Z, 1e-4f);
        Assert.Equal(0, closest.Y);
    }

    [Fact]
    public void One_corner_is_always_the_closest_and_none_is_an_error()
    {
        // The corner's height of 9 is dropped: results lie at height 0.
        Assert.Equal(new Vector3(3, 0, 4), PolygonBounds.FindClosestPoint(Vector3.One, [new(3, 9, 4)]));
        Assert.Throws<ArgumentException>(() => PolygonBounds.FindClosestPoint(Vector3.One, []));
    }
}
