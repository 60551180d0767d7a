/*
 * Carries one calendar entry with its start and end worked out as dates.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct ZoneTimedStageEventInfo
{
    public EntityId EventStage;
    public DateTime StartTime;
    public DateTime EndTime;
    public ZoneIntData FinalReward;
    public Key NpcZoneType;
}
