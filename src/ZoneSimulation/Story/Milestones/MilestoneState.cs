/*
 * Saved progress of a milestone track, with claimed and unclaimed rewards in separate lists.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneMilestoneRewardsState
{
    public EntityId MilestoneSystemId;
    public Key Host;
    public EntityId LastUnlockedReward;
    public uint Progress;
    public List<EntityId> UnclaimedMilestoneRewards;
    public List<EntityId> ClaimedMilestoneRewards;
}
