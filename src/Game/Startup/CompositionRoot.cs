/*
 * Starts the services in groups: OnStarted runs StartGame as a routine, and each yield return null
 * leaves the rest to a later frame. Logging comes first, then the main thread queue, coroutines,
 * messages with the application lifecycle, and last the texts and local persistence.
 * IsInitializationFinished turns true only after the last step, and OnDestroyed reads it to decide
 * whether there is a coroutine service to stop.
 */
using System.Collections;
using Com.Tarvosk.Core.Frontend.MainThreadQueue;
using Game.Logging;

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
        if (IsInitializationFinished)
            MainInstaller.CoroutineService.Stop();
    }

    private IEnumerator StartGame()
    {
        // MainSceneLoader also calls InitLogger, so the check avoids a second set-up when logging
        // is already enabled.
        if (!LoggerConfig.IsEnabled)
            LoggerConfig.InitLogger();
        AndroidNativeProxy.Connect();
        MainThreadQueueService.Initialize();
        yield return null;

        MainInstaller.CoroutineService.Start();
        MainInstaller.CoroutineService.SetCoroutineProvider(SceneObject.Add<Com.Tarvosk.Core.Frontend.CoroutineProvider.CoroutineService>());
        yield return null;

        MainInstaller.MessageHub.Start();
        SceneObject.Add<ApplicationLifecycle>().StartLifecycle(MainInstaller.TickProvider, MainInstaller.MessageHub);
        yield return null;

        ShowTexts(LocalizationSettings.Instance!);
        MainInstaller.LocalPersistenceService.Start();
        IsInitializationFinished = true;
    }

    private static void ShowTexts(LocalizationSettings settings)
    {
        var texts = LocalizationService.Instance;
        texts.Init(
            settings.DefaultLanguage, settings.AvailableLanguages, settings.GetLanguageToLocaleOverrides(), new ResourcesLocalisationLoader());
        texts.Switch(settings.DefaultLanguage);
    }
}
