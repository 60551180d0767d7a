namespace Pallmere.Game.Startup;

/// <summary>
/// The only component of the boot scene. It replaces that scene by the main scene; if the main scene can't be loaded, the boot scene stays.
/// </summary>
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
