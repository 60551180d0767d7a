namespace Pallmere.Shared.World;

/// <summary>Scenes that belong to a stage.</summary>
public sealed class StageScenesConfig : ConfiguredAsset
{
    public SceneAssetReference[] Scenes = [];
}
