namespace Modules.ZoneSimulation.State;

/// <summary>A zone's design data with its state.</summary>
[JsonRecord]
public class ZoneContainer
{
    public ZoneConfigContainer Config;
    public ZoneStateContainer State;
}
