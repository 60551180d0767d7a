/*
 * Stores a cabin's character and the ids of its two processes.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneNpcHomeState
{
    public EntityId EntityId;
    public Key AssignedNpc;
    public ProcessId NpcAssignmentCooldown;
    public ProcessId FriendShipProduction;
}
