/*
 * Plays the order board: choosing, delivering and deleting orders, and finding or buying the goods
 * they lack. The scripts open the board with Open and choose a note with Select, which also checks
 * that the choice took effect. OrderIn reads the order behind a slot from the simulation, so a
 * replaced order shows in a changed id even where the view looks alike. Orders are read before the
 * action that replaces them, because the slot then holds another one. Clicks at remembered places
 * imitate players who are faster than the animations.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Game.Farm.TaskboardOrderView;

namespace Pallmere.Play.Tests;

public class OrderBoardTests
{
    private static readonly EntityId Board = DesignIds.Of("Home/Orderboard");
    /// <summary>
    /// Shared by most scripts. Those that need another level derive a copy using "with", so this
    /// one stays unchanged.
    /// </summary>
    private static readonly PlaySetup ThirdLevel = new() { AfterQuest = "OpenWindmill" };

    [Fact]
    public void An_order_is_selected_delivered_and_paid_when_its_reward_is_claimed()
    {
        Player.Play(Script, ThirdLevel);

        static IEnumerator Script(Player player)
        {
            var order = OrderIn(player, 2);
            order.Stacks.ForEach(goods => player.Give(goods.ZoneType, goods.Value));
            // Taken after the goods were given, so it holds what the player owns right before the
            // delivery.
            var held = order.Stacks.ConvertAll(goods => player.AmountOf(goods.ZoneType));
            var coins = player.AmountOf(SoftCurrency);
            var experience = player.AmountOf(CharacterXp);
            yield return Open(player);
            var screen = player.Screen<TaskboardView>();
            Assert.Equal(3, screen.Orders.Count(card => card.SceneObject.ActiveSelf));
            // The board must open with an order selected that can be delivered, which is the case
            // since the goods for slot 2 were given.
            Assert.True(screen.Orders[screen.SelectedSlotIndex].IsOrderFulfilled);
            Assert.All(screen.Orders.Take(3), static note => Assert.Equal(
                note.OrderSlot.OrderConfigData.Stacks!.Select(static wanted => wanted.ZoneType),
                note.Wanted.Where(static picture => picture.SceneObject.ActiveSelf).Select(static picture => picture.ZoneType)));
            yield return Select(player, 2);
            yield return player.Picture("orders-board");

            yield return player.Click(screen.DeliverButton);
            yield return player.UntilOpen<RewardScreenView>();
            Assert.True(player.IsOpen<TaskboardView>());
            // Delivering alone pays nothing: the coins must stay the same until the rewards are
            // claimed in the next step.
            Assert.Equal(coins, player.AmountOf(SoftCurrency));
            yield return player.ClaimRewards();

            // Compares good by good: someone who had 5 and delivers 3 must keep 2.
            Assert.Equal(
                held.Zip(order.Stacks, (had, goods) => had - goods.Value), order.Stacks.Select(goods => player.AmountOf(goods.ZoneType)));
            // The reward list is read by position: coins come first and experience second.
            Assert.Equal(coins + order.Reward[0].Value, player.AmountOf(SoftCurrency));
            Assert.Equal(experience + order.Reward[1].Value, player.AmountOf(CharacterXp));
            Assert.NotEqual(order.OrderId, screen.Orders[2].OrderSlot.OrderConfigData.OrderId);

            yield return player.Escape();
            yield return player.UntilMainHud();
        }
    }

    [Fact]
    public void A_deleted_order_leaves_a_wait_that_is_skipped_or_runs_out_whichever_slot_is_selected()
    {
        Player.Play(Script, ThirdLevel);

        static IEnumerator Script(Player player)
        {
            yield return Open(player);
            var screen = player.Screen<TaskboardView>();
            yield return Delete(2);
            yield return player.Picture("orders-wait");
            yield return player.SpendDiamonds(screen.SkipTimer.SkipButton);
            // Paying ends the wait at once, and the new order takes the place of the timer because
            // its slot is still selected.
            Assert.False(player.Zone.OrderBoardLogic.IsTimerActive(2, player.Services.TimeService.GetDateTimeNow()));
            Assert.Equal(
                (TaskStates.IsSelected, true, false), (screen.Orders[2].State, screen.OrderInfoPanel.IsActive, screen.TimerPanel.IsActive));

            yield return Delete(2);
            // Slot 2 has waited two minutes when slot 1 is deleted. After another 70 seconds it
            // has waited 190 and is done, while slot 1 is still waiting. A wait of 70 seconds or
            // less, or of more than about 190, would break the states checked below.
            yield return player.Skip(TimeSpan.FromMinutes(2));
            yield return Delete(1);
            yield return player.Skip(TimeSpan.FromSeconds(70));
            yield return player.Wait(1);
            Assert.Equal((TaskStates.IsTimerSelected, TaskStates.IsIdle), (screen.Orders[1].State, screen.Orders[2].State));

            yield return player.Escape();
            yield return player.UntilMainHud();
            yield return Open(player);
            // Opened anew, the board must select a slot that holds an order, although the one
            // selected last is still waiting.
            Assert.Equal((true, false), (screen.OrderInfoPanel.IsActive, screen.TimerPanel.IsActive));

            // Deletes through the view and waits until the timer has replaced the order's details.
            // It uses the screen variable of the enclosing script, so the board must be open.
            IEnumerator Delete(int slot)
            {
                yield return Select(player, slot);
                yield return player.Click(screen.DeleteButton);
                yield return player.Wait(0.6f);
                Assert.Equal((false, true), (screen.OrderInfoPanel.IsActive, screen.TimerPanel.IsActive));
            }
        }
    }

    [Fact]
    public void Quick_clicks_on_the_bin_throw_one_order_away_and_ask_for_no_diamonds()
    {
        Player.Play(Script, ThirdLevel);

        static IEnumerator Script(Player player)
        {
            yield return Open(player);
            yield return Select(player, 2);
            // ToArray fixes the ids before the clicks. A lazy query would read them again later
            // and compare the orders with themselves.
            var orders = Enumerable.Range(0, 3).Select(slot => OrderIn(player, slot).OrderId).ToArray();
            // The price of a new order appears over this half of the bin.
            var bin = Player.PlaceOf(player.Screen<TaskboardView>().DeleteButton.SceneObject) + new Vector2(12, 0);
            // The first click deletes the order; the other three land where the price has appeared
            // and must not open its confirmation.
            yield return player.Click(bin, times: 4, Pace.DoubleClick);
            Assert.False(player.IsOpen<ButtonConfirmView>());
            // Slots 0 and 1 keep their orders, and slot 2 alone has a new one.
            Assert.Equal(
                [true, true, false], Enumerable.Range(0, 3).Select(slot => OrderIn(player, slot).OrderId == orders[slot]));
        }
    }

    [Fact]
    public void A_practised_player_is_shown_the_way_to_a_missing_good()
    {
        Player.Play(Script, ThirdLevel);

        static IEnumerator Script(Player player)
        {
            yield return Open(player);
            var board = player.Screen<TaskboardView>();
            var wanted = OrderIn(player, board.SelectedSlotIndex).Stacks[0];
            // A condition for the steps below: more than one piece is wanted and none is owned, so
            // that a delivery of all but one is still too little.
            Assert.Equal((true, 0), (wanted.Value > 1, player.AmountOf(wanted.ZoneType)));
            var need = Player.PlaceOf(board.RequiredResources[0].ResourceIcon.SceneObject);
            yield return player.Click(need);
            yield return player.UntilOpen<GenericGuidanceTooltipView>();
            yield return player.Wait(0.1f);
            // The first round is there to learn where the button appears. In the second round it
            // is clicked straight after the good, without a wait for the bubble.
            var showMe = Player.PlaceOf(player.Screen<GenericGuidanceTooltipView>().GuidanceButton.SceneObject);
            yield return player.Escape();
            yield return player.Wait(1);

            yield return player.Click(need);
            yield return player.Click(showMe);
            yield return player.UntilClosed<TaskboardView>();
            yield return player.Until(() => player.Markers.Count > 0);
            var maker = player.Markers.Keys.Single();
            // With 4 wanted, 3 are given and the marker must stay; the fourth makes it go.
            player.Give(wanted.ZoneType, wanted.Value - 1);
            yield return player.Wait(1);
            Assert.Contains(maker, player.Markers.Keys);
            player.Give(wanted.ZoneType, 1);
            yield return player.Until(() => !player.Markers.ContainsKey(maker));
        }
    }

    [Fact]
    public void The_order_that_the_story_waits_for_stays()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "Hens" });

        static IEnumerator Script(Player player)
        {
            var order = OrderIn(player, 0);
            yield return Open(player);
            yield return Select(player, 0);
            var notices = player.Listen<ShowNotificationTextEvent>();
            // The click must be answered with a single notice, and the same order must still be in
            // the slot.
            yield return player.Click(player.Screen<TaskboardView>().DeleteButton.SceneObject);
            yield return player.Wait(0.3f);
            yield return player.Picture("orders-promised");
            Assert.Equal("You have promised this one.", Assert.Single(notices).Text);
            Assert.Equal((Pallmere.Design.Cast.Odile, order.OrderId), (order.Npc, OrderIn(player, 0).OrderId));
        }
    }

    [Fact]
    public void Missing_goods_are_bought_with_diamonds_and_a_new_level_closes_the_board()
    {
        Player.Play(Script, ThirdLevel with { Level = 5 });

        static IEnumerator Script(Player player)
        {
            var goods = OrderIn(player, 2).Stacks[0].ZoneType;
            player.Arrange(game =>
            {
                // Takes away whatever the player holds of the first good, so that something is
                // missing for sure. Nothing is deducted when there is none.
                if (player.AmountOf(goods) is > 0 and var held)
                    game.ItemLogic.Deduct([new ZoneIntData(goods, held)], useHardCurrency: false);
            });
            // Leaves the player one point short of the next level. If 100 are needed and 30 are
            // there, 69 are given, so any experience in the reward brings the new level.
            player.Give(CharacterXp, Economy.ExperienceToLeave(5) - player.AmountOf(CharacterXp) - 1);
            var diamonds = player.AmountOf(HardCurrency);
            yield return Open(player);
            yield return Select(player, 2);

            yield return player.Click(player.Screen<TaskboardView>().DeliverButton);
            yield return player.UntilOpen<MissingResourcesPopUp>();
            // The offer to buy is declined once, to show that the delivery can be started again
            // afterwards.
            yield return player.Escape();
            yield return player.UntilClosed<MissingResourcesPopUp>();
            yield return player.Click(player.Screen<TaskboardView>().DeliverButton);
            yield return player.UntilOpen<MissingResourcesPopUp>();
            yield return player.SpendDiamonds(player.Screen<MissingResourcesPopUp>().BuyPremiumButton);
            yield return player.ClaimRewards();

            yield return player.UntilOpen<LevelUpScreenView>();
            // The level-up screen must not lie over a board that is still open.
            Assert.False(player.IsOpen<TaskboardView>());
            Assert.True(player.AmountOf(HardCurrency) < diamonds);
        }
    }

    /// <summary>
    /// Both windows are too narrow to show all notes at once, so the far ones have to be scrolled
    /// into view.
    /// </summary>
    [Theory]
    [InlineData(960, 1080)]
    [InlineData(720, 1280)]
    public void All_notes_are_reached_and_delivered_in_a_narrow_window(int width, int height)
    {
        Player.Play(Script, ThirdLevel with { Level = 20 });

        IEnumerator Script(Player player)
        {
            player.Robot.Resize(width, height);
            yield return player.Wait(0.5f);
            yield return Open(player);
            var screen = player.Screen<TaskboardView>();
            var last = screen.Orders.Last(static note => note.SceneObject.ActiveSelf);
            // At level 20 the last active note has index 6, so seven slots are in use.
            Assert.Equal(6, last.SlotIndex);
            var notes = Player.PlaceOf(screen.Notes.SceneObject);
            // The wheel is turned over the middle of the notes; without it the click on the last
            // note in Select could miss.
            player.Robot.Wheel(notes.X, notes.Y, -10);
            yield return player.Wait(1);
            yield return Select(player, last.SlotIndex);
            yield return player.Picture($"orders-{width}");

            var order = OrderIn(player, 5);
            // The goods are given while the board is open, so the note has to notice the change
            // before it can be delivered.
            order.Stacks.ForEach(goods => player.Give(goods.ZoneType, goods.Value));
            yield return Select(player, 5);
            yield return player.Click(screen.DeliverButton);
            yield return player.ClaimRewards();
            Assert.NotEqual(order.OrderId, OrderIn(player, 5).OrderId);
            yield return player.Click(screen.CloseButton);
            yield return player.UntilMainHud();
        }
    }

    [Fact]
    public void A_tooltip_stays_beside_its_good_when_the_window_is_resized()
    {
        Player.Play(Script, ThirdLevel);

        static IEnumerator Script(Player player)
        {
            yield return Open(player);
            var good = player.Screen<TaskboardView>().RequiredResources[0].ResourceIcon.SceneObject;
            yield return player.Click(good);
            yield return player.UntilOpen<GenericGuidanceTooltipView>();
            // Upright first and then wide, so the bubble has to find its place again twice without
            // being reopened.
            foreach (var (width, height) in new[] { (720, 1280), (1280, 720) })
            {
                player.Robot.Resize(width, height);
                yield return player.Wait(0.5f);
                var tooltip = player.Screen<GenericGuidanceTooltipView>();
                Assert.True(Player.IsInWindow(tooltip.Panel));
                // Divided by the scale of the canvas, so that the limit is the same in both
                // windows: 300 pixels at a scale of 1.5 count as 200.
                var distance = Vector2.Abs(Player.PlaceOf(good) - Player.PlaceOf(tooltip.Panel.SceneObject)) / tooltip.Canvas.ScaleFactor;
                // Measured between the centres: half the bubble plus 200 on each axis. A bubble
                // 400 wide may thus be less than 400 away sideways.
                var reach = tooltip.Panel.Size / 2 + new Vector2(200);
                Assert.True(distance.X < reach.X && distance.Y < reach.Y, $"The tooltip is {distance} away.");
            }
        }
    }

    private static ZoneOrderConfigData OrderIn(Player player, int slot) => player.Zone.OrderBoardLogic.GetSlotData(slot).OrderConfigData;

    /// <summary>
    /// The half second lets the board settle, as the scripts click on notes and buttons right
    /// afterwards.
    /// </summary>
    private static IEnumerator Open(Player player)
    {
        yield return player.Click(Board);
        yield return player.UntilOpen<TaskboardView>();
        yield return player.Wait(0.5f);
    }

    private static IEnumerator Select(Player player, int slot)
    {
        yield return player.Click(player.Screen<TaskboardView>().Orders[slot].SceneObject);
        yield return player.Wait(0.3f);
        // Checked here so that a click that missed fails at once and not in a later step that acts
        // on the wrong order.
        Assert.Equal(slot, player.Screen<TaskboardView>().SelectedSlotIndex);
    }
}
