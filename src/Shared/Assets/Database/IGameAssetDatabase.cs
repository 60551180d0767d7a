namespace Game.Shared;

/// <summary>Leads from what a thing is to the assets that show it.</summary>
public interface IGameAssetDatabase
{
    /// <summary>The one asset of the type. A generated one may have a prefix to its name.</summary>
    AssetReference? GetSingletonConfiguredAssetReference<T>();

    /// <summary>The asset without a variation.</summary>
    AssetReference? GetAsset(AssetCategory category, ZoneTypeNames.Key zoneType);
    AssetReference? GetAsset(AssetCategory assetCategory, EntityId entityId);
    AssetReference? GetAsset(AssetCategory category, ZoneTypeNames.Key zoneType, AssetVariation assetVariation);
    AssetReference? GetAssetVariationOrDefault(AssetCategory category, ZoneTypeNames.Key zoneType, AssetVariation assetVariation);
    AssetReference? GetAsset<TType>(AssetCategory assetCategory, TType type) where TType : struct, Enum;
    List<(AssetReference? Reference, ZoneTypeNames.Key ZoneType)> GetAllAssetsWithZoneType(AssetCategory category);

    /// <summary>Sorts the database itself: afterwards other entries may be the first for one asset.</summary>
    List<AssetReference?> GetAllAssets();
    List<AssetReference?> GetAllAssets(AssetCategory category, ZoneTypeNames.Key zoneType);
    List<AssetReference?> GetAllAssets(ZoneTypeNames.Key zoneType);
    List<AssetReference?> GetAllAssets(EntityId entityId);
    AssetCategory GetAssetCategory(AssetReference assetReference, ZoneTypeNames.Key zoneKey);
    bool Contains(AssetCategory category, ZoneTypeNames.Key zoneType);
    AssetVariation GetVariationOfAsset(AssetReference assetReference, ZoneTypeNames.Key zoneType, AssetCategory category);
    ZoneTypeNames.Key GetZoneTypeFromGuid(string guid);
}
