namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoCollectableInfo
{
    bool CanCollect(ZoneTypeNames.Key boardZoneType, EntityId boardItemEntityId);
}

public interface IZoneMergeTwoCollectableLogic : IZoneMergeTwoCollectableInfo
{
    void Collect(ZoneTypeNames.Key boardZoneType, EntityId boardItemEntityId);
}
