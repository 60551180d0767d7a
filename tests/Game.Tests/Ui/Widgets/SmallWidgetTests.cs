/*
 * Covers small widgets, each made from a few lines of XML and driven by clicks, messages or direct
 * calls. Widgets with anchor center lie around (500, 250), the middle of the window, and the x
 * values of the tests follow from their widths. Animated values are read after enough frames for
 * the animation to end, or in each frame where the way there matters. Counters read their amounts
 * through callbacks, so a test changes a local variable and then publishes an event or forces an
 * update.
 */
namespace Pallmere.Game.Tests;

public sealed class SmallWidgetTests : WidgetStage
{
    [Fact]
    public void What_is_pressed_shrinks_and_wobbles_back_to_its_size()
    {
        var box = Make<WiggleGameObject>("""<Box component="WiggleGameObject" size="200" anchor="center" touch="true" />""").Transform;
        Do(InputKind.PointerDown, 500, 250);
        Pass(0.2f);
        Assert.Equal(0.9f, box.LocalScale.X, 0.001f);
        Do(InputKind.PointerUp, 500, 250);
        Pass();
        // One frame after the release the scale has already passed 1, and half a second later it
        // is back at exactly 1.
        Assert.True(box.LocalScale.X > 1);
        Pass(0.5f);
        Assert.Equal(Vector3.One, box.LocalScale);
    }

    [Fact]
    public void A_button_plays_its_animation_to_and_fro_and_comes_back_untoggled()
    {
        var button = Make<SimpleBoolAnimationButton>("""
            <Button component="SimpleUiAnimation SimpleBoolAnimationButton" width="200" Support="RotationZ" RotationZ="20" Duration="0.2" />
            """);
        // Each click reverses the state, and 0.4 seconds are twice the duration of the animation.
        // The third click leaves the button toggled, which the reset below needs in order to prove
        // anything.
        foreach (var turn in (float[])[20, 0, 20])
        {
            Click(500, 250);
            Pass(0.4f);
            Assert.Equal(turn, button.Transform.LocalEulerAngles.Z, 0.1f);
        }

        // Switching the object off and on must clear both the toggled state and the rotation.
        button.SceneObject.ActiveSelf = false;
        button.SceneObject.ActiveSelf = true;
        Pass(0.4f);
        Assert.Equal((false, 0), (button.IsToggled(), MathF.Round(button.Transform.LocalEulerAngles.Z)));
    }

    [Fact]
    public void A_press_or_a_call_sets_the_switch_of_an_animator()
    {
        var view = Make<FadeInOutAnimatorView>("""
            <Box component="FadeInOutAnimatorView SetAnimatorParameterOnButtonPressed" size="200" anchor="center" touch="true"
                 AnimatorParameterName="IsOpen" Parameter="IsOpen" ValueToSet="false">
              <Animator><State name="Open" if="IsOpen" /><State name="Shut" /></Animator>
            </Box>
            """);
        // The view sets IsOpen to true and the press sets it to false, so the two work against
        // each other on one animator.
        view.Open();
        Pass();
        Assert.Equal("Open", view.Animator.Current!.Name);
        Do(InputKind.PointerDown, 500, 250);
        Pass();
        Assert.Equal("Shut", view.Animator.Current!.Name);
    }

    [Theory]
    [InlineData(500, "released clicked")]
    [InlineData(900, "released")]
    public void A_press_is_released_wherever_it_ends_and_a_click_only_where_it_began(float x, string story)
    {
        var box = Make<CustomPointerClickHandler>("""<Box component="CustomPointerClickHandler ClickDetector" size="200" anchor="center" />""");
        var heard = new List<string>();
        var detected = false;
        box.Clicked.Add(() => heard.Add("clicked"));
        box.Released.Add(() => heard.Add("released"));
        box.Get<ClickDetector>()!.OnClickAction = () => detected = true;
        Do(InputKind.PointerDown, 500, 250);
        Do(InputKind.PointerUp, x, 250);
        // The box reaches from 400 to 600. At 500 the release comes before the click and the
        // detector answers too; at 900 the release stands alone.
        Assert.Equal((story, x == 500), (string.Join(' ', heard), detected));
    }

    [Fact]
    public void Of_a_group_of_buttons_the_last_clicked_is_selected_unless_it_is_inactive()
    {
        const string Button = """<Box id="ToggleButtons[]" component="ToggleButton" size="200"><Animator id="Animator"><State name="Rest" /></Animator></Box>""";
        // Three buttons of 200 without a gap fill 200 to 800, which puts their centres at 300, 500
        // and 700.
        var group = Make<ToggleButtonGroup>($"""<Row component="ToggleButtonGroup" anchor="center" gap="0">{Button}{Button}{Button}</Row>""");
        // The third button isn't made interactable, so the click at 700 leaves the second one
        // selected.
        group.ToggleButtons[0].Interactable = group.ToggleButtons[1].Interactable = true;
        foreach (var (x, selected) in ((float, int)[])[(300, 0), (500, 1), (700, 1)])
        {
            Click(x, 250);
            // Assert.Single also fails if two buttons are selected at once, or none.
            Assert.Same(group.ToggleButtons[selected], Assert.Single(group.ToggleButtons, static button => button.Selected));
        }
    }

    [Fact]
    public void A_toggle_shows_its_other_picture_while_it_is_off()
    {
        var toggle = Make<TwoPictureToggle>("""<Toggle component="TwoPictureToggle"><Icon id="DisabledGraphic" size="40" /></Toggle>""");
        // The toggle starts in the off state.
        Assert.True(toggle.DisabledGraphic.SceneObject.ActiveSelf);
        toggle.Toggle.IsOn = true;
        Assert.False(toggle.DisabledGraphic.SceneObject.ActiveSelf);
    }

    [Theory]
    [InlineData("top", false)]
    [InlineData("bottom", true)]
    public void The_arrow_of_a_drop_down_points_to_its_list(string edge, bool isUpwards)
    {
        var arrows = Make<DropdownDirectionHandler>($"""
            <Dropdown anchor="{edge}" width="300">
              <Box component="DropdownDirectionHandler"><Box id="UpwardsDirectionTarget" /><Box id="DownwardsDirectionTarget" /></Box>
            </Dropdown>
            """);
        var dropdown = arrows.SceneObject.GetInParents<Dropdown>()!;
        dropdown.SetOptions(["Hay", "Straw"]);
        // At the bottom edge the list has to open upwards. The direction is known once the list is
        // open, and one arrow is active at a time.
        dropdown.Open();
        Assert.Equal((isUpwards, !isUpwards), (arrows.UpwardsDirectionTarget.ActiveSelf, arrows.DownwardsDirectionTarget.ActiveSelf));
    }

    [Fact]
    public void A_picker_of_types_begins_at_its_default_and_goes_round()
    {
        var picker = Make<ZoneTypeIndexListBox>("""<Use template="Picker" kind="ZoneTypeIndexListBox" />""");
        picker.Init([Key.Wheat, Key.Corn, Key.Peas], Key.Peas, allowOptionCycling: true);
        Assert.Equal("3/3", picker.LabelField.Text);
        // From the third of three types the next step leads back to the first, as cycling is
        // allowed.
        picker.Next.Clicked.Raise();
        Assert.Equal(("1/3", Key.Wheat), (picker.LabelField.Text, picker.Selected));
        // Without types the default of Peas has no effect: the label is empty, the selection is
        // None and the button is locked.
        picker.Init([], Key.Peas, allowOptionCycling: true);
        Assert.Equal(("", Key.None, false), (picker.LabelField.Text, picker.Selected, picker.Next.Interactable));
    }

    [Theory]
    [InlineData(0.25f, 400)]
    [InlineData(7, 700)]
    public void A_gauge_stays_between_its_markers(float share, float x)
    {
        var gauge = Make<GaugeView>("""
            <Box component="GaugeView" anchor="center" width="420" height="20">
              <Box id="MinPositionMarker" anchor="left" size="20" /><Box id="MaxPositionMarker" anchor="right" size="20" />
              <Box id="IndicatorObjectTransform" anchor="center" size="20" />
            </Box>
            """);
        // The markers are 20 wide at the ends of a box of 420, so their centres are 400 apart, at
        // 300 and 700 in the window.
        var min = gauge.MinPositionMarker.Position.X;
        var max = gauge.MaxPositionMarker.Position.X;
        gauge.SetPercentage(share);
        // Turns the expected x back into a share: 400 gives 0.25 and 700 gives 1. A share of 7
        // therefore stops at the right marker.
        Assert.Equal((x - 300) / 400, (gauge.IndicatorObjectTransform.Position.X - min) / (max - min), 0.001f);
    }

    [Fact]
    public void A_filled_image_runs_full_before_it_shows_a_lower_share()
    {
        var bar = Make<ProgressBarFillAmountView>("""<Image component="ProgressBarFillAmountView" kind="Filled" size="100" />""");
        var shares = new List<float>();
        var ends = 0;
        bar.OnComplete = () => ends++;
        bar.SetPercentageInstantly(0.8f);
        bar.SetPercentage(0.3f);
        // 45 frames are 2.25 seconds, time enough for both parts of the way.
        for (var frame = 0; frame < 45; frame++)
        {
            Pass();
            shares.Add(bar.Image.FillAmount);
        }

        // The bar rises from 0.8 to full, starts again near empty and rises to 0.3. The limits of
        // 0.95 and 0.1 allow for frames that miss the exact ends. The callback comes once, for the
        // full bar.
        Assert.Equal((true, true, 0.3f, 1), (shares.Max() > 0.95f, shares.Min() < 0.1f, shares[^1], ends));
    }

    [Fact]
    public void A_hairline_is_a_pixel_thick_at_any_scale()
    {
        // At a scale of 0.25 four units make one pixel, so the height of 1 in the template must
        // become 4.
        Root.Get<UiCanvas>()!.ScaleFactor = 0.25f;
        var line = Make<HairlineUi>("""<Column anchor="center" width="300"><Box component="HairlineUi" height="1" width="fill" /></Column>""");
        Assert.Equal(4, ((Rectangle)line.Transform).Size.Y);
    }

    [Theory]
    [InlineData(PlatformKind.Desktop, 2, true)]
    [InlineData(PlatformKind.Browser, -2, false)]
    public void A_browser_may_turn_the_wheel_around_and_leave_elements_out(PlatformKind platform, float speed, bool isShown)
    {
        // The platform is static and Dispose doesn't reset it, hence the finally block.
        Platform.Current = platform;
        try
        {
            var scroll = Make<DefaultScrollRect>("""<Scroll as="DefaultScrollRect" ScrollSpeed="2" ReverseScrollDirectionInWebGL="true" />""");
            var element = Cover(new PlatformSpecificObject { DisabledPlatforms = [PlatformKind.Browser] });
            Pass();
            Assert.Equal((speed, isShown), (scroll.WheelSensitivity, element.ActiveSelf));
        }
        finally
        {
            Platform.Current = PlatformKind.Desktop;
        }
    }

    [Fact]
    public void A_way_into_the_shop_follows_its_connection()
    {
        var button = Make<RequireConnectedShopButton>("""<Button component="RequireConnectedShopButton" />""").CashShopButton;
        // Until a connection is announced, the button is locked.
        Assert.False(button.Interactable);
        Hub.Publish(new CashShopConnectedEvent());
        Assert.True(button.Interactable);
        Hub.Publish(new CashShopDisconnectedEvent());
        Assert.False(button.Interactable);
    }

    [Fact]
    public void A_counter_falls_once_by_a_price_whose_coins_fly_to_a_building()
    {
        var counter = Make<DropTargetProgress>("<Label component='DropTargetProgress' />");
        var amount = 408;
        var shown = new List<int>();
        counter.Init<ZoneCurrencyChangedEvent>(default, Key.SoftCurrency, () => amount);
        Hub.Publish(new ResourcesDroppedEvent(Key.SoftCurrency, 5));
        // These coins land while the amount is unchanged, so the counter must stay at 408.
        Land();
        amount = 393;
        // The price of 15 is announced here, but its coins land four frames later. Their landing
        // must not lower the counter a second time or lift it again.
        Hub.Publish(new ZoneCurrencyChangedEvent());
        Look(4);
        Land();
        Look(80);
        Assert.Equal((408, 393), (shown[0], shown[^1]));
        // The values equal their own descending order, so the counter has never risen on its way
        // down.
        Assert.Equal(shown.OrderDescending(), shown);

        void Land()
        {
            Hub.Publish(new ResourceDropArrivedEvent(Key.SoftCurrency, 0));
            Look(1);
        }

        void Look(int frames)
        {
            for (; frames > 0; frames--)
            {
                Pass();
                // Reads the number as the player sees it, without the markup of the label.
                shown.Add(int.Parse(Plain(counter.Get<Label>()!)));
            }
        }
    }

    [Fact]
    public void Counters_show_their_share_on_a_slider_or_as_a_size()
    {
        var slider = Make<DropTargetProgressSlider>("""<Box component="DropTargetProgressSlider"><Slider id="Slider" /></Box>""");
        var column = Make<DropTargetProgressRect>("""
            <Box component="DropTargetProgressRect" Orientation="Vertical"><Box id="Bar" anchor="bottom" width="20" height="200" /></Box>
            """);
        var amount = 3;
        var fulls = 0;
        column.OnProgressBarFullEvent = () => fulls++;
        foreach (var counter in (DropTargetProgress[])[slider, column])
            counter.Init<ZoneCurrencyChangedEvent>(default, Key.SoftCurrency, () => amount, () => 12);
        Pass(0.2f);
        // 3 of 12 are a quarter: 0.25 on the slider and 50 of 200 in height, while the width stays
        // at 20.
        Assert.Equal((0.25f, new Vector2(20, 50), 0), (slider.Slider.Value, column.Bar.Size, fulls));
        amount = 15;
        // Updates at once, without an event or a frame. 15 of 12 stop at the full height of 200
        // and report a full bar once.
        column.ForceUpdate();
        Assert.Equal((200, 1), (column.Bar.Size.Y, fulls));
    }
}
