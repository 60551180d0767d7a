/*
 * Checks ray casts, sphere sweeps and plane hits against colliders whose sizes are known. Place
 * puts a shape at (0, 0, 10), turned and doubled in size, so that the expected distances also
 * prove that the transform is taken into account. The tests then either ask one collider directly
 * or go through Casts, which searches the scene, filters by layer and writes into the caller's
 * buffer. A cast's return value is the number of hits written.
 */
using Pallmere.Engine.Tests.Scenes;

namespace Pallmere.Engine.Tests.Colliders;

public sealed class CastTests : Stage
{
    /// <summary>
    /// Has edges of length 1 around the origin, so that the mesh matches the box collider and both
    /// share their expected hits.
    /// </summary>
    private static readonly Mesh Cube = new MeshBuilder().Box(default, Vector3.One, Color.White).Build();

    /// <summary>
    /// The rays and their expected hits. All shapes are at (0, 0, 10), have twice the size of the unit shape, and are rotated by 90 degrees
    /// about y.
    /// </summary>
    public static TheoryData<string, Vector3, Vector3, float?, Vector3> Rays => new()
    {
        // shape, origin, direction, distance, normal
        { "box", default, new(0, 0, 1), 9, new(0, 0, -1) },
        { "box", new(0.9f, 5, 10.9f), new(0, -2, 0), 4, new(0, 1, 0) },
        { "box", new(1.1f, 0, 0), new(0, 0, 1), null, default },
        { "box", new(0, 0, 10), new(0, 0, 1), null, default },
        { "box", default, new(0, 0, -1), null, default },
        { "mesh", default, new(0, 0, 1), 9, new(0, 0, -1) },
        { "mesh", new(0, 0, 10), new(0, 0, 1), null, default },
        { "sphere", default, new(0, 0, 1), 9, new(0, 0, -1) },
        { "sphere", new(0, 0, 10), new(1, 0, 0), null, default },
        { "sphere", new(0.9f, 0.9f, 0), new(0, 0, 1), null, default },
        { "capsule", new(0, 1, 0), new(0, 0, 1), 9, new(0, 0, -1) },
        { "capsule", new(0, 5, 10), new(0, -1, 0), 3, new(0, 1, 0) },
        { "capsule", new(0, 2.1f, 0), new(0, 0, 1), null, default },
    };

    /// <summary>
    /// Doubled, the box reaches 1 from its centre, the sphere has radius 1 and the capsule reaches
    /// 2 up and down. The front is thus at 10 - 1 = 9. A ray of direction (0, -2, 0) from y = 5
    /// still reports 4, so distance is in world units and not in multiples of the direction. Rays
    /// that start inside hit nothing.
    /// </summary>
    [Theory]
    [MemberData(nameof(Rays))]
    public void Rays_hit_the_outside_of_each_shape(string shape, Vector3 origin, Vector3 direction, float? distance, Vector3 normal)
    {
        var collider = Place(shape);
        var hits = new RayHit[4];
        var count = Casts.Ray(new Ray(origin, direction), 300, Layers.Everything, hits);
        Assert.Equal(distance == null ? 0 : 1, count);
        if (distance == null)
            return;
        Assert.Same(collider, hits[0].Collider);
        Assert.Equal(distance.Value, hits[0].Distance, 1e-3f);
        Near.Equal(normal, hits[0].Normal, 1e-3f);
        Near.Equal(origin + Vector3.Normalize(direction) * distance.Value, hits[0].Point, 1e-3f);
    }

    [Theory]
    [InlineData("box")]
    [InlineData("mesh")]
    [InlineData("sphere")]
    [InlineData("capsule")]
    public void A_swept_sphere_stops_where_it_touches_and_passes_where_it_fits(string shape)
    {
        var collider = Place(shape);
        // The distance is that of the sphere's centre: the surface at 9 less the radius 0.5 gives
        // 8.5.
        Assert.True(collider.CastSphere(new Ray(default, Vector3.UnitZ), 0.5f, 300, out var hit));
        Assert.Equal(8.5f, hit.Distance, 0.01f);
        // Shape and sphere reach 1 + 0.5 = 1.5 to the side together, so 1.4 touches and 1.6
        // passes.
        Assert.True(collider.CastSphere(new Ray(new Vector3(1.4f, 0, 0), Vector3.UnitZ), 0.5f, 300, out _));
        Assert.False(collider.CastSphere(new Ray(new Vector3(1.6f, 0, 0), Vector3.UnitZ), 0.5f, 300, out _));
        // The last three must miss: the range of 8.4 ends before 8.5, a sphere at 8.7 already
        // overlaps the shape at its start, and a zero direction leads nowhere.
        Assert.False(collider.CastSphere(new Ray(default, Vector3.UnitZ), 0.5f, 8.4f, out _));
        Assert.False(collider.CastSphere(new Ray(new Vector3(0, 0, 8.7f), Vector3.UnitZ), 0.5f, 300, out _));
        Assert.False(collider.CastSphere(new Ray(default, Vector3.Zero), 0.5f, 300, out _));
    }

    [Fact]
    public void A_cast_sees_only_its_layers_and_fills_only_its_buffer()
    {
        Layers.SetName(20, "Sheep");
        for (var i = 0; i < 5; i++)
            Place("box").SceneObject.Layer = i < 3 ? 20 : Layers.Default;
        var ray = new Ray(default, Vector3.UnitZ);
        // The unknown name adds nothing to the mask; the two boxes on the default layer stay out.
        var mask = Layers.Mask("Sheep", "None such");
        Assert.Equal(3, Casts.Ray(ray, 300, mask, new RayHit[5]));
        // Three boxes are hit, but the count stops at the length of the buffer.
        Assert.Equal(2, Casts.Ray(ray, 300, mask, new RayHit[2]));
        Assert.Equal(0, Casts.Ray(ray, 8.9f, mask, new RayHit[5]));
        // The first root is a box on the sheep layer; switched off, it can no longer be hit.
        LoadedScenes.Active.Roots[0].ActiveSelf = false;
        Assert.Equal(2, Casts.Ray(ray, 300, mask, new RayHit[5]));
    }

    [Fact]
    public void A_small_buffer_keeps_the_nearest()
    {
        // The depths are unsorted, so a cast that kept the first two it met would fail. The
        // nearest spheres, at 10 and 20, are hit one unit before their centres.
        foreach (var depth in new[] { 30f, 10, 50, 20, 40 })
            Place("sphere").Transform.Position = new Vector3(0, 0, depth);
        var hits = new RayHit[2];
        Casts.Ray(new Ray(default, Vector3.UnitZ), 300, Layers.Everything, hits);
        // Sorted here because the test does not ask for an order within the buffer.
        Assert.Equal([9, 19], hits.Select(static hit => MathF.Round(hit.Distance)).Order());
    }

    [Theory]
    [InlineData(0, -1, 0, 8f)]
    [InlineData(0, 1, 0, null)]
    [InlineData(1, 0, 0, null)]
    public void A_plane_is_hit_from_either_side_but_only_ahead(float x, float y, float z, float? distance)
    {
        // This plane is y = 2, so straight down from 10 the distance is 8. Upwards it lies behind
        // the ray, and sideways the ray is parallel to it; both are misses and leave the distance
        // at 0.
        var hits = Casts.Plane(new Ray(new Vector3(0, 10, 0), new Vector3(x, y, z)), new Plane(Vector3.UnitY, -2), out var hit);
        Assert.Equal(distance != null, hits);
        Assert.Equal(distance ?? 0, hit.Distance);
    }

    private static Collider Place(string shape)
    {
        var subject = new SceneObject(shape);
        subject.Transform.Set(new Vector3(0, 0, 10), Rotation.Euler(0, 90, 0));
        subject.Transform.LocalScale = new Vector3(2);
        return subject.Add<Collider>(shape switch
        {
            "box" => new BoxCollider(),
            "sphere" => new SphereCollider(),
            "capsule" => new CapsuleCollider(),
            _ => new MeshCollider { Mesh = Cube },
        });
    }
}
