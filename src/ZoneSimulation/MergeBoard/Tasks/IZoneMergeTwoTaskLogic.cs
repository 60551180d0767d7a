namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoTaskInfo
{
    int GetActiveTaskCount();
    IEnumerable<ZoneMergeTwoTaskItem> GetAllTasks();
    List<ZoneMergeTwoTaskItem> GetAllTasksSorted(ZoneTypeNames.Key boardZoneType);
    List<ZoneMergeTwoTaskItem> GetAllDeliverableTasks(ZoneTypeNames.Key boardType);
    bool AreTaskRequirementsFulfilled(
        ZoneTypeNames.Key boardZoneType,
        ZoneMergeTwoTaskItem taskItem,
        out ZoneMergeTwoTaskLogic.TaskRequirementStatus[] taskRequirementStatuses,
        EntityId preferItemId);
    IEnumerable<ZoneTypeNames.Key> GetTaskCollectionKeys(ZoneMergeTwoTaskCollectionStateEnum state);
    ZoneMergeTwoTaskItem? GetActiveTaskItem(EntityId taskId);
    ZoneMergeTwoTaskItem? GetItemFromCollection(ZoneTypeNames.Key collectionKey, EntityId task);
    ZoneMergeTwoTaskItem? GetItemFromCollection(ZoneMergeTwoTaskCollectionConfig collection, EntityId task);
    ZoneTypeNames.Key GetAssignedNpcForTask(EntityId task);
    List<ZoneMergeTwoTaskItem> GetTasksInCollection(ZoneTypeNames.Key taskCollectionKey);
    ZoneMergeTwoTaskCollectionState GetTaskCollectionState(ZoneTypeNames.Key taskCollectionKey);
    bool IsStageOrder(EntityId task);
}

public interface IZoneMergeTwoTaskLogic : IZoneMergeTwoTaskInfo
{
    void ActivateTaskCollection(ZoneTypeNames.Key taskCollectionKey, int level);
    void DeliverTask(ZoneTypeNames.Key boardZoneType, EntityId task, EntityId preferItemId);
    void OnPlayerLevelUp(int level);
    void UpdateTasksFromQuests(EntityId completedQuest);
    void UpdateAutoOrders(ZoneTypeNames.Key zoneType);
}
