/*
 * Loads the figure of a pack's first featured character and puts it under this object in place of
 * the previous one.
 */
namespace Pallmere.Game.People;

/// <summary>Shows the first featured character of a pack as a relief on its front.</summary>
public sealed class NpcGachaFeaturedPackLoadNpc : CharacterWidget
{
    [Install] private readonly IAssetService _assetService = null!;

    private Key _npcType;

    public void LoadFeaturedPack(Key gachaPackType)
    {
        _npcType = Player.FeaturedGachaPackInfo.GetFeaturedNpcs(gachaPackType)[0];
        _assetService.LoadAsset<Template, Key>(_npcType, AssetCategory.Ui3dPrefab, OnAssetLoaded, _npcType);
    }

    private void OnAssetLoaded(Template? figure, Key npcType)
    {
        // Loading may end after this object is gone or another pack was requested, and such a late
        // figure must not replace the current one.
        if (!this.IsAlive() || npcType != _npcType)
            return;

        GameUiView.RemoveChildren(Transform);
        figure?.Instantiate(SceneObject).SetLayerOfSubtree(SceneObject.Layer);
    }
}
