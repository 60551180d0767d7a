using Modules.ZoneSimulation.Actions;

namespace Pallmere.Pipeline;

/// <summary>
/// Changes a game with its rules at times when the player can't act: while a new game is created, before a loaded game continues, and in
/// tests. The rules read the time from the current action, so even such a change must be an action.
/// </summary>
public struct SetUpAction(Action<IZoneLocator> step) : IZoneAction, IZoneExecutionTimeIgnore
{
    public DateTime ExecutionTime { get; set; } = PipelineZoneStateSharedCode.ZoneSimulationDateTime;
    public ZoneRandomNumberGenerator.ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomNumberGenerator.ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Cheat;
    public readonly string FeatureSubType => "new_game";

    public readonly void ExecuteOn(IZoneLocator locator) => step(locator);
}
