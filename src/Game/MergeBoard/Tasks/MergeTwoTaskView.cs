using RemoveContext = Modules.ZoneSimulation.Events.MergeTwoBoardItemRemoved.RemoveContext;

namespace Pallmere.Game.MergeBoard;

/// <summary>Shows the cards of the open tasks, followed by tasks that need a higher level.</summary>
public sealed class MergeTwoTaskView : MergeBoardPart
{
    private const float ScrollSeconds = 0.4f;

    [UiRef(Own = true)] public ScrollView TaskScrollRect = null!;
    [UiRef(Own = true)] public UiPooledItemsHandler TaskTemplateHandler = null!;

    public float ResourceSpawnDelay = 0.5f;

    private readonly StandingOrder _order = new();
    private HashSet<EntityId>? _ready;
    private int _runningDeliveries;

    public IEnumerable<MergeTwoTaskItemView> SpawnedTasks => TaskTemplateHandler.SpawnedItems.Cast<MergeTwoTaskItemView>();

    private IZoneMergeTwoTaskInfo Tasks => InfoService.Player.MergeTwoTaskInfo;

    public MergeTwoTaskItemView? FindTaskView(EntityId taskId) => SpawnedTasks.FirstOrDefault(card => card.TaskItem.TaskId == taskId);

    public Vector3 GetTaskRequirementPosition(EntityId taskId, int requirementIndex) =>
        (FindTaskView(taskId)?.RequirementsContainer.SpawnedItems.ElementAtOrDefault(requirementIndex) ?? this).Transform.Position;

    /// <param name="initiatorBoardItem">The item that is delivered if there are several of the same type.</param>
    public void OnDeliverOrderInvoked(MergeTwoTaskItemView card, EntityId initiatorBoardItem)
    {
        // The cards aren't updated while a delivery is animated, so this one may be out of date.
        var taskId = card.TaskItem.TaskId;
        if (!Tasks.GetAllDeliverableTasks(BoardZoneType).Exists(task => task.TaskId == taskId))
            return;

        card.PauseDeliveries();
        MessageHub.Publish(
            new ZoneMergeTwoDeliverTaskAction { BoardZoneType = BoardZoneType, TaskId = taskId, PreferItemId = initiatorBoardItem });
    }

    protected override void OnOpening()
    {
        _order.Clear();
        // Tasks that are already ready when the board opens aren't treated as new.
        _ready = null;
        _runningDeliveries = 0;
        On<MergeTwoTaskDelivered>(OnOrderDelivered);
        RefreshOn<MergeTwoBoardItemRemoved>(static removed => removed.Context != RemoveContext.DeliverOrder);
        RefreshOn<RefusedZoneActionEvent>(static refused => refused.Action is ZoneMergeTwoDeliverTaskAction);
        RefreshOn<MergeTwoBoardViewRefreshed>();
        RefreshOn<MergeTwoBoardItemAdded>();
        RefreshOn<MergeTwoBoardItemMerged>();
        RefreshOn<MergeTwoBoardItemUncovered>();
        RefreshOn<MergeTwoBoardItemUnlocked>();
        RefreshOn<MergeTwoBoardItemBubblePurchased>();
    }

    private void RefreshOn<T>(Func<T, bool>? matters = null) where T : IMessage => On<T>(message =>
    {
        if (matters?.Invoke(message) != false)
            RefreshTasks();
    });

    private void RefreshTasks()
    {
        if (_runningDeliveries > 0)
            UpdateCards();
        else
            ShowCards();

        var ready = SpawnedTasks.Where(static card => card.IsFulfilled()).Select(static card => card.TaskItem.TaskId).ToHashSet();
        var guidance = BoardView.GuidanceService;
        if (guidance.CurrentGuidance.Response == GuidanceResponse.FoundInMergeOrder
            && FindTaskView(guidance.LastSearchEntity) is { } guided)
        {
            guided.GuidanceArrow.ShowGuidanceArrow();
            ScrollTo(guided, seconds: 0);
        }
        else if (_ready == null)
        {
            // The board has just opened, and the tasks that are ready come first.
            TaskScrollRect.StopMovement();
            TaskScrollRect.Offset = Vector2.Zero;
        }
        else if (ready.Except(_ready).FirstOrDefault() is { IsValid: true } next && (ready.Count > _ready.Count || !ready.Overlaps(_ready)))
        {
            // While the player gives away one thing after the other, a new task must not scroll the next one away.
            ScrollTo(FindTaskView(next)!, ScrollSeconds);
        }

        _ready = ready;
    }

    /// <summary>Updates the cards where they are, because the player may be about to give away the next things.</summary>
    private void UpdateCards()
    {
        foreach (var task in Tasks.GetAllTasksSorted(BoardZoneType))
        {
            if (FindTaskView(task.TaskId) is { LockedByAnimation: false } card)
                card.SetData(task, isNewTask: false);
        }
    }

    private void ShowCards()
    {
        var known = SpawnedTasks.Select(static card => card.TaskItem.TaskId).ToList();
        var open = _order.Arrange(Tasks.GetAllTasksSorted(BoardZoneType), static task => task.TaskId);
        var lockedKeys = Tasks.GetTaskCollectionKeys(ZoneMergeTwoTaskCollectionStateEnum.LockedByLevel).ToList();
        var locked = lockedKeys.ConvertAll(key => Tasks.GetTasksInCollection(key).FirstOrDefault());
        // A card that appears ignores clicks for a moment, so the cards stay down to the first that has to show another task.
        var kept = SpawnedTasks.Zip(open.Concat(locked), static (card, task) => !card.LockedByAnimation && card.TaskItem.TaskId == task.TaskId)
            .TakeWhile(static isSame => isSame).Count();
        foreach (var card in SpawnedTasks.Skip(kept).ToList())
            TaskTemplateHandler.Despawn(card);
        for (var i = kept; i < open.Count + locked.Count; i++)
            SpawnCard();

        foreach (var (card, task) in SpawnedTasks.Zip(open))
            card.SetData(task, isNewTask: !known.Contains(task.TaskId));
        foreach (var (card, task, key) in SpawnedTasks.Skip(open.Count).Zip(locked, lockedKeys))
            card.SetLockedData(task, InfoService.GameDesign.MergeTwoTaskCollectionConfigs.Get(key).CharacterLevel);
    }

    private void SpawnCard() => TaskTemplateHandler.Spawn<MergeTwoTaskItemView>().SetMediator(BoardView);

    private void ScrollTo(MergeTwoTaskItemView card, float seconds)
    {
        LayoutQueue.RebuildNow(TaskScrollRect.Content);
        if (!TaskScrollRect.Shows(card.DeliverButton.Rectangle))
            TaskScrollRect.ScrollTo((Rectangle)card.Transform, seconds);
    }

    private void OnOrderDelivered(MergeTwoTaskDelivered delivered)
    {
        if (FindTaskView(delivered.TaskId) is not { } card)
        {
            RefreshTasks();
            return;
        }

        card.ShowAsDelivered();
        var ready = Tasks.GetAllDeliverableTasks(BoardZoneType);
        foreach (var other in SpawnedTasks.Where(other => !ready.Exists(task => task.TaskId == other.TaskItem.TaskId)))
            other.PauseDeliveries();
        _runningDeliveries++;
        StartRoutine(PlayDelivery(
            delivered.TaskId, card.Rewards, FlyingResourceUtilities.GetSpawnPosition((Rectangle)card.RewardsContainer.Transform)));
    }

    /// <summary>
    /// Animates a delivery. The card is looked up again afterwards, because it may have been given to another task in the meantime.
    /// </summary>
    private IEnumerator PlayDelivery(EntityId taskId, IReadOnlyList<ZoneIntData> rewards, Vector2 rewardPixel)
    {
        yield return new WaitForSeconds(BoardView.TaskDeliverTweenDuration);
        foreach (var reward in rewards)
            MessageHub.Publish(new ResourcesDroppedEvent(reward, rewardPixel));

        yield return new WaitForSeconds(ResourceSpawnDelay);
        if (FindTaskView(taskId) is { LockedByAnimation: true } card)
            card.PlayDeliverAnimation();

        yield return new WaitForSeconds(BoardView.TimeBetweenDeliverOrderDispearAndReappear);
        // The cards would move up under the pointer while the player gives away the next things.
        if (--_runningDeliveries > 0)
            yield break;
        RefreshTasks();
        MessageHub.Publish(new MergeTwoOrderViewRefreshedDelayed());
    }
}
