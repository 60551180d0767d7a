namespace Modules.ZoneSimulation.Logic;

public interface IZoneAnimalFeedInfo
{
    ZoneTypeNames.Key GetFeedTypeFromSlotType(ZoneTypeNames.Key slotType);
    List<EntityId> GetEmptyFeedingSlotsForFeed(ZoneTypeNames.Key feedType, DateTime executionTime);
    List<EntityId> GetOccupiedFeedingSlotsForFeed(ZoneTypeNames.Key feedType, DateTime executionTime);
    int GetFeedAmount(ZoneTypeNames.Key zoneType, DateTime executionTime);
    bool CanDeductFeed(ZoneTypeNames.Key zoneType, int amount);
    bool IsSlotStocked(EntityId slotId, ZoneTypeNames.Key feedType, DateTime executionTime);
    bool ShouldFeedingSlotBeStocked(EntityId slotId, DateTime executionTime);
    ZoneRecipeConfig? GetAnimalFeedIngredientFrom(ZoneTypeNames.Key recipe, ZoneTypeNames.Key productionLocationType);

    /// <summary>Refused unless exactly one recipe is made at that kind of slot.</summary>
    ZoneRecipeConfig GetRecipeForSlot(ZoneTypeNames.Key slotType);

    ZoneTypeNames.Key GetFeedInputTypeFromSlotType(ZoneTypeNames.Key slotType);
    EntityId GetEmptyFeedingSlotsForAnimal(ZoneTypeNames.Key animal, DateTime executionTime);
    EntityId GetOccupiedFeedingSlotsForAnimal(ZoneTypeNames.Key animal, DateTime executionTime);
}

public interface IZoneAnimalFeedLogic : IZoneAnimalFeedInfo
{
    IZoneCompositeListWriteAccess<ZoneAnimalFeedState, ZoneTypeNames.Key, EntityId> FeedData { get; }
    IZoneCompositeListWriteAccess<ZoneAnimalFeedingSlotState, EntityId, EntityId> SlotData { get; }
    void AddFeedAmount(ZoneTypeNames.Key feedType, int amount, EntityId stageId);
    void DeductFeed(ZoneTypeNames.Key feedType, ZoneTypeNames.Key productionLocationType, int amount);
    int GetRawFeedAmount(ZoneTypeNames.Key zoneType);
    void SetSlotStocked(EntityId id);
    void DistributeInitialFeedToSlots(EntityId slotId);

    /// <summary>With fillAllSlots every slot that is empty for the feed is filled, and id is not looked at.</summary>
    void FeedAnimal(EntityId id, ZoneTypeNames.Key recipe, bool fillAllSlots, bool useHardCurrency);
}
