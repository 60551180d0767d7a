/*
 * Ends the active event of one type on request: ExecuteOn passes EventType to ForcedEventEndLogic,
 * whose contract is to stop without an error if the rules refuse a step.
 */
namespace Modules.ZoneSimulation.Actions.Events;

public struct ZoneForceFinishEventAction : IMultiplayerAction
{
    public required Key EventType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Events;
    public readonly string FeatureSubType => $"forceFinish{GameEnum.GetName(EventType)}";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ForcedEventEndLogic.FinishActiveEvent(EventType);
}
