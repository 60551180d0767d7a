/*
 * Describes one reward step as GetRewardInfo builds it; IsPremiumClaimed stays false while the
 * pass is locked.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct ZoneEventPassRewardInfo
{
    public int RewardIndex;
    public EntityId EntityId;
    public int ProgressRequirement;
    public ZoneIntData NormalReward;
    public ZoneIntData PassReward;
    public bool IsMilestoneReward;
    public bool IsFreeClaimed;
    public bool IsPremiumClaimed;
}
