/*
 * Configures an event pass and its reward steps. Queries take the last entry of Rewards as the
 * final step, so the steps must stand in ascending order of ProgressRequirement.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneEventPassEventConfig : IEntityConfig
{
    public readonly EntityId KeyId => EventId;

    public EntityId EventId;
    [FilterByArcheType(ZoneArchetype.EventPassEventProgress)] public Key EventProgressType;
    /// <summary>
    /// Raw points per point of progress: with 100, 250 raw points count as 2.
    /// </summary>
    public int EventProgressConversion;
    public List<ZoneEventPassRewardConfig> Rewards;
    public string EventPassOfferId;
    /// <summary>
    /// Days after the start of the host event; null means no reminders.
    /// </summary>
    public int[] BuyReminderDays;
}

[JsonRecord]
public struct ZoneEventPassRewardConfig : IComparable<ZoneEventPassRewardConfig>, IEntitySubConfig
{
    public EntityId KeyId
    {
        readonly get => EntityId;
        set => EntityId = value;
    }

    public EntityId EntityId;
    public int ProgressRequirement;
    public ZoneIntData FreeReward;
    public ZoneIntData PassReward;
    public bool IsMilestoneReward;

    public readonly int CompareTo(ZoneEventPassRewardConfig other) => ProgressRequirement.CompareTo(other.ProgressRequirement);
}
