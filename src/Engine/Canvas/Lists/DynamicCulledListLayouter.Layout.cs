/*
 * Lines up the entries of a scrolling list and holds views for those in or near the visible part
 * and for moving ones. ImmediateUpdate measures the shown views, then alternates Relayout, which
 * computes each entry's Start from known or estimated sizes, with UpdateCullingArea, which
 * releases and acquires views. A newly measured size sets _isRelayoutRequired and so causes
 * another pass. Place finally writes the positions to the views. Start counts from the first
 * entry, and FromTopLeft converts it for lists that run upwards.
 */
namespace Pallmere.Engine.Canvas.Lists;

public sealed partial class DynamicCulledListLayouter
{
    // Views that turn out smaller than their estimates uncover further entries, which have to be measured in turn.
    private const int MostPasses = 8;

    private readonly List<ListItem> _shownItems = [];
    private bool _isRelayoutRequired;
    private float _totalSize;

    /// <summary>
    /// The first entry is then at the bottom: in a total of 1000, an entry of size 50 with Start
    /// 100 lies 850 below the top.
    /// </summary>
    private bool RunsUpwards => LayoutAxis == Axis.Vertical && !FromTop;

    private Axis Across => LayoutAxis == Axis.Vertical ? Axis.Horizontal : Axis.Vertical;

    private float ViewLength => View.Window.Size[(int)LayoutAxis];

    /// <summary>The position in the list at which the visible part begins.</summary>
    private float SeenStart => FromTopLeft(View.Offset[(int)LayoutAxis], ViewLength);

    /// <summary>Returns false while the view has no size yet.</summary>
    public bool ImmediateUpdate()
    {
        if (ViewLength < 0.5f)
            return false;
        foreach (var item in _shownItems)
            Measure(item);
        // The first pass runs even without a relayout, because scrolling alone changes which
        // entries are in range. If the passes run out, the flag stays set for the next call.
        for (var pass = 0; pass == 0 || _isRelayoutRequired && pass < MostPasses; pass++)
        {
            Relayout();
            UpdateCullingArea();
        }

        foreach (var item in _shownItems)
            Place(item);
        return true;
    }

    /// <summary>Converts a position between counting from the first entry and counting from the upper left corner.</summary>
    private float FromTopLeft(float start, float size) => RunsUpwards ? _totalSize - start - size : start;

    private Vector2 CenterOf(int index)
    {
        Relayout();
        var item = _listItems[index];
        var rect = View.Content.Rect;
        var middle = FromTopLeft(item.Start, item.Size) + item.Size / 2;
        // The content's vertical coordinate grows upwards, so the distance from the top is
        // subtracted from Max.Y.
        return LayoutAxis == Axis.Horizontal ? rect.Center with { X = rect.X + middle } : rect.Center with { Y = rect.Max.Y - middle };
    }

    private void Relayout()
    {
        if (!_isRelayoutRequired)
            return;
        _isRelayoutRequired = false;
        // The first resting entry that already has a place is the anchor. It keeps its distance
        // from the edge of the view, so that size changes before it don't move what is seen.
        var anchor = _shownItems.Where(static item => !item.IsAnimating && item.IsPlaced).MinBy(static item => item.Start);
        // This must be read before LineUp, which overwrites Start and the total size that
        // SeenStart can depend on.
        var anchorPlace = anchor?.Start - SeenStart;
        // Moving entries measure their lag from the edge of the view here, so that they stay where the player sees them.
        _animatingItems.ForEach(item => item.Lag += item.Start - SeenStart);

        LineUp();
        if (anchor != null)
        {
            var shift = Vector2.Zero;
            // If the anchor moves from 500 to 520 while SeenStart stays 450, its distance grows
            // from 50 to 70 and the view shifts by 20. Upwards the sign turns, since offsets count
            // from the other end.
            shift[(int)LayoutAxis] = (anchor.Start - SeenStart - anchorPlace!.Value) * (RunsUpwards ? -1 : 1);
            View.Shift(shift);
        }

        _animatingItems.ForEach(item => item.Lag -= item.Start - SeenStart);
    }

    private void LineUp()
    {
        var end = RunsUpwards ? Padding.Bottom : Padding.Start(LayoutAxis);
        var endPadding = Padding.Sum(LayoutAxis) - end;
        for (var i = 0; i < _listItems.Count; i++)
        {
            var item = _listItems[i];
            // An estimate serves until a view is measured. At least 1 is stored, so the entry
            // isn't estimated again on each pass.
            if (item.Size <= 0)
                item.Size = Math.Max(1, item.Element.GetSizeEstimate()[(int)LayoutAxis]);
            item.Index = i;
            // With a padding of 10, a spacing of 5 and sizes of 40 and 30, the entries start at 10
            // and 55 and the last ends at 85.
            item.Start = end + (i > 0 ? Spacing : 0);
            end = item.Start + item.Size;
        }

        _totalSize = end + endPadding;
        var size = View.Content.Size;
        size[(int)LayoutAxis] = _totalSize;
        View.Content.SetSize(size);
    }

    private void UpdateCullingArea()
    {
        var from = SeenStart - CullingRange;
        var to = SeenStart + ViewLength + CullingRange;
        var first = FirstEndingAfter(from);
        var last = Math.Min(LastItemIndex, FirstEndingAfter(to));
        // The entry found may lie wholly beyond the range: among gapless entries of 100, a range
        // up to 400 finds index 4, which only starts there, so 3 is the last.
        if (last >= 0 && _listItems[last].Start >= to)
            last--;
        (FirstVisibleListIndex, LastVisibleListIndex) = first <= last ? (first, last) : (-1, -1);

        var lowest = int.MaxValue;
        var highest = -1;
        // Runs backwards because Release removes entries from this list.
        for (var i = _shownItems.Count - 1; i >= 0; i--)
        {
            var item = _shownItems[i];
            if (IsIndexInsideActiveRange(item.Index))
            {
                lowest = Math.Min(lowest, item.Index);
                highest = Math.Max(highest, item.Index);
            }
            else if (!item.IsAnimating)
            {
                Release(item);
            }
        }

        for (var i = first; i <= last; i++)
        {
            // A new entry between kept ones flies in, while one at either end just appears: if 3
            // and 6 are kept, 5 flies in and 7 doesn't.
            if (_listItems[i].View == null)
                Acquire(_listItems[i], fliesIn: _listItems[i].IsAnimating || i > lowest && i < highest);
        }
    }

    /// <summary>
    /// A binary search, which needs ends that don't decrease with the index. It returns the number
    /// of entries if none ends after the place.
    /// </summary>
    private int FirstEndingAfter(float place)
    {
        var low = 0;
        var high = _listItems.Count;
        while (low < high)
        {
            var middle = (low + high) / 2;
            (low, high) = _listItems[middle].Start + _listItems[middle].Size > place ? (low, middle) : (middle + 1, high);
        }

        return low;
    }

    private void Acquire(ListItem item, bool fliesIn)
    {
        var view = item.View = item.Element.AcquireElement();
        _shownItems.Add(item);
        if (view.SceneObject.Parent != SceneObject)
            view.SceneObject.SetParent(SceneObject, keepWorldPlacement: false);
        // A fitter would replace the stretched size with that of the content, so it is turned off
        // across the list but keeps working along it.
        if (LayoutAlignment == Alignment.Stretch && view.SceneObject.Get<FitToContent>() is { } fitter)
        {
            fitter.Width = fitter.Width && Across != Axis.Horizontal;
            fitter.Height = fitter.Height && Across != Axis.Vertical;
        }

        // The size across comes first, because the length of the view can depend on it; only after
        // the rebuild is there a length to measure.
        PlaceAcross(view);
        LayoutQueue.RebuildNow(view);
        Measure(item);
        if (!fliesIn)
            return;
        MarkAsAnimated(item.Index);
        // The entry starts just outside the visible edge: with Start 300, size 50 and SeenStart
        // 200, the lag is -150, so it spans 150 to 200.
        item.Lag = SeenStart - item.Size - item.Start;
    }

    private void Release(ListItem item)
    {
        if (item.View is not { } view)
            return;
        item.View = null;
        // Without a place the entry can't serve as the anchor until Place has run for its next
        // view.
        item.IsPlaced = false;
        _shownItems.Remove(item);
        item.Element.ReleaseElement(view);
    }

    private void Measure(ListItem item)
    {
        var size = item.View!.Size[(int)LayoutAxis];
        // A view without a size leaves the estimate in force, and the tolerance keeps rounding
        // differences from causing endless relayouts.
        if (size > 0 && MathF.Abs(size - item.Size) > 0.01f)
        {
            item.Size = size;
            _isRelayoutRequired = true;
        }
    }

    private void Place(ListItem item)
    {
        if (item.View is not { } view)
            return;
        view.SetInset(LayoutAxis, FromTopLeft(item.Start + item.Lag, item.Size), item.Size);
        PlaceAcross(view);
        item.IsPlaced = true;
    }

    private void PlaceAcross(Rectangle view)
    {
        var room = View.Window.Size[(int)Across] - Padding.Sum(Across);
        var size = LayoutAlignment == Alignment.Stretch ? room : view.Size[(int)Across];
        // With a room of 300 and a size of 200, the view moves by 50 when centred and by 100 at
        // the end; a stretched one leaves nothing to share.
        var share = LayoutAlignment switch { Alignment.Center => 0.5f, Alignment.End => 1, _ => 0 };
        view.SetInset(Across, Padding.Start(Across) + (room - size) * share, size);
    }
}
