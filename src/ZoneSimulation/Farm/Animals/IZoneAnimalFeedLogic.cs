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

    /// <summary>Refused unless exactly one recipe is made at that kind of slot.</summary>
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

    /// <summary>With fillAllSlots every slot that is empty for the feed is filled, and id is not looked at.</summary>
    void FeedAnimal(EntityId id, Key recipe, bool fillAllSlots, bool useHardCurrency);
}
