/*
 * Carries the player's command to plant a recipe on a field. ExecuteOn passes it to the farm plot
 * logic, which refuses an occupied field before it takes the payment.
 */
namespace Modules.ZoneSimulation.Actions.Farming;

public struct ZoneFarmPlotSeedAction : ISinglePlayerAction, IEntityReference, IZoneFeatureItem
{
    public required EntityId Id { get; set; }
    public required Key Recipe;
    /// <summary>
    /// Optional, so it is false unless the sender sets it.
    /// </summary>
    public bool UseHardCurrency;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Crop;
    public readonly string FeatureSubType => "start";
    public readonly Key FeatureItem => Recipe;

    public readonly void ExecuteOn(IZoneLocator locator) => locator.FarmPlotLogic.Seed(Id, Recipe, UseHardCurrency);
}
