/*
 * Works through AssetsToPreload in order and keeps at most MaxParallelLoads loads open in a run.
 * Preload resets the two counters and fills the free slots; a finished load calls OnLoaded, which
 * frees its slot and starts the next asset. A derived class does the loading and must call back
 * once per asset, or the count goes wrong.
 */
using LoadType = Com.Tarvosk.Core.Frontend.Engine.CatalogueAssetsTracker.LoadType;

namespace Com.Tarvosk.Core.Frontend.Engine;

/// <summary>Loads a list of assets in advance, a few at a time.</summary>
public abstract class AssetPreloader : ConfiguredAsset
{
    private int _currentLoadCount;
    private int _currentLoadIndex;
    private bool _isDisabled;

    public readonly record struct Asset(string AssetReference, LoadType AssetType);

    public int MaxParallelLoads { get; init; }

    public List<Asset> AssetsToPreload { get; init; } = [];

    public void Preload()
    {
        if (_isDisabled)
        {
            // The flag is used up here, so the run after this one loads again.
            _isDisabled = false;
            return;
        }

        _currentLoadCount = 0;
        _currentLoadIndex = 0;
        ContinuePreload();
    }

    public void DisableForNextRun() => _isDisabled = true;

    /// <summary>Loads an asset, and calls back whether or not this succeeds.</summary>
    protected abstract void LoadAsset(string guid, Action onLoaded, LoadType assetLoadType);

    private void OnLoaded()
    {
        _currentLoadCount--;
        ContinuePreload();
    }

    private void ContinuePreload()
    {
        // With a limit of 2 and five assets, two loads start and the third waits for OnLoaded. A
        // limit of 0 starts nothing.
        while (_currentLoadCount < MaxParallelLoads && _currentLoadIndex < AssetsToPreload.Count)
        {
            var asset = AssetsToPreload[_currentLoadIndex++];
            if (!Catalogue.Has(asset.AssetReference))
            {
                CoreLogger.Warning("Could not preload asset with id: " + asset.AssetReference);
                continue;
            }

            // Counted before the call, because LoadAsset may call back at once. OnLoaded then
            // enters this loop again, and both go on from the shared index.
            _currentLoadCount++;
            LoadAsset(asset.AssetReference, OnLoaded, asset.AssetType);
        }
    }
}
