using static Pallmere.Design.NewKeys;

namespace Pallmere.Play.Tests;

public sealed class MovingTests
{
    private static readonly PlaySetup Decorator = new() { AfterQuest = "OpenWindmill" };

    [Fact]
    public void The_move_button_lets_a_thing_be_dragged_turned_and_found_there_after_a_restart() => Player.Play(MoveWithButton, Decorator);

    [Fact]
    public void A_long_press_lifts_a_thing_and_Escape_puts_it_back() => Player.Play(LongPress, Decorator);

    [Fact]
    public void A_slow_click_is_a_click_and_belongs_to_what_is_in_front() => Player.Play(SlowClicks, Decorator);

    [Fact]
    public void A_thing_is_put_away_and_a_click_on_another_puts_the_first_down() => Player.Play(PutAwayAndSwitch, Decorator);

    private static IEnumerator MoveWithButton(Player player)
    {
        var bench = player.EntitiesOf(Deco_Bench)[0];
        var before = player.LocationOf(bench);
        yield return EnterMoveMode(player, before.Place);
        yield return player.Picture("move-mode");
        yield return Select(player, bench);
        Assert.False(player.Screen<MoveModeView>().Bar.ActiveSelf);

        var goal = player.FreePlaceNear(before.Place + new Vector3(3, 0, 0), Deco_Bench);
        yield return player.Drag(player.PlaceOf(before.Place), player.PlaceOf(goal), frames: 30);
        yield return player.Click<ConfirmPanelView>("RotateButton");
        yield return player.Picture("moving");
        Assert.Equal(before, player.LocationOf(bench));
        yield return player.Click<ConfirmPanelView>("TickButton");
        yield return player.UntilClosed<MoveModeView>();

        var after = player.LocationOf(bench);
        Assert.InRange(Vector3.Distance(goal, after.Place), 0, 1);
        Assert.Equal(before.Step + 1, after.Step);
        Assert.Equal(after.Place, player.ObjectOf(bench).Transform.Position);
        yield return player.Restart();
        Assert.Equal(after, player.LocationOf(bench));
        Assert.Equal(after.Place, player.ObjectOf(bench).Transform.Position);
    }

    private static IEnumerator LongPress(Player player)
    {
        var bench = player.EntitiesOf(Deco_Bench)[0];
        var before = player.LocationOf(bench);
        var subject = player.ObjectOf(bench);
        yield return player.LookAt(before.Place);
        var pixel = player.PlaceOf(before.Place + new Vector3(0, 0.3f, 0));
        player.Robot.Move(pixel.X, pixel.Y);
        player.Robot.Press(pixel.X, pixel.Y);
        yield return player.UntilOpen<ConfirmPanelView>();
        yield return player.Wait(1);
        Assert.Equal(before.Place, subject.Transform.Position);
        Assert.Equal(1, subject.ViewParent.Transform.LocalPosition.Y);

        // The same press moves the object, and at the edge of the window the camera follows.
        var camera = player.Services.GameWorldReferenceService.GameCamera!;
        player.Robot.Move(pixel.X + 150, pixel.Y);
        yield return player.Wait(0.5f);
        Assert.NotEqual(before.Place, subject.Transform.Position);
        Assert.InRange(Vector3.Distance(before.Place, camera.BuildModeCursor), 0, 0.1f);
        player.Robot.Move(Window.Size.X - 2, pixel.Y);
        yield return player.Wait(0.5f);
        Assert.InRange(Vector3.Distance(before.Place, camera.BuildModeCursor), 3, 30);

        player.Robot.Hit(KeyCode.Escape);
        yield return player.UntilClosed<MoveModeView>();
        player.Robot.Release(pixel.X, pixel.Y);
        yield return player.Wait(1);
        Assert.Equal(before, player.LocationOf(bench));
        Assert.Equal(before.Place, subject.Transform.Position);
        Assert.Equal(0, subject.ViewParent.Transform.LocalPosition.Y);
        Assert.False(player.IsOpen<ConfirmPanelView>() || player.IsOpen<ExitGameView>());
        Assert.InRange(camera.Camera.Transform.EulerAngles.X, 25, 35);
    }

    private static IEnumerator SlowClicks(Player player)
    {
        var barn = Design.DesignIds.Of("Home/Barn");
        yield return player.LookAt(player.LocationOf(barn).Place);
        var hidden = Enumerable.Range(0, (int)(Window.Size.X * Window.Size.Y / 16))
            .Select(static i => new Vector2(i % (int)(Window.Size.X / 4), i / (int)(Window.Size.X / 4)) * 4)
            .First(pixel => player.ShowsInFrontOfMovable(pixel, barn));
        yield return Hold(hidden, 1.5f);
        yield return player.UntilOpen<StorageScreenView>();
        yield return player.Escape();
        yield return player.UntilMainHud();

        var mill = player.EntitiesOf(Key.FeedMill)[0];
        yield return player.LookAt(player.LocationOf(mill).Place);
        yield return Hold(player.PlaceOf(player.LocationOf(mill).Place + Vector3.UnitY), 0.5f);
        yield return player.UntilOpen<ProductionScreenView>();

        IEnumerator Hold(Vector2 pixel, float seconds)
        {
            player.Robot.Move(pixel.X, pixel.Y);
            player.Robot.Press(pixel.X, pixel.Y);
            yield return player.Wait(seconds);
            Assert.False(player.IsOpen<MoveModeView>());
            player.Robot.Release(pixel.X, pixel.Y);
        }
    }

    private static IEnumerator PutAwayAndSwitch(Player player)
    {
        var bench = player.EntitiesOf(Deco_Bench)[0];
        var before = player.LocationOf(bench);
        var plot = player.EntitiesOf(Key.FarmPlot).MinBy(id => Vector3.Distance(player.LocationOf(id).Place, before.Place));
        yield return EnterMoveMode(player, before.Place);
        yield return Select(player, bench);
        yield return player.Click(player.PlaceOf(player.FreePlaceNear(before.Place + new Vector3(3, 0, 0), Deco_Bench)));
        yield return Select(player, plot);
        Assert.NotEqual(before.Cell, player.LocationOf(bench).Cell);
        Assert.False(player.Screen<ConfirmPanelView>().RemoveButton.SceneObject.ActiveSelf);

        yield return Select(player, bench);
        var subject = player.ObjectOf(bench);
        var field = GrassAround(player.LocationOf(plot).Place);
        var overField = player.PlaceOf(player.LocationOf(plot).Place - new Vector3(0, 0, 1.5f));
        yield return player.Drag(player.PlaceOf(subject.Transform.Position), overField, frames: 30);
        yield return player.Wait(0.5f);
        Assert.InRange(Vector3.Distance(subject.Transform.Position, player.LocationOf(plot).Place), 0, 1.2f);
        yield return player.Click<ConfirmPanelView>("RemoveButton");
        yield return player.Until(() => !subject.IsAlive());
        yield return player.Wait(0.5f);
        yield return player.Picture("put-away-over-a-field");
        Assert.Equal(field, GrassAround(player.LocationOf(plot).Place));
        Assert.DoesNotContain(bench, player.Entities);
        Assert.Equal(1, player.Services.ZoneInfoService.Stage.BuildMode.GetFreeAmount(Deco_Bench));
        yield return player.Click<MoveModeView>("CloseButton");
        yield return player.UntilClosed<ConfirmPanelView>();
    }

    private static List<string> GrassAround(Vector3 place)
    {
        var renderer = LoadedScenes.FindAll<MicroVegetationRenderer>().Single();
        var map = renderer.SplatMap!;
        var middle = (new Vector2(place.X, place.Z) - renderer.BoundsRect.Min) / renderer.BoundsRect.Size * new Vector2(map.Width, map.Height);
        return [.. Enumerable.Range(0, 36).Select(i => $"{map.Get((int)middle.X + i % 6 - 3, (int)middle.Y + i / 6 - 3)}")];
    }

    private static IEnumerator EnterMoveMode(Player player, Vector3 place)
    {
        yield return player.LookAt(place);
        yield return player.Click(
            LoadedScenes.FindAll<GameUiView>()
                .Single(static view => view.UiDefinition == UiViewTypes.Get("HudMoveButton"))
                .SceneObject.GetInChildren<Button>()!);
        yield return player.UntilOpen<ConfirmPanelView>();
        yield return player.Wait(0.6f);
    }

    private static IEnumerator Select(Player player, EntityId entity)
    {
        var subject = player.ObjectOf(entity);
        yield return player.LookAt(subject.Transform.Position);
        yield return player.Click(player.PlaceOf(subject.Transform.Position + new Vector3(0, 0.2f, 0)));
        yield return player.Wait(0.6f);
        Assert.Equal(1, subject.ViewParent.Transform.LocalPosition.Y);
    }
}
