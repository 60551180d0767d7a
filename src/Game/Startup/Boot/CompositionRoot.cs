/*
 * Runs the startup as one coroutine, StartGame, whose order follows from what each step needs. The
 * asset provider loads the MainInstaller, whose asset and coroutine services are started first
 * because later steps load through them. Then come the design data, the message hub, the ticks and
 * the top state of the chart. Once these exist, the dependencies are installed, the remaining
 * services are started, and the chart takes over. OnDestroyed undoes the parts that would outlast
 * this component.
 */
using Com.Tarvosk.Core.Frontend.CrashReporting;
using Com.Tarvosk.Core.Frontend.MainThreadQueue;
using Pallmere.Pipeline;
using Pallmere.Shared.Assets;

namespace Pallmere.Game.Startup;

/// <summary>
/// Creates the game in a fixed order, spread over several frames, and then starts the game's chart. What it starts runs until the program
/// ends; everything else is started by the states of the chart.
/// </summary>
public sealed class CompositionRoot : Component
{
    /// <summary>
    /// Created by StartGame to load the installer, and then handed on to the AssetService, which
    /// loads through the same provider.
    /// </summary>
    private CatalogueAssetProvider _assetProvider = null!;

    public required ConfiguredAssetAssetReference MainInstallerReference { get; init; }

    public required ApplicationLifecycle ApplicationLifecycle { get; init; }

    public required ICoroutineService RoutineProvider { get; init; }

    public required AssetPreloader AssetPreloader { get; init; }

    public required CustomInputModule CustomInputModule { get; init; }

    /// <summary>Visible until the chart has started.</summary>
    public required SceneObject InitialSpinner { get; init; }

    public required SceneObject AudioListener { get; init; }

    /// <summary>The installer, which is null during the first frames.</summary>
    public MainInstaller MainInstaller { get; private set; } = null!;

    /// <summary>The top of the chart. It is null until it is loaded, some frames before the chart is created.</summary>
    public CompositionRootState? CompositionRootState { get; private set; }

    public bool IsInitializationFinished { get; private set; }

    protected override void OnCreated() => Time.TargetFrameRate = 30;

    /// <summary>
    /// Runs on the component itself, because the CoroutineService is part of the installer that
    /// this routine has yet to load.
    /// </summary>
    protected override void OnStarted() => StartRoutine(StartGame());

    /// <summary>Releases everything that outlives a game, because tests start many games in one process.</summary>
    protected override void OnDestroyed()
    {
        // Null if the component is destroyed before the installer has loaded; the static parts
        // below are reset in either case.
        if (MainInstaller is { } services)
        {
            IBaseService[] holders =
            [
                services.AnrWatchService, services.AudioService, services.LocalizationServiceWrapper, services.FallbackFontLoaderService,
                services.StompSocketService, services.CoroutineService,
            ];
            // The filter is evaluated as the loop goes, so each service is asked just before its
            // turn. Startup may have been cut short, and the socket service isn't started by this
            // class, so some may be inactive.
            foreach (var service in holders.Where(service => service.IsActive))
                service.Stop();
        }

        LoggedErrors.ForgetListeners();
        TechTracking.Reset();
        ProfilingService.Reset();
        CrashReports.Close();
    }

    /// <summary>
    /// The profile is closed by the using declaration even if the step throws.
    /// </summary>
    private static void Step(string name, Action step)
    {
        using var profile = TechTracking.Profile(name);
        step();
    }

    /// <summary>
    /// Nothing happens until the returned routine is run, so callers have to yield it. The profile
    /// stays open until the inner routine ends, and therefore includes the frames spent waiting.
    /// </summary>
    private static IEnumerator Step(string name, IEnumerator step)
    {
        using var profile = TechTracking.Profile(name);
        yield return step;
    }

    private IEnumerator StartGame()
    {
        InitialSpinner.ActiveSelf = true;
        LoggerConfig.InitLogger();
        AndroidNativeProxy.Connect();
        MainThreadQueueService.Initialize();
        _assetProvider = new CatalogueAssetProvider(DefaultCrashReporter.GetInstance());
        yield return Step("AssetProvider initialization", _assetProvider.Initialize());
        yield return Step("MainInstaller Loading", LoadInstaller());
        yield return null;

        Step("AssetService initialization", StartAssets);
        Step("CoroutineService initialization", StartRoutines);
        yield return null;

        if (!ApplicationHelper.IsWebGL())
        {
            AssetPreloader.Preload();
            yield return null;
        }

        // Loads through the AssetService, so it comes after StartAssets, and before
        // InstallDependencies, so that the dependency mapping is filled with the final data in
        // place.
        yield return Step("ViewGameDesign Loading", LoadViewGameDesign());
        Step("MessageHub initialization", StartHub);
        // From here on ticks and messages flow, although the dependencies are not installed yet.
        // The hub has to be started first.
        Step("Lifecycle initialization", () => ApplicationLifecycle.StartLifecycle(MainInstaller.TickProvider, MainInstaller.MessageHub));
        yield return Step(
            "CompositionRootState loading",
            LoadSingleton<CompositionRootState>(state => CompositionRootState = state, createNewInstance: true));
        yield return null;

        Step("Dependencies Injection", InstallDependencies);
        yield return null;

        // Not wrapped in a Step, because StartServices profiles its parts one by one.
        StartServices();
        yield return null;

        Step("Main StateMachine start", StartChart);
        IsInitializationFinished = true;
        InitialSpinner.ActiveSelf = false;
    }

    private IEnumerator LoadInstaller()
    {
        // The load routine returns no asset, so the installer is fetched from the provider's cache
        // afterwards. A missing one stops the startup here, because every later step depends on
        // it.
        yield return _assetProvider.LoadAssetAsyncEnum<MainInstaller>(MainInstallerReference, loadSyncIfPossible: false);
        MainInstaller = _assetProvider.GetCachedAsset<MainInstaller>(MainInstallerReference)
            ?? throw new InvalidOperationException($"The installer ({MainInstallerReference}) could not be loaded.");
    }

    /// <summary>
    /// Turns the callback of the AssetService into a routine: it waits frame by frame until the
    /// asset is there and then passes it to take, so the caller's next step can rely on it.
    /// </summary>
    private IEnumerator LoadSingleton<T>(Action<T> take, bool createNewInstance)
        where T : ConfiguredAsset
    {
        T? asset = null;
        MainInstaller.AssetService.LoadSingletonAsset<T>(loaded => asset = loaded, null, createNewInstance);
        yield return new WaitWhile(() => asset == null);
        take(asset!);
    }

    private void StartAssets()
    {
        var database = ZavirazozAzureduvService.GetGameAssetDatabase()!;
        MainInstaller.AssetService.Start();
        MainInstaller.AssetService.SetAssetProviderAndContainer(_assetProvider, database, MainInstaller.TextureGenerationService);
    }

    private IEnumerator LoadViewGameDesign()
    {
        // If the service is enabled, its data is taken at once and the routine ends without
        // waiting; otherwise the container is loaded as an asset.
        if (ZavirazozAzureduvService.IsEnabled)
        {
            MainInstaller.ViewGameDesignData = ZavirazozAzureduvService.GetViewGameDesignData();
        }
        else
        {
            yield return LoadSingleton<ViewGameDesignDataContainer>(
                data => MainInstaller.ViewGameDesignData = data, createNewInstance: false);
        }
    }

    private void StartRoutines()
    {
        MainInstaller.CoroutineService.Start();
        MainInstaller.CoroutineService.SetCoroutineProvider(RoutineProvider);
    }

    private void StartHub()
    {
        MainInstaller.MessageHub.Start();
        TechTracking.Initialize(MainInstaller.MessageHub, MainInstaller.TimeService);
        // These members are static, so the installation of dependencies doesn't fill them. They
        // have to be set before StartChart builds the chart.
        StateChartExtension.MessageHub = MainInstaller.MessageHub;
        StateChartExtension.TickProvider = MainInstaller.TickProvider;
        StateChartExtension.CoroutineService = MainInstaller.CoroutineService;
    }

    private void InstallDependencies()
    {
        // The mapping comes first, because both installations below look up their services in it.
        MainInstaller.FillDependenciesMapping();
        MainInstaller.RecursivelyInstallDependencies(CompositionRootState!);
        // Services that only components use aren't reached from any state, so they get their own services here.
        MainInstaller.RecursivelyInstallDependencies(MainInstaller);
    }

    /// <summary>
    /// Fonts come before the localization, and the localized mesh texts are enabled once both have
    /// started.
    /// </summary>
    private void StartServices()
    {
        Step("FallbackFontLoadingService initialization", MainInstaller.FallbackFontLoaderService.Start);
        Step("LocalizationService initialization", MainInstaller.LocalizationServiceWrapper.Start);
        LocalizationMeshText.Enable();
        SceneObject.Add<CursorClickHelper>();
        Step("AudioService initialization", StartSound);
        Step("Various Game Services initialization", StartGameServices);
        Step("JSON formats initialization", GeneratedJsonInitializer.InitializeGeneratedResolver);
    }

    private void StartSound()
    {
        MainInstaller.AudioService.Start();
        MainInstaller.AudioService.SetAudioRoot(AudioListener);
        // Added after the audio service has started and has its root.
        SceneObject.Add<ControlSounds>();
    }

    /// <summary>
    /// Runs after InstallDependencies, so each Start can use the services it was given. Keep the
    /// order when adding a line: the timed tasks, for example, start after the time service.
    /// </summary>
    private void StartGameServices()
    {
        MainInstaller.NetworkErrorLogCrashtrackingService.Start();
        MainInstaller.TimeService.Start();
        MainInstaller.TimedTaskService.Start();
        MainInstaller.UiServiceWrapper.Start();
        MainInstaller.LocalPersistenceService.Start();
        MainInstaller.FeatureFlagService.Start();
        MainInstaller.EventService.Start();
        MainInstaller.ConsentManagementService.Start();
        MainInstaller.TextureGenerationService.Start();
        MainInstaller.CharacterLookAtService.Start();
        MainInstaller.UiRebuildService.Start();
        // The module gets its restrictions before it becomes the current one, so no input passes
        // through it without them.
        CustomInputModule.Initialize(MainInstaller.InputRestrictionService);
        PointerModule.Current = CustomInputModule;
    }

    private void StartChart()
    {
        CatalogueDownloader.Instance.SetTrackingLabel(nameof(CatalogueLabels.BootStateChartStartup));
        // The chart is built from the loaded state, whose dependencies were installed earlier, and
        // is complete before the machine starts.
        MainInstaller.GameStateMachine.Initialize(StateChartFactory.Create(CompositionRootState!.SetupStateChart));
        MainInstaller.GameStateMachine.Start();
    }
}
