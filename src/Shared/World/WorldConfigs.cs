namespace Pallmere.Shared.World;

/// <summary>Templates that belong to a stage.</summary>
public sealed class StagePrefabsConfig : ConfiguredAsset
{
    public List<PrefabAssetReference> Prefabs = [];
}

/// <summary>Scenes that belong to a stage.</summary>
public sealed class StageScenesConfig : ConfiguredAsset
{
    public SceneAssetReference[] Scenes = [];
}

/// <summary>
/// Asks the server for stage data that have changed, by sending the ids of stages with the hashes of their known contents.
/// </summary>
public sealed class GetStageDataRequest
{
    public Dictionary<string, string> StageDataHashes = [];
}

public sealed class NavMeshBuildSettingsConfig : ConfiguredAsset
{
    public int SettingsId;
    public bool OverrideVoxelSize;
    public float VoxelSize = 0.1f;
    public bool OverrideTileSize;
    public int TileSize = 64;
}

/// <summary>How the picture of a model is taken.</summary>
public sealed class TextureGenerationConfig : ConfiguredAsset
{
    public int Width = 256;
    public int Height = 256;
    public float OutlineWidth = 12;
    public Color OutlineColor = Color.Black;
    public Vector3 ModelPosition;
    public Vector3 ModelRotation;
    public Vector3 ModelScale = Vector3.One;

    /// <summary>If this is above 0, the model is moved until this share of its height, measured from the top, fills the picture.</summary>
    public float FramedShare;

    public int AnimationActivity;
    public int AnimationVariant;
    public float AnimationTime;
}
