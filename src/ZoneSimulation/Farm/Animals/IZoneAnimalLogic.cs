namespace Modules.ZoneSimulation.Logic;

public interface IZoneAnimalDataProvider
{
    IZoneListReadAccess<ZoneAnimalState, EntityId> Data { get; }
    ZoneAnimalInfo GetInfo(EntityId entityId, DateTime atTime);
    bool IsReadyToCollect(EntityId entityId, DateTime atTime);
    int GetExhaustionCount(Key animalType);
    ZoneIntData GetPriceToReviveAnimal(Key animalType);
    Key GetAnimalFromFeed(Key feedType);
    Key GetFeedSlotFromAnimal(Key animalType);
    int GetQueuedFeed(Key animalType, DateTime atTime);
    Key GetFeedType(Key animalType);
    Key GetProductionType(Key animalType);
    EntityId GetNextAnimalIdOfType(Key animalType);
    EntityId GetNextSpawnPointIdForAnimalType(Key animalType);
    ZoneIntData GetPriceToBoostAnimal(EntityId entityId);
    ZoneIntData GetPriceToBoostAndReviveAnimal(EntityId entityId);
    bool IsBoosted(EntityId entityId, DateTime atTime);
    ZoneAnimalSpawnPointConfig? GetAnimalSpawnPointConfig(Key animalType, int orderIndex);
    TimeSpan GetTimeUntilCyclesFinished(EntityId entityId, DateTime baseTime);
    int GetAmount(Key animalType);
    int GetPatternIndex(EntityId entityId);
    int GetAnimalTypeCount(Key animalType);
}

public interface IZoneAnimalLogic : IZoneAnimalDataProvider
{
    new IZoneCompositeListWriteAccess<ZoneAnimalState, EntityId, EntityId> Data { get; }
    void Collect(EntityId entityId);

    /// <summary>Shares the feed there is among the animals of the type and lays out their productions anew.</summary>
    void DistributeFeed(Key animalType);

    /// <summary>Refuses if more feed would start a cycle that may not be started. To be asked before feed is paid for.</summary>
    void EnsureFeedable(Key animalType);

    void ReviveWithoutBoost(EntityId entityId, bool useHardCurrency);
    void ReviveWithBoost(EntityId entityId);
    void BoostAnimalDuringCycle(EntityId entityId);
    void SkipTimer(EntityId entityId);

    /// <summary>
    /// A newer design may want an animal where an old farm has a building. The animal's place moves to the nearest free one.
    /// </summary>
    void LeaveBuiltOverPlaces();
}
