namespace Modules.ZoneSimulation.Logic;

public interface IZoneProductionDataProvider
{
    IZoneListReadAccess<ZoneProductionState, ProcessId> Data { get; }
    ZoneRecipeConfig GetProductionRecipeConfig(ProcessId processId);
    ZoneRecipeConfig GetProductionRecipeConfig(EntityId entityId);
    IReadOnlyList<ZoneRecipeConfig> GetRecipes(ZoneTypeNames.Key productionLocation);
    bool HasProductionBuildingFor(ZoneTypeNames.Key recipeType);
    ZoneTypeNames.Key? GetMissingProductionBuildingFor(ZoneTypeNames.Key resource);
    bool IsMissingBuilding(IEnumerable<ZoneIntData> cost);
    TimeSpan GetProductionDuration(ProcessId processId);
    TimeSpan GetProductionDuration(EntityId entityId);
    int GetProductionAmount(ProcessId processId);
    int GetProductionAmount(EntityId entityId);
    int GetUnboostedProductionAmount(ProcessId processId);
    int GetUnboostedProductionAmount(EntityId entityId);
    ZoneIntData GetProductionLoot(ProcessId processId);
    ZoneIntData GetProductionLoot(EntityId entityId);
    bool IsFinished(ProcessId processId, DateTime atTime);
    bool IsFinished(EntityId entityId, DateTime atTime);
    bool IsRunning(ProcessId processId, DateTime atTime);
    bool IsRunning(EntityId entityId, DateTime atTime);
    bool IsScheduled(ProcessId processId, DateTime atTime);
    bool IsScheduled(EntityId entityId, DateTime atTime);
    bool IsUninitialized(ProcessId processId);
    bool IsUninitialized(EntityId entityId);
    DateTime GetStartTime(ProcessId processId);
    DateTime GetStartTime(EntityId entityId);
    DateTime GetEndTime(ProcessId processId);
    DateTime GetEndTime(EntityId entityId);

    /// <summary>Refused unless the entity has exactly one production.</summary>
    ProcessId GetProduction(EntityId entityId);

    ZoneTypeNames.Key GetTypeOfProduction(ProcessId processId);
    ProcessId? TryGetProduction(EntityId entityId);
    List<ProcessId> GetAllProductions(EntityId entityId);
    int GetProductionCount(EntityId entityId);
    ProcessId GetActiveProductionProcess(EntityId entityId, DateTime executionTime);
    bool Exists(ProcessId processId);
}

public interface IZoneProductionLogic : IZoneProductionDataProvider
{
    new IZoneCompositeListWriteAccess<ZoneProductionState, ProcessId, EntityId> Data { get; }
    void Create(ProcessId processId, ZoneTypeNames.Key productionType);
    void PayProduction(ProcessId processId, bool useHardCurrency);
    void RefundProduction(ProcessId processId);
    void Start(ProcessId processId, DateTime startTime);
    void Start(EntityId entityId, DateTime startTime);
    void SkipTimer(ProcessId processId);
    void SkipTimer(EntityId entityId);
    void Collect(ProcessId processId);
    void Collect(EntityId entityId);
    void RescheduleProduction(ProcessId processId, DateTime newStartTime);
    void SetupInitialProduction(EntityId entityId, ZoneInitialProductionConfig initialProductionConfig);
    void RemoveProduction(ProcessId processId);
}
