namespace Modules.ZoneSimulation.Logic;

public interface IZoneStageMilestonesInfo : IQuestSystemInfo
{
    bool HasQuests(EntityId stageId);
    IEnumerable<IStageMilestoneQuestInfo> GetAllQuests(EntityId stageId);
    IStageMilestoneQuestInfo GetQuestInfo(EntityId questId);
    ZoneStageMilestonesRewardConfig GetRewardConfig(EntityId stageId);
    bool HasRewardConfig(EntityId stageId);
    int GetConditionCurrentAmount(EntityId questId, DateTime executionTime);
    int GetCurrentPoints(EntityId stageId);
    int GetTotalPoints(EntityId stageId);
    bool IsQuestClaimed(EntityId questId);
    bool IsQuestClaimable(EntityId questId);
    bool IsMilestoneClaimable(EntityId stageId, int index);
    bool IsMilestoneClaimed(EntityId stageId, int index);
    bool IsFinalRewardClaimable(EntityId stageId);
    bool IsFinalRewardClaimed(EntityId stageId);

    /// <summary>All that the player has earned, also with quests that are done and not yet claimed.</summary>
    IReadOnlyList<ZoneIntData> GetUnclaimedRewards(EntityId stageId);

    int GetStarProgress(EntityId currentStage);
}

public interface IZoneStageMilestonesLogic : IZoneStageMilestonesInfo
{
    IZoneQuestUpdateLogic UpdateLogic { get; }
    void ClaimQuest(EntityId questId);
    void ClaimFinishedQuests(EntityId stageId);
    void ClaimMilestone(EntityId stageId, int index);
    void ClaimUnclaimedMilestones(EntityId stageId);
    void ClaimFinalRewards(EntityId stageId);

    /// <summary>For a stage that is played again.</summary>
    void ResetClaimedFinalReward(EntityId stageId);
}
