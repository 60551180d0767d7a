namespace Modules.ZoneSimulation.Logic;

public partial class ZoneLocationLogic
{
    /// <summary>The quarter turns of an object's cells, the degrees by which its model is turned, or the sum of both in degrees.</summary>
    public enum RotationType
    {
        Footprint,
        WorldObject,
        Both,
    }
}
