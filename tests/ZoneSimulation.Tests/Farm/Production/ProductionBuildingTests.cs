/*
 * Tests buildings in which the player queues goods by hand, mostly a bakery making dough. Stocked
 * hands out wheat and places the bakery; Make then pays the ingredients and occupies a slot, and
 * Collect takes out one finished good. The figures behind the expected values are 2 wheat and 120
 * seconds for a dough and two slots at the start. Further tests cover buying slots, lifetime
 * limits, productions that a stage starts with and the search for a missing building.
 */
using Modules.ZoneSimulation.Actions.Production;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Farm;

public class ProductionBuildingTests : Farmstead
{
    private const string SlotsFull = "Cannot add a new production because all slots are full";

    [Fact]
    public void Goods_queue_back_to_back_and_free_their_slot_when_they_are_finished()
    {
        var bakery = Stocked();
        Assert.Matches("^ProcessScheduled ProductionStarted ProductionScheduled .*ItemAddedOrRemoved$", Told(Make(bakery, Key.Dough)));
        WaitUntil(30);
        // Ordered at 30, but it starts only when the first dough ends at 120.
        World.Execute(Make(bakery, Key.Dough));
        World.Refuses(Make(bakery, Key.Dough), SlotsFull);
        World.Refuses(Collect(bakery), "Cannot collect production, because no productions are ready (2 queued)");

        WaitUntil(120);
        // The first dough is finished but not collected. It no longer takes up a slot, so a third
        // one fits in and ends at 360.
        World.Execute(Make(bakery, Key.Dough));

        Assert.Equal([120, 240, 360], Ends(bakery));
        Assert.Equal(14, Owned(Key.Wheat));
        var info = Zone.ProductionBuildingLogic.GetInfo(bakery, Now);
        var all = Zone.ProductionLogic.GetAllProductions(bakery);
        // The good in production counts from 120, when the first one ended, and not from 30, when
        // it was ordered.
        Assert.Equal((all[1], At(120), 2), (info.GoodInProduction, info.ProductionStartTime, info.SlotsUnlocked));
        Assert.Equal([new(Key.Dough, 1, all[2])], info.QueuedGoods);
        Assert.Equal([new() { Key = Key.Dough, Amount = 1 }], info.FinishedProductions);
    }

    [Fact]
    public void Goods_are_collected_one_at_a_time_oldest_first_and_only_on_their_stage()
    {
        AddRecipe(Key.Plank, Key.Bakery, seconds: 10);
        var bakery = Stocked();
        World.Refuses(Collect(bakery), $"Trying to collect from Production Building {bakery} with no production");
        World.Execute(Make(bakery, Key.Dough));
        World.Execute(Make(bakery, Key.Plank));
        // The dough ends at 120 and the plank behind it at 130, so both are ready and only their
        // order decides.
        WaitUntil(500);

        World.Execute(Collect(bakery));

        Assert.Equal((1, 0), (Owned(Key.Dough), Owned(Key.Plank)));
        Assert.Equal([new(Key.Dough, 1)], LootOf(bakery));
        Assert.Equal([bakery], Zone.ProductionQueueLogic.GetProductionLocationsForFinishedProductionOfType(Key.Plank, [bakery], Now));
        // The only dough has been collected, so the bakery is no longer a place to find it.
        Assert.Empty(Zone.ProductionQueueLogic.GetProductionLocationsForFinishedProductionOfType(Key.Dough, [bakery], Now));

        // The bakery still holds a finished plank, so the refusal can only come from the stage.
        World.Player.CurrentStage = new EntityId(77);
        World.Refuses(Collect(bakery), $"Trying to collect production building {bakery} that is not within our stage: EntityId: 77");
    }

    [Fact]
    public void A_skip_pulls_the_whole_queue_forward()
    {
        var bakery = Stocked();
        // Three goods need a third slot, as the bakery starts with two.
        World.Execute(new ZoneProductionUnlockSlotAction { Id = bakery });
        for (var i = 0; i < 3; i++)
            World.Execute(Make(bakery, Key.Dough));

        WaitUntil(20);
        World.Execute(Skip(bakery));

        // Skipping the 100 seconds left on the first dough moves the two behind it as well, from
        // 240 and 360 to 140 and 260.
        Assert.Equal([20, 140, 260], Ends(bakery));
    }

    [Fact]
    public void Slots_are_bought_up_to_the_maximum_and_the_last_price_repeats()
    {
        Design.ProductionBuildingConfigs[0] = Design.ProductionBuildingConfigs[0] with { MaxSlotAmount = 5 };
        Design.ProductionBuildingConfigs[1] = Design.ProductionBuildingConfigs[1] with { SlotUnlockCost = [] };
        var unlock = new ZoneProductionUnlockSlotAction { Id = Place(Key.Bakery) };
        World.Execute(unlock);
        World.Refuses(unlock, "Not enough HardCurrency, current Amount: 5, requested: 10");

        // The 5 gems left and these 16 make 21. The third and fourth purchase cost 10 each, as the
        // last price repeats, and leave 1.
        Give(Key.HardCurrency, 16);
        World.Execute(unlock);
        World.Execute(unlock);

        Assert.Equal((1, 5), (Owned(Key.HardCurrency), Zone.ProductionBuildingLogic.GetInfo(unlock.Id, Now).SlotsUnlocked));
        World.Refuses(unlock, "All slots already unlocked");
        World.Refuses(unlock with { Id = Place(Key.Dairy) }, "Building Dairy has no slot prices defined");
        // The index counts from 0, so slot 1 is the second of the two that are open from the
        // start.
        World.Refuses(
            new Change(zone => zone.ProductionBuildingLogic.GetSlotUnlockCost(Key.Bakery, 1)),
            "Slot 1 for building Bakery is already unlocked initially");
    }

    [Fact]
    public void A_lifetime_limit_counts_paid_productions_for_each_kind_of_building()
    {
        ChangeRecipe(Key.Dough, recipe => recipe with { LifeTimeProductionLimit = 2, ProductionLocations = [Key.Bakery, Key.Dairy] });
        var bakery = Place(Key.Bakery);
        var dairy = Place(Key.Dairy);
        // This attempt fails before anything is paid and must not count, or the second of the two
        // productions below would be refused.
        World.Refuses(Make(bakery, Key.Dough), "Not enough Wheat, current Amount: 0, requested: 2");

        Give(Key.Wheat, 6);
        World.Execute(Make(bakery, Key.Dough));
        World.Execute(Make(bakery, Key.Dough));
        WaitUntil(500);
        // Neither collecting nor reloading lowers the count. The third dough is refused although
        // its wheat is there and the slots are free.
        World.Execute(Collect(bakery));
        World.Reload();

        World.Refuses(Make(bakery, Key.Dough), "Cannot add a new production because lifetime production limit is reached");
        // The dairy has a count of its own for the same recipe, so it starts at 0.
        World.Execute(Make(dairy, Key.Dough));
        Assert.Equal(1, Zone.RecipeLogic.GetLimitedProducedAmount(Key.Dairy, Key.Dough));
    }

    [Fact]
    public void A_locked_recipe_is_not_queued()
    {
        Lock(Key.Dough);
        World.Refuses(Make(Stocked(), Key.Dough), "Recipe is not unlocked: Dough");
    }

    [Fact]
    public void Initial_productions_are_paid_and_ready()
    {
        var id = new EntityId(900);
        // The stage is set up before Stocked, the first step here that acts on the farm.
        World.Config.Stages[0].ZoneTypeConfigs.Add(new() { EntityId = id, ZoneType = Key.Bakery });
        World.Config.Stages[0].InitialProductions.Add(new() { EntityId = id, ProducedGood = Key.Dough, ProductionCycles = 3 });

        Stocked();

        // The productions lie back to back in the past, 120 seconds apart, with the last ending
        // one second before the start. Being finished, all three fit a bakery with two slots.
        Assert.Equal([-241, -121, -1], Ends(id));
        // Three doughs at 2 wheat each are taken from the 20.
        Assert.Equal(14, Owned(Key.Wheat));
    }

    [Fact]
    public void The_missing_building_is_the_one_under_construction_or_else_the_first()
    {
        ChangeRecipe(Key.Dough, recipe => recipe with { ProductionLocations = [Key.Bakery, Key.Dairy] });
        var productions = Zone.ProductionLogic;
        // Nothing produces stones here, so no building can be missing for them.
        Assert.Null(productions.GetMissingProductionBuildingFor(Key.Stones));
        Assert.Equal(Key.Bakery, productions.GetMissingProductionBuildingFor(Key.Dough));

        var dairy = Place(Key.Dairy);
        // A construction record makes the dairy count as unfinished. It is then named ahead of the
        // bakery, which comes first in the recipe.
        Do(zone => zone.ConstructionLogic.Data.Add(new() { EntityId = dairy }, EntityIdConstants.HomeStage));
        Assert.Equal(Key.Dairy, productions.GetMissingProductionBuildingFor(Key.Dough));
        // One good without a finished building is enough.
        Assert.True(productions.IsMissingBuilding([new(Key.Stones, 1), new(Key.Dough, 1)]));

        Do(zone => zone.ConstructionLogic.RemoveIfPresent(dairy));
        // One finished location will do: with the dairy built, the bakery is no longer missed.
        Assert.Null(productions.GetMissingProductionBuildingFor(Key.Dough));
    }

    private EntityId Stocked()
    {
        Give(Key.Wheat, 20);
        return Place(Key.Bakery);
    }
}
