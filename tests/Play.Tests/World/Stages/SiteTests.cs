/*
 * Plays stretches of the story in the running game and checks what the player then sees, holds and
 * can do. Each test hands Player.Play an iterator, often with a PlaySetup that fixes the level,
 * the quest after which play begins or an old save. The iterator acts, yields until the game has
 * caught up, and asserts. Find opens the fog towards an entity, Build takes a site through its
 * remaining steps, and Work performs one go on an object. The scripts share no state through the
 * class, so whatever one needs is arranged at its start.
 */
using System.Collections;
using Game.Audio;
using Modules.Translation;
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Modules.ZoneSimulation.Ids.EntityIdConstants;

namespace Pallmere.Play.Tests;

/// <summary>Tests the objects that the player crosses, clears and builds on the stages of the story.</summary>
public sealed class SiteTests
{
    [Fact]
    public void A_footbridge_is_built_with_energy_lifts_the_fog_behind_it_and_carries_the_farmer() =>
        Player.Play(Bridge, new PlaySetup { Level = 5 });

    [Fact]
    public void The_great_rock_loses_a_crag_at_each_go() => Player.Play(Quarry, new PlaySetup { Level = 9 });

    [Fact]
    public void Each_stage_begins_in_its_own_light_and_music_with_its_site_out_of_sight() => Player.Play(Tour);

    [Theory]
    [InlineData("HazelGap/Fox", "HazelGap/Site")]
    [InlineData("BellwetherTop/Broth", "BellwetherTop/Tower")]
    [InlineData("BellwetherTop/Bridge", "BellwetherTop/Site")]
    public void What_the_story_looks_for_is_shown_as_soon_as_the_fog_has_left_it(string after, string wanted)
    {
        Player.Play(Script, new PlaySetup { AfterQuest = after });

        IEnumerator Script(Player player)
        {
            yield return player.Settle();
            yield return Find(player, DesignIds.Of(wanted));
            // The film has to begin by itself within three seconds, as nothing is clicked after
            // the fog has gone. The 3.5 seconds that follow give the camera time to arrive before
            // its aim is measured.
            yield return player.Until(player.Services.CinematicService.IsCinematicPlaying, seconds: 3);
            yield return player.Wait(3.5f);
            yield return player.Picture($"found-{wanted.Replace('/', '-')}");
            // The object may be a quarter of the window's height away from the middle at most: in
            // a window of 1280 by 720, up to 180 pixels from (640, 360).
            Assert.InRange(
                Vector2.Distance(player.PlaceOf(player.ObjectOf(DesignIds.Of(wanted)).Transform.Position), Window.Size / 2),
                0, Window.Size.Y / 4);
            yield return player.Until(() => !player.Services.CinematicService.IsCinematicPlaying());
        }
    }

    /// <summary>
    /// WaitsForGame is false, so the script starts before the zone is ready and has to wait for
    /// that itself.
    /// </summary>
    [Fact]
    public void What_was_found_with_an_earlier_version_is_not_shown_again() =>
        Player.Play(FoundLongAgo, new PlaySetup { OldSave = "chapter5-feast", WaitsForGame = false });

    [Fact]
    public void Anton_explains_as_soon_as_the_sails_are_found() =>
        Player.Play(Explanation, new PlaySetup { AfterQuest = "HazelGap/Fox" });

    [Fact]
    public void Who_stays_with_what_he_has_found_reads_that_the_story_goes_on_at_home() =>
        Player.Play(SailWaits, new PlaySetup { AfterQuest = "BellwetherTop/Tent" });

    [Theory]
    [InlineData("HazelGap/Nursery", 47, 54)]
    [InlineData("Chalkstep/Garden", 58, 63)]
    [InlineData("ReedlightFen/Sluice", 62, 64)]
    [InlineData("BellwetherTop/Tent", 72, 84)]
    public void The_farmer_walks_the_way_that_the_story_has_cleared_and_the_site_at_its_end_is_built(string found, int x, int y)
    {
        Player.Play(Script, new PlaySetup { AfterQuest = found });

        IEnumerator Script(Player player)
        {
            var stage = found.Split('/')[0];
            var site = DesignIds.Of($"{stage}/Site");
            // Half a cell is added to aim at the cell's middle: 47 and 54 become (47.5, 0, 54.5)
            // before the scaling by Cell.WorldSize.
            var end = new Vector3(x + 0.5f, 0, y + 0.5f) * Cell.WorldSize;
            yield return player.Settle();
            yield return player.LookAt(end);
            // Something may stand on the cell itself, so the 5 by 5 block from it towards positive
            // X and Z is tried row by row; i = 7 gives the offset (2, 0, 1). The lambda reads the
            // old end, since the new one is assigned only after First has returned. First throws
            // if none of the 25 places is open.
            end = Enumerable.Range(0, 25).Select(i => end + new Vector3(i % 5, 0, i / 5) * Cell.WorldSize).First(player.IsOpenGround);
            yield return player.ClickGround(end);
            yield return player.Until(() => Vector3.Distance(player.FarmerPlace, end) < 1);

            yield return player.Picture($"found-{stage}");

            yield return Build(player, site);
            yield return player.UntilOpen<StageStarRatingRewardScreen>();
        }
    }

    [Fact]
    public void The_great_sail_is_up_before_Wilma_speaks_of_the_feast() =>
        Player.Play(SailHome, new PlaySetup { AfterQuest = "BellwetherTop/Tent" });

    [Fact]
    public void The_oven_has_its_door_before_its_star_is_paid() =>
        Player.Play(DoorHome, new PlaySetup { AfterQuest = "ReedlightFen/Sluice" });

    [Fact]
    public void Who_hands_in_the_fold_at_home_has_brought_the_great_sail_as_well() =>
        Player.Play(SailForgotten, new PlaySetup { AfterQuest = "BellwetherTop/Tent" });

    /// <summary>
    /// Completes one step of the site in each pass, with the material given beforehand, until the
    /// stage no longer reports it as under construction. For a finished site the loop ends at once.
    /// The site has to be present on the current stage, because it is clicked and its position is
    /// read.
    /// </summary>
    private static IEnumerator Build(Player player, EntityId site)
    {
        var sites = player.Services.ZoneInfoService.Stage.Construction;
        while (sites.IsUnderConstruction(site))
        {
            sites.GetRequiredMaterials(site).ForEach(material => player.Give(material.ZoneType, material.Value));
            yield return player.Settle();
            // The screen can stay open from one step to the next, so the site is clicked only when
            // it is closed. The view is first put 8 units to the side, which leaves the opening to
            // bring the building back to the middle.
            if (!player.IsOpen<BuildingStagesScreen>())
            {
                // An object at the edge of the window is moved to its middle, so that the player sees the finished building.
                yield return player.LookAt(player.ObjectOf(site).Transform.Position + new Vector3(8, 0, 0));
                yield return player.Click(site);
            }

            yield return player.Wait(1);
            // The place becomes a share of the window, so that the limits don't depend on its
            // size. Clamp returns its input unchanged only inside them: (0.5, 0.6) passes, while
            // (0.5, 0.8) becomes (0.5, 0.72) and fails.
            var share = player.PlaceOf(player.ObjectOf(site).Transform.Position) / Window.Size;
            Assert.Equal(Vector2.Clamp(share, new Vector2(0.28f), new Vector2(0.72f)), share);
            var view = player.Services.GameWorldReferenceService.GameCamera!.BuildModeCursor;
            yield return player.Click(player.Screen<BuildingStagesScreen>().Card.CompleteStageButton);
            yield return player.Wait(2);
            // At the edge of the stage the camera moves back a little.
            Assert.InRange(Vector3.Distance(view, player.Services.GameWorldReferenceService.GameCamera!.BuildModeCursor), 0, 1);
            Assert.True(sites.IsUnderConstruction(site) || player.IsInMainHud);
            yield return player.Settle();
        }
    }

    /// <summary>
    /// One set takes the weather setting, the music and the ambient clip of each stage. Add returns
    /// false for something already present, so a stage that repeats the light or sound of an
    /// earlier one fails; after four stages the set holds twelve objects.
    /// </summary>
    private static IEnumerator Tour(Player player)
    {
        HashSet<object> moods = [];
        foreach (var stage in (EntityId[])[StageC1S1, StageC1S2, StageC1S3, StageC1S4])
        {
            yield return player.Travel(stage);
            yield return player.Wait(5);
            var name = player.Services.ZoneInfoService.GameDesign.StageConfigs.Get(stage).Name;
            yield return player.Picture($"start-{name}");
            Assert.True(moods.Add(player.Services.WeatherEffectsService.GetActiveWeatherSetting()!));
            Assert.True(moods.Add(LoadedScenes.FindAll<BackgroundMusicComponent>().Single().MusicContainer!));
            Assert.True(moods.Add(
                LoadedScenes.FindAll<AudioSource>().Single(static source => source is { Group.Name: "Ambient", IsPlaying: true }).Clip!));
            Assert.DoesNotContain(DesignIds.Of($"{name}/Site"), player.Entities);
        }
    }

    /// <summary>Clears the way to the entity, and nothing else.</summary>
    private static IEnumerator Find(Player player, EntityId wanted)
    {
        var goal = PlaceOf(wanted);
        while (!player.Entities.Contains(wanted))
        {
            // The collectable nearest to the goal goes first, so the clearing starts around the
            // wanted entity. It is removed through the game's logic without a click, and the loop
            // stops as soon as the entity appears.
            var next = player.EntitiesOf(ZoneArchetype.Collectable)
                .MinBy(id => Vector3.Distance(PlaceOf(id), goal));
            player.Arrange(game => game.CollectLogic.OnObjectRemoved(next, isCollectable: true));
            yield return null;
        }

        Vector3 PlaceOf(EntityId id) => player.Zone.LocationLogic.GetWorldPositionFromEntity(id).ToVector3();
    }

    private static IEnumerator FoundLongAgo(Player player)
    {
        yield return player.Until(() => player.IsInActiveZone);
        yield return player.Settle();
        // Listening starts before the switch is requested, so that neither film can end unnoticed.
        // Exactly two are waited for, and the camera must then be within 6 units of the farmer.
        var films = player.Listen<ZoneCinematicFinishedEvent>();
        player.Publish(new ZoneState.RequestStageSwitchAction(StageC1S4));
        yield return player.Until(() => films.Count == 2);
        yield return player.UntilMainHud();
        yield return player.Picture("found-long-ago");
        Assert.InRange(
            Vector3.Distance(player.Services.GameWorldReferenceService.GameCamera!.BuildModeCursor, player.FarmerPlace), 0, 6);
    }

    private static IEnumerator Explanation(Player player)
    {
        yield return player.Settle();
        yield return Find(player, DesignIds.Of("HazelGap/Site"));
        yield return player.UntilOpen<DialogScreenView>();
        yield return player.Settle();
        Assert.True(player.Quests.IsQuestStarted(DesignIds.Of("HazelGap/Pergola")));
    }

    private static IEnumerator SailWaits(Player player)
    {
        player.Arrange(game => Array.ForEach(
            ["Home/Pumpkin", "Home/Pie"], quest => game.Quests.CheatAddToCompletedQuests(DesignIds.Of(quest))));
        yield return Build(player, DesignIds.Of("BellwetherTop/Site"));
        yield return player.Click<StageStarRatingRewardScreen>("StayButton");
        yield return player.Settle();
        yield return player.Click<QuestHUDButton>("Root");
        yield return player.UntilOpen<QuestOverviewView>();
        yield return player.Wait(1);
        yield return player.Picture("sail-waits");
        Assert.Contains(Loca.GetText("ui.quests.goHome"), Player.TextsOf(player.Screen<QuestOverviewView>()));
    }

    /// <summary>
    /// Builds the bridge in three steps of 6 energy. The stock is cut to 18 first, so that it reads
    /// 12, 6 and 0 after the steps and another price shows up at once. The fog over the doorkeeper
    /// is checked before and after, to prove that the building lifted it.
    /// </summary>
    private static IEnumerator Bridge(Player player)
    {
        yield return player.Visit(NewKeys.FootbridgeSite);
        var bridge = player.Visited;
        var middle = player.ObjectOf(player.Visited).Transform.Position;
        // The last step needs all of the remaining energy.
        player.Arrange(game => game.ItemLogic.Deduct(new ZoneIntData(Energy, player.AmountOf(Energy) - 3 * 6), useHardCurrency: false));
        var across = middle + new Vector3(0, 0, 3);
        Assert.False(player.Zone.UnveilLogic.IsEntityUnveiled(DesignIds.Of("HazelGap/Doorkeeper")));
        yield return player.StandBefore(bridge);

        for (var step = 0; step < 3; step++)
        {
            yield return player.Picture($"footbridge-{step}");
            yield return Work(player, bridge);
            Assert.Equal(6 * (2 - step), player.AmountOf(Energy));
        }

        yield return player.Escape();
        yield return player.UntilMainHud();
        // The entity keeps its id while its type changes from FootbridgeSite to Footbridge, which
        // is why the lookup by the same id still works.
        Assert.Equal(NewKeys.Footbridge, player.ObjectOf(bridge).ZoneType);
        Assert.True(player.Zone.UnveilLogic.IsEntityUnveiled(DesignIds.Of("HazelGap/Doorkeeper")));
        yield return player.ClickGround(across);
        yield return player.Until(() => Vector3.Distance(player.FarmerPlace, across) < 1);
        yield return player.Picture("footbridge-3");
    }

    /// <summary>
    /// Four goes use the rock up, and each must yield 5 stones: with 10 at the start, the amounts
    /// are 15, 20, 25 and 30.
    /// </summary>
    private static IEnumerator Quarry(Player player)
    {
        yield return player.Visit(NewKeys.GreatRock);
        var rock = player.Visited;
        var stones = player.AmountOf(Stones);
        yield return player.StandBefore(rock);

        HashSet<Mesh> looks = [];
        for (var go = 1; go <= 4; go++)
        {
            // Add returns false when the rock still has a mesh that it showed before, so each go
            // must have changed its look.
            Assert.True(looks.Add(player.ObjectOf(rock).LoadedView!.Get<MeshRenderer>()!.Mesh!));
            yield return player.Picture($"great-rock-{go}");
            yield return Work(player, rock);
            Assert.Equal(stones + 5 * go, player.AmountOf(Stones));
        }

        Assert.False(player.Services.GameWorldReferenceService.TryGetWorldReference(rock, out _));
    }

    /// <summary>
    /// Checks the order in which home receives the player: the dialog about the door opens first,
    /// and the reward screen follows only once it has been read.
    /// </summary>
    private static IEnumerator DoorHome(Player player)
    {
        yield return Build(player, DesignIds.Of("ReedlightFen/Site"));
        yield return player.UntilOpen<StageStarRatingRewardScreen>();
        yield return player.Wait(1.5f);
        yield return player.Picture("door-comes-home");
        yield return player.Click<StageStarRatingRewardScreen>("GoHomeButton");
        yield return player.UntilOpen<DialogScreenView>();
        yield return player.Wait(1);
        Assert.Contains(Loca.GetText("PGB_Bakery.level4.line1"), Player.TextsOf(player.Screen<DialogScreenView>()));
        yield return player.ReadDialog();
        yield return player.UntilOpen<RewardScreenView>();
    }

    private static IEnumerator SailHome(Player player)
    {
        player.Arrange(game => game.Quests.CheatAddToCompletedQuests(DesignIds.Of("Home/Pie")));
        yield return Build(player, DesignIds.Of("BellwetherTop/Site"));
        yield return player.UntilOpen<StageStarRatingRewardScreen>();
        // Completing Home/Pie and building the sail must not start the rounds yet; they come with
        // the last of the dialogs below.
        Assert.False(player.Quests.IsQuestStarted(DesignIds.Of("Home/Rounds")));
        // Somebody at home has also been waiting to say something.
        const string favour = "NpcDialogs.Wilma.remark1";
        var asked = player.Quests.GetAllActiveQuests(sort: false, excludeHidden: true)
            .First(quest => player.Quests.GetQuestStageId(quest) == HomeStage);
        player.Arrange(game => game.DialogLogic.ScheduleDialog(asked, new() { Messages = [new() { Speaker = Cast.Wilma, Text = favour }] }));
        yield return player.Click<StageStarRatingRewardScreen>("GoHomeButton");

        // The order is the point here: the sail's line, then the scheduled remark, then the
        // beginning of the rounds. Each must be open with the camera at rest, and reading it makes
        // way for the next.
        foreach (var line in (string[])["PGB_Tailor.level4.line1", favour, "Dialogs.Home.Rounds.start1"])
        {
            yield return player.UntilOpen<DialogScreenView>();
            yield return player.Wait(1.5f);
            yield return player.Picture(line);
            Assert.False(player.Services.GameWorldReferenceService.GameCamera!.IsCurrentlyMovingToTarget());
            Assert.Equal(
                Loca.GetText(line), player.Screen<DialogScreenView>().DialogHolder.GetInChildren<DialogLineView>()!.MessageText.Text);
            yield return player.ReadDialog();
        }

        yield return player.UntilMainHud();
        Assert.DoesNotContain(
            LoadedScenes.FindAll<WeatherAttachmentSlot>(), slot => slot.SlotKey.Name == "Around the neck" && slot.Attachment != null);
    }

    private static IEnumerator SailForgotten(Player player)
    {
        var site = DesignIds.Of("BellwetherTop/Site");
        player.Arrange(game => game.Quests.CheatAddToCompletedQuests(DesignIds.Of("Home/Pie")));
        yield return player.Settle();
        // The steps are completed through the game's logic, without a click on the site or its
        // screen, before the player travels home.
        while (player.Services.ZoneInfoService.Stage.Construction.IsUnderConstruction(site))
            player.Arrange(game => game.ConstructionLogic.CompleteEnergyConstructionStep(site));
        yield return player.Travel(HomeStage);
        yield return player.Settle();

        yield return player.CompleteQuest("BellwetherTop/Fold");
        // Bea and Ferris speak before the star is paid.
        yield return player.ReadDialog();
        yield return player.ReadDialog();
        yield return player.UntilOpen<RewardScreenView>();
        yield return player.Wait(1);
        yield return player.Picture("sail-forgotten-star");
        Assert.True(player.Screen<RewardScreenView>().StarEffectGroup.IsActive);
        yield return player.Settle();
        yield return player.Settle();
        yield return player.UntilMainHud();
        yield return player.Picture("sail-forgotten");
        Assert.False(player.Services.ZoneInfoService.Stage.VisualProgressionBuildingInfo.IsUnderConstruction(PGB_Tailor));
        Assert.True(player.Quests.IsQuestStarted(DesignIds.Of("Home/Rounds")));
    }

    /// <summary>Clicks an object once for the price and once for the work.</summary>
    private static IEnumerator Work(Player player, EntityId subject)
    {
        // The half second lets the first click take effect before the second. The 4 seconds at the
        // end have to cover the work itself, because callers compare amounts as soon as this
        // returns.
        yield return player.Click(subject);
        yield return player.Wait(0.5f);
        yield return player.Click(subject);
        yield return player.Wait(4);
    }
}
