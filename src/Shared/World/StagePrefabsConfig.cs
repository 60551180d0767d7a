namespace Pallmere.Shared.World;

/// <summary>Templates that belong to a stage.</summary>
public sealed class StagePrefabsConfig : ConfiguredAsset
{
    public List<PrefabAssetReference> Prefabs = [];
}
