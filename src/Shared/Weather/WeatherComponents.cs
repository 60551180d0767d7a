namespace Pallmere.Shared.Weather;

/// <summary>Marks a light that weather settings may change.</summary>
public class WeatherLightView : Component
{
    public required Light Light { get; init; }
}

/// <summary>Marks the sun of a stage.</summary>
public sealed class SunLightView : WeatherLightView;

/// <summary>Tells which part of the ground the terrain's colour map covers, beginning at the object's position.</summary>
public sealed class TerrainColorProjector : Component
{
    /// <summary>The size in world units along x and z.</summary>
    public Vector2 Size
    {
        get;
        set => field = Vector2.Max(value, Vector2.Zero);
    }
}

/// <summary>A light that is only on while no other light shines on the same layers.</summary>
[Spare]
public sealed class FallbackLight : Component
{
    public required Light Light { get; init; }

    protected override void OnEnabled() => Light.Enabled = !LoadedScenes.FindAll<Light>()
        .Exists(other => other != Light && other.CullingMask == Light.CullingMask);
}
