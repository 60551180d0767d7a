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
