using Pallmere.Engine.Rendering;

namespace Pallmere.Content.Tests;

public class ModelKitTests
{
    public static TheoryData<string> Kits => [.. AllModels.Kits.Keys];

    [Theory]
    [MemberData(nameof(Kits))]
    public void Every_step_keeps_to_footprint_and_budget_and_differs_from_the_one_before(string name)
    {
        var kit = AllModels.Kits[name];
        var budget = name.StartsWith(nameof(ObstacleModels), StringComparison.Ordinal) ? 400 : 2500;
        Vertex[] before = [];
        for (var step = 0; step <= kit.LastStep; step++)
        {
            var model = kit.Make(step);
            model.Find("Smoke")?.DestroyNow();
            var meshes = model.GetAllInChildren<MeshRenderer>().Select(static renderer => renderer.Mesh!).ToList();
            var triangles = meshes.Sum(static mesh => mesh.Indices.Length / 3);
            var vertices = meshes.SelectMany(static mesh => mesh.Vertices.ToArray()).ToArray();
            model.DestroyNow();

            // The tops of trees and the edges of roofs can extend beyond the footprint, because they are above people's heads.
            var reach = meshes[0].Vertices.ToArray().Where(static vertex => vertex.Position.Y < 0.3f)
                .Aggregate(Vector3.Zero, static (most, vertex) => Vector3.Max(most, Vector3.Abs(vertex.Position)));
            Assert.True(reach.X <= kit.Width * ModelKit.CellSize / 2 + 0.15f && reach.Z <= kit.Depth * ModelKit.CellSize / 2 + 0.15f,
                $"Step {step} reaches {reach}.");
            Assert.True(triangles < budget, $"Step {step} has {triangles} triangles.");
            Assert.False(vertices.SequenceEqual(before), $"Step {step} looks like the one before.");
            before = vertices;
        }
    }

    // Meshes are shared by name, so a second kit with the same name would show the model of the first.
    [Fact]
    public void No_two_kits_share_a_name() => Assert.Distinct(AllModels.Kits.Values.Distinct().Select(static kit => kit.Name));

    [Fact]
    public void A_planted_plot_stays_light()
    {
        foreach (var name in AllModels.Names.Where(static name => name.StartsWith("FieldModels.Planted", StringComparison.Ordinal)))
        {
            var plot = AllModels.Make(name);
            var triangles = plot.Get<MeshRenderer>()!.Mesh!.Indices.Length / 3;
            plot.DestroyNow();
            Assert.True(triangles < 700, $"{name} has {triangles} triangles.");
        }
    }

    [Fact]
    public void A_workshop_moves_and_smokes_only_while_it_works()
    {
        var bakery = WorkshopModels.Bakery.Make();
        var peel = bakery.Find("Peel")!.Transform;
        var smoke = bakery.Find("Smoke")!;
        var machinery = bakery.Get<Machinery>()!;
        var rest = peel.LocalPosition;
        Assert.Equal((false, false), After(false));
        Assert.Equal((true, true), After(true));
        Assert.Equal((false, false), After(false));
        bakery.DestroyNow();

        (bool Moved, bool Smokes) After(bool isWorking)
        {
            machinery.IsWorking = isWorking;
            for (var i = 0; i < 40; i++)
                Frame.Step();
            return (peel.LocalPosition != rest, smoke.ActiveSelf);
        }
    }
}
