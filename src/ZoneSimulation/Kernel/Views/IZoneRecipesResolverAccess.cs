namespace Modules.ZoneSimulation;

/// <summary>The recipes by what they make and where.</summary>
public interface IZoneRecipesResolverReadAccess : IEnumerable<ZoneRecipeConfig>
{
    ZoneRecipeConfig Get(Key producedGood, Key productionLocation);

    ZoneRecipeConfig? TryGetFirst(Key producedGood);

    ZoneRecipeConfig? TryGet(Key producedGood, Key productionLocation);

    bool Contains(Key producedGood, Key productionLocation);

    IReadOnlyList<ZoneRecipeConfig> GetList();

    IReadOnlyList<ZoneRecipeConfig> GetRecipesForZoneType(Key producedGoodType);

    IReadOnlyList<ZoneRecipeConfig> GetRecipesAtLocation(Key productionLocationType);

    /// <summary>A location comes once for each recipe that names it.</summary>
    IReadOnlyList<Key> GetProductionLocations(Key producedGoodType);
}

public interface IZoneRecipesResolverWriteAccess : IZoneRecipesResolverReadAccess
{
    void Add(ZoneRecipeConfig recipeConfig);

    void Set(ZoneRecipeConfig recipeConfig);

    void RemoveIfPresent(ZoneRecipeConfig recipeConfig);
}
