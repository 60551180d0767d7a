/*
 * Exercises the widgets of the sample screens with a simulated pointer and wheel, window resizing
 * and skipped time. Each test hands one of the iterators below to SampleCards.Play; the iterator
 * opens its screen, acts on it, waits and then compares positions or values. Browse passes its
 * open screen on to TurnShelf and SlideStrip, which need the second tab to be showing. Many waits
 * are part of the checks, since they have to outlast the delays and motion of the widgets, so
 * shortening them can break a test.
 */
namespace Pallmere.Play.Tests;

public sealed class WidgetTests
{
    [Fact]
    public void Bars_fill_counters_count_timers_run_and_a_thing_is_carried_to_a_basket() => SampleCards.Play(CountAndCarry);

    [Fact]
    public void Tabs_switch_and_lists_follow_wheel_and_drag_and_snap() => SampleCards.Play(Browse);

    [Fact]
    public void A_tooltip_finds_room_in_every_corner_of_three_windows() => SampleCards.Play(PointIntoCorners);

    [Fact]
    public void A_payment_asks_once_more_and_help_comes_and_goes() => SampleCards.Play(AskAndHelp);

    [Fact]
    public void The_question_about_a_price_finds_room_beside_it_in_every_corner_of_two_windows() => SampleCards.Play(AskInCorners);

    private static IEnumerator CountAndCarry(Player player)
    {
        yield return SampleCards.Open<SampleBarn>(player);
        var barn = player.Screen<SampleBarn>();
        var clock = player.Services.TimeService;
        var story = new List<string>();
        var end = clock.GetDateTimeNow().AddMinutes(90);
        barn.Timer.StartUpdate(end);
        barn.EndTimer.StartTimerUpdate(() => end - clock.GetDateTimeNow());
        barn.Bar.SetPercentage(0.75f, new TextUpdateOptions(0, 150, 200, AutomaticUpdate: true));
        // Milestones are evenly spaced on the bar whatever their values. Progress 45 fills the two
        // segments up to 30 and half of the one from 30 to 60, which makes 2.5 of 4 segments. It
        // passes 10 and 30, hence the events for index 1 and 2; the handler has to be attached
        // before the progress is set.
        barn.Milestones.SetMilestones([0, 10, 30, 60, 100], 0);
        barn.Milestones.MilestoneReachedEvent += index => story.Add($"milestone {index}");
        barn.Milestones.SetProgress(45, instantly: false);
        // Read while about 90 minutes remain, to be compared with the colour after the skip.
        var calm = barn.EndTimer.NumberText.Color;
        yield return player.Wait(0.2f);
        // Shortly after the start the number has to be on its way, neither still 0 nor already
        // 150.
        Assert.InRange(int.Parse(barn.Bar.TextElement!.Text.Split(' ')[0]), 1, 149);

        // Of the 90 minutes about 44.5 are left after this, so the timer's text begins with 44m.
        // The skip also gives the bars time to finish.
        yield return player.Skip(TimeSpan.FromMinutes(45.5));
        Assert.Equal("150 / 200", barn.Bar.TextElement.Text);
        Assert.Equal(0.75f, barn.Bar.Progressbar.Size.X / ((Rectangle)barn.Bar.Transform).Size.X, 0.001f);
        Assert.Equal(2.5f / 4, barn.Milestones.ProgressBarProgressImage.Size.X / barn.Milestones.ProgressBar.Size.X, 0.001f);
        Assert.StartsWith("44m ", barn.Timer.TimeLeftText.Text);
        Assert.NotEqual(calm, barn.EndTimer.NumberText.Color);

        barn.Basket.OnDraggableDrop += _ => story.Add("dropped");
        barn.Carried.OnPointerClickCallback += _ => story.Add("clicked");
        var home = Player.PlaceOf(barn.Carried.SceneObject);
        var size = barn.Carried.RectTransform.Size;
        // Runs during both drags below: the thing has to stay within a pixel of the pointer and
        // keep its size, even while it hangs under another parent.
        barn.Carried.OnDragCallback += (carried, pointer) =>
            Assert.True(Vector2.Distance(Player.PlaceOf(carried.SceneObject), pointer.Position) < 1 && carried.RectTransform.Size == size);
        // The first drag ends away from the basket and must leave no trace in the story. The
        // second ends on it and adds one drop. Neither may count as a click, and after both the
        // thing has to be back home.
        yield return player.Drag(home, home + new Vector2(0, 200));
        yield return player.Drag(home, Player.PlaceOf(barn.Basket.SceneObject));
        Assert.Equal(["milestone 1", "milestone 2", "dropped"], story);
        Assert.True(Vector2.Distance(home, Player.PlaceOf(barn.Carried.SceneObject)) < 0.1f);

        barn.Amounts.Value = 17;
        yield return player.Click(barn.Amounts);
        yield return player.Picture("widgets-counters");
        // Values count from zero, so the child at index 18 is the option with the text 19.
        // Starting at 17 puts the list near its end when it opens.
        yield return player.Click(barn.Amounts.Content.Children[18].Get<Toggle>()!);
        Assert.Equal(18, barn.Amounts.Value);
    }

    private static IEnumerator Browse(Player player)
    {
        yield return SampleCards.Open<SampleBarn>(player);
        var barn = player.Screen<SampleBarn>();
        var list = barn.Ranking;
        var middle = Player.PlaceOf(barn.Pages[0]);
        // In a wide window the two columns stand side by side. After the change to 720 by 1280
        // below, the same two have to share one X, stacked above each other.
        Assert.True(middle.X > Player.PlaceOf(barn.Counters.SceneObject).X + 100);
        yield return Wheel(player, middle, -5);
        Assert.InRange(list.FirstVisibleListIndex, 5, 8);

        // A quick throw over three frames. The list has to run on by more than ten rows after the
        // release, which is why the index at that moment is kept.
        yield return player.Drag(middle - new Vector2(0, 100), middle + new Vector2(0, 150), frames: 3);
        var atRelease = list.FirstVisibleListIndex;
        yield return player.Wait(3);
        Assert.True(list.FirstVisibleListIndex > atRelease + 10);
        list.StartRoutine(list.ScrollToRoutine(999, new Vector2(0.5f), maxVelocity: 2000));
        yield return player.Until(() => list.LastVisibleListIndex == 999);
        // Although the list holds 1000 ranks, the number of row objects must stay near what fits
        // into the view.
        Assert.InRange(list.SceneObject.Children.Count, 8, 16);

        yield return player.Click(barn.Tabs.Tabs[1]);
        Assert.Equal([false, true], barn.Pages.Select(page => page.IsActive));
        yield return TurnShelf(player, barn);
        yield return SlideStrip(player, barn.Strip);

        player.Robot.Resize(720, 1280);
        yield return player.Wait(0.3f);
        yield return player.Picture("widgets-upright");
        // The shelf was left at its end by TurnShelf, and the resize must not move it away from
        // there.
        Assert.Equal(1, barn.Goods.NormalizedPosition.X, 0.002f);
        Assert.Equal(Player.PlaceOf(barn.Counters.SceneObject).X, Player.PlaceOf(barn.Pages[1]).X, 1f);
        yield return player.Click(barn.SceneObject.GetInChildren<CloseViewButton>()!.Get<Button>()!);
        yield return player.UntilClosed<SampleBarn>();
    }

    /// <summary>
    /// Follows the shelf from its start to its end. The position runs from 0 to 1 over five steps:
    /// a drag of 30 pixels snaps to 1/5, one wheel step leads to 2/5, and the button goes on to the
    /// end, where it has to switch itself off.
    /// </summary>
    private static IEnumerator TurnShelf(Player player, SampleBarn barn)
    {
        yield return player.Wait(0.1f);
        var middle = Player.PlaceOf(barn.Goods.SceneObject);
        yield return player.Drag(middle, middle - new Vector2(30, 0));
        yield return player.Wait(2);
        Assert.Equal(1 / 5f, barn.Goods.NormalizedPosition.X, 0.002f);
        yield return Wheel(player, middle, -1);
        Assert.Equal(2 / 5f, barn.Goods.NormalizedPosition.X, 0.002f);
        yield return player.Click(barn.Shelf.RightScrollButton!);
        yield return player.Wait(2);
        Assert.Equal(1, barn.Goods.NormalizedPosition.X, 0.002f);
        Assert.False(barn.Shelf.RightScrollButton!.Interactable);
    }

    private static IEnumerator SlideStrip(Player player, ScrollRectExtended strip)
    {
        var middle = Player.PlaceOf(strip.SceneObject);
        // Forty frames make this a slow pull, unlike the throw in Browse. The strip then has to
        // settle with an item in its middle, the third here and the fourth after a wheel step.
        yield return player.Drag(middle, middle - new Vector2(60, 0), frames: 40);
        yield return player.Wait(5);
        Assert.Equal(middle.X, Player.PlaceOf(strip.Content.SceneObject.Children[2]).X, 3f);
        yield return Wheel(player, middle, -1);
        yield return player.Wait(4);
        Assert.Equal(middle.X, Player.PlaceOf(strip.Content.SceneObject.Children[3]).X, 3f);
    }

    private static IEnumerator PointIntoCorners(Player player)
    {
        yield return SampleCards.Open<SampleCorners>(player);
        foreach (var (width, height) in new[] { (720, 1280), (900, 900), (1280, 720) })
        {
            player.Robot.Resize(width, height);
            foreach (var item in player.Screen<SampleCorners>().Items)
            {
                // The previous tooltip may cover the next item.
                player.Robot.Move(width / 2, 20);
                yield return player.UntilClosed<SampleTooltip>();
                yield return player.Wait(0.2f);
                var place = Player.PlaceOf(item.SceneObject);
                player.Robot.Move(place.X, place.Y);
                // The two waits enclose the tooltip's delay: after 0.3 seconds over the item it
                // must still be closed, and after 0.9 seconds in total it must be open.
                yield return player.Wait(0.3f);
                Assert.False(player.IsOpen<SampleTooltip>());
                yield return player.Wait(0.6f);
                var tooltip = player.Screen<SampleTooltip>();
                var panel = Player.AreaOf(tooltip.Panel);
                var canvas = tooltip.Canvas;
                Assert.Equal(item.Image.ZoneType, tooltip.TooltipData.ZoneType);
                Assert.True(Player.IsInWindow(tooltip.Panel));
                // Sizes in the canvas are not window pixels, so the scale factor converts them
                // before they are compared with the panel's area.
                var halfItem = ((Rectangle)item.Transform).Size.X / 2 * canvas.ScaleFactor;
                // Growing the panel by half an item must not reach the item's centre, but 20
                // pixels more must. The tooltip thus keeps clear of the item and still stands
                // close to it.
                Assert.True(!panel.Grow(halfItem).Contains(place) && panel.Grow(halfItem + 20).Contains(place));
            }
        }

        yield return player.Picture("widgets-tooltip");
        player.Robot.Move(640, 20);
        yield return player.UntilClosed<SampleTooltip>();
    }

    private static IEnumerator AskInCorners(Player player)
    {
        yield return SampleCards.Open<SampleCorners>(player);
        foreach (var (width, height) in new[] { (720, 1280), (1280, 720) })
        {
            player.Robot.Resize(width, height);
            yield return player.Wait(0.3f);
            foreach (var item in player.Screen<SampleCorners>().Items)
            {
                var price = (Rectangle)item.Transform;
                // The item plays the part of a price button, with its centre and size given to the
                // question. The confirm action fails the test, because the click below lands on
                // the price and has to close the question without paying.
                player.Services.UiServiceWrapper.OpenUi(UiViewTypes.Get(nameof(ButtonConfirmView)), new ConfirmUiData
                {
                    ButtonPosition = price.ToWorldPoint(new Vector3(price.Rect.Center, 0)), ButtonSize = price.Size,
                    Price = new(Key.HardCurrency, 14), ConfirmAction = static () => Assert.Fail("The price itself confirms."),
                });
                yield return player.Wait(0.7f);
                var question = player.Screen<ButtonConfirmView>().Container;
                Assert.True(Player.IsInWindow(question));
                Assert.False(Player.AreaOf(question).Overlaps(Player.AreaOf(price)));
                yield return player.Click(Player.PlaceOf(item.SceneObject));
                yield return player.UntilClosed<ButtonConfirmView>();
            }
        }
    }

    private static IEnumerator AskAndHelp(Player player)
    {
        yield return SampleCards.Open<SampleCorners>(player);
        var card = player.Screen<SampleCorners>();
        var answers = new List<string>();
        var question = new ConfirmUiData
        {
            ButtonPosition = card.Pay.Transform.Position, Price = new(Key.HardCurrency, 14),
            ConfirmAction = () => answers.Add("yes"), CancelAction = () => answers.Add("no"),
        };
        for (var times = 0; times < 2; times++)
        {
            player.Services.UiServiceWrapper.OpenUi(UiViewTypes.Get(nameof(ButtonConfirmView)), question);
            yield return player.Wait(0.7f);
            yield return player.Picture("widgets-confirm");
            // The first round clicks the pay button behind the question, which counts as a no; the
            // second clicks the question's own button for a yes.
            yield return player.Click(times == 0 ? card.Pay.SceneObject : player.Screen<ButtonConfirmView>().ConfirmButton.SceneObject);
            yield return player.UntilClosed<ButtonConfirmView>();
        }

        Assert.Equal(["no", "yes"], answers);
        player.Services.UiServiceWrapper.OpenUi(UiViewTypes.Get(nameof(ButtonConfirmView)), question);
        yield return player.Wait(0.7f);
        // The question is already open when the window shrinks, and its button has to remain
        // within reach of a click. The third answer proves that the click arrived.
        player.Robot.Resize(400, 700);
        yield return player.Wait(0.3f);
        yield return player.Click(player.Screen<ButtonConfirmView>().ConfirmButton);
        Assert.Equal(3, answers.Count);
        player.Robot.Resize(1280, 720);
        // The help panel is closed in three ways in turn: by its own button after a resize, by a
        // click beside it, and by Escape. Escape may close the panel alone, so the screen
        // underneath has to be open still.
        yield return player.Click(card.Help.HelpPanelButton);
        player.Robot.Resize(400, 700);
        yield return player.Wait(0.3f);
        yield return player.Click(card.Help.OkButton);
        player.Robot.Resize(1280, 720);
        yield return player.Click(card.Help.HelpPanelButton);
        Assert.True(card.Help.HelpPanel.SceneObject.IsActive);
        yield return player.Click(new Vector2(300, 100));
        Assert.False(card.Help.HelpPanel.SceneObject.IsActive);
        yield return player.Click(card.Help.HelpPanelButton);
        player.Robot.Hit(KeyCode.Escape);
        yield return player.Wait(0.5f);
        Assert.Equal((false, true), (card.Help.HelpPanel.SceneObject.ActiveSelf, player.IsOpen<SampleCorners>()));
    }

    /// <summary>
    /// The pointer moves there first, so that the widget under it is the one to receive the wheel.
    /// Negative steps lead forward in the lists, and the wait lets the scrolling come to rest
    /// before a caller measures.
    /// </summary>
    private static IEnumerator Wheel(Player player, Vector2 place, float steps)
    {
        player.Robot.Move(place.X, place.Y);
        player.Robot.Wheel(place.X, place.Y, steps);
        yield return player.Wait(2);
    }
}
