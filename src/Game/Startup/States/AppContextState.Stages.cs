/*
 * Describes the chart inside ZoneReadyState. After one preparing step it circles through loading a
 * stage, publishing the loading times, playing, and switching, and then loads again. It has no
 * final state, so only the events that AppContextState handles on ZoneReadyState end it. The
 * switch is a nested chart that covers the world, fetches the next stage's data if it is missing,
 * updates texts if needed and unloads the old stage.
 */
namespace Pallmere.Game.Startup;

/// <summary>The loop of a running zone: load a stage, play it, travel to the next.</summary>
public sealed partial class AppContextState
{
    // After this time a journey continues even if its screen hasn't reported that it covers the world.
    private const float LongestFadeSeconds = 3;

    /// <summary>
    /// Set when ZoneReadyState is entered and cleared by the first stage that starts playing.
    /// Quests are thus evaluated once per start of the zone and not after each journey.
    /// </summary>
    private bool _evaluateQuestsOnStageEnter;

    private static Func<ApplicationLifecycleChangedEvent, bool> Is(AppLifecycle lifecycle) => message => message.AppLifecycle == lifecycle;

    private void SetupZoneReadyState(IStateChartEditor editor)
    {
        var assetTracking = editor.State("AssetTracking");
        var loadStage = editor.State("LoadZoneState");
        var publishTimes = editor.State("PublishLoadingTimeMessages");
        var zone = editor.State("ZoneState");
        var switchStage = editor.State("SwitchStageState");

        editor.Initial().Transition().Target(assetTracking);

        // Outside the circle, because switching returns to LoadZoneState; the label is set once
        // per entry into the zone.
        assetTracking.Entry(static () => CatalogueDownloader.Instance.SetTrackingLabel(nameof(CatalogueLabels.BootStagePreparation)));
        assetTracking.Transition().Target(loadStage);

        loadStage.DoTechTracking("Stage object loading");
        loadStage.Nest(StageLoadingService.SetupStageLoadingStateChart);
        // Ends the measurement begun by FetchZoneData for the first stage, or by SwitchStageState
        // for a later one. The next state reads the result.
        loadStage.StopMeasure(DynamicAssetLoadingTime);
        loadStage.Transition().Target(publishTimes);

        publishTimes.Entry(PublishLoadingTimeResults);
        publishTimes.Transition().Target(zone);

        zone.Entry(GameEventsNotificationService.ScheduleInactiveFor24HoursNotification);
        zone.Entry(GameEventsNotificationService.ScheduleInactiveFor48HoursNotification);
        zone.Entry(LoadingScreenService.HideLoadingStagesScreen);
        zone.Entry(PublishEvaluateQuestsOnStageEnter);
        zone.Nest(ZoneState.SetupStateChart);
        // This event and the lifecycle events below name no target: they run their effect while
        // the zone keeps playing.
        zone.Event<ZoneReadyEvent>().Effect(LoadingScreenService.CloseLoadingScreen);
        zone.Event(Is(AppLifecycle.ToBackground)).Effect(GameEventsNotificationService.ClearAndScheduleNotifications);
        zone.Event(Is(AppLifecycle.Exit)).Effect(GameEventsNotificationService.ClearAndScheduleNotifications);
        zone.Event(Is(AppLifecycle.ToForeground)).Effect(DeviceNotificationService.ClearReceivedNotifications);
        zone.Transition().Target(switchStage);

        switchStage.StartMeasureSafe(DynamicAssetLoadingTime, restartIfActive: true);
        switchStage.Nest(SetupSwitchStageState);
        switchStage.Transition().Target(loadStage);
    }

    private void SetupSwitchStageState(IStateChartEditor editor)
    {
        var fade = editor.State("FadeToBlackState");
        var isLoaded = editor.Choice("StageDataLoadedChoice");
        var loadData = editor.State("LoadNewStageDataState");
        var addStage = editor.State("AddStageToZoneSimulationState");
        var hasNewTexts = editor.Choice("UpdateLocalizationChoice");
        var updateTexts = editor.State("UpdateLocalization");
        var unloadStage = editor.State("UnloadStageState");

        editor.Initial().Transition().Target(fade);

        fade.Entry(() => LoadingScreenService.OpenLoadingStagesScreen(ZoneState.NextStageId));
        // Whichever comes first, this event or the time limit below, leads on to the same choice.
        fade.Event<LoadingStagesScreenView.FadeInAnimationFinishedEvent>().Target(isLoaded);
        fade.TransitionDelayed(isLoaded, LongestFadeSeconds);

        // If the next stage's data is already there, both loading and adding are skipped.
        // Otherwise loadData fetches it and addStage passes it to the simulation before the old
        // stage goes.
        isLoaded.Transition().Condition(ZoneState.IsNextStageDataLoaded).Target(hasNewTexts);
        isLoaded.Transition().ElseCondition().Target(loadData);

        loadData.Entry(OpenLoadingScreen);
        loadData.Measure("loadNewStageData");
        loadData.Do(activity => GameDesignProviderService.LoadNewStageData(ZoneState.NextStageId, activity));
        loadData.Exit(GameDesignProviderService.UnloadGdBundle);
        loadData.Transition().Target(addStage);

        addStage.Entry(AddStageToZoneSimulation);
        addStage.Transition().Target(hasNewTexts);

        hasNewTexts.Transition().Condition(LocalizationServiceWrapper.ShouldUpdateLocalization).Target(updateTexts);
        hasNewTexts.Transition().ElseCondition().Target(unloadStage);

        updateTexts.Entry(LocalizationServiceWrapper.UpdateLocalization);
        updateTexts.Transition().Target(unloadStage);

        // The steps before this one prepare the stage named by NextStageId. The switch itself
        // happens here, ahead of the nested unloading, and LoadZoneState follows.
        unloadStage.Entry(ZoneState.ExecuteStageSwitch);
        unloadStage.Nest(StageLoadingService.SetupStageUnloadingStateChart);
        unloadStage.Transition().Target(editor.Final());
    }

    private void PublishLoadingTimeResults()
    {
        // With 4 seconds measured, the first pass publishes 4 and sets the field to 0, so later
        // stages report only their dynamic loading time.
        if (_staticAssetLoadingInSec > 0)
            MessageHub.Publish(new StaticAssetsLoadedEvent(_staticAssetLoadingInSec));
        _staticAssetLoadingInSec = 0;
        MessageHub.Publish(new DynamicDataLoadedEvent(SecondsOf(DynamicAssetLoadingTime)));
    }

    private void PublishEvaluateQuestsOnStageEnter()
    {
        if (!_evaluateQuestsOnStageEnter)
            return;
        _evaluateQuestsOnStageEnter = false;
        MessageHub.Publish(new ZoneEvaluateNewQuestStartsAction());
    }

    private void AddStageToZoneSimulation()
    {
        using var measurement = new ProfilingService.ProfilingHandle(nameof(AddStageToZoneSimulation));
        ZoneSimulationService.AddNewStages(GameDesignProviderService.NewStageConfigs, GameDesignProviderService.NewStageData);
        // Cleared last, because the call above still reads both properties.
        GameDesignProviderService.ClearNewStageData();
    }
}
