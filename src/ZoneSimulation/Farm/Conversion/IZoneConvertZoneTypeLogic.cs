namespace Modules.ZoneSimulation.Logic;

public interface IZoneConvertZoneTypeInfo
{
    ZoneTypeNames.Key GetConvertType(EntityId entityId);
    ZoneTypeNames.Key GetConvertType(ZoneTypeNames.Key zoneType);
    List<ZoneIntData> GetConvertRequirements(EntityId entityId);
}

public interface IZoneConvertZoneTypeLogic : IZoneConvertZoneTypeInfo
{
    void ConvertEntity(EntityId id, bool selectAfterCreation);
    void ConvertToZoneType(EntityId id, ZoneTypeNames.Key upgradeType, bool selectAfterCreation);
}
