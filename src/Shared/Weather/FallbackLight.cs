namespace Pallmere.Shared.Weather;

/// <summary>A light that is only on while no other light shines on the same layers.</summary>
[Spare]
public sealed class FallbackLight : Component
{
    public required Light Light { get; init; }

    protected override void OnEnabled() => Light.Enabled = !LoadedScenes.FindAll<Light>()
        .Exists(other => other != Light && other.CullingMask == Light.CullingMask);
}
