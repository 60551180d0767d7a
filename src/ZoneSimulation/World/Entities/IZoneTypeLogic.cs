namespace Modules.ZoneSimulation.Logic;

public interface IZoneTypeDataProvider
{
    /// <summary>None for the invalid id; refused for an entity without a type.</summary>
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

    /// <summary>Stores the type only where the design gives the entity none or another.</summary>
    void AddIfNeeded(EntityId entityId, EntityId stageId, Key zoneType);

    void ChangeType(EntityId entityId, Key newType);
}
