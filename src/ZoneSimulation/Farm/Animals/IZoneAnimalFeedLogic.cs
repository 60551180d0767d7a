namespace Modules.ZoneSimulation.Logic;

public interface IZoneAnimalFeedInfo
{
    Key GetFeedTypeFromSlotType(Key slotType);
    List<EntityId> GetEmptyFeedingSlotsForFeed(Key feedType, DateTime executionTime);
    List<EntityId> GetOccupiedFeedingSlotsForFeed(Key feedType, DateTime executionTime);
    int GetFeedAmount(Key zoneType, DateTime executionTime);
    bool CanDeductFeed(Key zoneType, int amount);
    bool IsSlotStocked(EntityId slotId, Key feedType, DateTime executionTime);
    bool ShouldFeedingSlotBeStocked(EntityId slotId, DateTime executionTime);
    ZoneRecipeConfig? GetAnimalFeedIngredientFrom(Key recipe, Key productionLocationType);

    /// <summary>Returns the recipe that is made in this type of slot. Refuses unless there is exactly one.</summary>
    ZoneRecipeConfig GetRecipeForSlot(Key slotType);

    Key GetFeedInputTypeFromSlotType(Key slotType);
    EntityId GetEmptyFeedingSlotsForAnimal(Key animal, DateTime executionTime);
    EntityId GetOccupiedFeedingSlotsForAnimal(Key animal, DateTime executionTime);
}

public interface IZoneAnimalFeedLogic : IZoneAnimalFeedInfo
{
    IZoneCompositeListWriteAccess<ZoneAnimalFeedState, Key, EntityId> FeedData { get; }
    IZoneCompositeListWriteAccess<ZoneAnimalFeedingSlotState, EntityId, EntityId> SlotData { get; }
    void AddFeedAmount(Key feedType, int amount, EntityId stageId);
    void DeductFeed(Key feedType, Key productionLocationType, int amount);
    int GetRawFeedAmount(Key zoneType);
    void SetSlotStocked(EntityId id);
    void DistributeInitialFeedToSlots(EntityId slotId);

    /// <summary>Fills a slot with feed. With fillAllSlots, every empty slot for the feed is filled and the id is ignored.</summary>
    void FeedAnimal(EntityId id, Key recipe, bool fillAllSlots, bool useHardCurrency);
}
