/*
 * Sets up the merge board screen and ties its parts to the simulation. OnLoaded hands the view to
 * its child parts and creates the piece pool. On opening, a new board is started first, then the
 * message handlers are subscribed, the slots are created if there are none, and the pieces are
 * built from the current state. Once open, expired bubbles pop and automatic producers start a
 * frame later. Closing cancels a running drag and clears the waiting texts. The other methods
 * share BoardSlotViews and BoardItemViews, which lead from a position or an entity to its view.
 */
using Game.Utils;

namespace Pallmere.Game.MergeBoard;

/// <summary>
/// The screen of the merge board. Pieces, slots and buttons report to it. It sends actions to the simulation, and only changes what it
/// shows when the simulation publishes the result.
/// </summary>
public sealed partial class MergeTwoGameView : GameUiView
{
    /// <summary>
    /// Columns run from 0 to 6, so the board is seven cells wide. GetNotificationPosition relies on
    /// this to find the right edge.
    /// </summary>
    private const int LastColumn = 6;

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IInputRestrictionService InputRestrictionService = null!;
    [Install] public IMergeTwoPopupService MergeTwoPopupService = null!;
    [Install] public IPerformanceTuningService PerformanceTuningService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;
    [Install] public ICinematicService CinematicService = null!;
    [Install] public IVisualProgressionUpgradeService VisualProgressionUpgradeService = null!;

    [UiRef] public MergeTwoBoardCloseButtonView CloseButtonView = null!;
    [UiRef] public MergeTwoBoardInventoryButtonView InventoryButton = null!;
    [UiRef] public MergeTwoTaskView TaskView = null!;
    [UiRef] public MergeTwoPendingGiftsView PendingGiftsView = null!;
    [UiRef] public MergeTwoDailyChallengeButtonView DailyChallengeButton = null!;
    [UiRef] public MergeTwoSelectionInfoView SelectionInfoView = null!;
    [UiRef] public MergeTwoGameViewNudgeHelper NudgeHelper = null!;
    [UiRef] public MergeTwoGameViewHintFingerHelper HintFingerHelper = null!;
    [UiRef] public UiPooledItemsHandler Slots = null!;
    [UiRef] public Template PieceTemplate = null!;
    [UiRef] public SceneObject CurrentSelectionFrame = null!;

    /// <summary>Contains the gifts and the challenge, which take space from the tasks.</summary>
    [UiRef] public SceneObject TaskMargin = null!;

    /// <summary>The parent of pieces that move above the board.</summary>
    [UiRef] public SceneObject Carrier = null!;

    /// <summary>
    /// Selects the board. It goes into the board queries and the published actions, so it has to be
    /// set before the view opens.
    /// </summary>
    public Key BoardZoneType;
    public Color LightSlotColor;
    public Color DarkSlotColor;
    public Color RequirementBackgroundNotFulfilled;
    public Color RequirementBackgroundPartiallyFulfilled;
    public Color RequirementBackgroundFullyFulfilled;
    public float ItemMoveTweenDuration = 0.4f;
    public float TaskDeliverTweenDuration = 1.2f;
    public float TimeBetweenDeliverOrderDispearAndReappear = 1.5f;
    public float ItemProducerSpawnTweenDuration = 1;
    /// <summary>
    /// The margin by which a mergeable slot's drop area grows on its free sides during a drag.
    /// </summary>
    public float SlotDropTargetAreaIncrease = 50;
    public float UnlockTileRevealDelaySeconds = 1;
    /// <summary>
    /// Starts and ends at 0 and peaks at 1 halfway, so an offset scaled by it leaves the start and
    /// the end of a flight in place.
    /// </summary>
    public KeyCurve ItemProducerSpawnThrowCurve = KeyCurve.Smooth((0, 0), (0.5f, 1), (1, 0));

    /// <summary>
    /// Created in OnLoaded, so no piece can be spawned before that.
    /// </summary>
    private SimplePool<MergeTwoBoardItemView> _boardItemPool = null!;

    /// <summary>
    /// Filled when the view first opens and kept for later openings, because the cells stay the
    /// same while the pieces change.
    /// </summary>
    public Dictionary<BoardPosition, MergeTwoBoardSlotView> BoardSlotViews { get; } = [];

    /// <summary>
    /// Holds the pieces that stand for items on the board. A piece that is flying to a card has
    /// already been taken out.
    /// </summary>
    public Dictionary<EntityId, MergeTwoBoardItemView> BoardItemViews { get; } = [];

    public IZoneMergeTwoInfo Board => InfoService.Player.MergeTwoInfo;

    public DateTime Now => TimeService.GetDateTimeNow();

    private IEnumerable<BoardCell> Cells => Board.IterateBoardCells(BoardZoneType);

    /// <summary>
    /// Builds a new list on each read. Loops can therefore publish actions that change the board,
    /// but reading it repeatedly walks the cells again.
    /// </summary>
    private List<EntityId> Items => [.. Cells.Where(static cell => cell.IsOccupied).Select(static cell => cell.Entity)];

    public BoardPosition PositionOf(EntityId entity) => Board.GetEntityBoardPosition(BoardZoneType, entity);

    /// <summary>
    /// Needs an entity on the board and slots that already exist, since the lookup throws for an
    /// unknown position.
    /// </summary>
    public MergeTwoBoardSlotView SlotOf(EntityId entity) => BoardSlotViews[PositionOf(entity)];

    public void OnCloseClick()
    {
        // The camera is directed before the view closes, so that the building is in focus when the
        // stage appears.
        CheckAndFocusNewProgressionBuilding();
        CloseView();
    }

    public void UpdateLeftMargin() => TaskMargin.ActiveSelf = PendingGiftsView.IsVisible || DailyChallengeButton.IsVisible;

    protected override void OnLoaded()
    {
        // Inactive parts are included, because they may be shown later and need the view by then.
        foreach (var part in SceneObject.GetAllInChildren<MergeBoardPart>(includeInactive: true))
            part.SetMediator(this);
        _boardItemPool = new(() => PieceTemplate.Instantiate(Carrier).Get<MergeTwoBoardItemView>()!);
        // Works before a board is open, because with null neither the slots nor the bubbles are
        // read.
        SetSelectedItemView(null);
    }

    protected override void OnOpeningView()
    {
        // This happens before anything subscribes to messages, because the items of a new board have no slots yet.
        if (!Board.IsBoardStarted(BoardZoneType))
            MessageHub.Publish(new ZoneMergeTwoStartBoardAction { BoardZoneType = BoardZoneType });
        else if (Board.HasUnlockableSlots(BoardZoneType))
            StartRoutine(RevealUnlockedTiles());

        // Messages sent while the board was being started are missed on purpose. RefreshBoardItems
        // reads the whole state below and so catches up with them.
        Subscribe();
        // SetData adds handlers to the drop targets, so running it again on the same slot would
        // make one drop count twice.
        if (BoardSlotViews.Count == 0)
            CreateSlots();
        // Needs the slots, because the overlays and the selection frame look them up by position.
        RefreshBoardItems();
    }

    protected override void OnOpenedView()
    {
        AutoPopExpiredItemBubbles();
        PerformanceTuningService.UpdateTargetFrameRate(inMergeBoard: true);
        StartRoutine(CheckAutoProducersNextFrame());
    }

    /// <summary>
    /// A drag that went on could still end in a drop on a board that is closing.
    /// </summary>
    protected override void OnClosingView() => CancelDrag();

    protected override void OnClosed()
    {
        // A text left at the head would make Tell count 2 on the next opening, and it would then
        // wait for a routine that may no longer run.
        _news.Clear();
        // An active guidance that led to an order on this board is finished when the player leaves
        // it.
        if (GuidanceService is { IsActive: true, CurrentGuidance.Response: GuidanceResponse.FoundInMergeOrder })
            GuidanceService.FinishActiveGuidance();
        if (PerformanceTuningService.IsActive)
            PerformanceTuningService.UpdateTargetFrameRate(inMergeBoard: false);
    }

    private void Subscribe()
    {
        On<MergeTwoBoardItemProcessFinished>(OnProcessFinished);
        On<MergeTwoBoardItemProcessStarted>(started => RefreshPiece(started.BoardItemEntityId));
        // Passed by name, because the parameter before it, the previous type, applies to merged
        // items alone.
        On<MergeTwoBoardItemAdded>(added => OnItemAdded(added.ItemEntityId, added.ContextType, origin: added.OriginBoardPosition));
        On<MergeTwoBoardItemProduced>(OnItemProduced);
        On<ZoneMergeTwoCollectionStickerUnlockedEvent>(OnStickerUnlocked);
        On<MergeTwoBoardItemRemoved>(OnItemRemoved);
        On<MergeTwoBoardItemMerged>(OnItemMerged);
        On<MergeTwoBoardItemCollected>(OnItemCollected);
        On<MergeTwoBoardItemPositionChanged>(OnItemMoved);
        On<MergeTwoTaskCollectionActivated>(_ => UpdateTaskFulfilledCache());
        On<MergeTwoTaskDelivered>(OnOrderDelivered);
        On<MergeTwoBoardItemUnlocked>(unlocked => OnItemFreed(unlocked.ItemEntityId));
        On<MergeTwoBoardItemUncovered>(uncovered => OnItemFreed(uncovered.ItemEntityId));
        On<MergeTwoBoardItemBubblePurchased>(OnBubblePurchased);
        // If the application loses focus, the release of the pointer may not arrive, so the drag
        // is ended here.
        On<ApplicationLifecycleChangedEvent>(_ => CancelDrag());
        // The message says whether the helper is active and SetBlock whether it is blocked, hence
        // the negation. Active set to true lifts the block.
        On<SetNudgeHelperActiveAction>(nudge => NudgeHelper.SetBlock(!nudge.Active));
        On<SetHintFingerHelperActiveAction>(finger => HintFingerHelper.SetBlock(!finger.Active));

        void On<T>(Action<T> handler) where T : IMessage => MessageHub.Subscribe(handler, this);
    }

    private void CreateSlots()
    {
        foreach (var cell in Cells)
        {
            var slot = Slots.Spawn<MergeTwoBoardSlotView>();
            // The count is read before the slot is added, so the first cell is light and the
            // second dark. With cells coming row by row and seven columns, the second row starts
            // at index 7 and is dark, which gives a chequered pattern. An even number of columns
            // would give stripes.
            slot.SetData(this, cell.Position, isLight: BoardSlotViews.Count % 2 == 0);
            BoardSlotViews[cell.Position] = slot;
        }
    }

    /// <summary>
    /// The wait lets the player see the board before the tiles open. By then the handlers are
    /// subscribed, so the unlocked items reach OnItemFreed.
    /// </summary>
    private IEnumerator RevealUnlockedTiles()
    {
        yield return new WaitForSeconds(UnlockTileRevealDelaySeconds);
        MessageHub.Publish(new ZoneMergeTwoUnlockLevelTilesAction { BoardZoneType = BoardZoneType });
    }

    private IEnumerator CheckAutoProducersNextFrame()
    {
        // Resumes in the next frame, after the work of opening is done.
        yield return null;
        CheckAndInvokeAutoProducers();
    }

    private void CheckAndFocusNewProgressionBuilding()
    {
        // The buildings belong to the home stage, so on another stage the camera stays where it
        // is.
        if (InfoService.Player.Stage.CurrentStage != EntityIdConstants.HomeStage)
            return;

        var building = InfoService.Stage.VisualProgressionBuildingInfo.GetProgressableBuildings().FirstOrDefault();
        // While a cinematic plays, the selection is cleared instead of set.
        VisualProgressionUpgradeService.SetSelectedBuilding(CinematicService.IsCinematicPlaying() ? Key.None : building);
        if (building != Key.None)
            VisualProgressionUpgradeService.MoveCameraToBuilding(building);
    }

    /// <summary>
    /// Goes past the queue of Tell, so the answer to a click appears at once. Discarding duplicates
    /// keeps repeated clicks on the same cell from piling up texts.
    /// </summary>
    private void NotifyOverCell(string text, BoardPosition cell) => MessageHub.Publish(new ShowNotificationTextEvent(
        text, SpawnPositions.ScreenSpacePosition, GetNotificationPosition(cell), DiscardDuplicates: true, FloatingTime: 1));

    private Vector3 GetNotificationPosition(BoardPosition cell)
    {
        var place = ScreenSpaceUtil.RectTransformToVirtualCameraSpace((Rectangle)BoardSlotViews[cell].Transform, Canvas, Vector2.Zero);
        // Texts over the outer columns are shifted towards the middle to keep them on the screen:
        // column 0 moves by 100 to the right, column 6 by 100 to the left and column 3 not at all.
        // The 80 added below lifts the text above the cell.
        var inwards = cell.X switch { 0 => 100, LastColumn => -100, _ => 0 };
        return new Vector3(place.X + inwards, place.Y + 80, 0);
    }
}
