/*
 * Checks that the curve of a chest, which starts at the origin heading along X, ends within 0.01
 * of its marker, even when the marker lies at the start.
 */
namespace Pallmere.Game.Tests;

public sealed class ChestEventPathTests : ServiceStage
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(4, 0)]
    [InlineData(2, 3)]
    public void A_walk_ends_on_its_marker_whether_it_is_no_way_a_straight_one_or_a_bend(float x, float z)
    {
        var marker = new SceneObject("Marker") { Transform = { LocalPosition = new(x, 0, z) } }.Transform;

        var curve = ChestEventPath.CreateCurve(Vector3.Zero, Vector3.UnitX, marker);

        Assert.True(Vector3.Distance(marker.Position, curve.Point(1)) < 0.01f);
    }
}
