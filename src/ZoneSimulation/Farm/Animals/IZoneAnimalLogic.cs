namespace Modules.ZoneSimulation.Logic;

public interface IZoneAnimalDataProvider
{
    IZoneListReadAccess<ZoneAnimalState, EntityId> Data { get; }
    ZoneAnimalInfo GetInfo(EntityId entityId, DateTime atTime);
    bool IsReadyToCollect(EntityId entityId, DateTime atTime);
    int GetExhaustionCount(ZoneTypeNames.Key animalType);
    ZoneIntData GetPriceToReviveAnimal(ZoneTypeNames.Key animalType);
    ZoneTypeNames.Key GetAnimalFromFeed(ZoneTypeNames.Key feedType);
    ZoneTypeNames.Key GetFeedSlotFromAnimal(ZoneTypeNames.Key animalType);
    int GetQueuedFeed(ZoneTypeNames.Key animalType, DateTime atTime);
    ZoneTypeNames.Key GetFeedType(ZoneTypeNames.Key animalType);
    ZoneTypeNames.Key GetProductionType(ZoneTypeNames.Key animalType);
    EntityId GetNextAnimalIdOfType(ZoneTypeNames.Key animalType);
    EntityId GetNextSpawnPointIdForAnimalType(ZoneTypeNames.Key animalType);
    ZoneIntData GetPriceToBoostAnimal(EntityId entityId);
    ZoneIntData GetPriceToBoostAndReviveAnimal(EntityId entityId);
    bool IsBoosted(EntityId entityId, DateTime atTime);
    ZoneAnimalSpawnPointConfig? GetAnimalSpawnPointConfig(ZoneTypeNames.Key animalType, int orderIndex);
    TimeSpan GetTimeUntilCyclesFinished(EntityId entityId, DateTime baseTime);
    int GetAmount(ZoneTypeNames.Key animalType);
    int GetPatternIndex(EntityId entityId);
    int GetAnimalTypeCount(ZoneTypeNames.Key animalType);
}

public interface IZoneAnimalLogic : IZoneAnimalDataProvider
{
    new IZoneCompositeListWriteAccess<ZoneAnimalState, EntityId, EntityId> Data { get; }
    void Collect(EntityId entityId);

    /// <summary>Shares the feed there is among the animals of the type and lays out their productions anew.</summary>
    void DistributeFeed(ZoneTypeNames.Key animalType);

    /// <summary>Refuses if more feed would start a cycle that may not be started. To be asked before feed is paid for.</summary>
    void EnsureFeedable(ZoneTypeNames.Key animalType);

    void ReviveWithoutBoost(EntityId entityId, bool useHardCurrency);
    void ReviveWithBoost(EntityId entityId);
    void BoostAnimalDuringCycle(EntityId entityId);
    void SkipTimer(EntityId entityId);

    /// <summary>
    /// A newer design may want an animal where an old farm has a building. The animal's place moves to the nearest free one.
    /// </summary>
    void LeaveBuiltOverPlaces();
}
