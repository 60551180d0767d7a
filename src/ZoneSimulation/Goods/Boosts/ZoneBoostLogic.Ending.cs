/*
 * Ends boosts in two steps: StopBoost ends the boost's process, and CleanUpOldBoosts then removes
 * the boosts that nothing depends on any more. Speed boosts need extra work when they stop,
 * because the ends of other timers are computed from them. The helpers at the bottom find the
 * processes that a boost touches, by comparing its time window with the unboosted time of each
 * process. Adding a speed boost uses the same helpers to find the timers that it shortens.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Stops and removes boosts, and updates the timers that they affect.</summary>
public sealed partial class ZoneBoostLogic
{
    /// <summary>
    /// The boost can remain in its list after this call, because the clean-up keeps it while a
    /// process that it has affected still exists.
    /// </summary>
    public void StopBoost(EntityId boostId)
    {
        StopBoost(boostId, Now);
        CleanUpOldBoosts();
    }

    /// <summary>Stops all boosts that have an end. Those without one don't count as running and continue.</summary>
    public void StopAllBoosts()
    {
        List<EntityId> boosts = [.. _speedBoosts.GetKeys(), .. _amountBoosts.GetKeys(), .. _lootBoosts.GetKeys()];
        foreach (var boostId in boosts.FindAll(id => Processes.IsRunning(Processes.GetProcessId(id), Now)))
            StopBoost(boostId, Now);

        CleanUpOldBoosts();
    }

    /// <summary>
    /// Each set holds boost types and is applied to one list. Boosts without an end count as
    /// running here and are stopped too, unlike in StopAllBoosts.
    /// </summary>
    public void StopAllOldFriendshipBoosts(
        DateTime executionTime, HashSet<Key> processSpeedBoosts, HashSet<Key> orderRewardBoosts, HashSet<Key> buddyDropBoosts)
    {
        StopBoosts(executionTime, [.. _speedBoosts.GetKeys()], processSpeedBoosts);
        StopBoosts(executionTime, [.. _orderBoosts.GetKeys()], orderRewardBoosts);
        StopBoosts(executionTime, [.. _buddyBoosts.GetKeys()], buddyDropBoosts);
        CleanUpOldBoosts();
    }

    /// <summary>
    /// Removes boosts that have ended. Ends and amounts are computed from boosts, so a boost stays as long as there is something that it
    /// has affected.
    /// </summary>
    public void CleanUpOldBoosts()
    {
        // The first three kinds stay while processes in their time exist. The other three are read
        // for a single moment and can go once they are over. All ids are collected before the
        // first removal, so no list is changed while it is being read.
        List<EntityId> old =
        [
            .. GetSpentBoosts(_speedBoosts),
            .. GetSpentBoosts(_amountBoosts),
            .. GetSpentBoosts(_resourceBoosts),
            .. _orderBoosts.GetKeys().Concat(_buddyBoosts.GetKeys()).Concat(_lootBoosts.GetKeys()).Where(id => !IsBoostRunning(id, Now)),
        ];
        old.ForEach(Locator.EntityManager.RemoveBoost);
    }

    private void StopBoosts(DateTime time, List<EntityId> boosts, HashSet<Key> types)
    {
        foreach (var boostId in boosts.FindAll(id => types.Contains(TypeOf(id)) && IsBoostRunning(id, time)))
            StopBoost(boostId, time);
    }

    private void StopBoost(EntityId boostId, DateTime time)
    {
        // Other boosts have no timers to correct, so ending their own process is enough.
        if (!_speedBoosts.TryGet(boostId, out var boost))
        {
            Processes.Stop(boostId, time);
            return;
        }

        // Comes first, so that a boost that can't be stopped is refused before any timer has
        // moved.
        Processes.EnsureStoppable(Processes.GetProcessId(boostId), time);
        // Must run while the boost is still in force. After the stop, these processes would no
        // longer count as finished and would not be found.
        RescheduleProcessesFinishedWithBoost(time, boost);
        Processes.Stop(boostId, time);
        // Runs after the stop, so that the queues are planned with the speed that now applies.
        UpdateProductionQueueForTargetsAndBranches(boost.EntityTarget, boost.ZoneTypeTarget);
        if (ZoneKeyLookUp.HasArchetypeType(boost.ZoneTypeTarget, ZoneArchetype.ConversionBuilding))
            Locator.ConversionBuildingLogic.RescheduleCooldownProcesses(boost.ZoneTypeTarget, time);
    }

    /// <summary>Moves processes back that are only finished because of the boost, so that they are also finished without it.</summary>
    private void RescheduleProcessesFinishedWithBoost(DateTime time, ZoneProcessSpeedBoostState boost)
    {
        // The window is open to the right, so it keeps the finished processes whose unboosted end
        // is not before the stop time.
        var affected = GetFinishedProcessesAffectedByBoost(
            new TimeWindow(time, DateTime.MaxValue), boost.EntityTarget, boost.ZoneTypeTarget);
        // The new start puts the unboosted end exactly at the stop time. With a duration of 60
        // minutes, 10 skipped and a stop at 12:00, the process starts at 11:10 and needs 50
        // minutes.
        foreach (var process in affected.ConvertAll(Processes.Data.Get))
            Locator.ProductionLogic.RescheduleProduction(process.ProcessId, time - (process.Duration - process.SkippedTime));
    }

    private void UpdateProductionQueueForTargetsAndBranches(EntityId targetEntity, Key targetType)
    {
        var locations = GetTargets(targetEntity, targetType);
        // A boost on a type also reaches the local branch of that type, whereas a boost on one
        // entity stays with that entity.
        if (targetEntity.IsInvalid && targetType != Key.None)
        {
            var branchType = Locator.BuildingLogic.GetLocalBranchBuildingType(targetType, includePremiumVariants: true);
            locations.AddRange(GetTargets(EntityId.Invalid, branchType));
        }

        locations.ForEach(Locator.ProductionQueueLogic.RescheduleProductionQueue);
    }

    /// <summary>
    /// If an entity has a running production, only that one is taken from it. Otherwise all its
    /// processes are candidates, and the window decides.
    /// </summary>
    private List<ProcessId> GetRunningProcessesAffectedByBoost(TimeWindow window, EntityId targetEntity, Key targetType) =>
        GetTargets(targetEntity, targetType)
            .SelectMany(entity => Locator.ProductionQueueLogic.GetRunningProduction(entity, window.Start) is { IsValid: true } running
                ? [running]
                : Processes.GetProcessIds(entity).ToList())
            .FindAll(process => IsInWindow(process, window));

    private List<ProcessId> GetFinishedProcessesAffectedByBoost(TimeWindow window, EntityId targetEntity, Key targetType) =>
        GetTargets(targetEntity, targetType)
            .SelectMany(entity => Locator.ProductionQueueLogic.GetFinishedProductions(entity, window.Start))
            .FindAll(process => IsInWindow(process, window));

    private IEnumerable<EntityId> GetSpentBoosts<T>(IEnumerable<T> boosts)
        where T : ITargetedBoost =>
        boosts.Where(boost => !IsBoostRunning(boost.EntityId, Now) && !IsBoostStillAffectingProcesses(boost))
            .Select(boost => boost.EntityId);

    /// <summary>
    /// A process without an end counts as running at any time, so such a boost is not cleaned up
    /// until it is stopped.
    /// </summary>
    private bool IsBoostRunning(EntityId boostId, DateTime time)
    {
        var process = Processes.GetProcessId(boostId);
        return Processes.IsInfiniteProcess(process) || !Processes.IsFinished(process, time);
    }

    private bool IsBoostStillAffectingProcesses(ITargetedBoost boost)
    {
        var lifetime = Processes.Data.Get(Processes.GetProcessId(boost.EntityId));
        // Uses the stored start and duration. A duration of zero makes the window endless, so any
        // later process of the target keeps the boost.
        var planned = TimeWindow.OfBoost(lifetime.StartTime, lifetime.Duration);
        // The target process is looked at only if there is neither an entity nor a type. A boost
        // with no target at all affects nothing.
        return boost.EntityTarget.IsValid || boost.ZoneTypeTarget != Key.None
            ? GetTargets(boost.EntityTarget, boost.ZoneTypeTarget).Exists(entity => IsEntityAffectedByBoost(entity, planned))
            : boost.ProcessTarget.IsValid && IsInWindow(boost.ProcessTarget, planned);
    }

    private bool IsEntityAffectedByBoost(EntityId entityId, TimeWindow window) =>
        Processes.GetProcessIds(entityId).Any(process => IsInWindow(process, window));

    /// <summary>Compares the time that the process would take without boosts.</summary>
    private bool IsInWindow(ProcessId processId, TimeWindow window) =>
        Processes.Data.TryGet(processId, out var process) && window.Overlaps(new TimeWindow(process.StartTime, process.Duration));

    /// <summary>
    /// An entity takes precedence over a type, and no target gives an empty list. The list is a new
    /// one, so callers may append to it.
    /// </summary>
    private List<EntityId> GetTargets(EntityId targetEntity, Key targetType)
    {
        if (targetEntity.IsValid)
            return [targetEntity];

        return targetType == Key.None ? [] : [.. Locator.EntityQuery.GetAll(Has.ZoneTypeState, targetType)];
    }
}
