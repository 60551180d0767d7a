namespace Com.Tarvosk.Core.Frontend.AssetReferenceSystem;

public enum AssetReferenceType
{
    Str,
    Guid,
}

/// <summary>Refers to an asset that can be loaded.</summary>
public interface IAssetReference
{
    string? GetData();
    AssetReferenceType GetReferenceType();
    bool IsNone();
}

public interface IAssetReferencePathProvider
{
    string GetPath(IAssetReference assetReference);
}

public abstract class AssetReferenceBase : IAssetReference
{
    public static implicit operator AssetReferenceBase(string? path) => new StringAssetReference(path);

    public abstract string? GetData();

    public abstract AssetReferenceType GetReferenceType();

    public virtual bool IsNone() => string.IsNullOrEmpty(GetData());
}

/// <summary>Refers to an asset by its path.</summary>
public class StringAssetReference(string? path) : AssetReferenceBase
{
    public override string? GetData() => path;

    public override AssetReferenceType GetReferenceType() => AssetReferenceType.Str;
}
