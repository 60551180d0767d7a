namespace Modules.ZoneSimulation.Logic;

public interface IZoneNpcGachaNpcInfo
{
    int GetNpcLevel(ZoneTypeNames.Key npcType);
    bool IsNpcMaxLevel(ZoneTypeNames.Key npcType);
    bool IsMaxLevel(ZoneTypeNames.Key npcType, int level);
    bool IsNpcUnlocked(ZoneTypeNames.Key npcKey);
    bool IsShardUnlocked(ZoneTypeNames.Key shardType);
    IReadOnlyList<ZoneTypeNames.Key> GetAvailableNpcs();
    IReadOnlyList<ZoneLevelDefinition> GetLevelDefinitionsForNpc(ZoneTypeNames.Key npcKey);
    bool TryGetShardAmountForNextLevel(ZoneTypeNames.Key npcType, int currentLevel, out int amount);
    List<ZoneTypeNames.Key> GetBuddyDropLoot(ZoneTypeNames.Key npcType);
    EntityId GetEntityId(ZoneTypeNames.Key npcType);
    bool IsNpcBoostProcess(ZoneTypeNames.Key zoneType, ProcessId processId, EntityId entityId);
    bool IsNpcOnRiftCooldown(ZoneTypeNames.Key npcType, DateTime executionTime, out ProcessId cooldown);
    bool IsNpcRiftCooldownProcess(ZoneTypeNames.Key zoneType, ProcessId processId);
    bool TryGetNpcTheme(ZoneTypeNames.Key npcType, out ZoneTypeNames.Key theme);
    IEnumerable<ZoneTypeNames.Key> GetUnlockedAndUnassignedNpcs(DateTime executionTime);
}

public interface IZoneNpcGachaNpcLogic : IZoneNpcGachaNpcInfo
{
    IZoneListWriteAccess<ZoneNpcGachaNpcState, ZoneTypeNames.Key> NpcStatesData { get; }
    void LevelUpNpc(ZoneTypeNames.Key key);
    void CreateGachaNpcState(ZoneTypeNames.Key npcType);
    void StartNpcRiftCooldown(ZoneTypeNames.Key npcType);
    void SkipNpcRiftCooldown(ZoneTypeNames.Key npcType, bool payHardCurrency);
}
