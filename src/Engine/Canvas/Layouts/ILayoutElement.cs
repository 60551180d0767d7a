namespace Pallmere.Engine.Canvas.Layouts;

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
