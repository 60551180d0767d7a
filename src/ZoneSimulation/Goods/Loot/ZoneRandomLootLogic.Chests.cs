/*
 * Builds the contents of a container from its loot config and a random generator.
 * CollectLootWithSeed adds the fixed loot and passes the table to RollLoot, which rolls either
 * plainly or, for card packs with a pity type, through RollCards. Nothing is granted, but rolling
 * cards does change the pity counters. The same seed can therefore give other cards later, and a
 * pack must not be rolled just for a preview.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>The contents of treasures, challenge rewards and card packs: first their fixed loot, and then what is rolled.</summary>
public sealed partial class ZoneRandomLootLogic
{
    /// <summary>
    /// Seeds a new generator on each call, so the rolls don't depend on earlier ones.
    /// </summary>
    public IReadOnlyDictionary<Key, int> CollectLootWithSeed(EntityId entityId, ulong randomSeed)
    {
        var random = new ZoneRandomNumberGenerator();
        random.Seed(randomSeed);
        return CollectLootWithSeed(Locator.ZoneTypeLogic.Get(entityId), random);
    }

    /// <summary>
    /// Throws if the type has no loot config. Without a loot table, the result is just the fixed
    /// loot.
    /// </summary>
    public IReadOnlyDictionary<Key, int> CollectLootWithSeed(Key lootZoneKey, ZoneRandomNumberGenerator random)
    {
        if (!Design.CollectableLoot.TryGet(lootZoneKey, out var config))
            throw Refusal($"Unable to find loot config for ZoneType '{NameOf(lootZoneKey)}'");

        var rewards = new Dictionary<Key, int>();
        foreach (var loot in config.Loot ?? [])
            rewards.AddResource(loot.Resource, loot.DefaultValue);

        if (GetLootTable(config.LootTableId) is { } table)
            RollLoot(lootZoneKey, table, random, rewards);

        return rewards;
    }

    private void RollLoot(Key type, ZoneWeightTableConfig table, ZoneRandomNumberGenerator random, Dictionary<Key, int> rewards)
    {
        var rolls = GetRolls(type, ". Since a LootTableId has been defined in the loot config, you must define a roll count as well.");
        var pityType = FindPityType(type, table);
        if (pityType == Key.None)
            RetrieveRandomLoot(table, rolls.RewardRollCount, rolls.PickUniqueFromLootTable, random, rewards);
        else
            RollCards(type, pityType, table, rolls.RewardRollCount, random, rewards);
    }

    private ZoneRandomRewardRollCountConfig GetRolls(Key type, string hint = "") =>
        Design.RandomRewardRollCountConfigs.TryGet(type)
        ?? throw Refusal($"Unable to find a ZoneRandomRewardRollCountConfig for {NameOf(type)}{hint}");

    /// <summary>
    /// One shard among the table's direct entries is enough to choose the shard pity; a table
    /// without shards uses the rarity pity. Key.None leads to a plain roll.
    /// </summary>
    private Key FindPityType(Key type, ZoneWeightTableConfig table)
    {
        if (!ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.NpcGachaPack))
            return Key.None;

        var pack = Design.NpcGachaPackConfig.Get(type);
        return table.ItemsConfig.Exists(item => IsShard(item.Key)) ? pack.ShardPityType : pack.RarityPityType;
    }

    /// <summary>Rolls cards one by one, because every card changes the chances of the next.</summary>
    private void RollCards(
        Key pack, Key pityType, ZoneWeightTableConfig table, int rollCount, ZoneRandomNumberGenerator random, Dictionary<Key, int> rewards)
    {
        // The ranges and the pity list are built once and serve the whole pack.
        var ranges = CreateRanges(table);
        var pityList = Locator.PitySystemLogic.ApplyPityConfig(Design.PityConfig.Get(pityType), ranges);
        for (var i = 0; i < rollCount; i++)
        {
            // Pity gets the first chance. Its card is added here, while GetLootFromFlatLootTable
            // adds its own, so adding after the branch would count a card twice.
            if (Locator.PitySystemLogic.TryGetPityLoot(pityType, pityList, random, out var card))
                rewards.AddResource(card);
            else
                card = GetLootFromFlatLootTable(random, ranges, rewards);

            CountCard(pack, pityType, card.ZoneType);
        }
    }

    /// <summary>
    /// Raises the counters before resetting the one that was hit; in the other order, the hit
    /// itself would already count towards the next pity. A shard updates the shard counters and
    /// then those of its rarity. Any other card stands for its own rarity and skips the first step.
    /// </summary>
    private void CountCard(Key pack, Key pityType, Key card)
    {
        var rarity = card;
        if (IsShard(card))
        {
            rarity = Locator.NpcGachaLogic.GetShardRarity(card);
            Locator.NpcGachaLogic.IncreaseShardPityCounters(pack, rarity);
            ResetPity(pityType, card);
        }

        Locator.NpcGachaLogic.IncreaseRarityPityCounters(pack);
        ResetPity(pityType, rarity);
    }

    /// <summary>
    /// A reward without a pity setting resets nothing.
    /// </summary>
    private void ResetPity(Key pityType, Key reward)
    {
        if (Locator.PitySystemLogic.TryGetPitySettingKeyForReward(pityType, reward, out var setting))
            Locator.PitySystemLogic.ResetPityCounter(pityType, setting);
    }

    private static bool IsShard(Key type) => ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.NpcGachaShard);
}
