/*
 * Takes each CropLook that a property of FieldModels returns, builds its plant at the ripe step
 * and checks that red outweighs green over the whole surface of the mesh.
 */
using Pallmere.Content.Farm;

namespace Pallmere.Content.Tests;

public class CropTests
{
    private static readonly Dictionary<string, CropLook> Looks = typeof(FieldModels).GetProperties()
        .Select(static property => property.GetValue(null)).OfType<CropLook>().ToDictionary(static look => look.Name);

    public static TheoryData<string> Names => [.. Looks.Keys];

    [Theory, MemberData(nameof(Names))]
    public void A_ripe_crop_is_no_longer_green_from_a_distance(string name)
    {
        var mesh = Looks[name].Plant(Crops.RipeStep).Build();
        var redness = 0f;
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = mesh.TriangleAt(i);
            var color = mesh.Vertices[mesh.Indices[i]].Color;
            var red = (int)(color & 255);
            var green = (int)(color >> 8 & 255);
            // The length of the cross product is twice the triangle's area, so large faces weigh
            // more than small ones. The color is that of the first corner.
            redness += (red - green) * Vector3.Cross(b - a, c - a).Length();
        }

        Assert.True(redness > 0);
    }
}
