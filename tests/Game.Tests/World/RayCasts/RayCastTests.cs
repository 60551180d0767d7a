/*
 * Checks the ray queries on colliders, on the plane of the stage and from a point of the screen.
 * The first two need only boxes or a ray made by hand, while the last runs the game in a window to
 * get a camera and a terrain.
 */
using Modules.ZoneSimulation.Config;

namespace Pallmere.Game.Tests;

public sealed class RayCastTests : WorldStage
{
    private const int Things = 9;

    [Fact]
    public void The_nearest_thing_on_the_layer_is_hit()
    {
        foreach (var height in new[] { 1f, 7, 4 })
            new SceneObject($"At {height}") { Layer = Things, Transform = { Position = new Vector3(0, height, 0) } }.Add<BoxCollider>();
        var above = new Vector3(0, 20, 0);
        var down = new Vector3(0, -7, 0);
        var mask = Layers.MaskOf(Things);
        Assert.True(RayCasts.RayCastNearestHit(above, down, mask, out var hit));
        // The box at 7 reaches up to 7.5, and 20 - 7.5 = 12.5. The direction has a length of 7,
        // which must not change the distance.
        Assert.Equal(("At 7", 12.5f), (hit.Collider!.SceneObject.Name, hit.Distance));
        // Three boxes lie on the ray, but the count stops at the size of the array.
        Assert.Equal(2, RayCasts.RayCast(above, down, mask, new RayHit[2]));
        Assert.False(RayCasts.RayCastNearestHit(above, -down, mask, out hit));
        Assert.Equal(default, hit);
        Assert.Equal(0, RayCasts.SphereCast(above, above, 1, mask, new RayHit[2]));
    }

    /// <summary>
    /// From height 10 down to the plane at 2 the distance is 8. A ray that points up or runs level
    /// misses, and its hit keeps a distance of 0.
    /// </summary>
    [Theory]
    [InlineData(-1, 8.0)]
    [InlineData(1, null)]
    [InlineData(0, null)]
    public void The_stage_plane_lies_at_the_stages_height(float downwards, double? distance)
    {
        var ray = new Ray(new Vector3(0, 10, 0), new Vector3(downwards == 0 ? 1 : 0, downwards, 0));
        Assert.Equal(distance != null, RayCasts.RayCastStagePlane(ray, new ZoneStageMetaConfig { OffsetY = 2 }, out var hit));
        Assert.Equal(distance ?? 0, hit.Distance);
    }

    [Fact]
    public void The_screen_counts_also_when_the_world_is_drawn_smaller()
    {
        var seen = Vector3.Zero;
        Robot.Play(() => GameHost.Run("Half", static () => { }, 800, 600), Script);
        // The window is 800 wide and the picture 400, so the point (600, 400) of the window is
        // (300, 200) in the picture.
        Assert.Equal((300, 200), (MathF.Round(seen.X), MathF.Round(seen.Y)));

        IEnumerator Script(Robot robot)
        {
            Pictures.SetResolutionLimits(400, null, null);
            Assert.True(RayCasts.RayCastNearestHit(new Vector2(600, 400), RayCasts.TerrainLayerMask, out var hit));
            seen = Camera.Camera.ToScreen(hit.Point);
            yield break;
        }
    }
}
