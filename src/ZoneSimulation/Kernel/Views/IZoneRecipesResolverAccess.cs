namespace Modules.ZoneSimulation;

/// <summary>Finds recipes by their product and by where it is made.</summary>
public interface IZoneRecipesResolverReadAccess : IEnumerable<ZoneRecipeConfig>
{
    ZoneRecipeConfig Get(Key producedGood, Key productionLocation);

    ZoneRecipeConfig? TryGetFirst(Key producedGood);

    ZoneRecipeConfig? TryGet(Key producedGood, Key productionLocation);

    bool Contains(Key producedGood, Key productionLocation);

    IReadOnlyList<ZoneRecipeConfig> GetList();

    IReadOnlyList<ZoneRecipeConfig> GetRecipesForZoneType(Key producedGoodType);

    IReadOnlyList<ZoneRecipeConfig> GetRecipesAtLocation(Key productionLocationType);

    /// <summary>Returns the locations of all recipes for the good. A location that several of them name is repeated.</summary>
    IReadOnlyList<Key> GetProductionLocations(Key producedGoodType);
}

public interface IZoneRecipesResolverWriteAccess : IZoneRecipesResolverReadAccess
{
    void Add(ZoneRecipeConfig recipeConfig);

    void Set(ZoneRecipeConfig recipeConfig);

    void RemoveIfPresent(ZoneRecipeConfig recipeConfig);
}
