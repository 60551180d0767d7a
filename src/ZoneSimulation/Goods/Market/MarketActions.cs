/*
 * Carries a player's sale to the market logic of the zone, which checks it and exchanges the
 * goods.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneMarketSellItemsAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required ZoneIntData Items;

    public readonly MainFeature FeatureMainType => MainFeature.Market;
    public readonly string FeatureSubType => "sell";

    /// <summary>
    /// Sell throws if the goods can't be sold, so nothing is checked here.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.MarketLogic.Sell(Items);
}
