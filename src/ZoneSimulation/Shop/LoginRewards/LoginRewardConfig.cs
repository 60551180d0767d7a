/*
 * Defines the rewards of the login calendar and of its milestones.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
[StandaloneConfig]
public struct ZoneLoginRewardCalendarConfig
{
    /// <summary>
    /// The order is the order of the days. The list is copied into the player's state when the
    /// calendar starts, so changes reach a running calendar only at its next start.
    /// </summary>
    public List<ZoneLoginRewardCalendarEntryConfig> Entries;
}

[JsonRecord]
public struct ZoneLoginRewardCalendarEntryConfig
{
    /// <summary>
    /// Above 0 the entry is paid for in hard currency, and missing the day before it restarts the
    /// calendar.
    /// </summary>
    public int PremiumCost;
    public ZoneIntData Reward;
    public bool IsSpecial;
}

[JsonRecord]
[StandaloneConfig]
public struct ZoneLoginRewardMilestoneConfig
{
    public List<ZoneLoginRewardMilestoneEntryConfig> Entries;
}

[JsonRecord]
public struct ZoneLoginRewardMilestoneEntryConfig : IEntitySubConfig
{
    /// <summary>
    /// Reads and writes the EntityId field, so the two can't differ.
    /// </summary>
    public EntityId KeyId
    {
        readonly get => EntityId;
        set => EntityId = value;
    }

    public EntityId EntityId;
    public int ProgressRequirement;
    public List<ZoneIntData> Rewards;
}
