/*
 * Gives the player golden pass tasks, counts progress on them and turns finished ones into event
 * progress. Game actions enter through UpdateTasks, and ForceUpdateTasks and
 * ForceUpdateOngoingTasks close tasks that are already due; all three end in AdvanceTasks, which
 * passes finished tasks to TaskFinished. UpdateDailyTasks replaces the daily set once the next
 * event day has begun, while AdvanceTasks refills ongoing slots itself, and both choose entries
 * with GetNextMatchingTaskIndex. Changes are made on a local state that is handed on by ref and
 * must be assigned back to State to last.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Daily tasks are drawn again each day; an ongoing task is replaced as soon as it is finished. Tasks come from the pools in order, except
/// those that are open already or need a higher level.
/// </summary>
public sealed partial class ZoneGoldenPassEventLogic
{
    private int PlayerLevel => Locator.LevelLogic.GetLevel(Key.PlayerCharacter);

    /// <summary>
    /// AdvanceTasks asks this first, so a task update without a joined event, or after the final
    /// reward, returns 0 instead of failing the action that caused it.
    /// </summary>
    private bool CountsTasks => HasActiveEvent() && !HasReachedFinalReward();

    public IReadOnlyList<ZoneGoldenPassTaskInfo> GetCurrentDailyTasks() => DescribeAll(State.CurrentDailyTasks, Config.DailyTasks);

    public IReadOnlyList<ZoneGoldenPassTaskInfo> GetCurrentOngoingTasks() => DescribeAll(State.CurrentOngoingTasks, Config.OngoingTasks);

    public EntityId GetTaskId(EntityId entityId) =>
        FindTaskId(entityId) ?? throw Refusal($"Can't find {entityId} in active golden pass event config");

    public ZoneGoldenPassTaskInfo GetOngoingTaskInfo(int stableIndex)
    {
        var tasks = GetCurrentOngoingTasks();
        return stableIndex >= 0 && stableIndex < tasks.Count
            ? tasks[stableIndex]
            : throw Refusal($"Index {stableIndex} is out of bounds. OnGoingTasks count: {tasks.Count}");
    }

    /// <summary>
    /// Null means that the task isn't waiting to be shown. A waiting task without an entry in the
    /// config is refused, since its goal and reward couldn't be looked up. The index is -1 because
    /// a finished task in this list holds no slot.
    /// </summary>
    public ZoneGoldenPassTaskInfo? GetFinishedUnseenTaskInfo(EntityId taskEntityId)
    {
        var taskId = FindTaskId(taskEntityId);
        if (!taskEntityId.IsValid || !State.FinishedUnseenTasks.TryFindIndex(task => task.EntityId == taskEntityId, out var index))
            return null;

        return GetTaskInfo(
            State.FinishedUnseenTasks[index],
            taskId ?? throw Refusal($"Can't find {taskEntityId} in config, even though it is present in the finishedUnseenTasks"),
            stableIndex: -1);
    }

    /// <summary>
    /// Ongoing tasks have no timer: a slot is refilled when its task is finished, so the time left
    /// is that of the event.
    /// </summary>
    public TimeSpan GetTimeUntilNextOngoingTasks(DateTime executionTime) => GetTimeUntilActiveEventEnd(executionTime);

    public int GetCompletedTasksCount() => State.CompletedTasksCount;

    /// <summary>
    /// Asks only for a joined event, so the list can still be emptied after the end time or with
    /// the feature flag off. CompletedTasksCount stays as it is.
    /// </summary>
    public void MarkCompletedTasksSeen()
    {
        EnsureJoined("Cannot mark completed tasks seen");
        State.FinishedUnseenTasks.Clear();
    }

    public void UpdateDailyTasks(DateTime executionTime)
    {
        EnsureRunning("Cannot update daily tasks", executionTime);
        var state = State;
        var day = GetDayOfActiveEvent(executionTime);
        var remaining = GetTimeUntilNextEventDay(executionTime);
        // A positive rest means that the stored day still lasts. With stored day 0 and a call 2.5
        // days after the start, the rest is 1 - 2.5 = -1.5 days, so day 2 is drawn at once and the
        // tasks of day 1 are skipped.
        if (remaining > TimeSpan.Zero)
        {
            throw Refusal(
                $"The daily tasks in the state are already from today: {state.CurrentEventDay} >= {day}, next day in {remaining}");
        }

        SetDailyTasks(day, ref state);
        // Assigned before the events go out, so that their receivers read the new tasks. If the
        // draw refuses, this line isn't reached and the old tasks stay.
        State = state;
        AnnounceTasks(state.CurrentDailyTasks, Config.DailyTasks);
        Publish(new ZoneGoldenPassDailyTimerExpired());
    }

    public void UpdateTasks(ZoneTaskType taskType, Key key, int value) =>
        AdvanceTasks(task => task.TaskType == taskType && task.Goal.ZoneType == key, value);

    /// <summary>
    /// With a value of 0 nothing is added: IsDue picks the tasks whose progress already meets the
    /// goal, and they are closed in the usual way, with reward and events.
    /// </summary>
    public int ForceUpdateTasks() => AdvanceTasks(IsDue, value: 0);

    public int ForceUpdateOngoingTasks() => AdvanceTasks(IsDue, value: 0, onlyOngoing: true);

    private static bool IsDue(ZoneGoldenPassTaskInfo task) => task.ProgressCount >= task.Goal.Value;

    private static int IndexIn(List<ZoneGoldenPassEventTask> pool, EntityId entityId) =>
        pool.FindIndex(entry => entry.EntityId == entityId);

    /// <summary>
    /// The ongoing pool comes first, so its entry wins if an id is in both. GetTaskId refuses on
    /// null, GetFinishedUnseenTaskInfo only if the task is in its list.
    /// </summary>
    private EntityId? FindTaskId(EntityId entityId) =>
        Config.OngoingTasks.Concat(Config.DailyTasks).FilteredList(entry => entry.EntityId == entityId) is [var first, ..]
            ? first.TaskId
            : null;

    private List<ZoneGoldenPassTaskInfo> DescribeAll(List<ZoneGoldenPassTaskState> tasks, List<ZoneGoldenPassEventTask> pool) =>
        [.. tasks.Select((task, index) => Describe(task, pool, index))];

    /// <summary>
    /// The pool has to be the one the task was drawn from, because Find returns a default entry
    /// when the id isn't there.
    /// </summary>
    private ZoneGoldenPassTaskInfo Describe(ZoneGoldenPassTaskState task, List<ZoneGoldenPassEventTask> pool, int stableIndex) =>
        GetTaskInfo(task, pool.Find(entry => entry.EntityId == task.EntityId).TaskId, stableIndex);

    /// <summary>
    /// The goal is worked out from the level the player had when the task was drawn, so levelling
    /// up doesn't move the goal of an open task.
    /// </summary>
    private ZoneGoldenPassTaskInfo GetTaskInfo(ZoneGoldenPassTaskState task, EntityId taskId, int stableIndex)
    {
        var definition = Design.GoldenPassTasks.Get(taskId);
        return new()
        {
            EntityId = task.EntityId,
            TaskId = taskId,
            IsFinished = task.IsFinished,
            StableIndex = stableIndex,
            TaskType = definition.TaskType,
            ProgressCount = task.ProgressCount,
            Goal = Locator.LevelBasedDataLogic.GetLevelBasedIntData(definition.LevelBasedTaskGoal, task.ConnectedPlayerLevel),
            ProgressReward = definition.ProgressReward,
        };
    }

    private void AnnounceTasks(List<ZoneGoldenPassTaskState> tasks, List<ZoneGoldenPassEventTask> pool) =>
        DescribeAll(tasks, pool).ForEach(task => Publish(new ZoneNewGoldenPassTaskEvent(task)));

    /// <summary>
    /// Returns the first fitting entry after lastUsedIndex, or null if none fits. An index of -1,
    /// for nothing drawn yet, starts the search at entry 0.
    /// </summary>
    private int? GetNextMatchingTaskIndex(int lastUsedIndex, List<ZoneGoldenPassEventTask> pool, ZoneGoldenPassEventState state)
    {
        for (var i = 1; i <= pool.Count; i++)
        {
            // The remainder wraps the search around the end of the pool, so each entry is tried
            // once and the last used one comes last. With 5 entries and a last index of 3 the
            // order is 4, 0, 1, 2, 3.
            var index = (lastUsedIndex + i) % pool.Count;
            var isOpen = state.CurrentDailyTasks.Concat(state.CurrentOngoingTasks).Any(task => task.EntityId == pool[index].EntityId);
            if (!isOpen && PlayerLevel >= Design.GoldenPassTasks.Get(pool[index].TaskId).MinLevel)
                return index;
        }

        return null;
    }

    private ZoneSimulationException NoTaskFits() => Refusal(
        "Could not find any ongoing task for golden pass event "
        + $"that fits the player level {PlayerLevel} requirement and is not used in the current state");

    /// <summary>Draws the tasks of a day. The pool is ordered by days, and no entry before the last one drawn is used again.</summary>
    private void SetDailyTasks(int day, ref ZoneGoldenPassEventState state)
    {
        var config = GetEventConfig(state.ActiveEvent);
        // Day times slots, less one, is the last position that belongs to earlier days: with 3
        // slots, day 2 gives 5 and the search starts at 6. If entries were skipped and the last
        // draw already reached 7, the larger index wins and the search starts at 8.
        var position = Math.Max(day * config.DailyTaskSlots - 1, IndexIn(config.DailyTasks, state.LastUnlockedDailyTask));
        // The old tasks are dropped before the search so that they don't count as open. A new list
        // is used because State may still hold the old one.
        state.CurrentDailyTasks = [];
        state.CurrentEventDay = day;
        for (var slot = 0; slot < config.DailyTaskSlots; slot++)
        {
            position = GetNextMatchingTaskIndex(position, config.DailyTasks, state) ?? throw NoTaskFits();
            state.LastUnlockedDailyTask = config.DailyTasks[position].EntityId;
            state.CurrentDailyTasks.Add(new() { EntityId = state.LastUnlockedDailyTask, ConnectedPlayerLevel = PlayerLevel });
        }
    }

    /// <summary>
    /// Returns false and leaves the state untouched if no entry fits. Insert allows a slot up to
    /// the length of the list: joining fills slots 0, 1, 2 in turn, and AdvanceTasks reuses the
    /// slot it has just emptied.
    /// </summary>
    private bool TryAddNextOngoingTask(ref ZoneGoldenPassEventState state, int slot)
    {
        var pool = GetEventConfig(state.ActiveEvent).OngoingTasks;
        if (GetNextMatchingTaskIndex(IndexIn(pool, state.LastUnlockedOngoingTask), pool, state) is not { } index)
            return false;

        state.LastUnlockedOngoingTask = pool[index].EntityId;
        state.CurrentOngoingTasks.Insert(slot, new() { EntityId = pool[index].EntityId, ConnectedPlayerLevel = PlayerLevel });
        return true;
    }

    /// <param name="onlyOngoing">Whether to leave out the daily tasks. As on the server, finished tasks aren't marked as finished
    /// then.</param>
    /// <returns>The number of tasks that were finished.</returns>
    private int AdvanceTasks(Func<ZoneGoldenPassTaskInfo, bool> counts, int value, bool onlyOngoing = false)
    {
        if (!CountsTasks)
            return 0;

        var state = State;
        var config = Config;
        var daily = state.CurrentDailyTasks;
        var ongoing = state.CurrentOngoingTasks;
        var finishedBefore = state.CompletedTasksCount;
        // A finished daily task stays in its slot until the next draw, and Advance passes over it.
        for (var slot = 0; slot < daily.Count && !onlyOngoing; slot++)
        {
            if (Advance(daily, config.DailyTasks, slot) is { } finished)
                TaskFinished(finished, Describe(finished, config.DailyTasks, slot), ref state);
        }

        // Going from last to first keeps the slots still to be visited in place when a task is
        // removed. A new task in the slot also isn't given the value that finished the old one.
        for (var slot = ongoing.Count - 1; slot >= 0; slot--)
        {
            if (Advance(ongoing, config.OngoingTasks, slot) is not { } finished)
                continue;

            // This runs during another action, which must not fail. If no task fits, the slot stays empty.
            ongoing.RemoveAt(slot);
            // The finished task has already left the list, so it counts as closed and can be drawn
            // again, but only after the other entries were tried.
            if (TryAddNextOngoingTask(ref state, slot))
                Publish(new ZoneNewGoldenPassTaskEvent(Describe(ongoing[slot], config.OngoingTasks, slot)));
            finished.IsFinished = !onlyOngoing;
            TaskFinished(finished, Describe(finished, config.OngoingTasks, slot), ref state);
        }

        State = state;
        return state.CompletedTasksCount - finishedBefore;

        // Returns the task if this step finished it, otherwise null. Progress isn't capped at the
        // goal: 8 plus 5 towards 10 is stored as 13. The progress event goes out only while the
        // goal is not reached; TaskFinished reports the rest.
        ZoneGoldenPassTaskState? Advance(List<ZoneGoldenPassTaskState> tasks, List<ZoneGoldenPassEventTask> pool, int slot)
        {
            var info = Describe(tasks[slot], pool, slot);
            if (info.IsFinished || !counts(info))
                return null;

            info.ProgressCount += value;
            tasks[slot] = tasks[slot] with { ProgressCount = info.ProgressCount, IsFinished = IsDue(info) };
            if (IsDue(info))
                return tasks[slot];

            Publish(new ZoneProgressGoldenPassTaskEvent(info));
            return null;
        }
    }

    /// <summary>
    /// Reward and count are added to the caller's state, and State is assigned before the two
    /// events, so their receivers see both. AdvanceTasks gets its return value from the rise of
    /// this count.
    /// </summary>
    private void TaskFinished(ZoneGoldenPassTaskState task, ZoneGoldenPassTaskInfo info, ref ZoneGoldenPassEventState state)
    {
        state.FinishedUnseenTasks.Add(task);
        AddEventProgress(info.ProgressReward, ref state);
        state.CompletedTasksCount++;
        State = state;
        Publish(new ZoneFinishedGoldenPassTaskEvent(info));
        Publish(new ZoneGoldenPassProgressEvent());
    }
}
