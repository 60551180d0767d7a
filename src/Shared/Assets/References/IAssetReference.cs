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

/// <summary>Refers to an asset by its path.</summary>
public class StringAssetReference(string? path) : AssetReferenceBase
{
    public override string? GetData() => path;

    public override AssetReferenceType GetReferenceType() => AssetReferenceType.Str;
}
