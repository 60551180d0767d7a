/*
 * Carries a player's request to end the cooldown of one auto producer and hands it to the producer
 * logic, which does the checks and takes the payment.
 */
namespace Modules.ZoneSimulation.Actions;

public class ZoneMergeTwoSkipAutoProductionCooldownAction : ISinglePlayerAction
{
    public required Key BoardZoneType;
    public required EntityId ItemId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public MainFeature FeatureMainType => MainFeature.MergeTwo;
    public string FeatureSubType => "skipAutoProductionCooldown";

    /// <summary>
    /// The time comes from the locator, not from this action's own ExecutionTime property.
    /// </summary>
    public void ExecuteOn(IZoneLocator locator) =>
        locator.MergeTwoProducerLogic.SkipAutoProductionCooldown(BoardZoneType, ItemId, locator.GetCurrentActionExecutionTime());
}
