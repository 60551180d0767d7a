/*
 * Forms the shared base of the layouts that size an element from its children and then place them.
 * A change of padding, size or enabled state goes through MarkDirty into LayoutQueue, and the
 * later pass calls Measure and then Arrange for each axis. Derived classes take the children from
 * Items, their combined size from Largest and the space inside the padding from Room.
 */
namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>Places the children of its element.</summary>
public abstract class LayoutGroup : Component, ILayoutElement, ILayoutController, IResizeObserver
{
    private readonly List<Rectangle> _items = [];
    private Insets _padding;

    public Insets Padding
    {
        get => _padding;
        set
        {
            _padding = value;
            MarkDirty();
        }
    }

    public Rectangle Rectangle => (Rectangle)Transform;

    public abstract LayoutSize Measure(Axis axis);

    public abstract void Arrange(Axis axis);

    public void OnResized() => MarkDirty();

    protected void MarkDirty()
    {
        // A property can be set while there is no scene object, and then there is no element to
        // queue.
        if (SceneObject != null)
            LayoutQueue.Add(Rectangle);
    }

    protected override void OnEnabled() => MarkDirty();

    protected override void OnDisabled() => MarkDirty();

    /// <summary>The children that take part in the layout. The list is reused by the next call.</summary>
    protected List<Rectangle> Items()
    {
        _items.Clear();
        var children = SceneObject.ChildList;
        for (var i = 0; i < children.Count; i++)
        {
            // A child without a LayoutItem takes part too, because null doesn't match the pattern.
            if (children[i].ActiveSelf && children[i].Transform is Rectangle child && children[i].Get<LayoutItem>() is not { IsIgnored: true })
                _items.Add(child);
        }

        return _items;
    }

    /// <summary>The size that fits the largest child.</summary>
    protected LayoutSize Largest(Axis axis)
    {
        var minimum = 0f;
        var preferred = 0f;
        foreach (var item in Items())
        {
            // The two maxima are independent: children with 10/50 and 30/40 give 30/50 before
            // padding.
            minimum = Math.Max(minimum, item.Wanted(axis).Minimum);
            preferred = Math.Max(preferred, item.Wanted(axis).Preferred);
        }

        var padding = Padding.Sum(axis);
        return new LayoutSize(minimum + padding, preferred + padding, -1);
    }

    protected float Room(Axis axis) => Rectangle.Size[(int)axis] - Padding.Sum(axis);
}
