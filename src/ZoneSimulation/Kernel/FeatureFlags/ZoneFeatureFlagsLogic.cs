namespace Modules.ZoneSimulation.Logic;

/// <summary>The client's feature switches. It may still change them, so they are not copied.</summary>
public sealed class ZoneFeatureFlagsLogic(IReadOnlyDictionary<string, bool> featureFlags) : IZoneFeatureFlagsLogic
{
    public bool IsEnabled(GameFeatureFlags feature) => featureFlags.GetValueOrDefault(feature.ToString());
}
