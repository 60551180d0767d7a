namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>Children on top of each other, each as large as the element.</summary>
public sealed class StackLayout : LayoutGroup
{
    public override LayoutSize Measure(Axis axis)
    {
        var (minimum, preferred) = (0f, 0f);
        foreach (var item in Items())
        {
            minimum = Math.Max(minimum, item.Wanted(axis).Minimum);
            preferred = Math.Max(preferred, item.Wanted(axis).Preferred);
        }

        var padding = Padding.Sum(axis);
        return new LayoutSize(minimum + padding, preferred + padding, -1);
    }

    public override void Arrange(Axis axis)
    {
        foreach (var item in Items())
            item.SetInset(axis, Padding.Start(axis), Room(axis));
    }
}
