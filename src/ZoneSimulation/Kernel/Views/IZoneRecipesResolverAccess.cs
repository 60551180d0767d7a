namespace Modules.ZoneSimulation;

/// <summary>The recipes by what they make and where.</summary>
public interface IZoneRecipesResolverReadAccess : IEnumerable<ZoneRecipeConfig>
{
    ZoneRecipeConfig Get(ZoneTypeNames.Key producedGood, ZoneTypeNames.Key productionLocation);

    ZoneRecipeConfig? TryGetFirst(ZoneTypeNames.Key producedGood);

    ZoneRecipeConfig? TryGet(ZoneTypeNames.Key producedGood, ZoneTypeNames.Key productionLocation);

    bool Contains(ZoneTypeNames.Key producedGood, ZoneTypeNames.Key productionLocation);

    IReadOnlyList<ZoneRecipeConfig> GetList();

    IReadOnlyList<ZoneRecipeConfig> GetRecipesForZoneType(ZoneTypeNames.Key producedGoodType);

    IReadOnlyList<ZoneRecipeConfig> GetRecipesAtLocation(ZoneTypeNames.Key productionLocationType);

    /// <summary>A location comes once for each recipe that names it.</summary>
    IReadOnlyList<ZoneTypeNames.Key> GetProductionLocations(ZoneTypeNames.Key producedGoodType);
}

public interface IZoneRecipesResolverWriteAccess : IZoneRecipesResolverReadAccess
{
    void Add(ZoneRecipeConfig recipeConfig);

    void Set(ZoneRecipeConfig recipeConfig);

    void RemoveIfPresent(ZoneRecipeConfig recipeConfig);
}
