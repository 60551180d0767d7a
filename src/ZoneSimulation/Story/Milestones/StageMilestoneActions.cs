namespace Modules.ZoneSimulation.Actions.StageMilestones;

public struct ZoneStageMilestoneClaimPointAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required EntityId QuestId;

    public readonly MainFeature FeatureMainType => MainFeature.StageMilestone;
    public readonly string FeatureSubType => "claimPoint";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.StageMilestonesLogic.ClaimQuest(QuestId);
}

public struct ZoneStageMilestoneClaimMilestoneAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required int Index;
    public required EntityId StageId;

    public readonly MainFeature FeatureMainType => MainFeature.StageMilestone;
    public readonly string FeatureSubType => "claimMilestone";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.StageMilestonesLogic.ClaimMilestone(StageId, Index);
}

public struct ZoneStageMilestonesClaimFinalRewardAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required EntityId StageId;

    public readonly MainFeature FeatureMainType => MainFeature.StageMilestone;
    public readonly string FeatureSubType => "claimFinalReward";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.StageMilestonesLogic.ClaimFinalRewards(StageId);
}
