/*
 * Counts misses per pity type and setting, and turns them into the chance of a guaranteed-style
 * drop. ApplyPityConfig takes the rewards concerned out of the normal loot table and returns the
 * settings to roll, which TryGetPityLoot then tries. Afterwards the caller finds the setting of a
 * reward with TryGetPitySettingKeyForReward and increases or resets its counter. Both changes
 * refuse a setting that the design doesn't have.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Makes a rare card likelier the longer it doesn't appear, until it is certain. The code that rolls updates the counters.
/// </summary>
public sealed class ZonePitySystemLogic(IZoneLocator locator, IZoneListWriteAccess<ZonePityCounterState, Key> counters)
    : ZoneLogic(locator), IZonePitySystemLogic
{
    private const int Certain = 100;

    /// <summary>
    /// If several settings contain the reward, the first one in the design's order is returned.
    /// </summary>
    public bool TryGetPitySettingKeyForReward(Key pityType, Key reward, out Key pitySettingKey)
    {
        var settings = GetSettings(pityType);
        var isFound = settings.TryFindIndex(setting => setting.RewardTypes.Contains(reward), out var index);
        pitySettingKey = isFound ? settings[index].KeyId : Key.None;
        return isFound;
    }

    /// <summary>
    /// A pity type without a record and a setting without a counter both read as 0.
    /// </summary>
    public int GetPityCounter(Key pityType, Key pitySettingKey) =>
        counters.TryGet(pityType)?.PityCounters?.Find(counter => counter.ZoneType == pitySettingKey).Value ?? 0;

    public int GetHardPity(Key pityType, Key pitySettingKey) =>
        GetSettings(pityType).Find(setting => setting.KeyId == pitySettingKey).HardPityThreshold;

    /// <summary>
    /// Changes the caller's loot table, so that a pity reward can't also drop through its normal
    /// weight.
    /// </summary>
    public List<ZonePitySetting> ApplyPityConfig(ZonePityConfig pityConfig, ZoneWeightTableLogic.WeightRangeList lootTable)
    {
        var applied = new List<ZonePitySetting>();
        foreach (var setting in pityConfig.Pittys ?? [])
        {
            // A setting applies only if the table has all its rewards. Once applied, its rewards
            // are gone, so a later setting that shares one is skipped.
            if (!setting.RewardTypes.TrueForAll(reward => lootTable.Ranges.Exists(range => range.Key == reward)))
                continue;

            setting.RewardTypes.ForEach(reward => lootTable.Remove(reward));
            applied.Add(setting);
        }

        return applied;
    }

    /// <summary>Rolls all settings with one draw. An earlier one that is lucky therefore wins over a later one that is certain.</summary>
    public bool TryGetPityLoot(Key pityType, List<ZonePitySetting> pityList, ZoneRandomNumberGenerator random, out ZoneIntData loot)
    {
        var draw = random.Next(0, Certain);
        // With chances of 10 and 30, a draw of 5 hits the first setting, 20 the second, and 40
        // none.
        var isHit = pityList.TryFindIndex(setting => draw < GetChance(pityType, setting), out var index);
        // Only a hit draws a second number, which picks one of the setting's rewards with equal
        // odds.
        loot = isHit ? new(pityList[index].RewardTypes[random.Next(0, pityList[index].RewardTypes.Count)], 1) : ZoneIntData.None;
        return isHit;
    }

    public void IncreasePityCounter(Key pityType, Key pitySettingKey, int increaseAmount)
    {
        EnsureSettingExists(pityType, pitySettingKey, "increase");
        var entries = counters.TryGet(pityType)?.PityCounters ?? [];
        if (entries.TryFindIndex(counter => counter.ZoneType == pitySettingKey, out var index))
            entries[index] = new(pitySettingKey, entries[index].Value + increaseAmount);
        else
            entries.Add(new(pitySettingKey, increaseAmount));

        // Needed for the first miss of a pity type, when the list is new and not yet stored.
        counters.AddOrSet(pityType, new() { PityType = pityType, PityCounters = entries });
    }

    public void ResetPityCounter(Key pityType, Key pitySettingKey)
    {
        EnsureSettingExists(pityType, pitySettingKey, "reset");
        var entries = counters.TryGet(pityType)?.PityCounters ?? [];
        // A setting without a counter already reads as 0, so none is added.
        if (entries.TryFindIndex(counter => counter.ZoneType == pitySettingKey, out var index))
            entries[index] = new(pitySettingKey, 0);
    }

    /// <summary>
    /// The base rate applies up to the soft threshold, and Max keeps the extra from going negative.
    /// With rate 2, factor 3, and thresholds 10 and 20, 5 misses give 2, 12 misses give 2 + 2 * 2 *
    /// 3 = 14, and 20 misses give 100.
    /// </summary>
    private int GetChance(Key pityType, ZonePitySetting setting)
    {
        var misses = GetPityCounter(pityType, setting.KeyId);
        return misses >= setting.HardPityThreshold
            ? Certain
            : setting.SoftPityRate + Math.Max(0, (misses - setting.SoftPityThreshold) * setting.SoftPityRate * setting.SoftPityFactor);
    }

    private void EnsureSettingExists(Key pityType, Key pitySettingKey, string verb)
    {
        if (!GetSettings(pityType).Exists(setting => setting.KeyId == pitySettingKey))
            throw Refusal($"Cannot {verb} pity counter for invalid pitySettingKey");
    }

    private List<ZonePitySetting> GetSettings(Key pityType) => Design.PityConfig.Get(pityType).Pittys ?? [];
}
