/*
 * Ends the market challenge through FinishActiveEvent, which refuses before the end date or while
 * a needed rank is missing, and otherwise pays the unclaimed rewards.
 */
namespace Modules.ZoneSimulation.Actions.TileEvent;

public struct ZoneFinishMarketChallengeEventAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MarketChallengeEvent;
    public readonly string FeatureSubType => "finish";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MarketChallengeLogic.FinishActiveEvent();
}
