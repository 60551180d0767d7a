/*
 * Checks terrain against a plain ramp whose heights, slopes and hits can be worked out by hand.
 * The constructor fills _data with the ramp before each test, and some tests then overwrite
 * heights or weights. AddSurface puts the same _data into a scene, where the tests ask the
 * surface, its renderers or a TerrainCollider about it. WaterMesh is built straight from the data.
 */
using Pallmere.Engine.Terrain;
using Pallmere.Engine.Tests.Scenes;

namespace Pallmere.Engine.Tests.Terrain;

public sealed class TerrainTests : Stage
{
    /// <summary>
    /// Color and Shade are the same and Grain is 0, so a painted spot can be compared exactly with
    /// its layer's colour.
    /// </summary>
    private static readonly TerrainLayer[] Layers =
    [
        new() { Name = "Grass", Color = new Color(0, 1, 0), Shade = new Color(0, 1, 0), Grain = 0 },
        new() { Name = "Path", Color = new Color(1, 0, 0), Shade = new Color(1, 0, 0), Grain = 0 },
    ];

    // The terrain is 40 units wide and at most 10 high, and rises along x from 0 to 5.
    private readonly TerrainData _data = new(new Vector3(40, 10, 40), 41, 41, Layers);

    public TerrainTests()
    {
        var heights = new float[41, 41];
        for (var z = 0; z < 41; z++)
        {
            // Heights are stored row by row as [z, x], in fractions of the full height of 10: x =
            // 40 gives 0.5, which is 5 units. The ground therefore rises 1 unit in 8.
            for (var x = 0; x < 41; x++)
                heights[z, x] = x / 80f;
        }

        _data.SetHeights(0, 0, heights);
    }

    [Fact]
    public void Heights_slopes_and_normals_lie_between_the_stored_places()
    {
        // Places are given here as fractions of the terrain's size. 0.5 is x = 20, so 20 / 8 =
        // 2.5; 0.0125 is x = 0.5, halfway between two stored heights, which gives 0.0625.
        Assert.Equal(2.5f, _data.HeightAt(0.5f, 0.2f), 1e-4f);
        Assert.Equal(0.5f / 8, _data.HeightAt(0.0125f, 0.9f), 1e-4f);
        Assert.Equal(float.RadiansToDegrees(MathF.Atan(5 / 40f)), _data.SteepnessAt(0.5f, 0.5f), 0.01f);
        Assert.True(_data.NormalAt(0.5f, 0.5f).X < 0);
    }

    [Fact]
    public void A_changed_part_of_the_heights_leaves_the_rest_and_reaches_the_ground_that_is_seen()
    {
        var surface = AddSurface();
        var renderers = surface.SceneObject.GetAllInChildren<MeshRenderer>();
        var before = renderers.Max(static renderer => renderer.Bounds.Max.Y);
        // The block starts at x = 10, z = 20 and covers two places each way. The surface already
        // exists by then, so its highest bound must grow from 5 to 10, while x = 12 keeps its 12 /
        // 8 = 1.5.
        _data.SetHeights(10, 20, new float[,] { { 1, 1 }, { 1, 1 } });

        Assert.Equal(10, surface.HeightAt(10, 20), 1e-4f);
        Assert.Equal(1.5f, surface.HeightAt(12, 20), 1e-4f);
        Assert.Equal((5, 10), (before, renderers.Max(static renderer => renderer.Bounds.Max.Y)));
    }

    [Fact]
    public void The_ground_takes_the_colour_of_the_layer_that_covers_it()
    {
        var surface = AddSurface();
        Assert.Equal(new Color(0, 1, 0), surface.ColorAt(20, 20));
        var path = new float[9, 9, 2];
        // Gives the second layer full weight and the first none on 9 by 9 places, from 16 to 24
        // each way, so (20, 20) lies in the middle and (30, 20) outside.
        for (var i = 0; i < 81; i++)
            path[i / 9, i % 9, 1] = 1;
        _data.SetWeights(16, 16, path);

        Assert.Equal(new Color(1, 0, 0), surface.ColorAt(20, 20));
        Assert.Equal(new Color(0, 1, 0), surface.ColorAt(30, 20));
        Assert.Equal(1, _data.GetWeights(20, 20, 1, 1)[0, 0, 1]);
    }

    /// <summary>
    /// The first ray falls from 30 to the ground at 2.5, and the second flies level at 4 until x =
    /// 32, which is 37 from its start. The others start below the ground, beside the terrain, or
    /// point at the sky.
    /// </summary>
    [Theory]
    [InlineData(20, 30, 20, 0, -1, 0, 27.5)]
    [InlineData(-5, 4, 20, 1, 0, 0, 37.0)]
    [InlineData(20, 1, 20, 0, 1, 0, null)]
    [InlineData(50, 30, 20, 0, -1, 0, null)]
    [InlineData(20, 30, 20, 0, 1, 0, null)]
    public void Rays_hit_the_ground_from_above_only(float x, float y, float z, float dx, float dy, float dz, double? distance)
    {
        var collider = AddSurface().SceneObject.Add<TerrainCollider>();
        var isHit = collider.Cast(new Ray(new Vector3(x, y, z), new Vector3(dx, dy, dz)), 300, out var hit);
        Assert.Equal(distance != null, isHit);
        if (distance == null)
            return;
        Assert.Equal(distance.Value, hit.Distance, 0.02);
        Assert.True(hit.Normal.Y > 0.9f);
    }

    [Theory]
    [InlineData(10, 20, 0, -1, 19.0)]
    [InlineData(12, 14, 1, -1, 14.7)]
    [InlineData(0, 30, 1, -1, 34.5)]
    [InlineData(0, 5, 1, 0, 24.0)]
    [InlineData(0, 12, 1, 0, null)]
    public void A_sphere_stops_at_a_steep_slope(float x, float y, float dx, float dy, double? distance)
    {
        // The ground is level up to x = 20, and then as steep as a staircase.
        var heights = new float[41, 41];
        for (var i = 0; i < heights.Length; i++)
            heights[i / 41, i % 41] = Math.Clamp((i % 41 - 20) / 10f, 0, 1);
        // The slope climbs 10 units between x = 20 and x = 30, at 45 degrees. A ball of radius 1
        // flying level at 5 stops about 1.4 before x = 25, near 23.6, while at 12 it clears the
        // top at 10. Distances run along the path, also for slanting directions.
        _data.SetHeights(0, 0, heights);
        var collider = AddSurface().SceneObject.Add<TerrainCollider>();
        Assert.Equal(distance != null, collider.CastSphere(new Ray(new Vector3(x, y, 20), new Vector3(dx, dy, 0)), 1, 300, out var hit));
        Assert.Equal(distance ?? 0, hit.Distance, 0.5);
    }

    [Theory, InlineData(1), InlineData(3)]
    public void Water_lies_only_where_the_land_is_lower_and_knows_how_deep_and_steep_the_bed_is(int cuts)
    {
        // Water at height 2 meets the ramp at x = 16, and the deep part ends at x = 8, where it is
        // 1 deep. Uv.X holds the depth, below zero past the shore, and Uv.Y the slope of 1 / 8.
        // Cutting each side into 3 gives 9 times the triangles.
        var shallow = WaterMesh.Build(_data, 2, 40, deep: false, cuts);
        var deep = WaterMesh.Build(_data, 2, 40, deep: true);
        Assert.Equal((8, 40), (shallow.Bounds.Min.X, shallow.Bounds.Max.Z));
        Assert.InRange(shallow.Bounds.Max.X, 16, 19);
        Assert.Equal(8, deep.Bounds.Max.X);
        Assert.Equal(cuts * cuts, shallow.Indices.Length / WaterMesh.Build(_data, 2, 40, deep: false).Indices.Length);
        Assert.All(shallow.Vertices.Concat(deep.Vertices), static vertex =>
        {
            Assert.Equal(2 - vertex.Position.X / 8, vertex.Uv.X, 1e-4f);
            Assert.Equal(1 / 8f, vertex.Uv.Y, 1e-3f);
        });
    }

    /// <summary>
    /// The painter receives the test's own _data, so changes made there after this call must show
    /// on the surface too.
    /// </summary>
    private TerrainSurface AddSurface() => new SceneObject("Land").Add(new TerrainSurface { Painter = new GroundPainter(_data, 80) });
}
