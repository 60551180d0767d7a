/*
 * Tests a farm plot from sowing through growth to harvest, and the sowings it turns down. The
 * constructor adds a Corn recipe that takes 60 seconds and 150 coins, more than the 100 the player
 * begins with. Tests sow, move the clock and ask the plot for its state at that time.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Farm;

public class FarmPlotTests : Farmstead
{
    public FarmPlotTests() => AddRecipe(Key.Corn, Key.FarmPlot, seconds: 60, new ZoneIntData(Key.SoftCurrency, 150));

    [Fact]
    public void A_crop_is_sown_grows_and_is_harvested()
    {
        var plot = Place(Key.FarmPlot);
        var other = Place(Key.FarmPlot);
        // Brings the coins to exactly the 150 that the Corn costs, so nothing is left after
        // sowing.
        Give(Key.SoftCurrency, 50);

        // Only the end of the list is compared, so messages that come before the payment don't
        // matter.
        Assert.EndsWith("ItemAddedOrRemoved ProcessScheduled ProductionStarted EntitySeeded", Told(Sow(plot, Key.Corn)));
        Assert.Equal(0, Owned(Key.SoftCurrency));
        Assert.Equal([other], Zone.FarmPlotLogic.GetEmptyFarmPlots());

        WaitUntil(59);
        // A reading taken at second 59. Its process id is used again in the expected message
        // below, while later states need a new GetInfo.
        var growing = Zone.FarmPlotLogic.GetInfo(plot, Now);
        Assert.Equal((FarmPlotState.Producing, Key.Corn, At(0)), (growing.State, growing.CropRecipe, growing.ProductionStartTime));
        Assert.Empty(Zone.FarmPlotLogic.GetFarmPlotsReadyToBeHarvested(Now));
        World.Refuses(Collect(plot), $"Cannot collect production, because it´s not yet finished: {growing.ProcessId}");

        // The crop is ripe at the very second its time is up: 59 is still growing, 60 is
        // completed.
        WaitUntil(60);
        Assert.Equal(FarmPlotState.Completed, Zone.FarmPlotLogic.GetInfo(plot, Now).State);
        Assert.Equal([plot], Zone.FarmPlotLogic.GetFarmPlotsReadyToBeHarvested(Now));

        World.Execute(Collect(plot));
        Assert.Equal(1, Owned(Key.Corn));
        Assert.Equal([new(Key.Corn, 1)], LootOf(plot));
        Assert.Equal(FarmPlotState.Empty, Zone.FarmPlotLogic.GetInfo(plot, Now).State);
        // The harvest also removes the process from the save, so a second harvest finds no
        // production instead of paying again.
        Assert.Empty(World.Home.ProcessData);
        World.Refuses(Collect(plot), $"Cannot find any production for: {plot}");
    }

    [Fact]
    public void A_refused_sowing_leaves_the_plot_empty()
    {
        // Locked before the plot is placed, because placing is already an action and the design
        // has to be ready by then.
        Lock(Key.Wheat);
        var plot = Place(Key.FarmPlot);

        World.Refuses(Sow(plot, Key.Wheat), "Recipe is not unlocked: Wheat");
        World.Refuses(Sow(plot, Key.Corn), "Not enough SoftCurrency, current Amount: 100, requested: 150");
        Assert.Equal("Unable to find recipe Dough for production location FarmPlot", FailureOfSowing(plot, Key.Dough));
    }

    [Fact]
    public void Missing_seed_is_paid_in_hard_currency_and_a_plot_takes_one_crop()
    {
        var plot = Place(Key.FarmPlot);

        World.Execute(Sow(plot, Key.Corn, gems: true));

        // The 100 coins are used up, and one of 10 hard currency covers the missing 50.
        Assert.Equal((0, 9), (Owned(Key.SoftCurrency), Owned(Key.HardCurrency)));
        Assert.Equal($"Cannot seed farm plot: {plot}, because a production is already running", FailureOfSowing(plot, Key.Wheat));
    }

    /// <summary>
    /// For sowings that fail with something other than a ZoneSimulationException. It checks that
    /// the failure leaves the world as it was, and returns the message for the test to compare.
    /// </summary>
    private string FailureOfSowing(EntityId plot, Key crop)
    {
        var before = World.Snapshot();
        var failure = Assert.ThrowsAny<Exception>(() => World.Execute(Sow(plot, crop)));
        Assert.IsNotType<ZoneSimulationException>(failure);
        Assert.Equal(before, World.Snapshot());
        return failure.Message;
    }
}
