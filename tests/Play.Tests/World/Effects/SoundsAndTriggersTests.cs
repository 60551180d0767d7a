/*
 * Collects checks on feedback around the game: the frog pond's sound, the explosion effect, the
 * pointer's shape, saving on exit and two debugging aids for fog and cells. The tests are
 * independent, and each runs its own local iterator through Player.Play. Where timing matters,
 * they sample the state over several frames or wait for it, while results expected at once are
 * asserted before the next yield.
 */
using Pallmere.Content.Stages;
using Pallmere.Engine.Sound;

namespace Pallmere.Play.Tests;

public sealed class SoundsAndTriggersTests
{
    private static readonly PlaySetup AfterTheTutorial = new() { AfterQuest = "OpenWindmill" };

    [Fact]
    public void Frogs_croak_with_pauses_until_the_farmer_leaves_or_is_removed()
    {
        Player.Play(Script, AfterTheTutorial);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            var pond = LoadedScenes.FindAll<WorldAudioSourceComponent>().Single(sound => sound.SceneObject.Name == FrogPond.Name);
            var frogs = pond.Get<AudioSource>()!;
            var home = player.FarmerPlace;
            yield return Listen(expected: false);
            yield return player.LookAt(pond.Transform.Position);
            // Candidates are a 16 by 16 grid of points one unit apart around the pond, from -7.5
            // to 7.5 on both axes; i = 17 gives the offset (-6.5, -6.5). Points where the ground
            // lies too low are dropped, and the closest one on open ground wins.
            var shore = Enumerable.Range(0, 256)
                .Select(i => pond.Transform.Position with { Y = 0 } + new Vector3(i % 16 - 7.5f, 0, i / 16 - 7.5f))
                .Where(place => HomeLand.GroundAt(new Vector2(place.X, place.Z)) > -0.02f)
                .OrderBy(place => Vector3.Distance(place, pond.Transform.Position)).First(player.IsOpenGround);

            yield return player.ClickGround(shore);
            // Playing, silent and playing again shows a pause between croaks, which the last wait
            // limits to 5 seconds.
            yield return player.Until(() => frogs.IsPlaying);
            yield return player.Until(() => !frogs.IsPlaying);
            yield return player.Until(() => frogs.IsPlaying, seconds: 5);
            yield return player.Picture("frog-pond");

            // Warp moves the farmer without a walk, so Listen starts with him already at the new
            // place.
            player.Farmer.Get<NavMeshAgent>()!.Warp(home);
            yield return Listen(expected: false);
            player.Farmer.Get<NavMeshAgent>()!.Warp(shore);
            yield return Listen(expected: true);
            player.Farmer.ActiveSelf = false;
            yield return Listen(expected: false);

            // The short wait lets the sound react to the change just made. Sampling every frame
            // for 6 seconds outlasts the pause of up to 5 seconds, so silence throughout means the
            // frogs have stopped and aren't just between two croaks.
            IEnumerator Listen(bool expected)
            {
                yield return player.Wait(0.6f);
                var isHeard = false;
                for (var start = Time.Now; Time.Now < start + 6; isHeard |= frogs.IsPlaying)
                    yield return null;
                Assert.Equal(expected, isHeard);
            }
        }
    }

    [Fact]
    public void An_explosion_shows_at_the_size_of_its_radius_and_shakes_the_camera()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var services = player.Services;
            var effects = player.Listen<VisualEffectEvent>();
            var config = new ExplosionEffectConfig
            {
                ExplosionEffect = Content.World.VisualEffects.Explosion, ExplosionEffectScale = 1.2f,
                    ScaleExplosionEffectByDynamiteRadius = true,
            };

            EffectUtils.PlayExplosionEffect(
                player.FarmerPlace, 2.5f, config, services.MessageHub, services.GameWorldReferenceService, services.AudioService);

            // The scale is the radius times the configured factor: 2.5 * 1.2 = 3. The event and
            // the camera shake are checked before any yield, so both must happen within the call,
            // while the view may take some frames to appear.
            Assert.Equal((player.FarmerPlace, 3f), (Assert.Single(effects).PositionOffset, effects[0].LocalScale));
            Assert.True(services.GameWorldReferenceService.GameCamera!.CurrentCamera!.Get<CameraShake>()!.Enabled);
            yield return player.Until(() => LoadedScenes.FindAll<VisualEffectView>().Exists(view => view.SceneObject.Name == "Explosion"));
        }
    }

    [Fact]
    public void The_pointer_is_a_hand_over_a_button_and_a_text_cursor_over_an_input_field()
    {
        Player.Play(Script, AfterTheTutorial);

        static IEnumerator Script(Player player)
        {
            yield return player.Ask(nameof(CharacterNameView));
            yield return player.Wait(0.5f);
            var card = player.Screen<CharacterNameView>().SceneObject;
            (Vector2 Place, CursorShape Shape)[] cases =
            [
                (Player.PlaceOf(card.GetInChildren<InputField>()!.SceneObject), CursorShape.Text),
                (Player.PlaceOf(card.GetAllInChildren<Button>()[^1].SceneObject), CursorShape.Hand),
                (new Vector2(3, 300), CursorShape.Arrow),
            ];
            // The pointer moves from one control straight to the next and finally to a bare spot
            // near the left edge, so a shape that isn't reset would show up as well.
            foreach (var (place, shape) in cases)
            {
                player.Robot.Move(place.X, place.Y);
                yield return player.Wait(0.1f);
                Assert.Equal(shape, Cursor.Shape);
            }
        }
    }

    [Fact]
    public void The_exit_dialog_ends_the_game_and_the_last_action_is_saved()
    {
        var pieces = 0;
        Player.Play(Script, AfterTheTutorial);

        IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            var drawer = player.PiecesOf(Pallmere.Design.Chains.Drawer[1])[0];
            yield return player.Click(drawer);
            yield return player.Click(drawer);
            yield return player.CloseBench();
            // Counted after the bench is closed, so the clicks on the drawer are included. The
            // same count after quitting shows whether that last action was saved.
            pieces = CountPieces(player);
            yield return player.Escape();
            yield return player.UntilOpen<ExitGameView>();
            yield return player.Wait(0.5f);

            yield return player.QuitBy(player.Screen<ExitGameView>().CloseAppButton);

            Assert.Equal(pieces, CountPieces(player));
        }

        static int CountPieces(Player player) =>
            player.Services.ZoneInfoService.Player.MergeTwoInfo.IterateBoardCells(Key.MergeTwoTestBoard)
                .Count(cell => cell.IsOccupied);
    }

    [Fact]
    public void The_fog_tester_covers_exactly_the_veiled_cells_and_debug_lines_last_their_time()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var info = player.Services.ZoneInfoService;
            // Fog areas of the current stage that aren't among its unveiled groups. The stage
            // needs at least one, because the first is highlighted below.
            var veiled = info.GameDesign.StageUnveilGroups
                .Where(area => area.StageId == player.CurrentStage
                    && !info.Stage.UnveilInfo.GetUnveiledGroups(area.StageId).Contains(area.Id)).ToList();

            var tester = new SceneObject().Add<GreedyFogAreaTester>();
            DebugHighlightUtils.Highlight(veiled[0].Id, info, Color.White, duration: 1);

            // A cell covers 0.25 square units, so 12 veiled cells must give 3. A gap would lower
            // the sum and an overlap would raise it. Quarters are exact in binary floats, which
            // permits comparing without a tolerance.
            Assert.Equal(veiled.Sum(area => area.Cells.Count) * 0.25f, tester.Areas.Sum(area => area.Width * area.Height));
            yield return player.Wait(0.5f);
            // Each cell is outlined with four lines, so 3 cells make 12, and outside development
            // builds none are drawn. This check falls at half of the one-second duration, the next
            // one half a second past its end.
            Assert.Equal(ApplicationHelper.IsDevelopmentBuild ? 4 * veiled[0].Cells.Count : 0, DebugLines.Shown.Count);
            yield return player.Wait(1);
            Assert.Empty(DebugLines.Shown);
        }
    }
}
