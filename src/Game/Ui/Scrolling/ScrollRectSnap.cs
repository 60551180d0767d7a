namespace Pallmere.Game.Ui;

/// <summary>Makes a sideways scroll view stop only at whole items. Its buttons turn a page, and the wheel moves by one item.</summary>
[ForElement("Scroll")]
public sealed class ScrollRectSnap : Component, IUpdate
{
    private const float SnapEpsilon = 0.0001f;

    [UiRef(Own = true)] public ScrollView ScrollRect = null!;
    [UiRef(Optional = true)] public Button? LeftScrollButton;
    [UiRef(Optional = true)] public Button? RightScrollButton;

    /// <summary>Whether a drag of less than half an item still moves to the next one.</summary>
    public bool ScrollAtLeastByOneItem = true;

    /// <summary>The shortest drag that moves to the next item, as a share of the whole content.</summary>
    public float MinMoveDistanceToSnapFirstItem = 0.015f;
    public int VisibleItems = 5;

    /// <summary>Whether the width of the items is changed so that the visible ones fill the view.</summary>
    public bool FitsItems;

    /// <summary>Roughly the seconds until the view stops at an item.</summary>
    public float SnapElasticity = 0.08f;

    private bool _snapHorizontally;
    private float _snapTargetHorizontally;
    private float _startDragPosition;
    private float _wheel;
    private float _range;
    private int _currentItem;

    /// <summary>Called with the index of the first visible item when it changes.</summary>
    public Action<int>? OnScroll { get; set; }

    public SceneObject ItemContainer => ScrollRect.Content.SceneObject;

    private float Position
    {
        get => ScrollRect.NormalizedPosition.X;
        set => ScrollRect.NormalizedPosition = ScrollRect.NormalizedPosition with { X = value };
    }

    public void Scroll(bool isScrollDirectionLeft, int numberOfItems) =>
        SnapFrom(Position, isScrollDirectionLeft ? -numberOfItems : numberOfItems);

    public void FinishScrollAnimation()
    {
        if (!_snapHorizontally)
            return;
        // The caller may just have filled the row, which isn't laid out yet.
        if (FitsItems)
            FitItems();
        LayoutQueue.RebuildNow(ScrollRect.Content);
        Position = _snapTargetHorizontally;
        _snapHorizontally = false;
        UpdateCurrentItem();
    }

    public void ResetState()
    {
        _snapHorizontally = false;
        _startDragPosition = 0;
        _currentItem = 0;
        _snapTargetHorizontally = 0;
        Position = 0;
        ScrollRect.StopMovement();
    }

    public void SnapToNearestItem(bool dragged)
    {
        var moved = Position - _startDragPosition;
        var isShortDrag = dragged && ScrollAtLeastByOneItem
            && MathF.Abs(moved) > MinMoveDistanceToSnapFirstItem && MathF.Abs(moved) * GetScrollableItemCount() < 0.5f;
        SnapFrom(Position, isShortDrag ? MathF.Sign(moved) : 0);
    }

    public float FindNearestItem(float currentNormalizedPosition) =>
        GetScrollableItemCount() is > 0 and var count ? Math.Clamp(MathF.Round(count * currentNormalizedPosition) / count, 0, 1) : 0;

    public int GetActiveChildCount()
    {
        var count = 0;
        for (var i = 0; i < ItemContainer.Children.Count; i++)
            count += ItemContainer.Children[i].ActiveSelf ? 1 : 0;
        return count;
    }

    /// <summary>Inactive items wait in a pool and need no space, so they aren't counted.</summary>
    public int GetScrollableItemCount() => Math.Max(0, GetActiveChildCount() - VisibleItems);

    public void Update()
    {
        SetScrollingActive(GetScrollableItemCount() > 0);
        if (FitsItems)
            FitItems();
        if (_snapHorizontally)
        {
            var speed = Position - _snapTargetHorizontally;
            Position = Smoothing.Step(Position, _snapTargetHorizontally, ref speed, SnapElasticity, Time.Delta);
            _snapHorizontally = MathF.Abs(speed) >= SnapEpsilon;
        }
        else if (ScrollRect.Range.X != _range && ScrollRect.Enabled)
        {
            // The width of the window or the row has changed, but the same item stays in front.
            Position = Math.Min(1, (float)_currentItem / GetScrollableItemCount());
            _snapTargetHorizontally = Position;
        }

        _range = ScrollRect.Range.X;
        UpdateButtonState();
        UpdateCurrentItem();
    }

    protected override void OnCreated()
    {
        var events = ScrollRect.Get<ScrollRectEventsPublisher>() ?? ScrollRect.SceneObject.Add<ScrollRectEventsPublisher>();
        events.OnBeginDragEvent += BeginDrag;
        events.OnDragEvent += Drag;
        events.OnEndDragEvent += EndDrag;
        events.OnWheelEvent += TurnWheel;
        ScrollRect.HasInertia = false;
        ScrollRect.WheelSensitivity = 0;
        LeftScrollButton?.Clicked.Add(() => Scroll(true, VisibleItems));
        RightScrollButton?.Clicked.Add(() => Scroll(false, VisibleItems));
    }

    protected override void OnEnabled() => ResetState();

    private void SnapFrom(float position, int items)
    {
        if (ScrollRect.Horizontal && GetScrollableItemCount() is > 0 and var count)
        {
            _snapTargetHorizontally = Math.Clamp(FindNearestItem(position) + (float)items / count, 0, 1);
            _snapHorizontally = true;
        }
    }

    private void FitItems()
    {
        var gap = ItemContainer.Get<LinearLayout>()?.Gap ?? 0;
        var width = Math.Max(0, (ScrollRect.Window.Size.X + gap) / VisibleItems - gap);
        for (var i = 0; i < ItemContainer.Children.Count; i++)
            (ItemContainer.Children[i].Get<LayoutItem>() ?? ItemContainer.Children[i].Add<LayoutItem>()).Width = width;
    }

    private void SetScrollingActive(bool isActive)
    {
        LeftScrollButton?.SceneObject.ActiveSelf = isActive;
        RightScrollButton?.SceneObject.ActiveSelf = isActive;
        if (ScrollRect.Enabled && !isActive)
            ResetState();
        ScrollRect.Enabled = isActive;
    }

    private void UpdateButtonState()
    {
        LeftScrollButton?.Interactable = _snapTargetHorizontally > SnapEpsilon;
        RightScrollButton?.Interactable = _snapTargetHorizontally < 1 - SnapEpsilon;
    }

    private void UpdateCurrentItem()
    {
        var item = (int)MathF.Round(FindNearestItem(Position) * GetScrollableItemCount());
        if (item == _currentItem)
            return;
        _currentItem = item;
        OnScroll?.Invoke(item);
    }

    private void BeginDrag(PointerData pointer)
    {
        _startDragPosition = Position;
        _snapHorizontally = false;
    }

    private void Drag(PointerData pointer) => _snapTargetHorizontally = Position;

    private void EndDrag(PointerData pointer) => SnapToNearestItem(dragged: true);

    /// <summary>Collects wheel movements, because a touchpad sends small parts of a step.</summary>
    private void TurnWheel(PointerData pointer)
    {
        _wheel += pointer.Scroll.X - pointer.Scroll.Y;
        var items = (int)_wheel;
        _wheel -= items;
        if (items != 0)
            SnapFrom(_snapHorizontally ? _snapTargetHorizontally : Position, items);
    }
}
