namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>Gives its own element the size that the content prefers, for elements that no layout sizes.</summary>
public sealed class FitToContent : Component, ILayoutController
{
    public bool Width { get; set; }

    public bool Height { get; set; }

    /// <summary>Whether the element is at least as large as its parent, so that a little content can stand in the middle.</summary>
    public bool FillsParent { get; set; }

    public void Arrange(Axis axis)
    {
        if (axis == Axis.Horizontal ? !Width : !Height)
            return;
        if (SceneObject.Parent?.Get<LayoutGroup>() != null && Get<LayoutItem>() is not { IsIgnored: true })
            return;
        var rectangle = (Rectangle)Transform;
        var size = rectangle.Size;
        size[(int)axis] = rectangle.Wanted(axis).Preferred;
        if (FillsParent && SceneObject.Parent?.Transform is Rectangle parent)
            size[(int)axis] = Math.Max(size[(int)axis], parent.Size[(int)axis]);
        rectangle.SetSize(size);
    }
}
