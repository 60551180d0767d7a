/*
 * Defines the pity rules, with counters kept per pity type and setting key.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZonePitySystemInfo
{
    bool TryGetPitySettingKeyForReward(Key pityType, Key reward, out Key pitySettingKey);
    int GetPityCounter(Key pityType, Key pitySettingKey);
    int GetHardPity(Key pityType, Key pitySettingKey);

    /// <summary>Removes the rewards that a pity setting decides from the table, and returns those settings.</summary>
    List<ZonePitySetting> ApplyPityConfig(ZonePityConfig pityConfig, ZoneWeightTableLogic.WeightRangeList lootTable);

    /// <summary>
    /// Takes as pityList the settings that ApplyPityConfig returned, so that call comes first. On
    /// false, loot must not be used.
    /// </summary>
    bool TryGetPityLoot(Key pityType, List<ZonePitySetting> pityList, ZoneRandomNumberGenerator random, out ZoneIntData loot);
}

public interface IZonePitySystemLogic : IZonePitySystemInfo
{
    void IncreasePityCounter(Key pityType, Key pitySettingKey, int increaseAmount);
    void ResetPityCounter(Key pityType, Key pitySettingKey);
}
