namespace Pallmere.Game.Hud;

using PointerType = PointerEvent.EventType;

/// <summary>
/// Covers the whole world and publishes what pointers do there. It follows at most two pointers. When a screen opens or a pointer is lost,
/// its pointers are released.
/// </summary>
public sealed class PlayerControlsHudView : GameUiView, IPressHandler, IDragHandler, ITargetFinder, IUpdate
{
    // Positions that are nearer to each other than this count as equal.
    private const float SmallestSquaredMove = 9.99999944e-11f;

    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IRayCastService RayCastService = null!;

    private PointerEvent.PointerData _pointerData0 = new() { PointerId = 0 };
    private PointerEvent.PointerData _pointerData1 = new() { PointerId = 1 };
    private bool _releasingFingers;

    public void Update()
    {
        ValidateInput(ref _pointerData0);
        ValidateInput(ref _pointerData1);
        UpdateMouseScroll();
    }

    public void OnPointerDown(PointerData pointer) => HandlePointer(pointer.Pointer, pointer.Position, PointerType.Down);

    public void OnDrag(PointerData pointer) => HandlePointer(pointer.Pointer, pointer.Position, PointerType.Move);

    public void OnPointerUp(PointerData pointer) => HandlePointer(pointer.Pointer, pointer.Position, PointerType.Up);

    public SceneObject? FindTarget(Vector2 pixel) =>
        RayCastService.RayCastNearestHit(pixel, RayCastService.ClickableLayerMask, out var hit) ? hit.Collider!.SceneObject : null;

    /// <summary>Updates the data of a pointer. Its start position only changes when a press begins.</summary>
    public static void SetPointerData(Vector3 position, bool pressed, ref PointerEvent.PointerData slot)
    {
        if (pressed && !slot.Pressed)
            slot.StartScreenPosition = position;
        slot.ScreenPosition = position;
        slot.Pressed = pressed;
    }

    protected override void OnLoaded()
    {
        _releasingFingers = false;
        UiService.UiOpened += ReleaseFingersOnScreenOpen;
    }

    protected override void OnOpenedView()
    {
        MessageHub.Subscribe<ForwardPointerEvent>(OnForwardPointerEvent, this);
        MessageHub.Subscribe<ApplicationFocusLostEvent>(ReleaseFingers, this);
    }

    protected override void OnUnloaded()
    {
        UiService.UiOpened -= ReleaseFingersOnScreenOpen;
        base.OnUnloaded();
    }

    private void OnForwardPointerEvent(ForwardPointerEvent forwarded)
    {
        if (forwarded.EventType != PointerType.None)
            HandlePointer(forwarded.EventData.Pointer, forwarded.EventData.Position, forwarded.EventType);
    }

    private void HandlePointer(int pointer, Vector2 position, PointerType type)
    {
        if (pointer is 0 or PointerId.LeftMouse)
            HandlePointer(ref _pointerData0, position, type);
        else if (pointer is 1 or PointerId.RightMouse)
            HandlePointer(ref _pointerData1, position, type);
    }

    private void HandlePointer(ref PointerEvent.PointerData slot, Vector2 position, PointerType type)
    {
        if (type != PointerType.Move || slot.Pressed)
            HandlePointerEvent(new Vector3(position, 0), type != PointerType.Up, ref slot);
    }

    private void HandlePointerEvent(Vector3 position, bool pressed, ref PointerEvent.PointerData slot)
    {
        var earlier = slot;
        SetPointerData(position, pressed, ref slot);
        PublishPointerChanges(earlier, slot);
    }

    private void PublishPointerChanges(PointerEvent.PointerData earlier, PointerEvent.PointerData later)
    {
        var hasMoved = Vector3.DistanceSquared(earlier.ScreenPosition, later.ScreenPosition) >= SmallestSquaredMove;
        if (!earlier.Pressed && later.Pressed)
        {
            MessageHub.Publish(new PointerEvent(PointerType.Down, later));
            return;
        }

        if (hasMoved)
            MessageHub.Publish(new PointerEvent(PointerType.Move, later));
        if (earlier.Pressed && !later.Pressed)
            MessageHub.Publish(new PointerEvent(PointerType.Up, later));
    }

    /// <summary>Releases a pointer that was lost while it was pressed, at the place where it was last seen.</summary>
    private void ValidateInput(ref PointerEvent.PointerData slot)
    {
        if (slot.Pressed && !InputQueue.IsHeld(slot.PointerId) && !InputQueue.IsHeld(slot.PointerId == 0 ? PointerId.LeftMouse : PointerId.RightMouse))
            HandlePointerEvent(slot.ScreenPosition, false, ref slot);
    }

    private void UpdateMouseScroll()
    {
        foreach (ref readonly var input in InputQueue.Current)
        {
            if (input.Kind == InputKind.Wheel && input.Wheel.Y != 0 && IsWorldAt(input.Position))
                MessageHub.Publish(new MouseScrollEvent(input.Wheel.Y));
        }
    }

    /// <summary>Whether the wheel moves the world here. Cards in front scroll their own lists.</summary>
    private static bool IsWorldAt(Vector2 position) => new Rect(Vector2.Zero, Window.Size).Contains(position)
        && HitTest.Find(position)?.GetInParents<GameUiView>() is not { IsCard: true };

    private void ReleaseFingersOnScreenOpen(UiViewType view)
    {
        if (!_pointerData0.Pressed && !_pointerData1.Pressed || _releasingFingers || view.LayerType != LayerType.Screen)
            return;
        _releasingFingers = true;
        TickProvider.Subscribe(ReleaseFingers, SubscriptionOrigin.Zone);
    }

    private void ReleaseFingers(float deltaTime)
    {
        var earlier0 = _pointerData0;
        var earlier1 = _pointerData1;
        _pointerData0.Pressed = _pointerData1.Pressed = false;
        PublishPointerChanges(earlier0, _pointerData0);
        PublishPointerChanges(earlier1, _pointerData1);
        _releasingFingers = false;
        TickProvider.Unsubscribe(ReleaseFingers);
    }

    private void ReleaseFingers(ApplicationFocusLostEvent focusLost)
    {
        if (_pointerData0.Pressed)
            HandlePointerEvent(_pointerData0.ScreenPosition, false, ref _pointerData0);
        if (_pointerData1.Pressed)
            HandlePointerEvent(_pointerData1.ScreenPosition, false, ref _pointerData1);
    }

    /// <summary>Published by elements in front that handle pointers themselves but still want the world to know of them.</summary>
    public readonly record struct ForwardPointerEvent(PointerEvent.EventType EventType, PointerData EventData) : IMessage;
}
