/*
 * Describes buildings that produce by themselves, with a lifetime production limit and refuelling.
 * Queries are kept apart from collecting and refuelling, which change the zone.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneAutoProductionDataProvider
{
    IZoneListReadAccess<ZoneAutoProductionState, EntityId> Data { get; }
    bool HasFinishedProductions(EntityId entityId, DateTime executionTime);
    bool NeedRefuel(EntityId entityId);
    bool HasReachedLifeTimeProductionLimitAndCannotBeRefueled(EntityId entityId);
    ProcessId GetRunningProcessId(EntityId entityId, DateTime atTime);
    List<ProcessId> GetFinishedProductions(List<ProcessId> allProductions, DateTime executionTime);
    ZoneRecipeConfig GetRecipe(EntityId entityId);
    Key GetRefuelItem(EntityId entityId);
    ZoneIntData GetProducedGood(Key key);
    int GetLifeTimeProductionLimit(EntityId entityId);
    int GetRemainingHarvestCycles(EntityId entityId);
    Key GetMainProductionBuilding(Key productionKey);
}

public interface IZoneAutoProductionLogic : IZoneAutoProductionDataProvider
{
    /// <summary>
    /// Hides the read-only Data of the base interface with a writable one. Which of them a caller
    /// sees depends on the interface it holds, so an implementation has to provide both.
    /// </summary>
    new IZoneCompositeListWriteAccess<ZoneAutoProductionState, EntityId, EntityId> Data { get; }
    void Collect(EntityId entityId);
    void SetFirstProductionsReady(EntityId entityId);
    void Refuel(EntityId entityId, bool useHardCurrency);
}
