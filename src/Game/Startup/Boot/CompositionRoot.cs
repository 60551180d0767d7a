using System.Collections;
using Com.Tarvosk.Core.Frontend.CrashReporting;
using Com.Tarvosk.Core.Frontend.MainThreadQueue;
using Pallmere.Shared.Assets;
using Pallmere.Shared.Json;

namespace Pallmere.Game.Startup;

/// <summary>Builds the running game in a fixed order, spread over frames.</summary>
public sealed class CompositionRoot : Component
{
    public required MainInstaller MainInstaller { get; init; }

    public bool IsInitializationFinished { get; private set; }

    protected override void OnCreated() => Time.TargetFrameRate = 30;

    protected override void OnStarted() => StartRoutine(StartGame());

    protected override void OnDestroyed()
    {
        if (!IsInitializationFinished)
            return;
        MainInstaller.AudioService.Stop();
        MainInstaller.LocalizationServiceWrapper.Stop();
        MainInstaller.FallbackFontLoaderService.Stop();
        MainInstaller.CoroutineService.Stop();
    }

    private IEnumerator StartGame()
    {
        if (!LoggerConfig.IsEnabled)
            LoggerConfig.InitLogger();
        AndroidNativeProxy.Connect();
        MainThreadQueueService.Initialize();
        yield return null;

        MainInstaller.FillDependenciesMapping();
        MainInstaller.RecursivelyInstallDependencies(MainInstaller);
        StartAssets(MainInstaller.AssetService);
        MainInstaller.CoroutineService.Start();
        MainInstaller.CoroutineService.SetCoroutineProvider(SceneObject.Add<Com.Tarvosk.Core.Frontend.CoroutineProvider.CoroutineService>());
        yield return null;

        MainInstaller.MessageHub.Start();
        StateChartExtension.MessageHub = MainInstaller.MessageHub;
        StateChartExtension.TickProvider = MainInstaller.TickProvider;
        StateChartExtension.CoroutineService = MainInstaller.CoroutineService;
        MainInstaller.TimeService.Start();
        MainInstaller.TimedTaskService.Start();
        MainInstaller.FeatureFlagService.Start();
        SceneObject.Add<ApplicationLifecycle>().StartLifecycle(MainInstaller.TickProvider, MainInstaller.MessageHub);
        yield return null;

        MainInstaller.FallbackFontLoaderService.Start();
        MainInstaller.LocalizationServiceWrapper.Start();
        StartScreens();
        MainInstaller.LocalPersistenceService.Start();
        GeneratedJsonInitializer.InitializeGeneratedResolver();
        StartSound(MainInstaller.AudioService);
        IsInitializationFinished = true;
    }

    private static void StartAssets(AssetService assets)
    {
        var database = BuiltInResources.Find<GameAssetDatabase>(GameAssetDatabase.ResourceName)!;
        assets.Start();
        assets.SetAssetProviderAndContainer(new CatalogueAssetProvider(DefaultCrashReporter.GetInstance()), database, null);
    }

    private void StartScreens()
    {
        MainInstaller.UiServiceWrapper.Start();
        MainInstaller.UiReferenceService.Start();
        MainInstaller.UiRebuildService.Start();
        SceneObject.Add<ControlSounds>();
        var input = new CustomInputModule { InputConfig = MainInstaller.InputConfig };
        input.Initialize(null);
        PointerModule.Current = input;
        // The first template takes long, for all code behind it is compiled then. Better now than at the player's first card.
        _ = UiTemplates.Find(nameof(MissingScreen))?.Template.Prototype;
    }

    private static void StartSound(AudioService audio)
    {
        audio.Start();
        audio.SetAudioRoot(new SceneObject("AudioListener").Add<AudioListener>().SceneObject);
    }
}
