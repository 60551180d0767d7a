/*
 * Lets the player collect the rewards of an event that was ended by force; ExecuteOn leaves the
 * work to ForcedEventEndLogic.CollectRewards and passes no data of its own.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneCollectForcedEventEndRewardsAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.ForcedEventEndRewards;
    public readonly string FeatureSubType => "finish";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ForcedEventEndLogic.CollectRewards();
}
