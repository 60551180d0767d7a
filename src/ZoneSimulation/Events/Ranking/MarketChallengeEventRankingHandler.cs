/*
 * Passes the normal rank to the market challenge logic and drops global, team and daily places.
 */
namespace Modules.ZoneSimulation.Logic;

internal sealed class MarketChallengeEventRankingHandler(IZoneLocator locator) : ZoneLogic(locator), IEventRankingHandler
{
    private IZoneMarketChallengeLogic Challenge => Locator.MarketChallengeLogic;

    public void SetFinalRanking(EndRanking end, int day, int dailyRank)
    {
        // A final ranking without an active challenge is ignored, but SetEndRanking forwards
        // without any check.
        if (Challenge.IsFeatureFlagEnabled() && Challenge.HasActiveEvent())
            Challenge.SetFinalEventRanking(end.Rank);
    }

    public void SetEndRanking(EndRanking end) => Challenge.SetEventEndRanking(end.Rank);

    public bool IsMissingEventEndNormalRanking() => Challenge.IsMissingEventEndRanking();

    public void SetDummyFinalRankingForActiveEvent() => Challenge.SetDummyFinalRankingForActiveEvent();
}
