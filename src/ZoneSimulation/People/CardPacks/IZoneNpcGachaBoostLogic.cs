/*
 * Defines how characters boost buildings. The info interface answers which character is assigned,
 * unlocked or free for a building and a kind of boost; the logic interface adds the calls that
 * change assignments and roll boosts for a production process. Kinds of boost are told apart by
 * archetype, or by the config table that is passed in.
 */
using System.Diagnostics.CodeAnalysis;

namespace Modules.ZoneSimulation.Logic;

public interface IZoneNpcGachaBoostInfo
{
    ZoneNpcGachaNpcState? GetAssignedNpc(Key buildingKey, ZoneArchetype boostType, DateTime startProductionTime);
    bool IsBoostActive(ProcessId productionProcessId, ZoneArchetype boostArchetype);
    /// <summary>
    /// The result is nullable, so check it before using it as a target.
    /// </summary>
    Key? GetActiveBoostAssignment(Key npcKey, ZoneArchetype boostArchetype);
    int GetHighestUnlockedBoostPercentage(Key npcKey, Key buildingKey, ZoneArchetype boostType);
    /// <summary>
    /// The table chooses the kind of boost through T. As T is a struct, boostConfig is never null,
    /// and only the return value tells whether it was found.
    /// </summary>
    bool TryGetHighestUnlockedBoostConfigForNpcLevel<T>(
        Key npcKey, Key buildingKey, out T boostConfig, IZoneListReadAccess<T, Key> table)
        where T : struct, IZoneBoostConfig;
    Dictionary<Key, IZoneBoostConfig> GetUnlockedNpcsForBoostType(ZoneArchetype boostType, Key buildingKey);
    Dictionary<Key, IZoneBoostConfig> GetUnlockedAndUnassignedNpcsForBoostType(
        ZoneArchetype boostType, Key buildingKey, DateTime startProductionTime);
    Dictionary<Key, IZoneBoostConfig> GetLockedNpcsForBoostType(ZoneArchetype boostType, Key buildingKey);
    bool TryGetAssignedBoostBuilding(
        Key npcType, ZoneArchetype boostType, DateTime startProductionTime, out Key zoneType);
    bool IsBoostSupported(ZoneArchetype targetArchetype, ZoneArchetype boostArchetype);
    bool TryGetAllBoostConfigTypesForNpcLevel(Key npcKey, int level, out List<IZoneBoostConfig> boostConfigs);
    /// <summary>
    /// The compiler treats boostConfig as not null only after the method has returned true.
    /// </summary>
    bool TryGetBoostConfigForReward(Key reward, [NotNullWhen(true)] out IZoneBoostConfig? boostConfig);
    Key GetBoostTargetType(Key boostType);
    bool IsAnyBoostAvailableForBuilding(Key buildingKey);
    Key GetMainBuildingKey(Key buildingKey);
    /// <summary>
    /// Takes the level as an argument, so it can also answer for a level that the character doesn't
    /// have yet.
    /// </summary>
    bool TryGetHighestUnlockedBoostConfigForNpcLevel<T>(
        Key npcKey,
        Key buildingKey,
        int npcLevel,
        out T boostConfig,
        IZoneListReadAccess<T, Key> table)
        where T : struct, IZoneBoostConfig;
}

public interface IZoneNpcGachaBoostLogic : IZoneNpcGachaBoostInfo
{
    /// <summary>
    /// Process, start and duration come from the caller, so the production must be known before its
    /// boosts are rolled.
    /// </summary>
    void RollProductionAmountBoosts(ProcessId processId, EntityId buildingEntityId, DateTime startProductionTime, TimeSpan duration);
    void RollProductionAdditionalResourceBoosts(
        ProcessId processId, EntityId buildingEntityId, DateTime startProductionTime, TimeSpan duration, ZoneIntData[] additionalResources);
    void AssignNpc(Key npcKey, ZoneArchetype boostArchetype, Key targetKey);
    /// <summary>
    /// The amount is passed by reference, so the caller must go on with the value as it is after
    /// the call.
    /// </summary>
    void RollProductionAmountConversionMilestoneBoost(EntityId buildingEntityId, int milestoneIndex, ref ZoneIntData zoneIntData);
    void TryRollConversionBuildingRefundBoost(EntityId buildingId, Key conversionItem, int amount);
    void RemoveNpcFromAssignment(Key npcKey, DateTime executionTime);
    void UpdateNpcSpeedProcessAssignment(ZoneNpcGachaNpcState npcState);
    int CleanupOldNpcProcesses();
}
