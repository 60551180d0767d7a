/*
 * Covers items that produce other items: queries on cooldown and ability to produce, and commands
 * that produce by hand or automatically.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoProducerInfo
{
    /// <summary>
    /// Returns the finish time and the process of the cooldown along with the answer, so the caller
    /// needs no second query.
    /// </summary>
    bool IsOnCooldown(EntityId producerEntityId, DateTime currentTime, out DateTime finishTime, out ProcessId cooldownProcessId);
    bool IsProducer(EntityId producerItemEntity, out ZoneMergeTwoProducerConfig producerConfig);
    /// <summary>
    /// Uses the same reasons as CanInvoke on the board.
    /// </summary>
    bool CanProduce(Key boardZoneType, EntityId producerItemEntity, DateTime executionTime, out CouldNotInvokeReason reason);
    Key FindProducerType(Key itemType);
    RarityLevel GetRarityLevelByWeightInLootTable(float weightInLootTable);
}

public interface IZoneMergeTwoProducerLogic : IZoneMergeTwoProducerInfo
{
    /// <summary>
    /// The position is only a hint and may be null.
    /// </summary>
    void Produce(Key boardZoneType, EntityId boardItemEntity, BoardPosition? spawnPositionHint);
    void AddProducerState(EntityId producerEntityId);
    IZoneListWriteAccess<ZoneMergeTwoProducerState, EntityId> BoardProducerStates { get; }
    void InvokeNeighbourAutoProducers(Key boardZoneType, BoardPosition freeBoardPosition);
    void InvokeAutoProductionIfNeeded(Key boardZoneType, EntityId moveEntity);
    void SkipAutoProductionCooldown(Key boardZoneType, EntityId itemId, DateTime executionTime);
}
