/*
 * Checks each model that AllModels lists: it must show up on the sheets of ModelSheet, have usable
 * numbers in its meshes and stay within a limit of faces. Two more tests hold Sculptor to leaving
 * out hidden faces, and Palette to its size.
 */
using Pallmere.Engine.Rendering;

namespace Pallmere.Content.Tests;

public class ModelTests
{
    public static TheoryData<string> Names => [.. AllModels.Names];

    [Fact]
    public void Every_model_can_be_seen()
    {
        var file = Path.Combine(AppContext.BaseDirectory, "models.png");
        Assert.Empty(ModelSheet.Draw(file));
        Assert.True(File.Exists(file));
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void A_model_has_no_holes_in_its_numbers_and_stays_light(string name)
    {
        var model = AllModels.Make(name);
        var faces = 0;
        foreach (var mesh in model.GetAllInChildren<MeshRenderer>().Select(static renderer => renderer.Mesh!))
        {
            faces += mesh.Indices.Length / 3;
            // The length isn't finite as soon as one coordinate isn't, so one check covers all
            // three. A normal of length zero fails the range as well.
            Assert.All(mesh.Vertices, static vertex =>
                Assert.True(float.IsFinite(vertex.Position.Length()) && vertex.Normal.Length() is > 0.99f and < 1.01f));
        }

        model.DestroyNow();
        Assert.InRange(faces, 1, 6000);
    }

    // A box has 12 triangles.
    [Theory]
    [InlineData("inside another", 0, 0.5f, 12)]
    [InlineData("on top of another", 1, 1, 22)]
    [InlineData("through another, both ends in the open", 0, 4, 24)]
    public void Only_faces_that_nobody_can_see_are_left_out(string place, float height, float length, int triangles)
    {
        // Two boxes have 24 triangles. The one on top loses its bottom, which makes 22, but at a
        // depth of 0.9 it leaves a rim of the lower box's top in view, so that face stays.
        var boxes = new Sculptor().Box(default, Vector3.One).Box(new Vector3(0, height, 0), new Vector3(length, length < 1 ? 0.5f : 1, 0.9f));
        Assert.True(boxes.Build(isOnGround: false).Indices.Length / 3 == triangles, place);
    }

    [Fact]
    public void The_palette_stays_small() =>
        Assert.InRange(typeof(Palette).GetFields().Length, 30, 50);
}
