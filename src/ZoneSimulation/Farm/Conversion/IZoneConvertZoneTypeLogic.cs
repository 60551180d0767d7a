namespace Modules.ZoneSimulation.Logic;

public interface IZoneConvertZoneTypeInfo
{
    Key GetConvertType(EntityId entityId);
    Key GetConvertType(Key zoneType);
    List<ZoneIntData> GetConvertRequirements(EntityId entityId);
}

public interface IZoneConvertZoneTypeLogic : IZoneConvertZoneTypeInfo
{
    /// <summary>
    /// Refuses unless the entity can become this type. Operations that pay or grant before they convert check this first.
    /// </summary>
    void EnsureConvertible(EntityId id, Key upgradeType);

    void ConvertEntity(EntityId id, bool selectAfterCreation);
    void ConvertToZoneType(EntityId id, Key upgradeType, bool selectAfterCreation);
}
