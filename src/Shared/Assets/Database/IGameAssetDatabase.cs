namespace Game.Shared;

/// <summary>Leads from what a thing is to the assets that show it.</summary>
public interface IGameAssetDatabase
{
    /// <summary>The one asset of the type. A generated one may have a prefix to its name.</summary>
    AssetReference? GetSingletonConfiguredAssetReference<T>();

    /// <summary>The asset without a variation.</summary>
    AssetReference? GetAsset(AssetCategory category, Key zoneType);
    AssetReference? GetAsset(AssetCategory assetCategory, EntityId entityId);
    AssetReference? GetAsset(AssetCategory category, Key zoneType, AssetVariation assetVariation);
    AssetReference? GetAssetVariationOrDefault(AssetCategory category, Key zoneType, AssetVariation assetVariation);
    AssetReference? GetAsset<TType>(AssetCategory assetCategory, TType type) where TType : struct, Enum;
    List<(AssetReference? Reference, Key ZoneType)> GetAllAssetsWithZoneType(AssetCategory category);

    /// <summary>Sorts the database itself: afterwards other entries may be the first for one asset.</summary>
    List<AssetReference?> GetAllAssets();
    List<AssetReference?> GetAllAssets(AssetCategory category, Key zoneType);
    List<AssetReference?> GetAllAssets(Key zoneType);
    List<AssetReference?> GetAllAssets(EntityId entityId);
    AssetCategory GetAssetCategory(AssetReference assetReference, Key zoneKey);
    bool Contains(AssetCategory category, Key zoneType);
    AssetVariation GetVariationOfAsset(AssetReference assetReference, Key zoneType, AssetCategory category);
    Key GetZoneTypeFromGuid(string guid);
}
