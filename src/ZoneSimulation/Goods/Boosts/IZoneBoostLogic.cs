namespace Modules.ZoneSimulation.Logic;

public interface IIZoneBoostInfo
{
    int GetProcessSpeedModifier(EntityId entityId, DateTime startTime, TimeSpan duration);
    int GetBoostedOrderRewardAmount(ZoneTypeNames.Key orderNpc, ZoneTypeNames.Key itemType, int defaultAmount, DateTime atTime);
    int GetOrderRewardModifier(ZoneTypeNames.Key orderNpc, ZoneTypeNames.Key itemType, DateTime atTime);
    int GetBuddyRewardChanceModifier(ZoneTypeNames.Key buddyNpc, DateTime atTime);
    bool IsBoostActiveInTimeFrame(EntityId boostId, DateTime atTime, TimeSpan duration, bool isOnlyAffectingFullEnclosingProcesses);
    bool IsBoostActiveInTimeFrame(ProcessId boostProcess, DateTime atTime, TimeSpan checkDuration);
    string GetBoostEffectText(ZoneTypeNames.Key boostType);
    string GetBoostEffectText(int percent, int additional, ZoneArchetype boostArchetype);
    int GetBuddyDropBoost(ZoneTypeNames.Key boostType);
    bool IsMatchingFilter<T>(
        T boost, ProcessId processFilter, EntityId entityFilter, ZoneTypeNames.Key typeFilter)
        where T : struct, ITargetedBoost;
    int GetBoostedProductionAmount(int defaultAmount, DateTime startTime, TimeSpan duration, ProcessId processId, EntityId entityId);
    List<ZoneIntData> GetBoostedProductionAdditionalResources(
        DateTime startTime, TimeSpan duration, ProcessId processId, EntityId entityId);
    bool IsProcessWithParentValid<T>(T boost, DateTime checkTime, TimeSpan duration) where T : struct, ITargetedBoost;
    bool TryGetSpeedBoostModifier(EntityId boostId, out int modifier);
    int GetStageResourceLootBoost(ZoneTypeNames.Key lootType, DateTime atTime);
    bool IsStageResourceLootBoostActive(ZoneTypeNames.Key lootType, DateTime atTime);
    bool IsStageResourceLootBoostTypeActive(ZoneTypeNames.Key boostType, DateTime atTime);
    DateTime GetStageResourceLootBoostEndTime(ZoneTypeNames.Key boostType);
}

public interface IZoneBoostLogic : IIZoneBoostInfo
{
    IZoneListWriteAccess<ZoneProcessSpeedBoostState, EntityId> ProcessSpeedBoostData { get; }
    IZoneListWriteAccess<ZoneProductionAmountBoostState, EntityId> ProductionAmountBoostData { get; }
    IZoneListWriteAccess<ZoneProductionAdditionalResourceBoostsState, EntityId> ProductionAdditionalResourceBoostsData { get; }
    IZoneListWriteAccess<ZoneOrderRewardBoostState, EntityId> OrderRewardBoostData { get; }
    IZoneListWriteAccess<ZoneBuddyDropBoostState, EntityId> BuddyDropBoostData { get; }
    IZoneListWriteAccess<ZoneEnergyBoostState, ZoneTypeNames.Key> EnergyBoostData { get; }
    IZoneListWriteAccess<ZoneStageResourceLootBoostState, EntityId> StageResourceLootBoostData { get; }
    EntityId AddBoost(ZoneTypeNames.Key boostType, EntityId targetEntity);

    /// <summary>Refuses as <see cref="AddBoost"/> would. To be asked before a boost is charged.</summary>
    void EnsureAddable(ZoneTypeNames.Key boostType);

    void StopAllBoosts();
    void StopBoost(EntityId boostId);
    void CleanUpOldBoosts();
    void StopAllOldFriendshipBoosts(
        DateTime executionTime,
        HashSet<ZoneTypeNames.Key> processSpeedBoosts,
        HashSet<ZoneTypeNames.Key> orderRewardBoosts,
        HashSet<ZoneTypeNames.Key> buddyDropBoosts);
    EntityId AddProcessSpeedBoost(
        ZoneTypeNames.Key boostType,
        int percent,
        TimeSpan duration,
        EntityId targetEntity,
        ZoneTypeNames.Key targetType,
        bool isOnlyAffectingFullEnclosingProcesses);
    EntityId AddProductionAmountBoost(
        ZoneTypeNames.Key boostType,
        int percent,
        int additional,
        DateTime startTime,
        TimeSpan duration,
        EntityId targetEntity,
        ZoneTypeNames.Key targetType,
        ProcessId targetProcess,
        bool isOnlyAffectingFullEnclosingProcesses,
        ProcessId parentProcess);
    EntityId AddProductionAdditionalResourceBoost(
        ZoneTypeNames.Key boostType,
        ZoneIntData[] additionalResources,
        DateTime startTime,
        TimeSpan duration,
        EntityId targetEntity,
        ZoneTypeNames.Key targetType,
        ProcessId targetProcess,
        bool isOnlyAffectingFullEnclosingProcesses,
        ProcessId parentProcess);
    void AddStageResourceLootBoost(ZoneTypeNames.Key boostType);
    int ApplyProductionAmountBoostModifiers(int defaultAmount, int totalModifier, int totalAdditional);
}
