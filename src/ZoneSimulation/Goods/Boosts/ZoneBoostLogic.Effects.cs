/*
 * Computes what boosts do to process speed, production, order rewards, buddy drop chances and
 * stage loot, without changing any boost. Callers pass a time, and each boost is judged by the
 * start and end of its own process, which GetActualWindow reads. Speed and production boosts must
 * match a target through IsMatchingFilter and are checked against the time span of the affected
 * process. Order, buddy and loot boosts are checked at a single moment through IsInForce.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The effects of boosts. Their percentages are added up. A boost that overlaps a process at any moment counts for all of it, except for
/// boosts that must cover the whole process.
/// </summary>
public sealed partial class ZoneBoostLogic
{
    /// <summary>
    /// The base of all modifiers in whole percent. Boosts of 25 and 50 percent give 100 + 25 + 50 =
    /// 175, not 1.25 * 1.5.
    /// </summary>
    private const int Unchanged = 100;

    /// <summary>This runs for every end of every timer, so it uses indices and allocates nothing.</summary>
    public int GetProcessSpeedModifier(EntityId entityId, DateTime startTime, TimeSpan duration)
    {
        var boosts = _speedBoosts.GetList();
        // An entity without a type state leaves here, before its type is looked up below.
        if (boosts.Count == 0 || Locator.EntityQuery.DoesNotExists(entityId, Has.ZoneTypeState))
            return Unchanged;

        var type = TypeOf(entityId);
        var modifier = Unchanged;
        for (var i = 0; i < boosts.Count; i++)
        {
            var boost = boosts[i];
            // No process is passed, so the match is decided by entity or type. The time check
            // comes second, because it has to read the boost's process.
            if (IsMatchingFilter(boost, ProcessId.Invalid, entityId, type)
                && IsBoostActiveInTimeFrame(boost.EntityId, startTime, duration, boost.IsOnlyAffectingFullEnclosingProcesses))
            {
                modifier += boost.Percent;
            }
        }

        return modifier;
    }

    /// <summary>
    /// Gives the modifier of this boost alone, whether or not it is in force: a boost of 50 percent
    /// gives 150.
    /// </summary>
    public bool TryGetSpeedBoostModifier(EntityId boostId, out int modifier)
    {
        var isSpeedBoost = _speedBoosts.TryGet(boostId, out var boost);
        modifier = Unchanged + boost.Percent;
        return isSpeedBoost;
    }

    public int GetBoostedProductionAmount(int defaultAmount, DateTime startTime, TimeSpan duration, ProcessId processId, EntityId entityId)
    {
        // Percentages and fixed amounts are summed from the same filtered list, so a boost counts
        // with both or with neither.
        var boosts = GetProductionBoosts(
            _amountBoosts, boost => boost.IsOnlyAffectingFullEnclosingProcesses, startTime, duration, processId, entityId);
        return ApplyProductionAmountBoostModifiers(
            defaultAmount, Unchanged + boosts.Sum(boost => boost.Percent), boosts.Sum(boost => boost.Additional));
    }

    /// <summary>
    /// Multiplies before the integer division, which drops the fraction. The fixed amount is added
    /// last and is not scaled: 7 at 150 percent plus 2 is 1050 / 100 + 2 = 12.
    /// </summary>
    public int ApplyProductionAmountBoostModifiers(int defaultAmount, int totalModifier, int totalAdditional) =>
        defaultAmount * totalModifier / Unchanged + totalAdditional;

    /// <summary>
    /// Lists the resources of each matching boost one after the other. Equal types are not merged,
    /// and a boost with null resources adds nothing.
    /// </summary>
    public List<ZoneIntData> GetBoostedProductionAdditionalResources(
        DateTime startTime, TimeSpan duration, ProcessId processId, EntityId entityId) =>
    [
        .. GetProductionBoosts(
            _resourceBoosts, boost => boost.IsOnlyAffectingFullEnclosingProcesses, startTime, duration, processId, entityId)
            .SelectMany(boost => boost.AdditionalResources ?? []),
    ];

    public int GetBoostedOrderRewardAmount(Key orderNpc, Key itemType, int defaultAmount, DateTime atTime) =>
        defaultAmount * GetOrderRewardModifier(orderNpc, itemType, atTime) / Unchanged;

    /// <summary>
    /// Both the NPC and the item type must be equal to those of the boost. Without an NPC, the
    /// reward stays at 100 percent.
    /// </summary>
    public int GetOrderRewardModifier(Key orderNpc, Key itemType, DateTime atTime) =>
        orderNpc == Key.None
            ? Unchanged
            : Unchanged + _orderBoosts
                .Where(boost => boost.ItemType == itemType && boost.NpcTypeTarget == orderNpc && IsInForce(boost.EntityId, atTime))
                .Sum(boost => boost.Percent);

    /// <summary>
    /// Returns the bare sum without the base of 100, so 0 means that no boost adds anything.
    /// </summary>
    public int GetBuddyRewardChanceModifier(Key buddyNpc, DateTime atTime) =>
        _buddyBoosts.Where(boost => boost.BuddyTarget == buddyNpc && IsInForce(boost.EntityId, atTime)).Sum(boost => boost.Percent);

    public int GetStageResourceLootBoost(Key lootType, DateTime atTime) => GetLootPercentages(lootType, atTime).Sum();

    /// <summary>
    /// Asks for a matching entry and not for a sum above zero, so a boost with a percentage of 0
    /// still counts as active.
    /// </summary>
    public bool IsStageResourceLootBoostActive(Key lootType, DateTime atTime) => GetLootPercentages(lootType, atTime).Any();

    /// <summary>
    /// Ignores the current stage and the loot type, unlike the check by loot type above.
    /// </summary>
    public bool IsStageResourceLootBoostTypeActive(Key boostType, DateTime atTime) =>
        FindLootBoost(boostType) is { IsValid: true } boostId && IsInForce(boostId, atTime);

    public DateTime GetStageResourceLootBoostEndTime(Key boostType) =>
        FindLootBoost(boostType) is { IsValid: true } boostId
            ? Processes.GetEndTime(Processes.GetProcessId(boostId))
            : throw new ArgumentException($"Could not find boost state for boost of ZoneType {NameOf(boostType)}.");

    /// <summary>Compares the most specific target that both sides have. A building and its branch share their boosts.</summary>
    public bool IsMatchingFilter<T>(T boost, ProcessId processFilter, EntityId entityFilter, Key typeFilter)
        where T : struct, ITargetedBoost
    {
        // The first level that both sides have decides alone, even if it fails. A boost for
        // building A of type T does not match building B of type T, because the type is then not
        // compared.
        if (processFilter.IsValid && boost.ProcessTarget.IsValid)
            return processFilter == boost.ProcessTarget;

        if (entityFilter.IsValid && boost.EntityTarget.IsValid)
            return entityFilter == boost.EntityTarget;

        if (typeFilter == Key.None || boost.ZoneTypeTarget == Key.None)
            return false;

        // The sister lookup works from either side, so a boost on the main type reaches the branch
        // and the other way round.
        return typeFilter == boost.ZoneTypeTarget || GetSisterBuilding(typeFilter) == boost.ZoneTypeTarget;
    }

    /// <summary>
    /// A boost with a parent counts only if the parent process covers the whole checked span. One
    /// without a parent passes.
    /// </summary>
    public bool IsProcessWithParentValid<T>(T boost, DateTime checkTime, TimeSpan duration)
        where T : struct, ITargetedBoost =>
        boost.ParentProcess.IsInvalid || IsBoostActiveForCompleteTimeFrame(boost.ParentProcess, checkTime, duration);

    /// <summary>
    /// Chooses between touching and covering. A boost from 10:00 to 11:00 affects a process from
    /// 10:50 to 11:10 by the first rule, but not by the second.
    /// </summary>
    public bool IsBoostActiveInTimeFrame(
        EntityId boostId, DateTime atTime, TimeSpan duration, bool isOnlyAffectingFullEnclosingProcesses) =>
        isOnlyAffectingFullEnclosingProcesses
            ? IsBoostActiveForCompleteTimeFrame(Processes.GetProcessId(boostId), atTime, duration)
            : IsBoostActiveInTimeFrame(Processes.GetProcessId(boostId), atTime, duration);

    public bool IsBoostActiveInTimeFrame(ProcessId boostProcess, DateTime atTime, TimeSpan checkDuration) =>
        GetActualWindow(boostProcess).Overlaps(new TimeWindow(atTime, checkDuration));

    private bool IsBoostActiveForCompleteTimeFrame(ProcessId boostProcess, DateTime atTime, TimeSpan checkDuration) =>
        GetActualWindow(boostProcess).Encloses(new TimeWindow(atTime, checkDuration));

    /// <summary>
    /// A length of zero turns the overlap into a check of one moment. Both the start and the end of
    /// the boost still count.
    /// </summary>
    private bool IsInForce(EntityId boostId, DateTime atTime) =>
        IsBoostActiveInTimeFrame(Processes.GetProcessId(boostId), atTime, TimeSpan.Zero);

    /// <summary>
    /// A boost without an end gets the latest possible date, so the comparisons need no special
    /// case for it.
    /// </summary>
    private TimeWindow GetActualWindow(ProcessId boostProcess) => new(
        Processes.GetStartTime(boostProcess),
        Processes.IsInfiniteProcess(boostProcess) ? DateTime.MaxValue : Processes.GetEndTime(boostProcess));

    private List<T> GetProductionBoosts<T>(
        IEnumerable<T> boosts, Func<T, bool> hasToEnclose, DateTime startTime, TimeSpan duration, ProcessId processId, EntityId entityId)
        where T : struct, ITargetedBoost
    {
        var type = TypeOf(entityId);
        return boosts.FilteredList(boost =>
            IsMatchingFilter(boost, processId, entityId, type)
            && IsBoostActiveInTimeFrame(boost.EntityId, startTime, duration, hasToEnclose(boost))
            && IsProcessWithParentValid(boost, startTime, duration));
    }

    /// <summary>
    /// Tries the type as a main building first. If it has no local branch, it is taken as a branch
    /// and its main building is returned.
    /// </summary>
    private Key GetSisterBuilding(Key type)
    {
        var branch = Locator.BuildingLogic.GetLocalBranchBuildingType(type, includePremiumVariants: true);
        return branch != Key.None ? branch : Locator.BuildingLogic.GetMainBuildingType(type, includePremiumVariants: true);
    }

    /// <summary>
    /// If there is no such boost, this is the id of a default record, so callers test IsValid
    /// before they use it.
    /// </summary>
    private EntityId FindLootBoost(Key boostType) => _lootBoosts.FirstOrDefault(boost => boost.BoostType == boostType).BoostId;

    private IEnumerable<int> GetLootPercentages(Key lootType, DateTime atTime)
    {
        foreach (var boost in _lootBoosts)
        {
            if (!IsInForce(boost.BoostId, atTime) || !Design.StageResourceBoosts.TryGet(boost.BoostType, out var config))
                continue;

            foreach (var stage in config.BoostsPerStage ?? [])
            {
                // Yields once per matching stage entry, so two entries for the current stage with
                // the same loot type count the percentage twice.
                if (stage.StageId == CurrentStage && stage.BoostedZoneTypes?.Contains(lootType) == true)
                    yield return config.PercentageBoost;
            }
        }
    }
}
