/*
 * Holds navigation mesh build values, with both size overrides off by default.
 */
namespace Pallmere.Shared.World;

public sealed class NavMeshBuildSettingsConfig : ConfiguredAsset
{
    public int SettingsId;
    public bool OverrideVoxelSize;
    public float VoxelSize = 0.1f;
    public bool OverrideTileSize;
    public int TileSize = 64;
}
