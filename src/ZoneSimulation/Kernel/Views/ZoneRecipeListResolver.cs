/*
 * Answers questions about recipes by good, by location and by both together, over one shared list.
 * Writes go through _recipes, which identifies a recipe by its good and its locations, and
 * MarkChanged then drops cached lookups and sets the dirty flag. ValidateLookup refills the two
 * dictionaries at the next query that needs them. Code that edits the list elsewhere has to call
 * InvalidateIndexLookupCache itself.
 */
using System.Collections;

namespace Modules.ZoneSimulation.Logic.Collections;

/// <summary>Several views of the same list of recipes, which are always updated together.</summary>
public sealed class ZoneRecipeListResolver : BasePersistentContainer, IZoneRecipesResolverWriteAccess, IZoneDataCachedAccess
{
    private readonly ZoneSingleContainerListResolver<ZoneRecipeConfig, RecipeKey> _recipes;
    private readonly ZoneDuplicateKeysSingleContainerListResolver<ZoneRecipeConfig, Key> _recipesByProducedGood;
    private readonly ZoneMultiKeyMultiValueDictionary<ZoneRecipeConfig, Key> _recipesByProductionLocation;
    private readonly Dictionary<(Key Good, Key Location), RecipeKey> _keysByGoodAndLocation = [];
    private readonly Dictionary<Key, List<Key>> _productionLocationsByGood = [];

    public ZoneRecipeListResolver(List<ZoneRecipeConfig> list)
    {
        _recipes = new(RecipeKey.Of, list);
        _recipesByProducedGood = new(list, recipe => recipe.ProducedGood);
        _recipesByProductionLocation = new(recipe => recipe.ProductionLocations, list);
    }

    public ZoneRecipeConfig Get(Key producedGood, Key productionLocation) =>
        TryGet(producedGood, productionLocation) ?? throw new Exception(
            $"Unable to find recipe {GameEnum.GetName(producedGood)} for production location {GameEnum.GetName(productionLocation)}");

    /// <summary>
    /// Where a good has several recipes, the first one the view returns wins; a good without
    /// recipes gives null.
    /// </summary>
    public ZoneRecipeConfig? TryGetFirst(Key producedGood)
    {
        var recipes = _recipesByProducedGood.Get(producedGood);
        return recipes.Count > 0 ? recipes[0] : null;
    }

    /// <summary>
    /// Works in two steps: the good and one location lead to the full recipe key, and that key
    /// leads to the record.
    /// </summary>
    public ZoneRecipeConfig? TryGet(Key producedGood, Key productionLocation)
    {
        ValidateLookup();
        return _keysByGoodAndLocation.TryGetValue((producedGood, productionLocation), out var key) ? _recipes.TryGet(key) : null;
    }

    public bool Contains(Key producedGood, Key productionLocation) =>
        TryGet(producedGood, productionLocation).HasValue;

    public IReadOnlyList<ZoneRecipeConfig> GetList() => _recipes.GetList();

    public IReadOnlyList<ZoneRecipeConfig> GetRecipesForZoneType(Key producedGoodType) =>
        _recipesByProducedGood.Get(producedGoodType);

    /// <summary>
    /// The Contains check makes a location without recipes give an empty list, so Get is asked only
    /// for known locations.
    /// </summary>
    public IReadOnlyList<ZoneRecipeConfig> GetRecipesAtLocation(Key productionLocationType) =>
        _recipesByProductionLocation.Contains(productionLocationType) ? _recipesByProductionLocation.Get(productionLocationType) : [];

    public IReadOnlyList<Key> GetProductionLocations(Key producedGoodType)
    {
        ValidateLookup();
        return _productionLocationsByGood.GetValueOrDefault(producedGoodType) ?? [];
    }

    public void Add(ZoneRecipeConfig recipeConfig)
    {
        _recipes.Add(recipeConfig);
        MarkChanged();
    }

    /// <summary>
    /// The recipe is found by its good and its full set of locations. A recipe whose locations have
    /// changed therefore counts as another one and is refused; it has to be removed under the old
    /// locations and added again.
    /// </summary>
    public void Set(ZoneRecipeConfig recipeConfig)
    {
        _recipes.Set(recipeConfig);
        MarkChanged();
    }

    /// <summary>
    /// Marks the container as changed even if no such recipe was in the list.
    /// </summary>
    public void RemoveIfPresent(ZoneRecipeConfig recipeConfig)
    {
        _recipes.RemoveIfPresent(RecipeKey.Of(recipeConfig));
        MarkChanged();
    }

    public void InvalidateIndexLookupCache()
    {
        // Both dictionaries have to be emptied together. ValidateLookup tests only this one, and
        // leftover entries in the other would get their locations appended a second time.
        _keysByGoodAndLocation.Clear();
        _productionLocationsByGood.Clear();
        _recipes.InvalidateIndexLookupCache();
        _recipesByProductionLocation.InvalidateIndexLookupCache();
    }

    public override object GetSerializableValue() => _recipes.GetSerializableValue();

    public IEnumerator<ZoneRecipeConfig> GetEnumerator() => _recipes.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private void MarkChanged()
    {
        InvalidateIndexLookupCache();
        IsDirty = true;
    }

    private void ValidateLookup()
    {
        // An empty dictionary means that the lookup has to be built. With no recipes it stays
        // empty, and each query repeats a loop that has nothing to do.
        if (_keysByGoodAndLocation.Count > 0)
            return;

        foreach (var recipe in _recipes)
        {
            foreach (var location in recipe.ProductionLocations)
            {
                // If two recipes share a good and a location, the later one wins. With one good
                // made at [1, 2] and again at [2, 3], location 2 leads to the second recipe, and
                // the location list becomes 1, 2, 2, 3.
                _keysByGoodAndLocation[(recipe.ProducedGood, location)] = RecipeKey.Of(recipe);
                if (!_productionLocationsByGood.TryGetValue(recipe.ProducedGood, out var locations))
                    _productionLocationsByGood.Add(recipe.ProducedGood, locations = []);

                locations.Add(location);
            }
        }
    }

    /// <summary>
    /// Identifies a recipe by its good and its locations, because one good can have several recipes. The order of the locations doesn't
    /// matter.
    /// </summary>
    private readonly record struct RecipeKey(Key ProducedGood, List<Key> ProductionLocations)
    {
        /// <summary>
        /// The key refers to the location list it is given, so changing that list in place changes
        /// the hash of a key already in use.
        /// </summary>
        public static RecipeKey Of(ZoneRecipeConfig recipe) => new(recipe.ProducedGood, recipe.ProductionLocations);

        /// <summary>
        /// Equal counts are needed as well, or [1, 2] would match [1, 2, 3].
        /// </summary>
        public bool Equals(RecipeKey other) =>
            ProducedGood == other.ProducedGood
            && ProductionLocations.Count == other.ProductionLocations.Count
            && ProductionLocations.TrueForAll(other.ProductionLocations.Contains);

        /// <summary>
        /// A sum doesn't depend on order, so equal keys get equal hashes. Good 2 at 3 and 5 gives 8
        /// ^ 794 = 786, and so does 5 and 3.
        /// </summary>
        public override int GetHashCode() => ProductionLocations.Sum(location => (int)location) ^ (int)ProducedGood * 397;

        public override string ToString() => $"{ProducedGood} at {string.Join(", ", ProductionLocations)}";
    }
}
