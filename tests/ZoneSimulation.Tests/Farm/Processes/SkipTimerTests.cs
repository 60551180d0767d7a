/*
 * Tests what it costs to skip a timer and when a skip is refused. Most cases use a farm plot sown
 * with wheat: the recipe is changed first, Sown starts the production, and Skip then pays with
 * gems or with the recipe's skip item. The outcome is read from the balances and from the
 * production's end time, which moves to the moment of the skip.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Farm;

public class SkipTimerTests : Farmstead
{
    /// <summary>
    /// From 10 gems, the full 120 seconds cost 3 and 119 seconds cost 1, so a single second can
    /// change the price.
    /// </summary>
    [Theory]
    [InlineData(0, 7)]
    [InlineData(1, 9)]
    public void The_price_in_hard_currency_follows_the_time_that_is_left(int waited, int gemsLeft)
    {
        ChangeRecipe(Key.Wheat, recipe => recipe with { ProductionTime = 120 });
        var plot = Sown();
        WaitUntil(waited);

        World.Execute(Skip(plot));

        Assert.Equal(gemsLeft, Owned(Key.HardCurrency));
        Assert.Equal([waited], Ends(plot));
    }

    /// <summary>
    /// A value of 0 means that no number is named, so the four produced goods cost four planks.
    /// Naming 3 costs three planks, whatever the yield.
    /// </summary>
    [Theory]
    [InlineData(0, 4)]
    [InlineData(3, 3)]
    public void The_skip_item_is_paid_once_for_each_good_unless_the_recipe_names_a_number(int named, int paid)
    {
        ChangeRecipe(
            Key.Wheat, recipe => recipe with { SkipTimerItem = Key.Plank, ProducedGoodsAmount = 4, OverrideConsumableValue = named });
        var plot = Sown();
        Give(Key.Plank, 10);

        World.Execute(Skip(plot, gems: false));

        Assert.Equal((10 - paid, 10), (Owned(Key.Plank), Owned(Key.HardCurrency)));
        Assert.Equal([0], Ends(plot));
    }

    [Fact]
    public void A_refused_skip_costs_nothing()
    {
        var plot = Sown();
        var bakery = Place(Key.Bakery);
        var pot = Place(Key.Deco_FlowerPotA3);
        World.Refuses(Skip(plot, gems: false), "Cannot skip timer of Wheat without Hard Currency");
        // The bakery could be skipped but produces nothing yet; the flower pot is of a type that
        // has no timer to skip.
        World.Refuses(Skip(bakery), "Can not find ZoneProductionState to ProcessId: ProcessId: 0");
        World.Refuses(Skip(pot), $"Cannot skip timer for object: {pot} type: Deco_FlowerPotA3");

        // Wheat takes 60 seconds here, so one second later nothing is running any more.
        WaitUntil(61);
        World.Refuses(
            Skip(plot),
            $"Cannot skip process cycle because it´s not in running state {plot}, {Zone.ProductionLogic.GetProduction(plot)}, "
            + "End time: 2026-05-01T12:01:00, Current time: 2026-05-01T12:01:01");
    }

    private EntityId Sown()
    {
        var plot = Place(Key.FarmPlot);
        World.Execute(Sow(plot, Key.Wheat));
        return plot;
    }
}
