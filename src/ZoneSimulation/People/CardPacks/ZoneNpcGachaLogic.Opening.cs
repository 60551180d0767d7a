/*
 * Opens a pack by taking its price, rolling the loot from a seed and granting the result. The loot
 * table yields types with amounts, and RollShards turns each rarity among them into that many
 * shards. If the pack has pity for shards, each shard is drawn singly and then changes the
 * counters. The draws share one generator, so adding, dropping or moving one changes the results
 * of those after it.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Opens packs. The loot of a pack consists of rarities, each of which becomes a shard. The server makes the same draws in the same order.
/// </summary>
public sealed partial class ZoneNpcGachaLogic
{
    private IZonePitySystemLogic Pity => Locator.PitySystemLogic;

    public void OpenNpcGachaPack(Key packType, ulong randomSeed)
    {
        // Payment comes first, so a refusal happens before anything is drawn or counted.
        Pay(Design.NpcGachaPackConfig.Get(packType));

        var random = new ZoneRandomNumberGenerator();
        random.Seed(randomSeed);
        var rewards = RollRandomRewards(packType, random);
        GrantAll(rewards.ToList());
        Publish(new ZoneNpcGachaPackOpenedEvent(packType, rewards));
        Locator.QuestSystems.GachaPackOpened(packType);
    }

    /// <summary>
    /// Equal weights give each unlocked shard of the rarity the same chance: with four of them, 1
    /// in 4.
    /// </summary>
    public List<ZoneWeightTableItemConfig> GetPossibleShardRewards(Key rarityType) =>
    [
        .. Design.NpcGachaConfig
            .Where(card => card.RarityType == rarityType && Locator.UnlockLogic.IsTypeUnlocked(card.ShardType))
            .Select(card => new ZoneWeightTableItemConfig { Key = card.ShardType, Weight = 1, Amount = 1 }),
    ];

    /// <summary>Adds the shards that can only be won through pity, because their characters are still locked.</summary>
    public void AddMissingPityRewardsForRarity(ZonePityConfig shardPityConfig, Key rarityType, ZoneWeightTableLogic.WeightRangeList ranges)
    {
        foreach (var shard in GetShardSettings(shardPityConfig, rarityType).SelectMany(setting => setting.RewardTypes))
        {
            // Shards of unlocked characters are in the ranges already. Adding them again would
            // raise their chance.
            if (!ranges.Ranges.Exists(range => range.Key == shard))
                ranges.Add(new() { Key = shard, Amount = 1, Weight = 1 });
        }
    }

    public void IncreaseRarityPityCounters(Key packType)
    {
        var pity = GetPityConfig(Design.NpcGachaPackConfig.Get(packType).RarityPityType, "rarity");
        // A pity table can also have settings for other keys, so only those for rarities are
        // counted.
        foreach (var setting in pity.Pittys?.FindAll(setting => IsRarity(setting.KeyId)) ?? [])
            Pity.IncreasePityCounter(pity.ZoneType, setting.KeyId, 1);
    }

    /// <summary>
    /// Counts one drawn shard. Only the settings for shards of the same rarity go up.
    /// </summary>
    public void IncreaseShardPityCounters(Key packType, Key rarity)
    {
        var pity = GetPityConfig(Design.NpcGachaPackConfig.Get(packType).ShardPityType, "shard");
        foreach (var setting in GetShardSettings(pity, rarity))
            Pity.IncreasePityCounter(pity.ZoneType, setting.KeyId, 1);
    }

    private void Pay(ZoneNpcGachaPackConfig pack)
    {
        // The order matters: the daily pack is free whatever price it has, a pack with a price is
        // paid for, and one without a price is taken from the player's packs.
        if (pack.ZoneType == Key.NpcGachaPackDailyFree)
            UseDailyFreePack();
        else if (pack.Price.ZoneType != Key.None)
            Locator.ItemLogic.Deduct([pack.Price], useHardCurrency: pack.Price.ZoneType == Key.HardCurrency);
        else
            DeductPacks(pack.ZoneType, 1);
    }

    private void UseDailyFreePack()
    {
        if (!IsDailyFreePackAvailable(Now))
            throw Refusal("No daily free pack available");

        State = State with { LastDailyFreePackOpening = Now };
    }

    private Dictionary<Key, int> RollRandomRewards(Key packType, ZoneRandomNumberGenerator random)
    {
        var rewards = new Dictionary<Key, int>();
        foreach (var (type, amount) in Locator.RandomLootLogic.CollectLootWithSeed(packType, random))
        {
            // A rarity is not a reward itself. Its amount says how many shards to draw.
            if (IsRarity(type))
                RollShards(packType, type, amount, random, rewards);
            else
                rewards.AddResource(type, amount);
        }

        return rewards;
    }

    private void RollShards(Key packType, Key rarity, int count, ZoneRandomNumberGenerator random, Dictionary<Key, int> rewards)
    {
        var table = new ZoneWeightTableConfig
        {
            TableId = $"RarityShardDynamicGroup{NameOf(rarity)}",
            ItemsConfig = GetPossibleShardRewards(rarity),
        };

        if (!Design.PityConfig.TryGet(Design.NpcGachaPackConfig.Get(packType).ShardPityType, out var pity))
        {
            // Without pity there are no counters to update between draws, so all shards are drawn
            // in one call.
            Locator.RandomLootLogic.RetrieveRandomLoot(table, count, pickUnique: false, random, rewards);
            return;
        }

        var ranges = Locator.WeightTableDataProvider.CreateAvailableWeightRanges(table);
        AddMissingPityRewardsForRarity(pity, rarity, ranges);
        // Needs the shards of locked characters in the ranges, so they are added before. It can
        // also take entries out, which is why the ranges may be empty afterwards.
        var settings = Pity.ApplyPityConfig(pity, ranges);

        // If pity decides about every shard, the pack must still contain one when none was due.
        if (ranges.Ranges.Count == 0)
            ranges = Locator.WeightTableDataProvider.CreateAvailableWeightRanges(table);

        // A count of 3 means three separate draws, because the counters change after each one.
        for (var i = 0; i < count; i++)
        {
            // Pity goes first, and the ranges are used only if it gives nothing. Its shard is
            // added here, while the other call receives the rewards and adds to them itself.
            if (Pity.TryGetPityLoot(pity.ZoneType, settings, random, out var shard))
                rewards.AddResource(shard);
            else
                shard = Locator.RandomLootLogic.GetLootFromFlatLootTable(random, ranges, rewards);

            // A draw without a result leaves the counters alone.
            if (shard.ZoneType != Key.None)
                CountShard(packType, pity.ZoneType, shard.ZoneType);
        }
    }

    private void CountShard(Key packType, Key pityType, Key shard)
    {
        // The increase must come before the reset. With counters of 4 and 7 in one rarity, winning
        // the first makes them 5 and 8, and then the first starts over. In reverse order the shard
        // just won would already have one count.
        IncreaseShardPityCounters(packType, GetShardRarity(shard));
        if (Pity.TryGetPitySettingKeyForReward(pityType, shard, out var setting))
            Pity.ResetPityCounter(pityType, setting);
    }

    /// <summary>
    /// A pack without pity is refused, so callers must check for it first, as RollShards does.
    /// </summary>
    private ZonePityConfig GetPityConfig(Key pityType, string kind) =>
        pityType != Key.None ? Design.PityConfig.Get(pityType) : throw Refusal($"Cannot increase {kind} pity counter for invalid pack");

    /// <summary>
    /// The rarity is that of the shard in the setting's key. A table without settings gives an
    /// empty list.
    /// </summary>
    private List<ZonePitySetting> GetShardSettings(ZonePityConfig pity, Key rarity) =>
        pity.Pittys?.FindAll(setting => IsShard(setting.KeyId) && GetShardRarity(setting.KeyId) == rarity) ?? [];
}
