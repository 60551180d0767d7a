/*
 * Answers asset queries from two sources: the registry, whose owners hold the assets of keys and
 * stages, and the enum lists for values without an owner. Lookups by id go through
 * GetAllAssetsFromId, AssetsOf or RequireAssetsOf and then filter by category, variation or GUID.
 * Entries are structs, so a search without a match gives an empty entry, not null, and its null
 * AssetReference shows that nothing was found. Some methods then return null, some also log a
 * warning and others throw, so check this before swapping one overload for another.
 */
namespace Pallmere.Pipeline;

/// <summary>Finds models, pictures and settings in the authoring assets of their keys and stages, without a cache.</summary>
public sealed class DavoObjGameAssetDatabase(IIdToDataService registry, EnumGameAssets enumGameAssets) : IGameAssetDatabase
{
    public AssetReference? GetSingletonConfiguredAssetReference<T>()
    {
        // The enum member is found by the name of the type. For a type called Foo, this tries Foo
        // and then GENERATED_Foo.
        if (!Enum.TryParse(typeof(T).Name, out ConfiguredAssets value))
            _ = Enum.TryParse("GENERATED_" + typeof(T).Name, out value);
        // Throws KeyNotFoundException if no asset is filed under the value.
        return enumGameAssets.GetAsset(value, AssetCategory.SingletonConfiguredAssets);
    }

    public AssetReference? GetAsset(AssetCategory category, Key zoneType)
    {
        var reference = GetAssetFromId(category, (int)zoneType);
        // Outside play mode, a missing asset gives null without a warning.
        if (reference is null && RuntimeEditorCode.IsPlaying)
            Log.Warning($"Asset not found. Category = {category}, zoneKey = {GameEnum.GetName(zoneType)}");
        return reference;
    }

    /// <summary>
    /// Looks up the entity's Key as the registry id. Unlike the overload for zone keys, this also
    /// warns outside play mode.
    /// </summary>
    public AssetReference? GetAsset(AssetCategory assetCategory, EntityId entityId)
    {
        var reference = GetAssetFromId(assetCategory, entityId.Key);
        if (reference is null)
            Log.Warning($"Could not load AssetReference for: {assetCategory}, EntityId {entityId}");
        return reference;
    }

    /// <summary>
    /// Throws both if no entry has the variation and if the entry found has no reference.
    /// </summary>
    public AssetReference? GetAsset(AssetCategory category, Key zoneType, AssetVariation assetVariation) =>
        AssetsOf(zoneType, category).Find(asset => asset.Variation == assetVariation).AssetReference ?? throw new KeyNotFoundException(
            $"Asset not found. Category = {category}, zoneKey = {GameEnum.GetName(zoneType)}, variation = {assetVariation}");

    /// <summary>
    /// Finds an asset. If several have no variation, this returns the last one, unlike the other methods, which return the first.
    /// </summary>
    public AssetReference? GetAssetVariationOrDefault(AssetCategory category, Key zoneType, AssetVariation assetVariation)
    {
        var assets = AssetsOf(zoneType, category);
        // Asking for None skips the first search and goes straight to the fallback. With the
        // entries None (a), None (b) and a request for a variation that isn't there, the result is
        // b.
        return assets.Find(asset => asset.Variation == assetVariation && assetVariation != AssetVariation.None).AssetReference
            ?? assets.FindLast(asset => asset.Variation == AssetVariation.None).AssetReference;
    }

    /// <summary>
    /// Keys are looked up in the registry and may give null. Other enums go to the enum lists,
    /// which throw if nothing is found or the enum type isn't supported.
    /// </summary>
    public AssetReference? GetAsset<TType>(AssetCategory assetCategory, TType type) where TType : struct, Enum =>
        type is Key key ? GetAsset(assetCategory, key) : enumGameAssets.GetAsset(type, assetCategory);

    /// <summary>
    /// A key appears once for each of its assets in the category, so one with several variations is
    /// listed several times.
    /// </summary>
    public List<(AssetReference? Reference, Key ZoneType)> GetAllAssetsWithZoneType(AssetCategory category) =>
    [
        .. from key in registry.GetDataConfiguredAssets<ZoneKeyData>()
        from asset in key.Assets.AsEnumerable()
        where asset.Category == category
        select (asset.AssetReference, key.ZoneKey),
    ];

    public List<AssetReference?> GetAllAssets() => GetAllAssetsOldFormat().Select(asset => asset.AssetReference);

    /// <summary>
    /// Includes all variations, unlike GetAsset without a variation.
    /// </summary>
    public List<AssetReference?> GetAllAssets(AssetCategory category, Key zoneType) =>
        ReferencesOf(RequireAssetsOf(zoneType).FindAll(asset => asset.Category == category));

    public List<AssetReference?> GetAllAssets(Key zoneType) => ReferencesOf(GetAllAssetsFromId((int)zoneType));

    public List<AssetReference?> GetAllAssets(EntityId entityId) => ReferencesOf(GetAllAssetsFromId(entityId.Key));

    /// <summary>
    /// References are compared by GUID, because two reference objects can point to the same asset.
    /// If the key doesn't have the asset, the result is the enum's zero value.
    /// </summary>
    public AssetCategory GetAssetCategory(AssetReference assetReference, Key zoneKey) =>
        GetAllAssetsFromId((int)zoneKey).Find(asset => asset.AssetReference?.GUID == assetReference.GUID).Category;

    /// <summary>
    /// Counts only assets without a variation. For StageState and StageConfig it throws, as
    /// GetAssetFromId does.
    /// </summary>
    public bool Contains(AssetCategory category, Key zoneType) => GetAssetFromId(category, (int)zoneType) is not null;

    /// <summary>
    /// Without a match this returns the enum's zero value, so the result alone doesn't prove that
    /// the asset exists.
    /// </summary>
    public AssetVariation GetVariationOfAsset(AssetReference assetReference, Key zoneType, AssetCategory category) =>
        RequireAssetsOf(zoneType).Find(asset => asset.Category == category && asset.AssetReference?.GUID == assetReference.GUID).Variation;

    public Key GetZoneTypeFromGuid(string guid) => registry.GetZoneKeyForAsset(guid).ToZoneKey();

    /// <summary>
    /// Returns all assets in the order of the generated database: first those of keys, then of stages, then those that exist only once.
    /// </summary>
    public List<GameAsset> GetAllAssetsOldFormat() =>
    [
        .. registry.GetDataConfiguredAssets<ZoneKeyData>().SelectMany(key => Entries(key.Id, key.Assets)),
        .. registry.GetDataConfiguredAssets<StageMetaData>().SelectMany(stage => Entries(stage.Id, stage.Assets)),
        .. enumGameAssets.ConfiguredAssetsAssets.SelectMany(entry => Entries((int)entry.Id, entry.AssetList.Select(
            asset => asset with { Category = AssetCategory.SingletonConfiguredAssets, Variation = AssetVariation.None }))),
    ];

    /// <summary>Returns the first asset of the category without a variation.</summary>
    public AssetReference? GetAssetFromId(AssetCategory category, int id) =>
        category is AssetCategory.StageState or AssetCategory.StageConfig
        ? throw new NotSupportedException(
            $"Loading category {category} is not supported in the davo pipeline, since they are computed now and no more text assets. "
            + "Use GameDesignProviderService.LoadNewStageData instead.")
        : GetAllAssetsFromId(id).Find(asset => asset.Category == category && asset.Variation == AssetVariation.None).AssetReference;

    /// <summary>
    /// Returns the provider's list as it is, so callers should only read it. An unknown id or an
    /// owner without assets gives an empty list.
    /// </summary>
    public List<IdAsset> GetAllAssetsFromId(int id) =>
        registry.TryGetData(id, out var owner) && owner is IIdAssets provider ? provider.Assets : [];

    private static List<AssetReference?> ReferencesOf(List<IdAsset> assets) => assets.Select(asset => asset.AssetReference);

    /// <summary>
    /// The filters are category, id and, only if there is one, variation. An asset of id 500
    /// without a variation gives two numbers, one with a variation three. FileInto reads them back
    /// by these positions.
    /// </summary>
    private static List<GameAsset> Entries(int id, List<IdAsset> assets) => assets.Select(asset => new GameAsset
    {
        Filters = asset.Variation == AssetVariation.None ? [(int)asset.Category, id] : [(int)asset.Category, id, (int)asset.Variation],
        AssetReference = asset.AssetReference,
        AssetType = asset.AssetType,
    });

    /// <summary>
    /// An unknown key gives an empty list, so that the callers can search it without a null check.
    /// </summary>
    private List<IdAsset> AssetsOf(Key key, AssetCategory category) =>
        registry.GetZoneKey(key)?.Assets.FindAll(asset => asset.Category == category) ?? [];

    /// <summary>
    /// An unknown key gives an empty list, but a registered owner that isn't an IIdAssets fails the
    /// cast.
    /// </summary>
    private List<IdAsset> RequireAssetsOf(Key key) => registry.TryGetData((int)key, out var owner) ? ((IIdAssets)owner!).Assets : [];
}
