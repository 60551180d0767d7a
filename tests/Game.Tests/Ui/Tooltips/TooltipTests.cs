/*
 * Drives tooltip sources, the tooltip service and the placing of panels with pointer input and
 * simulated time. The constructor starts a TooltipService whose OpenUi and CloseUi calls end in
 * Open and Close, which switch one prepared Tip on and off and write to _story. A test builds its
 * source with Source, sends input and compares _story, so the order of the entries counts as well
 * as their number. The service joins Services before the widgets are made, because components
 * receive their services from there.
 */
namespace Pallmere.Game.Tests;

public sealed class TooltipTests : WidgetStage
{
    private readonly List<string> _story = [];
    private readonly Tip _tip;

    public TooltipTests()
    {
        ComponentTypes.Add(typeof(Tip).Assembly);
        // The second argument of OpenUi must be the TooltipData; any other type fails in the cast.
        var screens = Answers.Of<IUiServiceWrapper>(("OpenUi", args => Open((TooltipData)args[1]!)), ("CloseUi", _ => Close()));
        var service = new TooltipService { MessageHub = Hub, TickProvider = Ticks, UiService = screens };
        service.Start();
        Services.Add(service);
        _tip = Make<Tip>("<Box component='Tip' alpha='1'><Use template='TooltipFrame' id='Panel' width='200' height='100' /></Box>");
        _tip.SceneObject.Add<UiCanvas>();
        // The tip starts hidden, so that nothing but a call to OpenUi brings it up.
        _tip.SceneObject.ActiveSelf = false;
        // Rests the mouse in a corner, away from the middle of the window where the sources
        // appear.
        Do(InputKind.PointerMove, 50, 50);
    }

    [Fact]
    public void A_held_finger_opens_a_tooltip_until_it_is_lifted_and_the_button_beneath_still_works()
    {
        var source = Source("ShowDelay='0.3'", "<Button size='100' pad='1'>{0}</Button>");
        source.SceneObject.GetInParents<Button>()!.Clicked.Add(() => _story.Add("clicked"));
        Do(InputKind.PointerDown, 500, 250, 0);
        Assert.True(source.SceneObject.GetInParents<Button>()!.IsPressed && _story.Count == 0);
        // With the frame that Do passes, the finger is down for 0.45 seconds, longer than the
        // delay of 0.3.
        Pass(0.4f);
        Do(InputKind.PointerUp, 500, 250, 0);
        Assert.Equal(["opens for Wheat", "clicked", "closes"], _story);
    }

    [Fact]
    public void A_persistent_tooltip_opens_on_a_click_and_stays_until_a_press_beside_it()
    {
        Source("IsPersistent='true'");
        Do(InputKind.PointerMove, 500, 250);
        Pass(1);
        Assert.Empty(_story);
        // Press and release arrive in one batch with no frame between them, so holding can't be
        // what opens the tooltip.
        Send(Touch(InputKind.PointerDown, 500, 250, PointerId.LeftMouse), Touch(InputKind.PointerUp, 500, 250, PointerId.LeftMouse));
        Pass(1);
        Click(500, 380);
        Assert.Equal(["opens for Wheat"], _story);
        Click(50, 50);
        Assert.Equal(["opens for Wheat", "closes"], _story);
    }

    [Fact]
    public void The_tooltip_of_another_entity_is_dropped_and_a_source_that_goes_takes_its_own_along()
    {
        var source = Source("");
        source.ReferenceId = new EntityId(1);
        Do(InputKind.PointerMove, 500, 250);
        Pass(0.5f);
        // If this were accepted, the story would gain an entry for Corn.
        Hub.Publish(new ShowTooltipAction(source.TooltipView!, new TooltipData(new EntityId(2), Key.Corn, _tip.Panel)));
        source.SceneObject.ActiveSelf = false;
        Assert.Equal(["opens for Wheat", "closes"], _story);
    }

    [Fact]
    public void What_appears_under_a_resting_mouse_waits_for_it_to_move()
    {
        Do(InputKind.PointerMove, 500, 250);
        Source("");
        Pass(1);
        Assert.Empty(_story);
        // 15 pixels are a real movement but stay on the icon, which is 100 wide.
        Do(InputKind.PointerMove, 515, 250);
        Pass(0.5f);
        Assert.Equal(["opens for Wheat"], _story);
    }

    [Fact]
    public void A_list_scrolls_through_a_source()
    {
        var view = Source("ShowDelay='0.3'", "<Scroll HasInertia='false'><Space height='200' />{0}<Space height='900' /></Scroll>")
            .SceneObject.GetInParents<ScrollView>()!;
        // The finger moves 150 pixels before the delay of 0.3 seconds is over. Without inertia the
        // offset stays at exactly 150, and the following second would have been long enough for a
        // tooltip.
        Do(InputKind.PointerDown, 500, 250, 0);
        Do(InputKind.PointerMove, 500, 400, 0);
        Pass(1);
        Do(InputKind.PointerUp, 500, 400, 0);
        Assert.Equal((150, 0), (view.Offset.Y, _story.Count));
    }

    // The window has a size of 2,000 by 1,000 units.
    [Theory]
    [InlineData(200, 100, 0, 0, 0, 130)]
    [InlineData(200, 100, 0, 400, -180, 400)]
    [InlineData(200, 100, -950, -480, -860, -350)]
    [InlineData(600, 1200, 300, 100, -80, 0)]
    [InlineData(600, 1200, -600, 100, -220, 0)]
    [InlineData(2400, 400, 0, 450, 0, 290)]
    public void A_panel_takes_the_first_place_with_room_or_else_stands_beside_the_click(
        float width, float height, float x, float y, float atX, float atY)
    {
        // The window has 1000 x 500 pixels, so this reference halves the scale and gives the
        // canvas 2000 x 1000 units.
        Root.Add(new CanvasScaler { ScaleMode = ScaleMode.ScaleWithScreenSize, ReferenceResolution = new Vector2(2000, 1000) });
        var fitter = Make<TooltipPositionFitter>(
            $"<Use template='TooltipFrame' width='{width}' height='{height}' TooltipPositionMode='FitLeftOrRightOfClickPosition' />");
        // Places count from the centre of the window, and 80 units stay free between click and
        // panel. At (0, 0) a height of 100 gives 50 + 80 = 130 above. At y 400 that would reach
        // 580, over the edge at 500, so the panel goes left by 100 + 80 = 180.
        Assert.Equal(new Vector2(atX, atY), fitter.GetFittingTooltipPosition(new Vector2(x, y)));
    }

    /// <summary>
    /// The text in around must contain {0}, which the icon replaces; otherwise Make finds no
    /// TooltipSource to return.
    /// </summary>
    private TooltipSource Source(string settings, string around = "{0}")
    {
        var source = $"<Icon size='100' component='TooltipSource' ZoneTypeSource='Wheat' TooltipView='Tip' {settings} />";
        return Make<TooltipSource>(around.Replace("{0}", source));
    }

    private object? Open(TooltipData data)
    {
        _story.Add($"opens for {data.ZoneType}");
        // The object is active before its components are initialised and the data is set.
        _tip.SceneObject.ActiveSelf = true;
        _tip.InitComponents();
        _tip.SetInitialData(data);
        return null;
    }

    private object? Close()
    {
        _story.Add("closes");
        _tip.SceneObject.ActiveSelf = false;
        return null;
    }

    private sealed class Tip : TooltipView;
}
