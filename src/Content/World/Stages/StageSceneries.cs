namespace Pallmere.Content.World;

/// <summary>The fixed scenery of each stage.</summary>
internal sealed class StageSceneries(AssetList assets)
{
    private readonly List<(EntityId Stage, PrefabAssetReference Piece)> _extras = [];
    private int _pieces;

    /// <summary>Among the pieces must be a <see cref="TerrainView"/>, a <see cref="SunLightView"/> and ground to walk on.</summary>
    public void Add(EntityId stage, params Func<SceneObject>[] pieces)
    {
        var prefabs = Array.ConvertAll(pieces, Offer);
        assets.Add(AssetCategory.StagePrefabsConfig, stage, () => new StagePrefabsConfig
        {
            Prefabs = [.. prefabs, .. _extras.Where(extra => extra.Stage == stage).Select(extra => extra.Piece)],
        });
    }

    /// <summary>One more piece, whichever scenery the stage has.</summary>
    public void Include(EntityId stage, Func<SceneObject> piece) => _extras.Add((stage, Offer(piece)));

    /// <summary>For scenery that the design chooses by a key. Pieces that two such keys share stay when the key changes.</summary>
    public void Add(Key key, params PrefabAssetReference[] pieces) =>
        assets.Add(AssetCategory.StagePrefabsConfig, key, () => new StagePrefabsConfig { Prefabs = [.. pieces] });

    public PrefabAssetReference Offer(Func<SceneObject> piece)
    {
        var reference = new PrefabAssetReference { GUID = $"Scenery/{++_pieces}" };
        Catalogue.Add(reference.GUID, () => new Template(piece));
        return reference;
    }
}
