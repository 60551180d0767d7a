using Pallmere.Shared.Weather;
using Shared.Utils;

namespace Pallmere.Shared.Tests.Weather;

public sealed class CameraEffectTests
{
    [Fact]
    public void Bloom_works_only_while_it_is_strong_enough_to_see()
    {
        var story = new List<(bool Keyword, int Light)>();
        BloomEffectComponent bloom = null!;
        Robot.Play(() => GameHost.Run("Bloom", SetStage, 256, 256), Script);
        Assert.Equal([false, true, false], story.Select(static step => step.Keyword));
        Assert.True(story[1].Light > story[0].Light + 10, "Nothing glows beside the bright box.");
        Assert.Equal(story[0].Light, story[2].Light);

        void SetStage()
        {
            var camera = new SceneObject("Eye").Add(new Camera { Background = Color.Black });
            bloom = camera.SceneObject.Add(new BloomEffectComponent { GameCamera = camera });
            var box = new SceneObject("Box") { Transform = { Position = new Vector3(0, 0, 10) } }.Add(
                new MeshRenderer { Material = new Material() });
            box.Mesh = box.Own(new MeshBuilder().Box(default, Vector3.One * 3, Color.White).Build());
        }

        IEnumerator Script(Robot robot)
        {
            foreach (var intensity in new[] { 0, 2f, 0 })
            {
                bloom.ApplySetting(
                    new BloomSettings { Intensity = intensity, Threshold = 0.3f, ThresholdSoftness = 0.2f, Color = Color.White });
                yield return robot.Frames(3);
                using var picture = Screenshot.Take();
                // Beside the box, which ends 62 pixels from the middle.
                story.Add((ShaderGlobals.IsEnabled(GlobalShaderUtils.EnableBloomKeyword), picture.GetPixel(196, 128).Green));
            }
        }
    }

    [Fact]
    public void Caustics_cover_the_terrains_colours_for_their_own_camera_alone()
    {
        Texture map = null!;
        var seen = new List<Texture?>();
        CausticsEffectComponent caustics = null!;
        Robot.Play(() => GameHost.Run("Caustics", SetStage, 64, 64), Script);
        WeatherEffectUtils.ApplyDefaultTerrainColorTexture();
        // While the camera draws with them, after that, once they are off, and in the last frame.
        Assert.Equal([false, true, true, true], seen.Select(texture => texture == map));

        void SetStage()
        {
            map = new Texture(1, 1);
            WeatherEffectUtils.ApplyTerrainColorTexture(map, Vector4.Zero);
            var camera = new SceneObject("Eye").Add<Camera>();
            caustics = camera.SceneObject.Add(new CausticsEffectComponent { GameCamera = camera, TextureResolution = 8 });
            caustics.ApplySetting(new CausticsSettings { Intensity = 1 });
            camera.Listen(CameraMoment.AfterOpaque, _ => Look());
            var box = camera.SceneObject.Add(new MeshRenderer { Material = new Material() });
            box.Mesh = box.Own(new MeshBuilder().Box(new Vector3(0, 0, 5), Vector3.One, Color.White).Build());
        }

        IEnumerator Script(Robot robot)
        {
            Look();
            caustics.Enabled = false;
            Look();
            yield break;
        }

        void Look()
        {
            WeatherEffectUtils.GetTerrainColorTexture(out var texture, out _);
            seen.Add(texture);
        }
    }

    [Fact]
    public void The_capture_of_solid_things_follows_the_window_and_is_withdrawn_when_switched_off()
    {
        var widths = new List<(int? Color, int? Depth)>();
        OpaquePassCaptureComponent capture = null!;
        Robot.Play(() => GameHost.Run("Capture", SetStage, 64, 64), Script);
        Assert.Equal([(32, 64), (64, 128), (null, null)], widths);

        void SetStage()
        {
            var camera = new SceneObject("Eye").Add<Camera>();
            capture = camera.SceneObject.Add(new OpaquePassCaptureComponent { GameCamera = camera, ColorTextureResolutionDivider = 2 });
            var box = camera.SceneObject.Add(new MeshRenderer { Material = new Material() });
            box.Mesh = box.Own(new MeshBuilder().Box(new Vector3(0, 0, 5), Vector3.One, Color.White).Build());
        }

        IEnumerator Script(Robot robot)
        {
            foreach (var change in new Action[] { () => { }, () => robot.Resize(128, 64), () => capture.Enabled = false })
            {
                change();
                yield return robot.Frames(3);
                using var picture = Screenshot.Take();
                widths.Add((WidthOf(GlobalShaderUtils.ColorPassTexturePropId), WidthOf(GlobalShaderUtils.DepthPassTexturePropId)));
            }
        }

        static int? WidthOf(ShaderProperty texture) => ShaderGlobals.Values.GetTexture(texture)?.Width;
    }

    [Fact]
    public void A_resolution_for_caustics_is_rounded_up_to_a_power_of_two() =>
        Assert.Equal(1024, new CausticsEffectComponent { GameCamera = null!, TextureResolution = 1000 }.TextureResolution);
}
