namespace Modules.ZoneSimulation.Logic;

public interface IZoneConvertZoneTypeInfo
{
    ZoneTypeNames.Key GetConvertType(EntityId entityId);
    ZoneTypeNames.Key GetConvertType(ZoneTypeNames.Key zoneType);
    List<ZoneIntData> GetConvertRequirements(EntityId entityId);
}

public interface IZoneConvertZoneTypeLogic : IZoneConvertZoneTypeInfo
{
    /// <summary>
    /// Refuses unless the entity can become that type. To be asked first by operations that pay or grant before they convert.
    /// </summary>
    void EnsureConvertible(EntityId id, ZoneTypeNames.Key upgradeType);

    void ConvertEntity(EntityId id, bool selectAfterCreation);
    void ConvertToZoneType(EntityId id, ZoneTypeNames.Key upgradeType, bool selectAfterCreation);
}
