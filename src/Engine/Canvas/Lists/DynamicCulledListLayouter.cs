using System.Collections;

namespace Pallmere.Engine.Canvas.Lists;

/// <summary>
/// A row or column of any length, on the content of a <see cref="ScrollView"/>. Only visible entries have views, which keep their place on
/// the screen when something changes before them. A column begins at the bottom unless <see cref="FromTop"/> is set.
/// </summary>
public sealed partial class DynamicCulledListLayouter : Component, ILateUpdate
{
    private readonly List<ListItem> _listItems = [];
    private readonly List<ListItem> _animatingItems = [];
    private readonly List<Action> _animationFinishedAllListeners = [];

    public event Action<IDynamicListElement, Rectangle>? OnElementAnimationPositionUpdate;

    public required ScrollView View { get; init; }

    public bool FromTop { get; set => Change(ref field, value); }

    /// <summary>The alignment of entries across the list.</summary>
    public Alignment LayoutAlignment { get; set; } = Alignment.Stretch;

    public float Spacing { get; set => Change(ref field, value); } = 5;

    public Insets Padding { get; set => Change(ref field, value); }

    /// <summary>Entries up to this distance beyond the visible part also have views.</summary>
    public float CullingRange { get; set; }

    public ItemAnimationProperties AnimationProperties { get; set; } = new();

    public Axis LayoutAxis => View.Vertical ? Axis.Vertical : Axis.Horizontal;

    /// <summary>The first visible entry, or -1 when none is.</summary>
    public int FirstVisibleListIndex { get; private set; } = -1;

    public int LastVisibleListIndex { get; private set; } = -1;

    public IDynamicListElement? FirstVisibleListElement => _listItems.ElementAtOrDefault(FirstVisibleListIndex)?.Element;

    public IDynamicListElement? LastVisibleListElement => _listItems.ElementAtOrDefault(LastVisibleListIndex)?.Element;

    public int LastItemIndex => _listItems.Count - 1;

    public bool IsIndexInsideActiveRange(int index) => index >= 0 && index >= FirstVisibleListIndex && index <= LastVisibleListIndex;

    public int IndexOf(IDynamicListElement element) => _listItems.FindIndex(item => ReferenceEquals(item.Element, element));

    public Rectangle? GetRectTransformOf(IDynamicListElement element) => _listItems.ElementAtOrDefault(IndexOf(element))?.View;

    public void AddListElement(IDynamicListElement element, bool runImmediateUpdate = false) =>
        InsertListElement(_listItems.Count, element, runImmediateUpdate);

    public void InsertListElement(int index, IDynamicListElement element, bool runImmediateUpdate = false)
    {
        _listItems.Insert(index, new ListItem(element));
        _isRelayoutRequired = true;
        if (runImmediateUpdate)
            ImmediateUpdate();
    }

    public void RemoveListElement(IDynamicListElement element)
    {
        if (IndexOf(element) is >= 0 and var index)
            RemoveListElement(index);
    }

    public void RemoveListElement(int index)
    {
        Release(_listItems[index]);
        _listItems.RemoveAt(index);
        _isRelayoutRequired = true;
    }

    /// <summary>Releases all views; the next update creates new ones.</summary>
    public void ClearView()
    {
        while (_shownItems.Count > 0)
            Release(_shownItems[^1]);
        FirstVisibleListIndex = -1;
        LastVisibleListIndex = -1;
    }

    public void ClearList()
    {
        ClearView();
        _listItems.Clear();
        _isRelayoutRequired = true;
    }

    /// <summary>Makes the list equal to the given one, in which every entry must be unique.</summary>
    public void SyncList<T>(IReadOnlyList<T> elements, bool animate) where T : class, IDynamicListElement
    {
        var known = _listItems.Index().ToDictionary(static entry => (object)entry.Item.Element, ReferenceEqualityComparer.Instance);
        if (elements.Distinct(ReferenceEqualityComparer.Instance).Count() < elements.Count)
            throw new ArgumentException("An entry stands twice in the list.", nameof(elements));
        _listItems.Clear();
        foreach (var (index, element) in elements.Index())
        {
            var isKnown = known.Remove(element, out var old);
            _listItems.Add(isKnown ? old.Item : new ListItem(element));
            if (animate && isKnown && old.Index != index)
                MarkAsAnimated(index);
        }

        foreach (var (_, gone) in known.Values)
            Release(gone);
        _isRelayoutRequired = true;
    }

    /// <summary>Moves an entry in front of the others, which make way one after the other.</summary>
    public void MoveListElement(
        IDynamicListElement element, int targetIndex, float delay = 0, bool animate = true,
        Action<IDynamicListElement, Rectangle?>? onElementMoved = null, Action<IDynamicListElement, Rectangle?>? onElementReachedTarget = null)
    {
        var from = IndexOf(element);
        var to = Math.Clamp(targetIndex, 0, Math.Max(0, LastItemIndex));
        if (from < 0 || from == to)
            return;
        var seenFrom = Math.Clamp(from, FirstVisibleListIndex, LastVisibleListIndex);
        for (var i = Math.Min(from, to); i <= Math.Max(from, to); i++)
        {
            MarkAsAnimated(i);
            var wait = AnimationProperties.SeekDelayAbsolutePerIndex * Math.Abs(seenFrom - to)
                + AnimationProperties.SeekDelayRelativePerIndex * Math.Abs(i - to);
            if (animate)
            {
                _listItems[i].IsKeptAtFront = false;
                _listItems[i].Delay = Math.Max(_listItems[i].Delay, wait) + delay;
            }
        }

        var moved = _listItems[from];
        _listItems.RemoveAt(from);
        _listItems.Insert(to, moved);
        _isRelayoutRequired = true;
        if (!animate)
            return;
        moved.Delay = delay;
        moved.IsKeptAtFront = true;
        moved.OnElementMoved = onElementMoved;
        moved.OnElementReachedTarget = onElementReachedTarget;
    }

    /// <summary>Makes the entry glide instead of jump when its place changes.</summary>
    public void MarkAsAnimated(int index)
    {
        if (!_listItems[index].IsAnimating)
            _animatingItems.Add(_listItems[index]);
        _listItems[index].IsAnimating = true;
    }

    /// <summary>Calls back when no entry is moving any more, which may be at once.</summary>
    public void OnFinishedAllAnimations(Action? callback)
    {
        if (callback != null && _animatingItems.Count > 0)
            _animationFinishedAllListeners.Add(callback);
        else
            callback?.Invoke();
    }

    /// <summary>The entry's centre in the content's own space; zero for an entry that isn't in the list.</summary>
    public Vector3 GetEstimatedCenterPositionOf(IDynamicListElement element) =>
        IndexOf(element) is >= 0 and var index ? new Vector3(CenterOf(index), 0) : Vector3.Zero;

    /// <summary>Where the content must lie for the entry to be visible.</summary>
    /// <param name="index">The entry's index.</param>
    /// <param name="cullRectTargetPivot">0 is the view's lower or left edge, 1 the other one.</param>
    public Vector3 EstimateTargetLocalPosition(int index, Vector2 cullRectTargetPivot)
    {
        Relayout();
        var item = _listItems[index];
        var along = (int)LayoutAxis;
        var fromTopLeft = LayoutAxis == Axis.Horizontal ? cullRectTargetPivot.X : 1 - cullRectTargetPivot.Y;
        var offset = Math.Clamp(FromTopLeft(item.Start, item.Size) - fromTopLeft * (ViewLength - item.Size), 0, View.Range[along]);
        var position = Transform.LocalPosition;
        position[along] += (offset - View.Offset[along]) * (LayoutAxis == Axis.Horizontal ? -1 : 1);
        return position;
    }

    public void JumpTo(int index, Vector2 cullRectTargetPivot)
    {
        View.StopMovement();
        // The first jump creates the views at the target, and the second one can use their real sizes.
        for (var jump = 0; jump < 2; jump++)
        {
            Transform.LocalPosition = EstimateTargetLocalPosition(index, cullRectTargetPivot);
            ImmediateUpdate();
        }
    }

    /// <summary>Returns a routine that the caller runs to scroll to the entry.</summary>
    /// <param name="index">The entry's index.</param>
    /// <param name="cullRectTargetPivot">0 is the view's lower or left edge, 1 the other one.</param>
    /// <param name="maxVelocity">The greatest speed in units a frame.</param>
    /// <param name="maxAcceleration">The most by which the speed rises in a second.</param>
    /// <param name="approachFactor">The share of the way that is left after a second.</param>
    /// <param name="stopWhenInteracting">Whether a touch or a mouse button ends the movement.</param>
    public IEnumerator ScrollToRoutine(
        int index, Vector2 cullRectTargetPivot, float maxVelocity = 400, float maxAcceleration = 800, float approachFactor = 0.001f,
        bool stopWhenInteracting = true)
    {
        if (index < 0 || index > LastItemIndex)
            throw new ArgumentOutOfRangeException(nameof(index), $"index to scroll to does not correspond to a valid value {index}");
        var speed = 0f;
        while (!(stopWhenInteracting && (InputQueue.IsHeld(0) || InputQueue.IsHeld(PointerId.LeftMouse))))
        {
            yield return null;
            if (index > LastItemIndex)
                yield break;
            var way = EstimateTargetLocalPosition(index, cullRectTargetPivot) - Transform.LocalPosition;
            var distance = way.Length();
            speed = Math.Min(speed + maxAcceleration * Time.Delta, maxVelocity);
            var step = Math.Min(distance, distance * (1 - Math.Clamp(MathF.Pow(approachFactor, Time.Delta), 0, 1)) + 5 * Time.Delta);
            Transform.LocalPosition += distance <= 1.5f ? way : way / distance * Math.Min(step, speed);
            if (distance <= 1.5f)
                yield break;
        }
    }

    public void LateUpdate()
    {
        if (!ImmediateUpdate())
            return;
        for (var i = 0; i < _animatingItems.Count; i++)
        {
            if (!Animate(_animatingItems[i]))
                i--;
        }

        if (_animatingItems.Count > 0 || _animationFinishedAllListeners.Count == 0)
            return;
        var listeners = _animationFinishedAllListeners.ToArray();
        _animationFinishedAllListeners.Clear();
        Array.ForEach(listeners, static listener => listener());
    }

    private bool Animate(ListItem item)
    {
        if (!item.UpdateStep(AnimationProperties, Time.Delta))
        {
            _animatingItems.Remove(item);
            item.FinishAnimation();
            Place(item);
            return false;
        }

        var view = item.View!;
        Place(item);
        if (item.IsKeptAtFront && SceneObject.Children[^1] != view.SceneObject)
            view.SceneObject.SiblingIndex = int.MaxValue;
        item.OnElementMoved?.Invoke(item.Element, view);
        OnElementAnimationPositionUpdate?.Invoke(item.Element, view);
        return true;
    }

    private void Change<T>(ref T setting, T value)
    {
        setting = value;
        _isRelayoutRequired = true;
    }
}
