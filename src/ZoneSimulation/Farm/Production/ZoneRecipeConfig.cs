namespace Modules.ZoneSimulation.Config;

/// <summary>Several recipes may produce one good, each at its own locations.</summary>
[JsonRecord]
[AllowDuplicateKey]
public struct ZoneRecipeConfig : IZoneKeyConfig, IConfigSecondaryKey<ZoneRecipeConfig>
{
    public readonly Key KeyId => ProducedGood;

    public Key ProducedGood;
    public List<Key> ProductionLocations;
    public Key SkipTimerItem;
    public ZoneIntData[] Ingredients;

    /// <summary>In seconds.</summary>
    public int ProductionTime;

    public int ProducedGoodsAmount;
    public int OverrideConsumableValue;
    public int LifeTimeProductionLimit;
    public int Priority;

    /// <summary>Batch after batch, the way they are paid.</summary>
    public readonly List<ZoneIntData> GetIngredients(int batches) => [.. Enumerable.Repeat(Ingredients ?? [], batches).SelectMany(x => x)];

    public readonly bool DoSecondaryKeysMatch(ZoneRecipeConfig other) =>
        ProductionLocations.SequenceEqual(other.ProductionLocations);
}
