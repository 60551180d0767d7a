namespace Pallmere.Game.Startup;

/// <summary>All that the boot scene holds. The main scene takes its place; if that can't be loaded, it stays.</summary>
public sealed class MainSceneLoader : Component
{
    public required SceneAssetReference MainScene { get; init; }

    protected override void OnStarted()
    {
        ProfilingService.Initialize();
        ProfilingService.StartMeasureSafe(ProfilingService.AppBoot, restartIfActive: true);
        LoggerConfig.InitLogger();
        CatalogueDownloader.Instance.SetTrackingLabel(nameof(CatalogueLabels.Bootstrap));
        Catalogue.LoadScene(MainScene.GUID!, additive: false).WhenDone(static load =>
        {
            if (!load.Succeeded)
                CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_AssetDelivery, $"MainScene: Failed\n{load.Error}");
        });
    }
}
