/*
 * Checks weighted loot tables, from single draws on the player's generator to whole chests filled
 * from a seed. The constructor writes small tables into the design of a fresh World, and the tests
 * then call RandomLootLogic directly or through an executed Change. Generator states are compared
 * as well as rewards, because the number of draws decides what later rolls give. Tests that need
 * roll counts set them themselves, and Broken_tables_are_refused relies on their absence.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Loot;

/// <summary>
/// Tests random rewards. The expected results were calculated without the game's code, because servers and other machines must have exactly
/// the same ones.
/// </summary>
public class LootTableTests
{
    private readonly World _world = new();

    public LootTableTests()
    {
        // The weights of "chest" add up to 11: 5 for WoodLogs, 3 for Stones, 2 for the nested
        // table and 1 for a row without key or table, which is a blank. Changing a weight, an
        // amount or the order of rows can change the calculated results below.
        _world.Design.WeightTableConfigs =
        [
            Table("chest", Item(Key.WoodLogs, 5, amount: 2), Item(Key.Stones, 3), Nested("small", 2, amount: 2), new() { Weight = 1 }),
            Table("small", Item(Key.Milk, 1), Item(Key.Eggs, 1), Item(Key.Butter, 2)),
            Table("locked", Item(Key.Milk, 1)) with { RemoveLockedItems = true },
            Table("with a blank", Item(Key.Milk, 1), Item(Key.Eggs, 1), new() { Weight = 1 }),
            Table("below zero", Item(Key.Milk, 1), Item(Key.Eggs, -2)),
        ];
        // Milk unlocks at level 5, which the test player has not reached. Only "locked" sets
        // RemoveLockedItems, so it ends up empty, while "small" still gives Milk.
        _world.Design.TypeUnlocks = [new() { ZoneType = Key.Milk, UnlockLevels = [5] }];
        _world.Design.CollectableLootConfig =
        [
            new() { CollectableType = Key.Treasure_ChestA3, Loot = [Fixed(50), Fixed(1, Key.Wheat), Fixed(25)], LootTableId = "chest" },
            new() { CollectableType = Key.LongGrass, Loot = [], LootTableId = "chest" },
            new() { CollectableType = Key.Boulder, Loot = [Fixed(5)] },
        ];
    }

    private IZoneRandomLootLogic Loot => _world.Simulation.RandomLootLogic;

    /// <summary>
    /// Without unique picks a row can come up again. For seed 4 the five rolls are two of WoodLogs
    /// (2 × 2), one of Stones and two of the nested table, whose amount of 2 means two different
    /// picks per visit: Milk 1, Butter 2 and Eggs 1 make four. With unique picks eight rolls still
    /// give WoodLogs, Stones and the nested table only once.
    /// </summary>
    [Theory]
    [InlineData(4, 5, false, "SoftCurrency 75, Wheat 1, WoodLogs 4, Milk 1, Butter 2, Stones 1, Eggs 1")]
    [InlineData(6, 5, false, "SoftCurrency 75, Wheat 1, WoodLogs 4, Butter 3, Milk 3")]
    [InlineData(10, 8, true, "SoftCurrency 75, Wheat 1, Butter 1, Eggs 1, WoodLogs 2, Stones 1")]
    [InlineData(11, 8, true, "SoftCurrency 75, Wheat 1, Stones 1, WoodLogs 2, Butter 1, Eggs 1")]
    public void A_seed_fills_a_chest_the_same_on_every_machine(int seed, int rolls, bool unique, string expected)
    {
        _world.Design.RandomRewardRollCountConfigs =
            [new() { ZoneType = Key.Treasure_ChestA3, RewardRollCount = rolls, PickUniqueFromLootTable = unique }];
        // The state is kept to show that filling a chest from a seed takes nothing from the
        // player's own generator.
        var before = _world.Simulation.Random.GetInternalState();

        IReadOnlyDictionary<Key, int> loot = new Dictionary<Key, int>();
        _world.Execute(new Change(zone =>
        {
            var chest = zone.EntityManager.BuildEntityInStage(Key.Treasure_ChestA3, EntityIdConstants.HomeStage);
            loot = zone.RandomLootLogic.CollectLootWithSeed(chest, (ulong)seed);
        }));

        // Joining the entries compares their order too: fixed loot comes before rolled loot, and
        // the two SoftCurrency entries of 50 and 25 merge into 75 at the place of the first.
        Assert.Equal(expected, string.Join(", ", loot.Select(item => $"{item.Key} {item.Value}")));
        Assert.Equal(before, _world.Simulation.Random.GetInternalState());
    }

    /// <summary>
    /// LongGrass needs no roll count here, because a single find is one roll on its table. Peeking
    /// twice gives the same result and the retrieval then returns it too, so only the retrieval
    /// moves the generator on. A null is the blank row.
    /// </summary>
    [Fact]
    public void Single_finds_come_from_the_players_own_luck()
    {
        var finds = Enumerable.Range(0, 12).Select(_ =>
        {
            var next = Loot.PeekNextLoot(Key.LongGrass);
            Assert.Equal(next, Loot.PeekNextLoot(Key.LongGrass));
            Assert.Equal(next, Loot.RetrieveRandomLoot(Key.LongGrass));
            return next?.Key;
        });

        Assert.Equal(
            [
                Key.WoodLogs, null, Key.WoodLogs, Key.WoodLogs, Key.WoodLogs, Key.WoodLogs,
                Key.Butter, Key.Butter, Key.WoodLogs, Key.Eggs, Key.WoodLogs, Key.Stones,
            ],
            finds);
    }

    /// <summary>
    /// Fifty rolls are asked for, but rolling stops once no weight is left: "locked" starts with
    /// none and draws nothing, and "small" is used up after three draws. A blank is not removed
    /// when it is hit, so "with a blank" keeps a weight of 1 and uses up all 50 draws for two
    /// finds.
    /// </summary>
    [Theory]
    [InlineData("locked", 0, 0)]
    [InlineData("small", 3, 3)]
    [InlineData("with a blank", 2, 50)]
    public void Unique_rolls_go_on_until_nothing_has_weight(string table, int finds, int draws)
    {
        var random = Seeded();
        var counted = Seeded();
        var rewards = new Dictionary<Key, int>();
        Loot.RetrieveRandomLoot(Loot.GetLootTable(table)!.Value, 50, pickUnique: true, random, rewards);

        // Unique picks give each reward once, so the values must be a run of ones as long as the
        // number of finds.
        Assert.Equal(Enumerable.Repeat(1, finds), rewards.Values);
        for (var i = 0; i < draws; i++)
            counted.AdvanceRng();

        Assert.Equal(counted.GetInternalState(), random.GetInternalState());
    }

    /// <summary>
    /// Unlike the rolls with unique picks above, the single roll advances the generator even when
    /// the table has no weight. Skipping that draw would shift the player's later finds.
    /// </summary>
    [Fact]
    public void A_single_roll_on_an_empty_table_still_takes_a_draw()
    {
        var before = _world.Simulation.Random.GetInternalState();
        Assert.Null(Loot.RetrieveRandomLoot("locked"));
        Assert.NotEqual(before, _world.Simulation.Random.GetInternalState());
    }

    [Fact]
    public void A_flat_roll_passes_by_nested_tables()
    {
        // The only range points to a nested table, so the flat roll returns the default value and
        // adds no reward.
        var ranges = _world.Simulation.WeightTableDataProvider.CreateAvailableWeightRanges(Table("flat", Nested("small", 1, 1)));
        var rewards = new Dictionary<Key, int>();

        Assert.Equal(default, Loot.GetLootFromFlatLootTable(Seeded(), ranges, rewards));
        Assert.Empty(rewards);

        // The new range keeps the weight of 1, so it still fits the total weight that was
        // calculated for the old one.
        ranges.Ranges[0] = new() { Key = Key.Milk, Amount = 3, Weight = 1 };
        Assert.Equal(new ZoneIntData(Key.Milk, 3), Loot.GetLootFromFlatLootTable(Seeded(), ranges, rewards));
        Assert.Equal(3, rewards[Key.Milk]);
    }

    /// <summary>
    /// The roll count is required only where a LootTableId is set: LongGrass is refused without it,
    /// while Boulder has no table and simply pays its fixed 5. A negative weight ends in an
    /// OverflowException instead of being skipped.
    /// </summary>
    [Fact]
    public void Broken_tables_are_refused()
    {
        Assert.Equal(
            "Unable to find loot config for ZoneType 'Cow'",
            Assert.Throws<ZoneSimulationException>(() => Loot.CollectLootWithSeed(Key.Cow, Seeded())).Message);
        Assert.Equal(
            "Unable to find a ZoneRandomRewardRollCountConfig for LongGrass. "
            + "Since a LootTableId has been defined in the loot config, you must define a roll count as well.",
            Assert.Throws<ZoneSimulationException>(() => Loot.CollectLootWithSeed(Key.LongGrass, Seeded())).Message);
        Assert.Throws<OverflowException>(() => Loot.RetrieveRandomLoot("below zero"));
        Assert.Equal([new(Key.SoftCurrency, 5)], Loot.CollectLootWithSeed(Key.Boulder, Seeded()));
    }

    /// <summary>
    /// The seed is fixed, so two generators from here start in the same state and can be compared
    /// after a number of draws.
    /// </summary>
    private static ZoneRandomNumberGenerator Seeded()
    {
        var random = new ZoneRandomNumberGenerator();
        random.Seed(1);
        return random;
    }

    private static ZoneWeightTableConfig Table(string id, params List<ZoneWeightTableItemConfig> items) =>
        new() { TableId = id, ItemsConfig = items };

    private static ZoneWeightTableItemConfig Item(Key type, int weight, int amount = 1) =>
        new() { Key = type, Weight = weight, Amount = amount };

    private static ZoneWeightTableItemConfig Nested(string table, int weight, int amount) =>
        new() { NestedTableId = table, Weight = weight, Amount = amount, PickUniqueFromNestedTable = true };

    private static ZoneCollectableLootResourceConfig Fixed(int amount, Key type = Key.SoftCurrency) =>
        new() { Resource = type, DefaultValue = amount };
}
