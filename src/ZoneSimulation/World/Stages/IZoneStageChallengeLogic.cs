namespace Modules.ZoneSimulation.Logic;

public interface IZoneStageChallengeInfo
{
    bool HasChallenges();
    List<StageChallengeInfo> GetChallengesInfo();
    List<StageChallengeInfo> GetChallengesInfoForStage(EntityId stage);
    IEnumerable<ZoneTypeNames.Key> GetChallenges();
    int GetCollectedItemCount(ZoneTypeNames.Key challengeKey);
    int GetTotalItemCount(ZoneTypeNames.Key challengeKey);
    ZoneTypeNames.Key GetChallengeFromRemovedWorldObject(ZoneTypeNames.Key worldObjectType);
    ZoneIntData GetChallengeReward(ZoneTypeNames.Key challengeKey);
    ZoneIntData[] GetFinalReward();
    int GetClaimableChallengeCount(List<StageChallengeInfo> challenges);
    bool IsChallengeClaimed(ZoneTypeNames.Key challengeKey);
    bool IsFinalRewardClaimed();
    bool IsFinalRewardClaimed(EntityId stageId);
    bool WasFinalRewardClaimedThisSession(EntityId stageId);
    void GetTreasureCollectionProcess(
        out int collectedTreasureCount, out int totalTreasureCount, out List<EntityId> readyToCollectTreasureIds);
}

public interface IZoneStageChallengeLogic : IZoneStageChallengeInfo
{
    void ClaimChallengeReward(ZoneTypeNames.Key challengeKey);
    void ClaimFinalReward();
    void ForceCompleteChallenge(ZoneTypeNames.Key challengeKey, EntityId stageId);
}
