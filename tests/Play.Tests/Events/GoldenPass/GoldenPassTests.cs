using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Modules.ZoneSimulation.Config.ZoneGoldenPassPassType;

namespace Pallmere.Play.Tests;

public sealed class GoldenPassTests
{
    private static readonly DateTime SeasonStart = Words.EditionDate.AddDays(82 * 28);

    private static readonly PlaySetup FirstDay = new()
    {
        Level = 12, Events = [GameFeatureFlags.GOLDEN_PASS], Date = SeasonStart.AddHours(9), WaitsForGame = false,
    };

    [Fact]
    public void A_harvest_moves_a_task_whose_points_open_a_reward_and_the_next_day_has_new_tasks() => Player.Play(Work, FirstDay);

    [Fact]
    public void The_arrow_to_a_task_stays_until_the_task_has_enough() => Player.Play(FollowTheArrow, FirstDay);

    [Fact]
    public void A_season_that_ends_under_its_screen_pays_what_was_left_and_the_next_begins() =>
        Player.Play(End, FirstDay with { AfterQuest = "RepairSawmill" });

    [Fact]
    public void A_bought_pass_opens_its_lane_with_all_that_was_reached() => Player.PlayOnline(Buy, FirstDay with { HasShop = true });

    [Fact]
    public void A_pass_that_the_server_switches_off_goes_with_its_slot_and_comes_back_as_it_was() =>
        Player.PlayOnline(SwitchOff, FirstDay with { HasShop = true, AfterQuest = "RepairSawmill" });

    [Fact]
    public void Sales_stop_five_minutes_before_the_end() =>
        Player.PlayOnline(Hesitate, FirstDay with { HasShop = true, Date = SeasonStart.AddDays(28).AddMinutes(-7) });

    [Fact]
    public void The_first_season_is_announced_three_days_ahead_and_starts_under_the_players_eyes() =>
        Player.Play(Await, FirstDay with { Date = Words.EditionDate.AddDays(-3).AddHours(-1), WaitsForGame = true });

    [Fact]
    public void The_invitation_does_not_take_the_place_of_the_click_that_follows_the_settings() =>
        Player.Play(ClickOn, FirstDay with { Date = Words.EditionDate.AddHours(-1), WaitsForGame = true });

    private static IZoneGoldenPassEventInfo Pass(Player player) => player.Services.ZoneInfoService.Player.GoldenPassEvents;

    private static HudGoldenPassPanelView Panel(Player player) => player.Screen<HudEventContainerView>().HudGoldenPassPanelView;

    private static void Report(Player player, ZoneGoldenPassTaskInfo task, int amount) =>
        player.Arrange(game => game.UpdateTaskLogic.UpdateTasks(task.TaskType, task.Goal.ZoneType, amount));

    private static IEnumerator Join(Player player)
    {
        yield return player.Click<GoldenPassEventStartScreenView>(nameof(GoldenPassEventStartScreenView.EnterEventButton));
        yield return player.UntilOpen<GoldenPassScreenPresenter>();
        yield return player.Wait(1.2f);
    }

    private static IEnumerator Reopen(Player player)
    {
        yield return player.UntilMainHud();
        yield return player.Wait(0.5f);
        yield return player.Click(Panel(player).GoldenPassButton);
        yield return player.UntilOpen<GoldenPassScreenPresenter>();
    }

    private static IEnumerator Leave(Player player)
    {
        player.Robot.Move(0, 0);
        yield return player.Wait(0.5f);
        yield return player.Escape();
    }

    private static IEnumerator Await(Player player)
    {
        var service = player.Services.GoldenPassEventService;
        var announcements = player.Listen<GoldenPassEventService.GoldenPassEventAnnounceEvent>();
        Assert.Equal(GoldenPassEventStatus.EventScheduled, service.GetCurrentStatus());
        yield return player.Skip(TimeSpan.FromHours(1));
        Assert.Equal((GoldenPassEventStatus.EventAnnounced, 1), (service.GetCurrentStatus(), announcements.Count));
        Assert.False(Panel(player).Panel.ActiveSelf);
        yield return player.Skip(TimeSpan.FromDays(3));
        yield return player.UntilOpen<GoldenPassEventStartScreenView>();
    }

    private static IEnumerator ClickOn(Player player)
    {
        yield return player.UntilMainHud();
        var friends = Player.PlaceOf(player.Screen<FriendshipHUDButton>().SceneObject.GetInChildren<Button>()!.SceneObject);
        yield return player.OpenSettings();
        yield return player.Skip(TimeSpan.FromHours(1));
        player.Robot.Hit(KeyCode.Escape);
        yield return player.Click(friends);
        yield return player.UntilShelf();
        yield return player.Escape();
        yield return player.UntilOpen<GoldenPassEventStartScreenView>();
    }

    private static IEnumerator Work(Player player)
    {
        yield return player.UntilOpen<GoldenPassEventStartScreenView>();
        yield return player.Wait(1);
        yield return player.Picture("pass-start");
        var shown = player.Screen<GoldenPassEventStartScreenView>().Rewards.Where(static reward => reward.IsRunning);
        Assert.Distinct(shown.Select(static reward => reward.TooltipSource.ZoneTypeSource));
        yield return Join(player);
        var screen = player.Screen<GoldenPassScreenPresenter>();
        var rewards = screen.GoldenPassRewardsView;
        var tasks = screen.GoldenPassTasksView;
        var coins = player.AmountOf(SoftCurrency);
        Assert.False(rewards.BuyGoldenPassButtonView.IsRunning || rewards.Columns[0].GoldenReward.IsRunning, "A lane that can't be had shows.");
        yield return player.Picture("pass-free-lane");
        yield return player.Click(rewards.Columns[0].FreeReward.CollectButton);
        Assert.Equal(coins + 100, player.AmountOf(SoftCurrency));
        yield return player.Click(screen.HelpButton);
        yield return player.Wait(0.3f);
        yield return player.Picture("pass-help");
        yield return player.Escape();
        Assert.True(player.IsOpen<GoldenPassScreenPresenter>());
        yield return Leave(player);

        yield return player.UntilMainHud();
        yield return player.Sweep(None, player.EntitiesOf(FarmPlot)[..1]);
        yield return player.Until(() => Panel(player).TaskProgressBar.IsRunning);
        Assert.Equal("2/20", Panel(player).TaskProgressBar.TextElement!.Text);
        yield return player.Picture("pass-panel");
        yield return player.Wait(3);
        var daily = Pass(player).GetCurrentDailyTasks()[0];
        var ongoing = Pass(player).GetCurrentOngoingTasks()[2];
        Report(player, daily, daily.Goal.Value);
        yield return Reopen(player);
        Assert.True(tasks.IsRunning);
        var drops = player.Listen<ResourcesDroppedEvent>();
        yield return player.Wait(1.3f);
        yield return player.Picture("pass-tasks");
        yield return player.Wait(2.5f);
        Assert.Equal("15/25", tasks.EventProgressBar.ProgressBar.TextElement!.Text);
        var open = tasks.SceneObject.GetAllInChildren<GoldenPassTaskView>().First(task => !task.IsComplete);
        yield return player.Click(open.TaskIcon.SceneObject);
        yield return player.UntilOpen<TaskGuidanceTooltipView>();
        Assert.Contains(UiLoca.NameOf(open.TaskInfo.Goal.ZoneType), Player.TextsOf(player.Screen<TaskGuidanceTooltipView>()));
        yield return player.Escape();

        Report(player, ongoing, ongoing.Goal.Value);
        yield return player.Wait(4);
        Assert.Equal([(NewKeys.GoldenAcorn, 15), (NewKeys.GoldenAcorn, 10)], drops.Select(drop => (drop.ResourceType, drop.ItemAmount)));
        Assert.Equal("0/30", tasks.EventProgressBar.ProgressBar.TextElement!.Text);
        Assert.Equivalent(
            Pass(player).GetCurrentOngoingTasks().Select(task => task.Goal.ZoneType),
                tasks.OngoingTasks.Select(view => view.TaskIcon.ZoneType), true);

        yield return player.Skip(TimeSpan.FromDays(1));
        Assert.Equal([Corn, Orderboard, NewKeys.Bread], tasks.DailyTasks.Select(view => view.TaskIcon.ZoneType));
        Assert.DoesNotContain(tasks.DailyTasks, view => view.IsComplete);
        yield return player.Click(screen.RewardsTab);
        yield return player.Wait(1.5f);
        yield return player.Picture("pass-rewards");
        Assert.Equal(
            [EventPassRewardItemView.AnimatorState.Finished, EventPassRewardItemView.AnimatorState.Active,
                EventPassRewardItemView.AnimatorState.Normal],
            rewards.Columns.Take(3).Select(column => column.FreeReward.State));
    }

    private static IEnumerator FollowTheArrow(Player player)
    {
        player.Give(Wheat, 5);
        yield return Join(player);
        var screen = player.Screen<GoldenPassScreenPresenter>();
        yield return player.Click(screen.TasksTab);
        yield return player.Wait(1);
        var task = screen.GoldenPassTasksView.DailyTasks[0];
        yield return player.Click(task.TaskIcon.SceneObject);
        yield return player.Click<TaskGuidanceTooltipView>(nameof(TaskGuidanceTooltipView.GuidanceButton));
        yield return player.UntilMainHud();
        yield return player.Until(() => player.Markers.Count > 0);
        var plot = player.Markers.Keys.Single();
        player.Give(Wheat, task.TaskInfo.Goal.Value - 1);
        yield return player.Wait(1);
        Assert.Contains(plot, player.Markers.Keys);
        player.Give(Wheat, 1);
        yield return player.Until(() => !player.Markers.ContainsKey(plot));
    }

    private static IEnumerator End(Player player)
    {
        yield return player.UntilOpen<GoldenPassEventStartScreenView>();
        yield return player.Wait(0.5f);
        yield return player.Escape();
        yield return player.UntilMainHud();
        var season = Pass(player).GetActiveEventId();
        player.Give(NewKeys.GoldenAcorn, 60);
        yield return OpenSawmill(player, showsPassSlot: false);
        yield return Leave(player);
        yield return player.Ask("EnergyShopView");
        Assert.False(player.Screen<EnergyShopView>().EnergyPassInfo.ActiveSelf);
        yield return player.Escape();
        yield return Reopen(player);

        yield return player.Skip(TimeSpan.FromDays(28));
        yield return player.UntilOpen<GoldenPassEventEndScreenView>();
        yield return player.Wait(1);
        yield return player.Picture("pass-end");
        Assert.False(player.IsOpen<GoldenPassScreenPresenter>());
        Assert.Contains("That is 4% of the way.", Player.TextsOf(player.Screen<GoldenPassEventEndScreenView>()));
        yield return player.Escape();
        Assert.Equal(30, player.AmountOf(EventMerchantCurrency));

        yield return player.UntilMainHud();
        yield return player.Picture("pass-not-joined");
        yield return player.Click(Panel(player).GoldenPassButton);
        yield return player.UntilOpen<GoldenPassEventStartScreenView>();
        player.Publish(new UiHudStateEvents.OpenUiCommand(UiViewTypes.Get(nameof(GoldenPassScreenPresenter))));
        yield return player.Wait(0.5f);
        Assert.False(player.IsOpen<GoldenPassScreenPresenter>());
        yield return Join(player);
        Assert.NotEqual(season, Pass(player).GetActiveEventId());
        Assert.Equal("0", player.Screen<GoldenPassScreenPresenter>().GoldenPassRewardsView.EventProgress.NumberText.Text);
        yield return player.Restart();
        yield return player.UntilMainHud();
        Assert.True(Panel(player).GoldenPassButton.IsRunning);

        // A player without any points also gets the first reward, and is told so.
        yield return player.Skip(TimeSpan.FromDays(28));
        yield return player.UntilOpen<GoldenPassEventEndScreenView>();
        yield return player.Wait(1);
        yield return player.Picture("pass-end-idle");
        Assert.Contains("100", Player.TextsOf(player.Screen<GoldenPassEventEndScreenView>().ClaimableRewardContainer));
        var coins = player.AmountOf(SoftCurrency);
        yield return player.Escape();
        Assert.Equal(coins + 100, player.AmountOf(SoftCurrency));
    }

    private static IEnumerator Buy(Player player)
    {
        yield return Join(player);
        var rewards = player.Screen<GoldenPassScreenPresenter>().GoldenPassRewardsView;
        player.Server.Farm.AddPending(new ZoneChangeInventoryAction { Item = new(NewKeys.GoldenAcorn, 140) });
        yield return player.Click(rewards.BuyGoldenPassButtonView.GamePassButton);
        yield return player.UntilOpen<BuyGoldenPassPopupView>();
        yield return player.Wait(1);
        yield return player.Picture("pass-buy-golden");
        yield return player.Escape();
        yield return player.UntilClosed<BuyGoldenPassPopupView>();
        yield return player.Click(rewards.BuyEnergyPassButtonView.GamePassButton);
        yield return player.UntilOpen<BuyEnergyPassPopupView>();
        yield return player.Wait(1);
        yield return player.Picture("pass-buy-energy");
        yield return player.Buy(player.Screen<BuyEnergyPassPopupView>().BuyButton);
        yield return player.Until(() => Pass(player).IsEnergyPassUnlocked() && Pass(player).GetActiveEventProgress() == 140);
        yield return player.Wait(1.5f);
        yield return player.Picture("pass-bought");
        Assert.Equal(5, rewards.Columns.Count(column => column.EnergyReward.CollectButton is { IsRunning: true, Interactable: true }
            || column.EnergyBoostReward.CollectButton is { IsRunning: true, Interactable: true }));
        yield return Leave(player);

        yield return player.UntilOpen<GoldenPassMilestonePopupView>();
        yield return player.Wait(1);
        yield return player.Picture("pass-milestone");
        var popup = player.Screen<GoldenPassMilestonePopupView>();
        var diamonds = player.AmountOf(HardCurrency);
        yield return player.Click(popup.SlotOf(FreePass).ClaimButton);
        Assert.Equal(diamonds + 3, player.AmountOf(HardCurrency));
        yield return player.Buy(popup.SlotOf(GoldenPass).BuyButtonView!);
        yield return player.Until(() => popup.SlotOf(GoldenPass).ClaimButton.IsRunning);
        yield return player.Click(popup.SlotOf(GoldenPass).ClaimButton);
        yield return Leave(player);
        yield return player.UntilMainHud();
        yield return player.Wait(1);
        yield return player.Picture("pass-panel-bought");
        yield return player.Ask("EnergyShopView");
        yield return player.Picture("pass-energy-shop");
        Assert.True(player.Screen<EnergyShopView>().PassDurationContainer.IsActive);
        yield return player.UntilDelivered();
        player.AssertServerAgrees();
    }

    private static IEnumerator OpenSawmill(Player player, bool showsPassSlot)
    {
        yield return player.UntilMainHud();
        yield return player.Open<ProductionScreenView>(DesignIds.Of("Home/Sawmill"));
        Assert.Equal(showsPassSlot, PassSlot(player) != null);
    }

    private static Button? PassSlot(Player player) => player.Screen<ProductionScreenView>().SceneObject
        .GetAllInChildren<ProductionSlotView>().Select(slot => slot.GoldenPassLockedState).SingleOrDefault(slot => slot.IsRunning);

    private static IEnumerator SwitchOff(Player player)
    {
        const string flag = nameof(GameFeatureFlags.GOLDEN_PASS);
        yield return Join(player);
        yield return Leave(player);
        yield return OpenSawmill(player, showsPassSlot: true);
        yield return player.Picture("pass-slot");
        yield return player.Click(PassSlot(player)!);
        yield return player.UntilOpen<GoldenPassScreenPresenter>();
        yield return player.Wait(1);
        yield return player.Picture("pass-slot-column");
        var season = Pass(player).GetActiveEventId();
        yield return player.UntilDelivered();

        // The simulation reads the same dictionary.
        var flags = player.Services.FeatureFlagService.GetFeatureFlagStates();
        player.Server.World.Flags[flag] = flags[flag] = false;
        player.Services.FeatureFlagService.SetFeatureFlags(flags);
        yield return player.UntilMainHud();
        Assert.False(Panel(player).Panel.ActiveSelf);

        yield return player.Restart(TimeSpan.FromDays(1));
        yield return OpenSawmill(player, showsPassSlot: false);
        yield return Leave(player);
        yield return player.UntilMainHud();
        Assert.False(Panel(player).Panel.ActiveSelf);
        yield return player.Sweep(None, player.EntitiesOf(FarmPlot)[..1]);
        yield return player.Ask("EnergyShopView");
        Assert.False(player.Screen<EnergyShopView>().EnergyPassInfo.ActiveSelf);
        yield return player.UntilDelivered();

        player.Server.World.Flags[flag] = true;
        yield return player.Restart();
        yield return Reopen(player);
        Assert.Equal(season, Pass(player).GetActiveEventId());
        yield return player.UntilDelivered();
        player.AssertServerAgrees();
    }

    private static IEnumerator Hesitate(Player player)
    {
        yield return player.UntilMainHud();
        yield return player.Wait(1);
        yield return player.Click(Panel(player).GoldenPassButton);
        yield return player.UntilOpen<GoldenPassEventStartScreenView>();
        yield return Join(player);
        yield return player.Click(player.Screen<GoldenPassScreenPresenter>().GoldenPassRewardsView.BuyGoldenPassButtonView.GamePassButton);
        yield return player.UntilOpen<BuyGoldenPassPopupView>();
        var button = player.Screen<BuyGoldenPassPopupView>().BuyButton.BuyButton;
        yield return player.Until(() => button.Interactable);
        yield return player.Skip(TimeSpan.FromMinutes(2));
        Assert.False(button.Interactable);
        yield return player.Skip(TimeSpan.FromMinutes(5));
        yield return player.UntilOpen<GoldenPassEventEndScreenView>();
        yield return player.UntilClosed<BuyGoldenPassPopupView>();
    }
}
