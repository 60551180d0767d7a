/*
 * Counts per stage how many placed objects that match a challenge are unveiled and dealt with, and
 * pays the challenge rewards and the final reward. The info and claim methods share one path:
 * GetUnveiledPreplacedEntities picks the candidates, GetCollectedItemCountForStage counts them,
 * and GetTotalItemCountForStage gives the number needed. What is stored is the claimed challenges
 * per stage, the stages whose final reward is claimed, and the challenges forced to completion.
 * ClaimChallengeReward and ClaimFinalReward make their checks before they write, so their own
 * refusals leave the state unchanged.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Challenges to clear or collect a number of a stage's objects. Progress isn't stored, but counted in the world when it is needed.
/// </summary>
public sealed class ZoneStageChallengeLogic(
    IZoneLocator locator,
    IZoneDictionaryListWriteAccess<Key, EntityId> claimedChallengeRewards,
    IZoneSetWriteAccess<EntityId> claimedFinalRewards,
    IZoneDictionaryListWriteAccess<Key, EntityId> forceCompletedChallenges)
    : ZoneLogic(locator), IZoneStageChallengeLogic
{
    /// <summary>
    /// Starts empty with each instance and is filled by ClaimFinalReward, so it tells claims made
    /// through this instance from older ones in claimedFinalRewards.
    /// </summary>
    private readonly List<EntityId> _claimedFinalRewardsThisSession = [];

    public bool HasChallenges() => ChallengesOf(CurrentStage).Count > 0;

    public IEnumerable<Key> GetChallenges() => ChallengesOf(CurrentStage).Select(challenge => challenge.ChallengeKey);

    public List<StageChallengeInfo> GetChallengesInfo() => GetChallengesInfoForStage(CurrentStage);

    public List<StageChallengeInfo> GetChallengesInfoForStage(EntityId stage)
    {
        var challenges = ChallengesOf(stage);
        if (challenges.Count == 0)
            return [];

        // Gathered once for the whole stage, because the candidates are the same for each
        // challenge and only the item filter differs.
        var unveiled = GetUnveiledPreplacedEntities(stage);
        return challenges.Select(challenge => new StageChallengeInfo
        {
            ChallengeKey = challenge.ChallengeKey,
            CollectedItemCount = GetCollectedItemCountForStage(challenge.ChallengeKey, unveiled, stage),
            TotalItemCount = GetTotalItemCountForStage(challenge.ChallengeKey, stage),
            IsClaimed = IsChallengeClaimedForStage(challenge.ChallengeKey, stage),
        });
    }

    /// <summary>Returns the number of collected objects, which can be more than the challenge needs.</summary>
    public int GetCollectedItemCount(Key challengeKey) =>
        GetCollectedItemCountForStage(challengeKey, GetUnveiledPreplacedEntities(CurrentStage), CurrentStage);

    public int GetTotalItemCount(Key challengeKey) => GetTotalItemCountForStage(challengeKey, CurrentStage);

    /// <summary>
    /// Takes the first challenge in design order that lists the type, so a type shared by two
    /// challenges yields the earlier one. Without a match the result is the default key.
    /// </summary>
    public Key GetChallengeFromRemovedWorldObject(Key worldObjectType) =>
        GetChallenges().FirstOrDefault(challenge => ItemsOf(challenge).Contains(worldObjectType));

    public ZoneIntData GetChallengeReward(Key challengeKey) =>
        Find(challengeKey, CurrentStage)?.Reward ?? throw Refusal($"Challenge [{NameOf(challengeKey)}] doesn't exist");

    /// <summary>
    /// A stage without configured rewards gives an empty array, so callers need no null check.
    /// </summary>
    public ZoneIntData[] GetFinalReward() => Design.StageChallengeRewards.Get(CurrentStage).Rewards ?? [];

    /// <summary>
    /// Claimed challenges count as well, because ClaimFinalReward compares the result with the
    /// number of challenges. With one claimed, one claimable and one unfinished challenge, the
    /// result is 2 of 3.
    /// </summary>
    public int GetClaimableChallengeCount(List<StageChallengeInfo> challenges) =>
        challenges.Count(challenge => challenge.IsClaimable || challenge.IsClaimed);

    public bool IsChallengeClaimed(Key challengeKey) => IsChallengeClaimedForStage(challengeKey, CurrentStage);

    public bool IsFinalRewardClaimed() => IsFinalRewardClaimed(CurrentStage);

    public bool IsFinalRewardClaimed(EntityId stageId) => claimedFinalRewards.Contains(stageId);

    public bool WasFinalRewardClaimedThisSession(EntityId stageId) => _claimedFinalRewardsThisSession.Contains(stageId);

    /// <summary>Counts the stage's chests, including those in the fog.</summary>
    public void GetTreasureCollectionProcess(
        out int collectedTreasureCount, out int totalTreasureCount, out List<EntityId> readyToCollectTreasureIds)
    {
        var chests = ObjectsOf(CurrentStage)
            .Select(placed => placed.EntityId)
            .FilteredList(entity => ZoneKeyLookUp.HasArchetypeType(Design.ZoneTypes.Get(entity).ZoneType, ZoneArchetype.TreasureChest));

        // Holds the chests not collected yet, and the collected count is derived from it: with 5
        // chests of which 2 are in this list, 3 are collected.
        readyToCollectTreasureIds = chests.Where(chest => !Locator.CollectLogic.IsCollected(chest));
        totalTreasureCount = chests.Count;
        collectedTreasureCount = chests.Count - readyToCollectTreasureIds.Count;
    }

    public void ClaimChallengeReward(Key challengeKey)
    {
        var name = NameOf(challengeKey);
        var stage = CurrentStage;
        if (Find(challengeKey, stage) == null)
            throw Refusal($"Trying to claim non-existing challenge [{name}] in stage {stage}");

        // Pay adds the key and grants the reward without looking at earlier claims, so this check
        // is what prevents a second payment.
        if (IsChallengeClaimed(challengeKey))
            throw Refusal($"Already claimed Stage Challenge reward {name} for stage {stage}");

        var collected = GetCollectedItemCount(challengeKey);
        var total = GetTotalItemCount(challengeKey);
        // A challenge forced to completion passes, because its collected count is reported as
        // equal to the total.
        if (collected < total)
        {
            throw Refusal(
                $"Trying to claim reward for Stage Challenge [{name}], but requirements are not met: "
                + $"collectedCount = {collected}, totalCount = {total}");
        }

        Pay(challengeKey);
    }

    /// <summary>Claims the next reward for developers, even if its challenge isn't done.</summary>
    public void CheatClaimChallengeReward()
    {
        // Goes through the challenges in design order and calls Pay directly, which skips the
        // count check. When none is left to claim, the pattern doesn't match and nothing happens.
        if (GetChallenges().FirstOrDefault(challenge => !IsChallengeClaimed(challenge)) is not Key.None and var next)
            Pay(next);
    }

    /// <summary>Claims the final reward. All challenges must be done, but not necessarily claimed.</summary>
    public void ClaimFinalReward()
    {
        var stage = CurrentStage;
        if (IsFinalRewardClaimed(stage))
            throw Refusal($"Stage Challenge Final Reward for stage [{stage}] is already claimed");

        var challenges = GetChallengesInfo();
        var done = GetClaimableChallengeCount(challenges);
        if (done < challenges.Count)
        {
            throw Refusal(
                $"Try to claim Final Reward for Stage Challenge [{stage}], but requirements are not met. "
                + $"Claimed count = {done}, total count = {challenges.Count}");
        }

        // Granted before the claim is recorded, so if granting throws, the stage isn't marked as
        // claimed.
        GrantAll(GetFinalReward());
        claimedFinalRewards.Add(stage);
        _claimedFinalRewardsThisSession.Add(stage);
    }

    /// <summary>
    /// Makes the challenge count as done without touching the world: GetCollectedItemCountForStage
    /// returns the needed total for the stored key. The reward isn't paid here and still has to be
    /// claimed. A key that the stage doesn't have is ignored rather than refused.
    /// </summary>
    public void ForceCompleteChallenge(Key challengeKey, EntityId stageId)
    {
        if (Find(challengeKey, stageId) != null && forceCompletedChallenges.ContainsKey(stageId))
            forceCompletedChallenges.GetWritableList(stageId).Toggle(challengeKey, add: true);
    }

    /// <summary>
    /// Doesn't check whether the challenge is done or already claimed; callers must do that.
    /// </summary>
    private void Pay(Key challengeKey)
    {
        var reward = GetChallengeReward(challengeKey);
        // Runs before the claim is recorded, so if it throws, the challenge remains claimable.
        Locator.ItemLogic.EnsureGrantable([reward]);

        claimedChallengeRewards.GetWritableList(CurrentStage).Add(challengeKey);
        GrantItem(reward);
        Publish(new ZoneStageChallengeRewardClaimedEvent(challengeKey));
    }

    private IReadOnlyList<ZoneStageChallengeConfig> ChallengesOf(EntityId stage) => Design.StageChallenges.GetListOrEmpty(stage);

    /// <summary>
    /// Returns null when the stage lacks the challenge, which callers turn into a refusal or
    /// ignore. If a key occurs twice, the first entry counts.
    /// </summary>
    private ZoneStageChallengeConfig? Find(Key challengeKey, EntityId stage) =>
        ChallengesOf(stage).Where(challenge => challenge.ChallengeKey == challengeKey) is [var first, ..] ? first : null;

    /// <summary>
    /// A challenge without items gives an empty array, so no object matches it.
    /// </summary>
    private Key[] ItemsOf(Key challengeKey) => Design.StageChallengeItems.Get(challengeKey).Items ?? [];

    private IEnumerable<ZoneWorldObjectConfig> ObjectsOf(EntityId stage) => Design.StageObjects.Where(placed => placed.StageId == stage);

    /// <summary>
    /// Takes the type from the design, not the one that the object has in the world now.
    /// IsDealtWith relies on this when it compares the two.
    /// </summary>
    private List<ZoneTypeConfig> GetUnveiledPreplacedEntities(EntityId stage) =>
    [
        .. ObjectsOf(stage)
            .Where(placed => Locator.UnveilLogic.IsGroupUnveiled(placed.UnveilAreaId))
            .Select(placed => Design.ZoneTypes.Get(placed.EntityId)),
    ];

    private bool IsChallengeClaimedForStage(Key challengeKey, EntityId stage) =>
        claimedChallengeRewards.GetListOrEmpty(stage).Contains(challengeKey);

    /// <summary>
    /// The smaller number counts, so a challenge never asks for more than its configured item
    /// count: 4 items with 6 required give 4, and 10 items with 6 required give 6.
    /// </summary>
    private int GetTotalItemCountForStage(Key challengeKey, EntityId stage) =>
        Find(challengeKey, stage) is { } challenge
            ? Math.Min(challenge.StageItemCount, challenge.StageRequiredAmount)
            : throw Refusal($"Challenge [{NameOf(challengeKey)}] does not exist in current stage");

    private int GetCollectedItemCountForStage(Key challengeKey, List<ZoneTypeConfig> unveiledEntities, EntityId stage)
    {
        // Computed even when only the count is wanted, and thereby refuses a challenge that the
        // stage doesn't have.
        var total = GetTotalItemCountForStage(challengeKey, stage);
        if (forceCompletedChallenges.GetListOrEmpty(stage).Contains(challengeKey))
            return total;

        var items = ItemsOf(challengeKey);
        return unveiledEntities.Count(placed => items.Contains(placed.ZoneType) && IsDealtWith(placed.EntityId, placed.ZoneType));
    }

    /// <summary>
    /// An object is dealt with when its type differs from the design type, when the logic of its
    /// archetype says so, or when it has no location any more. The archetypes in the switch need
    /// their own question, because an object can be finished and still stand in the world, as an
    /// opened lockable treasure does. Other archetypes give false there and are decided by the
    /// location check.
    /// </summary>
    private bool IsDealtWith(EntityId entity, Key designType) =>
        Locator.ZoneTypeLogic.Get(entity) != designType
        || ZoneKeyLookUp.GetArchetype(designType) switch
        {
            ZoneArchetype.TotemPole => Locator.CollectLogic.IsCollected(entity),
            ZoneArchetype.AnimalEncounter => Locator.AnimalEncounterLogic.IsEncounterSolved(entity),
            ZoneArchetype.LockableTreasure => Locator.LockableTreasureLogic.IsUnlocked(entity),
            _ => false,
        }
        || Locator.EntityQuery.DoesNotExists(entity, Has.LocationState);
}
