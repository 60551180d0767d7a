using Modules.ZoneSimulation.Actions;

namespace Pallmere.Pipeline;

/// <summary>
/// Changes a game by its rules where no player acts: while a new game is made, before a loaded one goes on, and in tests. The rules take
/// the time from the action that runs, so even such a change has to be one.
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
