using System.Numerics;

namespace Pallmere.Design.Tests;

// This part tests the numbers of items on screens. Each has a fixed number of places and leaves out everything else.
public sealed partial class PlayabilityTests
{
    private const int QueuedSlots = 5;
    private const int IngredientPlaces = 4;
    private const int MaterialRows = 4;
    private const int RecipeTiles = 8;

    [Fact]
    public void Workshops_fit_their_screen_and_use_only_stored_goods() => Assert.All(TypesOf(ZoneArchetype.ProductionBuilding), workshop =>
    {
        // The main slot isn't part of the queue, but the golden pass adds one.
        Assert.InRange(_game.Simulation.ProductionBuilding.GetMaxSlotAmount(workshop), 1, QueuedSlots);
        Assert.InRange(Design.Recipes.GetRecipesAtLocation(workshop).Count, 1, RecipeTiles);
        Assert.All(Design.Recipes.GetRecipesAtLocation(workshop), recipe =>
        {
            Assert.InRange(recipe.Ingredients.Length, 0, IngredientPlaces);
            Assert.All(recipe.Ingredients, ingredient => Assert.True(Design.StorageItem.Contains(ingredient.ZoneType)));
        });
    });

    [Fact]
    public void Building_sites_fit_their_screen() => Assert.All(
        Design.ConstructionSteps.SelectMany(site => site.Steps),
        step => Assert.InRange((step.RequiredMaterials?.Count ?? 0) + (step.RequiredLevelBasedMaterials?.Count ?? 0), 0, MaterialRows));

    [Fact]
    public void The_bubble_over_a_stray_chest_hides_no_other_chest()
    {
        var places = Design.ZoneChestEncounterConfig.SpawnPointEntityIds!.ConvertAll(id => Design.Markers.TryGet(id, out var marker)
            ? new Vector2(marker.X, marker.Y)
            : throw new InvalidOperationException($"Chest {id} has no place."));

        // The bubble reaches six cells up the screen.
        Assert.All(places, place => Assert.All(places.Where(other => other != place), other =>
            Assert.InRange(Vector2.Distance(place, other), 8, 100)));
    }
}
