namespace Pallmere.Engine.Rendering;

/// <summary>
/// Lets the far world sink as on a small planet, so that a camera that looks down still sees mountains and sky. What is near stays
/// where casts find it.
/// </summary>
public static class Horizon
{
    private static readonly ShaderProperty Property = "HorizonBend";

    /// <summary>World units from the camera over the ground.</summary>
    public static float Start { get; set; } = 60;

    /// <summary>How far the ground sinks, by the square of the distance from the start; 0 leaves the world flat.</summary>
    public static float Strength { get; set; }

    internal static void Apply(ShaderProgram program) => program.Set(Property, new Vector4(Start, Strength, 0, 0));

    /// <summary>The box and all places that it may sink to.</summary>
    internal static Bounds Bend(in Bounds bounds, Vector3 eye)
    {
        var way = Vector3.Abs(bounds.Center - eye) + bounds.Extents;
        var beyond = new Vector2(way.X, way.Z).Length() - Start;
        return Strength <= 0 || beyond <= 0
            ? bounds
            : Bounds.FromMinMax(bounds.Min - new Vector3(0, beyond * beyond * Strength, 0), bounds.Max);
    }
}
