namespace Modules.ZoneSimulation.Logic;

public partial class ZoneLocationLogic
{
    /// <summary>The quarter turns of the object's cells, the degrees by which its looks are turned, or the sum of both in degrees.</summary>
    public enum RotationType
    {
        Footprint,
        WorldObject,
        Both,
    }
}
