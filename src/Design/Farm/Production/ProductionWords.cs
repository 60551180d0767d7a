namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>Diamonds for each further slot of a workshop.</summary>
    private static readonly int[] SlotPrices = [10, 20, 40, 80, 160];

    /// <param name="level">0 leaves it to a quest.</param>
    public static KeyDraft Workshop(Key key, (int X, int Y) size, int price, int level, (int First, int Most) slots) =>
        Building(key, ZoneArchetype.ProductionBuilding, size, price, level).In(Group.ProductionBuildings).Limited()
            .WithDefault(new ZoneProductionBuildingConfig
            {
                InitialSlotAmount = slots.First,
                MaxSlotAmount = slots.Most,
                SlotUnlockCost = [.. SlotPrices[..(slots.Most - slots.First)]],
            });

    /// <summary>Declares a good and the way to make one of it.</summary>
    public static KeyDraft Recipe(Key good, Key at, int seconds, params ZoneIntData[] ingredients) =>
        Item(good, ZoneArchetype.RecipeType, Barn).In(Group.Goods)
            .WithDefault(new ZoneRecipeOrderConfig())
            .WithDefault(RecipeOf(good, at, seconds, ingredients));

    /// <summary>Only the record: for a second way to make a good, or for a key of another archetype.</summary>
    public static ZoneRecipeConfig RecipeOf(Key good, Key at, int seconds, params ZoneIntData[] ingredients) => new()
    {
        ProducedGood = good,
        ProductionLocations = [at],
        Ingredients = ingredients,
        ProductionTime = seconds,
        ProducedGoodsAmount = 1,
    };
}

public sealed partial class KeyDraft
{
    public KeyDraft Yields(int amount) => Change((ZoneRecipeConfig x) => x with { ProducedGoodsAmount = amount });
}
