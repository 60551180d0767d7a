/*
 * Checks what the performance level does to the picture, when the world behind a screen stops
 * being drawn, and how a browser page limits the view. The first test measures the game at the
 * lowest look, switches to the richest and compares, then restarts to see that the level was
 * stored. The second puts occluders in front of the world and reads the pixels of the camera's
 * target, because a resting world must still leave a picture. Each occluder is destroyed before
 * the next, so that their effects don't mix.
 */
namespace Pallmere.Play.Tests;

public class QualityTests
{
    private const string StoredLevel = PerformanceTuningService.PlayerPrefsPerformanceLevelKey;

    [Fact]
    public void A_level_changes_the_look_at_once_and_is_remembered()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            Assert.Equal(Gpu.IsSoftware ? QualityLevel.Medium : QualityLevel.High, (QualityLevel)Tuning().GetPerformanceLevel());
            // This light is on an inactive object, which a search for active objects only would
            // miss. It must get the new shadow size too.
            var asleep = new SceneObject("Asleep") { ActiveSelf = false }.Add<Light>();
            Tuning().SetPerformanceLevel(5, keepGeneratedTextures: false);
            Tuning().ApplyCurrentPerformanceLevel();
            Assert.Equal(1024, asleep.ShadowMapSize);
            // The plants have to be laid out again at this level before they are counted. The wait
            // for the barn lets frames pass meanwhile.
            player.Services.GameWorldReferenceService.MicroVegetation!.Renderer.RequestUpdateOfAllPatches();
            Sprite? barn = null;
            player.Services.TextureGenerationService.GetSprite(Key.Barn, sprite => barn = sprite, null);
            yield return player.Until(() => barn != null);
            // These are measured now and kept as plain values, because the functions read the live
            // game and would give other results after the switch.
            var low = Look();
            var grass = Plants();
            var shores = Shores();
            yield return player.Picture("quality-lowest");
            Tuning().SetPerformanceLevel((int)QualityLevel.Medium, keepGeneratedTextures: false);
            // The step to Medium leaves the texture cache filled, although it doesn't ask to keep
            // it. The step to Ultra below must empty it and destroy the barn's sprite.
            Assert.NotEqual(0, LocalTextureFileCache.GetTotalSize());

            Tuning().SetPerformanceLevel((int)QualityLevel.Ultra, keepGeneratedTextures: false);
            yield return null;
            Assert.Equal(((1, 1024), (4, 4096)), (low, Look()));
            // The cast avoids a division of integers, which would turn 1900 / 1000 into 1 instead
            // of 1.9 and fail.
            Assert.InRange(Plants() / (float)grass, 1.7f, 2.3f);
            Assert.Equal(4 * shores, Shores());
            Assert.Equal((0, false), (LocalTextureFileCache.GetTotalSize(), barn.IsAlive()));
            yield return player.Picture("quality-richest");

            yield return player.Restart();
            // The 9 is the fallback for a missing entry, so reading -1 proves that something was
            // stored.
            Assert.Equal((-1, (4, 4096)), (player.Services.LocalPersistenceService.GetInt(StoredLevel, 9), Look()));

            PerformanceTuningService Tuning() => player.Services.PerformanceTuningService;
            // Patches that still wait for an update are left out, since their count may belong to
            // the previous level.
            int Plants() => player.Services.GameWorldReferenceService.MicroVegetation!.Renderer.Patches
                .Where(static patch => !patch.NeedsUpdate).Sum(static patch => patch.MeshInstanceCount);
            int Shores() => LoadedScenes.FindAll<ShallowWater>().Sum(static water => water.Get<MeshRenderer>()!.Mesh!.Indices.Length);
            (int Samples, int Shadows) Look() =>
                (player.Services.GameWorldReferenceService.GameCamera!.Camera.Target!.Samples, Lighting.Sun!.ShadowMapSize);
        }
    }

    [Fact]
    public void The_world_rests_behind_screens_that_hide_it_and_each_minute_is_reported()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var tuning = player.Services.PerformanceTuningService;
            var camera = player.Services.GameWorldReferenceService.GameCamera!.Camera;
            // Only the mode in the middle two rows depends on the level: it draws the world at
            // Ultra and rests it at Medium. The other two modes are tried at the level that would
            // give the opposite result.
            foreach (var (mode, level, isDrawn) in new[]
            {
                (GameCameraActivationMode.AlwaysDisabled, QualityLevel.Ultra, false),
                (GameCameraActivationMode.ByPerformanceLevel, QualityLevel.Ultra, true),
                (GameCameraActivationMode.ByPerformanceLevel, QualityLevel.Medium, false),
                (GameCameraActivationMode.AlwaysEnabled, QualityLevel.Medium, true),
            })
            {
                var screen = new SceneObject("Screen").Add(new GameCameraOccluder { EnableGameCamera = mode });
                tuning.SetPerformanceLevel((int)level, keepGeneratedTextures: true);
                Assert.Equal(isDrawn, camera.Enabled);
                // The pixels are only read if the world rests.
                Assert.True(isDrawn || HasPicture(), $"The world that rests at the level {level} left no picture.");
                screen.SceneObject.DestroyNow();
                Assert.True(camera.Enabled);
            }

            var cover = new SceneObject("Screen").Add(new GameCameraOccluder { EnableGameCamera = GameCameraActivationMode.AlwaysDisabled });
            // The resize happens while the world is covered. The target gets a new size, and it
            // must be filled although the camera is resting.
            player.Robot.Resize(900, 600);
            yield return player.Until(() => camera.Target!.Height == 600);
            Assert.True(HasPicture(), "The resting world left no picture.");
            cover.SceneObject.DestroyNow();

            var minutes = new List<FpsStatisticSampledEvent>();
            player.Services.MessageHub.Subscribe<FpsStatisticSampledEvent>(minutes.Add);
            // The first report comes after a minute of play, so the limit is just above that.
            yield return player.Until(() => minutes.Count == 1, seconds: 61);
            Assert.Equal((0, 30), (minutes[0].LowFpsMode, minutes[0].AverageFps));
            Assert.InRange(minutes[0].PerformanceLevel.Sum(), 55, 60);

            bool HasPicture()
            {
                var pixels = new byte[camera.Target!.Width * camera.Target.Height * 4];
                camera.Target.Read(pixels);
                // Each pixel has four bytes, and the fourth (index 3, 7 and so on) is skipped.
                // Otherwise a black picture with a filled fourth byte would count as a picture.
                return pixels.Where(static (_, i) => i % 4 < 3).Any(static part => part > 0);
            }
        }
    }

    [Fact]
    public void In_a_browser_the_page_limits_the_picture_until_the_game_fills_the_window()
    {
        Player.Play(Script, new PlaySetup { Platform = PlatformKind.Browser });

        static IEnumerator Script(Player player)
        {
            var tuning = player.Services.PerformanceTuningService;
            Assert.Equal(((1920, 1280), (100, 90)), tuning.BrowserView);
            tuning.ToggleWebGlMaximized();
            // Once maximized, the limit in the first part is gone, and the second part grows from
            // 90 to 100 in height.
            Assert.Equal((null, (100, 100)), tuning.BrowserView);
            yield break;
        }
    }
}
