/*
 * Mirrors the simulation's processes as timed tasks and reports each end once its time has come.
 * Scheduled events and the processes found at the start both go through OnProcessStart, which adds
 * a task or finishes the process at once. A due task leads through OnProcessFinished to
 * HandleFinishedProcess, while a skip drops the task and goes straight to the notifier. All these
 * paths share StartedTasks, which RemoveTimer keeps in step with the task service.
 */
namespace Pallmere.Game.Farm;

/// <summary>
/// Keeps a timer for each running process, because the simulation itself has no clock, and publishes the end of the process.
/// </summary>
public sealed class ProcessService : BaseService<ProcessService.ProcessServiceState>, IProcessService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITimedTaskService TimeTaskService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IProcessFinishNotifier ProcessFinishNotifier = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;

    public sealed class ProcessServiceState : IServiceData
    {
        /// <summary>
        /// Holds at most one task per process. Infinite processes have no entry.
        /// </summary>
        public Dictionary<ProcessId, TimedTask> StartedTasks { get; } = [];
    }

    private IZoneProcessDataProvider Processes => InfoService.Stage.Process;

    protected override void StartService()
    {
        MessageHub.Subscribe<ZoneProcessScheduledEvent>(message => OnProcessStart(message.ProcessId, message.EndTime), this);
        MessageHub.Subscribe<ZoneProcessSkippedEvent>(message => OnProcessSkipped(message.ProcessId), this);
        var now = TimeService.GetDateTimeNow();
        // Works on a copy, because OnProcessStart can publish messages during the loop and a
        // listener may change the process data. The end time is rebuilt from the time left: at
        // 12:00:00 with 30 seconds to go, the task is due at 12:00:30.
        foreach (var id in Processes.Data.Select(static process => process.ProcessId).ToArray())
        {
            if (!Processes.IsInfiniteProcess(id) && (Processes.IsRunning(id, now) || Processes.IsScheduled(id, now)))
                OnProcessStart(id, now + Processes.GetTimeUntilProcessFinished(id, now));
        }
    }

    protected override void StopService()
    {
        MessageHub.UnsubscribeAll(this);
        // The keys are copied because RemoveTimer takes entries out of the dictionary during the
        // loop.
        foreach (var id in State.StartedTasks.Keys.ToArray())
            RemoveTimer(id);
    }

    private void OnProcessStart(ProcessId id, DateTime endTime)
    {
        // The old timer goes first, so that a process scheduled again gets its new end time and
        // Add doesn't throw on a duplicate key.
        RemoveTimer(id);
        if (Processes.IsInfiniteProcess(id))
            return;
        if (endTime <= TimeService.GetDateTimeNow())
            HandleFinishedProcess(id);
        else
            State.StartedTasks.Add(id, TimeTaskService.AddTask(endTime, OnProcessFinished, id));
    }

    private void OnProcessFinished(TimedTask task)
    {
        // A listener of another task that was due at the same time may have replaced this one.
        var id = (ProcessId)task.ExtraData!;
        // A task that fires after the service has stopped is ignored too.
        if (!IsActive || !State.StartedTasks.TryGetValue(id, out var current) || current != task)
            return;
        // The task is removed before the messages are published, because a listener may start the process again.
        State.StartedTasks.Remove(id);
        HandleFinishedProcess(id);
    }

    private void HandleFinishedProcess(ProcessId id)
    {
        var now = TimeService.GetDateTimeNow();
        // An early call is only logged; the messages below still go out.
        if (!Processes.IsFinished(id, now))
        {
            PallmereCoreLogger.Error($"Timing Issue!! Process: {id}, is not finished. Remaining Time: "
                + $"{Processes.GetTimeUntilProcessFinished(id, now):c} EntityId: {Processes.GetEntityId(id)}");
        }

        // The general message precedes the feature's own. The notifier looks the process up
        // afterwards, so it stays silent if the process data are gone by then.
        MessageHub.Publish(new ZoneProcessFinishedEvent(id));
        ProcessFinishNotifier.PublishFinishEvent(id, skipped: false);
    }

    private void OnProcessSkipped(ProcessId id)
    {
        // A missing timer is logged but doesn't hold back the message. Unlike a normal end, a skip
        // publishes no ZoneProcessFinishedEvent from here.
        if (!RemoveTimer(id))
            CrashtrackingLogService.Log($"OnProcessSkipped: Process: {id}, is not in the startedTasks dictionary.");
        ProcessFinishNotifier.PublishFinishEvent(id, skipped: true);
    }

    private bool RemoveTimer(ProcessId id)
    {
        if (!State.StartedTasks.Remove(id, out var task))
            return false;
        TimeTaskService.RemoveTask(ref task);
        return true;
    }
}
