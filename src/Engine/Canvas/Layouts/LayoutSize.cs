namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>
/// The size that an element wants along one axis: at least the minimum, the preferred size when there is space, and a share of what is
/// left. A negative value means that the element has no preference.
/// </summary>
public readonly record struct LayoutSize(float Minimum, float Preferred, float Flexible = 0)
{
    public static readonly LayoutSize NoOpinion = new(-1, -1, -1);

    public static LayoutSize Fixed(float size) => new(size, size);
}

/// <summary>A component that knows how large its element wants to be. It is asked after its children have been measured.</summary>
public interface ILayoutElement
{
    LayoutSize Measure(Axis axis);

    /// <summary>
    /// When several components of an element have a preference, the one with the highest priority decides; among equals the largest value
    /// does.
    /// </summary>
    int LayoutPriority => 0;
}

/// <summary>A component that places the children of its element. The element's own size is final by then.</summary>
public interface ILayoutController
{
    void Arrange(Axis axis);
}
