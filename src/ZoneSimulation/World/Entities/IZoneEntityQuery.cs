namespace Modules.ZoneSimulation.Logic;

/// <summary>Nothing is read until a result is walked. Each walk reads the live state: copy the result before changing that.</summary>
public interface IZoneEntityQuery
{
    IEnumerable<EntityId> GetAll(Has flags);
    IEnumerable<EntityId> GetAll(Has flags, EntityId stageId);
    IEnumerable<EntityId> GetAll(Has flags, Key zoneType);
    IEnumerable<EntityId> GetAll(Has flags, EntityId stageId, Key zoneType);
    IEnumerable<EntityId> GetAll(Has flags, EntityId stageId, ZoneArchetype archetype);
    IEnumerable<EntityId> GetAll(Has flags, EntityId stageId, Func<EntityId, bool>? filter);
    IEnumerable<EntityId> GetAll(Include searchRule);
    IEnumerable<EntityId> GetAll(Include searchRule, EntityId stageId);
    IEnumerable<EntityId> GetAll(Include searchRule, Key zoneType);
    IEnumerable<EntityId> GetAll(Include searchRule, EntityId stageId, Key zoneType);
    IEnumerable<EntityId> GetAll(Include searchRule, EntityId stageId, Func<EntityId, bool>? filter);
    EntityId GetFirst(Has flags, EntityId stageId, ZoneArchetype archetype);
    EntityId GetFirst(Has flags, EntityId stageId, Key zoneType);
    bool Exists(EntityId entityId, Has flags);
    bool Exists(EntityId entityId, Include flags);
    bool DoesNotExists(EntityId entityId, Has flags);
    bool DoesNotExists(EntityId entityId, Include flags);
}
