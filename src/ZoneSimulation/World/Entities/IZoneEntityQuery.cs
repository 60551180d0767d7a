/*
 * Selects entities by the places to search and narrows them by stage, type, archetype or a filter.
 * Has names common combinations of the Include bits, so both groups of overloads search the same
 * places.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Finds entities. Results are only read while they are enumerated, and from the live state, so copy them before changing it.
/// </summary>
public interface IZoneEntityQuery
{
    /// <summary>
    /// Has.LocationState is 2 | 4 = 6 and leaves out hidden objects, whose bit is 1.
    /// Has.ZoneTypeIncludingHidden is 7 and finds them too.
    /// </summary>
    IEnumerable<EntityId> GetAll(Has flags);
    IEnumerable<EntityId> GetAll(Has flags, EntityId stageId);
    IEnumerable<EntityId> GetAll(Has flags, Key zoneType);
    IEnumerable<EntityId> GetAll(Has flags, EntityId stageId, Key zoneType);
    IEnumerable<EntityId> GetAll(Has flags, EntityId stageId, ZoneArchetype archetype);
    IEnumerable<EntityId> GetAll(Has flags, EntityId stageId, Func<EntityId, bool>? filter);
    /// <summary>
    /// Serves combinations that Has doesn't name, such as PrePlacedAndHidden | PlayerPlaced, which
    /// is 1 | 4 = 5.
    /// </summary>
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
