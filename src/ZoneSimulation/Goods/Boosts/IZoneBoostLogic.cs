/*
 * Separates asking about boosts from changing them. IIZoneBoostInfo answers what applies to a
 * process, an order or a loot type, and IZoneBoostLogic adds the stored lists and the calls that
 * add, stop and clean up boosts. Queries for a time frame get its start and duration from the
 * caller, so they can also be asked about a batch that starts later. When a boost costs something,
 * EnsureAddable comes first, then the charge, then AddBoost.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Every member returns a value and none hands out write access, so code that only reads boosts can
/// depend on this alone.
/// </summary>
public interface IIZoneBoostInfo
{
    int GetProcessSpeedModifier(EntityId entityId, DateTime startTime, TimeSpan duration);
    int GetBoostedOrderRewardAmount(Key orderNpc, Key itemType, int defaultAmount, DateTime atTime);
    int GetOrderRewardModifier(Key orderNpc, Key itemType, DateTime atTime);
    int GetBuddyRewardChanceModifier(Key buddyNpc, DateTime atTime);
    bool IsBoostActiveInTimeFrame(EntityId boostId, DateTime atTime, TimeSpan duration, bool isOnlyAffectingFullEnclosingProcesses);
    bool IsBoostActiveInTimeFrame(ProcessId boostProcess, DateTime atTime, TimeSpan checkDuration);
    string GetBoostEffectText(Key boostType);
    string GetBoostEffectText(int percent, int additional, ZoneArchetype boostArchetype);
    int GetBuddyDropBoost(Key boostType);
    /// <summary>
    /// The struct constraint lets the state structs be passed without boxing them as
    /// ITargetedBoost.
    /// </summary>
    bool IsMatchingFilter<T>(
        T boost, ProcessId processFilter, EntityId entityFilter, Key typeFilter)
        where T : struct, ITargetedBoost;
    /// <summary>
    /// Takes both the process and the entity because a boost can target either one, and a time
    /// frame because a batch lasts from its start to its end.
    /// </summary>
    int GetBoostedProductionAmount(int defaultAmount, DateTime startTime, TimeSpan duration, ProcessId processId, EntityId entityId);
    List<ZoneIntData> GetBoostedProductionAdditionalResources(
        DateTime startTime, TimeSpan duration, ProcessId processId, EntityId entityId);
    bool IsProcessWithParentValid<T>(T boost, DateTime checkTime, TimeSpan duration) where T : struct, ITargetedBoost;
    /// <summary>
    /// The modifier is only meaningful if the result is true.
    /// </summary>
    bool TryGetSpeedBoostModifier(EntityId boostId, out int modifier);
    int GetStageResourceLootBoost(Key lootType, DateTime atTime);
    bool IsStageResourceLootBoostActive(Key lootType, DateTime atTime);
    /// <summary>
    /// Expects the type of the boost, while the method above expects the type of the loot. Both are
    /// a Key, so the compiler doesn't notice a mix-up.
    /// </summary>
    bool IsStageResourceLootBoostTypeActive(Key boostType, DateTime atTime);
    DateTime GetStageResourceLootBoostEndTime(Key boostType);
}

public interface IZoneBoostLogic : IIZoneBoostInfo
{
    /// <summary>
    /// Each kind of boost has its own list. All are keyed by the boost's entity id, except for the
    /// energy boosts, which are keyed by a Key.
    /// </summary>
    IZoneListWriteAccess<ZoneProcessSpeedBoostState, EntityId> ProcessSpeedBoostData { get; }
    IZoneListWriteAccess<ZoneProductionAmountBoostState, EntityId> ProductionAmountBoostData { get; }
    IZoneListWriteAccess<ZoneProductionAdditionalResourceBoostsState, EntityId> ProductionAdditionalResourceBoostsData { get; }
    IZoneListWriteAccess<ZoneOrderRewardBoostState, EntityId> OrderRewardBoostData { get; }
    IZoneListWriteAccess<ZoneBuddyDropBoostState, EntityId> BuddyDropBoostData { get; }
    IZoneListWriteAccess<ZoneEnergyBoostState, Key> EnergyBoostData { get; }
    IZoneListWriteAccess<ZoneStageResourceLootBoostState, EntityId> StageResourceLootBoostData { get; }
    EntityId AddBoost(Key boostType, EntityId targetEntity);

    /// <summary>Refuses whenever <see cref="AddBoost"/> would. Callers check this before they charge for a boost.</summary>
    void EnsureAddable(Key boostType);

    void StopAllBoosts();
    void StopBoost(EntityId boostId);
    void CleanUpOldBoosts();
    void StopAllOldFriendshipBoosts(
        DateTime executionTime,
        HashSet<Key> processSpeedBoosts,
        HashSet<Key> orderRewardBoosts,
        HashSet<Key> buddyDropBoosts);
    /// <summary>
    /// Has no start time, unlike the two production boosts below, which are given one so that they
    /// can match a batch scheduled for later.
    /// </summary>
    EntityId AddProcessSpeedBoost(
        Key boostType,
        int percent,
        TimeSpan duration,
        EntityId targetEntity,
        Key targetType,
        bool isOnlyAffectingFullEnclosingProcesses);
    /// <summary>
    /// The target process is the one that is boosted, whereas the parent process is one that
    /// encloses others. Percent and additional are both plain integers side by side, so named
    /// arguments help to keep them apart.
    /// </summary>
    EntityId AddProductionAmountBoost(
        Key boostType,
        int percent,
        int additional,
        DateTime startTime,
        TimeSpan duration,
        EntityId targetEntity,
        Key targetType,
        ProcessId targetProcess,
        bool isOnlyAffectingFullEnclosingProcesses,
        ProcessId parentProcess);
    EntityId AddProductionAdditionalResourceBoost(
        Key boostType,
        ZoneIntData[] additionalResources,
        DateTime startTime,
        TimeSpan duration,
        EntityId targetEntity,
        Key targetType,
        ProcessId targetProcess,
        bool isOnlyAffectingFullEnclosingProcesses,
        ProcessId parentProcess);
    /// <summary>
    /// Returns no id, unlike the other methods that add a boost.
    /// </summary>
    void AddStageResourceLootBoost(Key boostType);
    /// <summary>
    /// Gets totals and neither a time nor a target, so the matching boosts have to be found and
    /// added up beforehand.
    /// </summary>
    int ApplyProductionAmountBoostModifiers(int defaultAmount, int totalModifier, int totalAdditional);
}
