/*
 * Carries a player's request for a stage resource loot boost as plain data and, once executed,
 * passes the boost type to the boost logic, which does the work.
 */
namespace Modules.ZoneSimulation.Actions.TileEvent;

public struct ZoneAddStageResourceLootBoostAction : ISinglePlayerAction
{
    public required Key BoostType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Boost;
    public readonly string FeatureSubType => "add";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.BoostLogic.AddStageResourceLootBoost(BoostType);
}
