/*
 * Keeps the free space at an element's four edges and gives it per axis, horizontal from left and
 * right, vertical from top and bottom.
 */
namespace Pallmere.Engine.Canvas.Layouts;

public readonly record struct Insets(float Left, float Top, float Right, float Bottom)
{
    public Insets(float all) : this(all, all, all, all) { }

    public float Start(Axis axis) => axis == Axis.Horizontal ? Left : Top;

    public float Sum(Axis axis) => axis == Axis.Horizontal ? Left + Right : Top + Bottom;
}
