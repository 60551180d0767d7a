/*
 * Compares the loot that players are shown with what the configured tables and fixed loot can
 * give. A test first fills the design with loot, tables and roll counts, then reads previews
 * through Loot, which draws nothing. Previews speak of amounts per item, while
 * GetMaxPossibleRandomDropAmount speaks of the number of drops.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Loot;

public class LootPreviewTests
{
    private const Key Chest = Key.Treasure_ChestA3;

    /// <summary>
    /// No weight is set, as the previews don't depend on it. A real draw does, so the last test
    /// adds one.
    /// </summary>
    private static readonly ZoneWeightTableItemConfig Milk = new() { Key = Key.Milk, Amount = 1 };
    private static readonly ZoneWeightTableItemConfig Eggs = new() { Key = Key.Eggs, Amount = 2 };
    private static readonly ZoneWeightTableItemConfig MoreEggs = new() { Key = Key.Eggs, Amount = 4 };
    /// <summary>
    /// This entry has no Key, and its 9 must not show up in a preview.
    /// </summary>
    private static readonly ZoneWeightTableItemConfig Blank = new() { NestedTableId = "", Amount = 9 };

    private readonly World _world = new();

    /// <summary>
    /// Repeated rolls multiply the best entry of an item: 3 rolls of at most 4 eggs make 12. Unique
    /// rolls count the best entry once, so eggs stay at 4, and 5 rolls over two entries give only 2
    /// drops. A nested entry rolls its own table: 2 rolls * 3 nested rolls * 7 wheat = 42, with
    /// between 2 * 1 and 2 * 3 drops.
    /// </summary>
    public static TheoryData<ZoneWeightTableItemConfig[], int, bool, string, int, int> Tables => new()
    {
        { [Eggs, MoreEggs, Milk, Blank], 3, false, "Eggs 12, Milk 3", 3, 3 },
        { [Eggs, MoreEggs, Milk, Blank], 3, true, "Eggs 4, Milk 1", 3, 3 },
        { [Eggs, Milk], 5, true, "Eggs 2, Milk 1", 2, 2 },
        { [Milk, Nested(1), Nested(3)], 2, false, "Milk 2, Wheat 42", 2, 6 },
        { [Milk, Nested(1), Nested(3)], 1, true, "Milk 1, Wheat 21", 1, 3 },
        { [Milk, Nested(1), Nested(3)], 2, true, "Milk 1, Wheat 21", 4, 4 },
        { [Milk, Nested(1), Nested(3)], 9, true, "Milk 1, Wheat 21", 5, 5 },
    };

    [Theory]
    [MemberData(nameof(Tables), DisableDiscoveryEnumeration = true)]
    public void Players_see_the_most_that_each_roll_can_give(
        ZoneWeightTableItemConfig[] items, int rolls, bool unique, string most, int leastDrops, int mostDrops)
    {
        _world.Design.WeightTableConfigs =
        [
            new() { TableId = "random", ItemsConfig = [.. items] },
            new() { TableId = "nested", ItemsConfig = [new() { Key = Key.Wheat, Amount = 7 }] },
        ];
        _world.Design.CollectableLootConfig = [new() { CollectableType = Chest, Loot = [], LootTableId = "random" }];
        _world.Design.RandomRewardRollCountConfigs =
            [new() { ZoneType = Chest, RewardRollCount = rolls, PickUniqueFromLootTable = unique }];

        Assert.Equal(most, string.Join(", ", Loot.GetRandomLootPreview(Chest).Select(loot => $"{loot.Key} {loot.Value.MaxAmount}")));
        Assert.Equal(new LootRange { MinAmount = leastDrops, MaxAmount = mostDrops }, Loot.GetMaxPossibleRandomDropAmount(Chest));
    }

    [Fact]
    public void Fixed_loot_is_certain_and_summed()
    {
        _world.Design.WeightTableConfigs = [new() { TableId = "random", ItemsConfig = [Milk, Eggs] }];
        _world.Design.RandomRewardRollCountConfigs = [new() { ZoneType = Chest, RewardRollCount = 1 }];
        _world.Design.CollectableLootConfig =
        [
            new() { CollectableType = Chest, Loot = [Fixed(Key.Eggs, 5), Fixed(Key.Corn, 1), Fixed(Key.Eggs, 1)], LootTableId = "random" },
            new() { CollectableType = Key.LongGrass, Loot = [Fixed(Key.Corn, 1)] },
            new() { CollectableType = Key.Boulder, Loot = [], LootTableId = "random" },
        ];

        // Fixed eggs are summed to 5 + 1 = 6, and the one roll may add 2, hence 6 to 8. Milk comes
        // only from the roll, so its minimum is 0.
        Assert.Equal(
            [(Key.Eggs, 6, 8), (Key.Corn, 1, 1), (Key.Milk, 0, 1)],
            Loot.GetCombinedLootPreview(Chest).Select(loot => (loot.Key, loot.Value.MinAmount, loot.Value.MaxAmount)));
        Assert.Single(Loot.GetCombinedLootPreview(Key.LongGrass));
        // Without a table there are no random drops, and a missing roll count doesn't matter. With
        // a table, as for the boulder, it is an error.
        Assert.Equal(default, Loot.GetMaxPossibleRandomDropAmount(Key.LongGrass));
        Assert.Equal(
            "Unable to find a ZoneRandomRewardRollCountConfig for Boulder",
            Assert.Throws<ZoneSimulationException>(() => Loot.GetRandomLootPreview(Key.Boulder)).Message);
    }

    [Fact]
    public void A_chest_may_leave_out_its_fixed_loot_and_a_table_its_items()
    {
        // As the only entry with a weight, milk is the certain result of the draw below. The
        // second table leaves out its items altogether.
        _world.Design.WeightTableConfigs = [new() { TableId = "milk", ItemsConfig = [Milk with { Weight = 1 }] }, new() { TableId = "empty" }];
        _world.Design.RandomRewardRollCountConfigs =
            [new() { ZoneType = Chest, RewardRollCount = 1 }, new() { ZoneType = Key.Boulder, RewardRollCount = 1, PickUniqueFromLootTable = true }];
        _world.Design.CollectableLootConfig =
            [new() { CollectableType = Chest, LootTableId = "milk" }, new() { CollectableType = Key.Boulder, Loot = [], LootTableId = "empty" }];
        var random = new ZoneRandomNumberGenerator();

        Assert.Equal([Key.Milk], Loot.GetCombinedLootPreview(Chest).Keys);
        Assert.Equal([Key.Milk], _world.Simulation.RandomLootLogic.CollectLootWithSeed(Chest, random).Keys);
        // A roll on a table without items gives an empty preview and a range of 0 to 0, not an
        // exception.
        Assert.Empty(Loot.GetCombinedLootPreview(Key.Boulder));
        Assert.Equal(default, Loot.GetMaxPossibleRandomDropAmount(Key.Boulder));
    }

    private IZoneRandomLootInfo Loot => _world.Simulation.RandomLoot;

    /// <summary>
    /// With a nested table the amount is the number of rolls on that table, not a number of items.
    /// </summary>
    private static ZoneWeightTableItemConfig Nested(int rolls) => new() { NestedTableId = "nested", Amount = rolls };

    private static ZoneCollectableLootResourceConfig Fixed(Key type, int amount) => new() { Resource = type, DefaultValue = amount };
}
