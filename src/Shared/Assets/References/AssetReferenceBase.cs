/*
 * Gives references a shared test for being empty, based on GetData, and lets a string stand in for
 * a path reference.
 */
namespace Com.Tarvosk.Core.Frontend.AssetReferenceSystem;

public abstract class AssetReferenceBase : IAssetReference
{
    public static implicit operator AssetReferenceBase(string? path) => new StringAssetReference(path);

    public abstract string? GetData();

    public abstract AssetReferenceType GetReferenceType();

    public virtual bool IsNone() => string.IsNullOrEmpty(GetData());
}
