/*
 * Plays journeys between stages from start to end: by the world map, through the question before
 * leaving, and back home when a stage closes or its last star is earned. Each test hands one
 * coroutine to Player.Play with a setup that fixes the starting progress, and Hesitate passes on
 * to Linger in the stage it has reached. The coroutines mix real clicks with player.Arrange, which
 * changes the game logic directly where playing it out would take long. ClearAll is the shared
 * shortcut for collecting everything of some types. The order of steps matters, because screens,
 * amounts and quests carry over from one step to the next.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Modules.ZoneSimulation.Ids.EntityIdConstants;

namespace Pallmere.Play.Tests;

public sealed class TravelTests
{
    [Fact]
    public void The_map_leads_to_Hazel_Gap_where_the_last_star_finishes_the_windmill() =>
        Player.Play(Journey, new PlaySetup { AfterQuest = "MendWindmill" });

    [Fact]
    public void The_question_before_a_journey_leads_back_to_the_map_or_onwards_and_a_stage_left_behind_closes_in_a_day() =>
        Player.Play(Hesitate, new PlaySetup { AfterQuest = "MendWindmill" });

    [Fact]
    public void The_final_rewards_of_milestones_and_challenges_are_paid_once_and_leave_a_medal_on_the_map() =>
        Player.Play(Finish, new PlaySetup { Level = 17 });

    /// <summary>
    /// Milestones come first, then challenges, then the map, because the medal at the end depends
    /// on the challenge reward having been claimed.
    /// </summary>
    private static IEnumerator Finish(Player player)
    {
        yield return player.Travel(StageC1S4);
        yield return player.Settle();
        yield return player.ClickHud("StageMilestonesHUD");
        yield return player.UntilOpen<StageMilestonesMainScreen>();
        yield return player.Wait(1);
        yield return player.Picture("travel-milestones");
        // The final reward must stay locked while milestones are open. The same button is clicked
        // after the restart, once they are done.
        Assert.False(player.Screen<StageMilestonesMainScreen>().List.RewardClaimButton.Interactable);
        yield return player.Escape();

        player.Arrange(game => game.QuestSystems.ResourceCollected(NewKeys.Broth, 12));
        yield return player.Wait(1);
        // Exactly one progress button may show the full count, so a second one with the same text
        // fails as well.
        Assert.Single(LoadedScenes.FindAll<StageProgressButton>(), static button => Player.TextsOf(button.NotificationProgress).Contains("12/12"));
        yield return ClearAll(player, NewKeys.Snowdrift);
        // The boost is reported to the quests as performed once, without a bell being used in the
        // world.
        player.Arrange(game => game.QuestSystems.ActionPerformed(
            QuestActionActivateStageResourceLootBoost, NewKeys.BellBoost, StageC1S4, EntityId.Invalid, 1));
        yield return ClearAll(player, NewKeys.SilverChest);
        yield return player.ClickHud("StageMilestonesHUD");
        yield return player.UntilOpen<StageMilestonesMainScreen>();
        yield return player.Wait(1);
        foreach (var site in new[] { DesignIds.Of("BellwetherTop/BeckBridge"), DesignIds.Of("BellwetherTop/Site") })
        {
            // A site still under construction is taken out first, and only then is the building
            // reported to the quests as built.
            player.Arrange(game => game.ConstructionLogic.RemoveIfPresent(site));
            player.Arrange(game => game.QuestSystems.BuildingBuilt(site, player.TypeOf(site)));
        }

        // The piece of the landmark is found while the list is open. Its row must leave the claim to the reward screen.
        yield return player.Wait(1);
        // Rows are matched by quest and not by position. Single throws if the landmark's quest has
        // no row or more than one.
        yield return player.Click(player.Screen<StageMilestonesMainScreen>().List.Rows.SpawnedItems.Cast<StageMilestoneItem>()
            .Single(row => row.Data.QuestId == player.Services.ZoneInfoService.GetLandmarkQuest()).RewardClaimButton);
        yield return player.Settle();
        yield return player.UntilOpen<StageStarRatingRewardScreen>();
        yield return player.Wait(2);
        yield return player.Escape();
        // Restarting between the last milestone and the claim shows that the finished milestones
        // and the current stage are kept.
        yield return player.Restart();
        yield return player.Settle();
        Assert.Equal(StageC1S4, player.CurrentStage);

        yield return player.ClickHud("StageMilestonesHUD");
        yield return player.UntilOpen<StageMilestonesMainScreen>();
        var list = player.Screen<StageMilestonesMainScreen>().List;
        // The amount is read just before the click, so the difference of 15 comes from this claim
        // alone. A paid reward also shows its tick and no longer runs its button, which is what
        // keeps it from being paid twice.
        var diamonds = player.AmountOf(HardCurrency);
        yield return player.Click(list.RewardClaimButton);
        Assert.Equal(
            (diamonds + 15, true, false), (player.AmountOf(HardCurrency), list.ClaimedTick.ActiveSelf, list.RewardClaimButton.IsRunning));
        yield return player.Escape();

        var stage = player.Services.ZoneInfoService.Stage;
        yield return player.ClickHud("StageChallengeHUD");
        yield return player.UntilOpen<StageChallengeMainScreen>();
        yield return player.Wait(1);
        var row = player.Screen<StageChallengeMainScreen>()
            .List.Rows.SpawnedItems.Cast<StageChallengeItem>()
            .First(row => row.GuidanceButton.IsRunning);
        // The items of this challenge are kept, since the guidance below may mark any entity whose
        // type is among them.
        var sought = player.Services.ZoneInfoService.GameDesign.StageChallengeItems.Get(row.Data.ChallengeKey).Items;
        yield return player.Click(row.GuidanceButton);
        yield return player.UntilMainHud();
        yield return player.Until(() => player.Markers.Keys.Any(marked => sought.Contains(player.TypeOf(marked))), seconds: 3);
        // The items of all challenges are joined into one list of types, so a single call finishes
        // every challenge of the stage.
        yield return ClearAll(player, [.. stage.StageChallenge.GetChallengesInfo().SelectMany(challenge =>
            player.Services.ZoneInfoService.GameDesign.StageChallengeItems.Get(challenge.ChallengeKey).Items)]);
        yield return player.ClickHud("StageChallengeHUD");
        yield return player.UntilOpen<StageChallengeMainScreen>();
        yield return player.Click(player.Screen<StageChallengeMainScreen>().List.RewardClaimButton);
        Assert.True(stage.StageChallenge.IsFinalRewardClaimed());
        yield return player.Escape();
        yield return player.Settle();
        yield return player.ClickHud("HudMapButton");
        yield return player.UntilOpen<WorldMapScreenView>();
        yield return player.Wait(2);
        yield return player.Picture("travel-medal");
        Assert.Contains(player.Screen<WorldMapScreenView>().Locations[^1].Button, Player.Reachable);
        // Comparing the whole list shows that this stage has a medal and that no other place on
        // the map has one.
        Assert.Equal([StageC1S4], player.Screen<WorldMapScreenView>()
            .Locations.Where(place => place.StageChallengeCompletionBadgeTooltip.IsRunning)
            .Select(place => place.StageId));
    }

    /// <summary>
    /// The same question is published twice, once for each answer. No has to open the map and leave
    /// the current stage as it was, while OK has to travel.
    /// </summary>
    private static IEnumerator Hesitate(Player player)
    {
        var question = new UiHudStateEvents.OpenUiCommand(
            UiViewTypes.Get("CompleteStagePopupView"), new CompleteStagePopupData(StageC1S1, HomeStage));
        yield return player.UntilMainHud();
        player.Publish(question);
        yield return player.Wait(1);
        yield return player.Picture("travel-question");
        yield return player.Click<CompleteStagePopupView>("NoButton");
        yield return player.UntilOpen<WorldMapScreenView>();
        Assert.Equal(HomeStage, player.CurrentStage);
        // Scrolled to its end, the map must show the text that is looked for below.
        player.Screen<WorldMapScreenView>().ChapterScrollRect.Scroll(false, 1);
        yield return player.Wait(2);
        yield return player.Picture("travel-far-shore");
        Assert.Contains("The far shore", Player.TextsOf(player.Screen<WorldMapScreenView>()));

        player.Publish(question);
        yield return player.Click<CompleteStagePopupView>("OkButton");
        // Arrival counts only when the dialogue is open too, so that Linger starts by settling a
        // scene that has already begun.
        yield return player.Until(() => player.CurrentStage == StageC1S1 && player.IsOpen<DialogScreenView>());
        yield return Linger(player);
    }

    /// <summary>
    /// Goes to a second stage and back to the first, then lets the closing time pass there and
    /// follows the player home.
    /// </summary>
    private static IEnumerator Linger(Player player)
    {
        // The second stage is made the successor of the first, so that the two are neighbours on
        // the way for this test only.
        player.Redesign(static design => design.StageConfigs, StageC1S2, static stage => stage with { PreviousStage = StageC1S1 });
        foreach (var stage in new[] { StageC1S2, StageC1S1 })
        {
            yield return player.Settle();
            yield return player.Travel(stage);
        }

        yield return player.Settle();
        // Listening has to begin before time is skipped, or the event would be missed.
        var expired = player.Listen<StageCompleteTimerExpiredEvent>();
        yield return player.Skip(ZoneStageLogic.StageCloseDuration);
        yield return player.See("KickOutOfStageView", "travel-closed");
        // Only one stage may expire, and it must be the one the player stands in, not the one
        // visited in between.
        Assert.Equal(StageC1S1, Assert.Single(expired).StageId);
        yield return player.Escape();
        yield return player.Until(() => player.CurrentStage == HomeStage && player.IsInActiveZone);
        yield return player.Settle();
        // The stage's container is waited for separately, as it may still be loaded when the
        // player is already active at home.
        yield return player.Until(() => !player.Services.ZoneSimulationService.IsStageContainerLoaded(StageC1S1));
    }

    /// <summary>
    /// Travels to the first stage, earns its stars, claims a challenge and completes the landmark,
    /// which sends the player home to a finished building.
    /// </summary>
    private static IEnumerator Journey(Player player)
    {
        yield return player.ClickHud("HudMapButton");
        yield return player.UntilOpen<WorldMapScreenView>();
        yield return player.Wait(1);
        yield return player.Picture("travel-map");
        var places = player.Screen<WorldMapScreenView>().Locations;
        Assert.True(Place(HomeStage).HomeIndicator.ActiveSelf);
        Assert.True(Place(StageC1S4).LockedIcon.ActiveSelf);
        // A click on this place must have no effect, so the map is still open a second later. The
        // next click, on an open stage, does travel.
        yield return player.Click(Place(StageC1S2).Button);
        yield return player.Wait(1);
        Assert.True(player.IsOpen<WorldMapScreenView>());
        yield return player.Click(Place(StageC1S1).Button);
        yield return player.Until(() => player.CurrentStage == StageC1S1 && player.IsOpen<DialogScreenView>());
        yield return player.Settle();

        yield return player.Clear(DesignIds.Of("HazelGap/FirstObstacle"));
        yield return player.Settle();
        yield return ClearAll(player, LongGrass, NewKeys.SilverChest);
        yield return player.Picture("travel-hud");
        yield return player.ReadTooltip<StageChallengeFinalRewardTooltipView>(player.Screen<StageChallengeHUD>().Widget, "5");
        // Coins are noted here but compared only after the challenge is claimed. Anything in
        // between that paid coins would upset the expected 60.
        var coins = player.AmountOf(SoftCurrency);
        yield return player.ClickHud("HudStarRatingButton");
        yield return player.UntilOpen<StageStarRatingMainScreen>();
        yield return player.Wait(2);
        yield return player.Picture("travel-stars");
        // Clearing the grass and chests fills the first star only. The landmark below is still to
        // be built.
        Assert.Equal([true, false, false], player.Screen<StageStarRatingMainScreen>().StarFills.Select(star => star.ActiveSelf));
        yield return player.Escape();
        yield return player.Settle();

        yield return player.ClickHud("StageChallengeHUD");
        yield return player.UntilOpen<StageChallengeMainScreen>();
        yield return player.Wait(1);
        yield return player.Picture("travel-challenges");
        var challenges = player.Screen<StageChallengeMainScreen>();
        Assert.False(challenges.List.RewardClaimButton.Interactable);
        yield return player.Click(((StageChallengeItem)challenges.List.Rows.SpawnedItems[0]).RewardClaimButton);
        Assert.Equal(coins + 60, player.AmountOf(SoftCurrency));
        yield return player.Escape();
        yield return player.Settle();

        var site = DesignIds.Of("HazelGap/Site");
        // Three steps complete the landmark, after which the reward screen opens without a click.
        for (var step = 0; step < 3; step++)
            player.Arrange(game => game.ConstructionLogic.CompleteEnergyConstructionStep(site));
        yield return player.Settle();
        yield return player.UntilOpen<StageStarRatingRewardScreen>();
        yield return player.Wait(2);
        yield return player.Picture("travel-found");
        yield return player.Click<StageStarRatingRewardScreen>("GoHomeButton");
        var landmarks = player.Services.ZoneInfoService.Stage.VisualProgressionBuildingInfo;
        // Both conditions are needed: being home doesn't yet mean that the building has left its
        // construction state.
        yield return player.Until(() => player.CurrentStage == HomeStage && !landmarks.IsUnderConstruction(PGB_Feedmill));

        // Inactive places are passed over even if their stage matches. First throws when no active
        // place has the stage.
        WorldMapLocationView Place(EntityId stage) => places.First(place => place.StageId == stage && place.SceneObject.IsActive);
    }

    /// <summary>
    /// Opens every area of the current stage before it looks for entities, so that those in veiled
    /// areas are found too, then removes each as if it had been collected. It settles last, so
    /// callers go on after whatever the removals set off.
    /// </summary>
    private static IEnumerator ClearAll(Player player, params Key[] types)
    {
        player.Arrange(game => game.GameDesign.GetStageConfig(player.CurrentStage).StageUnveilGroups
            .ForEach(area => game.UnveilLogic.UnveilGroupCascading(area.Id, game.GetCurrentActionExecutionTime())));
        yield return player.Wait(1);
        // ToList takes the entities before the first is removed, because removing them changes
        // what EntitiesOf would go through.
        foreach (var entity in types.SelectMany(player.EntitiesOf).ToList())
            player.Arrange(game => game.CollectLogic.OnObjectRemoved(entity, isCollectable: true));
        yield return player.Settle();
    }
}
