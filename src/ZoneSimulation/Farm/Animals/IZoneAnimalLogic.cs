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

    /// <summary>Divides the available feed among the animals of the type and plans their productions again.</summary>
    void DistributeFeed(Key animalType);

    /// <summary>Refuses if more feed would start a cycle that isn't allowed. Callers check this before they charge for feed.</summary>
    void EnsureFeedable(Key animalType);

    void ReviveWithoutBoost(EntityId entityId, bool useHardCurrency);
    void ReviveWithBoost(EntityId entityId);
    void BoostAnimalDuringCycle(EntityId entityId);
    void SkipTimer(EntityId entityId);

    /// <summary>
    /// Moves the places of animals where an old farm has a building and a newer design an animal. Each moves to the nearest free cell.
    /// </summary>
    void LeaveBuiltOverPlaces();
}
