namespace Game.Shared;

/// <summary>Finds the assets that show a thing.</summary>
public interface IGameAssetDatabase
{
    /// <summary>The only asset of the type. The name of a generated asset may have a prefix.</summary>
    AssetReference? GetSingletonConfiguredAssetReference<T>();

    /// <summary>The asset without a variation.</summary>
    AssetReference? GetAsset(AssetCategory category, Key zoneType);
    AssetReference? GetAsset(AssetCategory assetCategory, EntityId entityId);
    AssetReference? GetAsset(AssetCategory category, Key zoneType, AssetVariation assetVariation);
    AssetReference? GetAssetVariationOrDefault(AssetCategory category, Key zoneType, AssetVariation assetVariation);
    AssetReference? GetAsset<TType>(AssetCategory assetCategory, TType type) where TType : struct, Enum;
    List<(AssetReference? Reference, Key ZoneType)> GetAllAssetsWithZoneType(AssetCategory category);

    /// <summary>Returns all assets. This sorts the database itself, so another entry may be the first for an asset afterwards.</summary>
    List<AssetReference?> GetAllAssets();
    List<AssetReference?> GetAllAssets(AssetCategory category, Key zoneType);
    List<AssetReference?> GetAllAssets(Key zoneType);
    List<AssetReference?> GetAllAssets(EntityId entityId);
    AssetCategory GetAssetCategory(AssetReference assetReference, Key zoneKey);
    bool Contains(AssetCategory category, Key zoneType);
    AssetVariation GetVariationOfAsset(AssetReference assetReference, Key zoneType, AssetCategory category);
    Key GetZoneTypeFromGuid(string guid);
}
