namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>Lays its children on top of each other, each as large as the element.</summary>
public sealed class StackLayout : LayoutGroup
{
    public override LayoutSize Measure(Axis axis) => Largest(axis);

    public override void Arrange(Axis axis)
    {
        foreach (var item in Items())
            item.SetInset(axis, Padding.Start(axis), Room(axis));
    }
}
