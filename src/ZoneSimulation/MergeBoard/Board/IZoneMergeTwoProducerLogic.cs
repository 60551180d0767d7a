namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoProducerInfo
{
    bool IsOnCooldown(EntityId producerEntityId, DateTime currentTime, out DateTime finishTime, out ProcessId cooldownProcessId);
    bool IsProducer(EntityId producerItemEntity, out ZoneMergeTwoProducerConfig producerConfig);
    bool CanProduce(ZoneTypeNames.Key boardZoneType, EntityId producerItemEntity, DateTime executionTime, out CouldNotInvokeReason reason);
    ZoneTypeNames.Key FindProducerType(ZoneTypeNames.Key itemType);
    RarityLevel GetRarityLevelByWeightInLootTable(float weightInLootTable);
}

public interface IZoneMergeTwoProducerLogic : IZoneMergeTwoProducerInfo
{
    void Produce(ZoneTypeNames.Key boardZoneType, EntityId boardItemEntity, BoardPosition? spawnPositionHint);
    void AddProducerState(EntityId producerEntityId);
    IZoneListWriteAccess<ZoneMergeTwoProducerState, EntityId> BoardProducerStates { get; }
    void InvokeNeighbourAutoProducers(ZoneTypeNames.Key boardZoneType, BoardPosition freeBoardPosition);
    void InvokeAutoProductionIfNeeded(ZoneTypeNames.Key boardZoneType, EntityId moveEntity);
    void SkipAutoProductionCooldown(ZoneTypeNames.Key boardZoneType, EntityId itemId, DateTime executionTime);
}
