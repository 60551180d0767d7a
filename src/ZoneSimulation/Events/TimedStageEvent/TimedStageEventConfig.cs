/*
 * Holds the design data of timed stage events: the calendar entry of each stage, its quest
 * milestones, and the conditions for journeys that repeat past events. ZoneTimedStageEventLogic
 * reads it, and works on a copy with another start time where a journey has moved the event.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneTimedStageEventConfig : IEntityConfig
{
    public readonly EntityId KeyId => StageId;

    public EntityId StageId;
    public ZoneIntData FinalReward;
    public Key NpcZoneType;

    /// <summary>The start in ticks.</summary>
    public long EventStartingTime;

    public int EventDurationInDays;
    public List<ZoneQuestMilestoneConfig> QuestMilestones;
    [ForeignKey(Context = IdContext.EventPassEvent)] public EntityId PassEventId;
    public List<ZoneEventEndItemConversionConfig> EndEventItemConversions;
}

[JsonRecord]
public struct ZoneQuestMilestoneConfig : IEntitySubConfig
{
    public EntityId KeyId
    {
        readonly get => EntityId;
        set => EntityId = value;
    }

    public EntityId EntityId;
    /// <summary>
    /// A total, not a step from the previous milestone: with milestones at 3 and 5, five completed
    /// quests reach both.
    /// </summary>
    public int RequiredQuestCount;
    public List<ZoneIntData> Rewards;
    public Key Icon;
}

[JsonRecord]
[StandaloneConfig]
public struct ZoneTimedStageUserJourneyConfig
{
    [ForeignKey(Context = IdContext.Stage)] public List<EntityId> AvailableTimedStages;
    public bool AllowParallelChestEvent;
    public bool AllowParallelMazeEvent;
    public bool AllowParallelTileEvent;
    public bool AllowParallelMultiStageEvent;
    public int MinHoursAfterLastEvent;
    public int MinHoursBeforeNextEvent;
    public int MinPlayerLevel;
}
