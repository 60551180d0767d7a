namespace Modules.ZoneSimulation.State;

/// <summary>The energy at the moment it was last spent; what regenerated since is computed.</summary>
[JsonRecord]
public class ZoneEnergyState
{
    public DateTime? LastEnergyConsumptionTimestamp;
    public int LastEnergyValue;
}
