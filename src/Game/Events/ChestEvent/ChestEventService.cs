/*
 * Runs the chest event on the client. State charts load the event's quest container and, while the
 * event runs, its scene, whose view is kept in State for the event's screen. OpenChestEvent
 * depends on the status that the chart sets once the scene is loaded. A timer announces each new
 * daily prize and then sets itself again, and completing the event's quest line requests its
 * reset. Leaving the running state removes the timer, and leaving the loaded state unloads the
 * scene.
 */
namespace Pallmere.Game.Events;

/// <inheritdoc cref="IChestEventService"/>
public sealed class ChestEventService
    : AbstractEventBaseService<ChestEventService.ChestEventServiceState, ZoneChestEventConfig>, IChestEventService
{
    [Install] public IAssetService AssetService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    public required UiViewType ChestEventScene { get; init; }

    protected override IZoneEventAdapterInfo<ZoneChestEventConfig> EventLogic => Chests;

    protected override SeasonalEventService.EventType SeasonalEventUiDefinitionType => SeasonalEventService.EventType.ChestEvent;

    private IZoneChestEventInfo Chests => Player.ChestEvents;

    /// <summary>
    /// The checks run from left to right, so the day of the event is looked up after a running
    /// event has been confirmed.
    /// </summary>
    public bool ShouldOpenDailyRewardChestEventPopup() =>
        IsEventFeatureFlagEnabled() && IsEventFeatureUnlocked() && HasActiveRunningEvent() && IsTimeDailyRewardEligible();

    public ChestEventSceneView? GetSceneView() => IsActive ? State.EventScene : null;

    public void OpenChestEvent()
    {
        if (GetCurrentStatus() != EventStatus.EventActiveAndLoaded)
        {
            ExplainAbsence();
            return;
        }

        var building = Chests.GetActiveEventConfig().UpgradableEventBuilding;
        // A default key means that the event needs no building. Otherwise the player must own the
        // building or the type it converts to; if it is still among the rewards, the player is
        // guided to it.
        if (building == default || Owns(building) || Owns(InfoService.Stage.ConvertZoneTypeInfo.GetConvertType(building)))
            MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(ChestEventScene));
        else if (Player.RewardOverview.HasItem(building, 1))
            GuidanceService.GuideMeTo(building);
        else
            ShowBlockedText();
    }

    /// <summary>
    /// The day is passed as a lambda, so it is read when the module asks for it, not when the
    /// module is created.
    /// </summary>
    protected override DailyRankingEventModule CreateDailyRankingModule() => DailyRanking<ZoneChestEventDailyRankingDeterminedEvent>(
        InfoService.Server.ChestEventModel, () =>
            ((IZoneEventDailyRankingAdapterLogic)Chests).DailyRankingDay, Chests.HasDailyRankingReward);

    protected override EndRankingEventModule CreateEndRankingModule() =>
        EndRanking<ZoneChestEventEndRankingDeterminedEvent>(InfoService.Server.ChestEventModel);

    protected override void PublishParticipateAction() => MessageHub.Publish(
        new ZoneParticipateOnChestEventAction { EventType = RunningEvent.EventSubType, EventContainer = RunningEvent.EventId });

    /// <summary>
    /// Skips loading when the quest container is already there: the choice leads straight to the
    /// final state, and otherwise through the load state.
    /// </summary>
    protected override void SetupNoActiveEventLoadAdditionalData(IStateChartEditor editor)
    {
        var choice = editor.Choice("IsEventQuestContainerLoadedChoice");
        var load = editor.State("LoadEventQuestContainer");
        var final = editor.Final();
        editor.Initial().Transition().Target(choice);
        choice.Transition().Condition(IsEventQuestContainerLoaded).Target(final);
        choice.Transition().ElseCondition().Target(load);
        load.Do(activity => LoadContainer(Chests.GetCurrentEventQuestContainer(Now), activity));
        load.Transition().Target(final);
    }

    protected override void SetupActiveEventRunningState(IStateChartStateEditor activeEventRunning)
    {
        activeEventRunning.Entry(StartDailyPriceTimer);
        activeEventRunning.Nest(SetupSceneChart);
        activeEventRunning.EventDelayed<ZoneQuestCompletedEvent>(IsCurrentEventQuestLineCompleted).Effect(ResetEndlessQuests);
        // Without this, the timer could fire after the event's state has been left.
        activeEventRunning.Exit(() => TimedTaskService.RemoveTask(ref State.DailyPriceTask));
    }

    /// <summary>
    /// Loads the scene in two steps, because the config from the first names the scenes for the
    /// second. If no view has arrived by the end, the chart goes to SceneMissing, which logs an
    /// error and has no way out, so the loaded status isn't set.
    /// </summary>
    private void SetupSceneChart(IStateChartEditor editor)
    {
        var config = editor.State("LoadSceneConfig");
        var scene = editor.State("LoadScene");
        var loaded = editor.State("SceneLoaded");
        var missing = editor.State("SceneMissing");

        editor.Initial().Transition().Target(config);
        config.Do(activity => AssetService.LoadAsset<StageScenesConfig>(
            Chests.GetActiveEventType(), AssetCategory.StageScenesConfig, scenes => State.EventSceneConfig = scenes, activity));
        config.Transition().Target(scene);

        scene.Do(LoadScenes);
        scene.Transition().Condition(() => State.EventScene != null).Target(loaded);
        scene.Transition().ElseCondition().Target(missing);

        loaded.Entry(SetEventActiveAndLoadedStatus);
        loaded.Entry(PublishEventLoadedEvent);
        loaded.Exit(UnloadChestEventScene);

        missing.Entry(() => CoreLogger.Error(
            PallmereClientLoggerCategory.PallmereClient_Main, $"The chest event {Chests.GetActiveEventType()} has no scene."));
    }

    private void LoadScenes(IStateChartDoActivity activity)
    {
        // The callbacks keep this state object, so a view that arrives late is stored where its
        // loading began.
        var state = State;
        foreach (var reference in state.EventSceneConfig?.Scenes ?? [])
            AssetService.LoadAssetReference<ChestEventSceneView>(reference, view => state.EventScene = view, activity.Split());
        // Ends this method's own share; each scene has its own through Split. The chart moves on
        // when all shares are complete, which is at once if there is no config or no scene.
        activity.Complete();
    }

    private void UnloadChestEventScene()
    {
        // Hidden before unloading, so the view can still give back the camera, the sun and the
        // weather. This runs on leaving SceneLoaded, where the view and the config are set.
        State.EventScene!.HideChestEventScene();
        foreach (var reference in State.EventSceneConfig!.Scenes)
            AssetService.UnloadScene(reference);
        State.EventScene = null;
    }

    /// <summary>
    /// The default key is refused first, because the converted type may be empty too. A building
    /// counts whether it stands on the stage or lies in the inventory.
    /// </summary>
    private bool Owns(Key type) => type != default
        && (InfoService.Stage.ZoneType.Any(type, exists: true)
            || Player.BuildingInventory.CanRemoveFromInventory(new(type, 1), throwException: false).HasEnough);

    private void ShowBlockedText() => ShowNotice("ChapterMaps.Locked");

    /// <summary>
    /// Day 0 is not eligible. On day 3 the reward is due if the previous one was for day 2, but not
    /// if it was for day 3.
    /// </summary>
    private bool IsTimeDailyRewardEligible() =>
        Chests.GetDayOfActiveEvent(Now) is not 0 and var day && Chests.GetPreviousDailyRewardEventDay() < day;

    private bool IsEventQuestContainerLoaded() => ZoneSimulationService.IsStageContainerLoaded(Chests.GetCurrentEventQuestContainer(Now));

    /// <summary>
    /// Other quest lines also send this message, so the quest must belong to the event's container
    /// and be the last one remaining in its line.
    /// </summary>
    private bool IsCurrentEventQuestLineCompleted(ZoneQuestCompletedEvent message) =>
        Chests.HasActiveEvent() && Player.QuestsInfo.GetQuestStageId(message.QuestId) == Chests.GetActiveEventQuestContainer()
        && Player.QuestsInfo.GetRemainingQuestAmountInQuestLine(message.QuestId) == 0;

    private void ResetEndlessQuests() =>
        MessageHub.PublishDeferred(new ZoneChestEventResetQuestsAction { EntityId = Chests.GetActiveEventQuestContainer() });

    private void StartDailyPriceTimer() =>
        State.DailyPriceTask = TimedTaskService.AddTask(Chests.GetTimeOfNextDailyPrize(Now), OnDailyPriceChanged);

    private void OnDailyPriceChanged(TimedTask task)
    {
        // Ends the chain of timers once no event is running.
        if (!HasActiveRunningEvent())
            return;
        MessageHub.Publish(new DailyPrizeChangedEvent());
        StartDailyPriceTimer();
    }

    public sealed class ChestEventServiceState : BaseEventServiceState
    {
        /// <summary>
        /// A field and not a property, because RemoveTask takes it by reference.
        /// </summary>
        public TimedTask DailyPriceTask;
        public StageScenesConfig? EventSceneConfig;
        public ChestEventSceneView? EventScene;
    }

    public readonly record struct DailyPrizeChangedEvent : IMessage;
}
