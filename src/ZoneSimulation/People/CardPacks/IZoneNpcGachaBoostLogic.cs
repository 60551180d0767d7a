using System.Diagnostics.CodeAnalysis;

namespace Modules.ZoneSimulation.Logic;

public interface IZoneNpcGachaBoostInfo
{
    ZoneNpcGachaNpcState? GetAssignedNpc(ZoneTypeNames.Key buildingKey, ZoneArchetype boostType, DateTime startProductionTime);
    bool IsBoostActive(ProcessId productionProcessId, ZoneArchetype boostArchetype);
    ZoneTypeNames.Key? GetActiveBoostAssignment(ZoneTypeNames.Key npcKey, ZoneArchetype boostArchetype);
    int GetHighestUnlockedBoostPercentage(ZoneTypeNames.Key npcKey, ZoneTypeNames.Key buildingKey, ZoneArchetype boostType);
    bool TryGetHighestUnlockedBoostConfigForNpcLevel<T>(
        ZoneTypeNames.Key npcKey, ZoneTypeNames.Key buildingKey, out T boostConfig, IZoneListReadAccess<T, ZoneTypeNames.Key> table)
        where T : struct, IZoneBoostConfig;
    Dictionary<ZoneTypeNames.Key, IZoneBoostConfig> GetUnlockedNpcsForBoostType(ZoneArchetype boostType, ZoneTypeNames.Key buildingKey);
    Dictionary<ZoneTypeNames.Key, IZoneBoostConfig> GetUnlockedAndUnassignedNpcsForBoostType(
        ZoneArchetype boostType, ZoneTypeNames.Key buildingKey, DateTime startProductionTime);
    Dictionary<ZoneTypeNames.Key, IZoneBoostConfig> GetLockedNpcsForBoostType(ZoneArchetype boostType, ZoneTypeNames.Key buildingKey);
    bool TryGetAssignedBoostBuilding(
        ZoneTypeNames.Key npcType, ZoneArchetype boostType, DateTime startProductionTime, out ZoneTypeNames.Key zoneType);
    bool IsBoostSupported(ZoneArchetype targetArchetype, ZoneArchetype boostArchetype);
    bool TryGetAllBoostConfigTypesForNpcLevel(ZoneTypeNames.Key npcKey, int level, out List<IZoneBoostConfig> boostConfigs);
    bool TryGetBoostConfigForReward(ZoneTypeNames.Key reward, [NotNullWhen(true)] out IZoneBoostConfig? boostConfig);
    ZoneTypeNames.Key GetBoostTargetType(ZoneTypeNames.Key boostType);
    bool IsAnyBoostAvailableForBuilding(ZoneTypeNames.Key buildingKey);
    ZoneTypeNames.Key GetMainBuildingKey(ZoneTypeNames.Key buildingKey);
    bool TryGetHighestUnlockedBoostConfigForNpcLevel<T>(
        ZoneTypeNames.Key npcKey,
        ZoneTypeNames.Key buildingKey,
        int npcLevel,
        out T boostConfig,
        IZoneListReadAccess<T, ZoneTypeNames.Key> table)
        where T : struct, IZoneBoostConfig;
}

public interface IZoneNpcGachaBoostLogic : IZoneNpcGachaBoostInfo
{
    void RollProductionAmountBoosts(ProcessId processId, EntityId buildingEntityId, DateTime startProductionTime, TimeSpan duration);
    void RollProductionAdditionalResourceBoosts(
        ProcessId processId, EntityId buildingEntityId, DateTime startProductionTime, TimeSpan duration, ZoneIntData[] additionalResources);
    void AssignNpc(ZoneTypeNames.Key npcKey, ZoneArchetype boostArchetype, ZoneTypeNames.Key targetKey);
    void RollProductionAmountConversionMilestoneBoost(EntityId buildingEntityId, int milestoneIndex, ref ZoneIntData zoneIntData);
    void TryRollConversionBuildingRefundBoost(EntityId buildingId, ZoneTypeNames.Key conversionItem, int amount);
    void RemoveNpcFromAssignment(ZoneTypeNames.Key npcKey, DateTime executionTime);
    void UpdateNpcSpeedProcessAssignment(ZoneNpcGachaNpcState npcState);
    int CleanupOldNpcProcesses();
}
