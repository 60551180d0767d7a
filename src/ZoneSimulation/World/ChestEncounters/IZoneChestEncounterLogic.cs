/*
 * Splits the chest encounters into a part that only answers questions and a part that adds the
 * changes. Code that needs just the state can ask for IZoneChestEncounterInfo, while the actions
 * go through IZoneChestEncounterLogic.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneChestEncounterInfo
{
    bool IsNormalChestCooldownReady(DateTime dateTime);
    bool IsEpicChestCooldownReady(DateTime dateTime);
    bool CanSpawnEpicChest();
    int GetTotalSpawnPointCount();
    int GetSpawnedChestCount();
    bool ChestSpawnLimitReached();
    bool CanReceiveKeyFromBoat(DateTime dateTime);
    SpawnedChest? GetSpawnedChestBySpawnPoint(int point);
    /// <summary>
    /// Null as long as the state has no list, which differs from an empty list.
    /// </summary>
    IReadOnlyList<SpawnedChest>? GetSpawnedChests();
    ZoneIntData GetChestKeyRequirement(ChestRarity rarity);
    int GetChestHardCurrencyRequirement(ChestRarity rarity);
    ZoneIntData GetRewardForFinalBoatTask();
    IReadOnlyList<ZoneIntData> GetChestRewards(ChestRarity rarity, int rewardGroup);
    bool HasKeyToOpenChest(ChestRarity rarity);
    EntityId GetSpawnPointMarkerEntityId(int spawnPoint);
    List<EntityId> GetAllSpawnPointMarkerEntityIds();
    Key GetChestZoneTypeByRarity(ChestRarity rarity);
    bool IsFeatureUnlockedAndEnabled();
}

public interface IZoneChestEncounterLogic : IZoneChestEncounterInfo
{
    void SpawnChest(DateTime executionTime);
    /// <summary>
    /// A spawnPoint without a chest is refused. openWithKey chooses between paying the key and
    /// paying hard currency.
    /// </summary>
    void OpenChest(int spawnPoint, bool openWithKey);
    void StartCooldownForFinalBoatTaskReward(DateTime executionTime);
}
