namespace Pallmere.Engine.Rendering;

/// <summary>One sun, ambient light from three sides, and haze in the distance.</summary>
public static class Lighting
{
    public static Quaternion SunRotation { get; set; } = Rotation.Euler(50, -30, 0);

    public static Color SunColor { get; set; } = new(0.75f, 0.7f, 0.58f);

    public static Color SkyColor { get; set; } = new(0.5f, 0.56f, 0.65f);

    public static Color EquatorColor { get; set; } = new(0.42f, 0.45f, 0.5f);

    public static Color GroundColor { get; set; } = new(0.3f, 0.32f, 0.3f);

    /// <summary>Its opacity is the strength at <see cref="HazeEnd"/>.</summary>
    public static Color HazeColor { get; set; } = new(0.75f, 0.85f, 0.9f, 0.8f);

    public static float HazeStart { get; set; } = 40;

    public static float HazeEnd { get; set; } = 160;

    internal static void Apply(ShaderProgram program)
    {
        program.Set("SunDirection", SunRotation.Rotate(VectorMaths.Forward));
        program.Set("SunColor", Rgb(SunColor));
        program.Set("SkyColor", Rgb(SkyColor));
        program.Set("EquatorColor", Rgb(EquatorColor));
        program.Set("GroundColor", Rgb(GroundColor));
        program.Set("HazeColor", (Vector4)HazeColor);
        program.Set("HazeStart", HazeStart);
        program.Set("HazeEnd", HazeEnd);
    }

    private static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);
}
