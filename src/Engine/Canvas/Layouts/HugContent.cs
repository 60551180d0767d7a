namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>
/// Makes an element as tall as its content without placing that content. A scroll view and its window that both have this are no taller
/// than their content while there is space, and shrink when there isn't.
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

    /// <summary>There is nothing to arrange, but only a layout controller passes a change of its content on to the layouts above.</summary>
    public void Arrange(Axis axis) { }
}
