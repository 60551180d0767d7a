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

    /// <summary>A workshop of the usual price and size.</summary>
    public static KeyDraft Workshop(Key key, (int X, int Y) size, int level) =>
        Workshop(key, size, Economy.WorkshopPrice(level), level, slots: (2, 5));

    /// <summary>Declares a good and the way to make one of it. What it is worth follows from the finished recipe.</summary>
    public static KeyDraft Recipe(Key good, Key at, int seconds, params ZoneIntData[] ingredients)
    {
        var draft = Item(good, ZoneArchetype.RecipeType, Barn).In(Group.Goods)
            .WithDefault(new ZoneRecipeOrderConfig())
            .WithDefault(RecipeOf(good, at, seconds, ingredients));
        Derive(() => draft.Worth(Economy.ValueOf(good)));
        return draft;
    }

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

    /// <summary>The item that ends the wait in place of diamonds.</summary>
    public KeyDraft HurriedBy(Key item) => Change((ZoneRecipeConfig x) => x with { SkipTimerItem = item });
}
