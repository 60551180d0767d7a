/*
 * Player action that claims one milestone of a reward track. Both ids are required: the first
 * selects the track and the second the milestone in it. Validation is left to the called logic.
 */
namespace Modules.ZoneSimulation.Actions.MilestoneReward;

public struct ZoneClaimMilestoneRewardAction : ISinglePlayerAction
{
    public required EntityId SystemId;
    public required EntityId MilestoneId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MilestoneReward;
    public readonly string FeatureSubType => "claim_milestone";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MilestoneRewardsLogic.ClaimMilestoneReward(SystemId, MilestoneId);
}
