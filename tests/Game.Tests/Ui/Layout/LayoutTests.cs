namespace Pallmere.Game.Tests;

public sealed class LayoutTests : WidgetStage
{
    private const string Element = "<Toggle component='ToggleView CircularLayoutElement' style='tab' size='100' />";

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
        arc.Angle = 0;
        Assert.NotNull(Root.Find("DraggedToggle"));
        Do(InputKind.PointerUp, 500, 100);
        Assert.Equal([125, 80, 35], Angles());
        Assert.Equal([false], ends);
        Assert.Null(Root.Find("DraggedToggle"));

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
        Assert.Equal(760, cover.Rectangle.Size.X, 0.01f);
    }
}
