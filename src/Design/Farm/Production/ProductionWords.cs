namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>The price in diamonds of each additional slot of a workshop.</summary>
    private static readonly int[] SlotPrices = [10, 20, 40, 80, 160];

    /// <param name="level">The level that unlocks the workshop, or 0 if a quest does.</param>
    public static KeyDraft Workshop(Key key, (int X, int Y) size, int price, int level, (int First, int Most) slots) =>
        Building(key, ZoneArchetype.ProductionBuilding, size, price, level).In(Group.ProductionBuildings).Limited()
            .WithDefault(new ZoneProductionBuildingConfig
            {
                InitialSlotAmount = slots.First,
                MaxSlotAmount = slots.Most,
                SlotUnlockCost = [.. SlotPrices[..(slots.Most - slots.First)]],
            });

    /// <summary>Declares a workshop with the usual price and size.</summary>
    public static KeyDraft Workshop(Key key, (int X, int Y) size, int level) =>
        Workshop(key, size, Economy.WorkshopPrice(level), level, slots: (2, 5));

    /// <summary>Declares a good and its recipe. The value of the good is calculated from the recipe.</summary>
    public static KeyDraft Recipe(Key good, Key at, int seconds, params ZoneIntData[] ingredients)
    {
        var draft = Item(good, ZoneArchetype.RecipeType, Barn).In(Group.Goods)
            .WithDefault(new ZoneRecipeOrderConfig())
            .WithDefault(RecipeOf(good, at, seconds, ingredients));
        Derive(() => draft.Worth(Economy.ValueOf(good)));
        return draft;
    }

    /// <summary>Returns only the record. It is used for a second recipe of a good, or for a key of another archetype.</summary>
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

    /// <summary>Sets the item that finishes the production at once, instead of diamonds.</summary>
    public KeyDraft HurriedBy(Key item) => Change((ZoneRecipeConfig x) => x with { SkipTimerItem = item });
}
