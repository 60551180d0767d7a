namespace Modules.ZoneSimulation.Logic;

public interface IZoneUnlockDataProvider
{
    bool IsTypeUnlocked(ZoneTypeNames.Key zoneType);
    bool IsEntityUnlocked(EntityId entityId);
    bool IsFeatureUnlocked(ZoneTypeNames.Key zoneType);
    bool HasLevelUnlockFeature(ZoneTypeNames.Key zoneType);
    int GetUnlockLevel(ZoneTypeNames.Key zoneType);
    bool IsLockedByLevel(ZoneTypeNames.Key zoneType);
    bool HasQuestUnlockFeature(ZoneTypeNames.Key zoneType);
    bool HasQuestUnlockFeature(UnveilGroupId unveilGroupId);
    bool HasQuestUnlockFeature(EntityId entityId);
    List<EntityId> GetUnlockQuest(ZoneTypeNames.Key zoneType);
    List<EntityId> GetUnlockQuest(UnveilGroupId unveilGroupId);
    List<EntityId> GetUnlockQuest(EntityId entityId);
    bool IsLockedByQuest(ZoneTypeNames.Key zoneType);
    bool HasRequiredBuildingUnlockFeature(ZoneTypeNames.Key zoneType);
    bool IsLockedByRequiredBuilding(ZoneTypeNames.Key zoneType);
    List<ZoneTypeNames.Key> GetUnlockRequiredBuildings(ZoneTypeNames.Key zoneType);
    List<ZoneRecipeConfig> GetNewUnlockedRecipesAtLevel(int currentPlayerLevel);
    List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(
        List<ZoneTypeNames.Key> recipes, bool excludeLocked, bool excludeUnlockedNextLevel, DateTime executionTime);
    List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(
        IReadOnlyList<ZoneRecipeConfig> recipes,
        bool excludeLocked,
        bool excludeUnlockedNextLevel,
        DateTime executionTime,
        ZoneTypeNames.Key buildingType);
    List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(
        List<ItemDeductionInfo> missingItems, bool excludeLocked, bool excludeUnlockedNextLevel);
    List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(List<ZoneIntData> items, bool excludeLocked, bool excludeUnlockedNextLevel);
    List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(List<ZoneGiftConfig> gifts);
}

public interface IZoneUnlockLogic : IZoneUnlockDataProvider
{
    void SetFeatureUnlocked(ZoneTypeNames.Key zoneType, bool unlocked);
}
