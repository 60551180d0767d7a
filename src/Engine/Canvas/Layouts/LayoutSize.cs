namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>
/// What an element wants along one axis: never less than the minimum, the preferred size when there is room, and a share of
/// what is left. A negative value is no opinion.
/// </summary>
public readonly record struct LayoutSize(float Minimum, float Preferred, float Flexible = 0)
{
    public static readonly LayoutSize NoOpinion = new(-1, -1, -1);

    public static LayoutSize Fixed(float size) => new(size, size);
}

/// <summary>A component that knows how large its element wants to be. Children have been measured before it is asked.</summary>
public interface ILayoutElement
{
    LayoutSize Measure(Axis axis);

    /// <summary>The highest one with an opinion wins; among equals the largest value does.</summary>
    int LayoutPriority => 0;
}

/// <summary>A component that places the children of its element, whose own size stands by then.</summary>
public interface ILayoutController
{
    void Arrange(Axis axis);
}
