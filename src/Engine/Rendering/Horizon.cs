namespace Pallmere.Engine.Rendering;

/// <summary>
/// Lets distant ground sink as on a small planet, so that a camera that looks down still sees mountains and sky. Near objects stay where
/// casts find them.
/// </summary>
public static class Horizon
{
    private static readonly ShaderProperty Property = "HorizonBend";

    /// <summary>The distance from the camera, in world units, at which the ground begins to sink.</summary>
    public static float Start { get; set; } = 60;

    /// <summary>How far the ground sinks for the square of the distance beyond the start; 0 leaves the world flat.</summary>
    public static float Strength { get; set; }

    internal static void Apply(ShaderProgram program) => program.Set(Property, new Vector4(Start, Strength, 0, 0));

    /// <summary>The box, extended to every place where it may sink to.</summary>
    internal static Bounds Bend(in Bounds bounds, Vector3 eye)
    {
        var way = Vector3.Abs(bounds.Center - eye) + bounds.Extents;
        var beyond = new Vector2(way.X, way.Z).Length() - Start;
        return Strength <= 0 || beyond <= 0
            ? bounds
            : Bounds.FromMinMax(bounds.Min - new Vector3(0, beyond * beyond * Strength, 0), bounds.Max);
    }
}
