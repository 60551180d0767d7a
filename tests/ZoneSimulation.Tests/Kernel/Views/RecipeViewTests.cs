/*
 * Tests the recipe view, which answers by good, by place and by both from a single list of
 * recipes. The two butter recipes overlap at the dairy, so the tests can tell which one wins and
 * which are merely listed. Priority serves as a label to tell recipes apart.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Views;

public class RecipeViewTests
{
    private readonly List<ZoneRecipeConfig> _recipes = [Recipe(Key.Butter, 1, Key.Dairy), Recipe(Key.Butter, 2, Key.Bakery, Key.Dairy)];
    private readonly ZoneRecipeListResolver _view;

    public RecipeViewTests() => _view = new(_recipes);

    [Fact]
    public void The_last_recipe_for_a_place_counts_there()
    {
        // For a good at a place the later recipe wins, while TryGetFirst takes the earlier one.
        // The lists leave nothing out: the dairy appears once for each recipe that names it.
        Assert.Equal(2, _view.Get(Key.Butter, Key.Dairy).Priority);
        Assert.Equal(1, _view.TryGetFirst(Key.Butter)?.Priority);
        Assert.Equal([Key.Dairy, Key.Bakery, Key.Dairy], _view.GetProductionLocations(Key.Butter));
        Assert.Equal([1, 2], _view.GetRecipesAtLocation(Key.Dairy).Select(recipe => recipe.Priority));
        Assert.Empty(_view.GetRecipesAtLocation(Key.FeedMill));
    }

    [Fact]
    public void All_views_follow_a_change()
    {
        // Asking before the change makes sure that an answer already given is not repeated
        // afterwards.
        Assert.False(_view.Contains(Key.Cheese, Key.Dairy));
        _view.Add(Recipe(Key.Cheese, 3, Key.Dairy));
        Assert.True(_view.Contains(Key.Cheese, Key.Dairy));

        // A recipe is matched by its good and its places in any order, so this replaces the recipe
        // with priority 2. The removal below finds it the same way, whatever its priority.
        _view.Set(Recipe(Key.Butter, 4, Key.Dairy, Key.Bakery));
        Assert.Equal(4, _view.Get(Key.Butter, Key.Bakery).Priority);

        _view.RemoveIfPresent(Recipe(Key.Butter, 0, Key.Dairy, Key.Bakery));
        Assert.Equal([1, 3], _view.GetRecipesAtLocation(Key.Dairy).Select(recipe => recipe.Priority));
    }

    [Fact]
    public void A_missing_recipe_is_named()
    {
        // The exception must be exactly of type Exception, as Assert.Throws accepts no derived
        // type.
        var failure = Assert.Throws<Exception>(() => _view.Get(Key.Cheese, Key.Dairy));
        var cheese = GameEnum.GetName(Key.Cheese);
        var dairy = GameEnum.GetName(Key.Dairy);
        Assert.Equal($"Unable to find recipe {cheese} for production location {dairy}", failure.Message);
    }

    private static ZoneRecipeConfig Recipe(Key good, int priority, params Key[] locations) =>
        new() { ProducedGood = good, Priority = priority, ProductionLocations = [.. locations] };
}
