/*
 * Checks that the reward overview merges records by type and then sorts the cards in place. The
 * two Bakery records become one card with 1 + 2 = 3 items and level 5, which counts as seen
 * although only one of them was. Mason is expected before Dairy although it is recorded later.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Game.Goods.RewardOverviewScreenView;

namespace Pallmere.Game.Tests;

public sealed class RewardOverviewTests
{
    [Fact]
    public void Records_of_one_type_are_one_card_and_unseen_cards_come_first()
    {
        var cards = SummarizeItems(
        [
            new() { ZoneType = Bakery, Amount = 1, WasSeenByUser = true, RewardLevel = 2 },
            new() { ZoneType = Dairy, Amount = 1 },
            new() { ZoneType = Bakery, Amount = 2, RewardLevel = 5 },
            new() { ZoneType = Mason, Amount = 1 },
        ]);
        SortItemList(cards, static card => !card.WasSeenByUser);
        Assert.Equal([new(Mason, 1, false, 0), new(Dairy, 1, false, 0), new(Bakery, 3, true, 5)], cards);
    }
}
