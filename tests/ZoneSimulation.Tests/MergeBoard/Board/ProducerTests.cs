/*
 * Covers producers: those that are tapped and cost energy, those that wear out, and those that
 * fill cells by themselves. The drawer, pot and parcel come from the Bench design, and some tests
 * replace an entry before Start. Results are read from the layout, the player's balances and the
 * published facts.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.MergeItems;

namespace Pallmere.ZoneSimulation.Tests.MergeBoard;

public class ProducerTests
{
    [Fact]
    public void A_tap_costs_energy_and_fills_the_nearest_cell_until_the_batch_is_over()
    {
        var bench = new Bench(". . . / . D . / . . .").Start().Grant(Key.MergeTwoEnergy, 5);
        var energy = bench.Energy;

        // The batch holds three nails. They go above, left and right of the drawer, and the cell
        // below is filled after the cooldown. Unlike the clockwise order of automatic producers,
        // this follows the rows among equally near cells.
        bench.Do(bench.Tap(1, 1)).Do(bench.Tap(1, 1)).Do(bench.Tap(1, 1)).Shows(". n . / n D n / . . .");

        Assert.Equal(energy - 3, bench.Energy);
        Assert.False(bench.Board.CanInvoke(new(1, 1), Bench.BoardKey, bench.World.Now, out var reason));
        Assert.Equal(CouldNotInvokeReason.OnCooldown, reason);
        bench.World.Refuses(bench.Tap(1, 1), "Can't produce while on cooldown");

        // The cooldown is 30 seconds, so 31 are enough to end it.
        bench.World.Now += TimeSpan.FromSeconds(31);
        bench.Do(bench.Tap(1, 1)).Shows(". n . / n D n / . n .");
    }

    [Fact]
    public void No_item_comes_without_room_or_energy()
    {
        var full = new Bench("D n").Start().Grant(Key.MergeTwoEnergy, 5);
        full.World.Refuses(full.Tap(0), "Board is full");

        var tired = new Bench("D .").Start().Grant(Key.MergeTwoEnergy, 1);
        // Deducts exactly what is there, leaving no energy, so that the free cell beside the
        // drawer cannot be the cause of the refusal.
        tired.Change(zone => zone.MergeTwoEnergyLogic.DeductEnergy(tired.Energy));
        Assert.Throws<ZoneSimulationException>(() => tired.Do(tired.Tap(0)));
        tired.Shows("D .");
    }

    [Fact]
    public void A_parcel_is_free_wears_out_and_its_coins_are_collected()
    {
        var bench = new Bench(". G .").Start();

        // The parcel has a cap of two. After the second coin it disappears, leaving its cell empty
        // and no producer state behind.
        bench.Do(bench.Tap(1)).Do(bench.Tap(1)).Shows("$ . $");
        bench.Do(bench.Tap(0)).Shows(". . $");

        Assert.Equal((105, 11), (bench.World.Player.SoftCurrency, bench.World.Player.HardCurrency));
        Assert.Empty(bench.World.Player.MergeTwoBoardProducerStates);
    }

    [Fact]
    public void An_automatic_producer_fills_its_neighbours_clockwise_and_its_rest_can_be_skipped()
    {
        // Moving the pot sets off its batch of two: one match fills the corner it left, the other
        // goes above it. After the paid skip, the next batch goes on with the cells to the right
        // and below.
        var bench = new Bench("P . . / . . . / . . .").Start().Do(Bench.Drag(0, 0, 1, 1));
        bench.Shows("x x . / . P . / . . .");

        bench.Do(new ZoneMergeTwoSkipAutoProductionCooldownAction { BoardZoneType = Bench.BoardKey, ItemId = bench.At(1, 1) });
        bench.Do(new ZoneMergeTwoInvokeAutoProducerAction { BoardZoneType = Bench.BoardKey, BoardItemEntity = bench.At(1, 1) });

        bench.Shows("x x . / . P x / . x .");
        Assert.Equal(10 - 2, bench.World.Player.HardCurrency);
    }

    [Fact]
    public void An_automatic_producer_that_wears_out_stops_in_the_middle_of_its_round()
    {
        var bench = new Bench(". P .");
        // The batch still allows two matches, but the cap of one ends the pot after the first. The
        // right side comes before the left, so the match lies there.
        bench.Design.MergeTwoProducerConfig[1] = bench.Design.MergeTwoProducerConfig[1] with { ProductionAmountCap = 1 };

        bench.Start().Do(new ZoneMergeTwoInvokeAutoProducerAction { BoardZoneType = Bench.BoardKey, BoardItemEntity = bench.At(1) });

        bench.Shows(". . x");
    }

    /// <summary>
    /// The weights add up to 100 and there are 100 taps, so the bag is used up exactly once and the
    /// counts can be compared without tolerance. A weight of 5 in 100 makes the mallet epic, while
    /// 10 in 100 leaves it normal.
    /// </summary>
    [Theory]
    [InlineData(70, 25, 5, RarityLevel.Epic)]
    [InlineData(60, 30, 10, RarityLevel.Normal)]
    public void A_bag_gives_each_item_as_often_as_its_weight_and_only_seldom_ones_are_lucky(
        int nails, int hinges, int mallets, RarityLevel rarity)
    {
        var bench = new Bench("D .");
        bench.Design.MergeTwoProducerConfig[0] = new()
        {
            ZoneType = Drawer, IgnoreEnergyCost = true,
                Production = Bench.Table((Nail, (ulong)nails), (Hinge, (ulong)hinges), (Mallet, (ulong)mallets)),
        };
        bench.Start();

        // The product is destroyed after each tap, otherwise the second tap would find the board
        // full.
        for (var i = 0; i < 100; i++)
            bench.Do(bench.Tap(0)).Change(zone => zone.MergeTwoLogic.Destroy(bench.At(1), Bench.BoardKey, validate: false));

        var made = bench.World.Published<MergeTwoBoardItemProduced>().ToLookup(item => item.ItemType);
        Assert.Equal((nails, hinges, mallets), (made[Nail].Count(), made[Hinge].Count(), made[Mallet].Count()));
        Assert.All(made[Mallet], item => Assert.Equal(rarity, item.RarityLevel));
    }

    [Theory]
    [InlineData("D", Mallet, Drawer)]
    [InlineData("D B", Nail, LockedBox)]
    [InlineData("n", Match, Pot)]
    [InlineData("G", Coins, Key.None)]
    public void The_source_of_an_item_is_the_best_known_tier_of_its_producer(string layout, Key item, Key source)
    {
        var bench = new Bench(layout);
        // Makes the locked box the next tier of the drawer. It is named as the source of nails
        // once it is on the board; with a drawer alone, the drawer is. The pot is named for
        // matches although it is not on the board.
        bench.Design.MergeTwoCombinationConfig.Add(Bench.Combination(Drawer, Drawer, LockedBox));

        Assert.Equal(source, bench.Start().Zone.MergeTwoProducerLogic.FindProducerType(item));
    }
}
