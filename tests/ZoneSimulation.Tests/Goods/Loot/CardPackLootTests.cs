using Pallmere.ZoneSimulation.Tests.Simulation;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Loot;

public class CardPackLootTests
{
    private readonly World _world = new();
    private readonly RecordedZone _zone = new();

    public CardPackLootTests()
    {
        _world.Design.CollectableLootConfig = [new() { CollectableType = Key.NpcGachaPackPremium, Loot = [], LootTableId = "cards" }];
        _world.Design.RandomRewardRollCountConfigs = [new() { ZoneType = Key.NpcGachaPackPremium, RewardRollCount = 2 }];
        _world.Design.NpcGachaPackConfig =
            [new() { ZoneType = Key.NpcGachaPackPremium, RarityPityType = Key.Sun, ShardPityType = Key.InventorNPC }];
        _world.Design.PityConfig = [new() { ZoneType = Key.Sun }, new() { ZoneType = Key.InventorNPC }];

        _zone.Answer("GameDesign", new ZoneGameDesignAccess(_world.Config))
            .Answer("WeightTableDataProvider", new ZoneWeightTableLogic(_zone.Locator))
            .Answer("NpcGachaLogic.GetShardRarity", Key.Stones)
            .Answer("PitySystemLogic.ApplyPityConfig", new List<ZonePitySetting>())
            .Answer("PitySystemLogic.TryGetPitySettingKeyForReward", x =>
            {
                x[2] = x[1];
                return x[1] is not Key.None;
            });
    }

    /// <summary>The first card comes out of pity, the second one out of the table.</summary>
    [Theory]
    [InlineData(
        Key.InventorNPCShard,
        "IncreaseShardPityCounters(NpcGachaPackPremium, Stones) ResetPityCounter(InventorNPC, InventorNPCShard) "
        + "IncreaseRarityPityCounters(NpcGachaPackPremium) ResetPityCounter(InventorNPC, Stones)")]
    [InlineData(Key.Wheat, "IncreaseRarityPityCounters(NpcGachaPackPremium) ResetPityCounter(Sun, Wheat)")]
    public void Every_card_counts_before_the_next_is_drawn(Key card, string callsForEachCard)
    {
        _world.Design.WeightTableConfigs = [new() { TableId = "cards", ItemsConfig = [new() { Key = card, Weight = 1, Amount = 1 }] }];
        var draws = 0;
        _zone.Answer("PitySystemLogic.TryGetPityLoot", x =>
        {
            _zone.Calls.Add("draw");
            x[3] = draws == 0 ? new ZoneIntData(card, 1) : default;
            return draws++ == 0;
        });

        var random = new ZoneRandomNumberGenerator();
        random.Seed(1);
        var loot = new ZoneRandomLootLogic(_zone.Locator, null!).CollectLootWithSeed(Key.NpcGachaPackPremium, random);

        Assert.Equal([new(card, 2)], loot);
        Assert.Equal(
            $"draw {callsForEachCard} draw {callsForEachCard}",
            string.Join(' ', _zone.Calls.Select(call => call[(call.IndexOf('.') + 1)..])));
    }
}
