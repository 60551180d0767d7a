namespace Pallmere.Design;

/// <summary>Contains the formulas for prices and rewards.</summary>
public static class Economy
{
    /// <summary>The last level of the story, at which everything is unlocked.</summary>
    public const int LastLevel = 20;

    /// <summary>The highest level. A player who plays half an hour a day needs more than a year to reach it.</summary>
    public const int TopLevel = 60;

    public const int CoinsPerEnergy = 3;

    /// <summary>
    /// The daily income after the first week of a player who plays three times a day, for ten or for twenty minutes. No single source may
    /// be much larger than the others. Energy that regenerates by itself isn't included.
    /// </summary>
    public static readonly (Key Currency, int Least, int Most, int MostFromOneSource)[] IncomeADay =
    [
        (SoftCurrency, 1500, 6000, 3600), (Energy, 30, 170, 45), (MergeTwoEnergy, 10, 60, 40), (HardCurrency, 5, 18, 6),
        (CharacterXp, 300, 1600, 800),
    ];

    public static int ExperienceToLeave(int level) => 5 * level * (level + 2);

    public static ZoneIntData[] QuestReward(int level) => [10 * level * SoftCurrency, RoundUp(ExperienceToLeave(level) / 6m) * CharacterXp];

    public static ZoneIntData[] OrderReward(int value) => [RoundUp(1.5m * value) * SoftCurrency, RoundUp(value / 6m) * CharacterXp];

    /// <param name="effort">The number of items of the first tier that the task needs.</param>
    public static ZoneIntData[] TaskReward(int effort) => [5 * effort * SoftCurrency, effort * CharacterXp];

    public static ZoneIntData[] FerryReward(int value) => [2 * value * SoftCurrency, RoundUp(value / 6m) * CharacterXp];

    public static int OrderValue(int level) => 20 * level;

    public static int SeedPrice(int level) => 1 + level / 2;

    public static int WorkshopPrice(int level) => 60 * level;

    public static int AnimalPrice(int level) => 15 * level;

    public static int NextPrice(int first, int bought) => (int)Math.Round(first * Math.Pow(1.4, bought));

    /// <summary>
    /// Returns the value of an item in coins. It reads the finished records, so it must only be used inside <see cref="Words.Derive"/>.
    /// </summary>
    public static int ValueOf(Key item)
    {
        if (item == SoftCurrency)
            return 1;
        if (RecordsOf<ZoneEnergyCostConfig>(item) is [var gathering])
            return CoinsPerEnergy * gathering.Cost;
        if (RecordsOf<ZoneRecipeConfig>(item) is not [var recipe, ..])
            return 2 * RecordsOf<ZoneMarketPriceConfig>(item).Sum(price => price.SellPrice);
        return RoundUp((1.25m * ValueOf(recipe.Ingredients) + recipe.ProductionTime / 30m) / recipe.ProducedGoodsAmount);
    }

    public static int ValueOf(IEnumerable<ZoneIntData> items) => items.Sum(item => item.Value * ValueOf(item.ZoneType));

    private static int RoundUp(decimal amount) => (int)Math.Ceiling(amount);
}
