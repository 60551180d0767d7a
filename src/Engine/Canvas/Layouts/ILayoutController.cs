namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>A component that places the children of its element. The element's own size is final by then.</summary>
public interface ILayoutController
{
    void Arrange(Axis axis);
}
