/*
 * Stores a building's fill points and its reusable cooldown process.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneConversionBuildingState
{
    public EntityId EntityId;
    public int FillAmount;
    public ProcessId CooldownProcess;
}
