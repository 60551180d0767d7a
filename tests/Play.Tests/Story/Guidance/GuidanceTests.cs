/*
 * Plays scripted sessions to check where guidance shows up in the window and in which screen it
 * ends. A target has either a marker in the world, found in player.Markers, or a direction marker
 * at the edge, found in HudGuidancePointerView.Markers, and several tests move the camera to make
 * it change from one to the other. Requests go through DeepLinkGuidanceService or a quest's own
 * button, while tests of the arrow alone call UIHighlightService directly. Both sets of markers
 * follow the camera with a delay, so a script has to wait after LookAt before it reads them.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Modules.ZoneSimulation.Ids.EntityIdConstants;

namespace Pallmere.Play.Tests;

public sealed class GuidanceTests
{
    private static readonly EntityId FirstObstacle = DesignIds.Of("HazelGap/FirstObstacle");

    [Fact]
    public void A_building_that_is_not_owned_is_shown_in_the_build_menu() =>
        Player.Play(ToBuildMenu, new PlaySetup { AfterQuest = "Bushes" });

    [Fact]
    public void Guidance_survives_a_journey_and_leads_through_the_fog() =>
        Player.Play(Journey, new PlaySetup { AfterQuest = "MendWindmill" });

    [Fact]
    public void What_waits_in_a_list_is_shown_there() => Player.Play(ToLists, new PlaySetup { AfterQuest = "MendWindmill", Level = 14 });

    [Fact]
    public void What_leads_nowhere_says_so_and_opens_nothing() => Player.Play(Nowhere);

    [Fact]
    public void A_refused_request_leaves_the_arrows_where_they_were() =>
        Player.Play(Refused, new PlaySetup { AfterQuest = "Chalkstep/Garden" });

    [Fact]
    public void The_arrow_leaves_the_order_board_during_farming_and_when_its_quest_is_done() =>
        Player.Play(LastOrder, new PlaySetup { AfterQuest = "Hens" });

    [Fact]
    public void An_arrow_that_the_hud_would_hide_points_there_from_beside_it() =>
        Player.Play(PassBehindHud, new PlaySetup { AfterQuest = "MendWindmill", Level = 11 });

    /// <summary>
    /// The scripts make no request here: the arrow comes from the game's own choice of what is next
    /// after the given quest.
    /// </summary>
    [Theory]
    [InlineData("Sawmill", "OpenWindmill", 3)]
    [InlineData("Windmill", "MendWindmill", 5)]
    public void What_comes_next_has_its_sign_in_sight_or_an_arrow_that_leads_there(string place, string afterQuest, int level)
    {
        Player.Play(Script, new PlaySetup { AfterQuest = afterQuest, Level = level });

        IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            var subject = DesignIds.Of($"Home/{place}");
            // This is the view's live collection, so looking into it after a camera move gives the
            // present state.
            var directions = player.Screen<HudGuidancePointerView>().Markers;
            yield return player.Until(() => player.Services.UIHighlightService.IsHighlighted(subject));
            var changes = 0;
            // The view starts on the subject, hence wasSeen is true, and moves away by 0.2 and 0.4
            // units a step. At the last step, 89, it is 17.8 and 35.6 units off.
            for (var (way, wasSeen) = (0, true); way < 90; way++)
            {
                yield return player.LookAt(player.ObjectOf(subject).Transform.Position - new Vector3(0.2f, 0, 0.4f) * way);
                yield return player.Wait(0.1f);
                var isSeen = !directions.ContainsKey(subject);
                if (isSeen)
                {
                    // What is in sight may carry a bubble in place of an arrow, so the check takes
                    // whichever sign there is.
                    var sign = player.Markers.ContainsKey(subject) ? player.ArrowOf(subject) : MiddleOfBubble(player, subject);
                    Assert.InRange(sign.Y, 0, Window.Size.Y);
                    // A hit on something inside a HudSlot would mean that a part of the HUD covers
                    // the sign.
                    Assert.Null(HitTest.Find(sign)?.GetInParents<HudSlot>());
                }
                else if (directions[subject].SceneObject.ActiveSelf)
                {
                    // The arrow's offset from its picture gives the direction in which it points.
                    var picture = Player.PlaceOf(directions[subject].SceneObject);
                    var goal = player.PlaceOf(player.ObjectOf(subject).Transform.Position);
                    var arrow = Player.PlaceOf(directions[subject].PointerImage.SceneObject.Children[0]) - picture;
                    // A positive dot product means that the two directions are less than 90
                    // degrees apart. With the goal at (300, 0) from the picture, an arrow at (20,
                    // 5) gives 6000 and passes, while one at (-20, 5) gives -6000 and fails.
                    Assert.True(Vector2.Dot(goal - picture, arrow) > 0, $"The arrow at {picture} points away from {goal}.");
                }

                changes += isSeen == wasSeen ? 0 : 1;
                wasSeen = isSeen;
            }

            yield return player.Picture($"guidance-to-{place}");
            // Without a change the loop would have tested just one of the two signs.
            Assert.True(changes > 0);
        }

        static Vector2 MiddleOfBubble(Player player, EntityId subject)
        {
            var canvas = player.Screen<HudGuidancePointerView>().Canvas;
            var bubble = player.Services.GameWorldOverlayService.FindBubbleOf(subject)!.Value;
            // The bubble's centre is measured from the middle of the canvas. Half the size moves
            // it to the corner, and the scale turns canvas units into pixels: on a 1000 x 500
            // canvas at scale 2, a centre of (100, 50) becomes (1200, 600).
            return (bubble.Center + canvas.Rectangle.Size / 2) * canvas.ScaleFactor;
        }
    }

    [Fact]
    public void The_arrow_at_the_edge_keeps_off_the_buttons_wherever_it_points() =>
        Player.Play(LookAway, new PlaySetup { AfterQuest = "OpenWindmill", Level = 14 });

    [Fact]
    public void A_click_on_fog_that_opens_by_level_names_the_level() =>
        Player.Play(AskForLevel, new PlaySetup { AfterQuest = "Sow" });

    [Fact]
    public void A_plot_behind_a_roof_is_looked_at_from_above_until_the_player_drags_the_view() =>
        Player.Play(LookOverRoof, new PlaySetup { AfterQuest = "OpenWindmill", Level = 5 });

    [Theory, InlineData(-1), InlineData(1)]
    public void What_a_side_of_the_window_cuts_has_its_arrow_and_its_price_in_the_window(int side)
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "OpenWindmill", Level = 5 });

        IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            // The side decides where the bush ends up: for 1 the view moves to the left of it, so
            // that the right edge of the window cuts it, and for -1 the other way round.
            var right = player.Services.GameWorldReferenceService.GameCamera!.Camera.Transform.Right;
            var window = new Rect(Vector2.Zero, Window.Size);
            EntityId? cut = null;
            foreach (var bush in player.EntitiesOf(ZoneArchetype.Collectable))
            {
                var foot = player.ObjectOf(bush).Transform.Position;
                // The view slides in quarter units until a bush is cut by the edge. The loop then
                // ends at once and leaves the camera in that position, which the rest of the
                // script relies on.
                for (var way = 10f; way < 30 && cut == null; way += 0.25f)
                {
                    yield return player.LookAt(foot - right * (way * side));
                    // A bush is cut when its foot lies outside the window but some part of it can
                    // still be clicked.
                    if (!window.Contains(player.PlaceOf(foot)) && player.CanClick(bush))
                        cut = bush;
                }

                if (cut != null)
                    break;
            }

            // The marker is set directly, so the test doesn't depend on what a search would
            // choose. If no bush was cut, the access to Value fails here.
            player.Services.UIHighlightService.ShowHighlightMarker(cut!.Value, true, true, false, default, default);
            yield return player.Wait(0.5f);
            yield return player.Picture($"guidance-cut-{side}");
            // A foot outside the window counts as out of sight, so the arrow has to be at the edge
            // although part of the bush can be seen.
            Assert.False(player.Markers.ContainsKey(cut.Value));
            var sign = player.Screen<HudGuidancePointerView>().Markers[cut.Value];
            Assert.True(window.Contains(Player.PlaceOf(sign.SceneObject)));

            // The click on the visible part brings up the energy price, which must be moved into
            // the window even though the bush stands partly outside.
            yield return player.Click(cut.Value);
            yield return player.Wait(0.5f);
            yield return player.Picture($"guidance-cut-price-{side}");
            var price = (BubbleCostOverlayItemView?)player.BubbleOf(cut.Value, GameWorldOverlayService.GameWorldOverlayType.EnergyCost);
            Assert.True(price != null && window.Contains(Player.PlaceOf(price.AmountText.SceneObject)), "The price isn't in the window.");
        }
    }

    private static IEnumerator LookOverRoof(Player player)
    {
        yield return player.UntilMainHud();
        player.Give(SoftCurrency, 1000);
        // The plots that are there already are noted, so that the new one can be told apart from
        // them after the restart.
        var plots = player.EntitiesOf(FarmPlot);
        // One number runs over a grid of 90 x 80 cells, row by row: cell 185 is X 5 and Y 2. The
        // first cell with room for both buildings is taken, with the plot 6 and 8 cells further
        // on, where the bakery hides it from the usual view.
        var (x, y) = (from cell in Enumerable.Range(0, 90 * 80)
                      let at = (X: cell % 90, Y: cell / 90)
                      where HasRoom(Bakery, at.X, at.Y) && HasRoom(FarmPlot, at.X + 6, at.Y + 8)
                      select at).First();
        player.Publish(new ZoneCreateBuildingAction { ZoneType = Bakery, StageId = HomeStage, X = x, Y = y });
        player.Publish(new ZoneCreateBuildingAction { ZoneType = FarmPlot, StageId = HomeStage, X = x + 6, Y = y + 8 });
        // The game is started again so that the scene is built from a state that holds both
        // buildings.
        yield return player.Restart();
        yield return player.UntilMainHud();
        var plot = player.EntitiesOf(FarmPlot).Except(plots).Single();
        // The test needs a plot that can't be seen from the usual angle. If it could, a steeper
        // view would prove nothing.
        Assert.False(player.CanFind(plot));

        Assert.True(player.Services.DeepLinkGuidanceService.GuideMeTo(plot, null));
        yield return player.Wait(1.2f);
        yield return player.Picture("guidance-roof");
        // A HiddenPositionMarkerView would mean that the plot still counts as covered after the
        // camera has tilted.
        Assert.IsNotType<HiddenPositionMarkerView>(player.Markers[plot]);
        Assert.True(player.Reaches(player.TipOf(plot), plot));
        var eye = player.Services.GameWorldReferenceService.GameCamera!.Camera.Transform;
        // The camera has to look down steeply now. After the drag below, its pitch must be back
        // between 20 and 40 degrees.
        Assert.InRange(eye.EulerAngles.X, 60, 64);
        yield return player.Drag(Window.Size / 2, Window.Size / 2 + new Vector2(150, 0));
        yield return player.Wait(1);
        Assert.InRange(eye.EulerAngles.X, 20, 40);

        // Both places are checked against the ground as it is now, before either building stands.
        // The check therefore doesn't notice if the two would overlap, which the distance between
        // them has to prevent.
        bool HasRoom(Key type, int atX, int atY) =>
            player.Zone.GridLogic.IsPlacementValid(type, HomeStage, atX, atY, footprintRotation: 0);
    }

    private static IEnumerator LookAway(Player player)
    {
        yield return player.UntilMainHud();
        var pedlar = player.EntitiesOf(Key.GiftMerchant)[0];
        var directions = player.Screen<HudGuidancePointerView>().Markers;
        var place = player.ObjectOf(pedlar).Transform.Position;
        var hidden = new List<string>();
        // The pedlar must be out of sight before the highlight is asked for, so that its sign
        // starts out at the edge.
        yield return player.LookAt(place - new Vector3(30, 0, 0));
        player.Services.UIHighlightService.ShowHighlightMarker(pedlar, true, true, false, default, default);
        yield return player.Until(() => directions.ContainsKey(pedlar));
        // This has to run as soon as the marker appears, since a wait would give the picture time
        // to arrive and hide an empty plate.
        Assert.False(IsBare(directions[pedlar]), "The arrow shows an empty plate while its photograph is taken.");
        // A wide, a nearly square and a tall window put the HUD's buttons in different places, so
        // the edge is tested in all three.
        foreach (var (width, height) in new[] { (1280, 720), (960, 1080), (720, 1280) })
        {
            player.Robot.Resize(width, height);
            yield return player.Wait(1);
            for (var way = 0; way < 48; way++)
            {
                // The view circles the pedlar at 30 units in 48 steps of 7.5 degrees, which sends
                // the arrow round the whole edge.
                yield return player.LookAt(place + 30 * new Vector3(MathF.Cos(way * MathF.Tau / 48), 0, MathF.Sin(way * MathF.Tau / 48)));
                if (!directions.TryGetValue(pedlar, out var marker))
                    continue;
                // A picture is taken at steps 0, 12, 24 and 36, a quarter turn apart.
                if (way % 12 == 0)
                    yield return player.Picture($"guidance-edge-{width}-{way}");
                var arrow = marker.PointerImage.SceneObject.Children[0];
                // Covered arrows are collected and not asserted at once, so that a failure lists
                // the window sizes and steps concerned.
                if (HitTest.Find(Player.PlaceOf(arrow))?.GetInParents<HudSlot>() != null)
                    hidden.Add($"{width} x {height}, {way}");
            }
        }

        Assert.Empty(hidden);

        // A plate without a sprite is allowed while its CanvasGroup has an alpha of 0. The pattern
        // also matches null, so a plate with no group at all counts as bare.
        static bool IsBare(DirectionMarkerView marker) => marker.Button.SceneObject.GetInChildren<ZoneTypeImage>()!.Sprite == null
            && marker.Button.Get<CanvasGroup>() is not { Alpha: 0 };
    }

    private static IEnumerator AskForLevel(Player player)
    {
        yield return player.UntilMainHud();
        var orchard = player.MiddleOf(FarmPlot, 90, 85);
        // Listening has to start before the click, or the notice could be missed.
        var notices = player.Listen<ShowNotificationTextEvent>();
        // The arrow to the meadow stands at a bush that is close to the orchard as well.
        Assert.True(player.Services.DeepLinkGuidanceService.GuideMeTo(FindInMeadow(), null));
        yield return player.Until(() => player.Arrows.Any());
        yield return player.Wait(1);
        // The view is moved to the orchard while the arrow to the meadow stands, so the click has
        // to be answered for the fog that was hit and not for the earlier request.
        yield return player.LookAt(orchard);
        yield return player.Click(player.FogNear(orchard));
        yield return player.Until(() => notices.Count > 0);
        yield return player.Wait(0.5f);
        yield return player.Picture("guidance-level");
        // Single also makes sure that one click gives no more than one notice.
        Assert.Equal("This land opens at level 14.", notices.Single().Text);

        // Takes the first object of the design that lies in the same fog area as cell (50, 35).
        // Asking for something under that fog makes the arrow lead to what lifts it.
        EntityId FindInMeadow()
        {
            var fog = player.Services.ZoneInfoService.Stage.UnveilInfo;
            var design = player.Services.ZoneInfoService.GameDesign;
            var meadow = fog.GetUnveilGroup(HomeStage, new Cell(50, 35));
            return design.StageObjects.First(thing => fog.GetUnveilGroupFromEntity(thing.EntityId) == meadow).EntityId;
        }
    }

    private static IEnumerator PassBehindHud(Player player)
    {
        yield return player.UntilMainHud();
        var pedlar = player.EntitiesOf(Key.GiftMerchant)[0];
        var directions = player.Screen<HudGuidancePointerView>().Markers;
        player.Services.UIHighlightService.ShowHighlightMarker(pedlar, true, true, false, default, default);
        var changes = 0;
        for (var (way, wasBeside) = (0, false); way < 400; way++)
        {
            // The steps cover a grid of 20 x 20 places around the farmer. The second offset uses
            // whole-number division, so step 45 looks 5 units along X and -2 along Z.
            yield return player.LookAt(player.FarmerPlace + new Vector3(way % 20, 0, -way / 20));
            var isBeside = directions.ContainsKey(pedlar);
            // The pedlar must have exactly one sign: a marker in the world or one beside the HUD,
            // not both and not neither.
            Assert.NotEqual(isBeside, player.Markers.ContainsKey(pedlar));
            var sign = isBeside ? Player.PlaceOf(directions[pedlar].SceneObject) : player.ArrowOf(pedlar);
            Assert.Null(HitTest.Find(sign)?.GetInParents<HudSlot>());
            changes += isBeside == wasBeside ? 0 : 1;
            wasBeside = isBeside;
        }

        // Two changes at least mean that the arrow went beside the HUD and came back.
        Assert.True(changes > 1);
    }

    private static IEnumerator ToBuildMenu(Player player)
    {
        var opened = Openings(player);
        yield return player.ShowMe("Home/FeedMill");
        // The goal of the quest has been turned into the building that it asks for, and this is
        // what the search ran with.
        Assert.Equal(FeedMill, player.Services.DeepLinkGuidanceService.LastSearch);
        yield return player.Wait(1);
        Assert.Equal("MarketScreenView", opened[^1]);
        // The way to the build menu must not leave the quest's own screens open on top of it.
        Assert.False(player.IsOpen<QuestHUDButton>() || player.IsOpen<QuestOverviewView>());
        player.Publish(new UiHudStateEvents.ReturnToMainHudScreenCommand());

        // Feed can't be bought as long as nothing produces it.
        yield return player.UntilMainHud();
        yield return player.Click(player.EntitiesOf(ChickensFeedingSlot)[0]);
        yield return player.UntilOpen<FarmingActionPanelView>();
        yield return player.Wait(0.6f);
        yield return player.TakeTool(ChickenFeed);
        // The tool is held over the slot without letting go, and that already has to open the
        // popup.
        yield return player.MoveToolTo(player.EntitiesOf(ChickensFeedingSlot)[0]);
        yield return player.UntilOpen<MissingBuildingPopUp>();
        // The tool must be put down before the button is clicked, as the pointer is still holding
        // it.
        yield return player.DropTool();
        yield return player.Wait(0.6f);
        yield return player.Picture("guidance-missing-building");
        yield return player.Click<MissingBuildingPopUp>(nameof(MissingBuildingPopUp.ShowMeButton));
        yield return player.UntilOpen<MarketScreenView>();
        // Going to the market has to end the farming mode as well, or the player would come back
        // with it still running.
        Assert.False(player.Services.CropFarmingState.Active);
    }

    private static IEnumerator ToLists(Player player)
    {
        var guidance = player.Services.DeepLinkGuidanceService;
        // The item has to be owned first. It then waits in the list of rewards, which is where the
        // request must lead.
        player.Give(LP_PlumTree, 1);
        Assert.True(guidance.GuideMeTo(LP_PlumTree, null));
        yield return player.UntilOpen<RewardOverviewScreenView>();
        yield return player.Wait(1);
        yield return player.Picture("guidance-rewards");
        yield return player.Escape();
        yield return player.UntilMainHud();
    }

    private static IEnumerator LastOrder(Player player)
    {
        var board = DesignIds.Of("Home/Orderboard");
        yield return player.Settle();
        yield return player.LookAt(player.ObjectOf(board).Transform.Position);
        yield return player.Until(() => player.Markers.ContainsKey(board));

        var farming = player.Services.CropFarmingState;
        // A plot without a valid farming mode wouldn't open the panel, so the first one that has a
        // mode is clicked.
        yield return player.Click(player.EntitiesOf(FarmPlot)
            .First(plot => farming.GetModeForEntity(plot) != CropFarmingState.CropFarmingMode.Invalid));
        yield return player.UntilOpen<FarmingActionPanelView>();
        // The board is brought back into view so that its missing marker is due to farming and not
        // to the camera.
        yield return player.LookAt(player.ObjectOf(board).Transform.Position);
        yield return player.Wait(0.5f);
        yield return player.Picture("guidance-while-farming");
        Assert.Empty(player.Markers);
        yield return player.Escape();
        yield return player.Until(() => player.Markers.ContainsKey(board));

        // One finished order is reported directly to the quest systems, which completes the goal
        // without filling an order by hand.
        player.Arrange(game => game.QuestSystems.ActionPerformed(QuestActionCompleteOrder, None, HomeStage, EntityId.Invalid, 1));
        yield return player.Until(() => !player.Markers.ContainsKey(board), seconds: 3);
    }

    private static IEnumerator Journey(Player player)
    {
        var opened = Openings(player);
        var guidance = player.Services.DeepLinkGuidanceService;
        yield return player.Travel(StageC1S1);
        yield return player.ReadDialog();
        yield return ArrowsAndFootprints(player);
        // The request below has to be made from a different stage than the one its target is on.
        yield return player.Travel(HomeStage);

        yield return player.ShowMe("HazelGap/Threshold");
        yield return player.Wait(8);
        Assert.Equal("WorldMapScreenView", opened[^1]);
        // The guidance already knows the stage of the target while the player is still at home and
        // looking at the world map.
        Assert.Equal(StageC1S1, guidance.CurrentGuidance.TargetLocations!.Single().StageId);
        yield return player.Travel(StageC1S1);
        yield return player.Wait(1);
        // No second request is made. After the journey the same guidance must find its target in
        // the stage and centre the view on it.
        Assert.Equal(GuidanceResponse.FoundInStage, guidance.CurrentGuidance.Response);
        AssertCentred(player, FirstObstacle);

        // The shortcut hands in the quest without a click.
        yield return player.Clear(FirstObstacle);
        yield return player.Until(() => player.Quests.IsQuestCompleted(DesignIds.Of("HazelGap/Threshold")));
        yield return player.ReadDialog();
        yield return ThroughTheFog(player);
    }

    private static IEnumerator ArrowsAndFootprints(Player player)
    {
        var trail = LoadedScenes.FindAll<PathMarkerView>().Single();
        // More than seven active prints make sure that the ones at index 0 and 6 are in use when
        // they are compared.
        yield return player.Until(() => trail.LeftFoots.Count(foot => foot.IsActive) > 7);
        // The later print must lie more than 3 units further along X, so the trail runs towards
        // the obstacle and doesn't just appear on the spot.
        Assert.True(trail.LeftFoots[6].Transform.Position.X > trail.LeftFoots[0].Transform.Position.X + 3);
        yield return player.Picture("guidance-footprints");

        var edge = player.Screen<HudGuidancePointerView>();
        var camera = player.Services.GameWorldReferenceService.GameCamera!;
        // At the closest zoom, 14 units to the side are enough to put the obstacle outside the
        // window.
        camera.SetCameraZoom(camera.MinDistance);
        yield return player.LookAt(player.ObjectOf(FirstObstacle).Transform.Position - camera.Camera.Transform.Right * 14);
        yield return player.Until(() => edge.Markers.ContainsKey(FirstObstacle));
        Assert.Empty(player.Markers);
        // The camera was moved to the left, so the obstacle lies to the right, and the arrow must
        // be in that half of the window.
        Assert.True(Player.PlaceOf(edge.Markers[FirstObstacle].SceneObject).X > Window.Size.X / 2);
        yield return player.Picture("guidance-edge");
        yield return player.Click(edge.Markers[FirstObstacle].Button);
        // A click on the edge arrow moves the view to its target, where the world marker takes its
        // place.
        yield return player.Until(() => edge.Markers.Count == 0 && player.Markers.ContainsKey(FirstObstacle));
    }

    private static IEnumerator ThroughTheFog(Player player)
    {
        yield return player.UntilOpen<HudExplorationQuestsView>();
        var shortcut = player.Screen<HudExplorationQuestsView>().Buttons.Single().Value.Button;
        yield return player.Click(shortcut);
        yield return player.UntilOpen<QuestInfoTooltipView>();
        yield return player.Escape();
        yield return player.UntilClosed<QuestInfoTooltipView>();

        // The tooltip has been loaded by now, so it opens in the same frame in which a quick tap begins and ends.
        var place = Player.PlaceOf(shortcut.SceneObject);
        // The robot clicks at the bare window position, so press and release follow quickly, as
        // the test needs.
        player.Robot.Click(place.X, place.Y);
        yield return player.Wait(0.5f);
        Assert.True(player.IsOpen<QuestInfoTooltipView>());
        yield return player.Picture("quest-shortcut");
        yield return player.Click<QuestInfoTooltipView>("Condition");
        yield return player.Wait(1);
        yield return player.Picture("guidance-fog");
        var inTheWay = player.Markers.Keys.Single();
        // The quest's target is still under fog, so the arrow has to stand at the grass that must
        // be cleared first.
        Assert.Contains(inTheWay, player.EntitiesOf(LongGrass));
        AssertCentred(player, inTheWay);

        // The arrow stays while the player does nothing or looks around.
        yield return player.Wait(20);
        Assert.Equal([inTheWay], player.Markers.Keys);
        yield return player.Clear(inTheWay);
        yield return player.Wait(1);
        Assert.DoesNotContain(inTheWay, player.Markers.Keys);
    }

    private static IEnumerator Nowhere(Player player)
    {
        var opened = Openings(player);
        var button = (Rectangle)player.Screen<QuestHUDButton>().Root.Transform;
        Assert.False(player.Services.DeepLinkGuidanceService.GuideMeTo(EpicSweet, button));
        yield return player.UntilOpen<InfoTooltipView>();
        // The tooltip isn't opened through an OpenUiCommand, so the list stays empty unless a real
        // screen opens.
        Assert.Empty(opened);
    }

    private static IEnumerator Refused(Player player)
    {
        player.Befriend(Cast.Wilma);
        yield return player.Travel(HomeStage);
        yield return player.UntilMainHud();
        yield return player.Until(() => player.Arrows.Count > 0);
        // The arrows are kept for comparison: neither the refused request nor the trip through the
        // quest details may change them.
        var arrows = player.Arrows;
        Assert.False(player.Services.DeepLinkGuidanceService.GuideMeTo(EpicSweet, null));
        yield return player.Wait(0.5f);
        Assert.Equal(arrows, player.Arrows);

        // For a site on another stage, the guidance leads to the missing materials.
        yield return player.ShowMe("Chalkstep/Channel");
        yield return player.Wait(1);
        yield return player.Picture("guidance-site");
        Assert.True(player.IsOpen<QuestDetailsView>());
        player.Publish(new UiHudStateEvents.ReturnToMainHudScreenCommand());
        yield return player.UntilMainHud();
        Assert.Equal(arrows, player.Arrows);
    }

    /// <summary>
    /// Records the names of views from the moment it is called, so it has to come before the action
    /// under test. The list goes on growing after it is returned, and its last entry is the latest
    /// view.
    /// </summary>
    private static List<string> Openings(Player player)
    {
        List<string> names = [];
        player.Services.MessageHub.Subscribe<UiHudStateEvents.OpenUiCommand>(command => names.Add(command.ViewType.Name), names);
        return names;
    }

    /// <summary>
    /// The entity may be off the middle by a fifth of the window's height, which is 200 pixels in a
    /// window 1000 high.
    /// </summary>
    private static void AssertCentred(Player player, EntityId entity) =>
        Assert.InRange(Vector2.Distance(player.PlaceOf(player.ObjectOf(entity).Transform.Position), Window.Size / 2), 0, Window.Size.Y / 5);
}
