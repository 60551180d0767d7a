/*
 * Places children one after another along Direction and aligns each by itself on the other axis.
 * Measure adds up their sizes along the direction and takes the largest across it. In
 * ArrangeAlong, RoomShares divides the space and Spread turns what is left into an offset or wider
 * gaps; ArrangeAcross needs no such sharing.
 */
namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>A row or a column. Space that the children don't need goes to those that can grow, or else stays empty.</summary>
public sealed class LinearLayout : LayoutGroup
{
    /// <summary>
    /// Reused between calls and only ever enlarged, so it can be longer than the list of items;
    /// just the first entries, one per item, are current.
    /// </summary>
    private float[] _sizes = [];
    private Axis _direction;
    private float _gap;
    private Alignment _along;
    private Alignment _across = Alignment.Center;

    public Axis Direction { get => _direction; set => Change(ref _direction, value); }

    /// <summary>The space between two neighbours.</summary>
    public float Gap { get => _gap; set => Change(ref _gap, value); }

    /// <summary>Where the children stand when none of them can grow. Stretch spreads them from edge to edge.</summary>
    public Alignment Along { get => _along; set => Change(ref _along, value); }

    public Alignment Across { get => _across; set => Change(ref _across, value); }

    public override LayoutSize Measure(Axis axis) => axis == Direction ? Sum(axis) : Largest(axis);

    public override void Arrange(Axis axis)
    {
        if (axis == Direction)
            ArrangeAlong(axis);
        else
            ArrangeAcross(axis);
    }

    /// <summary>
    /// Marks the layout dirty even if the value stays the same, so a caller that runs often should
    /// compare first, as Split.Update does.
    /// </summary>
    private void Change<T>(ref T field, T value)
    {
        field = value;
        MarkDirty();
    }

    private LayoutSize Sum(Axis axis)
    {
        var items = Items();
        var fixedRoom = Padding.Sum(axis) + Math.Max(0, items.Count - 1) * Gap;
        var minimum = fixedRoom;
        var preferred = fixedRoom;
        foreach (var item in items)
        {
            minimum += item.Wanted(axis).Minimum;
            preferred += item.Wanted(axis).Preferred;
        }

        return new LayoutSize(minimum, preferred, -1);
    }

    private void ArrangeAlong(Axis axis)
    {
        var items = Items();
        if (_sizes.Length < items.Count)
            _sizes = new float[items.Count];
        var left = RoomShares.Divide(items, axis, Room(axis) - Math.Max(0, items.Count - 1) * Gap, _sizes);

        var start = Padding.Start(axis);
        var gap = Gap;
        Spread(left, items.Count, ref start, ref gap);
        for (var i = 0; i < items.Count; i++)
        {
            items[i].SetInset(axis, start, _sizes[i]);
            start += _sizes[i] + gap;
        }
    }

    private void Spread(float left, int count, ref float start, ref float gap)
    {
        // With 60 left and four children, each of the three gaps grows by 20. A single child has
        // no gap to widen and stays at the start.
        if (Along == Alignment.Stretch && count > 1)
            gap += left / (count - 1);
        else
            start += Align(Along, left);
    }

    private void ArrangeAcross(Axis axis)
    {
        var room = Room(axis);
        foreach (var item in Items())
        {
            var wanted = item.Wanted(axis);
            // A child that can grow fills the room under any alignment, even if its size is fixed.
            // Stretch alone respects a fixed size.
            var isStretched = wanted.Flexible > 0 || Across == Alignment.Stretch && !HasDecidedSize(item, axis);
            // The minimum wins over the room: with a room of 100 and a minimum of 120 the child
            // gets 120 and, if centred, sticks out by 10 on both sides.
            var size = Math.Max(isStretched ? room : Math.Min(room, wanted.Preferred), wanted.Minimum);
            // Under Stretch, a child that keeps its fixed size is centred.
            item.SetInset(axis, Padding.Start(axis) + Align(Across == Alignment.Stretch ? Alignment.Center : Across, room - size), size);
        }
    }

    /// <summary>A fixed size also holds in a column that stretches its children.</summary>
    private static bool HasDecidedSize(Rectangle item, Axis axis) =>
        item.SceneObject.Get<LayoutItem>() is { } decided && (axis == Axis.Horizontal ? decided.Width : decided.Height) != null;

    private static float Align(Alignment alignment, float left) => alignment switch
    {
        Alignment.Center => left / 2,
        Alignment.End => left,
        _ => 0,
    };
}
