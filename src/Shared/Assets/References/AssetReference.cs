namespace Com.Tarvosk.Core.Frontend.AssetReferenceSystem;

/// <summary>Refers to an asset of the catalogue by its GUID. The derived types below tell what kind of asset a field expects.</summary>
public class AssetReference : AssetReferenceBase, IEquatable<AssetReference>
{
    public string? GUID = "";

    public static IAssetReference Empty => new AssetReference();

    public static bool IsNotSet([NotNullWhen(false)] IAssetReference? reference) => reference == null || reference.IsNone();

    /// <summary>Returns a plain reference, whatever the type of the value is.</summary>
    public static AssetReference Copy(AssetReference value) => new() { GUID = value.GUID };

    public void SetProperty(string name, string value)
    {
        if (name == nameof(GUID))
            GUID = value;
    }

    public override string? GetData() => GUID;

    public override AssetReferenceType GetReferenceType() => AssetReferenceType.Guid;

    /// <summary>Compares only the GUIDs. When compared as objects, references of different types are also different.</summary>
    public virtual bool Equals(AssetReference? other) => other is not null && other.GUID == GUID;

    public override bool Equals(object? obj) => obj is AssetReference other && other.GetType() == GetType() && other.GUID == GUID;

    public override int GetHashCode() => GUID?.GetHashCode() ?? 0;

    public override string ToString() => $"GUID: {GUID}";
}

public class PrefabAssetReference : AssetReference;

public class SpriteAssetReference : AssetReference;

public class AnimationClipAssetReference : AssetReference;

[Spare]
public class AnimatorControllerAssetReference : AssetReference;

public class TextureAssetReference : AssetReference;

[Spare]
public class SpriteAtlasAssetReference : AssetReference;

[Spare]
public class MeshAssetReference : AssetReference;

[Spare]
public class ModelAssetReference : AssetReference;

public class AudioClipAssetReference : AssetReference;

public class ConfiguredAssetAssetReference : AssetReference;

/// <summary>A reference that the asset service opens as a scene.</summary>
public class SceneAssetReference : AssetReference;

public class MaterialAssetReference : AssetReference;

public class ShaderAssetReference : AssetReference;

[Spare]
public class ObjectAssetReference : AssetReference;

[Spare]
public class MovieAssetReference : AssetReference;

public class TextAssetReference : AssetReference;
