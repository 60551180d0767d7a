/*
 * Describes the homes that characters can be assigned to, with queries kept apart from the
 * operations that change them. A home is addressed by its entity id, and its production and
 * assignment cooldown by process ids.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneNpcHomeInfo
{
    bool IsNpcAssigned(EntityId npcHomeId);
    Key GetAssignedNpc(EntityId npcHomeId);
    bool IsOnCooldown(EntityId npcHomeId, DateTime executionTime);
    EntityId GetNext(EntityId npcHomeId, int offset);
    bool HasSeveralHomes();
    List<Key> GetAllUnassignedNpcs();
    ZoneNpcHomeConfig GetConfig(EntityId npcHomeId);
    ProcessId GetFriendshipProduction(EntityId npcHomeId);
    ProcessId GetNpcAssignmentCooldown(EntityId npcHomeId);
    /// <summary>
    /// Expects the id of the cooldown process, not that of the home.
    /// </summary>
    ZoneIntData GetNpcAssignmentSkipCosts(ProcessId cooldown, DateTime executionTime);
    bool IsReadyToCollect(EntityId npcHomeId, DateTime executionTime);
}

public interface IZoneNpcHomeLogic : IZoneNpcHomeInfo
{
    /// <summary>
    /// Gives write access to the states themselves, which are keyed by a pair of entity ids.
    /// </summary>
    IZoneCompositeListWriteAccess<ZoneNpcHomeState, EntityId, EntityId> Data { get; }
    void AssignNpc(Key npc, EntityId npcHomeId);
    void UnAssignNpc(EntityId npcHomeId);
    void SkipNpcAssignmentTimer(EntityId entityId);
    void Collect(EntityId entityId);
    void RemoveIfPresent(EntityId entityId);
}
