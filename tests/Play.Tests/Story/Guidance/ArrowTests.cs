/*
 * Checks where guidance arrows stand while the view moves, in scripts that Player.Play runs from a
 * given quest or an old save. Each script makes a target known, through the guidance service, a
 * highlight or the markers the save already has, then moves the camera or drags the view and
 * compares the arrow with buttons, bubbles or its own last place. Three of them first make the
 * window 720 by 1280, and then wait for the layout to follow.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Modules.ZoneSimulation.Ids.EntityIdConstants;

namespace Pallmere.Play.Tests;

/// <summary>Where arrows stand in an upright window, which has little room between the buttons.</summary>
public sealed class ArrowTests
{
    [Fact]
    public void A_lantern_between_the_buttons_has_its_whole_arrow_beside_it() =>
        Player.Play(PassButtons, new PlaySetup { AfterQuest = "Home/MendOven" });

    [Fact]
    public void What_is_behind_the_bubble_of_another_thing_has_a_picture_beside_it() =>
        Player.Play(LookBehindBubble, new PlaySetup { OldSave = "level20" });

    [Fact]
    public void An_arrow_at_the_edge_glides_when_it_makes_way() =>
        Player.Play(WatchEdge, new PlaySetup { OldSave = "chapter2-start" });

    [Fact]
    public void An_arrow_over_a_bubble_stays_there_while_the_view_moves() =>
        Player.Play(DragBubble, new PlaySetup { OldSave = "chapter2-start" });

    private static IEnumerator PassButtons(Player player)
    {
        yield return player.Travel(StageC1S3);
        yield return player.Settle();
        player.Robot.Resize(720, 1280);
        yield return player.Wait(1);
        var lantern = player.EntitiesOf(NewKeys.FenLantern)[0];
        Assert.True(player.Services.DeepLinkGuidanceService.GuideMeTo(lantern, null));
        yield return player.Until(() => player.Markers.ContainsKey(lantern));
        var foot = player.ObjectOf(lantern).Transform.Position;
        var canvas = player.Screen<GameWorldGuidancePointerView>().Canvas;
        // Faults are collected instead of asserted at once, so that one run reports every bad view
        // and the picture is still taken.
        var faults = new List<string>();
        // The lantern passes below the counters at the top, and then the buttons at the right.
        foreach (var way in (Vector3[])[.. from z in Enumerable.Range(-20, 10) select new Vector3(-10, 0, z),
                     .. from x in Enumerable.Range(-1, 5) select new Vector3(x, 0, 6)])
        {
            yield return player.LookAt(foot + way);
            yield return player.Wait(0.2f);
            // Views in which the lantern's foot or a point 2.2 units above it is outside the
            // window or under a button are passed over, because only a lantern in plain sight must
            // have its arrow.
            if (!IsFree(player.PlaceOf(foot)) || !IsFree(player.PlaceOf(foot + 2.2f * Vector3.UnitY)))
                continue;
            if (!player.Markers.ContainsKey(lantern))
                faults.Add($"no arrow at {way}");
            else if (player.Services.HudDock.Covers(player.ArrowOf(lantern) / canvas.ScaleFactor, PositionMarkerView.ArrowRadius))
                faults.Add($"a button on the arrow at {way}");
        }

        yield return player.Picture("arrow-beside-buttons");
        Assert.Empty(faults);

        bool IsFree(Vector2 pixel) => new Rect(Vector2.Zero, Window.Size).Contains(pixel) && !player.Services.HudDock.CoversPixel(pixel);
    }

    private static IEnumerator LookBehindBubble(Player player)
    {
        yield return player.Settle();
        player.Robot.Resize(720, 1280);
        var well = player.ObjectOf(player.EntitiesOf(AP_WaterWell)[0]).Transform.Position;
        // Picks the grass nearest to the well among those with a greater z, so that the well's
        // bubble lies between it and the viewer. MinBy throws if no grass qualifies.
        var (grass, place) = player.EntitiesOf(LongGrass).ConvertAll(grass => (grass, player.ObjectOf(grass).Transform.Position))
            .Where(grass => grass.Position.Z > well.Z).MinBy(grass => Vector3.Distance(grass.Position, well));
        yield return player.LookAt(place + new Vector3(-3, 0, 4));
        player.Services.UIHighlightService.ShowHighlightMarker(grass, true, true, false, default, default);
        yield return player.Wait(1);
        yield return player.Picture("arrow-behind-bubble");
        Assert.True(player.Reaches(player.TipOf(grass), grass), "The arrow points at the bubble of the well.");
    }

    private static IEnumerator WatchEdge(Player player)
    {
        // The most pixels an arrow may travel from one frame to the next. A greater distance
        // counts as a jump instead of a glide.
        const float LongestStep = 150;
        yield return player.Settle();
        player.Robot.Resize(720, 1280);
        yield return player.LookAt(player.FarmerPlace);
        yield return player.Wait(1);
        var markers = player.Screen<HudGuidancePointerView>().Markers;
        var before = new Dictionary<EntityId, Vector2>();
        for (var pull = 0; pull < 3; pull++)
        {
            var hand = Window.Size / 2 + new Vector2(0, 120);
            player.Robot.Move(hand.X, hand.Y);
            player.Robot.Press(hand.X, hand.Y);
            yield return null;
            // Each pull drags the view by 80 times 3 pixels, 240 in all, from y 760 up to 520.
            for (var frame = 0; frame < 80; frame++)
            {
                hand.Y -= 3;
                player.Robot.Move(hand.X, hand.Y);
                yield return null;
                foreach (var (subject, marker) in markers)
                {
                    var place = Player.PlaceOf(marker.SceneObject);
                    // A step needs an earlier place to compare with, and arrows outside the window
                    // may jump unseen. The place is stored in either case, so the next frame has a
                    // fresh start.
                    if (before.TryGetValue(subject, out var last) && Player.IsInWindow((Rectangle)marker.Transform))
                        Assert.InRange(Vector2.Distance(place, last), 0, LongestStep);
                    before[subject] = place;
                }
            }

            player.Robot.Release(hand.X, hand.Y);
            yield return player.Wait(0.5f);
        }

        yield return player.Picture("arrow-at-edge");
        // Without any arrow the loops would compare nothing and pass, so at least one must have
        // been met.
        Assert.NotEmpty(before);
    }

    private static IEnumerator DragBubble(Player player)
    {
        yield return player.Settle();
        var hen = player.EntitiesOf(ZoneArchetype.Animals)[0];
        player.Services.UIHighlightService.ShowHighlightMarker(hen, true, true, false, default, default);
        yield return player.LookAt(player.ObjectOf(hen).Transform.Position);
        yield return player.Until(() => player.Markers.ContainsKey(hen));
        var hand = Window.Size / 2 + new Vector2(0, 120);
        player.Robot.Press(hand.X, hand.Y);
        // Drags 10 pixels to the right per frame, 200 in all, and checks in every frame, as an
        // arrow that trails behind would catch up once the view rests.
        for (var frame = 0; frame < 20; frame++)
        {
            hand.X += 10;
            player.Robot.Move(hand.X, hand.Y);
            yield return null;
            var bubble = player.Services.GameWorldOverlayService.FindBubbleOf(hen)!.Value;
            var tip = player.Markers[hen].Transform.LocalPosition;
            // The tip belongs at the middle of the bubble's upper edge, with at most 1 unit of
            // tolerance.
            Assert.InRange(Vector2.Distance(new(tip.X, tip.Y), new(bubble.Center.X, bubble.Max.Y)), 0, 1);
        }

        player.Robot.Release(hand.X, hand.Y);
    }
}
