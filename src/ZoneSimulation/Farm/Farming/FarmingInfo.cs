/*
 * Describes a field at one moment, computed on request from its production. An empty field leaves
 * recipe and process at their defaults.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct ZoneFarmPlotInfo : IZoneEvent
{
    public EntityId ReferenceId;
    public ProcessId ProcessId;
    public DateTime ProductionStartTime;
    public Key CropRecipe;
    public FarmPlotState State;
    public bool IsBoosted;
}

public enum FarmPlotState
{
    Empty = 0,
    Producing = 1,
    Completed = 2,
}
