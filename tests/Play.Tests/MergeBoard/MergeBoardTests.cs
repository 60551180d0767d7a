/*
 * Plays the merge board with simulated clicks, drags and waits, then checks the pieces, the task
 * cards and the player's resources. Each test hands an iterator named Script to Player.Play, and
 * the game runs on while the script is suspended at a yield. The scripts put the pieces they need
 * on the bench and note places, task ids and event lists before the step under test, because cards
 * and pieces move or vanish during it. CardPaying finds the ready task that a script works with,
 * and MoveSwapAndDiscard is one stage of a longer script.
 */
using Modules.ZoneSimulation.Actions.VisualProgression;
using Pallmere.Design;
using static Pallmere.Design.Chains;

namespace Pallmere.Play.Tests;

public sealed class MergeBoardTests
{
    /// <summary>
    /// Names the board in calls that go past the screen, such as Destroy or the deliver action. It
    /// has to be the board that OpenBench shows, because the entities passed along with it come
    /// from player.Bench.
    /// </summary>
    private const Key Board = Key.MergeTwoTestBoard;

    /// <summary>
    /// Shared by several tests, so a script that needs another level or an old save builds its own
    /// PlaySetup instead of changing this one.
    /// </summary>
    private static readonly PlaySetup AfterTutorial = new() { AfterQuest = "OpenWindmill", Level = 3 };

    [Fact]
    public void Nails_from_the_drawer_merge_free_hidden_items_and_pay_for_the_windmill()
    {
        Player.Play(Script, AfterTutorial);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            var bench = player.Bench;
            var drawer = player.PiecesOf(Drawer[1])[0];
            // The first click just selects the drawer, so the number of pieces has to stay the
            // same. The clicks in the loop below then draw.
            var count = bench.BoardItemViews.Count;
            yield return player.Click(drawer);
            Assert.Equal(count, bench.BoardItemViews.Count);
            Assert.Equal("Junk Drawer", bench.SelectionInfoView.ItemNameText.Text);
            // What a draw brings isn't fixed, so the loop clicks until two pieces of Tools[1] lie
            // on the board. It has no limit of its own.
            while (player.PiecesOf(Tools[1]).Count < 2)
                yield return player.Click(drawer);

            var nails = player.PiecesOf(Tools[1]);
            // The cell is noted before the drag, because the merge replaces both nails. The merged
            // piece appears where the target lay, not where the dragged one came from.
            var cell = bench.PositionOf(nails[1].Entity);
            yield return player.Drag(nails[0], nails[1]);
            yield return player.Wait(0.5f);
            var hinge = player.PieceAt(cell.X, cell.Y);
            Assert.Equal(Tools[2].Key, hinge.ZoneImage.ZoneType);

            // The piece at (3, 1) shows no picture yet. The merge at (3, 2) frees the piece there,
            // which becomes Tools[3], and uncovers the picture of its neighbour at (3, 1), which
            // then shows Tools[2] but still counts as hidden.
            Assert.Equal(Key.None, player.PieceAt(3, 1).ZoneImage.ZoneType);
            yield return player.Drag(hinge, player.PieceAt(3, 2));
            Assert.Equal((Tools[3].Key, false), (player.PieceAt(3, 2).CurrentItem, player.PieceAt(3, 2).IsHidden));
            Assert.Equal((Tools[2].Key, true), (player.PieceAt(3, 1).ZoneImage.ZoneType, player.PieceAt(3, 1).IsHidden));
            yield return player.Wait(2.5f);
            yield return player.Picture("merge-board");

            var coins = Coins(player);
            var hasLanded = false;
            // The |= keeps the flag set once the coins have arrived, so later events for other
            // resources can't clear it.
            player.Services.MessageHub.Subscribe<ResourceDropArrivedEvent>(drop => hasLanded |= drop.Resource == Key.SoftCurrency);
            // The button is looked up once. CardPaying searches among fulfilled tasks, so after
            // the first click it could return another card or none.
            var give = CardPaying(player, Key.Screws).DeliverButton.SceneObject;
            // Listening starts before the clicks. The double click and the single one hit the same
            // button, and the surplus ones mustn't bring up a notification.
            var notices = player.Listen<ShowNotificationTextEvent>();
            yield return player.DoubleClick(give);
            yield return player.Click(give);
            yield return player.Wait(0.3f);
            Assert.Empty(notices);
            yield return player.Picture("merge-delivery");
            // No other task can be delivered until the card has disappeared.
            yield return player.Until(() => !bench.TaskView.SpawnedTasks.Any(static card => card.LockedByAnimation), seconds: 1);
            yield return player.Wait(4);
            Assert.Empty(player.PiecesOf(Tools[3]));
            // Three clicks on the button have to bring 20 coins in total, and the event of their
            // arrival must have been seen.
            Assert.Equal((20, true), (Coins(player) - coins, hasLanded));

            // Two equal pieces lie on the board, and one of them is dragged to the card. The
            // delivery has to use up that very piece, so the entity of the other one is kept for
            // comparison.
            var kept = player.PutOnBench(Tools[4]).Entity;
            var given = player.PutOnBench(Tools[4]);
            yield return player.Wait(1);
            yield return player.Drag(given, CardPaying(player, Key.Screws));
            Assert.Equal(kept, Assert.Single(player.PiecesOf(Tools[4])).Entity);
            Assert.Equal(4, player.Zone.StorageLogic.GetAmount(Key.Screws));

            // With 4 screws in store, two logs are added directly to the game's state. The close
            // button then has to show that a building step is available.
            player.Arrange(game => game.ItemLogic.Add(new ZoneIntData(Key.WoodLogs, 2), EntityId.Invalid));
            Assert.True(bench.CloseButtonView.VisualProgressionUpgradeAvailable.IsActive);
            yield return player.CloseBench();
            // The step has to be scheduled before the second action can handle it. It costs one
            // screw, so the store goes from 4 to 3.
            player.Publish(new ZoneScheduleVisualProgressionBuildingStepAction { Id = Key.PGB_Feedmill });
            player.Publish(new ZoneHandleNextScheduledProgressionBuildingStepAction());
            Assert.Equal(3, player.Zone.StorageLogic.GetAmount(Key.Screws));
        }
    }

    /// <summary>
    /// Each value reaches the seconds parameter of Click as the time between two clicks. The
    /// shorter the pause, the more clicks fall into the drawer's reaction to the one before.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.15)]
    [InlineData(0.3)]
    public void Every_quick_click_on_the_drawer_draws_something(double pause)
    {
        Player.Play(Script, AfterTutorial);

        IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            var drawer = player.PiecesOf(Drawer[1])[0];
            // This click selects the drawer. Listening begins a second later, so the count of 8
            // covers the quick clicks alone.
            yield return player.Click(drawer);
            yield return player.Wait(1);
            var draws = player.Listen<MergeTwoBoardItemProduced>();
            yield return player.Click(Player.PlaceOf(drawer.SceneObject), times: 8, pause);
            Assert.Equal(8, draws.Count);
        }
    }

    [Fact]
    public void Two_tasks_that_are_ready_are_given_one_right_after_the_other()
    {
        Player.Play(Script, AfterTutorial);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            // ToList finishes the query before the first piece is put down, so changes that
            // PutOnBench causes in SpawnedTasks can't disturb the loop.
            foreach (var needed in player.Bench.TaskView.SpawnedTasks.Take(2).SelectMany(static card => card.TaskItem.Requirements).ToList())
                player.PutOnBench(needed.ZoneType);
            yield return player.Wait(1);
            var cards = player.Bench.TaskView.SpawnedTasks.Take(2).ToList();
            var tasks = cards.ConvertAll(static card => card.TaskItem.TaskId);
            // Ids and places are fixed before the first click. The second click therefore goes to
            // where the second button was at the start, even if the first delivery has begun to
            // change the cards.
            var places = cards.ConvertAll(static card => Player.PlaceOf(card.DeliverButton.SceneObject));
            var given = player.Listen<MergeTwoTaskDelivered>();
            foreach (var place in places)
                yield return player.Click(place);
            yield return player.Wait(0.3f);
            yield return player.Picture("merge-two-deliveries");
            // The comparison includes the order: the deliveries have to be reported in the order
            // of the clicks, each one once.
            Assert.Equal(tasks, given.Select(static task => task.TaskId));
            yield return player.Wait(4);
            Assert.DoesNotContain(player.Bench.TaskView.SpawnedTasks, card => tasks.Contains(card.TaskItem.TaskId));
        }
    }

    [Fact]
    public void A_task_is_given_in_the_moment_in_which_the_cards_below_it_change()
    {
        Player.Play(Script, AfterTutorial);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            var cards = player.Bench.TaskView.SpawnedTasks.Take(2).ToList();
            foreach (var needed in cards.SelectMany(static card => card.TaskItem.Requirements).ToList())
                player.PutOnBench(needed.ZoneType);
            yield return player.Wait(1);
            // The place of the first button is noted now, because the click on it comes while the
            // cards are being rearranged.
            var first = Player.PlaceOf(cards[0].DeliverButton.SceneObject);
            var below = cards[1].TaskItem.TaskId;
            var given = player.Listen<MergeTwoTaskDelivered>();
            yield return player.Click(cards[1].DeliverButton);
            // Once the view of the second task can't be found any more, the click on the first
            // button follows without a pause. This hits the moment of change, and both deliveries
            // have to count.
            yield return player.Until(() => player.Bench.TaskView.FindTaskView(below) == null);
            yield return player.Click(first, times: 1, seconds: 0);
            Assert.Equal(2, given.Count);
        }
    }

    [Fact]
    public void The_next_ready_task_stays_in_sight_when_new_ones_come_for_those_that_were_given()
    {
        Player.Play(Script, new PlaySetup { OldSave = "level20", Date = new(2026, 12, 24, 9, 0, 0, DateTimeKind.Utc) });

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            // Locked cards are left out. The pieces for all the others are put down, so that
            // several tasks are ready at once.
            var tasks = player.Bench.TaskView.SpawnedTasks.Where(static card => card.UnlockedContainer.ActiveSelf).ToList();
            foreach (var needed in tasks.SelectMany(static card => card.TaskItem.Requirements).ToList())
                player.PutOnBench(needed.ZoneType);
            // Ready tasks move to the front when the board opens anew, not while it stays open.
            // Closing and reopening it therefore brings them to the first places.
            yield return player.Escape();
            yield return player.OpenBench();
            var cards = player.Bench.TaskView.SpawnedTasks.Take(5).ToList();
            // The save has to offer at least five cards, since the first four are given and the
            // fifth is the one that must stay in sight.
            var next = cards[4].TaskItem.TaskId;
            foreach (var place in cards.Take(4).Select(static card => Player.PlaceOf(card.DeliverButton.SceneObject)).ToList())
                yield return player.Click(place);
            yield return player.Wait(4);
            // Finding the card isn't enough: its button has to be what a click at its place would
            // hit, so a card that is scrolled out of view or covered fails.
            Assert.True(Player.IsHit<Control>(player.Bench.TaskView.FindTaskView(next)!.DeliverButton.SceneObject));
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_task_is_given_right_after_a_piece_has_come_by_itself(int tasks)
    {
        Player.Play(Script, AfterTutorial);

        IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            var cards = player.Bench.TaskView.SpawnedTasks.Take(tasks).ToList();
            foreach (var needed in cards.SelectMany(static card => card.TaskItem.Requirements).ToList())
                player.PutOnBench(needed.ZoneType);
            yield return player.Wait(1);
            var places = cards.ConvertAll(static card => Player.PlaceOf(card.DeliverButton.SceneObject));
            var given = player.Listen<MergeTwoTaskDelivered>();
            foreach (var place in places)
            {
                // A piece that no click asked for arrives a tenth of a second before each
                // delivery, so the click falls into the board's reaction to it. The click goes to
                // the place noted earlier and still has to deliver.
                player.PutOnBench(Drawer[1]);
                yield return player.Wait(0.1f);
                yield return player.Click(place, times: 1, seconds: 0);
            }

            Assert.Equal(tasks, given.Count);
        }
    }

    [Fact]
    public void A_lucky_draw_from_the_drawer_says_so()
    {
        Player.Play(Script, AfterTutorial);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            var drawer = player.PiecesOf(Drawer[1])[0];
            var draws = player.Listen<MergeTwoBoardItemProduced>();
            yield return player.Click(drawer);
            // Which draw is lucky isn't known beforehand, so the script clicks until one of the
            // recorded draws has a rarity other than Normal.
            while (!draws.Exists(static draw => draw.RarityLevel != RarityLevel.Normal))
            {
                // The message about the sticker has disappeared by then.
                yield return player.Wait(2);
                yield return player.Click(drawer);
            }

            var messages = player.Screen<TextUserFeedbackView>();
            // The pattern matches a list with exactly one text, which must be one of the two
            // messages. A second message on the screen would keep the wait going until it fails.
            yield return player.Until(() => Player.TextsOf(messages) is ["Lucky!" or "What a find!"], seconds: 1);
            yield return player.Picture("merge-luck");
        }
    }

    [Fact]
    public void A_piece_that_nothing_takes_goes_back_to_its_slot()
    {
        Player.Play(Script, AfterTutorial);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            var bench = player.Bench;
            var candle = player.PutOnBench(Lights[4]);
            var home = bench.SlotOf(candle.Entity);
            // None of these targets accepts the piece: an occupied cell, the first task card and
            // the panel with the selected piece's details.
            foreach (var place in new Component[] { player.PieceAt(0, 2), bench.TaskView.SpawnedTasks.First(), bench.SelectionInfoView })
            {
                yield return player.Drag(candle, place);
                yield return player.Wait(0.6f);
                AssertAtHome();
            }

            var from = Player.PlaceOf(candle.SceneObject);
            var free = Player.PlaceOf(bench.BoardSlotViews[new(4, 5)].SceneObject);
            // The robot is driven step by step, because the drag has to be interrupted between
            // press and release. The slot at (4, 5) is free, so without the event the release
            // would move the piece there, as MoveSwapAndDiscard does later.
            player.Robot.Press(from.X, from.Y);
            yield return null;
            player.Robot.Move(free.X, free.Y);
            yield return player.Until(() => candle.DraggableView.IsDragActive);
            player.Publish(new ApplicationLifecycleChangedEvent());
            player.Robot.Release(free.X, free.Y);
            yield return player.Wait(0.6f);
            AssertAtHome();

            // This stage comes after the checks with AssertAtHome, since it moves the piece away
            // from its slot for a while.
            yield return MoveSwapAndDiscard(player, candle);

            var drawer = player.PiecesOf(Drawer[1])[0];
            yield return player.Click(drawer);
            Assert.Same(drawer, bench.SelectionInfoView.SelectedItemView);
            yield return player.Until(() => bench.HintFingerHelper.Target == drawer);
            yield return player.Picture("merge-hand");

            void AssertAtHome()
            {
                // Both the slot recorded by the board and the place on the screen are checked,
                // since a piece could belong to the right slot and yet hang somewhere else.
                Assert.Same(home, bench.SlotOf(candle.Entity));
                Assert.True(Vector2.Distance(Player.PlaceOf(home.SceneObject), Player.PlaceOf(candle.SceneObject)) < 1);
            }
        }
    }

    [Fact]
    public void An_upright_window_shows_the_whole_board_and_a_near_miss_still_merges()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "OpenWindmill", Level = 7 });

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            player.Robot.Resize(540, 960);
            yield return player.Wait(0.5f);
            var window = new Rect(Vector2.Zero, Window.Size);
            Assert.All(player.Bench.BoardSlotViews.Values, slot => Assert.True(window.Contains(Player.PlaceOf(slot.SceneObject))));

            var moved = player.PutOnBench(Lights[4], 2, 5);
            var target = player.PutOnBench(Lights[4], 4, 3);
            var beside = player.Bench.BoardSlotViews[new(3, 3)];
            // The drag begins while the board is showing its hint, so the merge also has to work
            // during that animation.
            yield return player.Until(() => player.Bench.NudgeHelper.IsShowing);
            // The piece is dropped 65 percent of the way from the target to the slot beside it.
            // With slots 100 apart, that is 65 from the target and 35 from the neighbour, and the
            // pieces still have to merge.
            var nearMiss = Vector2.Lerp(Player.PlaceOf(target.SceneObject), Player.PlaceOf(beside.SceneObject), 0.65f);
            yield return player.Drag(Player.PlaceOf(moved.SceneObject), nearMiss);
            Assert.Equal(Lights[5].Key, player.PieceAt(4, 3).CurrentItem);
            yield return player.Wait(2);
            yield return player.Picture("merge-upright");

            player.Robot.Resize(960, 1080);
            yield return player.Wait(0.5f);
            var left = player.Bench.BoardSlotViews[new(0, 0)];
            var right = player.Bench.BoardSlotViews[new(6, 0)];
            // From the first to the seventh column the board has to span more than 45 percent of
            // the window, which is 432 for a width of 960.
            Assert.True(Player.PlaceOf(right.SceneObject).X - Player.PlaceOf(left.SceneObject).X > 0.45f * Window.Size.X);
        }
    }

    [Fact]
    public void A_rebuild_during_a_delivery_leaves_its_rewards_and_the_other_cards_alone()
    {
        Player.Play(Script, AfterTutorial);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            var flown = player.Listen<ResourcesDroppedEvent>();
            player.PutOnBench(Tools[4]);
            yield return player.Wait(1);
            yield return player.Click(CardPaying(player, Key.Screws).DeliverButton);
            // A new piece in the middle of the delivery makes the cards rebuild while the rewards
            // are still on their way.
            player.PutOnBench(Lights[1]);
            yield return player.Wait(2.2f);

            // The list has to match in order and number, so a reward that drops twice or gets lost
            // in the rebuild fails the test.
            Assert.Equal([(Key.Screws, 2), (Key.SoftCurrency, 40), (Key.CharacterXp, 8)],
                flown.Select(drop => (drop.ResourceType, drop.ItemAmount)));
            Assert.DoesNotContain(player.Bench.TaskView.SpawnedTasks, card => card.MainAnimator.AnimationState == "Delivered");
        }
    }

    [Fact]
    public void The_tasks_keep_their_places_when_one_becomes_ready_until_the_board_opens_anew()
    {
        Player.Play(Script, AfterTutorial);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            var before = Order();
            player.PutOnBench(Tools[4]);
            yield return player.Wait(1);
            var ready = CardPaying(player, Key.Screws).TaskItem.TaskId;
            // If the ready task were already in first place, the checks below would prove nothing
            // about its move.
            Assert.NotEqual(before[0], ready);
            Assert.Equal(before, Order());
            yield return player.Escape();
            yield return player.OpenBench();
            Assert.Equal(ready, Order()[0]);

            // Takes ids, not views, into a new list at each call, so the order from before can
            // still be compared after the board has been reopened.
            List<EntityId> Order() => [.. player.Bench.TaskView.SpawnedTasks.Select(static card => card.TaskItem.TaskId)];
        }
    }

    [Fact]
    public void The_board_opens_at_its_first_task_even_if_the_last_one_was_in_sight_before()
    {
        Player.Play(Script, new PlaySetup { OldSave = "chapter5-camp-stove", Date = new(2026, 12, 24, 9, 0, 0, DateTimeKind.Utc) });

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            yield return player.Wheel(player.Bench.TaskView.SceneObject, -20);
            yield return player.Wait(1);
            // Makes sure that the wheel has really moved the first card out of reach, or the check
            // after reopening would pass without any reset.
            Assert.False(IsFirstInSight());
            yield return player.Escape();
            yield return player.OpenBench();
            Assert.True(IsFirstInSight());

            bool IsFirstInSight() => Player.IsHit<Control>(player.Bench.TaskView.SpawnedTasks.First().DeliverButton.SceneObject);
        }
    }

    [Fact]
    public void A_refused_delivery_brings_the_buttons_back()
    {
        Player.Play(Script, AfterTutorial);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            player.PutOnBench(Tools[4]);
            var card = CardPaying(player, Key.Screws);
            // The button is switched off by hand. The refusal of the other task's delivery has to
            // switch it on again, or the click below would do nothing and the piece would stay on
            // the board.
            card.DeliverButton.Interactable = false;
            var unready = player.Bench.TaskView.SpawnedTasks.First(static card => !card.IsFulfilled()).TaskItem.TaskId;
            // The expected message is announced before the action that causes it.
            player.Expect("requirements are not fulfilled");
            player.Publish(new ZoneMergeTwoDeliverTaskAction { BoardZoneType = Board, TaskId = unready });
            yield return player.Click(CardPaying(player, Key.Screws).DeliverButton);
            Assert.Empty(player.PiecesOf(Tools[4]));
        }
    }

    [Fact]
    public void Everybody_who_can_bring_a_task_has_a_portrait()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            List<Sprite?> portraits = [];
            foreach (var person in ZoneMergeTwoTaskLogic.TaskNpcs)
                player.Services.AssetService.LoadAsset<Sprite>(person, AssetCategory.Icon, portraits.Add);
            // A null passed to the callback counts here too, so a missing portrait ends the wait
            // and shows up in the next check. There, nulls and repeated sprites drop out, and 17
            // different ones must remain. The number has to follow when TaskNpcs changes.
            yield return player.Until(() => portraits.Count == ZoneMergeTwoTaskLogic.TaskNpcs.Count);
            Assert.Equal(17, portraits.OfType<Sprite>().Distinct().Count());
        }
    }

    [Fact]
    public void A_merged_producer_keeps_its_picture_when_it_rests()
    {
        Player.Play(Script, AfterTutorial);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            yield return player.Drag(player.PutOnBench(Drawer[1]), player.PiecesOf(Drawer[1])[0]);
            yield return player.Wait(1);
            var chest = Assert.Single(player.PiecesOf(Drawer[2]));
            // Thirty clicks use up the producer. Each has to make exactly one piece, found by
            // comparing the keys before and after, and the piece is removed at once so that the
            // board doesn't fill up.
            for (var i = 0; i < 30; i++)
            {
                var before = player.Bench.BoardItemViews.Keys.ToList();
                yield return player.Click(chest);
                var made = Assert.Single(player.Bench.BoardItemViews.Keys.Except(before));
                player.Arrange(game => game.MergeTwoLogic.Destroy(made, Board, validate: false));
            }

            Assert.NotNull(chest.SceneObject.GetInChildren<MergeTwoBoardItemProducerTimerOverlayView>());
            Assert.StartsWith("It rests for another", player.Bench.SelectionInfoView.InfoText.Text);
            // Resting has to add the timer overlay and leave the picture and the animation state
            // of the merged producer as they were.
            Assert.Equal((Drawer[2].Key, "Appear"), (chest.ZoneImage.ZoneType, chest.Animator.AnimationState));
            yield return player.Skip(TimeSpan.FromSeconds(31));
            yield return player.Until(() => chest.SceneObject.GetInChildren<MergeTwoBoardItemProducerTimerOverlayView>() == null);
        }
    }

    private static int Coins(Player player) => player.Services.ZoneInfoService.Player.SoftCurrency.GetAmount();

    /// <summary>Returns the card of the smallest task that is ready and gives this reward.</summary>
    private static MergeTwoTaskItemView CardPaying(Player player, Key reward) =>
        player.Bench.TaskView.SpawnedTasks.Where(card => card.IsFulfilled() && card.Rewards.Any(paid => paid.ZoneType == reward))
            .MinBy(static card => card.Rewards.Sum(static paid => paid.Value))!;

    /// <summary>
    /// Takes the piece to a free slot, swaps it with another and discards that one. It needs (4, 5)
    /// to be free, and it ends with the piece back in its first slot.
    /// </summary>
    private static IEnumerator MoveSwapAndDiscard(Player player, MergeTwoBoardItemView candle)
    {
        var bench = player.Bench;
        var first = player.Bench.SlotOf(candle.Entity);
        var second = bench.BoardSlotViews[new(4, 5)];
        yield return player.Drag(candle, second);
        // The new piece is expected in the slot that was just left. Dropped on the other piece, it
        // takes (4, 5) and sends that one back to the first slot.
        var nail = player.PutOnBench(Tools[1]);
        yield return player.Wait(1);
        AssertOn(second, candle);
        yield return player.Drag(nail, candle);
        yield return player.Wait(1);
        AssertOn(first, candle);
        AssertOn(second, nail);

        // The entity is noted before the click, since the view goes away with the piece. The
        // dragged nail is still selected, so the button discards it, and then the button has to
        // vanish as well.
        var discarded = nail.Entity;
        yield return player.Click(bench.SelectionInfoView.DestroyItemButton);
        yield return player.Wait(1);
        Assert.False(bench.BoardItemViews.ContainsKey(discarded) || bench.SelectionInfoView.DestroyItemButton.IsRunning);

        static void AssertOn(Component slot, Component piece) =>
            Assert.InRange(Vector2.Distance(Player.PlaceOf(slot.SceneObject), Player.PlaceOf(piece.SceneObject)), 0, 2);
    }
}
