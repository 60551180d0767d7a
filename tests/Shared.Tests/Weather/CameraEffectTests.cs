/*
 * Draws small scenes with the camera effects and judges them by screenshots or by the global
 * shader values they set. Robot.Play receives a host run, whose SetStage builds the camera and the
 * objects, and a Script that changes settings, lets frames pass and records what it finds.
 * Variables of the test method carry the effect from the stage to the script and the findings to
 * the assertions. Those run after Play has returned, when every step can be compared with the
 * others.
 */
using Pallmere.Shared.Weather;
using Shared.Utils;

namespace Pallmere.Shared.Tests.Weather;

public sealed class CameraEffectTests
{
    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(1, 0.7f, true)]
    [InlineData(0.2f, 0.2f, false)]
    public void Bloom_works_only_while_it_is_strong_enough_to_see_and_only_on_what_is_bright_in_two_colours(
        float green, float blue, bool glows)
    {
        var story = new List<(bool Keyword, int Light)>();
        // Filled in by SetStage, which has to run before the script touches it.
        BloomEffectComponent bloom = null!;
        Robot.Play(() => GameHost.Run("Bloom", SetStage, 256, 256), Script);
        Assert.Equal([false, true, false], story.Select(static step => step.Keyword));
        // Red is 1 in all cases, so the case with 0.2 for green and blue shows that one bright
        // channel is not enough. The margin of 10 keeps small differences from passing as a glow.
        Assert.Equal(glows, story[1].Light > story[0].Light + 10);
        Assert.Equal(story[0].Light, story[2].Light);

        void SetStage()
        {
            var camera = new SceneObject("Eye").Add(new Camera { Background = Color.Black });
            bloom = camera.SceneObject.Add(new BloomEffectComponent { GameCamera = camera });
            var box = new SceneObject("Box") { Transform = { Position = new Vector3(0, 0, 10) } }.Add(
                new MeshRenderer { Material = new Material() });
            box.Mesh = box.Own(new MeshBuilder().Box(default, Vector3.One * 3, new Color(1, green, blue)).Build());
        }

        IEnumerator Script(Robot robot)
        {
            // The first zero gives the picture to compare with, and the last one shows that
            // switching off leaves no light behind.
            foreach (var intensity in new[] { 0, 2f, 0 })
            {
                bloom.ApplySetting(
                    new BloomSettings { Intensity = intensity, Threshold = 0.3f, ThresholdSoftness = 0.2f, Color = Color.White });
                yield return robot.Frames(3);
                using var picture = Screenshot.Take();
                // The pixel is beside the box, which ends 62 pixels from the middle.
                story.Add((ShaderGlobals.IsEnabled(GlobalShaderUtils.EnableBloomKeyword), picture.GetPixel(196, 128).Red));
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
        // The terrain's colour texture is global, so the default goes back in before the map can
        // reach another test.
        WeatherEffectUtils.ApplyDefaultTerrainColorTexture();
        // The values are read while the camera draws with the effect, after that, when the effect is off, and in the last frame.
        Assert.Equal([false, true, true, true], seen.Select(texture => texture == map));

        void SetStage()
        {
            map = new Texture(1, 1);
            WeatherEffectUtils.ApplyTerrainColorTexture(map, Vector4.Zero);
            var camera = new SceneObject("Eye").Add<Camera>();
            caustics = camera.SceneObject.Add(new CausticsEffectComponent { GameCamera = camera, TextureResolution = 8 });
            caustics.ApplySetting(new CausticsSettings { Intensity = 1 });
            // This moment lies within the camera's drawing, the only time at which the replaced
            // texture can be seen.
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
    public void Water_throws_light_on_its_ground_and_foams_around_what_stands_in_it()
    {
        // Holds three readings: with neither effect, with caustics alone, and with the capture
        // alone. The later two are each compared with the first.
        var light = new List<int>();
        CausticsEffectComponent caustics = null!;
        OpaquePassCaptureComponent capture = null!;
        Robot.Play(() => GameHost.Run("Water", SetStage, 128, 128), Script);
        Assert.True(light[1] > light[0] + 20, $"The shallows are as dark with caustics as without: {light[0]}, {light[1]}");
        Assert.True(light[2] > light[0] + 20, $"No foam around the post: {light[0]}, {light[2]}");

        void SetStage()
        {
            var camera = new SceneObject("Eye") { Transform = { Position = new(0, 4, -4), Rotation = Rotation.Euler(45, 0, 0) } }
                .Add<Camera>();
            // Without a pattern the light is the same everywhere.
            caustics = camera.SceneObject.Add(new CausticsEffectComponent { GameCamera = camera, TextureResolution = 8 });
            // Starts switched off, because the foam needs the captured picture and must be missing
            // from the first two readings.
            capture = camera.SceneObject.Add(new OpaquePassCaptureComponent { GameCamera = camera, Enabled = false });
            // The ground's top lies at -0.9 + 0.5 = -0.4, which matches the water depth of 0.4
            // given to the vertices below. It is black so that added light stands out.
            Show("Ground", new MeshBuilder().Box(new(0, -0.9f, 0), new(20, 1, 20), Color.Black), new Material());
            // Reaches from -1 to 1 and so breaks the water surface at height 0, which gives the
            // foam an edge to form around.
            Show("Post", new MeshBuilder().Box(default, new(1, 2, 1), Color.Black), new Material());
            var depth = new Vector2(0.4f, 0);
            Vector3[] corners = [new(-9, 0, -9), new(-9, 0, 9), new(9, 0, 9), new(9, 0, -9)];
            // The transparent queue has the water drawn after the solid ground and post, so a
            // capture of the solid things does not contain the water itself.
            var water = new SceneObject("Water").Add(new MeshRenderer { Material = new Material("Water") { Queue = Material.TransparentQueue } });
            water.Mesh = water.Own(new Mesh(
                [.. corners.Select(at => new Vertex(at, VectorMaths.Up, Color.White.ToBytes(), depth))], [0, 1, 2, 0, 2, 3]));
            ShaderGlobals.Values.Set(GlobalShaderUtils.WaterEdgeWidthPropId, 0.12f).Set(GlobalShaderUtils.WaterFoamIntensityPropId, 10f);
        }

        IEnumerator Script(Robot robot)
        {
            foreach (var (net, sees) in new[] { (0, false), (1, false), (0, true) })
            {
                caustics.ApplySetting(new CausticsSettings { Intensity = net, UVScale = 1 });
                capture.Enabled = sees;
                yield return robot.Frames(3);
                using var picture = Screenshot.Take();
                // Takes the brightest pixel of the whole picture, so it does not matter where the
                // light or the foam appears.
                light.Add(picture.Pixels.Max(static pixel => pixel.Green));
            }
        }

        static void Show(string name, MeshBuilder mesh, Material material)
        {
            var thing = new SceneObject(name).Add(new MeshRenderer { Material = material });
            thing.Mesh = thing.Own(mesh.Build());
        }
    }

    [Fact]
    public void Edges_are_smoothed_where_a_pixel_has_one_sample()
    {
        var camera = (Camera)null!;
        var halfway = new List<int>();
        Robot.Play(() => GameHost.Run("Edge", SetStage, 128, 128), Script);
        // Without smoothing each pixel is either background or box, so none may lie in between.
        Assert.Equal(0, halfway[0]);
        Assert.True(halfway[1] > 50, $"Only {halfway[1]} pixels lie between dark and bright.");

        void SetStage()
        {
            // With more samples the renderer would blend the edges itself, and the first count
            // would not be 0.
            WorldRenderer.Samples = 1;
            camera = new SceneObject("Eye").Add(new Camera { Background = Color.Black });
            // The tilt of 8 degrees makes the edges cross the pixel rows in steps; edges along the
            // rows would leave nothing to smooth.
            var box = new SceneObject("Box") { Transform = { Position = new(0, 0, 10), Rotation = Rotation.Euler(0, 0, 8) } }.Add(
                new MeshRenderer { Material = new Material() });
            box.Mesh = box.Own(new MeshBuilder().Box(default, new(3, 3, 0), Color.White).Build());
        }

        IEnumerator Script(Robot robot)
        {
            // The first action changes nothing and gives the plain picture; the second adds the
            // effect to the same running scene.
            foreach (var effect in new Action[] { () => { }, () => camera.SceneObject.Add(new EdgeSmoothingComponent { GameCamera = camera }) })
            {
                effect();
                yield return robot.Frames(3);
                using var picture = Screenshot.Take();
                // Neither the background nor the face of the box falls into this band, so the
                // count is that of blended edge pixels.
                halfway.Add(picture.Pixels.Count(static pixel => pixel.Green is > 30 and < 150));
            }
        }
    }

    [Fact]
    public void The_capture_of_solid_things_follows_the_window_and_is_withdrawn_when_switched_off()
    {
        var widths = new List<(int? Color, int? Depth)>();
        OpaquePassCaptureComponent capture = null!;
        Robot.Play(() => GameHost.Run("Capture", SetStage, 64, 64), Script);
        // The divider of 2 applies to colour only: a window 64 wide gives 32 and 64, one of 128
        // gives 64 and 128. Switched off, the capture leaves no texture behind.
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
            // The changes build on each other, so the capture is switched off while the window
            // still has its new size.
            foreach (var change in new Action[] { () => { }, () => robot.Resize(128, 64), () => capture.Enabled = false })
            {
                change();
                // The textures follow a change only once the camera has drawn again.
                yield return robot.Frames(3);
                using var picture = Screenshot.Take();
                widths.Add((WidthOf(GlobalShaderUtils.ColorPassTexturePropId), WidthOf(GlobalShaderUtils.DepthPassTexturePropId)));
            }
        }

        // Gives null when no texture is set, which is how the test recognises a withdrawn capture.
        static int? WidthOf(ShaderProperty texture) => ShaderGlobals.Values.GetTexture(texture)?.Width;
    }

    /// <summary>
    /// 1000 lies between 512 and 1024 and goes up to 1024. No camera is needed, since the property
    /// is only set and read and nothing is drawn.
    /// </summary>
    [Fact]
    public void A_resolution_for_caustics_is_rounded_up_to_a_power_of_two() =>
        Assert.Equal(1024, new CausticsEffectComponent { GameCamera = null!, TextureResolution = 1000 }.TextureResolution);
}
