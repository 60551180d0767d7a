/*
 * Loads the preloader's assets through AssetService, with a reference type chosen by LoadType. The
 * choice matters because AssetService opens a SceneAssetReference as a scene and gives other
 * references to its provider.
 */
using Com.Tarvosk.Core.Frontend.Engine;
using Game.Services.Asset;
using LoadType = Com.Tarvosk.Core.Frontend.Engine.CatalogueAssetsTracker.LoadType;

namespace Assets.Scripts.Game.Services.Asset;

public sealed class PallmereAssetPreloader : AssetPreloader
{
    public required AssetService AssetService { get; init; }

    protected override void LoadAsset(string guid, Action onLoaded, LoadType assetLoadType)
    {
        if (assetLoadType == LoadType.Scene)
            Load<object>(new SceneAssetReference { GUID = guid }, onLoaded);
        else if (assetLoadType == LoadType.Sprite)
            Load<Sprite>(new SpriteAssetReference { GUID = guid }, onLoaded);
        else
            Load<object>(new AssetReference { GUID = guid }, onLoaded);
    }

    /// <summary>
    /// The same callback serves success and failure, so an asset that fails also frees its slot and
    /// the preload goes on.
    /// </summary>
    private void Load<T>(AssetReference reference, Action onLoaded)
        where T : class => AssetService.LoadAssetReference<T>(reference, _ => onLoaded(), null, true, onLoaded);
}
