namespace Modules.ZoneSimulation.Logic;

public partial class ZoneLocationLogic
{
    /// <summary>The quarter turns of the object's cells, the degrees that its looks are turned by, or both summed in degrees.</summary>
    public enum RotationType
    {
        Footprint,
        WorldObject,
        Both,
    }
}
