/*
 * Opens a card pack of seven cards under two guarantees, one for rarity and one for shards, that
 * share a threshold of two misses. It shows that the counters move with each card within a pack,
 * not once per pack.
 */
using Pallmere.ZoneSimulation.Tests.People;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Loot;

public class CardPackLootTests : Village
{
    private const Key Pack = Key.NpcGachaPackPremium, RarityPity = (Key)270_011, ShardPity = (Key)270_010;

    /// <summary>Every third of the seven cards is the guaranteed one, and one card without it is left over.</summary>
    [Theory]
    [InlineData(Key.InventorNPCShard, Key.AnilaNPCShard, ShardPity, 7)]
    [InlineData(Key.NpcGachaCommon, Key.NpcGachaRare, RarityPity, 1)]
    public void Every_card_counts_before_the_next_is_drawn(Key usual, Key rare, Key pity, int cardsSinceRareOne)
    {
        Design.CollectableLootConfig = [new() { CollectableType = Pack, Loot = [], LootTableId = "cards" }];
        Design.RandomRewardRollCountConfigs = [new() { ZoneType = Pack, RewardRollCount = 7 }];
        Design.NpcGachaPackConfig = [new() { ZoneType = Pack, RarityPityType = RarityPity, ShardPityType = ShardPity }];
        Design.PityConfig = [AfterTwoMisses(RarityPity, Key.NpcGachaRare), AfterTwoMisses(ShardPity, Key.AnilaNPCShard)];
        Design.WeightTableConfigs = [new() { TableId = "cards", ItemsConfig = [Card(usual), Card(rare)] }];

        // The cards weigh the same, so the result also relies on this generator drawing the usual
        // one while nothing is guaranteed. Cards 3 and 6 are then the rare ones, which makes 5 and
        // 2 with one miss left.
        var loot = Zone.RandomLootLogic.CollectLootWithSeed(Pack, new ZoneRandomNumberGenerator());

        Assert.Equal([new(usual, 5), new(rare, 2)], loot);
        Assert.Equal(1, Zone.PitySystemLogic.GetPityCounter(pity, rare));
        // A pack of shards contains no rare card, so its rarity counter runs on to 7, past the
        // threshold.
        Assert.Equal(cardsSinceRareOne, Zone.PitySystemLogic.GetPityCounter(RarityPity, Key.NpcGachaRare));

        static ZoneWeightTableItemConfig Card(Key type) => new() { Key = type, Weight = 1, Amount = 1 };

        static ZonePityConfig AfterTwoMisses(Key type, Key reward) =>
            new() { ZoneType = type, Pittys = [new() { RewardTypes = [reward], HardPityThreshold = 2 }] };
    }
}
