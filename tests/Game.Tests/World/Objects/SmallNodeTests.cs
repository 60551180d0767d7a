/*
 * Checks small nodes that chain steps, destroy their object, keep a bubble or take clicks, and the
 * preview that draws click colliders. The charts run on objects from Spawn, and probes take the
 * place of child nodes, so the test chooses when a step ends and with which result. What is then
 * checked is the trace, the world reference, the list of bubbles or the shapes found.
 */
namespace Pallmere.Game.Tests;

public sealed class SmallNodeTests : ObjectStage
{
    /// <summary>
    /// With (2, false) step a succeeds and b fails, so two start lines are written and c and d
    /// never begin. With a count of 4 the result of d is the result of the whole.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(4, false)]
    [InlineData(4, true)]
    public void Four_steps_end_with_the_last_or_the_first_that_fails(int count, bool lastResult)
    {
        Probe[] steps = [NewProbe("a"), NewProbe("b"), NewProbe("c"), NewProbe("d")];
        var root = new FourStepsStateChart { Step1 = steps[0], Step2 = steps[1], Step3 = steps[2], Step4 = steps[3] };
        Spawn(root);
        for (var i = 0; i < count; i++)
            steps[i].End(i < count - 1 || lastResult);

        Assert.Equal(count, Trace.Count(static line => line.EndsWith("start")));
        Assert.Equal((false, lastResult), (root.IsActive, root.WasSuccessful()));
    }

    [Fact]
    public void An_object_destroys_itself_outside_its_own_step()
    {
        var first = NewProbe("a");
        var subject = Spawn(new TwoStepStateChart { Step1 = first, Step2 = new DestroyObjectStateChart() }, destroyOnExit: false);
        first.End(isSuccess: true);
        // The destroying node has already started inside End. That the object is still registered
        // shows that its destruction waits for the next frame.
        Assert.True(References.TryGetWorldReference(Id, out _));

        Frame.Step();
        Assert.False(subject.IsAlive() || References.TryGetWorldReference(Id, out _));
    }

    [Fact]
    public void A_landmark_keeps_its_one_bubble_through_clicks_until_its_child_fails()
    {
        var overlays = new GameWorldOverlayService();
        overlays.Start();
        Services.Add(overlays);
        var click = NewProbe("a");
        Spawn(new VisualProgressionBuildingStateChart { OverlayVisibleStateChart = click });

        // A success starts the child again under the same bubble, which Single proves to be the
        // only one. A failure ends the node, and its bubble is then gone or marked Unregister.
        click.End(isSuccess: true);
        Assert.True(click.IsActive);
        Assert.False(Assert.Single(overlays.GetOverlayEntities()).Unregister);
        click.End(isSuccess: false);
        Assert.DoesNotContain(overlays.GetOverlayEntities(), static bubble => !bubble.Unregister);
    }

    [Fact]
    public void The_collider_preview_shows_defined_shapes_in_their_definitions_colour()
    {
        var config = new ColliderDefinitionConfig
        {
            Color = new Color(0, 0, 1),
            ColliderDefinitions =
                [new(ColliderType.Box, new(1, 2, 3), Offset: new(0, 1, 0)), new(ColliderType.Capsule, Radius: 2, Height: 1)],
        };
        // Two nested nodes use the same config with two shapes. The preview therefore finds two
        // shapes at first and four once disabled colliders are shown.
        Spawn(new ClickableStateChart
        {
            ColliderConfig = config,
            ClickedStateChart = new ClickableStateChart { ColliderConfig = config, ClickedStateChart = new BlockClickStateChart() },
        });
        var mesh = new MeshBuilder().Box(default, Vector3.One, Color.White).Build();
        var preview = new ClickColliderPreview
        {
            Material = new Material { Color = Color.White.WithAlpha(0.25f) }, CubeMesh = mesh, SphereMesh = mesh, CapsuleMesh = mesh,
        };

        // The box is scaled first and then moved, so its offset of 1 isn't multiplied by its
        // height of 2. The capsule's radius of 2 makes it 4 wide.
        Assert.Equal(
            [Matrix4x4.CreateScale(1, 2, 3) * Matrix4x4.CreateTranslation(0, 1, 0), Matrix4x4.CreateScale(4, 2, 4)],
            preview.FindShapes().Select(static shape => shape.Placement));
        preview.ShowDisabledColliders = true;
        var materials = preview.FindShapes().Select(static shape => shape.Material).ToList();
        Assert.Equal(4, materials.Count);
        // The colour comes from the config and the opacity from the preview's own material.
        // Distinct leaves one entry, so all four shapes share one material.
        Assert.Equal(config.Color.WithAlpha(0.25f), Assert.Single(materials.Distinct()).Color);
    }
}
