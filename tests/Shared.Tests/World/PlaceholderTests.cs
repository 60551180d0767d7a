/*
 * Checks that a placeholder takes its size, mesh and colour from the configuration of the model it
 * replaces.
 */
using Pallmere.Shared.World;

namespace Pallmere.Shared.Tests.World;

public class PlaceholderTests
{
    [Fact]
    public void A_placeholder_fills_the_box_of_the_missing_model()
    {
        var subject = new SceneObject("Placeholder");
        var renderer = subject.Add<MeshRenderer>();
        // Both meshes are built alike, so only the comparison by reference further down can tell
        // which one was chosen.
        var box = new MeshBuilder().Build();
        var cylinder = new MeshBuilder().Build();
        var material = new Material();
        subject.Add<PrefabPlaceholder>().AdaptPlaceHolderPrefab(
            new PrefabPlaceholderConfig
            {
                Bounds = new Bounds(new Vector3(0, 1, 0), new Vector3(2, 2, 4)), Color = new Color(1, 0, 0), PlaceHolderType = PlaceHolderType.Cylinder,
            },
            box, cylinder, material);

        // The box is centred at height 1 and is 2 high, so its underside lies at 1 - 2 / 2 = 0,
        // which matches the expected position.
        Assert.Equal((Vector3.Zero, new Vector3(2, 2, 4)), (subject.Transform.LocalPosition, subject.Transform.LocalScale));
        Assert.Same(cylinder, renderer.Mesh);
        Assert.Equal(new Vector4(1, 0, 0, 1), renderer.Values!.Get(Material.ColorProperty));
        subject.DestroyNow();
    }
}
