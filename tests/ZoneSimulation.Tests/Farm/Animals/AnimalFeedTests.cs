using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Farm;

public class AnimalFeedTests : Henhouse
{
    private List<EntityId> Stocked => Zone.AnimalFeedLogic.GetOccupiedFeedingSlotsForFeed(Feed, Now);

    [Theory]
    [InlineData(2, new[] { 1, 1, 0 }, 0)]
    [InlineData(5, new[] { 2, 2, 1 }, 0)]
    [InlineData(11, new[] { 3, 3, 3 }, 2)]
    public void Feed_is_dealt_out_in_rounds_and_the_rest_stays_in_store(int feed, int[] cycles, int left)
    {
        EntityId[] hens = [Place(Key.Chicken), Place(Key.Chicken), Place(Key.Chicken)];
        Give(Feed, feed);

        Do(zone => zone.AnimalLogic.DistributeFeed(Key.Chicken));

        Assert.Equal(cycles, hens.Select(hen => Ends(hen).Count));
        Assert.Equal(left, Zone.AnimalFeedLogic.GetRawFeedAmount(Feed));
    }

    [Fact]
    public void Queued_feed_goes_to_idle_hens_first_and_then_to_those_with_the_longest_to_go()
    {
        Give(Feed, 3);
        var first = Place(Key.Chicken);
        WaitUntil(100);

        var second = Place(Key.Chicken);
        Assert.Equal([600, 1200], Ends(first));
        Assert.Equal([700], Ends(second));

        Do(zone => zone.AnimalLogic.DistributeFeed(Key.Chicken));
        Assert.Equal([600], Ends(first));
        Assert.Equal([700, 1300], Ends(second));
        Assert.Equal((1, 0), (Owned(Feed), Zone.AnimalFeedLogic.GetRawFeedAmount(Feed)));
    }

    [Fact]
    public void Slots_are_filled_from_wheat_and_empty_from_the_back_as_the_hens_eat()
    {
        PlaceSlots();
        var hen = Place(Key.Chicken);
        Give(Key.Wheat, 4);

        World.Execute(Fill(Slots[1]));
        Assert.Equal([Slots[1]], Stocked);
        Assert.Equal(Slots[0], Zone.AnimalFeedLogic.GetEmptyFeedingSlotsForAnimal(Key.Chicken, Now));

        World.Execute(FillAll(gems: true));
        World.Execute(FillAll());
        Assert.Equal([1, 2, 0], World.Published<ZoneAnimalFeedFilledEvent>().Select(x => x.NumSlots));
        Assert.Equal((8, 0, 8), (Owned(Feed), Owned(Key.Wheat), Owned(Key.HardCurrency)));
        Assert.Equal(Slots, Stocked);
        Assert.Empty(World.Published<ZoneLootCollectedEvent>());

        WaitUntil(1200);
        Assert.Equal(Slots[..2], Stocked);
        Assert.False(Zone.AnimalFeedLogic.ShouldFeedingSlotBeStocked(Slots[2], Now));

        World.Execute(Collect(hen));
        Assert.False(Zone.AnimalFeedLogic.SlotData.Get(Slots[2]).IsStocked);
    }

    [Theory]
    [InlineData(4, 3, 2)]
    [InlineData(3, 3, 1)]
    [InlineData(4, 0, 0)]
    public void New_slots_show_the_feed_in_store_in_the_order_of_their_index(int feed, int perSlot, int stocked)
    {
        ChangeRecipe(Feed, recipe => recipe with { ProducedGoodsAmount = perSlot });
        Give(Feed, feed);

        PlaceSlots();

        Assert.Equal(Slots[..stocked], Stocked);
    }

    [Theory]
    [InlineData("too little wheat", "Not enough Wheat, current Amount: 1, requested: 2")]
    [InlineData("locked feed", "Recipe is not unlocked: ChickenFood1Portion")]
    [InlineData("locked eggs", "Recipe is not unlocked: Eggs")]
    [InlineData("slow feed", "Cannot fill a feeding slot with ChickenFood1Portion, because it takes time to produce")]
    [InlineData("no eater", "Could not find animal type for feed: ChickenFood1Portion")]
    public void All_slots_are_filled_or_none(string obstacle, string message)
    {
        PlaceSlots();
        Place(Key.Chicken);
        Give(Key.Wheat, obstacle == "too little wheat" ? 5 : 6);
        if (obstacle.StartsWith("locked"))
            Lock(obstacle == "locked feed" ? Feed : Key.Eggs);
        else if (obstacle == "slow feed")
            ChangeRecipe(Feed, recipe => recipe with { ProductionTime = 1 });
        else if (obstacle == "no eater")
            Design.AnimalConfig.RemoveAt(0);

        World.Reload();
        World.Refuses(FillAll(), message);
    }

    [Fact]
    public void Cycles_that_cannot_be_paid_are_not_started()
    {
        ChangeRecipe(Key.Eggs, recipe => recipe with { Ingredients = [new(Feed, 1), new(Key.Corn, 1)] });
        Place(Key.Chicken);
        Place(Key.Chicken);
        Give(Feed, 2);
        Give(Key.Corn, 1);

        World.Refuses(new Change(zone => zone.AnimalLogic.DistributeFeed(Key.Chicken)), "Not enough Corn, current Amount: 0, requested: 1");
    }
}
