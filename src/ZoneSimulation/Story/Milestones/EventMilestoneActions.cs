/*
 * Player action that claims the final reward of an event. ExecuteOn hands the event id to the
 * event milestones logic, which has to decide whether the claim is allowed, since nothing is
 * checked here.
 */
namespace Modules.ZoneSimulation.Actions.EventMilestones;

public struct ZoneEventMilestonesClaimFinalRewardAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required EntityId EventId;

    public readonly MainFeature FeatureMainType => MainFeature.EventMilestone;
    public readonly string FeatureSubType => "claimFinalReward";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.EventMilestonesLogic.ClaimFinalRewards(EventId);
}
