/*
 * Ties each animal to its feed and its product: feed is made from wheat at the chickens' feeding
 * slot, and an animal's recipe then consumes one portion of its feed. For example, 2 wheat become
 * 3 portions at once, enough for three rounds of eggs at 600 seconds each.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Worlds;

/// <summary>Creates the recipes of animals and feeding slots, without which they can't be placed and no new game can start.</summary>
internal static class SampleAnimals
{
    /// <summary>
    /// Replaces the animals but appends to the recipes, so the design must already have its recipe
    /// list when this runs.
    /// </summary>
    public static void AddTo(ZonePlayerConfig design)
    {
        design.AnimalConfig = [Animal(Key.Chicken, Key.ChickenFood1Portion), Animal(Key.Cow, Key.CowFood1Portion)];
        design.RecipeConfigs.AddRange(
            Recipe(Key.Eggs, 1, Key.Chicken, seconds: 600, new(Key.ChickenFood1Portion, 1)),
            Recipe(Key.Milk, 1, Key.Cow, seconds: 900, new(Key.CowFood1Portion, 1)),
            Recipe(Key.ChickenFood1Portion, 3, Key.ChickensFeedingSlot, seconds: 0, new(Key.Wheat, 2)));
    }

    private static ZoneAnimalConfig Animal(Key type, Key feed) => new()
    {
        Animal = type,
        Feed = feed,
        MaxStorage = 3,
        MaxGiftCounter = 4,
        GiftReward = [new(Key.SoftCurrency, 25)],
        BoostCosts = 2,
        BoostAndReviveCosts = 5,
    };

    private static ZoneRecipeConfig Recipe(Key good, int amount, Key location, int seconds, ZoneIntData ingredient) => new()
    {
        ProducedGood = good,
        ProducedGoodsAmount = amount,
        ProductionLocations = [location],
        ProductionTime = seconds,
        Ingredients = [ingredient],
    };
}
