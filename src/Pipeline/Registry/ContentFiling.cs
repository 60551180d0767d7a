namespace Pallmere.Pipeline;

/// <summary>
/// Gives the authoring assets their models and pictures. Sheets can't refer to these, so a game that runs on the assets adds them here.
/// </summary>
public static class ContentFiling
{
    /// <summary>
    /// Replaces the assets that an earlier start has added. Exported documents are left out, because they are computed here.
    /// </summary>
    public static void FileInto(this AssetList content, IIdToDataService registry, EnumGameAssets singletons)
    {
        singletons.ConfiguredAssetsAssets.Clear();
        foreach (var owner in registry.GetProviders().OfType<IIdAssets>())
            owner.Assets = [];

        foreach (var (entry, make) in content.Entries)
        {
            var category = (AssetCategory)entry.Filters[0];
            var id = entry.Filters[1];
            var asset = new IdAsset(
                entry.AssetReference, entry.AssetType, category, (AssetVariation)entry.Filters.ElementAtOrDefault(2), IdAssetState.Valid);
            if (category == AssetCategory.SingletonConfiguredAssets)
                singletons.AddAsset(GameEnums.ConfiguredAssets, id, asset);
            else if (category is not (AssetCategory.GameDesignData or AssetCategory.StageConfig or AssetCategory.StageState))
                FileWithOwner(registry, id, asset, make);
        }
    }

    private static void FileWithOwner(IIdToDataService registry, int id, IdAsset asset, Func<object> make)
    {
        if (!registry.TryGetData(id, out var data) || data is not IIdAssets owner)
        {
            Log.Error($"{(Key)id} has an asset of the category {asset.Category}, but no sheet declares it as a key or a stage.");
            return;
        }

        owner.Assets.Add(asset);
        if (owner is not ZoneKeyData key)
            return;

        registry.AddData(id, key, shouldDirtyCache: true);
        if (asset.Category == AssetCategory.CinematicViewType && key.OptionalConfigs.OfType<ZoneCinematicConfigWrapper>().Any())
        {
            var wrapper = key.OptionalConfigs.OfType<ZoneCinematicConfigWrapper>().First();
            var view = (CinematicViewType)make();
            wrapper.PrefabAssetReference = view.PrefabAssetReference;
            wrapper.AdditionalLoadedScenes = view.AdditionalLoadedScenes;
        }
    }
}
