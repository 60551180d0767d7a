/*
 * Covers factories that produce a resource and spawn it as an object in the zone. Queries tell the
 * stages apart: empty, in production, finished and spawned.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneResourceFactoryLogicInfo
{
    bool IsEmpty(EntityId entityId, DateTime atTime);
    bool HasResourceInProduction(EntityId entityId, DateTime atTime);
    bool HasFinishedResource(EntityId entityId, DateTime atTime);
    bool HasSpawnedResource(EntityId entityId);
    Key GetProducedItem(EntityId entityId);
    bool IsResourceFactory(EntityId entityId);
    EntityId GetResourceItemId(EntityId worldObjectEntityId);
    /// <summary>
    /// The timer skip asks this before it accepts hard currency for a factory.
    /// </summary>
    bool IsFarmedCollectableResourceFactory(EntityId entityId);
    bool IsFarmedCollectableResourceFactory(Key zoneKey);
    Key GetInitialProductionRecipe(EntityId farmedCollectableEntityId);
}

public interface IZoneResourceFactoryLogic : IZoneResourceFactoryLogicInfo
{
    IZoneCompositeListWriteAccess<ZoneResourceFactoryState, EntityId, EntityId> Data { get; }
    void StartProduction(EntityId entityId, Key resourceType);
    void SpawnResource(EntityId entityId);
    void SkipTimer(EntityId entityId);
    void SetupInitialProduction(EntityId entityId);
    /// <summary>
    /// Takes the start time from the caller, unlike StartProduction.
    /// </summary>
    void StartProductionAt(EntityId entityId, Key resourceType, DateTime productionStartTime);
    /// <summary>
    /// Also returns an entity id, which SpawnResource doesn't.
    /// </summary>
    EntityId SpawnResourceAt(EntityId entityId, DateTime executionTime);
}
