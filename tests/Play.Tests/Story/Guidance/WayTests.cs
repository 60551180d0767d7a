/*
 * Plays scripted sessions of the game and checks where guidance to a goal or an item ends: at an
 * arrow, a marker, a shop card or a tutorial. A fact passes Player.Play an iterator and a
 * PlaySetup that fixes the starting point. The iterators run lazily, so an assert is reached only
 * after the steps yielded before it. Two scripts hand the way over the world map to FollowMap,
 * which has to be called once guidance has been asked for, as it begins by waiting for the map.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Modules.ZoneSimulation.Ids.EntityIdConstants;

namespace Pallmere.Play.Tests;

/// <summary>"Show me" leads to the deed wherever it is: on another stage, in a menu, beyond the fog or in an event.</summary>
public sealed class WayTests
{
    [Fact]
    public void What_must_be_bought_at_home_leads_over_the_map_to_its_card() =>
        Player.Play(BuyPig, new PlaySetup { AfterQuest = "BellwetherTop/Camp" });

    [Fact]
    public void Who_closes_the_map_sees_the_arrows_of_the_stage_again_and_is_led_on_after_a_later_journey() =>
        Player.Play(ChangeMind, new PlaySetup { AfterQuest = "Chalkstep/Blast" });

    [Fact]
    public void A_great_rock_has_an_arrow() => Player.Play(FindRock, new PlaySetup { AfterQuest = "Chalkstep/Blast" });

    [Fact]
    public void Wool_leads_to_the_sheep_wherever_it_was_bought() => Player.Play(FindSheep, new PlaySetup { AfterQuest = "Home/MendOven" });

    [Fact]
    public void Fog_that_lanterns_lift_leads_to_the_lanterns() =>
        Player.Play(FindWayposts, new PlaySetup { AfterQuest = "ReedlightFen/Waypost" });

    [Fact]
    public void A_goal_of_the_hunt_leads_to_the_board_and_there_to_what_explains_it() =>
        Player.Play(ClearLeaves, Event(GameFeatureFlags.TILE_EVENT, Key.TileEvent));

    [Fact]
    public void A_goal_of_the_maze_leads_over_the_map_to_the_corn() =>
        Player.Play(GatherPopcorn, Event(GameFeatureFlags.MAZE_EVENT, Key.MazeEvent));

    /// <summary>
    /// The flag and the type must belong to the same event: the flag switches it on, and the type
    /// picks the date of play.
    /// </summary>
    private static PlaySetup Event(GameFeatureFlags flag, Key type) => new()
    {
        AfterQuest = "MendWindmill", Level = 12, Events = [flag], Date = Player.DayOf(type), WaitsForGame = false,
    };

    private static IEnumerator FindSheep(Player player)
    {
        yield return player.Settle();
        Assert.True(player.Services.DeepLinkGuidanceService.GuideMeTo(Wool, null));
        yield return player.Wait(2);
        yield return player.Picture("way-to-wool");
        // Dividing by the window size gives fractions, so x = 640 in a window 1280 wide is 0.5.
        // The asserts accept the middle half on both axes, whatever the resolution.
        var sheep = player.PlaceOf(player.ObjectOf(player.EntitiesOf(Sheep)[0]).Transform.Position) / Window.Size;
        Assert.InRange(sheep.X, 0.25f, 0.75f);
        Assert.InRange(sheep.Y, 0.25f, 0.75f);
    }

    private static IEnumerator ClearLeaves(Player player)
    {
        yield return player.JoinMapEvent("TileEventStartScreenView");
        yield return player.ShowMe("TruffleHunt/Prize");
        yield return player.UntilOpen<TileEventToolbarView>();
        yield return player.UntilOpen<TileEventTutorialScreenView>();
        yield return player.Wait(1);
        // Goes on from the first step before closing, so that the last assert can tell a tutorial
        // opened at its first panel from one that kept its place.
        yield return player.Click<TileEventTutorialScreenView>("NextStep");
        yield return player.Escape();
        yield return player.Wait(1);
        yield return player.Click(LoadedScenes.FindAll<QuestShortcutButton>()
            .Single(static button => button.ActiveQuest == DesignIds.Of("TruffleHunt/Leaves")).Button);
        yield return player.Click<QuestInfoTooltipView>("Condition");
        yield return player.UntilOpen<TileEventTutorialScreenView>();
        Assert.True(player.Screen<TileEventTutorialScreenView>().Panels[0].IsActive);
    }

    private static IEnumerator GatherPopcorn(Player player)
    {
        yield return player.JoinMapEvent("MazeEventStartScreenView");
        yield return player.ShowMe("CornMaze/Popcorn");
        yield return FollowMap(player, DesignIds.Of("LongAcre"));
        yield return player.Settle();
        // One marked corn is enough. The list of corn is read anew at each poll, so plants that
        // ripen meanwhile count too.
        yield return player.Until(() => player.Markers.Keys.Any(player.EntitiesOf(NewKeys.RipeCorn).Contains));
    }

    private static IEnumerator BuyPig(Player player)
    {
        yield return player.Settle();
        yield return player.ShowMe("Home/Pigs");
        yield return FollowMap(player, HomeStage);
        yield return player.ReadDialog();
        yield return player.UntilOpen<MarketScreenView>();
        yield return player.Wait(1);
        yield return player.Picture("way-to-pig");
        var pig = player.Screen<MarketScreenView>().Items.SpawnedItems.Cast<BuildingMenuItemView>().Single(card => card.ZoneType == Pig);
        Assert.True(Player.IsHit<Button>(pig.SceneObject));

        // Who closes the map first isn't met by the shop on a later journey.
        yield return player.Escape();
        yield return player.Escape();
        yield return player.UntilMainHud();
        // Leaves home again, so that the next request has to go over the map.
        yield return player.Travel(StageC1S4);
        yield return player.Settle();
        yield return player.ShowMe("Home/Pigs");
        yield return player.UntilOpen<WorldMapScreenView>();
        yield return player.Wait(1);
        yield return player.Escape();
        yield return player.UntilMainHud();
        yield return player.TravelByMap(HomeStage);
        yield return player.Settle();
        // Absence can't be waited for, so the assert comes only after the arrival has settled.
        Assert.False(player.IsOpen<MarketScreenView>());
    }

    private static IEnumerator ChangeMind(Player player)
    {
        yield return player.Settle();
        // Without a first arrow the comparison below would hold for two empty sets and prove
        // nothing.
        yield return player.Until(() => player.Arrows.Count > 0);
        var arrows = player.Arrows;
        yield return player.ShowMe("Home/Bargain");
        yield return player.UntilOpen<WorldMapScreenView>();
        yield return player.Wait(1);
        yield return player.Escape();
        // SetEquals ignores the order, so arrows that come back in another sequence still match.
        yield return player.Until(() => arrows.SetEquals(player.Arrows), seconds: 5);

        // The request was not repeated after the map was closed, so a marker at home shows that it
        // outlived the closing.
        yield return player.TravelByMap(HomeStage);
        yield return player.Settle();
        yield return player.Until(() => player.Markers.ContainsKey(player.EntitiesOf(Key.GiftMerchant)[0]));
    }

    private static IEnumerator FindRock(Player player)
    {
        yield return player.Settle();
        yield return player.ShowMe("Chalkstep/Stubborn");
        yield return player.Until(() => player.Markers.ContainsKey(DesignIds.Of("Chalkstep/OldStubborn")));
        yield return player.Wait(1);
        yield return player.Picture("way-to-rock");
    }

    private static IEnumerator FindWayposts(Player player)
    {
        yield return player.Settle();
        // Asks the service directly, with the goal and its quest. The result must be true, or the
        // wait for a marker would have nothing to wait for.
        Assert.True(player.Services.DeepLinkGuidanceService.GuideMeToQuestCondition(
            player.GoalOf("ReedlightFen/Marks", 1), DesignIds.Of("ReedlightFen/Marks"), null));
        yield return player.Until(() => player.Markers.Count > 0);
        yield return player.Wait(1);
        yield return player.Picture("way-to-waypost");
        // Single throws unless there is exactly one marker. IsNotType compares the exact type.
        Assert.IsNotType<HiddenPositionMarkerView>(player.Markers.Values.Single());
    }

    /// <summary>Clicks the place on the map that has an arrow, and waits for the arrival.</summary>
    private static IEnumerator FollowMap(Player player, EntityId stage)
    {
        yield return player.UntilOpen<WorldMapScreenView>();
        yield return player.Wait(1);
        // Fails when no place or more than one has an arrow, so a stray second arrow is caught
        // too.
        var place = Assert.Single(player.Screen<WorldMapScreenView>().Locations, static place => place.GuidanceIndicator.ActiveSelf);
        // Checked before the click, so that a wrong arrow fails here and not as a journey that
        // never arrives.
        Assert.Equal(stage, place.StageId);
        yield return player.Click(place.Button);
        // The stage alone isn't enough: the scripts go on to look for things in the zone, which
        // must be active by then.
        yield return player.Until(() => player.CurrentStage == stage && player.IsInActiveZone);
    }
}
