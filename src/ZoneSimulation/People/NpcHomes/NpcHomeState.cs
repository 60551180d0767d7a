namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneNpcHomeState
{
    public EntityId EntityId;
    public ZoneTypeNames.Key AssignedNpc;
    public ProcessId NpcAssignmentCooldown;
    public ProcessId FriendShipProduction;
}
