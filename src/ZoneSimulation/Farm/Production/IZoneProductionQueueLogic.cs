namespace Modules.ZoneSimulation.Logic;

public interface IZoneProductionQueueInfo
{
    bool HasFinishedProductions(EntityId entityId, DateTime atTime);
    bool HasRunningProduction(EntityId entityId, DateTime atTime);
    IReadOnlyCollection<EntityId> GetProductionLocationsForFinishedProductionOfType(
        Key zoneType, IReadOnlyCollection<EntityId> productionLocations, DateTime atTime);
    bool HasQueuedProduction(EntityId entityId, DateTime atTime);
    List<ProcessId> FilterFinishedProductions(List<ProcessId> allProductions, DateTime atTime);
    List<ProcessId> GetQueuedProductions(List<ProcessId> productions, DateTime atTime, bool orderByTime);
    int GetQueuedProductionAmount(List<ProcessId> productions, DateTime atTime);

    /// <summary>The time at which another production would start.</summary>
    DateTime GetProductionQueueEndTime(List<ProcessId> productions, DateTime executionTime);

    DateTime GetProductionEndTime(EntityId entityId, DateTime atTime);
    ProcessId GetRunningProduction(List<ProcessId> allProductions, DateTime atTime);
    ProcessId GetRunningProduction(EntityId entityId, DateTime atTime);
    DateTime GetProductionStartTime(List<ProcessId> allProductions, DateTime atTime);
    List<ProcessId> GetFinishedProductions(EntityId entityId, DateTime dateTime);
}

public interface IZoneProductionQueueLogic : IZoneProductionQueueInfo
{
    ProcessId EnqueueProduction(EntityId entityId, Key itemToProduce);
    void RescheduleProductionQueue(EntityId entityId);
    void SkipTimer(EntityId entityId);
    void Collect(EntityId entityId);

    /// <summary>Collects everything that is finished, and returns the amount.</summary>
    int CollectAll(EntityId entityId);

    /// <inheritdoc cref="CollectAll"/>
    int Collect(EntityId entityId, ProcessId processId);

    /// <summary>Adds all of the productions to the queue or none. Each one is paid after it was added.</summary>
    void EnqueueAndPay(EntityId entityId, Key itemToProduce, int count, bool useHardCurrency);
}
