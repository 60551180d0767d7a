namespace Modules.ZoneSimulation.Logic;

public interface IZoneTypeDataProvider
{
    /// <summary>Returns the type. It is None for an invalid id; an entity without a type is refused.</summary>
    Key Get(EntityId entityId);

    bool TryGet(EntityId referenceId, out Key zoneKey);
    bool Any(Key zoneType, bool exists);
    bool Any(Key zoneType, bool exists, Func<EntityId, bool> filter);
    bool None(Key zoneType, bool exists);
    bool None(Key zoneType, bool exists, Func<EntityId, bool> filter);
}

public interface IZoneTypeLogic : IZoneTypeDataProvider
{
    void RemoveIfPresent(EntityId entityId);

    /// <summary>Stores the type, unless the design gives the entity the same one.</summary>
    void AddIfNeeded(EntityId entityId, EntityId stageId, Key zoneType);

    void ChangeType(EntityId entityId, Key newType);
}
