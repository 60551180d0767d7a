namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>
/// Makes its element want the height of what is in it, without placing it: a scroll view that has this, and its window too, is no taller
/// than its content while there is room, and gives way when there isn't.
/// </summary>
public sealed class HugContent : Component, ILayoutElement, ILayoutController
{
    public LayoutSize Measure(Axis axis)
    {
        if (axis == Axis.Horizontal)
            return LayoutSize.NoOpinion;
        var tallest = 0f;
        var children = SceneObject.ChildList;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].ActiveSelf && children[i].Transform is Rectangle child)
                tallest = Math.Max(tallest, child.WantedHeight.Preferred);
        }

        return new LayoutSize(0, tallest, -1);
    }

    /// <summary>Being asked at all is the point: so a change of the content reaches the layouts above.</summary>
    public void Arrange(Axis axis) { }
}
