/*
 * Tells which item, and how many, a production skip costs, and skips an entity's timer for items
 * or hard currency.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneSkipTimerInfo
{
    int GetConsumableAmount(Key producedGood, Key productionLocationType);
    Key GetConsumableType(Key producedGood, Key productionLocationType);
}

public interface IZoneSkipTimerLogic : IZoneSkipTimerInfo
{
    void SkipTimer(EntityId entityId, bool payHardCurrency);
}
