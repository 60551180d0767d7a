namespace Modules.ZoneSimulation.Logic;

internal static class MarketChallengeOrders
{
    /// <summary>
    /// Counts an order, unless the challenge is switched off. The challenge itself would refuse, but only after the order was paid.
    /// </summary>
    public static void CountOrderForMarketChallenge(this IZoneLocator locator)
    {
        if (locator.EventLogic.HasActiveEvent(Key.MarketChallengeEvent)
            && locator.MarketChallengeLogic.IsFeatureFlagEnabled())
        {
            locator.MarketChallengeLogic.AddProgress(1);
        }
    }
}
