namespace Pallmere.Game.Startup;

/// <summary>
/// Loads the world that all stages share once, and then runs a loop to which every restart and every lost connection leads back: fetch the
/// state, load the design, start the zone, play.
/// </summary>
public sealed partial class AppContextState : GameState
{
    private const string StaticAssetLoadingTime = "StaticAssetLoadingTime";
    private const string DynamicAssetLoadingTime = "DynamicAssetLoadingTime";

    [Install] public IAssetService AssetService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IUiReferenceService UiReferenceService = null!;
    [Install] public ICurrencyBarHudService CurrencyBarHudService = null!;
    [Install] public IStageLoadingService StageLoadingService = null!;
    [Install] public IStagePrefabsService StagePrefabsService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public ISelectionMaterialService SelectionMaterialService = null!;
    [Install] public IGameWorldRenderTextureService GameWorldRenderTextureService = null!;
    [Install] public INavMeshBuilderService NavMeshBuilderService = null!;
    [Install] public IGameDesignProviderService GameDesignProviderService = null!;
    [Install] public IZoneSimulationService ZoneSimulationService = null!;
    [Install] public ILoadingScreenService LoadingScreenService = null!;
    [Install] public INetworkInfoService NetworkInfoService = null!;
    [Install] public IServerRequestService ServerRequestService = null!;
    [Install] public ILocalizationServiceWrapper LocalizationServiceWrapper = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public IAccountService AccountService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeProvider = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IGameEventsNotificationService GameEventsNotificationService = null!;
    [Install] public IDeviceNotificationService DeviceNotificationService = null!;

    private readonly LoadGameDesignState _loadGameDesignState = new();
    private readonly LoadLocalizationState _loadLocalizationState = new();
    private readonly FetchZoneDataState _fetchZoneDataState = new();
    private readonly ActivateShopState _activateShopState = new();
    private float _staticAssetLoadingInSec;

    /// <summary>The shared scene. Its only root has a <see cref="SharedGameWorldSceneRoot"/>.</summary>
    public required SceneAssetReference SharedStageScene { get; init; }

    public required PreloadUiState PreloadUiState { get; init; }

    public required LoadZoneAndActivateZoneServicesState ZoneServicesState { get; init; }

    public required ZoneState ZoneState { get; init; }

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var initial = editor.Initial("Initial");
        var preloadUi = editor.State("PreloadUi");
        var loadWorld = editor.State("LoadSharedGameWorld");
        var worldLoaded = editor.State("SharedGameWorldLoaded");

        initial.Transition().Target(preloadUi);

        preloadUi.StartMeasure(StaticAssetLoadingTime);
        preloadUi.Entry(StartUiServices);
        preloadUi.Nest(PreloadUiState.SetupStateChart);
        preloadUi.Transition().Target(loadWorld);

        loadWorld.DoTechTracking("Shared Game world loading");
        loadWorld.Entry(StartSharedGameWorldServices);
        loadWorld.Measure(nameof(LoadingSharedGameWorldWithActivity));
        loadWorld.Do(LoadingSharedGameWorldWithActivity);
        loadWorld.StopMeasure(StaticAssetLoadingTime);
        loadWorld.Exit(() => _staticAssetLoadingInSec = SecondsOf(StaticAssetLoadingTime));
        loadWorld.Transition().Target(worldLoaded);

        worldLoaded.Nest(SetupSharedGameWorldState);
        worldLoaded.Exit(StopSharedGameWorldServices);
    }

    private static float SecondsOf(string measurement) => ProfilingService.GetLastMeasuredTime(measurement) / 1000f;

    private void StartUiServices()
    {
        UiReferenceService.Start();
        CurrencyBarHudService.Start();
    }

    private void StartSharedGameWorldServices()
    {
        ServerRequestService.Start();
        NavMeshBuilderService.Start();
        GameWorldReferenceService.Start();
        SelectionMaterialService.Start();
        GameWorldRenderTextureService.Start();
        AccountService.Start();
        StagePrefabsService.Start();
    }

    private void StopSharedGameWorldServices()
    {
        StagePrefabsService.Stop();
        AccountService.Stop();
        GameWorldRenderTextureService.Stop();
        SelectionMaterialService.Stop();
        GameWorldReferenceService.Stop();
        ServerRequestService.Stop();
        NavMeshBuilderService.Stop();
    }

    private void LoadingSharedGameWorldWithActivity(IStateChartDoActivity activity)
    {
        AssetService.LoadAssetReference<SharedGameWorldSceneRoot>(SharedStageScene, OnLoaded, onFailed: () => OnLoaded(null));

        void OnLoaded(SharedGameWorldSceneRoot? root)
        {
            if (root == null)
            {
                PallmereCoreLogger.Error($"The shared game world ({SharedStageScene}) could not be loaded.");
                return;
            }

            MessageHub.Publish(new LoadingProgressEvent(LoadingTaskSize.Medium));
            root.GameCamera.Initialize();
            GameWorldReferenceService.SetSharedGameWorldSceneRoot(root);
            GameWorldReferenceService.SetGameCamera(root.GameCamera);
            activity.Complete();
        }
    }
}
