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

    /// <summary>Everything that the player has earned, including rewards of quests that are done but not claimed.</summary>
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

    /// <summary>Makes the final reward claimable again, for a stage that is played once more.</summary>
    void ResetClaimedFinalReward(EntityId stageId);
}
