/*
 * Describes one asset by integer filters, a reference and a type. The database and its cache
 * search by the filters, while equality looks only at the GUID of the reference. The interface
 * lets the generic cache read the filters and replace the reference with one of a class that suits
 * the type.
 */
namespace Game.Shared;

public interface IGameAsset
{
    AssetType GetAssetType { get; }
    /// <summary>
    /// Settable because GameAssetCache replaces it while it indexes the entry.
    /// </summary>
    AssetReference? GetAssetReference { get; set; }
    int[] GetFilters { get; }
}

/// <summary>An entry of the database, which finds an asset by its category, its key and sometimes a variation.</summary>
public class GameAsset : IGameAsset, IEquatable<GameAsset>
{
    /// <summary>The category, the key and, if there is one, the variation.</summary>
    public int[] Filters = [];
    public AssetReference? AssetReference;
    public AssetType AssetType;

    AssetType IGameAsset.GetAssetType => AssetType;

    AssetReference? IGameAsset.GetAssetReference { get => AssetReference; set => AssetReference = value; }

    int[] IGameAsset.GetFilters => Filters;

    /// <summary>
    /// Gives a new reference whose class follows from the type, with the GUID taken over as it is,
    /// even null. Types without a class of their own, such as BinaryAsset, get the base class.
    /// </summary>
    public static AssetReference CreateTypedAssetReference(AssetType assetType, string? guid)
    {
        AssetReference reference = assetType switch
        {
            AssetType.Prefab => new PrefabAssetReference(),
            AssetType.Scene => new SceneAssetReference(),
            AssetType.ConfiguredAsset => new ConfiguredAssetAssetReference(),
            AssetType.Sprite => new SpriteAssetReference(),
            AssetType.Texture => new TextureAssetReference(),
            AssetType.Material => new MaterialAssetReference(),
            AssetType.Shader => new ShaderAssetReference(),
            AssetType.TextAsset => new TextAssetReference(),
            _ => new AssetReference(),
        };
        reference.GUID = guid;
        return reference;
    }

    /// <summary>
    /// Missing filters decode to 0, so filters of 5 and 7 give category 5, key 7 and variation 0.
    /// </summary>
    public void DecodeFilters(out AssetCategory category, out Key zoneKey, out AssetVariation variation)
    {
        category = (AssetCategory)Filters.ElementAtOrDefault(0);
        zoneKey = (Key)Filters.ElementAtOrDefault(1);
        variation = (AssetVariation)Filters.ElementAtOrDefault(2);
    }

    /// <summary>Entries with the same asset are equal, even if their filters differ.</summary>
    public bool Equals(GameAsset? other) => other != null && other.AssetReference?.GUID == AssetReference?.GUID;

    public override bool Equals(object? obj) => obj?.GetType() == GetType() && Equals((GameAsset)obj);

    /// <summary>
    /// Follows the reference, so replacing the reference of an entry that is already in a hash set
    /// can make it impossible to find there.
    /// </summary>
    public override int GetHashCode() => AssetReference?.GetHashCode() ?? 0;

    public override string ToString() => $"Filters: {Filters}, AssetReference: {AssetReference}, AssetType: {AssetType}";
}
