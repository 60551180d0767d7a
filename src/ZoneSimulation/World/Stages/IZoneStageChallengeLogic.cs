/*
 * Separates reading the progress and rewards of stage challenges from changing them. Code that
 * only displays challenges can depend on the info interface, while the claim actions go through
 * IZoneStageChallengeLogic, which inherits all of the queries.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneStageChallengeInfo
{
    bool HasChallenges();
    /// <summary>
    /// Takes no stage, unlike GetChallengesInfoForStage, which is told which one to report on.
    /// </summary>
    List<StageChallengeInfo> GetChallengesInfo();
    List<StageChallengeInfo> GetChallengesInfoForStage(EntityId stage);
    IEnumerable<Key> GetChallenges();
    int GetCollectedItemCount(Key challengeKey);
    int GetTotalItemCount(Key challengeKey);
    Key GetChallengeFromRemovedWorldObject(Key worldObjectType);
    ZoneIntData GetChallengeReward(Key challengeKey);
    ZoneIntData[] GetFinalReward();
    int GetClaimableChallengeCount(List<StageChallengeInfo> challenges);
    bool IsChallengeClaimed(Key challengeKey);
    bool IsFinalRewardClaimed();
    bool IsFinalRewardClaimed(EntityId stageId);
    bool WasFinalRewardClaimedThisSession(EntityId stageId);
    void GetTreasureCollectionProcess(
        out int collectedTreasureCount, out int totalTreasureCount, out List<EntityId> readyToCollectTreasureIds);
}

/// <summary>
/// ClaimChallengeReward takes the key of one challenge, whereas the final reward needs none.
/// </summary>
public interface IZoneStageChallengeLogic : IZoneStageChallengeInfo
{
    void ClaimChallengeReward(Key challengeKey);
    void ClaimFinalReward();
    void ForceCompleteChallenge(Key challengeKey, EntityId stageId);
}
