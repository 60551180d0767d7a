/*
 * Separates queries about merge tasks from the operations that activate, deliver and update them.
 * Tasks belong to collections, and the queries join the saved state of a collection with its
 * design data.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoTaskInfo
{
    int GetActiveTaskCount();
    IEnumerable<ZoneMergeTwoTaskItem> GetAllTasks();
    List<ZoneMergeTwoTaskItem> GetAllTasksSorted(Key boardZoneType);
    List<ZoneMergeTwoTaskItem> GetAllDeliverableTasks(Key boardType);
    /// <summary>
    /// Gives one status for each requirement, in the same order, even when the result is false. The
    /// preferred item is considered before the others on the board, and an invalid id means no
    /// preference.
    /// </summary>
    bool AreTaskRequirementsFulfilled(
        Key boardZoneType,
        ZoneMergeTwoTaskItem taskItem,
        out ZoneMergeTwoTaskLogic.TaskRequirementStatus[] taskRequirementStatuses,
        EntityId preferItemId);
    IEnumerable<Key> GetTaskCollectionKeys(ZoneMergeTwoTaskCollectionStateEnum state);
    ZoneMergeTwoTaskItem? GetActiveTaskItem(EntityId taskId);
    /// <summary>
    /// Gives null if the collection doesn't contain the task.
    /// </summary>
    ZoneMergeTwoTaskItem? GetItemFromCollection(Key collectionKey, EntityId task);
    ZoneMergeTwoTaskItem? GetItemFromCollection(ZoneMergeTwoTaskCollectionConfig collection, EntityId task);
    Key GetAssignedNpcForTask(EntityId task);
    List<ZoneMergeTwoTaskItem> GetTasksInCollection(Key taskCollectionKey);
    ZoneMergeTwoTaskCollectionState GetTaskCollectionState(Key taskCollectionKey);
    bool IsStageOrder(EntityId task);
}

public interface IZoneMergeTwoTaskLogic : IZoneMergeTwoTaskInfo
{
    void ActivateTaskCollection(Key taskCollectionKey, int level);
    void DeliverTask(Key boardZoneType, EntityId task, EntityId preferItemId);
    void OnPlayerLevelUp(int level);
    void UpdateTasksFromQuests(EntityId completedQuest);
    void UpdateAutoOrders(Key zoneType);
}
