/*
 * Turns presses into a scroll of the shelf or the drag of one pack. A press records the pack under
 * the pointer and where the drag began. While the pointer is held, Update recomputes the drag
 * offset, and it then runs the routine that _motion holds. These routines place the packs from the
 * shared _viewState and report to the state chart through Trigger. Setup must come first, because
 * it makes the drag plane and the chart.
 */
namespace Pallmere.Game.People;

// This part handles the pointer and moves the packs. Lengths are in the table's own units. Each "Lerp" is the share of the distance that is
// covered in one frame.
public sealed partial class NpcGachaPackOpeningPackInput : IUpdate
{
    private const float PackSpacing = 2;

    // The packs are arranged like cards in a hand. Each is rotated by this many degrees more than the one before, and is lower the farther
    // it is from the middle.
    private const float FanDegrees = 7;
    /// <summary>
    /// Multiplied by the square of the distance from the middle, so packs that are 0, 1 and 2
    /// places away are set back by 0, 0.12 and 0.48.
    /// </summary>
    private const float FanDepth = 0.12f;
    private const float HorizontalScrollBoundaryExtraSpace = 0.125f;
    private const float HorizontalScrollMinDistance = 0.5f;
    private const float PackLiftAmount = 1;
    private const float PackLiftTowardsCameraAmount = 0.3f;
    private const float PackTargetLiftAmount = 0.1f;
    private const float PackLiftTargetRotation = 0.6f;
    private const float PackDragRotationAmount = 90;
    private const float PackDragRotationLerp = 0.5f;
    private const float PackDragMovementLerp = 0.5f;
    private const float InvalidShakeLiftAmount = 0.025f;
    private const float InvalidShakeFrequency = 16;
    private const float InvalidShakeAmount = 10;
    private const float InvalidShakeDelay = 1;
    private const float InvalidShakeDuration = 1;

    /// <summary>
    /// Reused by each cast, so only as many entries as the cast returns are current. At most three
    /// hits are seen.
    /// </summary>
    private readonly RayHit[] _raycastHits = new RayHit[3];
    private Plane _dragPlane;
    private PointerData? _pointer;
    private Action? _motion;
    private float _shakeTime;

    /// <summary>The distance in canvas units that the pointer must move up to lift a pack from a shelf that scrolls.</summary>
    public float PackYStickiness { get; init; } = 0.5f;

    public float PackYStickinessWhileScrolling { get; init; } = 0.5f;

    private float ShelfWidth => PackSpacing * _viewState.AvailablePackVisuals.Length;
    private Vector2 PointerOnCanvas =>
        ScreenSpaceUtil.DeviceSpaceToVirtualCameraSpace(_pointer!.Position, _tagParent.GetInParents<UiCanvas>()!);

    public void OnPointerDown(PointerData pointer)
    {
        if (!pointer.IsPrimary || InputRestrictionService.IsUiInteractionDisabled())
            return;

        if (!_viewState.BlockSceneInput)
        {
            _pointer = pointer;
            _viewState.DraggedPack = LookUnder(pointer);
            _viewState.DragStart = OnDragPlane(pointer.Position);
            _viewState.DragStartScreenSpace = PointerOnCanvas;
        }
        // Also raised while scene input is blocked, although such a press starts no drag.
        Trigger(InputDownEvent);
    }

    public void OnPointerUp(PointerData pointer)
    {
        if (pointer != _pointer)
            return;

        // Update and the touch area can both report the same release. Once the pointer is cleared,
        // the second call is ignored.
        _pointer = null;
        // Only refreshes the area flags for the place of the release. The dragged pack stays as it
        // was.
        LookUnder(pointer);
        Trigger(InputUpEvent);
    }

    public void Update()
    {
        // Catches a release for which OnPointerUp wasn't called. This clears _pointer, so the
        // block below is skipped.
        if (_pointer is { IsDown: false } released)
            OnPointerUp(released);

        if (_pointer is { } held && !_viewState.BlockSceneInput)
        {
            LookUnder(held);
            // Must be saved before the new offset is computed, because DragDelta is the difference
            // between the two.
            _viewState.LastFrameDragOffset = _viewState.DragOffset;
            _viewState.DragOffset = OnDragPlane(held.Position) - _viewState.DragStart;
        }
        _motion?.Invoke();
    }

    /// <summary>Notes which areas are under the pointer, and returns the pack that it can take.</summary>
    private NpcGachaPackOpeningDragPack? LookUnder(PointerData pointer)
    {
        NpcGachaPackOpeningDragPack? pack = null;
        _viewState.IsOverScrollArea = _viewState.IsOverTargetArea = false;
        foreach (var hit in _raycastHits.AsSpan(
            0, RayCastService.RayCast(pointer.Position, RayCastService.NpcGachaLayerMask, _raycastHits)))
        {
            _viewState.IsOverScrollArea |= hit.Collider == ScrollAreaTrigger;
            _viewState.IsOverTargetArea |= hit.Collider == PackDropTargetTrigger;
            pack = hit.Collider?.Get<NpcGachaPackOpeningDragPack>() ?? pack;
        }
        return pack != null && InputRestrictionService.IsUiObjectInteractable(pack.Canvas.SceneObject) ? pack : null;
    }

    private Vector3 OnDragPlane(Vector2 pixel) => RayCastService.RayCastPlane(pixel, _dragPlane, out var hit) ? hit.Point : default;

    private void ResetDrag()
    {
        _viewState.DragStart = _viewState.DragOffset = _viewState.LastFrameDragOffset = default;
        _viewState.DragStartScreenSpace = default;
        _viewState.DraggedPack = null;
        _viewState.IsHorizontalScrollingMode = false;
        _pointer = null;
    }

    /// <summary>Updates the bounds later, because the camera only moves to its position at the end of the frame.</summary>
    private void UpdateHorizontalBoundsDelayed() => TimedTaskService.AddAccurateTask(0, _ => CheckHorizontalBounds());

    private void CheckHorizontalBounds()
    {
        // The delayed task can still run after Close has cleared the chart.
        if (_inputStateChart == null)
            return;

        var width = Window.Size.X;
        var middle = Window.Size.Y / 2;
        _viewState.PacksHorizontalSpace = OnDragPlane(new Vector2(width, middle)).X - OnDragPlane(new Vector2(0, middle)).X;
        UpdateHorizontalScrollOffset();
    }

    private void UpdateHorizontalScrollOffset()
    {
        // Six packs are 12 wide. If 9 are visible, 3 are hidden, and the shelf can scroll by 1.625
        // to either side. A shelf that fits has a bound of 0 and stays centred. After ResetDrag
        // the delta is zero, so a call only clamps the old offset again.
        var hidden = ShelfWidth - _viewState.PacksHorizontalSpace;
        var bound = hidden > 0 ? hidden / 2 + HorizontalScrollBoundaryExtraSpace : 0;
        _viewState.PacksHorizontalScrollOffset = Math.Clamp(_viewState.PacksHorizontalScrollOffset + _viewState.DragDelta.X, -bound, bound);
    }

    private void SetPacksPositionToDragOffset()
    {
        var shelf = _viewState.AvailablePackVisuals;
        for (var i = 0; i < shelf.Length; i++)
            SetPackPositionToDragOffset(shelf[i], i, shelf.Length);
    }

    private void SetPackPositionToDragOffset(NpcGachaPackOpeningDragPack? view, int index, int count)
    {
        // Counted from the middle, so four packs get -1.5, -0.5, 0.5 and 1.5. The first of five
        // gets -2, which puts it at X = -4 plus the scroll offset, turned by -14 degrees.
        var place = index - (count - 1) / 2f;
        var shelf = PacksContainer.Position;
        view?.Transform.Set(
            shelf with { X = PackSpacing * place + _viewState.PacksHorizontalScrollOffset, Z = shelf.Z - FanDepth * place * place },
            Rotation.Euler(0, FanDegrees * place, 0));
    }

    /// <summary>
    /// A price in hard currency isn't compared with the balance here, so the player can lift such a
    /// pack without having enough.
    /// </summary>
    private bool IsPackDraggable(Key pack) => pack == Key.NpcGachaPackDailyFree
        ? Player.NpcGachaInfo.IsDailyFreePackAvailable(Now)
        : PriceOf(pack) is var price && (price.ZoneType is Key.HardCurrency or Key.None
            || Player.Items.CanDeduct(price, Player.HardCurrency.CanBeConvertedToHardCurrency(price.ZoneType, false)).HasEnough);

    private void UpdateDragOnPackShelf()
    {
        // The shape of the window may have changed since the shelf was filled.
        CheckHorizontalBounds();
        SetPacksPositionToDragOffset();
        // Stays set until ResetDrag, so moving the pointer back doesn't restore the first
        // stickiness.
        _viewState.IsHorizontalScrollingMode |= MathF.Abs(_viewState.DragOffset.X) > HorizontalScrollMinDistance;
        if (_viewState.DraggedPack is not { } pack || _pointer == null)
            return;

        var stickiness = _viewState.IsHorizontalScrollingMode ? PackYStickinessWhileScrolling : PackYStickiness;
        // If the whole shelf fits, there is nothing to scroll, and the pack is picked up without
        // any upward movement.
        if (PointerOnCanvas.Y - _viewState.DragStartScreenSpace.Y > stickiness || _viewState.PacksHorizontalSpace >= ShelfWidth)
            Trigger(IsPackDraggable(pack.PackKey) ? PackPickupEvent : PackInvalidPickupEvent);
    }

    /// <summary>
    /// Starts from the pack's current position, so each further call would lift it by another unit.
    /// </summary>
    private void LiftSelectedPack() => DraggedPack.Transform.Position = Lifted(DraggedPack.Transform.Position);

    private Vector3 Lifted(Vector3 place)
    {
        place.Y += PackLiftAmount;
        return place + (TableCamera.Transform.Position - place).Normalized() * PackLiftTowardsCameraAmount;
    }

    private void UpdateDraggedPackPosition()
    {
        var book = AnimatedBookTransform;
        if (_viewState.IsOverTargetArea)
        {
            Approach(book.Position + book.Up * PackTargetLiftAmount, book.Rotation);
            return;
        }

        var target = Lifted(_viewState.DragStart + _viewState.DragOffset);
        var step = Vector3.Clamp((target - DraggedPack.Transform.Position) * PackDragMovementLerp, -Vector3.One, Vector3.One);
        // Approach covers only a share of the rotation in a frame, so the tilt is divided by that
        // share. A step of 0.1 along X gives -18 degrees about Z, half of which is covered at
        // once.
        var tilt = Rotation.Euler(new Vector3(step.Z, 0, -step.X) * PackDragRotationAmount / PackDragRotationLerp);
        // A drag of 0.3 along Z turns the pack halfway to the book's rotation, 0.6 or more turns
        // it fully, and a negative one not at all.
        var turn = Quaternion.Lerp(Quaternion.Identity, book.Rotation, Math.Clamp(_viewState.DragOffset.Z / PackLiftTargetRotation, 0, 1));
        Approach(target, turn * tilt);
    }

    private void UpdateInvalidPackDrag()
    {
        _shakeTime -= Time.Delta;
        if (_shakeTime < 0)
            _shakeTime += InvalidShakeDuration + InvalidShakeDelay;

        // The time runs down from 2 to 0, so a second of rest comes before each second of shaking.
        // The sine makes eight full swings in that second and is zero at both ends, so the pack
        // starts and stops without a jump.
        var degrees = _shakeTime < InvalidShakeDuration ? InvalidShakeAmount * MathF.Sin(_shakeTime * InvalidShakeFrequency * MathF.PI) : 0;
        Approach(DraggedPack.Transform.Position with { Y = InvalidShakeLiftAmount }, Rotation.Euler(0, degrees, 0));
    }

    private void MovePackToInfoTarget() => DraggedPack.Transform.Set(
        Vector3.Lerp(DraggedPack.Transform.Position, InfoTargetPosition.Position, PackDragMovementLerp),
        Quaternion.Lerp(Quaternion.Identity, InfoTargetPosition.Rotation, PackDragMovementLerp));

    private void Approach(Vector3 position, Quaternion rotation)
    {
        var pack = DraggedPack.Transform;
        pack.Set(Vector3.Lerp(pack.Position, position, PackDragMovementLerp),
            Quaternion.Lerp(pack.Rotation, rotation, PackDragRotationLerp));
    }
}
