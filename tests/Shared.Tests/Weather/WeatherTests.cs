/*
 * Checks how weather settings, a fallback light and the terrain colour map end up in the sun light
 * and in the shader globals. Each weather test calls WeatherEffectUtils and then reads the result
 * back from _sun or, through Value, from ShaderGlobals. Two settings with clearly different
 * numbers, _clear and _storm, serve as the ends of a blend, so that every expected value in
 * between can be worked out by hand. ShaderGlobals is static and outlives a test, which is why
 * Dispose has to empty it.
 */
using Pallmere.Engine.Terrain;
using Pallmere.Shared.Weather;
using Shared.Utils;

namespace Pallmere.Shared.Tests.Weather;

public sealed class WeatherTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so every test starts with a fresh sun that no
    /// earlier setting has touched.
    /// </summary>
    private readonly Light _sun = new SceneObject("Sun").Add<Light>();

    /// <summary>
    /// Leaves the depth colour range unset, so the blend test can tell the values that come with
    /// this setting from the -3 and -7 of _storm.
    /// </summary>
    private readonly WeatherSetting _clear = new()
    {
        SunColor = new Color(1, 1, 1), FogColor = new Color(1, 0, 0, 0), ShadowStrength = 0.2f, SunRotation = Vector3.Zero, WaterEdgeWidth = 1,
        RimLightColor = new Color(1, 0, 0),
    };

    private readonly WeatherSetting _storm = new()
    {
        SunColor = new Color(0.5f, 0.5f, 0.5f), FogColor = new Color(0, 0, 1), ShadowStrength = 0.6f, SunRotation = new Vector3(0, 90, 0),
        WaterEdgeWidth = 3, SunBrightnessOverTime = KeyCurve.Linear((0, 0.5f)), WindStrengthOverTime = KeyCurve.Linear((0, 4)),
        DepthColorStart = -3, DepthColorEnd = -7, RimLightColor = new Color(0, 1, 0),
    };

    public void Dispose()
    {
        _sun.SceneObject.DestroyNow();
        ShaderGlobals.Values.Clear();
    }

    [Fact]
    public void A_setting_reaches_the_sun_and_all_shaders()
    {
        WeatherEffectUtils.ApplyWeatherSetting(_storm, new WeatherParams { SunLight = _sun });
        // The sun colour is multiplied by the brightness curve, alpha included: 0.5 * 0.5 = 0.25
        // for the channels and 1 * 0.5 = 0.5 for alpha.
        Assert.Equal(new Color(0.25f, 0.25f, 0.25f, 0.5f), _sun.Color);
        Assert.Equal((0.6f, 90), (_sun.ShadowStrength, MathF.Round(_sun.Transform.EulerAngles.Y)));
        Assert.False(Layers.Contains(_sun.CullingMask, Layers.UI));
        Assert.Equal(4, Value(GlobalShaderUtils.WindStrengthPropId).X);
        Assert.Equal(new Vector4(0, 0, 1, 1), Value(GlobalShaderUtils.FogColorPropId));
        Assert.Equal(new Vector4(-3, -7, 0, 0), Value(GlobalShaderUtils.DepthColorRangePropId));
    }

    /// <summary>
    /// Halfway, the edge width is 1 + (3 - 1) * 0.5 = 2 and the turn is 45 degrees. The last row
    /// shows that an alpha above 1 is held at 1 and doesn't overshoot _storm.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0.2f, 0)]
    [InlineData(0.5f, 2, 0.4f, 45)]
    [InlineData(1, 3, 0.6f, 90)]
    [InlineData(1.2f, 3, 0.6f, 90)]
    public void A_blend_lies_between_its_settings(float alpha, float edge, float shadows, float turn)
    {
        // The complete setting has to come first: it writes the rim light and the depth range that
        // the blend is then expected to leave alone.
        WeatherEffectUtils.ApplyWeatherSetting(_clear, new WeatherParams { SunLight = _sun });
        WeatherEffectUtils.ApplyBlendedWeatherSettings(_clear, _storm, alpha, new WeatherParams { SunLight = _sun });
        Assert.Equal(edge, Value(GlobalShaderUtils.WaterEdgeWidthPropId).X, 1e-4f);
        Assert.Equal(shadows, _sun.ShadowStrength, 1e-4f);
        Assert.Equal(turn, _sun.Transform.EulerAngles.Y, 0.1f);
        // The light at edges only changes with a complete setting, and the colour of deep places only together with the land.
        Assert.Equal((Vector4)_clear.RimLightColor, Value(GlobalShaderUtils.RimLightColorPropId));
        Assert.Equal(new Vector4(-10, -20, 0, 0), Value(GlobalShaderUtils.DepthColorRangePropId));
    }

    [Fact]
    public void Blending_into_bloom_changes_its_strength_alone()
    {
        var glowing = new BloomSettings { Intensity = 1, Threshold = 0.8f, Color = new Color(1, 0, 0) };
        var half = BloomSettings.Blend(BloomSettings.Default, glowing, 0.5f);
        // The default has no strength, so the intensity is 0.5 * 1, while threshold and colour
        // come whole from the glowing side. Mixing them too would make the bloom change its look
        // while it fades in.
        Assert.Equal((0.5f, 0.8f, new Color(1, 0, 0)), (half.Intensity, half.Threshold, half.Color));
        var out1 = CausticsSettings.Blend(new CausticsSettings { Intensity = 2, UVScale = 5, Speed = 3 }, CausticsSettings.Default, 0.75f);
        // The same rule holds when fading out: 2 * (1 - 0.75) = 0.5, with scale and speed kept
        // from the side that is visible.
        Assert.Equal((0.5f, 5f, 3f), (out1.Intensity, out1.UVScale, out1.Speed));
    }

    [Fact]
    public void A_fallback_light_gives_way_to_one_that_covers_the_same_layers()
    {
        var fallback = new SceneObject("Fallback");
        var light = fallback.Add(new Light { CullingMask = 6 });
        var watcher = fallback.Add(new FallbackLight { Light = light });
        Assert.True(light.Enabled);
        _sun.CullingMask = 6;
        // The new mask of the sun is looked at when the watcher is enabled, so it is switched off
        // and on after the mask has changed.
        watcher.Enabled = false;
        watcher.Enabled = true;
        Assert.False(light.Enabled);
        fallback.DestroyNow();
    }

    [Fact]
    public void A_colour_map_covers_its_projector_or_else_all_the_land_as_long_as_either_stands()
    {
        var data = new TerrainData(new Vector3(40, 10, 20), 2, 2, [new TerrainLayer { Name = "Grass", Color = Color.White, Shade = Color.White }]);
        var land = new SceneObject("Land");
        var frame = new SceneObject("Frame");
        land.Transform.Position = new Vector3(3, 1, 5);
        frame.Transform.Position = new Vector3(-5, 1, -6);
        var view = new Land(
            land.Add(new TerrainSurface { Painter = new GroundPainter(data, 4) }),
            frame.Add(new TerrainColorProjector { Size = new Vector2(10, 4) }));

        var covered = new List<Vector4>();
        // Each round measures first and destroys afterwards. The first sees both objects, the
        // second only the land, and the third neither; its null entry just adds that last
        // measurement.
        foreach (var part in new[] { frame, land, null })
        {
            WeatherEffectUtils.ApplyTerrainColorTexture(view);
            covered.Add(Value(GlobalShaderUtils.TerrainCoordsPropId));
            part?.DestroyNow();
        }

        // X and Y hold the corner on the ground, Z and W one divided by the size: 1 / 10 and 1 / 4
        // for the projector, 1 / 40 and 1 / 20 for the land.
        Assert.Equal([new Vector4(-5, -6, 0.1f, 0.25f), new Vector4(3, 5, 1 / 40f, 1 / 20f), Vector4.Zero], covered);
    }

    [Fact]
    public void Only_a_colour_map_that_says_something_is_looked_up_also_when_it_was_put_aside_for_a_while()
    {
        var isLookedUp = new List<bool>();
        Robot.Play(() => GameHost.Run("Map", static () => { }, 64, 64), Script);
        Assert.Equal([true, false, true], isLookedUp);

        IEnumerator Script(Robot robot)
        {
            using var map = new Texture(1, 1);
            foreach (var texture in new[] { map, null, map })
            {
                WeatherEffectUtils.ApplyTerrainColorTexture(texture, default);
                WeatherEffectUtils.GetTerrainColorTexture(out var saved, out var coords);
                // Reading the map back and applying it again must keep the keyword as it was, so a
                // saved null may not switch the lookup on.
                WeatherEffectUtils.ApplyTerrainColorTexture(saved, coords);
                isLookedUp.Add(ShaderGlobals.IsEnabled("TERRAIN_COLOR"));
            }

            // Puts the default back before the using statement disposes the map, so no global
            // state refers to it afterwards.
            WeatherEffectUtils.ApplyDefaultTerrainColorTexture();
            yield break;
        }
    }

    private static Vector4 Value(ShaderProperty property) => ShaderGlobals.Values.Get(property);

    /// <summary>
    /// Keeps handing out the same components after their objects are destroyed, so the code under
    /// test has to notice the destruction itself.
    /// </summary>
    private sealed class Land(TerrainSurface terrain, TerrainColorProjector projector) : ITerrainView
    {
        public TerrainSurface GetTerrain() => terrain;

        public TerrainColorProjector GetColorProjector() => projector;
    }
}
