/*
 * Claims the reward of one quest milestone in the joined timed stage event by handing its id to
 * the event logic.
 */
namespace Modules.ZoneSimulation.Actions.TimedStageEvent;

public struct ZoneCollectTimedStageQuestMilestoneAction : ISinglePlayerAction, IEntityReference
{
    /// <summary>
    /// The id of the milestone, not of the stage, which the logic takes from its own state.
    /// </summary>
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TimedStageEvent;
    public readonly string FeatureSubType => "collectQuestMilestoneReward";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TimedStageEventLogic.CollectQuestMilestoneReward(Id);
}
