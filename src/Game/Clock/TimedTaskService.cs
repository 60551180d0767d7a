/*
 * Holds callbacks and state chart activities until their end time is reached, then runs them from
 * a tick. The AddTask overloads turn their arguments into a start and an end and lead to one
 * method, which issues the id and puts the task into one of two queues. Each queue has its own
 * tick subscription, but both are checked by RunDueTasks with a shared buffer. A task leaves its
 * queue after it has run, or earlier through RemoveTask.
 */
using System.Runtime.InteropServices;

namespace Pallmere.Game.Clock;

public sealed class TimedTaskServiceState : IServiceData
{
    public List<TimedTask> QueuedTasks { get; } = [];

    public List<TimedTask> QueuedAccurateTasks { get; } = [];

    /// <summary>The tasks that are due in the current check.</summary>
    public List<TimedTask> TriggeredTasksCache { get; } = [];

    /// <summary>
    /// The last id that was given out. It is raised before use, so the first task gets 1, because 0
    /// marks an invalid handle.
    /// </summary>
    public uint TaskIdCounter { get; set; }
}

/// <inheritdoc cref="ITimedTaskService"/>
public sealed class TimedTaskService : BaseService<TimedTaskServiceState>, ITimedTaskService
{
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITickProvider TickProvider = null!;

    private DateTime Now => TimeService.GetDateTimeNow();

    public TimedTask AddTask(float durationInSeconds, Action<TimedTask> callback, object? extraData = null) =>
        AddTask(Now, durationInSeconds, callback, extraData);

    public TimedTask AddTask(DateTime endTime, Action<TimedTask> callback, object? extraData = null) =>
        AddTask(Now, endTime, callback, null, extraData);

    public TimedTask AddTask(DateTime startTime, float durationInSeconds, Action<TimedTask> callback, object? extraData = null) =>
        AddTask(startTime, startTime.AddRoundedSeconds(durationInSeconds), callback, null, extraData);

    public TimedTask AddTask(long startTime, long endTime, Action<TimedTask> callback, object? extraData = null) =>
        AddTask(TimeService.FromUnixTime(startTime), TimeService.FromUnixTime(endTime), callback, null, extraData);

    public TimedTask AddTask(long startTime, float durationInSeconds, Action<TimedTask> callback, object? extraData = null) =>
        AddTask(TimeService.FromUnixTime(startTime), durationInSeconds, callback, extraData);

    public TimedTask AddTask(float durationInSeconds, IStateChartDoActivity onFinishedActivity) =>
        AddTask(Now, durationInSeconds, onFinishedActivity);

    public TimedTask AddTask(DateTime endTime, IStateChartDoActivity onFinishedActivity) =>
        AddTask(Now, endTime, null, onFinishedActivity, null);

    public TimedTask AddTask(DateTime startTime, float durationInSeconds, IStateChartDoActivity onFinishedActivity) =>
        AddTask(startTime, startTime.AddRoundedSeconds(durationInSeconds), null, onFinishedActivity, null);

    public TimedTask AddTask(long startTime, long endTime, IStateChartDoActivity onFinishedActivity) =>
        AddTask(TimeService.FromUnixTime(startTime), TimeService.FromUnixTime(endTime), null, onFinishedActivity, null);

    /// <summary>
    /// Reads the clock only once, so that start and end are based on the same instant. The task is
    /// queued even for a duration of 0, so its callback never runs inside this call.
    /// </summary>
    public TimedTask AddAccurateTask(float durationInSeconds, Action<TimedTask> callback, object? extraData = null)
    {
        var now = Now;
        return AddTask(now, now.AddRoundedSeconds(durationInSeconds), callback, null, extraData, accurate: true);
    }

    /// <summary>
    /// The common end of the overloads. An end that has already passed is accepted, and such a task
    /// runs at the next check of its queue.
    /// </summary>
    public TimedTask AddTask(
        DateTime startTime, DateTime endTime, Action<TimedTask>? callback, IStateChartDoActivity? onFinishedActivity, object? extraData,
        bool accurate = false)
    {
        // Checked before an id is issued, because a task without a callback or an activity would
        // have nothing to do.
        if (callback == null && onFinishedActivity == null)
            throw new NullReferenceException("Ether Callback or DoActivity for TimedTask cannot be null");

        var task = new TimedTask(++State.TaskIdCounter)
        {
            StartTime = startTime, EndTime = endTime, Callback = callback, Activity = onFinishedActivity, ExtraData = extraData,
        };
        (accurate ? State.QueuedAccurateTasks : State.QueuedTasks).Add(task);
        return task;
    }

    /// <summary>
    /// Finds the task by its id alone, because that is what the equality of handles compares. The
    /// caller's handle becomes invalid even if the task has already run, in which case the result
    /// is false. Other copies of the handle stay as they are.
    /// </summary>
    public bool RemoveTask(ref TimedTask task)
    {
        if (!task.IsValid)
            return false;
        var wasQueued = State.QueuedTasks.Remove(task) || State.QueuedAccurateTasks.Remove(task);
        task.Invalidate();
        return wasQueued;
    }

    protected override void StartService()
    {
        TickProvider.Subscribe(CheckTasks, SubscriptionOrigin.System, TriggerType.OncePer200MsGameTime);
        TickProvider.Subscribe(CheckAccurateTasks, SubscriptionOrigin.System);
    }

    /// <summary>
    /// Names the same trigger type for each handler as the subscription did. Tasks that are still
    /// queued remain in the state.
    /// </summary>
    protected override void StopService()
    {
        TickProvider.Unsubscribe(CheckTasks, TriggerType.OncePer200MsGameTime);
        TickProvider.Unsubscribe(CheckAccurateTasks);
    }

    /// <summary>
    /// Catches what a task throws, so that the other due tasks still run and RunDueTasks can remove
    /// this one from its queue. The activity is completed after the callback has returned.
    /// </summary>
    private static void Run(TimedTask task)
    {
        try
        {
            task.Callback?.Invoke(task);
            task.Activity?.Complete();
        }
        catch (Exception exception)
        {
            PallmereCoreLogger.Exception(exception);
        }
    }

    private void CheckTasks(float delta) => RunDueTasks(State.QueuedTasks);

    private void CheckAccurateTasks(float delta) => RunDueTasks(State.QueuedAccurateTasks);

    /// <summary>
    /// Runs due tasks in the order in which they were added, not by their end. If the clock shows
    /// 10:00:03, a task that ends at 10:00:01 or 10:00:03 runs, and one that ends at 10:00:05
    /// waits.
    /// </summary>
    private void RunDueTasks(List<TimedTask> queue)
    {
        if (queue.Count == 0)
            return;

        var now = Now;
        var due = State.TriggeredTasksCache;
        // Only collects and calls no task code. The span points into the list's own storage, so
        // the queue must not change during this loop.
        foreach (ref readonly var task in CollectionsMarshal.AsSpan(queue))
        {
            if (now >= task.EndTime)
                due.Add(task);
        }

        // Walks the buffer and not the queue, so a callback may add or remove tasks without
        // breaking the loop. What it adds here is first looked at in a later check.
        foreach (var task in due)
        {
            Run(task);
            queue.Remove(task);
        }

        // The other queue uses this buffer too. Tasks left in it would run again at the next
        // check.
        due.Clear();
    }
}
