namespace Pallmere.Engine.Rendering;

/// <summary>The ambient light from three sides, the sun, and the range of shadows.</summary>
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

    /// <summary>The sun that the scene has chosen, or else the first light.</summary>
    public static Light? Sun
    {
        get => field.IsAlive() ? field : Light.Active.Count > 0 ? Light.Active[0] : null;
        set;
    }

    /// <summary>The distance from the camera up to which there are shadows, in world units.</summary>
    public static float ShadowDistance { get; set; } = 80;

    public static int ShadowMapSize { get; set; } = 2048;

    /// <summary>
    /// The number of frames between two updates of the shadows. It is higher where the processor draws, because updates are expensive
    /// there.
    /// </summary>
    public static int ShadowInterval
    {
        get => field > 0 ? field : Gpu.IsSoftware ? 4 : 1;
        set;
    }

    /// <summary>The light for these layers: the sun if it shines on them, or else the first light that does.</summary>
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
