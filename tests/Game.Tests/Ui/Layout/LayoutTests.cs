/*
 * Checks sizes and places that layout components give to widgets built from XML. Some tests call
 * Pass to let the layout run after a change, while others leave it out on purpose to show that a
 * component acts at once. Expected numbers follow from the sizes in the XML, the scale of the
 * canvas or the shape of a model.
 */
namespace Pallmere.Game.Tests;

public sealed class LayoutTests : WidgetStage
{
    private const string Element = "<Toggle component='ToggleView CircularLayoutElement' style='tab' size='100' />";

    /// <summary>
    /// The arc's centre lies 300 below the box, so its top is at 400 - 300 = 100 above the middle,
    /// where the finger goes down. Moving right lowers each angle by 10. At 500, 100 the finger is
    /// 150 from the centre, inside the drag zone of 300, and a copy of the toggle is pulled off.
    /// </summary>
    [Fact]
    public void An_arc_turns_with_the_finger_and_keeps_a_copy_of_what_is_pulled_off()
    {
        var arc = Make<CircularLayout>($"<Box component='CircularLayout' Radius='400' CenterYOffset='-300' DragZoneRadius='300'>{Element}{Element}{Element}</Box>");
        var ends = new List<bool>();
        arc.EndDragDelegateCb = (_, _, isCancelled) => ends.Add(isCancelled);
        Pass();
        Assert.Equal([135, 90, 45], Angles());
        Do(InputKind.PointerDown, 500, 350);
        Do(InputKind.PointerMove, 520, 350);
        Do(InputKind.PointerMove, 620, 350);
        Assert.Equal([125, 80, 35], Angles());

        Do(InputKind.PointerMove, 500, 100);
        // Setting the angle during the pull must not move the toggles: after the release they
        // stand where the turn left them.
        arc.Angle = 0;
        Assert.NotNull(Root.Find("DraggedToggle"));
        Do(InputKind.PointerUp, 500, 100);
        Assert.Equal([125, 80, 35], Angles());
        Assert.Equal([false], ends);
        Assert.Null(Root.Find("DraggedToggle"));

        // Adding 300 measures from the arc's centre: a toggle at (0, 100) becomes (0, 400), which
        // is 90 degrees.
        float[] Angles() => [.. arc.SceneObject.Children.Select(child => child.Transform.LocalPosition)
            .Select(place => MathF.Round(float.RadiansToDegrees(MathF.Atan2(place.Y + 300, place.X))))];
    }

    [Fact]
    public void A_limit_caps_a_row_and_a_picture_covers_its_parent()
    {
        var limit = Make<LayoutSizeLimit>("<Row component='LayoutSizeLimit' LimitWidth='true' MaxWidth='300'><Space width='500' /></Row>");
        Assert.Equal(300, ((Rectangle)limit.Transform).Size.X);
        limit.Enabled = false;
        var cover = Make<Image>("<Box size='172'><Image icon='ribbon' component='AspectRatioFitterRuntime' /></Box>");
        Pass();
        Assert.Equal(500, ((Rectangle)limit.Transform).Size.X);
        // The ribbon is wider than the square box, so its height fits the 172 and its width runs
        // over the sides.
        Assert.Equal(840, cover.Rectangle.Size.X, 0.01f);
    }

    /// <summary>
    /// The mesh is 1 by 4, so the scale is the smaller of 300 / 1 and 100 / 4, which is 25. The
    /// second call must measure anew and not scale the scaled model again.
    /// </summary>
    [Fact]
    public void A_model_is_fitted_into_the_middle_of_its_rectangle_wherever_its_origin_lies()
    {
        var fit = Make<Fit3dObject>("<Box component='Fit3dObject' width='300' height='100' />");
        var model = new SceneObject("Model").Add(new MeshRenderer { Material = new Material() });
        model.Mesh = model.Own(new MeshBuilder().Box(new Vector3(3, 2, 0), new Vector3(1, 4, 1), Color.White).Build());
        fit.ObjectsToFit.Add(model.SceneObject);

        fit.FitObjects();
        fit.FitObjects();

        Assert.Equal(new Vector3(25, 100, 25), model.Bounds.Size);
        Assert.Equal(fit.Transform.Position, model.Bounds.Center);
    }

    /// <summary>
    /// At a scale of 0.5, a line of 2 pixels needs 2 / 0.5 = 4 canvas units.
    /// </summary>
    [Theory]
    [InlineData("Horizontal", 40, 4)]
    [InlineData("Vertical", 4, 40)]
    public void A_hairline_keeps_its_pixels_on_a_shrunken_canvas(string mode, float width, float height)
    {
        Root.Get<UiCanvas>()!.ScaleFactor = 0.5f;
        var line = Make<HairlineUi>($"<Row><Box component='HairlineUi' size='40' Mode='{mode}' LineWidth='2' /></Row>");
        Assert.Equal(new Vector2(width, height), ((Rectangle)line.Transform).Size);
    }

    [Fact]
    public void A_forced_layout_stands_in_the_frame_in_which_it_is_switched_on()
    {
        var row = Make<TimedForcedLayoutUpdate>("<Row component='TimedForcedLayoutUpdate'><Space width='200' /></Row>");
        row.Enabled = false;
        row.SceneObject.Children[0].Get<LayoutItem>()!.Width = 300;

        // No Pass follows: switching the component on must itself bring the width from 200 to 300.
        row.Enabled = true;

        Assert.Equal(300, row.Target.Size.X);
    }
}
