/*
 * Describes one asset of an id, with equality that depends on the asset's GUID instead of the
 * reference object.
 */
namespace Pallmere.Pipeline;

public enum IdAssetState
{
    Missing = 0,
    Placeholder = 1,
    Duplicate = 2,
    Valid = 3,
}

/// <summary>A model, picture or setting that belongs to an id.</summary>
public record struct IdAsset(
    AssetReference? AssetReference, AssetType AssetType, AssetCategory Category, AssetVariation Variation, IdAssetState State)
{
    /// <summary>
    /// State is left out although Equals compares it. Equal values still have equal hashes, and
    /// those that differ only in State merely collide.
    /// </summary>
    public readonly override int GetHashCode() => HashCode.Combine(AssetReference?.GUID, AssetType, Category, Variation);

    public readonly bool Equals(IdAsset other) =>
        AssetReference?.GUID == other.AssetReference?.GUID
        && (AssetType, Category, Variation, State) == (other.AssetType, other.Category, other.Variation, other.State);
}
