/*
 * Defines the state of the characters that cards unlock: level, shards needed, theme and rift
 * cooldown. The info interface only reads, and the logic interface changes.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneNpcGachaNpcInfo
{
    int GetNpcLevel(Key npcType);
    bool IsNpcMaxLevel(Key npcType);
    /// <summary>
    /// Checks any given level, whereas IsNpcMaxLevel asks about the character's own.
    /// </summary>
    bool IsMaxLevel(Key npcType, int level);
    bool IsNpcUnlocked(Key npcKey);
    bool IsShardUnlocked(Key shardType);
    IReadOnlyList<Key> GetAvailableNpcs();
    IReadOnlyList<ZoneLevelDefinition> GetLevelDefinitionsForNpc(Key npcKey);
    bool TryGetShardAmountForNextLevel(Key npcType, int currentLevel, out int amount);
    List<Key> GetBuddyDropLoot(Key npcType);
    EntityId GetEntityId(Key npcType);
    bool IsNpcBoostProcess(Key zoneType, ProcessId processId, EntityId entityId);
    bool IsNpcOnRiftCooldown(Key npcType, DateTime executionTime, out ProcessId cooldown);
    bool IsNpcRiftCooldownProcess(Key zoneType, ProcessId processId);
    bool TryGetNpcTheme(Key npcType, out Key theme);
    IEnumerable<Key> GetUnlockedAndUnassignedNpcs(DateTime executionTime);
}

public interface IZoneNpcGachaNpcLogic : IZoneNpcGachaNpcInfo
{
    /// <summary>
    /// Gives direct write access to the states. The migration uses it to set a level without going
    /// through LevelUpNpc.
    /// </summary>
    IZoneListWriteAccess<ZoneNpcGachaNpcState, Key> NpcStatesData { get; }
    void LevelUpNpc(Key key);
    void CreateGachaNpcState(Key npcType);
    void StartNpcRiftCooldown(Key npcType);
    void SkipNpcRiftCooldown(Key npcType, bool payHardCurrency);
}
