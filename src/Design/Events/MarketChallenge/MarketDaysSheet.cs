/*
 * Sets up an order challenge with five reward steps, a decoration as the grand prize and a
 * ranking. The stage is created first, because its id and the steps go into the settings.
 */
namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key Deco_MarketScales = NewKey();
}

/// <summary>The market challenge. Each order gives a point, and twenty points win the grand prize.</summary>
internal sealed class MarketDaysSheet : ISheet
{
    public void Write()
    {
        Declare(MarketChallengeEvent, ZoneArchetype.EventClassificationType);
        Ornament(Deco_MarketScales, size: (3, 3), price: 150000, level: 38);
        Stage("MarketDays", default, Event);
        var milestones = StarSteps("MarketDays/orders",
            (2, 10 * Energy), (5, 150 * SoftCurrency), (9, 2 * Fertilizer), (14, 25 * Energy), (20, 1 * Hourglass));
        // The grand prize depends on the number of steps, 5 here, and not on their points. Taking
        // it from the list keeps it right when steps are added or removed.
        Set(new ZoneMarketChallengeEventConfig
        {
            EventContainerId = IdOf("MarketDays"),
            MilestoneRewards = milestones,
            GrandPrizeMilestoneCount = (uint)milestones.Count,
            GrandPrize = 1 * Deco_MarketScales,
            RepeatedGrandPrize = 10 * HardCurrency,
            RankingBracketSize = BracketSize,
            NormalRankingRewardRanges = RankPrizes([30 * Energy, 250 * SoftCurrency], [20 * Energy], [10 * Energy]),
        });
    }
}
