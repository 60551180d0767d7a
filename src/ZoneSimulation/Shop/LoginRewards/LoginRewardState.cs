/*
 * Stores how far the player is in the login calendar and its milestones.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneLoginRewardCalendarState
{
    /// <summary>
    /// Also the index of the next entry: after day 3 it is 3, which points to the fourth. Claiming
    /// the last entry sets it back to 0.
    /// </summary>
    public int LastClaimedRewardDay;
    public DateTime LastClaimedRewardTime;
    public ZoneLoginRewardCalendarConfig ActiveConfig;
}

[JsonRecord]
public struct ZoneLoginRewardMilestonesState
{
    public int Progress;
    public List<EntityId> UnclaimedMilestones;
    public EntityId LastUnlockedReward;
}
