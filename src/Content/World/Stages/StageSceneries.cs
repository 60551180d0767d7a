namespace Pallmere.Content.World;

/// <summary>Defines the fixed scenery of each stage.</summary>
internal sealed class StageSceneries(AssetList assets)
{
    private readonly List<(EntityId Stage, PrefabAssetReference Piece)> _extras = [];
    private int _pieces;

    /// <summary>
    /// Adds the scenery of a stage. Its pieces must contain a <see cref="TerrainView"/>, a <see cref="SunLightView"/> and ground on which
    /// characters can walk.
    /// </summary>
    public void Add(EntityId stage, params Func<SceneObject>[] pieces)
    {
        var prefabs = Array.ConvertAll(pieces, Offer);
        assets.Add(AssetCategory.StagePrefabsConfig, stage, () => new StagePrefabsConfig
        {
            Prefabs = [.. prefabs, .. _extras.Where(extra => extra.Stage == stage).Select(extra => extra.Piece)],
        });
    }

    /// <summary>Adds another piece to a stage, whatever its scenery is.</summary>
    public void Include(EntityId stage, Func<SceneObject> piece) => _extras.Add((stage, Offer(piece)));

    /// <summary>
    /// Adds scenery that the design selects with a key. Pieces that belong to both the old and the new key are kept when the key changes.
    /// </summary>
    public void Add(Key key, params PrefabAssetReference[] pieces) =>
        assets.Add(AssetCategory.StagePrefabsConfig, key, () => new StagePrefabsConfig { Prefabs = [.. pieces] });

    public PrefabAssetReference Offer(Func<SceneObject> piece)
    {
        var reference = new PrefabAssetReference { GUID = $"Scenery/{++_pieces}" };
        Catalogue.Add(reference.GUID, () => new Template(piece));
        return reference;
    }
}
