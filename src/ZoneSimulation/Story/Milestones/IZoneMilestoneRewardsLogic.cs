/*
 * Contract for reward tracks on which progress unlocks milestones. Queries are separate from the
 * methods that add progress, claim, take part and clean up; the system id selects the track.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMilestoneRewardsInfo
{
    IReadOnlyList<ZoneMilestoneEntryConfig> GetAllMilestones(EntityId systemId);
    uint GetCurrentProgress(EntityId systemId);
    IReadOnlyList<EntityId> GetUnclaimedMilestones(EntityId systemId);

    /// <param name="comingProgress">The progress that will be added before the rewards are collected.</param>
    IReadOnlyList<ZoneIntData> GetUncollectedRewards(EntityId systemId, int comingProgress = 0);
}

public interface IZoneMilestoneRewardsLogic : IZoneMilestoneRewardsInfo
{
    /// <summary>
    /// The amount is unsigned, so a negative step can't be passed.
    /// </summary>
    void AddProgress(EntityId systemId, uint amount);
    void ClaimMilestoneReward(EntityId systemId, EntityId milestoneId);
    void Participate(EntityId systemId, Key host);
    void CleanupAndCollectRewards(EntityId systemId);
}
