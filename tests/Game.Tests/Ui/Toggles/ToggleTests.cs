/*
 * Checks toggles, tabs, special buttons and the drop-down by the order and number of the callbacks
 * they raise. The stage sends pointer input at fixed places, or a test sets the state directly,
 * and lists or counters record the answers. Several tests hide or disable something halfway, to
 * see what state it comes back with.
 */
namespace Pallmere.Game.Tests;

public sealed class ToggleTests : WidgetStage
{
    private static readonly ToggleGroupView.ToggleData Open = new(Key.Wheat);
    private static readonly ToggleGroupView.ToggleData Locked = Open with { UnlockState = UnlockState.UnlockedNext };

    [Fact]
    public void Tabs_follow_their_data_and_the_last_open_choice_comes_back()
    {
        var tabs = Make<ToggleGroupView>("<Use template='TypeTabs' />");
        var told = new List<int>();
        tabs.UpdateView([Locked, Open, Open, Open, Open], told.Add);
        tabs.Toggles[4].Toggle.IsOn = true;
        tabs.UpdateView([Open, Open, Open, Open, Open], told.Add);
        Assert.Equal([false, false, false, false, true], tabs.Toggles.Select(tab => tab.Toggle.IsOn));

        tabs.UpdateView([Open with { IsInteractable = false }, Locked, Open], told.Add);
        // Only the locked tab shows a lock; one that is merely not interactable does not.
        Assert.Equal([false, true, false], tabs.SceneObject.GetAllInChildren<ToggleView>().Select(tab => tab.LockImage!.ActiveSelf));
        tabs.UpdateView([Locked], told.Add);
        // 1 is the first open tab, 4 the player's choice, which survives the second update untold.
        // With three tabs left, 0 cannot be used and 1 is locked, so 2 is chosen. A lone locked
        // tab leaves no choice, told as -1.
        Assert.Equal([1, 4, 2, -1], told);
    }

    [Fact]
    public void A_repeat_button_clicks_in_every_held_frame_and_on_release()
    {
        var button = Make<Button>("<Button as='RepeatButton' width='200' />");
        var clicks = 0;
        button.Clicked.Add(() => clicks++);
        Do(InputKind.PointerDown, 500, 250);
        // Drops whatever the press itself raised. What remains is three clicks for the held frames
        // and one for the release, and the second of waiting adds none.
        clicks = 0;
        Pass(0.15f);
        Do(InputKind.PointerUp, 500, 250);
        Pass(1);
        Assert.Equal(4, clicks);
    }

    [Fact]
    public void A_held_button_is_released_once_when_the_pointer_leaves_it()
    {
        var button = Make<HoldButton>("<Button as='HoldButton' width='200' />");
        var story = new List<string>();
        button.OnHoldCallback.Add(() => story.Add("held"));
        button.OnReleaseCallback.Add(() => story.Add("released"));
        Do(InputKind.PointerDown, 500, 250);
        Do(InputKind.PointerMove, 900, 250);
        // Marks the moment before the finger lifts: the release must come from leaving the button,
        // which ends at 600, and must not come again afterwards.
        story.Add("up");
        Do(InputKind.PointerUp, 900, 250);
        Assert.Equal(["held", "released", "up"], story);
    }

    /// <summary>
    /// A single option at the top opens downwards, scrolled to the top, 1. Option 10 of 21 is the
    /// middle one, so the list opens at 0.5, and from the bottom edge it opens upwards.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "top", 1, false)]
    [InlineData(21, 10, "bottom", 0.5f, true)]
    public void A_drop_down_opens_where_there_is_room_at_its_chosen_option(
        int options, int value, string edge, float position, bool isUpwards)
    {
        var dropdown = Make<Dropdown>($"<Dropdown anchor='{edge}' width='300' />");
        dropdown.SetOptions(Enumerable.Repeat("Hay", options));
        dropdown.Value = value;
        var up = new SceneObject();
        var down = new SceneObject();
        // Added before the list opens, since it has to switch its two targets when the direction
        // is known.
        dropdown.SceneObject.Add(new DropdownDirectionHandler { UpwardsDirectionTarget = up, DownwardsDirectionTarget = down });
        dropdown.Open();
        Assert.Equal(position, dropdown.List.Get<ScrollView>()!.NormalizedPosition.Y, 0.001f);
        Assert.Equal(isUpwards, dropdown.List.Transform.Position.Y > dropdown.Transform.Position.Y);
        Assert.Equal((isUpwards, !isUpwards), (up.ActiveSelf, down.ActiveSelf));
    }

    [Fact]
    public void Of_a_group_of_buttons_the_last_clicked_is_selected_unless_it_is_locked()
    {
        ToggleButton[] buttons = [New(), New(), New()];
        var clicks = 0;
        buttons[0].Interactable = buttons[1].Interactable = true;
        buttons[1].Clicked.Add(() => clicks++);
        Cover(new ToggleButtonGroup { ToggleButtons = buttons });

        // Button 1 is clicked twice but raises Clicked once, as it is selected by then. Button 2
        // was never made interactable, so its click leaves the selection alone.
        foreach (var index in new[] { 0, 1, 1, 2 })
            buttons[index].OnPointerClick(null!);

        Assert.Equal([false, true, false], buttons.Select(button => button.Selected));
        Assert.Equal(1, clicks);
        // Hiding a selected button also takes its selection away.
        buttons[1].SceneObject.ActiveSelf = false;
        Assert.False(buttons[1].Selected);

        ToggleButton New() =>
            Cover(new ToggleButton { Animator = new SceneObject().Add(new Animator { States = [] }) }).Get<ToggleButton>()!;
    }

    [Fact]
    public void A_toggles_second_picture_catches_up_with_what_happened_while_it_was_hidden()
    {
        var toggle = Make<Toggle>("<Toggle />");
        var cross = Make<Image>("<Image icon='disc' />");
        var pictures = toggle.SceneObject.Add(new TwoPictureToggle { Toggle = toggle, DisabledGraphic = cross });
        toggle.IsOn = true;
        Assert.False(cross.SceneObject.ActiveSelf);

        // While disabled the component misses the change, so on being enabled it must read the
        // toggle's state itself instead of waiting for the next change.
        pictures.Enabled = false;
        toggle.IsOn = false;
        pictures.Enabled = true;
        Assert.True(cross.SceneObject.ActiveSelf);
    }
}
