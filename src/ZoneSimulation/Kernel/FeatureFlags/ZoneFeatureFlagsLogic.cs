namespace Modules.ZoneSimulation.Logic;

/// <summary>The client's feature switches. They aren't copied, because the client may still change them.</summary>
public sealed class ZoneFeatureFlagsLogic(IReadOnlyDictionary<string, bool> featureFlags) : IZoneFeatureFlagsLogic
{
    public bool IsEnabled(GameFeatureFlags feature) => featureFlags.GetValueOrDefault(feature.ToString());
}
