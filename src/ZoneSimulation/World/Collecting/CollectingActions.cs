/*
 * A player's click on a world object, carried out by passing its Id to CollectLogic. ZoneType is
 * not passed on, and the logic looks up the type itself.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneCollectAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }
    public required Key ZoneType { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Collect;
    public readonly string FeatureSubType => "";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.CollectLogic.Collect(Id);
}
