/*
 * Opens collections of merge board tasks and handles the delivery of a single task. The routes by
 * level, quest, earlier collections and owned items each filter the configs and hand the result to
 * Activate, which calls ActivateTaskCollection for each config. DeliverTask checks first, then
 * takes the items, grants the reward, records the task and looks for collections that can now
 * open. A collection's state is kept in _collections under the key of its config, and changes are
 * written back there.
 */
using CollectionState = Modules.ZoneSimulation.State.ZoneMergeTwoTaskCollectionStateEnum;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Tasks that ask for items on the board. They come in collections, which open together with the board, with a quest, at a level, after
/// other collections, or when the player has enough of an item.
/// </summary>
public sealed partial class ZoneMergeTwoTaskLogic(
    IZoneLocator locator, IZoneListWriteAccess<ZoneMergeTwoTaskCollectionState, Key> collections, IOrderDataResolver orders)
    : ZoneLogic(locator), IZoneMergeTwoTaskLogic
{
    /// <summary>The characters who give tasks, one after the other.</summary>
    public static readonly IReadOnlyList<Key> TaskNpcs =
    [
        Key.NPC_Productions_Glassblower_M,
        Key.NPC_Story_Main_Couple_Travelers_F,
        Key.NPC_Productions_Dairy_M,
        Key.NPC_Story_Main_Kai_M,
        Key.NPC_Productions_Weaver_F,
        Key.NPC_Productions_CanningFactory_F,
        Key.NPC_Productions_Feedmill_F,
        Key.NPC_Productions_Pottery_F,
        Key.NPC_Productions_Carpentry_M,
        Key.NPC_Story_Main_Anila_F,
        Key.NPC_Story_Main_Couple_Travelers_M,
        Key.NPC_Productions_Bakery_F,
        Key.NPC_Productions_Sawmill_M,
        Key.NPC_Story_Main_DrBrock_M,
        Key.NPC_Story_Main_Curator_F,
        Key.NPC_Story_Main_SoupLady_F,
        Key.NPC_Story_Main_Oracle_M,
    ];

    private readonly IZoneListWriteAccess<ZoneMergeTwoTaskCollectionState, Key> _collections = collections;

    private IZoneListReadAccess<ZoneMergeTwoTaskCollectionConfig, Key> Configs => Design.MergeTwoTaskCollectionConfigs;

    private IZoneMergeTwoLogic Board => Locator.MergeTwoLogic;

    private int PlayerLevel => Locator.LevelLogic.GetLevel(Key.PlayerCharacter);

    public void ActivateTaskCollection(Key taskCollectionKey, int level)
    {
        var config = Configs.Get(taskCollectionKey);
        // A collection that was opened before keeps its state object, so its completed tasks and
        // characters survive when it opens again.
        var collection = _collections.TryGet(taskCollectionKey) ?? new() { TaskCollectionKey = taskCollectionKey, CompletedTasks = [] };
        // All fixed tasks become active again, also those already listed as completed. A config
        // without fixed tasks gives an empty list.
        collection.ActiveTasks = config.FixedTasks?.ConvertAll(task => task.TaskId) ?? [];
        // Characters are drawn only when there are too few for the tasks, so reopening a
        // collection normally keeps the same faces and doesn't advance the shared counter.
        if (collection.AssignedNPCs == null || collection.AssignedNPCs.Count < collection.ActiveTasks.Count)
            collection.AssignedNPCs = collection.ActiveTasks.ConvertAll(_ => GetNextNpcForTask());

        // The level decides only the state. A collection that is reached too early is still
        // stored, as LockedByLevel, which is how OnPlayerLevelUp finds it later.
        collection.State = level >= config.CharacterLevel ? CollectionState.Active : CollectionState.LockedByLevel;
        _collections.AddOrSet(taskCollectionKey, collection);
        Publish(new MergeTwoTaskCollectionActivated(taskCollectionKey));
    }

    public void DeliverTask(Key boardZoneType, EntityId task, EntityId preferItemId)
    {
        // Everything that can refuse the delivery comes before the first change, so that a refused
        // task costs no items.
        var collection = GetCollectionOf(task);
        var config = Configs.Get(collection.TaskCollectionKey);
        var taskItem = GetItemFromCollection(config, task) ?? throw Refusal("Can't deliver task that is not part of a collection");
        if (!AreTaskRequirementsFulfilled(boardZoneType, taskItem, out var statuses, preferItemId))
            throw Refusal($"Task {task} cannot be delivered because requirements are not fulfilled.");

        // The reward depends on the player's level at delivery, not on the level at which the
        // collection opened.
        var reward = taskItem.GetLevelBasedRewards(PlayerLevel);
        Locator.ItemLogic.EnsureGrantable(reward.Rewards);

        foreach (var status in statuses)
        {
            Board.RemoveBoardItem(
                boardZoneType, status.FullfillingPosition, MergeTwoBoardItemRemoved.RemoveContext.DeliverOrder, destroyEntityStates: true);
        }

        foreach (var item in reward.Rewards)
            Locator.ItemLogic.Add(item, reward.StageId);

        Complete(collection, task);
        Publish(new MergeTwoTaskDelivered(task, config.ZoneType, statuses));
        // Must follow Complete, because the conditions of the next collections read the state that
        // Complete has just stored.
        UpdateNextTaskCollections(config.ZoneType);
        Locator.QuestSystems.ActionPerformed(Key.QuestActionCompleteMergeOrder, config.ZoneType, EntityId.Invalid, task, 1);
        // An auto order that is now completed can open again at once if the player still owns
        // enough of its trigger item.
        if (IsAutoOrder(config))
            UpdateAutoOrders(config.AutoOrderTriggerAmount.ZoneType);
    }

    /// <summary>
    /// Collections that wait for a quest or an item amount are left out, because a level alone must
    /// not open them.
    /// </summary>
    public void OnPlayerLevelUp(int level) => Activate(
        GetTaskCollectionKeys(CollectionState.LockedByLevel)
            .Select(Configs.Get)
            .Where(config => config.CharacterLevel <= level && !config.UnlockedByQuest.IsValid && !IsAutoOrder(config)),
        level);

    public void UpdateTasksFromQuests(EntityId completedQuest) =>
        Activate(Configs.Where(config => config.UnlockedByQuest == completedQuest), PlayerLevel);

    /// <summary>
    /// Opens at most one collection per call: the first config for this item that is new or
    /// completed and whose amount is reached. With a trigger value of 5, owning 4 opens nothing and
    /// owning 5 opens it.
    /// </summary>
    public void UpdateAutoOrders(Key zoneType) => Activate(
        Configs
            .Where(config => IsAutoOrder(config) && config.AutoOrderTriggerAmount.ZoneType == zoneType)
            .Where(config => !_collections.Contains(config.ZoneType) || IsCompleted(config.ZoneType))
            .Where(config => CountOwned(zoneType) >= config.AutoOrderTriggerAmount.Value)
            .Take(1),
        PlayerLevel);

    /// <summary>
    /// Needs both an item type and an amount of at least 1, so a config with default values is no
    /// auto order.
    /// </summary>
    private static bool IsAutoOrder(ZoneMergeTwoTaskCollectionConfig config) =>
        config.AutoOrderTriggerAmount is { ZoneType: not Key.None, Value: >= 1 };

    private void Complete(ZoneMergeTwoTaskCollectionState collection, EntityId task)
    {
        collection.ActiveTasks.Remove(task);
        collection.CompletedTasks ??= [];
        // A reopened collection can complete the same task again, which must not add a second
        // entry.
        if (!collection.CompletedTasks.Contains(task))
            collection.CompletedTasks.Add(task);
        if (collection.ActiveTasks.Count == 0)
            collection.State = CollectionState.Completed;

        _collections.Set(collection);
    }

    /// <summary>
    /// Runs after every delivery. While the delivered collection still has active tasks,
    /// IsCompleted is false for it, so nothing that depends on it opens.
    /// </summary>
    private void UpdateNextTaskCollections(Key collectionKey) => Activate(
        Configs.Where(config =>
            config is { ZoneType: not Key.None, PreviousCollections: { } previous }
                && previous.Contains(collectionKey)
                && previous.TrueForAll(IsCompleted)),
        PlayerLevel);

    /// <summary>All collections are chosen before the first one is activated, because that could be a condition of the next.</summary>
    private void Activate(IEnumerable<ZoneMergeTwoTaskCollectionConfig> configs, int level)
    {
        foreach (var config in configs.ToList())
            ActivateTaskCollection(config.ZoneType, level);
    }

    /// <summary>
    /// A collection that was never opened has no state and counts as not completed.
    /// </summary>
    private bool IsCompleted(Key collectionKey) => _collections.TryGet(collectionKey)?.State == CollectionState.Completed;

    /// <summary>
    /// Adds the items on the active board, without those that can't be interacted with, to the
    /// items in that board's inventory.
    /// </summary>
    private int CountOwned(Key itemType)
    {
        var board = Board.GetCurrentlyActiveBoard();
        return Board.GetAmountOfItemsOnBoard(board, itemType, includeNonInteractable: false)
            + Locator.MergeTwoInventoryLogic.GetAmountOfItemsInInventory(board, itemType);
    }

    /// <summary>
    /// The counter lives in the order data and keeps growing over all collections; the remainder
    /// wraps it around the 17 characters. A count of 16 gives the last one, 17 the first again.
    /// </summary>
    private Key GetNextNpcForTask() => TaskNpcs[orders.CurrentNpcIndexForOrder++ % TaskNpcs.Count];
}
