namespace Modules.ZoneSimulation.Config;

/// <summary>A recipe. Several recipes can make the same good, each at its own locations.</summary>
[JsonRecord]
[AllowDuplicateKey]
public struct ZoneRecipeConfig : IZoneKeyConfig, IConfigSecondaryKey<ZoneRecipeConfig>
{
    public readonly Key KeyId => ProducedGood;

    public Key ProducedGood;
    public List<Key> ProductionLocations;
    public Key SkipTimerItem;
    public ZoneIntData[] Ingredients;

    /// <summary>The time in seconds.</summary>
    public int ProductionTime;

    public int ProducedGoodsAmount;
    public int OverrideConsumableValue;
    public int LifeTimeProductionLimit;
    public int Priority;

    /// <summary>The ingredients of several batches, one batch after the other, in the order in which they are paid.</summary>
    public readonly List<ZoneIntData> GetIngredients(int batches) => [.. Enumerable.Repeat(Ingredients ?? [], batches).SelectMany(x => x)];

    public readonly bool DoSecondaryKeysMatch(ZoneRecipeConfig other) =>
        ProductionLocations.SequenceEqual(other.ProductionLocations);
}
