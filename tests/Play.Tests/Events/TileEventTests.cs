/*
 * Plays a timed board event from joining to its end, as xUnit tests that steer a simulated player
 * through the game's screens. Each test hands a script to Player.Play, or to Player.PlayOnline
 * together with a method that stocks a test server. Scripts are iterators, so a nested step that
 * is called but not yielded or enumerated does nothing. The long scripts chain smaller ones in one
 * running game: a step starts from the tiles, tools and currency its predecessors left, and
 * reordering them upsets the amounts asserted later. Small helpers at the end read the current
 * board afresh and do the recurring moves.
 */
using Pallmere.Content.World;
using Pallmere.Design;
using Pallmere.TestServer;

namespace Pallmere.Play.Tests;

public sealed class TileEventTests
{
    private const string OutOfEnergy = "MergeTwoOutOfEnergyView";

    /// <summary>
    /// Start of the offline tests and base of ThirdDay. Its Date also anchors SellThePass, so
    /// moving it moves the event on the test server as well.
    /// </summary>
    private static readonly PlaySetup FirstDay = new()
    {
        AfterQuest = "MendWindmill", Level = 12, Events = [GameFeatureFlags.TILE_EVENT], Date = Player.DayOf(Key.TileEvent),
            WaitsForGame = false,
    };

    [Fact]
    public void A_player_crosses_a_board_spends_acorns_and_is_paid_for_the_day_and_the_end() => Player.Play(Hunt, FirstDay);

    [Fact]
    public void A_board_that_is_finished_behind_the_farm_leaves_the_farm_alone_and_the_end_closes_the_next() =>
        Player.Play(LeaveEarly, FirstDay);

    [Fact]
    public void Online_the_pass_is_recalled_and_sold_at_the_locked_errand_and_the_server_can_end_the_event() =>
        Player.PlayOnline(BuyThePass, ThirdDay, SellThePass);

    [Fact]
    public void A_pass_whose_payment_is_completed_after_the_event_is_kept_for_the_next_one() =>
        Player.PlayOnline(PayTooLate, ThirdDay, SellThePass);

    /// <summary>
    /// Runs once wide and once tall, since a layout that keeps the sign clear of the buttons in one
    /// shape proves nothing about the other.
    /// </summary>
    [Theory, InlineData(1280, 720), InlineData(720, 1280)]
    public void The_sign_of_a_lost_connection_covers_no_button(int width, int height)
    {
        Player.Play(Script, FirstDay);

        IEnumerator Script(Player player)
        {
            yield return player.JoinMapEvent("TileEventStartScreenView");
            yield return Enter(player);
            yield return player.UntilOpen<TileEventTutorialScreenView>();
            yield return CloseWindow(player);
            // Resizes before the sign appears, so that sign and buttons are both measured in the
            // shape under test.
            player.Robot.Resize(width, height);
            player.Services.SystemPopupService.ShowOfflineIndicator();
            yield return player.UntilOpen("OfflineIndicator");
            yield return player.Wait(1);
            yield return player.Picture($"tile-offline-{width}");
            // Takes the last slot of the dock as the place of the sign. A slot appended behind it
            // would make this check measure something else.
            var sign = Player.AreaOf((Rectangle)player.Services.HudDock.Slots[^1].Transform);
            Assert.DoesNotContain(
                player.Screen<TileEventToolbarView>().SceneObject.GetAllInChildren<Button>(),
                button => Player.AreaOf(button.Rectangle).Overlaps(sign));
        }
    }

    /// <summary>
    /// Built from FirstDay on each read, which leaves FirstDay unchanged. It falls three days into
    /// the seven that SellThePass sets up, at the same time of day.
    /// </summary>
    private static PlaySetup ThirdDay => FirstDay with { HasShop = true, Date = FirstDay.Date.AddDays(3) };

    private static void SellThePass(GameServer server)
    {
        server.Shop.Add(Offer.EventPass("TrufflePass"));
        // Drops the time of day, so the event runs from midnight of the first day to midnight
        // seven days on. A player who starts on ThirdDay at noon has 3.5 days left, which fits the
        // "3 days" that BuyThePass looks for in the headline.
        server.World.EventTimes.Add(new()
        {
            EntityId = DesignIds.Of("TruffleHunt").Key, EventType = Key.TileEvent,
            StartTime = FirstDay.Date.Date, EndTime = FirstDay.Date.Date.AddDays(7),
        });
    }

    /// <summary>Joins, and starts the game again with the progress that makes a pass worthwhile.</summary>
    private static IEnumerator UntilReminded(Player player)
    {
        yield return player.JoinMapEvent("TileEventStartScreenView");
        // Queued on the server before the restart, so that the game starts again with them. The
        // 200 spades also serve Dig in BuyThePass, which adds a spade only when none is left.
        player.Server.Farm.AddPending(new ZoneChangeInventoryAction { Item = new(NewKeys.TruffleTicket, 6) });
        player.Server.Farm.AddPending(new ZoneChangeInventoryAction { Item = new(NewKeys.HuntSpade, 200) });
        yield return player.Restart();
        yield return player.See("EventPassReminderPopupView", "48-pass-reminder");
    }

    private static IEnumerator PayTooLate(Player player)
    {
        yield return UntilReminded(player);
        // Puts the payment off, so that the purchase is still open when the event ends in
        // MissTheEnd.
        yield return player.Buy(player.Screen<EventPassReminderPopupView>().BuyButton, nameof(TestStoreView.PayLaterButton));
        yield return player.ReadPopup("(122)");
        // Read while the payment is open. The ten diamonds awaited below must therefore arrive
        // after this point, across the restart.
        var diamonds = player.AmountOf(Key.HardCurrency);
        yield return MissTheEnd(player);

        yield return player.Until(player.IsOpen<GenericPopupView>, what: "the word about the pass");
        yield return player.Wait(0.5f);
        yield return player.Picture("48-pass-too-late");
        yield return player.ReadPopup("yours when the event comes back");
        yield return player.Until(() => player.AmountOf(Key.HardCurrency) == diamonds + 10);
        // Lets outstanding actions reach the server first; comparing sooner could report
        // differences that are only on their way.
        yield return player.UntilDelivered();
        player.AssertServerAgrees(apartFrom: Player.TimeOfGifts);
    }

    private static IEnumerator BuyThePass(Player player)
    {
        yield return UntilReminded(player);
        Assert.Contains(Player.TextsOf(player.Screen<EventPassReminderPopupView>().Headline), static text => text.Contains("3 days"));
        yield return player.Escape();
        // Two minutes after the reminder is dismissed the main HUD must still be in front, so the
        // reminder has not come straight back.
        yield return player.Skip(TimeSpan.FromMinutes(2));
        yield return player.Wait(1);
        Assert.True(player.IsInMainHud);

        yield return Enter(player);
        yield return player.UntilOpen<TileEventTutorialScreenView>();
        yield return CloseWindow(player);
        yield return player.ClickNamed("Window");
        yield return player.UntilOpen<TileEventMainScreenView>();
        var window = player.Screen<TileEventMainScreenView>();
        // Opens the offer from the pass tab and backs out without buying, so that the purchase
        // below is made by the other way in, the locked third errand.
        yield return player.Click(window.TabButtons[3].Toggle);
        yield return player.Click(window.EventPassTab.BuyEventPassButtonView.GamePassButton);
        yield return player.UntilOpen<BuyEventPassPopupView>();
        yield return CloseWindow(player);
        yield return player.Click(window.TabButtons[0].Toggle);
        yield return player.Click(window.MissionsTab.MissionSlots[2].LockedGuidanceButton);
        yield return player.See("BuyEventPassPopupView", "48-pass-buy");
        yield return player.Buy(player.Screen<BuyEventPassPopupView>().BuyButton);
        // Judges the purchase by the tick it leaves on the pass tab and not by the click, since
        // the payment takes time to go through.
        yield return player.Until(() => window.EventPassTab.BuyEventPassButtonView.CheckMarkIcon.IsActive);
        yield return player.Wait(1.5f);
        yield return CloseWindow(player);
        yield return player.Picture("48-pass-bought");
        yield return player.Click(window.TabButtons[0].Toggle);
        // Buying the pass does not open the third errand yet. Its text changes, and the same
        // button now leads to the pass tab, where the premium reward of the first column can be
        // collected.
        Assert.Equal(Loca.GetText("TileEventUI.Missions.inPass", 2), window.MissionsTab.MissionSlots[2].LockedText.Text);
        yield return player.Picture("48-errand-in-pass");
        yield return player.Click(window.MissionsTab.MissionSlots[2].LockedGuidanceButton);
        yield return player.Click(
            ((EventPassRewardColumnView)window.EventPassTab.RewardsContainer.SpawnedItems[0]).PremiumReward.CollectButton);
        yield return player.Click(window.TabButtons[0].Toggle);
        // With that reward collected, the third errand shows its idle group like the other slots.
        Assert.All(window.MissionsTab.MissionSlots, static slot => Assert.True(slot.IdleGroup.IsActive));
        yield return CloseWindow(player);
        yield return LeaveAtTheSecondTry(player);
        yield return MissTheEnd(player);
    }

    /// <summary>
    /// Leaves boards while the server refuses, answers slowly, and has its answer lost. The
    /// completed count must go 0, 1, 2: a refusal may not advance it, and a lost answer may neither
    /// lose the stage nor count it twice.
    /// </summary>
    private static IEnumerator LeaveAtTheSecondTry(Player player)
    {
        Dig(player);
        // The refusal is armed and the listener attached before the gate is used; either one set
        // up later could miss the request.
        player.Server.FailNext("/pallmere/tileEvent/advanceStage", Fault.Answers(400, """{"errorCode":5}"""));
        var failures = player.Listen<TileEventStageExitRequestedFailureEvent>();
        yield return Leave();
        yield return player.Until(() => failures.Count == 1);
        yield return UntilBoard(player, 0);

        // Slows the answer so that the waiting sign can be seen at all, and goes back to normal
        // only after it has been checked and pictured.
        player.Disturb(Fault.Slow(2));
        yield return Leave();
        yield return player.UntilOpen<TileEventToolbarView>();
        var wait = player.Screen<TileEventToolbarView>().GateWait;
        Assert.True(wait.IsActive);
        yield return player.Picture("50-tile-gate-wait");
        player.Disturb(null);
        yield return UntilBoard(player, 1);
        Assert.False(wait.IsActive);

        Dig(player);
        // Delivers the digging first, so that the server knows the cleared tiles before it is
        // asked to advance.
        yield return player.UntilDelivered();
        player.TellServer();
        // Leave() is handed over unstarted. As an iterator it uses the gate only when LoseAnswer
        // runs it, by which time the loss can be in place.
        yield return player.LoseAnswer("/pallmere/tileEvent/advanceStage", Leave(), nameof(RewardScreenView));
        Assert.Equal(2, Tiles(player).GetCompletedStageCount());

        IEnumerator Leave()
        {
            yield return player.ClickNamed("Stars");
            yield return player.UntilOpen<TileEventStageExitView>();
            yield return player.LeaveThroughGate("50-tile-question");
        }
    }

    /// <summary>
    /// Common end of both online scripts: the event finishes while the player is away. Coins must
    /// be unchanged while the end screen is open and higher once it is closed, so closing is what
    /// pays.
    /// </summary>
    private static IEnumerator MissTheEnd(Player player)
    {
        var coins = player.AmountOf(Key.SoftCurrency);
        yield return player.UntilDelivered();
        var ranks = new ZoneSetFinalEventRankingAction
        {
            EventId = DesignIds.Of("TruffleHunt"), InGameEventType = Key.TileEvent, TeamRank = -2, Day = 3,
        };
        // Both actions are queued without a push and before the restart, so the game meets them on
        // starting up. The ranking goes in ahead of the forced finish.
        player.Server.Farm.AddPending(ranks, pushes: false);
        player.Server.Farm.AddPending(new ZoneForceFinishEventAction { EventType = Key.TileEvent }, pushes: false);
        // Thirty days lie well beyond the seven-day window, whichever day the script began on.
        yield return player.Restart(away: TimeSpan.FromDays(30));
        yield return player.See("ForcedEventEndRewardScreenView", "48-forced-end");
        Assert.False(Tiles(player).HasActiveEvent());
        Assert.Equal(coins, player.AmountOf(Key.SoftCurrency));
        yield return player.Click(player.Screen<ForcedEventEndRewardScreenView>().CloseButtons[0]);
        yield return player.Wait(1);
        Assert.True(player.AmountOf(Key.SoftCurrency) > coins);
        Assert.False(player.Zone.ForcedEventEndLogic.HasRewardData());
    }

    private static IEnumerator Hunt(Player player)
    {
        yield return player.See("TileEventStartScreenView", "50-tile-start");
        yield return player.JoinMapEvent("TileEventStartScreenView");
        var stall = player.Part<EventAreaTileEventStageEntranceView>().Transform.Position;
        yield return player.LookAt(stall);
        // The look of the farm before the board opens. It must differ in sun and tint on the
        // board, and match in full once the player is home.
        var farm = LooksOf(player);
        // Listens before the click, because the fade to black comes while the board is being
        // opened.
        var fades = player.Listen<ActivateCinematicFadeToBlackAction>();
        yield return player.Click(player.PlaceOf(stall + Vector3.UnitY));
        yield return player.Until(() => Board(player).IsVisible);
        Assert.Contains(fades, static fade => fade.FadeToBlack);
        yield return UntilBoard(player, finished: 0);
        yield return player.See("TileEventTutorialScreenView", "50-tile-tutorial");
        // Stepping back from the first panel wraps round to the last, hence the index from the
        // end. The second step back then shows the panel before it.
        yield return player.Click<TileEventTutorialScreenView>("PreviousStep");
        Assert.True(player.Screen<TileEventTutorialScreenView>().Panels[^1].IsActive);
        yield return player.Click<TileEventTutorialScreenView>("PreviousStep");
        yield return player.Picture("50-tile-tutorial-tools");
        yield return CloseWindow(player);
        Assert.NotEqual(farm.Sun, LooksOf(player).Sun);
        Assert.NotEqual(farm.Tint, LooksOf(player).Tint);
        yield return player.Until(static () => Player.Sounding("Music") == "Journey");

        // The order matters: PickUpEverything clears what a spade can reach, so the steps that
        // need an obstacle come before it. TapOak can follow, as it looks for a hard block, which
        // is still there after the digging.
        yield return TryDarkTile(player);
        yield return ClearWithEnergy(player);
        yield return DragEnergyAndWalk(player);
        yield return BuyAndDragRake(player);
        yield return PickUpEverything(player);
        yield return TapOak(player);
        Assert.Equal(3, Tiles(player).GetStarRatingOnCurrentStage(includeNotClaimedStars: false));
        Assert.Single(Tiles(player).GetMissionsInfo(Time.UtcNow).ActiveMissions);

        // Read after the pickups, so that the 25 acorns below belong to the crossing alone: 40
        // before make 65 after.
        var acorns = player.AmountOf(NewKeys.Acorns);
        yield return Tap(player, Cells(player).Single(static cell => cell.TileInfo.TileType == ZoneTileEventTileType.MapEnd));
        yield return player.See("TileEventStageExitView", "50-tile-exit");
        yield return player.LeaveThroughGate("50-tile-three-stars");
        yield return UntilBoard(player, finished: 1);
        Assert.Equal(acorns + 25, player.AmountOf(NewKeys.Acorns));
        // This quest must be complete by now, while the one below may finish a little later and is
        // therefore waited for.
        Assert.True(player.Quests.IsQuestCompleted(DesignIds.Of("TruffleHunt/Leaves")));
        yield return player.Until(() => player.Quests.IsQuestCompleted(DesignIds.Of("TruffleHunt/Gate")));
        AssertBoardIsShown(player);

        yield return player.ClickNamed("Stars");
        yield return player.See("TileEventStageExitView", "50-tile-meter");
        // On the new board the exit cannot be confirmed yet, but the same window still pays out a
        // prize from the star meter, here one rake.
        Assert.False(player.Part<StageExitFrame>().ConfirmStageExitButton.Interactable);
        var rakes = player.AmountOf(NewKeys.HuntRake);
        yield return player.Click(player.Part<StarMeterView>().SpawnedItems.First().ClaimButton);
        Assert.Equal(rakes + 1, player.AmountOf(NewKeys.HuntRake));
        yield return CloseWindow(player);
        yield return VisitWindow(player);
        yield return FinishErrand(player);

        yield return player.ClickNamed("Close");
        yield return player.UntilMainHud();
        yield return player.Wait(1);
        yield return player.Picture("50-tile-back-home");
        Assert.Equal(farm, LooksOf(player));
        yield return player.Until(static () => Player.Sounding("Music") == "Morning");
        yield return SeeItThrough(player);
    }

    /// <summary>
    /// Covers a stage that finishes while the player is already back on the farm, then the end of
    /// the event with its windows open.
    /// </summary>
    private static IEnumerator LeaveEarly(Player player)
    {
        yield return player.JoinMapEvent("TileEventStartScreenView");
        var farm = LooksOf(player);
        yield return Enter(player);
        yield return player.UntilOpen<TileEventTutorialScreenView>();
        yield return CloseWindow(player);
        yield return RunOutOfEnergy(player);
        Dig(player);
        yield return player.ClickNamed("Stars");
        yield return player.UntilOpen<TileEventStageExitView>();
        // Attached after Enter, since a fade on the way in would otherwise be in the list and
        // spoil the check that it stays empty.
        var fades = player.Listen<ActivateCinematicFadeToBlackAction>();
        yield return player.LeaveThroughGate("50-tile-question");
        // Escapes right after the gate, so that the farm is in view while the count is still 0.
        // This sets up the case: the stage completes with no board on screen.
        yield return player.Escape();
        yield return player.Until(() => !Board(player).IsVisible);
        Assert.Equal(0, Tiles(player).GetCompletedStageCount());

        yield return player.Until(() => Tiles(player).GetCompletedStageCount() == 1);
        // Gives a late fade or camera change time to show itself; checked at once, the assertions
        // could pass too early.
        yield return player.Wait(1.5f);
        Assert.Empty(fades);
        Assert.Equal(farm, LooksOf(player));
        // Claims for as long as reward screens keep opening, which may be no times at all, because
        // one left open could cover the button that Enter clicks.
        while (player.IsOpen<RewardScreenView>())
            yield return player.ClaimRewards();

        yield return Enter(player);
        AssertBoardIsShown(player);
        yield return player.ClickNamed("Window");
        yield return player.UntilOpen<TileEventMainScreenView>();
        // Passes the end of the event with both the board and its window open; the end screen has
        // to replace both and bring back the look of the farm.
        yield return player.Skip(TimeSpan.FromDays(7));
        yield return player.UntilOpen<TileEventEndScreenView>();
        Assert.False(player.IsOpen<TileEventToolbarView>() || player.IsOpen<TileEventMainScreenView>());
        Assert.Equal(farm, LooksOf(player));
    }

    private static IEnumerator TryDarkTile(Player player)
    {
        var notices = player.Listen<ShowNotificationTextEvent>();
        var eye = player.Services.GameWorldReferenceService.GameCamera!.Camera.Transform.Position;
        // Finds a lit obstacle with a dark tile at most one tile width away and nearer to the
        // camera. From there the dark tile can stand in front of the lit one, which is the case
        // the click on the edge needs. First throws if the board has no such pair.
        var (pile, dark) = (
            from lit in Cells(player)
            where lit.TileInfo is { IsVisible: true, TileType: ZoneTileEventTileType.NormalObstacle }
            from hidden in Cells(player)
            where !hidden.TileInfo.IsVisible && Vector3.Distance(hidden.Transform.Position, lit.Transform.Position) <= Board(player).TileSize.X
                && Vector3.Distance(hidden.Transform.Position, eye) < Vector3.Distance(lit.Transform.Position, eye)
            select (lit, hidden)).First();
        yield return Tap(player, dark);
        Assert.Equal(["Clear a way there first."], notices.Select(static notice => notice.Text));
        // Dropping a tool on the dark tile must be refused like the tap, so the count goes from
        // one notice to two.
        yield return player.Drag(Player.PlaceOf(ToolOf(player, Key.Energy).SceneObject), PixelOf(player, dark));
        Assert.Equal(2, notices.Count);

        // What stands on the dark tile rises before the near edge of the lit one.
        var edge = Vector3.Lerp(pile.Transform.Position, dark.Transform.Position, 0.42f) + new Vector3(0, 0.3f, 0);
        // The point lies 0.42 of the way from the lit centre to the dark one, short of the border
        // at 0.5. It belongs to the lit tile, which is highlighted, and no third notice appears.
        yield return player.Click(player.PlaceOf(edge));
        yield return player.Wait(0.3f);
        Assert.True(pile.IsHighlighted);
        Assert.Equal(2, notices.Count);
        // Clicks the figure so that the pile is no longer the tile chosen last. ClearWithEnergy
        // counts on its own tap being the first on its tile, since a second tap acts, as
        // RunOutOfEnergy shows.
        yield return player.Click(player.PlaceOf(Board(player).PlayerView.Transform.Position));
        yield return player.Wait(0.3f);
    }

    /// <summary>
    /// A single tap only brings up the cost bubble and must leave the energy alone; the button in
    /// the bubble then pays.
    /// </summary>
    private static IEnumerator ClearWithEnergy(Player player)
    {
        var pile = FirstObstacle(player);
        var energy = player.AmountOf(Key.Energy);
        yield return Tap(player, pile);
        Assert.Equal(energy, player.AmountOf(Key.Energy));
        yield return player.Picture("50-tile-board");
        yield return player.Click(BubbleOf(player, pile)!.Button);
        // Waits for the sound before the empty tile, as a short effect may be over by the time the
        // tile has cleared.
        yield return player.Until(static () => Player.Sounding("Effects")?.StartsWith("Dig", StringComparison.Ordinal) == true);
        yield return player.Until(() => pile.TileInfo.IsEmpty);
        // The cost is still readable from the emptied tile and must equal what was paid: 20 energy
        // and a cost of 3 leave 17.
        Assert.Equal(energy - pile.TileInfo.EnergyCost, player.AmountOf(Key.Energy));
        yield return player.Wait(1);
    }

    private static IEnumerator TapOak(Player player)
    {
        var notices = player.Listen<ShowNotificationTextEvent>();
        yield return Tap(player, Cells(player).First(
            static cell => cell.TileInfo is { IsVisible: true, TileType: ZoneTileEventTileType.HardBlock }));
        yield return player.Picture("50-tile-oak");
        Assert.Equal(["This one stays."], notices.Select(notice => notice.Text));
    }

    private static IEnumerator DragEnergyAndWalk(Player player)
    {
        var pile = FirstObstacle(player);
        var energy = player.AmountOf(Key.Energy);
        yield return player.LookAt(pile.Transform.Position);
        var bolt = Player.PlaceOf(ToolOf(player, Key.Energy).SceneObject);
        // The pixels are worked out after LookAt, because moving the camera changes where the tile
        // lies on screen.
        var drag = player.Drag(bolt, PixelOf(player, pile));
        var hasShownCost = false;
        // Steps through the drag by hand to look for the bubble between its moves. The flag stays
        // set once true, since the bubble may be gone when the drag ends.
        while (drag.MoveNext())
        {
            yield return drag.Current;
            hasShownCost |= BubbleOf(player, pile) != null;
        }

        yield return player.Until(() => pile.TileInfo.IsEmpty);
        Assert.Equal((true, energy - pile.TileInfo.EnergyCost), (hasShownCost, player.AmountOf(Key.Energy)));
        yield return player.Wait(1);

        var figure = Board(player).PlayerView.Transform;
        // Takes the free tile farthest from the figure, so that the walk is a real one and does
        // not end where it began.
        var far = Cells(player)
            .Where(static cell => cell.IsFree)
            .MaxBy(cell => Vector3.Distance(cell.Transform.Position, figure.Position))!;
        yield return Tap(player, far);
        // Compares positions exactly, so the figure has to come to rest on the very position of
        // the tile.
        yield return player.Until(() => figure.Position == far.Transform.Position);
    }

    /// <summary>
    /// Needs a board with tiles left to dig, and runs on the second one. Dig stops as soon as the
    /// errand can be claimed, which leaves the rest of the board as it was.
    /// </summary>
    private static IEnumerator FinishErrand(Player player)
    {
        var errand = Tiles(player).GetMissionsInfo(Time.UtcNow).ActiveMissions[0].Mission;
        Dig(player, until: () => Tiles(player).IsMissionClaimable(errand));
        yield return player.Wait(1);
        yield return player.ClickNamed("Window");
        yield return player.UntilOpen<TileEventMainScreenView>();
        var slot = player.Screen<TileEventMainScreenView>().MissionsTab.MissionSlots[0];
        var acorns = player.AmountOf(NewKeys.Acorns);
        yield return player.See("TileEventMainScreenView", "50-tile-errand-done");
        yield return player.Click(slot.ClaimButton);
        Assert.True(slot.IdleGroup.IsActive);
        // The reward may be any amount from 30 to 60, both included, so only the difference is
        // checked and not a fixed sum.
        Assert.InRange(player.AmountOf(NewKeys.Acorns) - acorns, 30, 60);
        yield return CloseWindow(player);
    }

    private static IEnumerator RunOutOfEnergy(Player player)
    {
        // Takes exactly the amount held, which brings the energy to zero.
        player.Arrange(game => game.EnergyLogic.DeductEnergy(player.AmountOf(Key.Energy)));
        yield return player.Wait(0.5f);
        // Reaching zero may open the view by itself. It is closed here so that the one pictured
        // below comes from the taps.
        if (player.OpenViews.Contains(OutOfEnergy))
            yield return CloseWindow(player);
        var pile = FirstObstacle(player);
        // The first tap chooses the tile and the second tries to pay for it, which opens the view
        // at zero energy.
        yield return Tap(player, pile);
        yield return Tap(player, pile);
        yield return player.See(OutOfEnergy, "50-tile-no-energy");
        yield return CloseWindow(player);
        // The tile must be untouched, and the view must not open again once it has been closed.
        Assert.False(pile.TileInfo.IsEmpty || player.OpenViews.Contains(OutOfEnergy));
    }

    /// <summary>
    /// Uses up two rakes in two ways: the first is dragged onto the board, the second is selected
    /// and then tapped. The assertions follow the count from 2 to 1 to 0.
    /// </summary>
    private static IEnumerator BuyAndDragRake(Player player)
    {
        player.Give(Key.HardCurrency, 10);
        yield return player.ClickNamed("Tools");
        yield return player.See("TileEventToolsShopScreenView", "50-tile-tools");
        yield return player.SpendDiamonds(
            ((TileEventToolsShopOfferSlotView)player.Screen<TileEventToolsShopScreenView>().OfferSlots.SpawnedItems[1]).BuyButton);
        yield return player.UntilClosed<TileEventToolsShopScreenView>();
        yield return player.Wait(0.5f);
        Assert.Equal(2, player.AmountOf(NewKeys.HuntRake));

        // Picks the visible tile from which a rake would clear the most, so that the check covers
        // several tiles and not just the one under the pointer.
        var target = Cells(player).Where(static cell => cell.TileInfo.IsVisible).MaxBy(cell => Swept(cell).Count)!;
        // Recorded before the drag, because Swept leaves out empty tiles and would no longer
        // return these afterwards.
        var swept = Swept(target);
        Assert.True(swept.Count > 1);
        var rake = ToolOf(player, NewKeys.HuntRake);
        yield return player.Drag(Player.PlaceOf(rake.SceneObject), PixelOf(player, target));
        yield return player.Wait(0.3f);
        yield return player.Picture("50-tile-raked");
        Assert.All(swept, index => Assert.True(Board(player).GetTileEventCellView(index).TileInfo.IsEmpty));
        Assert.Equal(1, player.AmountOf(NewKeys.HuntRake));

        // The rake was only dragged, so a click asks for energy.
        var pile = FirstObstacle(player);
        yield return Tap(player, pile);
        Assert.NotNull(BubbleOf(player, pile));

        // Selects the rake, so the first tap on the target only marks the tiles and spends
        // nothing; the second tap clears them.
        yield return player.Click(rake.SceneObject);
        target = Cells(player).Where(static cell => cell.TileInfo is { IsVisible: true, IsEmpty: false }).MaxBy(cell => Swept(cell).Count)!;
        yield return Tap(player, target);
        Assert.Equal((false, 1), (target.TileInfo.IsEmpty, player.AmountOf(NewKeys.HuntRake)));
        yield return player.Picture("50-tile-rake-marks");
        yield return Tap(player, target);
        yield return player.Until(() => target.TileInfo.IsEmpty);
        // With the last rake gone the toolbar falls back to energy as the selected tool.
        Assert.Equal((0, Key.Energy), (player.AmountOf(NewKeys.HuntRake), player.Screen<TileEventToolbarView>().SelectedTool!.Tool));

        // Lists the tiles a rake used on this cell would still have to clear. If it reaches five
        // and two are already empty, three are returned; if it reaches none, the list is empty.
        List<int> Swept(TileEventCellView cell)
        {
            var tiles = new HashSet<int>();
            Tiles(player).TryGetAffectedTilesForTool(cell.TileInfo.GridPositionFlatIndex, NewKeys.HuntRake, tiles);
            return [.. tiles.Where(index => !Tiles(player).IsTileEmpty(index))];
        }
    }

    /// <summary>
    /// Digs first, as objects can lie on tiles that are still covered, then collects them one by
    /// one from low to high X.
    /// </summary>
    private static IEnumerator PickUpEverything(Player player)
    {
        Dig(player);
        yield return player.Wait(1);
        foreach (var cell in Cells(player)
            .Where(static cell => cell.TileInfo.PlacedObject.IsValid)
            .OrderBy(static cell => cell.Transform.Position.X)
            .ToList())
        {
            if (cell.TileInfo.PlacedObjectType == ZoneTileEventTileInfo.ZoneTileEventPlacedObjectType.Mission)
            {
                yield return player.LookAt(cell.Transform.Position);
                yield return player.Picture("50-tile-finds");
            }

            // The tap alone must collect the object, without a further confirmation.
            yield return Tap(player, cell);
            Assert.False(cell.TileInfo.PlacedObject.IsValid);
        }
    }

    private static IEnumerator VisitWindow(Player player)
    {
        yield return player.ClickNamed("Prizes");
        yield return player.See("TileEventMainPrizeOverviewView", "50-tile-prizes");
        // The guidance button of the second main prize leads straight to the shop tab, where the
        // next steps buy.
        yield return player.Click(((MainPrizeSlotView)player.Part<MainPrizeSlotsView>().MainPrizeSlots.SpawnedItems[1]).GuidanceButton);
        yield return player.See("TileEventMainScreenView", "50-tile-shop");
        var window = player.Screen<TileEventMainScreenView>();
        var slot = (MazeEventOfferSlotView)window.ShopTab.OfferSlots.SpawnedItems[0];
        var acorns = player.AmountOf(NewKeys.Acorns);
        var offer = slot.Info.OfferConfig;
        var owned = player.AmountOf(slot.Info.OfferConfig.Offer[0].ZoneType);
        yield return player.Click(slot.BuyButton);
        Assert.Equal(acorns - offer.EventCurrencyCosts, player.AmountOf(NewKeys.Acorns));
        Assert.Equal(owned + offer.Offer[0].Value, player.AmountOf(offer.Offer[0].ZoneType));
        // Fetches the slot anew from the list instead of using the variable above, because the
        // purchase may have refreshed the spawned items.
        Assert.True(((MazeEventOfferSlotView)window.ShopTab.OfferSlots.SpawnedItems[0]).Sold.IsActive);
        yield return player.SkipShopCycle();
        // Tops up the acorns so that the purchase in the new cycle does not depend on what earlier
        // steps left over.
        player.Give(NewKeys.Acorns, 45);
        yield return player.Click(((MazeEventOfferSlotView)window.ShopTab.OfferSlots.SpawnedItems[0]).BuyButton);
        // Fills the fragments up to exactly 12, counting what is held after both purchases: with 4
        // held it gives 8. SeeItThrough later builds the house with them and expects none left.
        player.Give(NewKeys.LP_ToadstoolHouse_Fragments, 12 - player.AmountOf(NewKeys.LP_ToadstoolHouse_Fragments));
        yield return player.Skip(TimeSpan.FromSeconds(Tiles(player).GetSecondsUntilNextShopOffer(Time.UtcNow)));
        // More than a minute to the next offer shows that the countdown has started over, so the
        // list of purchases below is read in the new cycle.
        yield return player.Until(() => Tiles(player).GetSecondsUntilNextShopOffer(Time.UtcNow) > 60);
        Assert.Empty(Tiles(player).GetActiveEventPurchasedShopOffers());
        Assert.Contains("Complete", Player.TextsOf(window.ShopTab.SpecialOffer));
        yield return player.Picture("50-tile-shop-complete");

        // Ends on tab 0, since the errands checked next are on that tab.
        foreach (var tab in new[] { 2, 3, 0 })
        {
            yield return player.Click(window.TabButtons[tab].Toggle);
            yield return player.Wait(1.2f);
            yield return player.Picture($"50-tile-tab{tab}");
        }

        // Pairs of slot shown and errand active: the first errand runs, the second slot is visible
        // without one, and the third is hidden.
        Assert.Equal([(true, true), (true, false), (false, false)],
            window.MissionsTab.MissionSlots.Select(static slot => (slot.SceneObject.IsActive, slot.ActiveGroup.IsActive)));
        yield return player.ClickNamed("Help");
        yield return player.See("TileEventHelpScreenView", "50-tile-help");
        // Closes the help only; the window beneath must survive and is closed by the second call.
        yield return CloseWindow(player);
        Assert.True(player.IsOpen<TileEventMainScreenView>());
        yield return CloseWindow(player);
    }

    private static IEnumerator SeeItThrough(Player player)
    {
        var acorns = player.AmountOf(NewKeys.Acorns);
        yield return player.Restart(away: TimeSpan.FromDays(1));
        yield return player.See("EventDailyRankPopupView", "50-tile-daily");
        yield return player.Escape();
        yield return player.UntilMainHud();
        // Dismissing the daily ranking must not change the acorns, which are still needed for the
        // exchange at the end.
        Assert.Equal(acorns, player.AmountOf(NewKeys.Acorns));

        var coins = player.AmountOf(Key.SoftCurrency);
        yield return player.Skip(TimeSpan.FromDays(6));
        yield return player.UntilOpen<TileEventEndScreenView>();
        var claim = player.Screen<TileEventEndScreenView>().Window.ClaimRewardButton;
        // The ranking and the claim come only after this button reports that it is running, so the
        // end screen is ready by then.
        yield return player.Until(() => claim.IsRunning);
        yield return player.See("TileEventEndScreenView", "50-tile-end");
        // The one errand is the one claimed in FinishErrand.
        Assert.Contains("1 errand run", Player.TextsOf(player.Screen<TileEventEndScreenView>()));
        yield return player.SeeEndRanking("TileEvent", "50-tile-end-ranking");
        yield return player.Click(claim);
        yield return player.Wait(1);
        Assert.False(player.Zone.Events.HasActiveEvent(Key.TileEvent));
        Assert.Equal(0, player.AmountOf(NewKeys.Acorns));
        // Acorns turn into at least two coins each: 30 acorns add 60 or more. It is a lower bound
        // because other rewards may be paid at the same time.
        Assert.True(player.AmountOf(Key.SoftCurrency) >= coins + 2 * acorns);

        yield return player.UntilMainHud();
        yield return player.OpenBuildMenu(MarketScreenView.TabType.FragmentBuildings);
        yield return player.Picture("50-tile-build-menu");
        yield return player.Click(player.CardOf(NewKeys.LP_ToadstoolHouse).ItemButton);
        yield return player.UntilOpen<ConfirmPanelView>();
        yield return player.Wait(0.6f);
        yield return player.ConfirmPreview();
        Assert.Single(player.EntitiesOf(NewKeys.LP_ToadstoolHouse));
        // One house uses up the 12 fragments that VisitWindow made sure of.
        Assert.Equal(0, player.AmountOf(NewKeys.LP_ToadstoolHouse_Fragments));
    }

    private static IZoneTileEventInfo Tiles(Player player) => player.Services.ZoneInfoService.Player.TileEvents;

    /// <summary>
    /// Needs a loaded board. The ! only quiets the compiler, so a missing scene view shows up as a
    /// null reference in the caller.
    /// </summary>
    private static TileEventSceneView Board(Player player) => player.Services.TileEventService.GetSceneView()!;

    /// <summary>
    /// Searches the scene on each call, so the list fits the present board; cells kept from before
    /// a stage change may belong to the old one.
    /// </summary>
    private static List<TileEventCellView> Cells(Player player) => [.. Board(player).SceneObject.GetAllInChildren<TileEventCellView>()];

    /// <summary>
    /// Looks the bubble up by tile index and overlay type. Null means that no cost is shown for the
    /// tile, which DragEnergyAndWalk relies on.
    /// </summary>
    private static TileEventEnergyCostOverlayItemView? BubbleOf(Player player, TileEventCellView cell) =>
        (TileEventEnergyCostOverlayItemView?)player.Screen<TileEventOverlayView>()
            .FindOverlay(new(cell.TileInfo.GridPositionFlatIndex, TileEventOverlayType.EnergyCost));

    private static TileEventToolView ToolOf(Player player, Key type) =>
        player.Screen<TileEventToolbarView>().Tools.Single(tool => tool.Tool == type);

    /// <summary>
    /// Skips empty tiles, so after one pile is cleared the next call yields another. Throws when no
    /// lit obstacle is left.
    /// </summary>
    private static TileEventCellView FirstObstacle(Player player) => Cells(player).First(
        static cell => cell.TileInfo is { IsVisible: true, IsEmpty: false, TileType: ZoneTileEventTileType.NormalObstacle });

    /// <summary>
    /// Gathers what the board changes about the view into a tuple that can be compared as a whole.
    /// The tint is blue divided by red, so 0.8 over 1.0 gives 0.8; it and the camera target are
    /// rounded so that tiny drifts do not count as differences.
    /// </summary>
    private static (Light? Sun, float Tint, bool SeesGround, Vector3 Target) LooksOf(Player player)
    {
        var camera = player.Services.GameWorldReferenceService.GameCamera!;
        return (Lighting.Sun, MathF.Round(Lighting.Sun!.Color.B / Lighting.Sun.Color.R, 2),
            (camera.Camera.CullingMask & Layers.MaskOf(WorldLayers.Ground)) != 0, Vector3.Round(camera.BuildModeCursor));
    }

    /// <summary>
    /// Checks a freshly opened board: some tiles are still dark, each cell agrees with the game
    /// state on being empty, and the figure is inside the window.
    /// </summary>
    private static void AssertBoardIsShown(Player player)
    {
        Assert.Contains(Cells(player), static cell => !cell.TileInfo.IsVisible);
        Assert.All(Cells(player),
            cell => Assert.Equal(Tiles(player).IsTileEmpty(cell.TileInfo.GridPositionFlatIndex), cell.TileInfo.IsEmpty));
        Assert.True(new Rect(Vector2.Zero, Window.Size).Contains(player.PlaceOf(Board(player).PlayerView.Transform.Position)));
    }

    /// <summary>
    /// Goes in by the HUD panel, so the event must have been joined. The panel's root is awaited
    /// first, as the button is of no use before. Ends when the board for the current count of
    /// completed stages can be played.
    /// </summary>
    private static IEnumerator Enter(Player player)
    {
        yield return player.Until(
            () => LoadedScenes.FindAll<HudTileEventPanelView>().Any(static panel => panel.ActiveEventUiRoot.IsActive));
        yield return player.Click(player.Part<HudTileEventPanelView>().OpenScreenButton);
        yield return player.UntilOpen<TileEventToolbarView>();
        yield return UntilBoard(player, Tiles(player).GetCompletedStageCount());
    }

    private static IEnumerator UntilBoard(Player player, int finished)
    {
        // Needs both conditions: the count says which stage it is, and the board says that it
        // takes input. Either can come true before the other.
        yield return player.Until(() => Tiles(player).GetCompletedStageCount() == finished && Board(player).IsInteractable);
        yield return player.Wait(1);
    }

    /// <summary>
    /// Closes one window lying over the board. The toolbar must be open afterwards, so it cannot be
    /// used to leave the board itself.
    /// </summary>
    private static IEnumerator CloseWindow(Player player)
    {
        // Otherwise the key would close a tooltip under the mouse.
        player.Robot.Move(0, 0);
        yield return player.Wait(0.5f);
        yield return player.Escape();
        yield return player.Wait(0.5f);
        Assert.True(player.IsOpen<TileEventToolbarView>());
    }

    /// <summary>
    /// Aims at the height of the collider's top and a little off the tile's centre. The result
    /// holds only for the current camera position.
    /// </summary>
    private static Vector2 PixelOf(Player player, TileEventCellView cell) =>
        player.PlaceOf(cell.Transform.Position + new Vector3(0.3f, cell.ClickableCollider.Size.Y, 0.3f));

    /// <summary>
    /// Moves the camera first and works out the pixel afterwards, so the tile is in view when it is
    /// clicked.
    /// </summary>
    private static IEnumerator Tap(Player player, TileEventCellView cell)
    {
        yield return player.LookAt(cell.Transform.Position);
        yield return player.Click(PixelOf(player, cell));
        yield return player.Wait(0.3f);
    }

    /// <summary>Clears everything that a spade can reach.</summary>
    private static void Dig(Player player, Func<bool>? until = null)
    {
        // Searches again after each tile, because clearing one can bring others within reach. The
        // condition is tested before each tile, so nothing is dug if it already holds; without a
        // condition the loop ends when no tile accepts a spade. No frames pass in here, so callers
        // wait afterwards.
        while (until?.Invoke() != true && Cells(player)
            .Find(cell => Board(player).IsValidToolForTile(NewKeys.HuntSpade, cell.TileInfo.GridPositionFlatIndex)) is { } next)
        {
            // Adds a spade only when none is left, so those already held are used up first.
            if (player.AmountOf(NewKeys.HuntSpade) == 0)
                player.Give(NewKeys.HuntSpade, 1);
            player.Publish(new ZoneTileEventUseToolAction { Tool = NewKeys.HuntSpade, FlatIndex = next.TileInfo.GridPositionFlatIndex });
            // The tile has to be empty at once. Otherwise the search would find the same tile
            // again and the loop would not end.
            Assert.True(next.TileInfo.IsEmpty);
        }
    }
}
