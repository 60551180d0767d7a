namespace Modules.ZoneSimulation.Logic;

internal static class MarketChallengeOrders
{
    /// <summary>A challenge that was switched off counts nothing. Its refusal would come after the order is paid.</summary>
    public static void CountOrderForMarketChallenge(this IZoneLocator locator)
    {
        if (locator.EventLogic.HasActiveEvent(Key.MarketChallengeEvent)
            && locator.MarketChallengeLogic.IsFeatureFlagEnabled())
        {
            locator.MarketChallengeLogic.AddProgress(1);
        }
    }
}
