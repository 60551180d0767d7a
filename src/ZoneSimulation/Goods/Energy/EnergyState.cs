namespace Modules.ZoneSimulation.State;

/// <summary>The energy when it was last changed. What has regenerated since then is computed.</summary>
[JsonRecord]
public class ZoneEnergyState
{
    public DateTime? LastEnergyConsumptionTimestamp;
    public int LastEnergyValue;
}
