namespace Pallmere.Game.Ui;

/// <summary>
/// Gives its element a tooltip, which opens under a resting mouse or a held finger. It only watches the pointer, so buttons and lists
/// around it work as usual.
/// </summary>
[ForElement("Icon", "Image", "Button", "Toggle", "Label", "Row", "Column", "Box", "Stack", "Bar")]
public sealed class TooltipSource : Component, IHoverHandler, IPressHandler, IUpdate
{
    public EntityId ReferenceId;
    public Key ZoneTypeSource;

    /// <summary>How much of the type the player needs. A tooltip that leads there then leads on until the player has it.</summary>
    public int NeededAmount;
    public Vector2 Offset;

    /// <summary>The screen to open, or null for no tooltip.</summary>
    public UiViewType? TooltipView;

    /// <summary>Whether the world is told of presses and drags on the element.</summary>
    public bool PropagateEventsToMessageBus;

    /// <summary>The duration of a press that opens the tooltip, in seconds.</summary>
    public float ShowDelay;

    /// <summary>The time in seconds for which the mouse must rest on the element.</summary>
    public float HoverDelay = 0.4f;

    /// <summary>Whether the tooltip opens with a press, even of the mouse, and stays open.</summary>
    public bool IsPersistent;
    public bool HideOnDrag;
    [UiRef(Optional = true)] public Rectangle? OverrideTarget;

    /// <summary>The element that the tooltip covers, or null if it finds a free place beside its target.</summary>
    public Rectangle? Place;

    [Install] private readonly IMessageHubService _messageHub = null!;
    private PointerData? _pointer;
    private Vector2 _lastPosition;
    private double? _pressedTime;
    private double? _hoveredTime;
    private PointerData? _resting;
    private Vector2 _restingPosition;
    private bool _isDragged;
    private bool _tooltipShown;
    private int _tooltipPointer;

    public object? ToolTipAdditionalData { get; set; }

    public void OnPointerEnter(PointerData pointer)
    {
        if (pointer.Pointer != PointerId.LeftMouse)
            return;
        // If the mouse hasn't moved, a window has opened below it and the player hasn't pointed at anything yet.
        if (pointer.FrameDelta == Vector2.Zero)
        {
            _resting = pointer;
            _restingPosition = pointer.Position;
        }
        else
        {
            _hoveredTime = Time.SinceStart;
        }
    }

    public void OnPointerExit(PointerData pointer)
    {
        if (pointer.Pointer != PointerId.LeftMouse)
            return;
        _hoveredTime = null;
        _resting = null;
        if (!IsPersistent && InputQueue.IsMousePresent)
            Hide();
    }

    public void OnPointerDown(PointerData pointer)
    {
        if (_pointer == null)
        {
            _pointer = pointer;
            _lastPosition = pointer.Position;
            _pressedTime = Time.SinceStart;
            _isDragged = false;
            _tooltipPointer = TooltipService.ToTooltipPointer(pointer.Pointer);
            Forward(PointerEvent.EventType.Down, pointer);
        }

        if (SceneObject.Components.Count(static component => component is IPressHandler && component.IsRunning) == 1)
            Dispatch.HandPressUp(SceneObject, pointer);
    }

    /// <summary>
    /// There is nothing to do here. The release goes to the element that got the press, and the update notices it anyway.
    /// </summary>
    public void OnPointerUp(PointerData pointer) { }

    public void Update()
    {
        if (_pointer != null)
            Follow(_pointer);
        if (_resting != null && Vector2.Distance(_resting.Position, _restingPosition) >= PointerModule.Current.DragThreshold)
        {
            _resting = null;
            _hoveredTime = Time.SinceStart;
        }

        var (since, delay) = IsPersistent || !InputQueue.IsMousePresent ? (_pressedTime, ShowDelay) : (_hoveredTime, HoverDelay);
        if (Time.SinceStart - since > delay)
            Show();
    }

    protected override void OnCreated() => TouchArea.Ensure(SceneObject);

    protected override void OnDisabled()
    {
        if (_pointer != null)
            Forward(PointerEvent.EventType.Up, _pointer);
        _pointer = null;
        _pressedTime = null;
        _hoveredTime = null;
        _resting = null;
        Hide();
    }

    private void Follow(PointerData pointer)
    {
        _isDragged |= Vector2.Distance(pointer.Position, pointer.PressPosition) >= PointerModule.Current.DragThreshold;
        if (_isDragged && pointer.Position != _lastPosition)
        {
            _lastPosition = pointer.Position;
            Forward(PointerEvent.EventType.Move, pointer);
            if (HideOnDrag)
                Hide();
        }

        // A player who scrolls a list or drags something doesn't want a tooltip.
        if (pointer.IsDragging)
        {
            _pressedTime = null;
            _hoveredTime = null;
        }

        if (!pointer.IsDown)
            Release(pointer);
    }

    private void Release(PointerData pointer)
    {
        // A click may be shorter than a frame.
        if (IsPersistent && ShowDelay <= 0 && _pressedTime != null && !_isDragged)
            Show();
        _pointer = null;
        _pressedTime = null;
        Forward(PointerEvent.EventType.Up, pointer);
    }

    private void Show()
    {
        if (_tooltipShown || TooltipView == null || ZoneTypeSource == Key.None && ReferenceId == EntityId.Invalid)
            return;
        _tooltipShown = true;
        var target = OverrideTarget ?? (Rectangle)Transform;
        _messageHub.Publish(new ShowTooltipAction(
            TooltipView,
            new TooltipData(
                ReferenceId, ZoneTypeSource, target, Offset, _tooltipPointer, IsPersistent, ToolTipAdditionalData, Place, NeededAmount)));
        _messageHub.SubscribeOnce<HideTooltipEvent>(OnHidden, this);
    }

    private void Hide()
    {
        if (_tooltipShown)
            _messageHub.Publish(new HideTooltipAction());
    }

    private void OnHidden(HideTooltipEvent hidden)
    {
        _pressedTime = null;
        _hoveredTime = null;
        _tooltipShown = false;
        _tooltipPointer = HideTooltipEvent.InvalidPointerId;
    }

    private void Forward(PointerEvent.EventType type, PointerData pointer)
    {
        if (PropagateEventsToMessageBus)
            _messageHub.Publish(new PlayerControlsHudView.ForwardPointerEvent(type, pointer));
    }
}
