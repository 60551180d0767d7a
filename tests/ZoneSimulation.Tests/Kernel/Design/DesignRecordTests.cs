/*
 * Checks the small lookups that design records do on their own data, without a World. They cover
 * offer prices by stack size, the comparison of recipes, the stages of a loot boost and the cells
 * of a placement grid. The records are built by hand, with uneven lists and repeated stages where
 * those matter.
 */
namespace Pallmere.ZoneSimulation.Tests.Design;

public class DesignRecordTests
{
    private static readonly EntityId Meadow = new(1);
    private static readonly EntityId Coast = new(2);

    /// <summary>
    /// StackSize and HcCost are matched by position, so 5 costs 12. The size 10 has no cost at its
    /// position and 7 is not offered; both return false with int.MaxValue as the price.
    /// </summary>
    [Theory]
    [InlineData(1, true, 3)]
    [InlineData(5, true, 12)]
    [InlineData(10, false, int.MaxValue)]
    [InlineData(7, false, int.MaxValue)]
    public void Only_stacks_with_a_price_are_sold(int stackSize, bool isSold, int expectedPrice)
    {
        var offer = new ZoneSpecialOfferShopConfig { StackSize = [1, 5, 10], HcCost = [3, 12] };

        Assert.Equal(isSold, offer.TryGetPriceForItemAndStackSize(stackSize, out var price));
        Assert.Equal(expectedPrice, price);
    }

    /// <summary>
    /// The locations are compared as a sequence: the same two in another order, or only one of
    /// them, make a different recipe.
    /// </summary>
    [Fact]
    public void Recipes_of_one_good_differ_by_their_locations_in_order()
    {
        var recipe = new ZoneRecipeConfig { ProductionLocations = [Key.Bakery, Key.Dairy] };

        Assert.True(recipe.DoSecondaryKeysMatch(new() { ProductionLocations = [Key.Bakery, Key.Dairy] }));
        Assert.False(recipe.DoSecondaryKeysMatch(new() { ProductionLocations = [Key.Dairy, Key.Bakery] }));
        Assert.False(recipe.DoSecondaryKeysMatch(new() { ProductionLocations = [Key.Bakery] }));
    }

    [Fact]
    public void A_loot_boost_works_on_the_stages_it_names()
    {
        var boost = new ZoneStageResourceBoostConfig
        {
            BoostsPerStage =
            [
                new() { StageId = Meadow, BoostedZoneTypes = [Key.Eggs] },
                new() { StageId = Coast, BoostedZoneTypes = [Key.Clay] },
                new() { StageId = Meadow, BoostedZoneTypes = [Key.Dough] },
            ],
        };

        // Meadow is named twice, so its boosts are joined in list order. The plain list of stage
        // ids keeps that repetition, but filtering a given list returns Meadow once and drops the
        // unknown stage.
        Assert.Equal([Key.Eggs, Key.Dough], boost.GetBoostedResourcesOnStage(Meadow));
        Assert.Equal([Meadow, Coast, Meadow], boost.GetBoostedStageIds());
        Assert.Equal([Meadow], boost.GetBoostedStageIds([new EntityId(3), Meadow]));
    }

    [Fact]
    public void A_placement_grid_is_stored_by_rows_from_its_corner()
    {
        var grid = new GridData { OffsetX = 2, OffsetY = 3, CellCountX = 4, CellCountY = 3, Cells = new ZoneGridFlags[12] };
        // Positions are absolute: (3, 5) less the offset (2, 3) is column 1 and row 2, and 2 × 4 +
        // 1 = 9. Valid positions run from 2 to 5 in X and from 3 to 5 in Y.
        grid[3, 5] = ZoneGridFlags.Usable | ZoneGridFlags.Blocked;

        Assert.True(grid.Cells[9].HasGridFlag(ZoneGridFlags.Blocked));
        Assert.True(grid.IsValidGridPosition(2, 3));
        Assert.True(grid.IsValidGridPosition(5, 5));
        Assert.False(grid.IsValidGridPosition(6, 5));
        Assert.False(grid.IsValidGridPosition(2, 2));
    }
}
