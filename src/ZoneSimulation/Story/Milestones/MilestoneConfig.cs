/*
 * Settings for milestone tracks, their entries and the final rewards of events.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneMilestoneRewardsConfig : IEntityConfig
{
    public readonly EntityId KeyId => Id;

    public EntityId Id;
    public List<ZoneMilestoneEntryConfig> MilestoneRewards;
    public Key ProgressType;
}

[JsonRecord]
public struct ZoneMilestoneEntryConfig : IEntitySubConfig
{
    public EntityId KeyId
    {
        // Backed by EntityId, so the key and the field hold the same value whichever is set.
        readonly get => EntityId;
        set => EntityId = value;
    }

    public EntityId EntityId;
    /// <summary>
    /// Signed, while the stored progress is unsigned; C# widens both to long when they are compared
    /// directly.
    /// </summary>
    public int ProgressRequirement;
    public List<ZoneIntData> Rewards;
    public Key Icon;
}

[JsonRecord]
[StandaloneConfig(nameSuffix = "_eventMilestones")]
public struct ZoneEventMilestonesRewardConfig : IStageId
{
    [ForeignKey(Context = IdContext.Stage)] public EntityId EventId;
    public List<ZoneIntData> FinalRewards;

    public readonly EntityId GetStageId() => EventId;
}
