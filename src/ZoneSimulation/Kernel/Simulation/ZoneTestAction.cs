/*
 * Does nothing when it runs: ExecuteOn has an empty body, yet the action still reports itself as a
 * MainFeature.Cheat action named nop_test.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneTestAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Cheat;
    public readonly string FeatureSubType => "nop_test";

    public readonly void ExecuteOn(IZoneLocator locator)
    {
    }
}
