/*
 * Settings for friend referrals: the reward per success, the milestones, the days between
 * reminders and the level an invited player must reach. ZoneFriendReferralLogic treats a null
 * array as empty.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
[StandaloneConfig]
public struct ZoneFriendReferralConfig
{
    public ZoneFriendReferralMilestoneConfig[] MilestoneRewards;
    public ZoneIntData[] BaseReferralReward;
    public int DaysBetweenReminders;
    public int ReferralConditionPlayerLevel;
}

[JsonRecord]
public struct ZoneFriendReferralMilestoneConfig : IEntitySubConfig
{
    public EntityId KeyId
    {
        readonly get => EntityId;
        set => EntityId = value;
    }

    public EntityId EntityId;
    public int RequiredReferralsAmount;
    public List<ZoneIntData> Rewards;
    public Key Icon;
}
