namespace Modules.ZoneSimulation.Logic;

public interface IZoneSkipTimerInfo
{
    int GetConsumableAmount(ZoneTypeNames.Key producedGood, ZoneTypeNames.Key productionLocationType);
    ZoneTypeNames.Key GetConsumableType(ZoneTypeNames.Key producedGood, ZoneTypeNames.Key productionLocationType);
}

public interface IZoneSkipTimerLogic : IZoneSkipTimerInfo
{
    void SkipTimer(EntityId entityId, bool payHardCurrency);
}
