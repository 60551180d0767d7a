using Pallmere.Design;
using Pallmere.TestServer;

namespace Pallmere.Play.Tests;

public sealed class MazeEventTests
{
    private static readonly EntityId[] Mazes = [DesignIds.Of("LongAcre"), DesignIds.Of("CrowsCorner"), DesignIds.Of("TheTangle")];

    private static readonly PlaySetup FirstDay = new()
    {
        AfterQuest = "MendWindmill", Level = 12, Events = [GameFeatureFlags.MAZE_EVENT], Date = Player.DayOf(Key.MazeEvent),
            WaitsForGame = false,
    };

    [Fact]
    public void A_player_cuts_through_all_mazes_finds_the_first_one_fresh_and_is_sent_home_at_the_end() => Player.Play(Wander, FirstDay);

    [Fact]
    public void A_gate_whose_answer_is_lost_leads_on() =>
        Player.PlayOnline(LeaveInTrouble, FirstDay, server => server.World.EventTimes.Add(new()
        {
            EntityId = DesignIds.Of("CornMaze").Key, EventType = Key.MazeEvent,
            StartTime = FirstDay.Date.Date, EndTime = FirstDay.Date.Date.AddDays(7),
        }));

    private static IEnumerator Wander(Player player)
    {
        yield return player.See("MazeEventStartScreenView", "50-maze-start");
        yield return player.JoinMapEvent("MazeEventStartScreenView");
        player.Give(Key.Energy, 200);
        yield return player.Until(
            () => LoadedScenes.FindAll<HudMazeEventPanelView>().Any(static panel => panel.ActiveEventUiRoot.IsActive));
        yield return player.Click(player.Part<HudMazeEventPanelView>().OpenScreenButton);
        yield return Arrive(player, 0);
        var corn = player.EntitiesOf(NewKeys.RipeCorn);
        Assert.Empty(player.EntitiesOf(NewKeys.MapChest));

        yield return player.ClickNamed("ShowStarRatingOverviewButton");
        yield return player.See("StageExitScreenView", "50-maze-exit-shut");
        Assert.False(player.Part<StageExitFrame>().ConfirmStageExitButton.Interactable);
        yield return player.Escape();
        yield return player.UntilMainHud();

        yield return Take(player, NewKeys.RipeCorn);
        yield return player.Picture("50-maze-cut");
        yield return Take(player, NewKeys.StrayPumpkin);
        Assert.False(IsGateOpen(player));
        yield return Take(player, NewKeys.MapChest);
        Assert.Equal((1, true), (player.AmountOf(NewKeys.MazeMap), IsGateOpen(player)));
        Assert.True(player.Screen<MazeEventHudView>().MapCheckmark.SceneObject.IsActive);
        yield return VisitWindows(player);
        yield return HitReturnAtTheGate(player);
        yield return GetTurnedBack(player);
        yield return Leave(player);
        yield return Arrive(player, 1);
        yield return player.Restart();
        yield return player.UntilPlayable();
        yield return Arrive(player, 1);
        Assert.Equal(2, Maze(player).GetTotalStarMeterProgress());
        yield return player.Until(() => player.Quests.IsQuestCompleted(DesignIds.Of("CornMaze/Gate")));
        Assert.Equal(2, player.Zone.QuestsInfo.GetCurrentConditionAmount(player.GoalOf("CornMaze/Prize", 1), Time.UtcNow));

        for (var next = 2; next <= 3; next++)
        {
            CollectAll(player, NewKeys.RipeCorn, NewKeys.MapChest);
            Assert.Equal(Maze(player).GetStarRatingTaskGoalAmount(1), player.EntitiesOf(NewKeys.StrayPumpkin).Count);
            foreach (var scarecrow in player.EntitiesOf(NewKeys.Scarecrow))
                yield return player.Click(scarecrow);
            yield return player.Wait(1);
            Assert.Equal(2, Maze(player).GetStarRatingOnCurrentStage());
            yield return player.Picture($"50-maze-open{next}");
            yield return Leave(player);
            yield return Arrive(player, next % 3);
        }

        Assert.Equal(corn.Order(), player.EntitiesOf(NewKeys.RipeCorn).Order());
        Assert.Equal((0, 0), (Maze(player).GetStarRatingOnCurrentStage(), player.AmountOf(NewKeys.MazeMap)));
        yield return FollowPrizes(player);
        yield return SeeItEnd(player);
    }

    private static IEnumerator LeaveInTrouble(Player player)
    {
        yield return player.JoinMapEvent("MazeEventStartScreenView");
        yield return player.Until(
            () => LoadedScenes.FindAll<HudMazeEventPanelView>().Any(static panel => panel.ActiveEventUiRoot.IsActive));
        yield return player.Click(player.Part<HudMazeEventPanelView>().OpenScreenButton);
        yield return Arrive(player, 0);
        CollectAll(player, NewKeys.RipeCorn, NewKeys.StrayPumpkin, NewKeys.MapChest);
        yield return player.UntilDelivered();
        player.TellServer();
        const string path = "/pallmere/mazeEvent/advanceStage";
        yield return player.BeRefused(path, Leave(player));
        player.Server.FailNext(path, Fault.CutAfterWork);
        yield return Leave(player);
        yield return player.Until(() => player.CurrentStage == Mazes[1]);
        yield return player.See(nameof(RewardScreenView), "50-maze-stars-arrived");
        yield return Arrive(player, 1);
        yield return player.UntilDelivered();
        player.AssertServerAgrees(apartFrom: Player.TimeOfGifts);
    }

    private static void CollectAll(Player player, params Key[] types)
    {
        foreach (var type in types)
        {
            while (player.EntitiesOf(type) is [var entity, ..])
                player.Arrange(game => game.CollectLogic.Collect(entity));
        }
    }

    private static IEnumerator HitReturnAtTheGate(Player player)
    {
        yield return player.ClickNamed("ShowStarRatingOverviewButton");
        yield return player.UntilOpen("StageExitScreenView");
        yield return player.Wait(0.8f);
        var frame = player.Part<StageExitFrame>();
        yield return player.Click(frame.ConfirmStageExitButton);
        yield return player.Until(() => frame.StageExitConfirmationPopup.IsActive);
        player.Robot.Hit(KeyCode.Enter);
        yield return player.Wait(0.5f);
        Assert.True(frame.Overview.IsActive);
        yield return player.Escape();
        yield return player.UntilMainHud();
    }

    private static IEnumerator GetTurnedBack(Player player)
    {
        var gate = player.EntitiesOf(NewKeys.MazeGate).Single();
        player.Expect($"refused {nameof(ZoneFinishMazeEventStageAction)}");
        yield return Leave(player);
        player.Arrange(static game => game.ItemLogic.Deduct([new(NewKeys.MazeMap, 1)], useHardCurrency: false));
        yield return player.Until(IsWaiting);
        yield return player.Until(() => !IsWaiting());
        Assert.Equal(Mazes[0], player.CurrentStage);
        player.Give(NewKeys.MazeMap, 1);

        bool IsWaiting() => player.BubbleOf(gate, GameWorldOverlayService.GameWorldOverlayType.WaitingSpinner) != null;
    }

    private static IEnumerator VisitWindows(Player player)
    {
        yield return player.Click(player.Part<HudMazeEventPanelView>().MainPrizeOverviewButton);
        yield return player.See("MazeEventMainPrizeOverviewView", "50-maze-prizes");
        yield return player.Escape();
        yield return player.UntilMainHud();
        yield return player.Wait(0.5f);
        yield return player.ClickNamed("Window");
        yield return player.UntilOpen<MazeEventMainScreenView>();
        var window = player.Screen<MazeEventMainScreenView>();
        foreach (var tab in new[] { 1, 2, 3, 4, 0 })
        {
            yield return player.Click(window.TabButtons[tab].Toggle);
            yield return player.Wait(1.2f);
            yield return player.Picture($"50-maze-tab{tab}");
            if (tab == 1)
            {
                yield return ReadAchievementTooltip(player);
            }
            else if (tab == 3)
            {
                Assert.Equal(Maze(player).GetRankingRewards(0, EventRankingType.Normal)[^1].ZoneType,
                    player.Part<EventRankingTabView>().IntroductionPanelIcon.TooltipSource.ZoneTypeSource);
            }
        }

        Assert.Equal(1, Maze(player).GetMainPrizeProgress(MainPrizeType.Quest));
        yield return Settle(player, until: () => window.IsAlive() && window.GoalTab.GoalGuidanceButton.IsRunning);
        yield return player.ClickNamed("Help");
        yield return player.See("MazeEventHelpScreenView", "50-maze-help");
        yield return player.ClickNamed("Daily");
        yield return player.See("MazeEventDailyRankOverviewView", "50-maze-daily");
        while (!player.IsInMainHud)
        {
            yield return player.Escape();
            yield return player.Wait(0.6f);
        }
    }

    private static IEnumerator FollowPrizes(Player player)
    {
        yield return OpenPrize(MainPrizeType.Shop);
        yield return player.UntilOpen<MazeEventMainScreenView>();
        yield return player.Wait(0.5f);
        yield return player.SkipShopCycle();

        var window = player.Screen<MazeEventMainScreenView>();
        Assert.True(Maze(player).IsRankingNotificationVisible());
        yield return player.Click(window.TabButtons[3].Toggle);
        yield return player.Until(() => !Maze(player).IsRankingNotificationVisible());

        yield return player.Click(window.TabButtons[0].Toggle);
        var popcorn = player.AmountOf(NewKeys.Popcorn);
        yield return player.Click(Player.PlaceOf(window.GoalTab.GoalGuidanceButton.SceneObject), times: 3, seconds: 1);
        Assert.True(window.ShopTab.IsRunning);
        Assert.Equal(popcorn, player.AmountOf(NewKeys.Popcorn));
        yield return WinGrandPrizes(player, window);

        IEnumerator OpenPrize(MainPrizeType prize)
        {
            yield return player.Click(player.Part<HudMazeEventPanelView>().MainPrizeOverviewButton);
            yield return player.UntilOpen("MazeEventMainPrizeOverviewView");
            yield return player.Wait(0.5f);
            yield return player.Click(player.Part<MainPrizeSlotsView>().MainPrizeSlots.SpawnedItems.Cast<MainPrizeSlotView>()
                .Single(slot => slot.Title.Key == $"MapEvent.Prize.{prize}").GuidanceButton);
        }
    }

    private static IEnumerator WinGrandPrizes(Player player, MazeEventMainScreenView window)
    {
        player.Give(NewKeys.Popcorn, 100);
        foreach (var slot in window.ShopTab.OfferSlots.SpawnedItems.Cast<MazeEventOfferSlotView>().Take(2).ToList())
            yield return player.Click(slot.BuyButton);
        yield return player.Click(window.TabButtons[0].Toggle);
        yield return Claim(player, window.GoalTab.GoalClaimButton);
        Perform(Key.QuestActionFinishMazeStageWithAllStars, 2);
        yield return Claim(player, window.GoalTab.GoalClaimButton);
        yield return player.Picture("50-maze-goals-done");
        yield return Claim(player, window.GoalTab.FinalRewardClaimButton);
        Assert.True(Maze(player).IsMainPrizeReached(MainPrizeType.Quest) && window.GoalTab.FinalRewardClaimed.IsActive);

        yield return player.Click(window.TabButtons[1].Toggle);
        var tab = player.Part<EventAchievementsTabView>();
        Assert.False(tab.FinalRewardClaimButton.Interactable);
        Perform(Key.QuestActionFinishMazeStage, 30);
        player.Give(NewKeys.Popcorn, 2000);
        player.Give(Key.MazeEventStar, 40);
        yield return player.Wait(0.2f);
        while (tab.AchievementSlots.SpawnedItems.Cast<EventAchievementSlotView>()
            .FirstOrDefault(static slot => slot.RewardClaimButton.IsRunning) is { } due)
        {
            yield return Claim(player, due.RewardClaimButton);
        }

        yield return player.Picture("50-maze-achievements-done");
        var diamonds = player.AmountOf(Key.HardCurrency);
        yield return Claim(player, tab.FinalRewardClaimButton);
        Assert.Equal((diamonds + 15, false), (player.AmountOf(Key.HardCurrency), tab.FinalRewardClaimButton.Interactable));
        player.Robot.Move(0, 0);
        yield return player.Wait(0.5f);
        yield return player.Escape();

        void Perform(Key action, int times) =>
            player.Arrange(game => game.QuestSystems.ActionPerformed(action, Key.None, DesignIds.Of("CornMaze"), EntityId.Invalid, times));
    }

    private static IEnumerator Claim(Player player, Button button)
    {
        yield return player.Until(() => button.IsRunning);
        yield return player.Click(button);
        yield return Settle(player, until: () => player.IsOpen<MazeEventMainScreenView>() && !player.IsOpen<RewardScreenView>());
    }

    private static IEnumerator ReadAchievementTooltip(Player player)
    {
        var tab = player.Part<EventAchievementsTabView>();
        player.Hover(tab.MainRewardGoalSlots.SpawnedItems[0].SceneObject);
        yield return player.See("PreLocalizedTooltip", "50-maze-achievement");
        Assert.Contains(
            player.Part<PreLocalizedHeaderTooltipView>().Description.Text, Player.TextsOf(tab.AchievementSlots.SpawnedItems[0]));
    }

    private static IEnumerator SeeItEnd(Player player)
    {
        yield return player.Skip(TimeSpan.FromDays(7));
        yield return player.See("KickOutOfStageView", "50-maze-over");
        yield return player.Escape();
        yield return player.UntilOpen<MazeEventEndScreenView>();
        Assert.Equal(EntityIdConstants.HomeStage, player.CurrentStage);
        var claim = player.Screen<MazeEventEndScreenView>().Window.ClaimRewardButton;
        yield return player.Until(() => claim.IsRunning);
        yield return player.See("MazeEventEndScreenView", "50-maze-end");
        yield return player.SeeEndRanking("MazeEvent", "50-maze-end-ranking");

        // Rewards that count for the pass of another event publish this message.
        player.Services.MessageHub.Subscribe<ZoneFinishMazeEventAction>(_ => player.Publish(default(ZoneEventPassProgressEvent)), player);
        yield return player.Click(claim);
        yield return player.Wait(1);
        Assert.False(player.Zone.Events.HasActiveEvent(Key.MazeEvent));
        Assert.Equal(0, player.AmountOf(NewKeys.Popcorn));
    }

    private static IZoneMazeEventInfo Maze(Player player) => player.Services.ZoneInfoService.Player.MazeEvents;

    private static IEnumerator Arrive(Player player, int maze)
    {
        yield return player.Until(() => player.CurrentStage == Mazes[maze] && player.IsInActiveZone);
        yield return Settle(player);
        yield return player.Picture($"50-maze{maze}");
    }

    /// <summary>Accepts the rewards and levels that appear by themselves.</summary>
    private static IEnumerator Settle(Player player, Func<bool>? until = null)
    {
        yield return player.Wait(1);
        for (var tries = 0; !(until?.Invoke() ?? player.IsInMainHud); tries++)
        {
            Assert.True(tries < 10, string.Join(", ", player.OpenViews));
            yield return player.AnswerScreen();
            yield return player.Wait(1);
        }
    }

    private static IEnumerator Take(Player player, Key type)
    {
        while (player.EntitiesOf(type) is [var next, ..])
        {
            yield return type == NewKeys.MapChest ? player.Click(next) : player.Clear(next);
            yield return player.Until(() => !player.EntitiesOf(type).Contains(next), seconds: 30);
            yield return Settle(player);
        }
    }

    private static bool IsGateOpen(Player player) =>
        player.ObjectOf(player.EntitiesOf(NewKeys.MazeGate).Single()).LoadedView!.Find("Gate")!.Transform.LocalRotation.W < 0.9f;

    private static IEnumerator Leave(Player player)
    {
        yield return Settle(player);
        yield return player.LookAt(player.ObjectOf(player.EntitiesOf(NewKeys.MazeGate).Single()).Transform.Position);
        yield return player.Picture("50-maze-gate");
        yield return player.Click(player.PlaceOf(
            player.ObjectOf(player.EntitiesOf(NewKeys.MazeGate).Single()).Transform.Position + Vector3.UnitY));
        yield return player.See("StageExitScreenView", "50-maze-exit");
        yield return player.LeaveThroughGate("50-maze-question");
    }
}
