/*
 * Plays a timed chest event from its announcement to its payout, through the game's own screens.
 * Each fact starts a game at a chosen day of the event and hands over a script, an iterator whose
 * yielded steps the player runs one after another. The scripts share small steps: Join gets past
 * the help screen, UntilChestsWait marks the moment a chest can be clicked, and Open and
 * TakeRewards collect what it holds. The checks follow two amounts, the oil that pays for chests
 * and the progress that chests add towards a grand prize, so a step added early in a script shifts
 * the numbers expected later.
 */
using Pallmere.Content.World;
using Pallmere.Design;
using Pallmere.TestServer;

namespace Pallmere.Play.Tests;

public sealed class ChestEventTests
{
    /// <summary>
    /// Counts days from the start of the event: day 0 is its first day, and a negative day falls
    /// before it. With -2 the event is only announced, and skipping two days starts it.
    /// </summary>
    private static PlaySetup OnDay(int day) => new()
    {
        AfterQuest = "MendWindmill", Level = 12, Events = [GameFeatureFlags.CHEST_EVENT], Date = Player.DayOf(Key.ChestEvent, day),
    };

    [Fact]
    public void An_announced_event_starts_and_its_chests_lead_to_a_grand_prize() => Player.Play(WalkThePath, OnDay(-2));

    [Fact]
    public void Days_bring_gifts_and_ranks_and_the_end_pays_once() =>
        Player.Play(SeeItThrough, OnDay(0) with { WaitsForGame = false, IsInAlbum = false });

    [Fact]
    public void A_gift_that_opens_as_the_event_ends_gives_way_to_the_end() =>
        Player.Play(MissTheGift, OnDay(0) with { WaitsForGame = false });

    [Fact]
    public void A_lantern_tree_that_is_won_is_planted_beside_the_first() =>
        Player.Play(WinTree, OnDay(0) with { WaitsForGame = false });

    [Fact]
    public void Who_has_put_the_spent_lantern_tree_away_plays_too_and_sees_the_right_round_of_prizes() =>
        Player.Play(PlayWithoutTree, OnDay(0) with { WaitsForGame = false });

    /// <summary>
    /// The event times are put on the server here, so that the event ends after two days and a
    /// restart three days later falls behind its end.
    /// </summary>
    [Fact]
    public void Online_the_server_fills_the_chests_and_gives_the_ranks() =>
        Player.PlayOnline(PlayWithServer, OnDay(0) with { WaitsForGame = false }, EndOnTheSecondDay);

    [Fact]
    public void While_the_server_refuses_rankings_the_farm_can_be_played() =>
        Player.PlayOnline(PlayWithoutRankings, OnDay(0) with { WaitsForGame = false }, EndOnTheSecondDay);

    /// <summary>
    /// Needs a joined event and the main HUD, as the panel must be loaded when its button is looked
    /// up. It leaves the chest screen open and ready, with 60 - 20 = 40 oil and a progress of 2.
    /// </summary>
    internal static IEnumerator OpenFirstChest(Player player)
    {
        yield return player.Click(Panel()!.OpenScreenButton);
        yield return UntilChestsWait(player);
        yield return Open(player, ChestEventChestType.Silver);
    }

    /// <summary>
    /// Both times are cut to the start of their day, so the event covers day 0 and day 1 and is
    /// over when day 2 begins.
    /// </summary>
    private static void EndOnTheSecondDay(GameServer server) => server.World.EventTimes.Add(new()
    {
        EntityId = DesignIds.Of("FireflyFair").Key, EventType = Key.ChestEvent,
        StartTime = OnDay(0).Date.Date, EndTime = OnDay(2).Date.Date,
    });

    private static IEnumerator PlayWithoutRankings(Player player)
    {
        var refusal = Fault.Answers(400, """{"message":"Refused","errorCode":5}""");
        yield return Join(player);
        yield return OpenFirstChest(player);
        // The refusal has to be queued before the click, because opening the main screen is what
        // asks for the ranking.
        player.Server.FailNext("/pallmere/eventRanking/getRanking", refusal);
        yield return player.Click(ButtonTo(player, "MainScreenButton"));
        yield return player.ReadPopup(Loca.GetText(PublicErrorScreenView.UsualLocaKey));
        yield return player.Picture("ranking-unavailable");
        var ranking = player.Part<EventRankingTabView>();

        // The connection is lost for nine seconds.
        for (var i = 0; i < 3; i++)
            player.Server.FailNext("/pallmere/eventRanking/getRanking", Fault.CutBeforeWork);
        yield return player.Click(ranking.RetryButton);
        // The retry must take the notice away at once. It comes back only when the lost connection
        // has been noticed, which the next step waits for.
        Assert.False(ranking.UnavailablePanel.ActiveSelf);
        yield return player.Until(() => ranking.UnavailablePanel.ActiveSelf);
        // The tabs must not stay locked after a failed request.
        Assert.True(ranking.RankingToggles[0].Interactable);
        // Nothing is clicked between the notice and this wait: the list has to appear by itself
        // once the connection is back.
        yield return player.Until(() => ranking.List.SceneObject.ActiveSelf);
        yield return player.Escape();
        yield return UntilChestsWait(player);
        yield return player.Escape();
        yield return player.UntilMainHud();

        // These refusals are queued before the restart so that they meet the ranking calls made
        // after it. They hold up the end of the event, while the farm itself must open as usual.
        for (var i = 0; i < 4; i++)
            player.Server.FailNext("/pallmere/eventRanking/set*", refusal);
        yield return player.Restart(TimeSpan.FromDays(3));
        yield return player.UntilMainHud();
        yield return player.Wait(20);
        // Listening starts only now, so the count of two below covers just the two attempts that
        // follow, one by the HUD panel and one by the stall.
        var notices = player.Listen<ShowNotificationTextEvent>();
        yield return player.Click(player.Part<HudChestEventPanelView>().OpenScreenButton);
        yield return player.Wait(0.5f);
        yield return player.Picture("end-waits");
        yield return player.LookAt(Stall());
        // Clicks one unit above the stall's own position, where the stall has been brought into
        // view by the step before.
        yield return player.Click(player.PlaceOf(Stall() + Vector3.UnitY));
        yield return player.Until(() => notices.Count == 2);
        Assert.All(notices, notice => Assert.Equal(Loca.GetText("Events.End.waiting"), notice.Text));
        // Neither attempt may open a screen while the end is still waiting.
        Assert.True(player.IsInMainHud);
        // No further input is given: the end screen has to open by itself after the refusals are
        // used up.
        yield return player.Wait(60);
        yield return player.UntilOpen<ChestEventEndScreenView>();
        yield return player.ClaimEventEnd();
        yield return player.UntilMainHud();
        Assert.False(Chests(player).HasActiveEvent());
    }

    private static IEnumerator PlayWithServer(Player player)
    {
        yield return Join(player);
        yield return OpenFirstChest(player);
        // A silver chest costs 20 oil and adds 2 to the progress: 60 - 20 = 40.
        Assert.Equal((40, 2), (player.AmountOf(NewKeys.GlowOil), Chests(player).GetActiveEventProgressAmount()));

        // The diamonds of a purchase arrive now, and are shown before the next chest.
        yield return player.UntilConnected();
        player.Server.Farm.AddPending(PurchaseTests.LateGems);
        yield return TakeRewards(player);
        yield return UntilChestsWait(player);
        yield return player.Escape();
        yield return player.UntilMainHud();
        // What the game has still to send must reach the server first, or the comparison would
        // find differences that are only a matter of time.
        yield return player.UntilDelivered();
        player.AssertServerAgrees(apartFrom: Player.TimeOfGifts);

        const string path = "/pallmere/chestEvent/collectChest";
        // ChooseBronze is handed over as an iterator that has not run yet, so the clicks happen
        // once the fault is in place.
        yield return player.BeRefused(path, ChooseBronze(player));
        yield return player.LoseAnswer(path, ChooseBronze(player), nameof(RewardScreenView));
        // Two tries were made but only one chest counts. The refused try must leave nothing
        // behind, and the one whose answer was lost must be charged once: 40 - 10 = 30 oil and 2 +
        // 1 = 3 progress.
        Assert.Equal((30, 3), (player.AmountOf(NewKeys.GlowOil), Chests(player).GetActiveEventProgressAmount()));

        yield return player.Restart(TimeSpan.FromDays(3));
        yield return player.UntilOpen<ChestEventEndScreenView>();
        var window = player.Screen<ChestEventEndScreenView>().Window;
        // The claim waits for the ranking button, so that the end screen is seen with its ranking
        // at hand before it goes.
        yield return player.Until(() => window.ShowRankingButton.SceneObject.IsActive);
        yield return player.Click(window.ClaimRewardButton);
        yield return player.UntilMainHud();
        Assert.False(Chests(player).HasActiveEvent());
        yield return player.UntilDelivered();
        player.AssertServerAgrees(apartFrom: Player.TimeOfGifts);
    }

    /// <summary>
    /// Can begin from the main HUD or from the chest screen, since it is used both before and after
    /// a refused try. It stops at the click and leaves the outcome to the caller.
    /// </summary>
    private static IEnumerator ChooseBronze(Player player)
    {
        if (!player.IsOpen<ChestEventScreenView>())
            yield return player.Click(Panel()!.OpenScreenButton);
        yield return UntilChestsWait(player);
        yield return player.Click(Overlay(player, ChestEventChestType.Bronze).OpenChestButton);
    }

    private static IEnumerator WalkThePath(Player player)
    {
        yield return player.UntilMainHud();
        // The panel is looked up anew on each check, and the pattern also fails while no panel is
        // loaded, so this waits for both the panel and its button.
        yield return player.Until(() => Panel() is { EventButton.IsActive: true });
        Assert.True(Panel()!.EventAnnouncedUiRoot.IsActive);
        yield return player.LookAt(Stall());
        yield return player.Wait(1);
        yield return player.Picture("48-fair-ground");

        // The game began two days early, so this lands on the first day, and the help screen opens
        // without a click.
        yield return player.Skip(TimeSpan.FromDays(2));
        yield return player.UntilOpen<ChestEventHelpScreenMediator>();
        yield return player.Wait(1);
        yield return player.Picture("49-start");
        yield return player.Click(player.Screen<ChestEventHelpScreenMediator>().TabButtons[1].Toggle);
        yield return player.Wait(1);
        yield return player.Picture("49-help-tree");
        // The help screen is still open here, so Join finds it at once and closes it.
        yield return Join(player);
        Assert.Equal(60, player.AmountOf(NewKeys.GlowOil));

        yield return player.LookAt(Stall());
        yield return player.Picture("48-panel");
        // This time the chest screen is entered by way of the stall in the world; the other
        // scripts use the HUD panel.
        yield return player.Click(player.PlaceOf(Stall() + Vector3.UnitY));
        yield return UntilChestsWait(player);
        yield return player.Picture("49-path");
        var path = player.Screen<ChestEventScreenView>();
        yield return player.ReadTooltip<ChestEventGrandPriceTooltipView>(path.GrandPrizeItem, "Lantern Tree: Paper Lantern");
        var daily = path.SceneObject.GetInChildren<DailyPrizeView>()!.DailyPrize;
        yield return player.ReadTooltip<ChestEventDailySpecialTooltipView>(daily, UiLoca.NameOf(daily.TooltipSource.ZoneTypeSource));

        var scene = player.Services.ChestEventService.GetSceneView()!;
        // The path has two steps more than a grand prize costs: 12 + 2 = 14.
        Assert.Equal(Chests(player).GetActiveEventConfig().GrandPrizeProgressCost + 2, scene.EventPath.Steps.Count);
        yield return Open(player, ChestEventChestType.Silver, picture: "49-walk");
        Assert.Equal(40, player.AmountOf(NewKeys.GlowOil));
        Assert.Equal("2/12", player.Screen<ChestEventScreenView>().EventCurrencyProgressBar.Text!.Text);
        // The steps are counted from zero, so a progress of 2 puts the figure at index 1, on the
        // silver place of that step. The small tolerance allows for the figure's movement.
        Assert.True(Vector3.Distance(scene.Figure.Position, scene.EventPath.Steps[1].Silver.Position) < 0.05f);

        // The order of these two visits and the gift after them matters. The pass raises the oil
        // from 40 to 50, and the prize screens expect a progress that is still 2.
        yield return VisitRankingAndPass(player);
        yield return VisitPrizes(player);

        // With the 2 already made, nine fireflies bring the progress to 11, one short of the
        // prize. The gold chest adds 3, which makes 14; the prize takes 12, and 2 are left over
        // for the next one.
        player.Give(NewKeys.Fireflies, 9);
        yield return UntilChestsWait(player);
        yield return player.Picture("49-last-step");
        // The listener must stand before the click, or the event of the grand prize could pass
        // unheard.
        var lanterns = player.Listen<ZoneChestEventGrandPrizeCollectedEvent>();
        yield return player.Click(Overlay(player, ChestEventChestType.Gold).OpenChestButton);
        yield return TakeRewards(player);
        // The chest's own reward comes first and the grand prize on a second reward screen, so
        // there are two to claim.
        yield return TakeRewards(player);
        yield return UntilChestsWait(player);
        Assert.Equal(NewKeys.TreeLantern, Assert.Single(lanterns).Reward.ZoneType);
        Assert.Equal(2, Chests(player).GetActiveEventProgressAmount());

        // Takes away whatever oil is left, so that the next bronze chest can't be paid for. The
        // click then has to lead away from the chest screen instead of opening the chest.
        player.Arrange(game => game.ItemLogic.Deduct(NewKeys.GlowOil, player.AmountOf(NewKeys.GlowOil), useHardCurrency: false));
        yield return player.Click(Overlay(player, ChestEventChestType.Bronze).OpenChestButton);
        yield return player.UntilClosed<ChestEventScreenView>();
        // Exactly the price of one bronze chest, which must be enough to open it on the way back.
        player.Give(NewKeys.GlowOil, 10);
        yield return player.Wait(0.5f);
        yield return player.Escape();
        yield return UntilChestsWait(player);
        yield return Open(player, ChestEventChestType.Bronze);

        yield return player.Escape();
        yield return player.UntilMainHud();
        Assert.False(scene.IsVisible);
        yield return player.Wait(1);
        yield return player.Picture("49-back-home");

        // These two reward screens are opened directly through the UI service, without the play
        // that would otherwise lead to them.
        player.Services.UiServiceWrapper.OpenUi(UiViewTypes.Get(nameof(ChestEventSpecialRewardScreenView)));
        yield return player.See(nameof(ChestEventSpecialRewardScreenView), "49-special-reward");
        Assert.Equal(NewKeys.LanternTree, player.Screen<ChestEventSpecialRewardScreenView>().RewardSlot.TooltipSource.ZoneTypeSource);
        yield return player.Click(
            player.Screen<ChestEventSpecialRewardScreenView>().SceneObject.GetAllInChildren<CloseViewButton>().Last().Get<Button>()!);
        yield return player.UntilClosed<ChestEventSpecialRewardScreenView>();
        player.Services.UiServiceWrapper.OpenUi(UiViewTypes.Get(nameof(SpecialRewardScreenView)));
        yield return player.Wait(0.5f);
        yield return player.Click(
            player.Screen<SpecialRewardScreenView>().SceneObject.GetAllInChildren<CloseViewButton>().Last().Get<Button>()!);
        yield return player.UntilClosed<SpecialRewardScreenView>();
        yield return BeCaughtByTheEnd(player);
    }

    private static IEnumerator WinTree(Player player)
    {
        yield return Join(player);
        // The trees are noted before the prizes are won, so that the new one can be told from
        // those that stood already.
        var standing = player.EntitiesOf(NewKeys.LanternTree);
        yield return player.Click(Panel()!.OpenScreenButton);
        yield return WinGrandPrize(player, "49-grand-prize-1");
        yield return TakeRewards(player);
        // The first prize used up the whole progress, so the same nine fireflies and gold chest
        // reach the second one, which is the tree. It is placed from the reward screen instead of
        // being claimed.
        yield return WinGrandPrize(player, "49-grand-prize-2");
        yield return player.Click<RewardScreenView>("PlaceButton");
        yield return player.UntilOpen<ConfirmPanelView>();
        yield return player.Wait(1);
        yield return player.ConfirmPreview();
        yield return player.UntilMainHud();
        yield return player.Wait(1);
        yield return player.Picture("49-second-tree");
        var planted = Assert.Single(player.EntitiesOf(NewKeys.LanternTree).Except(standing));

        // The lanterns of the first prize can also be used for the second tree.
        var lanterns = player.AmountOf(NewKeys.TreeLantern);
        yield return player.Open<UpgradeableLimitedProductionBuildingUpgradeScreen>(planted);
        yield return player.Picture("49-second-tree-lanterns");
        yield return player.Click<UpgradeableLimitedProductionBuildingUpgradeScreen>("UpgradeButton");
        // The upgrade costs one lantern, and the second tree must accept one that was won before
        // it was planted.
        yield return player.Until(() => player.AmountOf(NewKeys.TreeLantern) == lanterns - 1);
    }

    private static IEnumerator PlayWithoutTree(Player player)
    {
        yield return Join(player);
        // The tree has to be converted first: only then is there a decoration for the next line to
        // find and put into the inventory.
        player.Arrange(game => game.ConvertZoneTypeLogic.ConvertEntity(player.EntitiesOf(NewKeys.LanternTree).Single(), false));
        player.Arrange(game => game.BuildingInventoryLogic.AddToInventory(player.EntitiesOf(NewKeys.Deco_LanternTree).Single(), asGift: false));
        yield return player.Click(Panel()!.OpenScreenButton);
        yield return UntilChestsWait(player);

        // There are four prizes in the first round, and three in each later one.
        foreach (var (won, round) in new[] { (3, 1), (3, 2), (1, 3) })
        {
            // Each grand prize costs 12, so this pays for just the wins of this pass. The prizes
            // are collected through the rules, without the chest screen.
            player.Give(NewKeys.Fireflies, 12 * won);
            for (var i = 0; i < won; i++)
                player.LeaveToRules(new ZoneCollectChestEventGrandPrizeAction());
            yield return player.Ask(nameof(ChestEventGrandPrizeOverviewView));
            yield return player.Wait(0.5f);
            yield return player.Picture($"49-grand-prizes-{round}");
            Assert.Contains(
                Loca.GetText("ChestEvent.currentCycle", round), Player.TextsOf(player.Screen<ChestEventGrandPrizeOverviewView>()));
            yield return player.Escape();
        }
    }

    /// <summary>
    /// Expects a progress of 0: nine fireflies and the 3 of a gold chest make exactly 12. It claims
    /// the chest's own reward and leaves the grand prize on screen, so the caller decides whether
    /// to claim or to place it.
    /// </summary>
    private static IEnumerator WinGrandPrize(Player player, string picture)
    {
        yield return UntilChestsWait(player);
        player.Give(NewKeys.Fireflies, 9);
        yield return UntilChestsWait(player);
        yield return player.Click(Overlay(player, ChestEventChestType.Gold).OpenChestButton);
        yield return TakeRewards(player);
        yield return player.UntilOpen<RewardScreenView>();
        yield return player.Wait(1);
        yield return player.Picture(picture);
    }

    private static IEnumerator MissTheGift(Player player)
    {
        yield return Join(player);
        yield return player.UntilMainHud();
        player.Publish(new UiHudStateEvents.OpenUiCommand(UiViewTypes.Get(nameof(ChestEventDailyRewardScreenView))));
        // There is no yield between the command and this skip, so the game gets no turn in
        // between, and the gift opens in a game whose event is already over.
        Time.Skip(TimeSpan.FromDays(7));
        yield return player.UntilOpen<ChestEventEndScreenView>();
    }

    /// <summary>
    /// Ends the event while the help screen lies over the chest screen. Closing the help must then
    /// lead to the end screen, not back to the chests.
    /// </summary>
    private static IEnumerator BeCaughtByTheEnd(Player player)
    {
        yield return player.UntilMainHud();
        yield return player.Click(Panel()!.OpenScreenButton);
        yield return UntilChestsWait(player);
        yield return player.Click<ChestEventScreenView>("TutorialButton");
        yield return player.UntilOpen<ChestEventHelpScreenMediator>();
        var scene = player.Services.ChestEventService.GetSceneView()!;
        yield return player.Skip(TimeSpan.FromDays(7));
        yield return player.Wait(1);
        yield return player.Escape();
        yield return player.See("ChestEventEndScreenView", "49-caught-by-the-end");
        // Both must be gone, the scene of the path as well as the chest screen.
        Assert.False(scene.IsAlive() || player.IsOpen<ChestEventScreenView>());
        // The game camera must draw the ground, or the farm would be left without it after the
        // event scene is gone.
        Assert.True(Layers.Contains(player.Services.GameWorldReferenceService.GameCamera!.Camera.CullingMask, WorldLayers.Ground));
    }

    private static IEnumerator VisitRankingAndPass(Player player)
    {
        yield return player.Click(ButtonTo(player, "MainScreenButton"));
        yield return player.UntilOpen<ChestEventMainScreenView>();
        var window = player.Screen<ChestEventMainScreenView>();
        var ranking = window.Pages[0].Get<EventRankingTabView>()!;
        foreach (var type in new[] { EventRankingType.Normal, EventRankingType.Global, EventRankingType.Daily })
        {
            // The tabs are locked while a ranking loads, so a click before this could be lost. The
            // wait after the click also asks for rows, as the checks below read them.
            yield return player.Until(() => ranking.RankingToggles[0].Interactable);
            Assert.False(ranking.RankingToggles[(int)EventRankingType.Team].IsRunning, "There are no guilds without a server.");
            yield return player.Click(ranking.RankingToggles[(int)type]);
            yield return player.Until(() => ranking.RankingToggles[0].Interactable && ranking.List.Rows.Count > 0);
            yield return player.Wait(1);
            yield return player.Picture($"48-ranking-{type}");
            // One row, and no more, may be marked as the player's own. The list must have scrolled
            // to it without help, and its points are the total progress, not the progress towards
            // the next prize.
            var own = Assert.Single(ranking.List.Rows, row => row.OwnRankingHighlight.ActiveSelf);
            Assert.True(ranking.List.ScrollRect.Shows((Rectangle)own.Transform));
            Assert.Equal($"{player.Zone.ChestEventLogic.GetActiveEventTotalProgressAmount()}", own.RankingPointsText.Text);
            Assert.Equal(4, ranking.List.SceneObject.GetAllInChildren<RankingSectionView>().Count());

            yield return player.Click(ranking.List.ButtonRankingTop);
            // Jumping to the top must work from wherever the player's own row had put the list.
            Assert.True(ranking.List.ScrollRect.Shows((Rectangle)ranking.List.Rows[0].Transform));
            Assert.DoesNotContain(ranking.List.Rows, static row => row.Button.IsRunning);
        }

        yield return player.Click(window.TabButtons[1].Toggle);
        yield return player.Wait(0.5f);
        yield return player.Picture("48-pass");
        var first = (EventPassRewardColumnView)window.EventPassTab.RewardsContainer.SpawnedItems[0];
        Assert.False(first.PremiumReward.IsRunning || window.EventPassTab.PurchasePanel.ActiveSelf, "A lane that can't be had shows.");
        yield return player.Click(first.FreeReward.CollectButton);
        // The first free reward of the pass is 10 oil: 40 + 10. With it collected, the tab has
        // nothing left to point out and its badge goes.
        Assert.Equal(50, player.AmountOf(NewKeys.GlowOil));
        Assert.False(window.TabButtons[1].Badge!.SceneObject.ActiveSelf);
        yield return player.Escape();
        yield return UntilChestsWait(player);
    }

    /// <summary>
    /// Expects a progress of 2, as the texts below contain it, and returns to the waiting chests.
    /// </summary>
    private static IEnumerator VisitPrizes(Player player)
    {
        yield return player.Click(
            player.Screen<ChestEventScreenView>().SceneObject.GetInChildren<ChestEventHudMainPrizeOverviewView>()!.Get<Button>()!);
        yield return player.UntilOpen<ChestEventMainPrizeOverviewView>();
        yield return player.Wait(1);
        yield return player.Picture("49-main-prizes");
        yield return player.Click(player.Screen<ChestEventMainPrizeOverviewView>().MainPrizeSlots[0].GuidanceButton);
        yield return player.UntilOpen<ChestEventGrandPrizeOverviewView>();
        yield return player.Wait(1);
        yield return player.Picture("49-grand-prizes");
        var prizes = player.Screen<ChestEventGrandPrizeOverviewView>();
        // Costs are shown as running totals, 12 for each of the four prizes of the first round.
        // Only the next prize shows the progress, and the floating one repeats the last prize with
        // it: 2/48.
        Assert.Equal(
            ["2/12", "24", "36", "48"], prizes.ItemLayoutGroup.SpawnedItems.Select(item => ((ChestEventGrandPrizeItem)item).CostText.Text));
        Assert.Equal("2/48", prizes.FloatingGrandPrize.CostText.Text);
        yield return player.Escape();
        yield return player.UntilOpen<ChestEventMainPrizeOverviewView>();
        Assert.False(player.Screen<ChestEventMainPrizeOverviewView>().MainPrizeSlots[2].IsRunning, "The pass can't be bought.");
        yield return player.Click(player.Screen<ChestEventMainPrizeOverviewView>().MainPrizeSlots[1].GuidanceButton);
        yield return UntilChestsWait(player);
    }

    private static IEnumerator SeeItThrough(Player player)
    {
        yield return Join(player);
        yield return RunAllErrands(player);
        yield return player.Click(Panel()!.OpenScreenButton);
        yield return UntilChestsWait(player);
        yield return Open(player, ChestEventChestType.Bronze);
        player.Give(NewKeys.Fireflies, 9);
        yield return player.Escape();
        yield return player.UntilMainHud();

        // Noted after the chest and before the night, so that the sum below holds only what the
        // new day brings: 20 oil from the daily gift and the prize for the daily rank.
        var oil = player.AmountOf(NewKeys.GlowOil);
        yield return player.Skip(TimeSpan.FromDays(1));
        yield return player.UntilOpen<ChestEventDailyRewardScreenView>();
        yield return player.Wait(0.5f);
        yield return player.Picture("49-gift");
        yield return player.Escape();
        yield return player.AwaitAnnouncement();
        yield return player.UntilOpen<EventDailyRankPopupView>();
        yield return player.Wait(0.5f);
        yield return player.Picture("48-daily-rank");
        var ranking = player.Services.EventRankingService.SourceOf(Key.ChestEvent);
        // The prize depends on the place reached, so it is read from the ranking instead of being
        // written down here.
        var place = ranking.GetSettledRank(EventRankingType.Daily);
        Assert.InRange(place, 1, 9);
        var prize = Assert.Single(ranking.GetRankingRewards(place, EventRankingType.Daily));
        yield return player.Click<EventDailyRankPopupView>("ClaimRewardButton");
        yield return player.UntilMainHud();
        Assert.Equal(oil + 20 + prize.Value, player.AmountOf(NewKeys.GlowOil));

        yield return player.Click(Panel()!.OpenScreenButton);
        yield return UntilChestsWait(player);
        yield return Open(player, ChestEventChestType.Bronze);
        player.Give(NewKeys.Fireflies, 90);
        // Far beyond the end, so the game starts with the end of an event that nobody closed.
        yield return player.Restart(TimeSpan.FromDays(100));
        yield return player.UntilOpen<ChestEventEndScreenView>();
        yield return player.Click(player.Screen<ChestEventEndScreenView>().Window.ShowRankingButton);
        yield return player.UntilOpen("ChestEventEndRankingScreenView");
        yield return player.Wait(2);
        yield return player.Picture("49-end-ranking");
        yield return player.Escape();
        yield return player.UntilOpen<ChestEventEndScreenView>();
        yield return player.Wait(0.5f);
        yield return player.Picture("49-end");
        var places = player.Screen<ChestEventEndScreenView>().Window.RankingPanel;
        // Played without a server, the end shows a group ranking but none for teams.
        Assert.Equal((true, false), (places.GroupRankingContainer.IsActive, places.TeamRankingContainer.IsActive));

        // The first free reward of the pass consists of oil as well.
        var due = player.AmountOf(Key.SoftCurrency) + 300 + 2 * (player.AmountOf(NewKeys.GlowOil) + 10);
        yield return player.ClaimEventEnd();
        Assert.Equal((1, 1), (player.AmountOf(NewKeys.LanternTree), player.AmountOf(NewKeys.Deco_FireflyJar)));
        yield return player.UntilMainHud();
        // Leftover oil is exchanged for two coins apiece, and the 10 from the uncollected pass
        // reward count too. With 100 oil left, for example, the exchange would bring 2 * (100 +
        // 10) = 220. No oil may remain.
        Assert.Equal((due, 0), (player.AmountOf(Key.SoftCurrency), player.AmountOf(NewKeys.GlowOil)));

        yield return player.Restart(TimeSpan.FromDays(11));
        yield return Join(player);
        // A later event begins afresh with 60 oil, no progress and the first errand, and the coins
        // stay as they were, so the old event has not paid again.
        Assert.Equal((due, 60), (player.AmountOf(Key.SoftCurrency), player.AmountOf(NewKeys.GlowOil)));
        Assert.Equal(0, Chests(player).GetActiveEventTotalProgressAmount());
        Assert.True(IsFirstErrandOpen(player));
    }

    /// <summary>
    /// Prepares what each errand asks for and then completes it. It relies on the order of the
    /// list, and needs the untouched 60 oil from joining for its closing sum.
    /// </summary>
    private static IEnumerator RunAllErrands(Player player)
    {
        foreach (var (quest, good, amount) in new[]
        {
            ("Wicks", Key.Wheat, 10), ("Supper", NewKeys.Bread, 2), ("Poles", Key.Plank, 4), ("Rounds", Key.None, 2),
                ("Nightcap", Key.Milk, 3),
        })
        {
            player.Arrange(game =>
            {
                // This errand asks for orders, not goods, so two completed orders are reported to
                // the quests directly.
                if (good == Key.None)
                {
                    game.QuestSystems.ActionPerformed(
                        Key.QuestActionCompleteOrder, Key.None, EntityIdConstants.HomeStage, EntityId.Invalid, amount);
                }
                else
                {
                    game.ItemLogic.Add(good, amount, ItemCollectContext.Shop);
                }
            });
            yield return player.CompleteQuest($"FireflyErrands/{quest}");
            yield return player.UntilMainHud();
        }

        // Five errands at 15 oil each: 60 + 75 = 135.
        Assert.Equal(60 + 5 * 15, player.AmountOf(NewKeys.GlowOil));
        // After the last errand the list starts over, and the first one is open again.
        yield return player.Until(() => IsFirstErrandOpen(player));
    }

    /// <summary>
    /// Needs an event that has begun, as it waits for the help screen that opens by itself. It
    /// returns in the main HUD once the panel shows the event as active, so callers can use the
    /// panel without a check for null.
    /// </summary>
    private static IEnumerator Join(Player player)
    {
        yield return player.Until(() => player.IsInActiveZone);
        yield return player.UntilOpen<ChestEventHelpScreenMediator>();
        yield return player.Wait(0.5f);
        yield return player.Escape();
        yield return player.Until(() => Chests(player).HasActiveEvent() && player.IsInActiveZone);
        yield return player.UntilMainHud();
        yield return player.Until(() => Panel() is { ActiveEventUiRoot.IsActive: true });
    }

    /// <summary>
    /// Starts and ends with waiting chests, so calls can follow one another. It claims a single
    /// reward screen, and so doesn't suit a chest that also wins a grand prize.
    /// </summary>
    private static IEnumerator Open(Player player, ChestEventChestType type, string? picture = null)
    {
        yield return player.Click(Overlay(player, type).OpenChestButton);
        yield return player.Wait(1.6f);
        if (picture != null)
            yield return player.Picture(picture);
        yield return TakeRewards(player);
        yield return UntilChestsWait(player);
    }

    private static IEnumerator TakeRewards(Player player)
    {
        yield return player.Click<RewardScreenView>("ClaimButton");
        yield return player.UntilClosed<RewardScreenView>();
    }

    /// <summary>
    /// An open screen is not enough, as its chests may not take clicks yet. The gold chest's
    /// overlay stands for them all, and the short pause lets the screen settle.
    /// </summary>
    private static IEnumerator UntilChestsWait(Player player)
    {
        yield return player.UntilOpen<ChestEventScreenView>();
        yield return player.Until(() => Overlay(player, ChestEventChestType.Gold).CanvasGroup.BlocksRaycasts);
        yield return player.Wait(0.7f);
    }

    private static IZoneChestEventInfo Chests(Player player) => player.Zone.ChestEventLogic;

    private static bool IsFirstErrandOpen(Player player) =>
        player.Quests.GetAllActiveQuests(true, true).Contains(DesignIds.Of("FireflyErrands/Wicks"));

    /// <summary>
    /// Searches the loaded scenes on each call, so a panel from before a restart is not kept. It is
    /// null as long as none is loaded.
    /// </summary>
    private static HudChestEventPanelView? Panel() => LoadedScenes.FindAll<HudChestEventPanelView>().FirstOrDefault();

    /// <summary>
    /// Throws unless exactly one stall is loaded, so the farm must be on screen.
    /// </summary>
    private static Vector3 Stall() => LoadedScenes.FindAll<OpenUiChestEventView>().Single().Transform.Position;

    /// <summary>
    /// The overlays are expected in the order of the chest types, with bronze at index 0.
    /// </summary>
    private static ChestEventScreenChestOverlay Overlay(Player player, ChestEventChestType type) =>
        player.Screen<ChestEventScreenView>().ChestOverlays[type - ChestEventChestType.Bronze];

    /// <summary>
    /// The name must belong to just one button of the chest screen; with none or several the lookup
    /// throws.
    /// </summary>
    private static Button ButtonTo(Player player, string name) =>
        player.Screen<ChestEventScreenView>().SceneObject.GetAllInChildren<Button>().Single(button => button.SceneObject.Name == name);
}
