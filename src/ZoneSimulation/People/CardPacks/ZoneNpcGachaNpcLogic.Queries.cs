/*
 * Answers questions about the characters' levels, prices, boosts and rests without changing
 * anything. The answers combine the player's records in _npcs with the design's cards. A character
 * without a record counts as level 0, so level and price queries also work before the first level
 * is bought. GetUnlockedAndUnassignedNpcs looks for idle characters and leaves the comparison with
 * the present worker to IsWantedBoost.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneNpcGachaNpcLogic
{
    public int GetNpcLevel(Key npcType) => _npcs.TryGet(npcType)?.Level ?? 0;

    public bool IsNpcUnlocked(Key npcKey) => GetNpcLevel(npcKey) > 0;

    public bool IsShardUnlocked(Key shardType) => Locator.UnlockLogic.IsTypeUnlocked(shardType);

    /// <summary>
    /// With 10 level definitions, level 10 is the highest. Without a list the count is 0, so even
    /// level 0 is the highest and no upgrade is possible.
    /// </summary>
    public bool IsMaxLevel(Key npcType, int level) => level >= (Design.NpcGachaConfig.Get(npcType).LevelDefinitions?.Count ?? 0);

    public bool IsNpcMaxLevel(Key npcType) => IsMaxLevel(npcType, GetNpcLevel(npcType));

    public EntityId GetEntityId(Key npcType) => _npcs.TryGet(npcType)?.EntityId ?? EntityId.Invalid;

    /// <summary>Returns the levels. The first entry is the step from level 0 to level 1.</summary>
    public IReadOnlyList<ZoneLevelDefinition> GetLevelDefinitionsForNpc(Key npcKey) => Design.GetCard(npcKey).LevelDefinitions ?? [];

    /// <summary>
    /// Returns the price of the next level. A negative level stands for the current one. At the highest level the amount is the last price,
    /// and without any levels it is -1.
    /// </summary>
    public bool TryGetShardAmountForNextLevel(Key npcType, int currentLevel, out int amount)
    {
        var level = currentLevel < 0 ? GetNpcLevel(npcType) : currentLevel;
        var steps = GetLevelDefinitionsForNpc(npcType);
        // The level doubles as the index of the next step. With prices 10, 20 and 50, level 1
        // gives 20 and true, while level 3 is capped to index 2 and gives 50 and false.
        amount = steps.Count == 0 ? -1 : steps[Math.Min(level, steps.Count - 1)].XpNeededForNextLevel;
        return level < steps.Count;
    }

    /// <summary>
    /// One of three reasons is enough: the shard is unlocked, the character has a level, or the
    /// player holds some of its shards. Each shard type needs a card, because GetNpcForShardType
    /// refuses one without.
    /// </summary>
    public IReadOnlyList<Key> GetAvailableNpcs() =>
    [
        .. ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.NpcGachaShard)
            .Select(shard => (Shard: shard, Npc: Cards.GetNpcForShardType(shard)))
            .Where(card => IsShardUnlocked(card.Shard) || IsNpcUnlocked(card.Npc) || Cards.GetNpcShards(card.Shard).Value > 0)
            .Select(card => card.Npc),
    ];

    /// <summary>
    /// A character whose loot table isn't found gives an empty list.
    /// </summary>
    public List<Key> GetBuddyDropLoot(Key npcType) =>
        Locator.RandomLootLogic.GetLootTable(Design.AdventureNpcConfig.Get(npcType).TreasureChestExtraLootTableId)
            ?.ItemsConfig.ConvertAll(item => item.Key) ?? [];

    /// <summary>
    /// A missing card and a card without a theme both give None and false.
    /// </summary>
    public bool TryGetNpcTheme(Key npcType, out Key theme)
    {
        theme = Design.NpcGachaConfig.TryGet(npcType)?.Theme ?? Key.None;
        return theme != Key.None;
    }

    /// <summary>
    /// A character can work through two kinds of process or through a speed boost on an entity, so
    /// a match with one of the three is enough.
    /// </summary>
    public bool IsNpcBoostProcess(Key zoneType, ProcessId processId, EntityId entityId) =>
        _npcs.TryGet(zoneType, out var npc)
        && (npc.ProductionAmountProcessId == processId
            || npc.ProductionAdditionalResourceProcessId == processId
            || npc.ProcessSpeedBoost == entityId);

    public bool IsNpcRiftCooldownProcess(Key zoneType, ProcessId processId) => _npcs.TryGet(zoneType)?.RiftCooldownProcessId == processId;

    /// <summary>
    /// A stored id alone doesn't prove a rest, so the process must also be running at the given
    /// time. The id is handed out even if the result is false.
    /// </summary>
    public bool IsNpcOnRiftCooldown(Key npcType, DateTime executionTime, out ProcessId cooldown)
    {
        cooldown = _npcs.TryGet(npcType)?.RiftCooldownProcessId ?? ProcessId.Invalid;
        return cooldown.IsValid && Locator.ProcessLogic.IsRunning(cooldown, executionTime);
    }

    /// <summary>
    /// Returns the idle characters whose latest level has a boost that some building doesn't have yet or only in a weaker form.
    /// </summary>
    public IEnumerable<Key> GetUnlockedAndUnassignedNpcs(DateTime executionTime)
    {
        // As an iterator, the method does its checks while the caller enumerates, not at the time
        // of the call.
        var records = _npcs.GetList();
        for (var i = 0; i < records.Count; i++)
        {
            var npc = records[i];
            var isIdle = npc.ProcessSpeedBoost.IsInvalid
                && npc.ProductionAmountProcessId.IsInvalid
                && npc.ProductionAdditionalResourceProcessId.IsInvalid;
            // Level 3 reads index 2, so only the rewards of the latest step count and those of
            // earlier steps are ignored.
            var rewards = isIdle && npc.Level > 0
                ? GetLevelDefinitionsForNpc(npc.Key).ElementAtOrDefault(npc.Level - 1).LevelUpRewards
                : null;
            if (rewards?.Exists(reward => IsWantedBoost(reward.ZoneType, executionTime)) == true)
                yield return npc.Key;
        }
    }

    /// <summary>
    /// A reward that is no boost, or whose building can't be used yet, is not wanted.
    /// </summary>
    private bool IsWantedBoost(Key reward, DateTime time)
    {
        var boosts = Locator.NpcGachaBoostLogic;
        if (!boosts.TryGetBoostConfigForReward(reward, out var boost) || IsBoostBuildingUnderConstruction(boost.Target))
            return false;

        var kind = ZoneKeyLookUp.GetArchetype(reward);
        // Without a worker, any boost is wanted. Otherwise the worker's best one must be strictly
        // weaker: 20 against 20 is no gain.
        return boosts.GetAssignedNpc(boost.Target, kind, time) is not { } worker
            || boosts.GetHighestUnlockedBoostPercentage(worker.Key, boost.Target, kind) < boost.GetStrength();
    }

    /// <summary>Whether the building can't be used yet. This is also true if there is none.</summary>
    private bool IsBoostBuildingUnderConstruction(Key boostTarget) =>
        Locator.EntityQuery.GetAll(Has.ZoneTypeState, EntityIdConstants.HomeStage, boostTarget)
            .All(Locator.ConstructionLogic.IsUnderConstruction);
}
