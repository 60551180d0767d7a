/*
 * Checks how the asset of a zone key holds its records. There are three kinds: components that
 * belong to the asset from the start, optional records that come and go, and recipes, of which one
 * key may have several. The tests write through the asset or through an accessor and read back
 * through the accessor or the registry.
 */
namespace Pallmere.Pipeline.Tests;

public sealed class ZoneKeyDataTests : EditorTests
{
    [Fact]
    public void A_component_is_always_there_must_be_filled_and_cannot_be_removed()
    {
        var boulder = AddKey<SceneryData>(Key.Boulder);
        // HasConfig is already true for a component that was never filled, so it does not promise
        // that GetConfig succeeds.
        Assert.True(boulder.HasConfig<ZoneFootprintConfig>());
        Fails("Boulder has no ZoneFootprintConfig.", () => boulder.GetConfig<ZoneFootprintConfig>());

        // The record names no ZoneType. The asset enters its own key, as the comparison below
        // shows.
        boulder.AddConfig(new ZoneFootprintConfig { GridSizeX = 2 });

        Assert.False(boulder.RemoveConfig<ZoneFootprintConfig>());
        Assert.Equal(new() { ZoneType = Key.Boulder, GridSizeX = 2 }, Assert.Single(Registry.GetZoneKeyConfigs<ZoneFootprintConfig>()));
    }

    [Fact]
    public void An_optional_record_is_overwritten_and_can_be_removed()
    {
        AddKey<IconTypeData>(Key.Grass);
        var costs = new ZoneTypeAccessor<ZoneEnergyCostConfig>();
        costs.Add(new() { Id = Key.Grass, Cost = 1 });
        // Reading the list this early is deliberate: unlike the one of EntityAccessor, it must
        // follow the later Set and Remove.
        Assert.Single(costs.GetList());
        costs.Set(new() { Id = Key.Grass, Cost = 2 });
        Assert.Equal(2, Assert.Single(costs.GetList()).Cost);

        costs.Remove(Key.Grass);

        Assert.Empty(costs.GetList());
        Fails("Element Grass does not exist", () => costs.Get(Key.Grass));
        Fails(
            "Invalid config removal. ZoneType = Grass, Archetype = IconType, Config = ZoneEnergyCostConfig", () => costs.Remove(Key.Grass));
    }

    [Fact]
    public void Recipes_of_one_good_are_told_apart_by_their_places()
    {
        var dough = AddKey<IconTypeData>(Key.Dough);
        AddKey<IconTypeData>(Key.Bakery);
        AddKey<IconTypeData>(Key.Dairy);
        var recipes = new DavoRecipeWriteAccess();
        // TryGet answers null for an unknown place, where Get throws.
        Assert.Null(recipes.TryGet(Key.Dough, Key.Dairy));

        recipes.Add(Recipe(Key.Bakery, 10));
        recipes.Add(Recipe(Key.Dairy, 20));
        // Good and place together find the record to replace, so the Bakery recipe changes from 10
        // to 30 and stays in front of the other.
        recipes.Set(Recipe(Key.Bakery, 30));
        Assert.Equal([30, 20], recipes.GetRecipesForZoneType(Key.Dough).Select(recipe => recipe.ProductionTime));
        Assert.Equal(20, recipes.Get(Key.Dough, Key.Dairy).ProductionTime);

        // The type alone does not say which of the two recipes is meant, so nothing is removed and
        // an error is logged.
        Assert.False(dough.RemoveConfig<ZoneRecipeConfig>());
        Logged("Can't remove config with secondary key, use RemoveConfig<TConfig>(TConfig config) instead");
        // The time of 0 differs from the stored 30. It does not matter, since only the good and
        // the place decide what is removed.
        recipes.RemoveIfPresent(Recipe(Key.Bakery, 0));
        Assert.Equal([Key.Dairy], recipes.GetProductionLocations(Key.Dough));
        Fails("Unable to find recipe Dough for production location Bakery", () => recipes.Get(Key.Dough, Key.Bakery));

        static ZoneRecipeConfig Recipe(Key at, int time) =>
            new() { ProducedGood = Key.Dough, ProductionLocations = [at], ProductionTime = time };
    }
}
