/*
 * Collects the rewards of the full crates at the action's own execution time, without sending the
 * boat away; the boat logic refuses while boarding still runs.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneBoatApplyRewardsAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Boat;
    public readonly string FeatureSubType => "apply_rewards";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.BoatLogic.ApplyCurrentRewards(ExecutionTime);
}
