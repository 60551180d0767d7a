/*
 * Fills one task card and passes the player's wish to deliver on to the task view. The task view
 * spawns a card, calls SetMediator, and then SetData for an open task or SetLockedData for one
 * that needs a higher level. Both decide _isFulfilled first and then call Show, which derives the
 * button, glow, tutorial key and animation from it. A click or a dropped piece goes to
 * OnDeliverOrderInvoked. Once the delivery is confirmed, ShowAsDelivered locks the card until it
 * is filled again.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>The card of one task. It shows the character, the required items and the rewards.</summary>
public sealed class MergeTwoTaskItemView : Component
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Button DeliverButton = null!;
    [UiRef] public UiDynamicReferenceComponent CompleteButtonReferenceComponent = null!;
    [UiRef] public CanvasGroup DeliverButtonGroup = null!;
    [UiRef] public SceneObject DeliverButtonGlow = null!;
    [UiRef] public UiPooledItemsHandler RequirementsContainer = null!;
    [UiRef] public UiPooledItemsHandler RewardsContainer = null!;
    [UiRef] public SceneObject UnlockedContainer = null!;
    [UiRef] public SceneObject LockedContainer = null!;
    [UiRef] public Label LockedLevelText = null!;
    [UiRef] public ZoneTypeImage NpcImage = null!;
    [UiRef] public AnimatorLight MainAnimator = null!;
    [UiRef] public UiGuidancePointer GuidanceArrow = null!;
    [UiRef(Own = true)] public Panel BackgroundImage = null!;
    [UiRef(Own = true)] public UiDynamicReferenceComponent ReferenceComponent = null!;
    [UiRef(Own = true)] public PieceDropTarget DropTarget = null!;

    public PanelStyle? BackgroundSpriteNormalOrder;
    public PanelStyle? BackgroundSpriteSpecialOrder;

    private MergeTwoGameView _boardView = null!;
    /// <summary>
    /// False for locked and delivered cards too, so pieces dropped on them are ignored.
    /// </summary>
    private bool _isFulfilled;

    public ZoneMergeTwoTaskItem TaskItem { get; private set; }

    /// <summary>
    /// The task view hands this list to the delivery animation, so it must still hold the delivered
    /// task's rewards at that time.
    /// </summary>
    public IReadOnlyList<ZoneIntData> Rewards { get; private set; } = [];

    /// <summary>Whether the task has been delivered and the card only waits for its animation.</summary>
    public bool LockedByAnimation { get; private set; }

    private IZoneMergeTwoTaskInfo Tasks => InfoService.Player.MergeTwoTaskInfo;

    public bool IsFulfilled() => _isFulfilled;

    public void SetMediator(MergeTwoGameView boardView) => _boardView = boardView;

    public void SetData(ZoneMergeTwoTaskItem taskItem, bool isNewTask)
    {
        // This needs the board view from SetMediator. The statuses are read by requirement index
        // below, so they must keep the order of taskItem.Requirements.
        _isFulfilled = Tasks.AreTaskRequirementsFulfilled(_boardView.BoardZoneType, taskItem, out var statuses, EntityId.Invalid);
        Show(taskItem, isUnlocked: true, isNewTask);
        BackgroundImage.Style = Tasks.IsStageOrder(taskItem.TaskId) ? BackgroundSpriteSpecialOrder : BackgroundSpriteNormalOrder;
        RequirementsContainer.Show(
            taskItem.Requirements.Index(), (MergeTwoTaskItemRequirementView view, (int Index, ZoneIntData Item) entry) =>
            view.SetData(entry.Item.ZoneType, ColorOf(statuses[entry.Index].IsFulfilled)));

        // The rewards depend on the player's level at this moment, and a later level shows only
        // after the next SetData.
        Rewards = taskItem.GetLevelBasedRewards(InfoService.Player.LevelXp.Level).Rewards;
        RewardsContainer.Show(Rewards, static (ImageWithNumber view, ZoneIntData reward) => view.Set(reward, "+"));
    }

    public void SetLockedData(ZoneMergeTwoTaskItem taskItem, int unlockLevel)
    {
        _isFulfilled = false;
        // A reused card would otherwise still offer the rewards of its former task.
        Rewards = [];
        Show(taskItem, isUnlocked: false, isNewTask: false);
        BackgroundImage.Style = BackgroundSpriteNormalOrder;
        LockedLevelText.Text = $"{unlockLevel}";
    }

    public void ShowAsDelivered()
    {
        // While this is set, the task view doesn't refresh the card in place, and it replaces the
        // card when all cards are laid out again.
        LockedByAnimation = true;
        _isFulfilled = false;
        PauseDeliveries();
    }

    /// <summary>Disables the button while a delivery is animated. During that time the button doesn't say that goods are missing.</summary>
    public void PauseDeliveries() => DeliverButtonGroup.Interactable = DeliverButtonGlow.ActiveSelf = false;

    public void PlayDeliverAnimation() => MainAnimator.SetAnimationStateImmediately("Delivered");

    protected override void OnCreated()
    {
        // A click names no piece, whereas a drop passes the dragged one as the preferred item.
        DeliverButton.Clicked.Add(() => _boardView.TaskView.OnDeliverOrderInvoked(this, EntityId.Invalid));
        DropTarget.Dropped += HandleDraggedItem;
    }

    /// <summary>
    /// Callers must set _isFulfilled before this, because the method only reads it.
    /// </summary>
    private void Show(ZoneMergeTwoTaskItem taskItem, bool isUnlocked, bool isNewTask)
    {
        TaskItem = taskItem;
        LockedByAnimation = false;
        SceneObject.Name = $"Order {taskItem.TaskId}";
        UnlockedContainer.ActiveSelf = isUnlocked;
        LockedContainer.ActiveSelf = !isUnlocked;
        // A task without a valid id gets no character, so none is looked up for it.
        NpcImage.ZoneType = taskItem.TaskId.IsValid ? Tasks.GetAssignedNpcForTask(taskItem.TaskId) : Key.None;
        NpcImage.IsGrey = !isUnlocked;
        // Undoes PauseDeliveries, which switches off the whole group. Whether the button itself
        // can be pressed is decided separately by the next line.
        DeliverButtonGroup.Interactable = true;
        DeliverButton.Interactable = DeliverButtonGlow.ActiveSelf = _isFulfilled;
        GuidanceArrow.HideGuidanceArrow();
        ReferenceComponent.Reference = new UiReferenceKey(Key.UIMergeBoardOrder, taskItem.TaskId, Key.None);
        // The buttons of all cards share one key, and a tutorial needs one that can be pressed.
        CompleteButtonReferenceComponent.Reference =
            _isFulfilled ? new UiReferenceKey(Key.UIMergeBoardOrderCompleteButton, EntityReference.Invalid, Key.None) : default;

        var state = _isFulfilled ? "Ready" : "Idle";
        // A new task starts in "Empty" and is then given its real state. For a known task both
        // assignments name the same state, so a refresh doesn't go through "Empty".
        MainAnimator.SetAnimationStateImmediately(isNewTask ? "Empty" : state);
        MainAnimator.AnimationState = state;
    }

    /// <summary>
    /// Fulfilment of the whole task wins over the single item. If one of two requirements is met,
    /// that one gets the partial colour and the other the unfulfilled colour; if both are met, both
    /// get the full colour.
    /// </summary>
    private Color ColorOf(bool isOnBoard) =>
        _isFulfilled ? _boardView.RequirementBackgroundFullyFulfilled
        : isOnBoard ? _boardView.RequirementBackgroundPartiallyFulfilled
        : _boardView.RequirementBackgroundNotFulfilled;

    private void HandleDraggedItem(MergeTwoBoardItemView piece)
    {
        // Pieces in a bubble and pieces that the task doesn't ask for are ignored.
        if (_isFulfilled && !InfoService.Player.MergeTwoItemBubbleInfo.IsInBubble(piece.Entity) && piece.IsAskedFor(TaskItem))
            _boardView.TaskView.OnDeliverOrderInvoked(this, piece.Entity);
    }
}
