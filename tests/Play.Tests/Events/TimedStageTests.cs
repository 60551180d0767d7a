using Pallmere.Design;

namespace Pallmere.Play.Tests;

public sealed class TimedStageTests
{
    private static readonly EntityId Mill = DesignIds.Of("FloodedMill"), Orchard = DesignIds.Of("BeeOrchard");

    [Fact]
    public void The_mill_is_offered_with_the_level_and_won_and_two_weeks_after_its_end_comes_the_orchard() => Player.Play(
        MakeTheJourneys,
        new PlaySetup { AfterQuest = "MendWindmill", Level = 17, Events = [GameFeatureFlags.TIMED_STAGES_EVENT], WaitsForGame = false });

    [Fact]
    public void Who_closes_the_call_of_the_mill_hears_no_more_of_it_and_two_weeks_later_is_called_to_the_orchard()
    {
        Player.Play(Script, new()
        {
            AfterQuest = "MendWindmill", Level = 18, Events = [GameFeatureFlags.TIMED_STAGES_EVENT], WaitsForGame = false,
            IsInAlbum = false,
        });

        static IEnumerator Script(Player player)
        {
            yield return player.UntilOpen<TimedStageEventStartScreenView>();
            yield return player.Wait(0.2f);
            // The screen has only just opened, so this click was meant for the farm and must not enter the stage.
            var enter = Player.PlaceOf(player.Screen<TimedStageEventStartScreenView>().EnterStageButtons[0].SceneObject);
            player.Robot.Click(enter.X, enter.Y);
            yield return player.Wait(1);
            yield return player.Click(player.Screen<TimedStageEventStartScreenView>().CloseButtons[0]);
            yield return player.Until(() => player.Zone.TimedStageEventLogic.IsCurrentActiveTimedStage(Mill));
            yield return player.Skip(TimeSpan.FromDays(5));
            yield return player.Wait(2);
            Assert.Equal((true, false), (player.IsInMainHud, player.Zone.TimedStageEventLogic.HasActiveEvent()));

            yield return player.Skip(TimeSpan.FromDays(14));
            yield return player.UntilOpen<TimedStageEventStartScreenView>();
            Assert.Equal(Orchard, player.Zone.TimedStageEventLogic.GetRunningEvent(Time.UtcNow)!.Value.EventStage);
        }
    }

    private static IEnumerator MakeTheJourneys(Player player)
    {
        yield return player.UntilPlayable();
        yield return player.UntilMainHud();
        Assert.Equal(EventStatus.NoEvent, player.Services.TimedStageEventService.GetCurrentStatus());
        player.Give(Key.CharacterXp, Economy.ExperienceToLeave(17));
        yield return player.Settle();
        yield return player.UntilOpen<TimedStageEventStartScreenView>();
        Assert.Empty(Player.GoodsInFlight);
        yield return player.Picture("52-mill-start");
        yield return player.Escape();
        yield return player.Until(() => player.Zone.TimedStageEventLogic.HasActiveEvent() && player.IsInMainHud);
        yield return player.Wait(1);
        Assert.True(LoadedScenes.FindAll<HudStageEventPanelView>().Single().EventButton.IsActive);

        yield return player.ClickHud("HudMapButton");
        yield return player.UntilOpen<WorldMapScreenView>();
        yield return player.Wait(1);
        yield return player.Picture("52-map");
        var location = LoadedScenes.FindAll<EventStageWorldMapViewController>().Single();
        Assert.Equal("4d 23h", Assert.Single(Player.TextsOf(location.TimerText)).Trim());
        yield return player.Click(location.Target.Button);
        yield return PlayThrough(player, Mill, "FloodedMill");
        Assert.Equal(1, player.AmountOf(NewKeys.LP_Watermill));
        yield return ClaimGifts(player);

        yield return player.Skip(TimeSpan.FromDays(5));
        yield return player.UntilOpen<TimedStageEventEndScreenView>();
        yield return player.Wait(1);
        yield return player.Picture("52-mill-end");
        yield return player.ClaimEventEnd();
        yield return player.GetSentHome();
        Assert.Equal(0, player.AmountOf(NewKeys.Cogs));

        yield return player.Skip(TimeSpan.FromDays(13));
        yield return player.UntilMainHud();
        Assert.Equal(EventStatus.NoEvent, player.Services.TimedStageEventService.GetCurrentStatus());
        yield return player.Skip(TimeSpan.FromDays(1));
        yield return player.UntilOpen<TimedStageEventStartScreenView>();
        yield return player.Wait(1);
        yield return player.Picture("52-orchard-start");
        yield return player.Click(player.Screen<TimedStageEventStartScreenView>().EnterStageButtons[0]);
        yield return PlayThrough(player, Orchard, "BeeOrchard", handsInTheLast: false);
        Assert.Equal(0, player.AmountOf(NewKeys.LP_BeeHouse));
        yield return player.Escape();
        yield return player.Settle();
        yield return SeeTheMillAgain(player);
    }

    private static IEnumerator SeeTheMillAgain(Player player)
    {
        yield return player.Skip(TimeSpan.FromDays(5));
        yield return player.UntilOpen<TimedStageEventEndScreenView>();
        yield return player.Wait(1);
        yield return player.Picture("52-orchard-end");
        yield return player.ClaimEventEnd();
        yield return player.GetSentHome();
        yield return player.Until(() => !player.Zone.IsStageContainerLoaded(Orchard), what: "the second clean-up of one session");
        Assert.Equal(1, player.AmountOf(NewKeys.LP_BeeHouse));

        yield return player.Skip(TimeSpan.FromDays(14));
        yield return player.UntilOpen<TimedStageEventStartScreenView>();
        yield return player.Wait(1);
        yield return player.Picture("52-mill-again");
        yield return player.Click(player.Screen<TimedStageEventStartScreenView>().EnterStageButtons[0]);
        yield return PlayThrough(player, Mill, "FloodedMill");
        Assert.Equal(2, player.AmountOf(NewKeys.LP_Watermill));
        yield return ClaimGifts(player);

        yield return player.Skip(TimeSpan.FromDays(5));
        yield return player.UntilOpen<TimedStageEventEndScreenView>();
        yield return player.Wait(1);
        yield return player.Picture("52-mill-again-end");
        var diamonds = player.AmountOf(Key.HardCurrency);
        player.Robot.Hit(KeyCode.Enter);
        yield return player.GetSentHome();
        Assert.True(player.AmountOf(Key.HardCurrency) > diamonds, "The second visit's end has paid nothing.");
    }

    private static IEnumerator PlayThrough(Player player, EntityId stage, string name, bool handsInTheLast = true)
    {
        yield return player.Until(() => player.CurrentStage == stage && player.IsInActiveZone);
        yield return player.UntilMainHud();
        yield return player.Wait(1);
        yield return player.Picture($"52-{name}");
        yield return player.OpenQuests($"{name}/Ground");
        var strip = LoadedScenes.FindAll<TimedStageEventQuestMilestonesView>().Single();
        Assert.Equal(("0/8", "0/8"), (strip.ProgressLabel.Text, player.CardOf($"{name}/Ground").QuestCounterText!.Text));
        yield return player.Picture($"52-{name}-quests");
        yield return player.Escape();
        yield return player.UntilMainHud();
        player.Give(Key.Energy, 600);
        yield return player.ClearUntil(() => false);
        yield return player.Click(Assert.Single(player.EntitiesOf(NewKeys.SilverChest)));
        yield return player.Until(() => player.IsOpen<RewardScreenView>() || player.EntitiesOf(NewKeys.SilverChest) is [], seconds: 60);
        yield return player.Settle();
        foreach (var site in new[] { "SmallSite", "LargeSite" })
        {
            yield return player.BuildSite(DesignIds.Of($"{name}/{site}"));
            yield return player.Picture($"52-{name}-{site}");
        }

        string[] quests = ["Ground", "Finds", "Barrier", "First", "Search", "Chest", "MoreFinds", "Site", "Prize"];
        foreach (var quest in quests[..(handsInTheLast ? 9 : 7)])
        {
            yield return player.CompleteQuest($"{name}/{quest}");
            yield return player.Settle();
        }
    }

    private static IEnumerator ClaimGifts(Player player)
    {
        var energy = player.AmountOf(Key.Energy);
        yield return player.Click<QuestHUDButton>("Root");
        yield return player.UntilOpen<QuestOverviewView>();
        yield return player.Wait(1);
        yield return player.Picture("52-quest-strip");
        var strip = LoadedScenes.FindAll<TimedStageEventQuestMilestonesView>().Single();
        Assert.Equal("8/8", strip.ProgressLabel.Text);
        yield return player.Click(((TimedStageEventQuestMilestoneView)strip.Milestones.SpawnedItems[0]).ClaimButton);
        yield return player.ClaimRewards();
        yield return player.UntilOpen<QuestOverviewView>();
        yield return player.Wait(1);
        Assert.Equal(energy + 20, player.AmountOf(Key.Energy));
        strip = LoadedScenes.FindAll<TimedStageEventQuestMilestonesView>().Single();
        Assert.Equal([true, false, false],
            strip.Milestones.SpawnedItems.Cast<TimedStageEventQuestMilestoneView>().Select(static gift => gift.DoneTick.IsActive));
        yield return player.Picture("52-quest-strip-taken");
        yield return player.Escape();
        yield return player.UntilMainHud();

        Assert.True(player.Screen<TimedStageHudView>().Widget.RewardNotification.ActiveSelf);
        yield return player.ClickHud(nameof(TimedStageHudView));
        yield return player.UntilOpen<TimedStageEventMainScreenView>();
        var main = player.Screen<TimedStageEventMainScreenView>();
        Assert.Equal(TimedStageEventMainScreenView.TabType.Achievements, main.CurrentTab);
        foreach (var (index, tab) in main.TabButtons.Index())
        {
            yield return player.Wait(0.5f);
            yield return player.Click(tab.Toggle);
            yield return player.Wait(0.5f);
            yield return player.Picture($"52-mill-tab{index}");
            if (index == (int)TimedStageEventMainScreenView.TabType.StageMilestones)
                Assert.True(((Rectangle)player.Part<ProgressionList>().Rows.Transform).Size.Y > 400, "The milestones have no room.");
        }

        var step = main.EventPassView.RewardsContainer.SpawnedItems.Cast<EventPassRewardColumnView>().First();
        yield return player.Click(step.FreeReward.CollectButton);
        Assert.Equal(energy + 20 + 10, player.AmountOf(Key.Energy));
        yield return player.Escape();
        yield return player.UntilMainHud();
    }
}
