/*
 * Follows one event on the world map from its announcement to its being joined and entered. The
 * script reads the map button through Shown, first a day early and then after joining, and in
 * between opens the invitation by clicking the button. SeeRiftBesideIt uses the open map for a
 * layout check in a narrow window and must restore the size, because the script goes on clicking
 * afterwards.
 */
namespace Pallmere.Play.Tests;

public sealed class EventsOnTheMapTests
{
    [Theory]
    [InlineData(Key.MazeEvent, GameFeatureFlags.MAZE_EVENT, "Long Acre")]
    [InlineData(Key.TileEvent, GameFeatureFlags.TILE_EVENT, "Truffle Wood")]
    public void On_the_map_an_announced_event_is_locked_a_running_one_invites_and_a_joined_one_is_entered(
        Key kind, GameFeatureFlags flag, string stage)
    {
        Player.Play(Script, new() { AfterQuest = "MendWindmill", Level = 12, Events = [flag], Date = Player.DayOf(kind, day: -1) });

        IEnumerator Script(Player player)
        {
            yield return OpenMap(player);
            // The event starts 15 hours after this date, and the moments already played bring the
            // timer down to 14h 59m.
            Assert.Equal((stage, true, "14h 59m"), Shown(player));
            yield return player.Escape();
            yield return player.Skip(TimeSpan.FromDays(1));
            yield return player.UntilOpen($"{kind}StartScreenView");
            yield return player.Wait(1);
            // Its buttons would join the event.
            player.Screen<MapEventStartScreenView>().CloseView();
            yield return OpenMap(player);
            yield return player.Click(player.Part<EventStageWorldMapViewController>().Target.Button);
            yield return player.JoinMapEvent($"{kind}StartScreenView");

            yield return OpenMap(player);
            yield return player.Picture($"52-map-{kind}");
            // A day later the event is 9 hours old. Seven days less 9 hours are 6d 15h, and with
            // the time played since the timer shows 6d 14h.
            Assert.Equal((stage, false, "6d 14h"), Shown(player));
            yield return SeeRiftBesideIt(player);
            yield return player.Click(player.Part<EventStageWorldMapViewController>().Target.Button);
            yield return player.Until(() => kind == Key.TileEvent
                ? player.OpenViews.Any(view => view.StartsWith("TileEvent"))
                : player.Zone.StageLogic.GetStageType(player.CurrentStage) == ZoneStageType.MazeEventStage);
        }
    }

    /// <summary>
    /// Switches the rift's place on by hand, so the check doesn't depend on a rift being there.
    /// </summary>
    private static IEnumerator SeeRiftBesideIt(Player player)
    {
        var map = player.Screen<WorldMapScreenView>();
        map.RiftStageSpawnPoint.SceneObject.ActiveSelf = true;
        player.Robot.Resize(720, 1280);
        yield return player.Wait(0.5f);
        yield return player.Picture("map-event-and-rift");
        var rift = EdgeOf(map.RiftStageSpawnPoint.StageName.Rectangle);
        var sea = EdgeOf((Rectangle)map.ChapterScrollRect.Transform);
        Assert.True(rift < sea, $"The rift's name ends at {rift}, and the map at {sea}.");
        player.Robot.Resize(1280, 720);
        yield return player.Wait(0.5f);

        // Each rectangle has its own local coordinates, so the right edges can only be compared as
        // world points.
        static float EdgeOf(Rectangle element) => element.ToWorldPoint(new Vector3(element.Rect.Max, 0)).X;
    }

    private static IEnumerator OpenMap(Player player)
    {
        yield return player.UntilMainHud();
        yield return player.ClickHud("HudMapButton");
        yield return player.UntilOpen<WorldMapScreenView>();
        yield return player.Wait(1);
    }

    /// <summary>
    /// Single fails the test if the timer has no text or more than one.
    /// </summary>
    private static (string Name, bool IsLocked, string Time) Shown(Player player)
    {
        var button = player.Part<EventStageWorldMapViewController>();
        return (button.Target.StageName.Text, button.Target.LockedIcon.ActiveSelf, Player.TextsOf(button.TimerText).Single().Trim());
    }
}
