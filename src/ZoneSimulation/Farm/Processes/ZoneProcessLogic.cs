/*
 * Keeps one record per process, and reads it through two views: by process for nearly everything,
 * and by entity to find a process of that entity. Add creates an idle record, Start or
 * RescheduleProcess writes its schedule and announces it, and Skip or Stop ends it. The state
 * queries compare the start and the computed end with a time given by the caller, whereas Skip
 * uses the current time. Whoever adds or removes records, or replaces them through Set, must also
 * invalidate the lookup cache of the entity view.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// All timers of the zone. The end of a timer isn't stored, but computed from its record and the current speed boosts, and no message is
/// published when it is reached.
/// </summary>
public sealed class ZoneProcessLogic(
    IZoneLocator locator,
    IZoneCompositeListWriteAccess<ZoneProcessState, ProcessId, EntityId> data,
    IZoneCompositeListWriteAccess<ZoneProcessState, EntityId, EntityId> reverseData)
    : ZoneLogic(locator), IZoneProcessLogic
{
    public IZoneListReadAccess<ZoneProcessState, ProcessId> Data => data;

    public EntityId GetEntityId(ProcessId processId) => data.Get(processId).EntityId;

    public ProcessId GetProcessId(EntityId entityId) =>
        TryGetProcessId(entityId, out var processId) ? processId : throw Refusal($"Cannot find any process for: {entityId}");

    public bool TryGetProcessId(EntityId entityId, out ProcessId processId)
    {
        // The entity view yields one process, even if the entity has several.
        var found = reverseData.TryGet(entityId, out var process);
        processId = process.ProcessId;
        return found;
    }

    /// <summary>
    /// Scans all records, and copies the ids into a new list, so callers may change the processes
    /// while they loop over it.
    /// </summary>
    public IReadOnlyList<ProcessId> GetProcessIds(EntityId entityId) =>
        [.. data.Where(process => process.EntityId == entityId).Select(process => process.ProcessId)];

    public bool HasProcessData(ProcessId processId) => data.Contains(processId);

    public bool IsScheduled(ProcessId processId, DateTime time) => data.TryGet(processId, out var process) && process.StartTime > time;

    public bool IsStarted(ProcessId processId, DateTime time) => data.TryGet(processId, out var process) && process.StartTime <= time;

    /// <summary>
    /// The start is inclusive and the end exclusive: a timer from 10:00 to 10:30 runs at 10:00 and
    /// is finished at 10:30. A missing process isn't running, and its end is never asked for.
    /// </summary>
    public bool IsRunning(ProcessId processId, DateTime time) => IsStarted(processId, time) && GetEndTime(processId) > time;

    public bool IsFinished(ProcessId processId, DateTime time) => !data.TryGet(processId, out var process) || GetEndTime(process) <= time;

    public TimeSpan GetTimeUntilProcessFinished(ProcessId processId, DateTime baseTime) => GetEndTime(processId) - baseTime;

    public TimeSpan GetTimeUntilProcessStarts(ProcessId processId, DateTime baseTime) => GetStartTime(processId) - baseTime;

    public TimeSpan GetProcessDuration(ProcessId processId) => GetBoostedDuration(data.Get(processId));

    public TimeSpan GetRawDuration(ProcessId processId) => data.Get(processId).Duration;

    public DateTime GetStartTime(ProcessId processId) => data.Get(processId).StartTime;

    public DateTime GetEndTime(ProcessId processId) => GetEndTime(data.Get(processId));

    public TimeSpan GetSkippedTime(ProcessId processId) => data.Get(processId).SkippedTime;

    /// <summary>
    /// Such a process ends at its own start by the usual formula, so IsRunning is false and
    /// IsFinished is true once it has started. Check this first where the difference matters.
    /// </summary>
    public bool IsInfiniteProcess(ProcessId processId) => GetRawDuration(processId) == TimeSpan.Zero;

    public void Start(ProcessId processId, DateTime startTime, TimeSpan duration)
    {
        var process = data.Get(processId);
        if (duration < TimeSpan.Zero)
            throw Refusal($"Can not schedule a process with a negative duration {duration} {processId}, {process.EntityId}");

        // Clearing the skipped time keeps an earlier skip from shortening the new run.
        Schedule(process with { StartTime = startTime, Duration = duration, SkippedTime = TimeSpan.Zero });
    }

    public ProcessId Start(EntityId entityId, DateTime startTime, TimeSpan duration)
    {
        var processId = GetProcessId(entityId);
        Start(processId, startTime, duration);
        return processId;
    }

    /// <summary>
    /// The end moves along with the start, but boosts are looked up again for the new start, so the
    /// length can change too.
    /// </summary>
    public void RescheduleProcess(ProcessId processId, DateTime startTime) => Schedule(data.Get(processId) with { StartTime = startTime });

    public void Stop(EntityId entityId, DateTime executionTime)
    {
        foreach (var processId in GetProcessIds(entityId))
            Stop(processId, executionTime);
    }

    public void Stop(ProcessId processId, DateTime executionTime)
    {
        EnsureStoppable(processId, executionTime);
        // An infinite process gets the time it has run as its duration, which makes it finite.
        // Started at 10:00 and stopped at 10:25, it lasts 25 minutes, and at speed 100 it ends at
        // 10:25. A finite one is skipped to the current time.
        if (IsInfiniteProcess(processId))
            Start(processId, GetStartTime(processId), executionTime - GetStartTime(processId));
        else
            Skip(processId);
    }

    public void EnsureStoppable(ProcessId processId, DateTime executionTime)
    {
        if (!IsInfiniteProcess(processId) && !IsRunning(processId, executionTime))
            throw Refusal("Cannot stop a boost that is not running");
    }

    /// <summary>
    /// Ends the process. The skipped time replaces any earlier one, so time that was skipped before the process was rescheduled would have
    /// to pass again.
    /// </summary>
    public void Skip(ProcessId processId)
    {
        EnsureSkippable(processId);
        // Sets the end to now. With a start at 10:00, a boosted duration of 40 minutes and no
        // earlier skip, skipping at 10:10 stores 30 minutes, and the end becomes 10:10.
        data.Set(data.Get(processId) with { SkippedTime = GetTimeUntilProcessFinished(processId, Now) });
        Publish(new ZoneProcessSkippedEvent(processId));
    }

    public void EnsureSkippable(ProcessId processId)
    {
        var process = data.Get(processId);
        // This also refuses infinite processes, since they never count as running.
        if (!IsRunning(processId, Now))
        {
            throw Refusal(
                "Cannot skip process cycle because it´s not in running state"
                + $" {process.EntityId}, {processId}, End time: {GetEndTime(process):s}, Current time: {Now:s}");
        }
    }

    public void Set(ZoneProcessState state)
    {
        // Writes the record as given, without a scheduled event. It may belong to another entity
        // than before, hence the invalidation.
        data.Set(state);
        reverseData.InvalidateIndexLookupCache();
    }

    public void Add(EntityId entityId, ProcessId processId, EntityId stageId)
    {
        // Start time and duration keep their defaults, so the new process already counts as
        // finished until it is started.
        data.Add(new ZoneProcessState { ProcessId = processId, EntityId = entityId }, stageId);
        reverseData.InvalidateIndexLookupCache();
    }

    public void Remove(ProcessId processId)
    {
        data.Remove(processId);
        reverseData.InvalidateIndexLookupCache();
    }

    public void RemoveIfPresent(ProcessId processId)
    {
        if (HasProcessData(processId))
            Remove(processId);
    }

    private void Schedule(ZoneProcessState process)
    {
        // Process and entity ids are unchanged here, so the entity lookup stays valid. Store
        // first, so that listeners of the event find the new schedule.
        data.Set(process);
        Publish(new ZoneProcessScheduledEvent(process.ProcessId, GetEndTime(process)));
    }

    private DateTime GetEndTime(ZoneProcessState process) => process.StartTime + GetBoostedDuration(process) - process.SkippedTime;

    private TimeSpan GetBoostedDuration(ZoneProcessState process)
    {
        // The speed is a percentage: at 150, one hour becomes 40 minutes, and at 50 two hours.
        // Multiplying before dividing keeps the precision. Speed 0 can't be divided by and gives a
        // duration of zero, so the process ends at its start.
        var speed = Locator.BoostLogic.GetProcessSpeedModifier(process.EntityId, process.StartTime, process.Duration);
        return speed == 0 ? TimeSpan.Zero : TimeSpan.FromTicks(process.Duration.Ticks * 100 / speed);
    }
}
