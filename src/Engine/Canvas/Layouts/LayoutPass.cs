/*
 * Runs the layout of one tree of elements. Measure stores what each element wants in WantedWidth
 * or WantedHeight, and Arrange lets the element's enabled controllers use these values before it
 * goes on to the children. IsRunning stays set meanwhile, and LayoutQueue.Add ignores requests
 * during that time, so the size changes of a pass don't queue another one.
 */
namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>
/// Lays elements out: first all widths, then all heights, because a text's height depends on its width. For each axis, sizes are collected
/// from the leaves up and assigned from the root down.
/// </summary>
internal static class LayoutPass
{
    public static bool IsRunning { get; private set; }

    public static void Run(Rectangle root)
    {
        // A pass can start inside another through LayoutQueue.RebuildNow. Restoring the earlier
        // value keeps IsRunning set until the outermost pass ends, even after an exception.
        var isNested = IsRunning;
        IsRunning = true;
        try
        {
            Run(root, Axis.Horizontal);
            Run(root, Axis.Vertical);
        }
        finally
        {
            IsRunning = isNested;
        }
    }

    private static void Run(Rectangle root, Axis axis)
    {
        Measure(root, axis);
        Arrange(root, axis);
    }

    private static void Measure(Rectangle element, Axis axis)
    {
        var children = element.SceneObject.ChildList;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].ActiveSelf && children[i].Transform is Rectangle child)
                Measure(child, axis);
        }

        var wanted = Combine(element.SceneObject.ComponentList, axis);
        if (axis == Axis.Horizontal)
            element.WantedWidth = wanted;
        else
            element.WantedHeight = wanted;
    }

    private static void Arrange(Rectangle element, Axis axis)
    {
        var components = element.SceneObject.ComponentList;
        // Fitters go first, so that their work on the element is done when the other controllers
        // read its size.
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is FitToContent { Enabled: true } fitter)
                fitter.Arrange(axis);
        }

        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is ILayoutController and not FitToContent && components[i].Enabled)
                ((ILayoutController)components[i]).Arrange(axis);
        }

        var children = element.SceneObject.ChildList;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].ActiveSelf && children[i].Transform is Rectangle child)
                Arrange(child, axis);
        }
    }

    private static LayoutSize Combine(List<Component> components, Axis axis)
    {
        // Each of the three values is decided separately, so one component can set the preferred
        // size and another the growth.
        var minimum = new Opinion();
        var preferred = new Opinion();
        var flexible = new Opinion();
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutElement element || !components[i].Enabled)
                continue;
            var size = element.Measure(axis);
            minimum.Hear(size.Minimum, element.LayoutPriority);
            preferred.Hear(size.Preferred, element.LayoutPriority);
            flexible.Hear(size.Flexible, element.LayoutPriority);
        }

        return new LayoutSize(minimum.Value, Math.Max(minimum.Value, preferred.Value), flexible.Value);
    }

    private struct Opinion
    {
        /// <summary>
        /// Null until the first preference is heard. Comparisons with null are false, so that one
        /// is accepted whatever its priority.
        /// </summary>
        private int? _priority;

        public float Value { get; private set; }

        public void Hear(float value, int priority)
        {
            // A negative value doesn't claim the priority either, so a LayoutItem with only a
            // width leaves the height to the other components.
            if (value < 0 || priority < _priority)
                return;
            // 40 at priority 0 and 30 at priority 1 give 30 in either order; 40 and 50 at the same
            // priority give 50.
            Value = priority > _priority ? value : Math.Max(Value, value);
            _priority = priority;
        }
    }
}
