/*
 * Separates reading the login milestones from changing them. The calendar calls AddProgress once
 * for each claimed reward, after it was granted.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneLoginRewardMilestonesInfo
{
    List<ZoneLoginRewardMilestoneEntryConfig> GetAllMilestones();
    List<EntityId> GetUnclaimedMilestones();
    int GetCurrentProgress();
}

public interface IZoneLoginRewardMilestonesLogic : IZoneLoginRewardMilestonesInfo
{
    void ClaimMilestoneReward(EntityId milestoneId);
    void AddProgress();
}
