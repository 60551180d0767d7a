namespace Pallmere.Game.Ui;

/// <summary>
/// An element that can be pressed, clicked and dragged with one pointer. Its owner decides what happens, and must subscribe again after the
/// element was switched off.
/// </summary>
public sealed class DraggableView : Component, IPressHandler, IClickHandler, IDragHandler, IUpdate
{
    private const double DoubleClickSecondsLimit = 0.5;
    private const double DoubleClickMinimumIntervalSeconds = 0.5;

    /// <summary>The pixels by which the element rises while it is pressed.</summary>
    public float PointerDownYOffset = 10;
    public float DragTransparency = 0.7f;

    /// <summary>The distance in pixels from the pointer to the dragged element.</summary>
    public Vector2 PointerOffset;
    [UiRef(Optional = true)] public SceneObject? DragScaleTarget;
    public float DragScale = 1.5f;

    /// <summary>The distance in inches that the pointer moves before <see cref="OnDragStartCallback"/> is called.</summary>
    public float MinDragDistance;

    /// <summary>The parent of the element while it is being dragged. Without one, the element stays where it was dropped.</summary>
    [UiRef(Optional = true)] public SceneObject? OptionalParent;
    public bool ResetToParentPositionOnDragEnd = true;
    public bool AutoResetDrag = true;

    private CanvasGroup _canvasGroup = null!;
    private Vector3 _originalScale = Vector3.One;
    private int _originalSiblingIndex;
    private Seat? _seat;
    private Vector2? _dragStartPosition;
    private double _lastClickTime = double.NegativeInfinity;
    private double _lastDoubleClickTime = double.NegativeInfinity;
    private float _raisedBy;
    private int? _activePointerId;

    public event Action<DraggableView>? OnPointerDownCallback;
    public event Action<DraggableView>? OnPointerUpCallback;
    public event Action<DraggableView>? OnPointerClickCallback;
    public event Action<DraggableView>? OnPointerDoubleClickCallback;
    public event Action<DraggableView>? OnDragBeginCallback;
    public event Action<DraggableView>? OnDragStartCallback;
    public event Action<DraggableView>? OnDragStopCallback;
    public event Action<DraggableView, PointerData>? OnDragCallback;

    /// <summary>The nearest group around the element, unless its owner sets another.</summary>
    public IDraggableGroup? DraggableGroup { get; set; }

    public SceneObject? OriginalParent { get; set; }

    public PointerData? LastPointerEventData { get; set; }

    /// <summary>Whether dragging is disabled. The element still reacts to clicks.</summary>
    public bool Disabled { get; private set; }

    public bool IsDragActive { get; private set; }

    public Rectangle RectTransform => (Rectangle)Transform;

    public void Disable(bool isDisabled) => Disabled = isDisabled;

    public void OnPointerDown(PointerData pointer)
    {
        if (!pointer.IsPrimary || Disabled || IsDragActive)
            return;
        LastPointerEventData = pointer;
        Raise(PointerDownYOffset / (SceneObject.GetInParents<UiCanvas>()?.ScaleFactor ?? 1));
        OnPointerDownCallback?.Invoke(this);
    }

    public void OnPointerUp(PointerData pointer)
    {
        if (Disabled || !Accepts(pointer))
            return;
        LastPointerEventData = pointer;
        Raise(0);
        OnPointerUpCallback?.Invoke(this);
    }

    public void OnPointerClick(PointerData pointer)
    {
        if (!Accepts(pointer))
            return;
        LastPointerEventData = pointer;
        OnPointerClickCallback?.Invoke(this);
        var now = pointer.Input.Moment;
        if (now - _lastClickTime < DoubleClickSecondsLimit && now - _lastDoubleClickTime > DoubleClickMinimumIntervalSeconds)
        {
            OnPointerDoubleClickCallback?.Invoke(this);
            _lastDoubleClickTime = now;
        }

        _lastClickTime = now;
    }

    public void OnBeginDrag(PointerData pointer)
    {
        if (!pointer.IsPrimary || Disabled || IsDragActive)
        {
            // An element that can't be moved must not be dropped anywhere either, so the drag is passed on.
            Dispatch.HandDragUp(SceneObject, pointer);
            return;
        }

        // A drop must not count as a click, however quick it is.
        pointer.MayClick = false;
        Raise(0);
        SimulatedDrag();
        LastPointerEventData = pointer;
        _activePointerId = pointer.Pointer;
        _dragStartPosition = MinDragDistance > 0 ? pointer.Position : null;
        PlaceAt(pointer);
        DragScaleTarget?.Transform.LocalScale = _originalScale * DragScale;
        OnDragBeginCallback?.Invoke(this);
        if (MinDragDistance <= 0)
            OnDragStartCallback?.Invoke(this);
    }

    public void OnDrag(PointerData pointer)
    {
        if (!IsCarriedBy(pointer))
            return;
        PlaceAt(pointer);
        LastPointerEventData = pointer;
        if (_dragStartPosition is not { } start)
        {
            OnDragCallback?.Invoke(this, pointer);
        }
        else if (Vector2.Distance(start, pointer.Position) >= MinDragDistance * Window.DotsPerInch)
        {
            _dragStartPosition = null;
            OnDragStartCallback?.Invoke(this);
        }
    }

    public void OnEndDrag(PointerData pointer)
    {
        if (!IsCarriedBy(pointer))
            return;
        LastPointerEventData = pointer;
        _activePointerId = null;
        if (AutoResetDrag)
            ResetDrag();
    }

    /// <summary>Makes the element look as if it were being dragged, without a pointer and without callbacks.</summary>
    public void SimulatedDrag()
    {
        IsDragActive = true;
        if (OptionalParent != null && _seat == null)
            _seat = Seat.Leave(RectTransform, OptionalParent);
        _canvasGroup.Alpha = DragTransparency;
        _canvasGroup.BlocksRaycasts = false;
    }

    public void ResetDrag()
    {
        if (OptionalParent != null)
            GoBack();
        _canvasGroup.Alpha = 1;
        _canvasGroup.BlocksRaycasts = true;
        if (!IsDragActive)
            return;
        IsDragActive = false;
        _activePointerId = null;
        OnDragStopCallback?.Invoke(this);
    }

    /// <summary>Ends a drag if the element wasn't told of the release.</summary>
    public void Update()
    {
        if (Disabled || _activePointerId is not { } id || InputQueue.IsHeld(id) || LastPointerEventData is not { } pointer)
            return;
        OnPointerUp(pointer);
        OnEndDrag(pointer);
    }

    protected override void OnCreated()
    {
        _canvasGroup = Get<CanvasGroup>() ?? SceneObject.Add<CanvasGroup>();
        OriginalParent = SceneObject.Parent;
        DraggableGroup ??= SceneObject.GetInParents<IDraggableGroup>();
        _originalScale = DragScaleTarget?.Transform.LocalScale ?? Vector3.One;
        TouchArea.Ensure(SceneObject);
    }

    protected override void OnEnabled()
    {
        if (_seat == null)
            _originalSiblingIndex = SceneObject.SiblingIndex;
        ResetDrag();
        DraggableGroup?.RegisterDraggableView(this);
    }

    protected override void OnDisabled()
    {
        DraggableGroup?.UnregisterDraggableView(this);
        OnPointerDownCallback = OnPointerUpCallback = OnPointerClickCallback = OnPointerDoubleClickCallback = null;
        OnDragBeginCallback = OnDragStartCallback = OnDragStopCallback = null;
        OnDragCallback = null;
    }

    private bool Accepts(PointerData pointer) => pointer.IsPrimary && (!IsDragActive || pointer.Pointer == _activePointerId);

    private bool IsCarriedBy(PointerData pointer) => !Disabled && IsDragActive && pointer.Pointer == _activePointerId;

    private void Raise(float height)
    {
        RectTransform.AnchoredPosition += new Vector2(0, height - _raisedBy);
        _raisedBy = height;
    }

    private void PlaceAt(PointerData pointer)
    {
        var place = ((Rectangle)SceneObject.Parent!.Transform).ToElement(pointer.Position + PointerOffset);
        RectTransform.LocalPosition = new Vector3(place - RectTransform.Rect.Center, 0);
    }

    private void GoBack()
    {
        Raise(0);
        DragScaleTarget?.Transform.LocalScale = _originalScale;
        if (_seat is not { } seat)
            return;
        _seat = null;
        var dropped = Transform.Position;
        seat.Take(RectTransform, OriginalParent);
        SceneObject.SiblingIndex = _originalSiblingIndex;
        if (!ResetToParentPositionOnDragEnd)
            Transform.Position = dropped;
    }

    /// <summary>The element's place in its parent. It must keep its size under another parent, even if it filled the first one.</summary>
    private readonly record struct Seat(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 SizeDelta, Vector2 Position, Vector3 Scale)
    {
        public static Seat Leave(Rectangle element, SceneObject carrier)
        {
            var seat = new Seat(element.AnchorMin, element.AnchorMax, element.SizeDelta, element.AnchoredPosition, element.LocalScale);
            var size = element.Size;
            var position = element.Position;
            element.AnchorMin = element.AnchorMax = new Vector2(0.5f);
            element.SizeDelta = size;
            element.SceneObject.SetParent(carrier);
            element.Position = position;
            return seat;
        }

        public void Take(Rectangle element, SceneObject? parent)
        {
            element.SceneObject.SetParent(parent, keepWorldPlacement: false);
            element.AnchorMin = AnchorMin;
            element.AnchorMax = AnchorMax;
            element.SizeDelta = SizeDelta;
            element.AnchoredPosition = Position;
            element.LocalScale = Scale;
        }
    }
}
