/*
 * Tests buildings that produce by themselves, using a well that makes stones. Placing it fills the
 * stock, collecting a good queues the next one, and a lifetime limit ends this until the well is
 * refuelled. The constructor sets the figures that the tests rely on: 100 seconds for each good, a
 * stock of 2, a limit of 4 and wheat as fuel.
 */
using Modules.ZoneSimulation.Actions.Production;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Farm;

public class AutoProductionTests : Farmstead
{
    private const Key Well = Key.AP_WaterWell;

    public AutoProductionTests()
    {
        AddRecipe(Key.Stones, Well, seconds: 100);
        Design.AutoProductionConfigs =
            [new() { BuildingType = Well, Recipe = Key.Stones, RefuelItem = Key.Wheat, LifeTimeProductionLimit = 4, MaxItemsInStock = 2 }];
    }

    private IZoneAutoProductionLogic Wells => Zone.AutoProductionLogic;

    [Fact]
    public void The_stock_is_ready_at_first_and_refills_until_the_fuel_is_used_up()
    {
        var well = Place(Well);
        Assert.Equal([0, 0], Ends(well));

        CollectTwice(well);
        // Each collect queues a replacement behind the previous one, so the second ends at 200 and
        // not at 100.
        Assert.Equal([100, 200], Ends(well));
        // The first stock and its replacements use up all 4 cycles, yet no fuel is needed while
        // two goods are still to come.
        Assert.Equal((0, false), (Wells.GetRemainingHarvestCycles(well), Wells.NeedRefuel(well)));
        World.Refuses(Collect(well), "Cannot collect production, because no productions are ready (2 complete)");

        WaitUntil(200);
        CollectTwice(well);
        Assert.Equal((4, true), (Owned(Key.Stones), Wells.NeedRefuel(well)));
        Assert.False(Wells.HasReachedLifeTimeProductionLimitAndCannotBeRefueled(well));

        var refuel = new ZoneAutoProductionRefuelAction { Id = well };
        World.Refuses(refuel, $"Not enough Wheat to refuel {well}");
        Assert.EndsWith("ProductionStarted ProductionScheduled AutoProductionRefueled", Told(refuel with { UseHardCurrency = true }));
        Assert.Equal([300, 400], Ends(well));
        // Refuelling grants 4 cycles again and spends 2 on the new stock. The missing wheat costs
        // one gem.
        Assert.Equal((2, 9), (Wells.GetRemainingHarvestCycles(well), Owned(Key.HardCurrency)));
    }

    [Fact]
    public void Nothing_is_collected_or_refuelled_when_the_refill_cannot_be_paid()
    {
        ChangeRecipe(Key.Stones, recipe => recipe with { Ingredients = [new(Key.Plank, 1)] });
        // These two planks pay for the stock that placing the well creates, so none is left for
        // the first refill.
        Give(Key.Plank, 2);
        Give(Key.Wheat, 1);
        var well = Place(Well);
        World.Refuses(Collect(well), "Not enough Plank, current Amount: 0, requested: 1");

        Give(Key.Plank, 2);
        CollectTwice(well);
        WaitUntil(200);
        // No cycles are left, so this round starts no refill and needs no planks.
        CollectTwice(well);
        // Wheat for the fuel is there, but refuelling restarts both goods at once and needs two
        // planks.
        World.Refuses(new ZoneAutoProductionRefuelAction { Id = well }, "Not enough Plank, current Amount: 0, requested: 2");
    }

    [Fact]
    public void What_is_collected_may_pay_for_the_refill()
    {
        ChangeRecipe(Key.Stones, recipe => recipe with { Ingredients = [new(Key.Stones, 1)], ProducedGoodsAmount = 3 });
        Give(Key.Stones, 2);

        World.Execute(Collect(Place(Well)));

        // The initial stock uses both stones. The collect adds 3 before the refill takes 1;
        // charged the other way round, it would fail at 0.
        Assert.Equal(2, Owned(Key.Stones));
    }

    [Fact]
    public void A_stock_that_the_design_has_lowered_gives_its_count_back()
    {
        var well = Place(Well);
        Design.AutoProductionConfigs[0] = Design.AutoProductionConfigs[0] with { MaxItemsInStock = 0 };
        World.Reload();

        World.Execute(Collect(well));

        // The stock is above its new maximum, so the collected good is not replaced. Three cycles
        // remain instead of the two left after placing, as just one of the four is still in use.
        Assert.Equal([0], Ends(well));
        Assert.Equal(3, Wells.GetRemainingHarvestCycles(well));
    }

    private void CollectTwice(EntityId well)
    {
        World.Execute(Collect(well));
        World.Execute(Collect(well));
    }
}
