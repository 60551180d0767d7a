using Modules.ZoneSimulation.Actions;

namespace Pallmere.Pipeline;

/// <summary>A step in making a new game. The rules take the time from the executing action, so even these steps need one.</summary>
public struct SetUpAction(Action<IZoneLocator> step) : IZoneAction, IZoneExecutionTimeIgnore
{
    public DateTime ExecutionTime { get; set; } = PipelineZoneStateSharedCode.ZoneSimulationDateTime;
    public ZoneRandomNumberGenerator.ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomNumberGenerator.ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Cheat;
    public readonly string FeatureSubType => "new_game";

    public readonly void ExecuteOn(IZoneLocator locator) => step(locator);
}
