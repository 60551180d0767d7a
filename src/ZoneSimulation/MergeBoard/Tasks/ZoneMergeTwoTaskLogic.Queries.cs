/*
 * Answers questions about tasks by joining the saved collections with their design data. The state
 * lists the ids of active tasks, and the requirements, rewards and stage come from the config with
 * the same collection key. Whether a task can be delivered is worked out anew from the items on
 * the board at each call. MatchRequirements does this for the delivery check as well as for the
 * sorting, so both follow the same rules.
 */
using CollectionState = Modules.ZoneSimulation.State.ZoneMergeTwoTaskCollectionStateEnum;

namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneMergeTwoTaskLogic
{
    private IEnumerable<ZoneMergeTwoTaskCollectionState> ActiveCollections =>
        _collections.Where(collection => collection.State == CollectionState.Active);

    public int GetActiveTaskCount() => ActiveCollections.Sum(collection => collection.ActiveTasks?.Count ?? 0);

    /// <summary>
    /// Runs only when enumerated, so the refusal for a saved task that is missing from the design
    /// data also comes only then.
    /// </summary>
    public IEnumerable<ZoneMergeTwoTaskItem> GetAllTasks() =>
        from collection in ActiveCollections
        from task in collection.ActiveTasks ?? []
        select GetItemFromCollection(collection.TaskCollectionKey, task) ?? throw Refusal("Task not found in collection");

    /// <summary>Sorts tasks by how nearly they are fulfilled. Among equal ones, those for a stage come first.</summary>
    public List<ZoneMergeTwoTaskItem> GetAllTasksSorted(Key boardZoneType) =>
        [.. GetAllTasks()
            .OrderByDescending(task => GetFulfilledFraction(boardZoneType, task))
            .ThenByDescending(task => task.StageId.IsValid)];

    /// <summary>
    /// Each task is checked against the whole board on its own, so the same item can make several
    /// tasks deliverable.
    /// </summary>
    public List<ZoneMergeTwoTaskItem> GetAllDeliverableTasks(Key boardType) =>
        [.. GetAllTasks().Where(task => AreTaskRequirementsFulfilled(boardType, task, out _, EntityId.Invalid))];

    public bool AreTaskRequirementsFulfilled(
        Key boardZoneType, ZoneMergeTwoTaskItem taskItem, out TaskRequirementStatus[] taskRequirementStatuses, EntityId preferItemId)
    {
        taskRequirementStatuses = MatchRequirements(boardZoneType, taskItem.Requirements ?? [], preferItemId);
        // A task without requirements is fulfilled as soon as the board has started, but not
        // before.
        return Board.IsBoardStarted(boardZoneType) && Array.TrueForAll(taskRequirementStatuses, status => status.IsFulfilled);
    }

    public IEnumerable<Key> GetTaskCollectionKeys(CollectionState state) =>
        _collections.Where(collection => collection.State == state).Select(collection => collection.TaskCollectionKey);

    /// <summary>
    /// Searches all saved collections, whatever their state, and doesn't check whether the task is
    /// still active. Gives null if none of them contains it.
    /// </summary>
    public ZoneMergeTwoTaskItem? GetActiveTaskItem(EntityId taskId) =>
        _collections.Select(collection => GetItemFromCollection(collection.TaskCollectionKey, taskId)).FirstOrDefault(item => item != null);

    public ZoneMergeTwoTaskItem? GetItemFromCollection(Key collectionKey, EntityId task) =>
        GetItemFromCollection(Configs.Get(collectionKey), task);

    /// <summary>
    /// Fixed tasks are searched before random ones, and the first match wins. Either list may be
    /// missing.
    /// </summary>
    public ZoneMergeTwoTaskItem? GetItemFromCollection(ZoneMergeTwoTaskCollectionConfig collection, EntityId task)
    {
        foreach (var item in (collection.FixedTasks ?? []).Concat(collection.RandomTasks ?? []))
        {
            if (item.TaskId == task)
                return item;
        }

        return null;
    }

    /// <summary>
    /// Returns the character who gives the task. Characters are assigned to all tasks of a collection at once, so that each keeps its own
    /// until it is delivered.
    /// </summary>
    public Key GetAssignedNpcForTask(EntityId task)
    {
        var collection = GetCollectionOf(task);
        // The task's position among the fixed tasks is also the position of its character. A task
        // that isn't found there has position -1, which gives the default key instead of an
        // exception.
        return collection.AssignedNPCs?.ElementAtOrDefault(GetTasksInCollection(collection.TaskCollectionKey).FindIndex(item => item.TaskId == task))
            ?? Key.None;
    }

    public List<ZoneMergeTwoTaskItem> GetTasksInCollection(Key taskCollectionKey) => Configs.Get(taskCollectionKey).FixedTasks;

    public ZoneMergeTwoTaskCollectionState GetTaskCollectionState(Key taskCollectionKey) =>
        _collections.TryGet(taskCollectionKey) ?? throw Refusal($"Could not find collection state for collection: {taskCollectionKey}");

    /// <summary>
    /// Refuses a task that isn't active in any collection, because the collection is looked up
    /// through the active tasks.
    /// </summary>
    public bool IsStageOrder(EntityId task) =>
        GetItemFromCollection(GetCollectionOf(task).TaskCollectionKey, task)?.StageId.IsValid == true;

    private ZoneMergeTwoTaskCollectionState GetCollectionOf(EntityId task)
    {
        foreach (var collection in _collections)
        {
            if (collection.ActiveTasks?.Contains(task) == true)
                return collection;
        }

        throw Refusal($"Could not find collection for task: {task}");
    }

    /// <summary>
    /// Two of three fulfilled requirements give about 0.67. A task without requirements counts as
    /// complete, which also avoids a division by zero.
    /// </summary>
    private float GetFulfilledFraction(Key boardZoneType, ZoneMergeTwoTaskItem task)
    {
        var statuses = MatchRequirements(boardZoneType, task.Requirements ?? [], EntityId.Invalid);
        return statuses.Length == 0 ? 1 : (float)statuses.Count(status => status.IsFulfilled) / statuses.Length;
    }

    /// <summary>
    /// Assigns items to requirements. A requirement needs one item, whatever its amount is, and an item counts for one requirement.
    /// </summary>
    private TaskRequirementStatus[] MatchRequirements(Key boardZoneType, List<ZoneIntData> requirements, EntityId preferItemId)
    {
        var statuses = new TaskRequirementStatus[requirements.Count];
        // Every status is still unfulfilled here, so callers get the full number of entries even
        // without a started board.
        if (!Board.IsBoardStarted(boardZoneType))
            return statuses;

        // The preferred item goes first, so that it takes a requirement before another item of the
        // same type can.
        if (preferItemId.IsValid)
            Offer(preferItemId);

        foreach (var item in Board.GetBoard(boardZoneType).Cells)
        {
            // The preferred item has already had its turn and must not fill a second requirement.
            if (item != EntityId.Invalid && item != preferItemId && IsDeliverable(boardZoneType, item))
                Offer(item);
        }

        return statuses;

        // Gives the item to the first open requirement of its type. If two requirements want the
        // same type and the board has one such item, only the first is fulfilled.
        void Offer(EntityId item)
        {
            var type = Locator.ZoneTypeLogic.Get(item);
            for (var i = 0; i < statuses.Length; i++)
            {
                if (statuses[i].IsFulfilled || requirements[i].ZoneType != type)
                    continue;

                statuses[i] = new()
                {
                    IsFulfilled = true,
                    FullfillingPosition = Board.GetEntityBoardPosition(boardZoneType, item),
                    FullfillingEntity = item,
                };
                // Stopping here keeps one item from counting twice.
                return;
            }
        }
    }

    /// <summary>
    /// An item counts only if its cell is neither hidden nor locked and it isn't in a bubble.
    /// </summary>
    private bool IsDeliverable(Key boardZoneType, EntityId item) =>
        !Board.IsCellHidden(boardZoneType, item)
            && !Board.IsCellLocked(boardZoneType, item, out _)
            && !Locator.MergeTwoItemBubbleLogic.IsInBubble(item);

    /// <summary>
    /// The position and the entity mean something only if the requirement is fulfilled. Otherwise
    /// they keep their default values.
    /// </summary>
    public struct TaskRequirementStatus
    {
        public bool IsFulfilled;
        public BoardPosition FullfillingPosition;
        public EntityId FullfillingEntity;
    }
}
