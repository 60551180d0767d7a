/*
 * Covers small components that need no screen of their own, one behaviour for each test. Widgets
 * are made from templates, plain scene components are added to objects directly, and `Pass` lets
 * time run where a component needs it to act. The tests share only what the stage provides.
 */
namespace Pallmere.Game.Tests;

public sealed class SmallComponentTests : WidgetStage
{
    [Fact]
    public void A_toggle_group_passes_over_a_child_that_is_no_toggle()
    {
        // The blank between the toggles has no Toggle, so a group that took each child for one
        // would trip over it.
        var group = Make<BetterToggleGroup>("""<Row component="BetterToggleGroup"><Toggle /><Space /><Toggle /></Row>""");
        var toggles = group.SceneObject.GetAllInChildren<Toggle>();
        var heard = new List<Toggle>();
        group.Changed += heard.Add;
        Pass();

        toggles[0].IsOn = true;
        toggles[1].IsOn = true;

        // Each switching on is heard once. The first toggle gives way to the second without adding
        // an entry of its own.
        Assert.Equal(toggles, heard);
        Assert.Same(toggles[1], group.Active());
    }

    [Fact]
    public void An_item_is_centred_in_its_scroll_view()
    {
        var scroll = Make<ScrollView>("""
            <Scroll sideways="true" anchor="center" width="400" height="100">
              <Box width="500" height="80" /><Box name="Item" width="100" height="80" /><Box width="500" height="80" />
            </Scroll>
            """);
        var item = (Rectangle)scroll.Content.SceneObject.Children[1].Transform;
        // Makes sure that the item starts out of sight: 500 of content lies before it and the
        // window is 400 wide. Otherwise the centring might have nothing to do.
        Assert.True(item.TransformBoundsTo(scroll.Window).Min.X > scroll.Window.Rect.Max.X);

        scroll.CenterItemHorizontally(item);

        Assert.Equal(scroll.Window.Rect.Center.X, item.TransformBoundsTo(scroll.Window).Center.X, 0.01f);
    }

    [Fact]
    public void A_bone_turns_by_its_speed()
    {
        var sails = new SceneObject();
        sails.Add(new BoneRotator { Bone = sails.Transform, Speed = new(0, 45, 0) });

        Pass(seconds: 2);

        // 45 degrees a second for two seconds is a quarter turn about the upright axis, which
        // brings Forward onto X. The tolerance leaves room for the time steps.
        Assert.InRange(Vector3.Distance(sails.Transform.Forward, Vector3.UnitX), 0, 0.05f);
    }

    [Fact]
    public void An_element_is_left_out_only_on_its_platforms()
    {
        var here = Cover(new PlatformSpecificObject { DisabledPlatforms = [Platform.Current] });
        // Lists each platform but the current one, so the element has to stay.
        var elsewhere =
            Cover(new PlatformSpecificObject { DisabledPlatforms = [.. Enum.GetValues<PlatformKind>().Except([Platform.Current])] });
        Pass();
        Assert.Equal((false, true), (here.ActiveSelf, elsewhere.ActiveSelf));
    }

    [Fact]
    public void An_animated_button_that_was_hidden_comes_back_untoggled()
    {
        var button = Make<SimpleBoolAnimationButton>("<Button width='200' component='SimpleUiAnimation SimpleBoolAnimationButton' />");
        Click(500, 250);
        Assert.True(button.IsToggled());

        // Hiding alone must reset the state, as there is no second click.
        button.SceneObject.ActiveSelf = false;
        button.SceneObject.ActiveSelf = true;

        Assert.False(button.IsToggled());
    }

    [Fact]
    public void A_need_shows_its_amount_only_while_it_has_one()
    {
        var need = Make<AmountTypeRequirementView>("<Use template='Need' />");
        need.Init(Key.Wheat);
        // Without amounts the label is switched off. The later call must switch it on again and
        // writes what one has before what is needed, 3/5.
        Assert.False(need.AmountText.SceneObject.ActiveSelf);

        need.Init(Key.Milk, requiredAmount: 5, currentAmount: 3);

        Assert.Equal(("3/5", true), (need.AmountText.Text, need.AmountText.SceneObject.ActiveSelf));
        Assert.Equal(Key.Milk, need.Tooltip!.ZoneTypeSource);
    }

    [Fact]
    public void A_panel_asks_for_its_final_places_each_time_it_is_switched_on()
    {
        var service = new UiRebuildService { MessageHub = Hub, TickProvider = Ticks };
        var told = 0;
        // The service has to run and be registered before the panel is made, because the panel
        // asks for its rebuild as soon as it is active.
        service.Start();
        Services.Add(service);
        // Counts rebuilds that were carried out, not requests. They come a little later, hence the
        // passes of 0.2 seconds.
        Hub.Subscribe<UiRebuildService.ForceRebuildLayoutExecuted>(_ => told++);
        var panel = Make<ForceRebuildLayoutComponent>(
            """<Box component="ForceRebuildLayoutComponent"><Row id="_layoutGroups[]" /></Box>""");
        Pass(0.2f);
        Assert.Equal(1, told);

        panel.SceneObject.ActiveSelf = false;
        panel.SceneObject.ActiveSelf = true;
        Pass(0.2f);

        Assert.Equal(2, told);
    }
}
