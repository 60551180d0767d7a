/*
 * Answers whether a feature is on, whatever source holds the switches.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneFeatureFlagsLogic
{
    bool IsEnabled(GameFeatureFlags feature);
}
