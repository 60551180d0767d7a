namespace Pallmere.Engine.Rendering;

/// <summary>Ambient light from three sides, the sun, and how far shadows reach.</summary>
public static class Lighting
{
    private static readonly ShaderProperty SunDirectionProperty = "SunDirection";
    private static readonly ShaderProperty SunColorProperty = "SunColor";
    private static readonly ShaderProperty SkyProperty = "SkyColor";
    private static readonly ShaderProperty EquatorProperty = "EquatorColor";
    private static readonly ShaderProperty GroundProperty = "GroundColor";
    private static readonly Vector3 WithoutLight = Vector3.Normalize(new Vector3(0.4f, -0.8f, 0.5f));

    public static Color SkyColor { get; set; } = new(0.38f, 0.46f, 0.57f);

    public static Color EquatorColor { get; set; } = new(0.32f, 0.36f, 0.44f);

    public static Color GroundColor { get; set; } = new(0.26f, 0.25f, 0.32f);

    /// <summary>The scene's designated sun; without one the first light counts.</summary>
    public static Light? Sun
    {
        get => field.IsAlive() ? field : Light.Active.Count > 0 ? Light.Active[0] : null;
        set;
    }

    /// <summary>From the camera, in world units.</summary>
    public static float ShadowDistance { get; set; } = 80;

    public static int ShadowMapSize { get; set; } = 2048;

    /// <summary>Frames from one drawing of the shadows to the next. Processors that draw without a graphics card take their time.</summary>
    public static int ShadowInterval
    {
        get => field > 0 ? field : Gpu.IsSoftware ? 4 : 1;
        set;
    }

    /// <summary>What shines on the layers: the sun, or else the first other light that does.</summary>
    internal static Light? On(uint layers)
    {
        if (Sun is { IsRunning: true } sun && (sun.CullingMask & layers) != 0)
            return sun;
        foreach (var light in Light.Active)
        {
            if ((light.CullingMask & layers) != 0)
                return light;
        }

        return null;
    }

    internal static void Apply(ShaderProgram program, Light? light)
    {
        program.Set(SunDirectionProperty, light?.Transform.Forward ?? WithoutLight);
        program.Set(SunColorProperty, Rgb(light?.Color ?? new Color(1.1f, 1.05f, 0.95f)));
        program.Set(SkyProperty, Rgb(SkyColor));
        program.Set(EquatorProperty, Rgb(EquatorColor));
        program.Set(GroundProperty, Rgb(GroundColor));
    }

    private static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);
}
