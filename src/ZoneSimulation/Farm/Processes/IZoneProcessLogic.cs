/*
 * Splits access to the zone's timers into queries and changes, so that code given only the data
 * provider can't alter a timer. A process is first added for an entity, then started, and later
 * skipped, stopped, rescheduled or removed. Queries take the time as an argument instead of
 * reading a clock.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneProcessDataProvider
{
    IZoneListReadAccess<ZoneProcessState, ProcessId> Data { get; }
    EntityId GetEntityId(ProcessId processId);
    ProcessId GetProcessId(EntityId entityId);
    bool TryGetProcessId(EntityId entityId, out ProcessId processId);
    /// <summary>
    /// An entity can own several processes, while GetProcessId returns a single one.
    /// </summary>
    IReadOnlyList<ProcessId> GetProcessIds(EntityId entityId);
    bool HasProcessData(ProcessId processId);
    bool IsScheduled(ProcessId processId, DateTime time);
    bool IsStarted(ProcessId processId, DateTime time);
    bool IsRunning(ProcessId processId, DateTime time);

    /// <summary>Whether the process has ended. This is also true if it doesn't exist.</summary>
    bool IsFinished(ProcessId processId, DateTime time);

    TimeSpan GetTimeUntilProcessFinished(ProcessId processId, DateTime baseTime);
    TimeSpan GetTimeUntilProcessStarts(ProcessId processId, DateTime baseTime);

    /// <summary>The duration with boosts; GetRawDuration returns it without them.</summary>
    TimeSpan GetProcessDuration(ProcessId processId);

    TimeSpan GetRawDuration(ProcessId processId);
    DateTime GetStartTime(ProcessId processId);
    DateTime GetEndTime(ProcessId processId);
    TimeSpan GetSkippedTime(ProcessId processId);
    /// <summary>
    /// True when the raw duration is zero.
    /// </summary>
    bool IsInfiniteProcess(ProcessId processId);
}

public interface IZoneProcessLogic : IZoneProcessDataProvider
{
    /// <summary>
    /// Needs a process that was added before. Starting again overwrites the old schedule.
    /// </summary>
    void Start(ProcessId processId, DateTime startTime, TimeSpan duration);
    ProcessId Start(EntityId entityId, DateTime startTime, TimeSpan duration);
    void Stop(EntityId entityId, DateTime executionTime);
    void Stop(ProcessId processId, DateTime executionTime);
    void Set(ZoneProcessState state);
    void Skip(ProcessId processId);
    /// <summary>
    /// Moves the start only; duration and skipped time stay.
    /// </summary>
    void RescheduleProcess(ProcessId processId, DateTime startTime);
    void Add(EntityId entityId, ProcessId processId, EntityId stageId);
    void Remove(ProcessId processId);
    void RemoveIfPresent(ProcessId processId);

    /// <summary>Refuses whenever <see cref="Skip"/> would. Callers check this before they charge for a skip.</summary>
    void EnsureSkippable(ProcessId processId);

    /// <summary>
    /// Infinite processes pass at any time, others only while they run.
    /// </summary>
    void EnsureStoppable(ProcessId processId, DateTime executionTime);
}
