/*
 * Separates queries about fields from planting and harvesting. Both list queries cover the home
 * stage, and readiness depends on the time passed in.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneFarmPlotDataProvider
{
    ZoneFarmPlotInfo GetInfo(EntityId entityId, DateTime dateTime);
    IEnumerable<EntityId> GetEmptyFarmPlots();
    IEnumerable<EntityId> GetFarmPlotsReadyToBeHarvested(DateTime executionTime);
}

public interface IZoneFarmPlotLogic : IZoneFarmPlotDataProvider
{
    void Harvest(EntityId entityId, bool publishLootCollectedEvent);
    void Seed(EntityId id, Key recipe, bool useHardCurrency);
    void EnsureEmpty(EntityId id);
}
