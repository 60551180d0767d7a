namespace Modules.ZoneSimulation.Logic;

public interface IZoneProductionDataProvider
{
    IZoneListReadAccess<ZoneProductionState, ProcessId> Data { get; }
    ZoneRecipeConfig GetProductionRecipeConfig(ProcessId processId);
    ZoneRecipeConfig GetProductionRecipeConfig(EntityId entityId);
    IReadOnlyList<ZoneRecipeConfig> GetRecipes(Key productionLocation);
    bool HasProductionBuildingFor(Key recipeType);
    Key? GetMissingProductionBuildingFor(Key resource);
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

    /// <summary>Returns the entity's production. Refuses unless there is exactly one.</summary>
    ProcessId GetProduction(EntityId entityId);

    Key GetTypeOfProduction(ProcessId processId);
    ProcessId? TryGetProduction(EntityId entityId);
    List<ProcessId> GetAllProductions(EntityId entityId);
    int GetProductionCount(EntityId entityId);
    ProcessId GetActiveProductionProcess(EntityId entityId, DateTime executionTime);
    bool Exists(ProcessId processId);

    /// <summary>Everything that the player gets when collecting: the goods, and the resources that boosts add.</summary>
    List<ZoneIntData> GetYield(ProcessId processId);

    /// <summary>Returns the recipe of an animal or a feeding slot. Refuses unless there is exactly one.</summary>
    ZoneRecipeConfig GetOnlyRecipe(Key productionLocation);
}

public interface IZoneProductionLogic : IZoneProductionDataProvider
{
    new IZoneCompositeListWriteAccess<ZoneProductionState, ProcessId, EntityId> Data { get; }
    void Create(ProcessId processId, Key productionType);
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

    /// <summary>Returns the recipe. Refuses unless the player may make the good there.</summary>
    ZoneRecipeConfig GetUnlockedRecipe(EntityId location, Key good);

    /// <summary>
    /// Refuses unless this many batches may be made and can be paid for. Callers check this before they create a production: a new one
    /// counts as finished, so if it were left behind by a refusal, the player could collect it for free.
    /// </summary>
    void EnsureProducible(EntityId location, Key good, int count, bool useHardCurrency);

    void EnsureCollectable(ProcessId processId);

    /// <summary>Checks, creates, pays and starts a production, no matter what else is being made there.</summary>
    ProcessId PayAndStart(EntityId location, EntityId stageId, Key good, DateTime startTime, bool useHardCurrency);
}
