/*
 * Turns the state of one board item into a picture, blockers and overlays, and passes clicks and
 * drags to the mediator. A piece comes from a pool: SetMediator must be called before SetData,
 * SetData may be repeated whenever the item changes, and OnDespawn clears it for the next use.
 * SetData reads the cell flags first, because the picture, the overlays and the final Settle all
 * depend on them. During a merge the old picture stays until an animation event swaps it. The
 * bubble is set separately through SetBubble.
 */
using Game.Utils;

namespace Pallmere.Game.MergeBoard;

/// <summary>Shows one item on the board and its overlays. Overlays are created when they are needed, so a plain piece has none.</summary>
public sealed partial class MergeTwoBoardItemView : Component, IPoolEntity, IClickHandler, IAnimationListener
{
    private const string ClearBlocker = "ClearBlocker";

    [UiRef] public ZoneTypeImage ZoneImage = null!;

    /// <summary>The parent of the picture, which hints move.</summary>
    [UiRef] public Rectangle Sway = null!;
    [UiRef] public AnimatorLight Animator = null!;
    [UiRef(Own = true)] public DraggableView DraggableView = null!;
    [UiRef(Own = true)] public UiDynamicReferenceComponent ReferenceComponent = null!;
    [UiRef] public Template[] HiddenOverlays = [];
    [UiRef] public Template[] CoveredOverlays = [];
    [UiRef] public Template[] LockedOverlays = [];
    [UiRef] public Template ProducerReadyEnergyOverlay = null!;
    [UiRef] public Template ProducerReadyNoCostOverlay = null!;
    [UiRef] public Template ProducerCooldownOverlay = null!;
    [UiRef] public Template MaxLevelCollectOverlay = null!;
    [UiRef] public Template BubbleOverlay = null!;

    private MergeTwoGameView _mediator = null!;
    /// <summary>
    /// Key.None means that no merge picture is waiting to be swapped.
    /// </summary>
    private Key _previousItem;
    private SceneObject? _hiddenOverlay;
    private SceneObject? _coveredOverlay;
    private SceneObject? _lockOverlay;
    private SceneObject? _producerOverlay;
    private SceneObject? _maxLevelCollectOverlay;
    private SceneObject? _bubbleOverlay;
    private bool _isHidden;
    private bool _isCovered;
    private bool _isLocked;

    public EntityId Entity { get; private set; }

    public Key CurrentItem { get; private set; }

    /// <summary>
    /// The frame of the latest SetData call, which lets other code tell whether the piece was
    /// already updated in this frame.
    /// </summary>
    public int LastChangedFrame { get; private set; }

    /// <summary>Whether the piece is visible under a cobweb.</summary>
    public bool IsHidden => _isHidden && !_isCovered;

    /// <summary>
    /// Whether the item is still on the board. This becomes false at once when the item is removed, even if the piece is still flying.
    /// </summary>
    public bool IsOnBoard => _mediator.BoardItemViews.GetValueOrDefault(Entity) == this;

    /// <summary>
    /// Acts on the canvas group, so it covers the overlays inside the piece as well.
    /// </summary>
    public bool CatchesPointer { set => Get<CanvasGroup>()!.BlocksRaycasts = value; }

    /// <summary>
    /// Only a free piece can be dragged or show a producer or collectable overlay.
    /// </summary>
    private bool IsFree => !_isHidden && !_isCovered && !_isLocked;

    private MergeTwoBoardItemBubbleOverlayView? Bubble => _bubbleOverlay?.Get<MergeTwoBoardItemBubbleOverlayView>();

    public bool IsAskedFor(ZoneMergeTwoTaskItem task) => task.Requirements.Exists(item => item.ZoneType == CurrentItem);

    public void SetMediator(MergeTwoGameView mediator)
    {
        _mediator = mediator;
        // Gives the drag the same parent that moving pieces use, above the slots.
        DraggableView.OptionalParent = mediator.Carrier;
    }

    /// <summary>Sets the item that the piece shows until the middle of its merge.</summary>
    public void SetPreviousItem(Key item) => _previousItem = item;

    public void SetData(EntityId boardItemEntityId, bool instant)
    {
        var board = _mediator.Board;
        var boardType = _mediator.BoardZoneType;
        Entity = boardItemEntityId;
        LastChangedFrame = Time.Frame;
        CurrentItem = _mediator.InfoService.Stage.ZoneType.Get(Entity);
        _isCovered = board.IsCellCovered(boardType, Entity);
        _isHidden = board.IsCellHidden(boardType, Entity);
        _isLocked = board.IsCellLocked(boardType, Entity, out var unlockLevel);
        ReferenceComponent.Reference = new UiReferenceKey(Key.UIMergeBoardItem, Entity, CurrentItem);

        // A covered cell reveals nothing. Otherwise a waiting merge picture wins: when two A
        // become B, SetPreviousItem(A) keeps A visible here although CurrentItem is already B.
        ZoneImage.ZoneType = _isCovered ? Key.None : _previousItem != Key.None ? _previousItem : CurrentItem;
        ZoneImage.IsGrey = _isHidden || _isLocked;
        ShowPicture();
        // Uses IsHidden and not _isHidden, so a cell that is both hidden and covered shows only
        // the cover.
        SetBlocker(ref _hiddenOverlay, IsHidden, HiddenOverlays, instant);
        SetBlocker(ref _coveredOverlay, _isCovered, CoveredOverlays, instant);
        SetBlocker(ref _lockOverlay, _isLocked, LockedOverlays, instant);
        // The overlay can't be null here, because SetBlocker has just created or kept it for a
        // locked cell.
        if (_isLocked)
            _lockOverlay!.GetInChildren<Label>()!.Text = $"{unlockLevel}";

        SetupProducerOverlay();
        SetupCollectableOverlay();
        // An instant update, such as one that needs no effect, leaves the animator alone.
        // Otherwise a waiting previous item is what tells a merge from a new piece.
        if (!instant)
            Animator.SetAnimationStateImmediately(_previousItem != Key.None ? "MergeItems" : "Appear");

        // A rest can begin or end while the piece is moving.
        if (IsAtRest)
            Settle();
    }

    public void SetBubble(bool isInBubble, bool hasJustBeenAdded)
    {
        // The old bubble is always removed first, so each call starts with a fresh overlay or
        // none.
        Remove(ref _bubbleOverlay);
        if (isInBubble)
        {
            _bubbleOverlay = BubbleOverlay.Instantiate(SceneObject);
            Bubble!.SetData(CurrentItem, hasJustBeenAdded);
        }

        // Must follow the change of the overlay, since the picture is hidden exactly while a
        // bubble or a cover is there.
        ShowPicture();
    }

    /// <summary>
    /// Without a bubble nothing happens and the callback is not called.
    /// </summary>
    public void PopBubble(Action onBubblePopped) => Bubble?.PopItemBubble(onBubblePopped);

    public void ShowHiddenOverlayResolveEffect()
    {
        // Creates the overlay if it is missing, so that the next call has something to play its
        // clearing animation on.
        SetBlocker(ref _hiddenOverlay, isThere: true, HiddenOverlays, instant: true);
        SetBlocker(ref _hiddenOverlay, isThere: false, HiddenOverlays, instant: false);
    }

    public void Highlight(bool isLit)
    {
        // The new animation can cut off a running merge before its event arrives, so the picture
        // is swapped now.
        SwapOutPreviousToCurrentIcon();
        Animator.SetAnimationStateImmediately(isLit ? "HoverHighlight" : "Idle");
    }

    /// <summary>
    /// Any event of the piece's animator counts as the moment to swap. Without a waiting picture it
    /// does nothing.
    /// </summary>
    public void OnAnimationEvent(AnimationEvent moment) => SwapOutPreviousToCurrentIcon();

    public void OnPointerClick(PointerData pointer)
    {
        // A piece can still fly after its item has left the board; a click on it must not act on
        // that item.
        if (!pointer.IsPrimary || !IsOnBoard)
            return;

        // A piece that is only hidden still counts as an ordinary click; covered and locked ones
        // just explain themselves.
        if (_isCovered || _isLocked)
            _mediator.ShowNotificationOnItem(this);
        else
            _mediator.OnItemClick(this);
    }

    public void OnSpawn() => SceneObject.ActiveSelf = true;

    public void OnDespawn()
    {
        // Stops the tween first, so that it can't go on moving a piece that is back in the pool.
        StopMoving();
        Animator.SetAnimationStateImmediately("Idle");
        SceneObject.ActiveSelf = false;
        DraggableView.ResetDrag();
        _previousItem = Key.None;
        CurrentItem = Key.None;
        Remove(ref _hiddenOverlay);
        Remove(ref _coveredOverlay);
        Remove(ref _lockOverlay);
        Remove(ref _producerOverlay);
        Remove(ref _maxLevelCollectOverlay);
        Remove(ref _bubbleOverlay);
    }

    protected override void OnEnabled()
    {
        DraggableView.OnDragBeginCallback += _ => _mediator.OnItemDragBegin(this);
        DraggableView.OnDragStopCallback += _ => _mediator.OnItemDragStop(this);
    }

    private static void Remove(ref SceneObject? overlay)
    {
        // Hides the overlay before destroying it, so it is out of sight even if the destruction
        // takes effect later.
        overlay?.ActiveSelf = false;
        overlay?.Destroy();
        overlay = null;
    }

    private void ShowPicture() => Sway.SceneObject.ActiveSelf = !_isCovered && _bubbleOverlay == null;

    /// <summary>
    /// Clearing the field makes repeated calls harmless: only the first one after a merge changes
    /// the picture.
    /// </summary>
    private void SwapOutPreviousToCurrentIcon()
    {
        if (_previousItem != Key.None)
        {
            ZoneImage.ZoneType = CurrentItem;
            _previousItem = Key.None;
        }
    }

    /// <summary>
    /// Adds a blocker once and keeps an existing one. Removal is immediate when instant; otherwise
    /// only the clearing animation starts, and the field keeps the overlay until Remove is called.
    /// </summary>
    private void SetBlocker(ref SceneObject? overlay, bool isThere, Template[] variants, bool instant)
    {
        if (isThere)
            overlay ??= VariantOfCell(variants).Instantiate(SceneObject);
        else if (instant)
            Remove(ref overlay);
        else
            overlay?.Get<AnimatorLight>()!.AnimationState = ClearBlocker;
    }

    /// <summary>
    /// Returns the variant for the piece's cell. It is the same whenever the board opens, and the variants form no visible pattern.
    /// </summary>
    private Template VariantOfCell(Template[] variants)
    {
        var cell = _mediator.PositionOf(Entity);
        // Depends on nothing but the cell and the number of variants. For cell (2, 3) the sum is
        // 146 + 453 + 174 = 773, 773 % 17 is 8, and with three variants 8 % 3 picks index 2.
        return variants[(cell.X * 73 + cell.Y * 151 + cell.X * cell.Y * 29) % 17 % variants.Length];
    }

    private void SetupProducerOverlay()
    {
        // Built anew each time, because a rest may have begun or ended since the last call and
        // each state has its own template.
        Remove(ref _producerOverlay);
        var producers = _mediator.InfoService.Player.MergeTwoProducerInfo;
        // A producer without production entries has nothing to give, so it gets no overlay.
        if (!IsFree || !producers.IsProducer(Entity, out var config) || config.Production.Entries is null or [])
            return;

        if (producers.IsOnCooldown(Entity, _mediator.Now, out _, out _))
        {
            _producerOverlay = ProducerCooldownOverlay.Instantiate(Sway.SceneObject);
            // Set draws the circle at once, so it does not show the template's fill first.
            _producerOverlay.Get<MergeTwoBoardItemProducerTimerOverlayView>()!.Set(Entity);
        }
        else
        {
            // The parent is Sway, so the overlay moves with the picture during hints and is hidden
            // together with it.
            _producerOverlay = (config.IgnoreEnergyCost ? ProducerReadyNoCostOverlay : ProducerReadyEnergyOverlay)
                .Instantiate(Sway.SceneObject);
        }
    }

    private void SetupCollectableOverlay()
    {
        // The design decides which collectables get this overlay. It is kept when SetData runs
        // again, so the effect does not restart.
        if (IsFree && _mediator.InfoService.GameDesign.MergeTwoCollectableConfigs.TryGet(
            CurrentItem) is { ShouldShowCollectionParticles: true })
        {
            _maxLevelCollectOverlay ??= MaxLevelCollectOverlay.Instantiate(SceneObject);
        }
    }
}
