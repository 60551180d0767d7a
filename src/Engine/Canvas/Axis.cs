/*
 * Picks a size's component by its value: Horizontal is 0, Vertical 1.
 */
namespace Pallmere.Engine.Canvas;

public enum Axis
{
    Horizontal,
    Vertical,
}
