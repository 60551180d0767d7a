/*
 * Stores a line as two integer points, in no enforced order.
 */
namespace Modules.ZoneSimulation.Data;

[JsonRecord]
public struct LineInt
{
    public int StartX;
    public int StartY;
    public int EndX;
    public int EndY;
}
