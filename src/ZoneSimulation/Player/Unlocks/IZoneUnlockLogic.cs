/*
 * Separates the questions about what is unlocked from the one change that can be made,
 * SetFeatureUnlocked. Locks come in three kinds, by level, by quest and by required building, and
 * IsTypeUnlocked combines them for a type. For quests and buildings, a Has method tells whether
 * such a condition is configured, and the matching Get method refuses if there is none, so ask Has
 * first.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneUnlockDataProvider
{
    bool IsTypeUnlocked(Key zoneType);
    bool IsEntityUnlocked(EntityId entityId);
    bool IsFeatureUnlocked(Key zoneType);
    bool HasLevelUnlockFeature(Key zoneType);
    /// <summary>
    /// Gives 0 for a type without a configured level, which callers can read as available from the
    /// start as far as levels go.
    /// </summary>
    int GetUnlockLevel(Key zoneType);
    bool IsLockedByLevel(Key zoneType);
    bool HasQuestUnlockFeature(Key zoneType);
    bool HasQuestUnlockFeature(UnveilGroupId unveilGroupId);
    bool HasQuestUnlockFeature(EntityId entityId);
    List<EntityId> GetUnlockQuest(Key zoneType);
    List<EntityId> GetUnlockQuest(UnveilGroupId unveilGroupId);
    List<EntityId> GetUnlockQuest(EntityId entityId);
    /// <summary>
    /// Ask HasQuestUnlockFeature first, because a type without quests is reported as locked here.
    /// </summary>
    bool IsLockedByQuest(Key zoneType);
    bool HasRequiredBuildingUnlockFeature(Key zoneType);
    bool IsLockedByRequiredBuilding(Key zoneType);
    List<Key> GetUnlockRequiredBuildings(Key zoneType);
    List<ZoneRecipeConfig> GetNewUnlockedRecipesAtLevel(int currentPlayerLevel);
    List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(
        List<Key> recipes, bool excludeLocked, bool excludeUnlockedNextLevel, DateTime executionTime);
    List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(
        IReadOnlyList<ZoneRecipeConfig> recipes,
        bool excludeLocked,
        bool excludeUnlockedNextLevel,
        DateTime executionTime,
        Key buildingType);
    List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(
        List<ItemDeductionInfo> missingItems, bool excludeLocked, bool excludeUnlockedNextLevel);
    List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(List<ZoneIntData> items, bool excludeLocked, bool excludeUnlockedNextLevel);
    List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(List<ZoneGiftConfig> gifts);
}

public interface IZoneUnlockLogic : IZoneUnlockDataProvider
{
    void SetFeatureUnlocked(Key zoneType, bool unlocked);
}
