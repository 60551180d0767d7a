/*
 * Stores what the timed stage event has to remember between calls.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneTimedStageEventState
{
    public EntityId ActiveEventStage;
    public List<EntityId> ClaimedQuestMilestones;
    /// <summary>
    /// Holds at most one entry per stage and outlives the event, since it decides the order of
    /// later journeys.
    /// </summary>
    public List<ZoneModifiedTimedStageEventEntry> ModifiedStartTimes;
    public DateTime LastEventEndTimeStamp;
    public bool SpentEnergyDuringEvent;
}

[JsonRecord]
public struct ZoneModifiedTimedStageEventEntry
{
    public EntityId StageId;
    public DateTime StartTime;
}
