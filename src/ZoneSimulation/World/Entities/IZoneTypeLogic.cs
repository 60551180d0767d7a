namespace Modules.ZoneSimulation.Logic;

public interface IZoneTypeDataProvider
{
    /// <summary>None for the invalid id; refused for an entity without a type.</summary>
    ZoneTypeNames.Key Get(EntityId entityId);

    bool TryGet(EntityId referenceId, out ZoneTypeNames.Key zoneKey);
    bool Any(ZoneTypeNames.Key zoneType, bool exists);
    bool Any(ZoneTypeNames.Key zoneType, bool exists, Func<EntityId, bool> filter);
    bool None(ZoneTypeNames.Key zoneType, bool exists);
    bool None(ZoneTypeNames.Key zoneType, bool exists, Func<EntityId, bool> filter);
}

public interface IZoneTypeLogic : IZoneTypeDataProvider
{
    void RemoveIfPresent(EntityId entityId);

    /// <summary>Stores the type only where the design gives the entity none or another.</summary>
    void AddIfNeeded(EntityId entityId, EntityId stageId, ZoneTypeNames.Key zoneType);

    void ChangeType(EntityId entityId, ZoneTypeNames.Key newType);
}
