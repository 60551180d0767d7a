namespace Modules.ZoneSimulation.Logic;

public interface IZonePitySystemInfo
{
    bool TryGetPitySettingKeyForReward(ZoneTypeNames.Key pityType, ZoneTypeNames.Key reward, out ZoneTypeNames.Key pitySettingKey);
    int GetPityCounter(ZoneTypeNames.Key pityType, ZoneTypeNames.Key pitySettingKey);
    int GetHardPity(ZoneTypeNames.Key pityType, ZoneTypeNames.Key pitySettingKey);

    /// <summary>Takes the rewards that a pity setting decides out of the table, and returns those settings.</summary>
    List<ZonePitySetting> ApplyPityConfig(ZonePityConfig pityConfig, ZoneWeightTableLogic.WeightRangeList lootTable);

    bool TryGetPityLoot(ZoneTypeNames.Key pityType, List<ZonePitySetting> pityList, ZoneRandomNumberGenerator random, out ZoneIntData loot);
}

public interface IZonePitySystemLogic : IZonePitySystemInfo
{
    void IncreasePityCounter(ZoneTypeNames.Key pityType, ZoneTypeNames.Key pitySettingKey, int increaseAmount);
    void ResetPityCounter(ZoneTypeNames.Key pityType, ZoneTypeNames.Key pitySettingKey);
}
