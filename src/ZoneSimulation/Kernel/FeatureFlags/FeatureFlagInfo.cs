/*
 * Carries the on or off state of feature flags by name.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct FeatureFlagsInfo
{
    public Dictionary<string, bool> ActivatedFeatureFlags;
}
