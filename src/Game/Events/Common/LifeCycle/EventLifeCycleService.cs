namespace Pallmere.Game.Events;

/// <summary>
/// The life cycle of one kind of event on the client: scheduled, announced, running, joined, ended, finished. All kinds have the same
/// chart, and differ in the abstract and virtual members. Nothing is stored, because each start of the game derives the state from the
/// simulation.
/// </summary>
public abstract partial class EventLifeCycleService<TState> : BaseService<TState>, IEventBaseService
    where TState : BaseEventServiceState, new()
{
    // After this time the loading screen closes even if the event hasn't opened.
    private const float LongestWaySeconds = 3;

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeProvider = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public ILoadingScreenService LoadingScreenService = null!;
    [Install] public ISeasonalEventService SeasonalEvents = null!;
    [Install] public IZoneSimulationService ZoneSimulationService = null!;
    [Install] public IEventContainerLoader ContainerLoader = null!;
    [Install] public IEventService EventService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    public int AnnounceDurationInDays { get; init; } = 3;

    /// <summary>The key of the event's name.</summary>
    public string EventName { get; set; } = EventLocaHelper.FallbackLocaKey;

    public UiViewType? StartScreen { get; set; }

    public virtual ZoneEventTimeInfo ActiveEvent => Player.Events.TryGetActiveEvent(EventType, out var active) ? active : default;

    public virtual ZoneEventTimeInfo RunningEvent => Player.Events.TryGetRunningEvent(EventType, Now, out var running) ? running : default;

    public virtual ZoneEventTimeInfo NextEvent => Player.Events.TryGetNextEvent(EventType, Now, out var next) ? next : default;

    protected abstract Key EventType { get; }

    /// <summary>The type under which the event's screens and pictures are loaded, or None if it has none of its own.</summary>
    protected abstract SeasonalEventService.EventType SeasonalEventUiDefinitionType { get; }

    /// <summary>Whether the end is shown. It isn't if the player has done nothing and gets nothing.</summary>
    protected virtual bool HasEndToShow => true;

    protected IZonePlayerInfo Player => InfoService.Player;

    protected DateTime Now => TimeProvider.GetDateTimeNow();

    public abstract bool IsEventFeatureFlagEnabled();

    public abstract bool IsEventFeatureUnlocked();

    public EventStatus GetCurrentStatus() => State.Status;

    public bool TakeWishToEnter()
    {
        var wants = State.WantsToEnter;
        State.WantsToEnter = false;
        return wants;
    }

    public bool HasActiveEvent() => ActiveEvent.EventId.IsValid;

    public bool HasActiveRunningEvent() => HasActiveEvent() && IsActiveEventRunning();

    public bool IsEndAwaited() => GetCurrentStatus() == EventStatus.EventEnded && HasActiveEvent();

    public bool ShouldOpenStartEventPopup() =>
        IsEventFeatureFlagEnabled() && IsEventFeatureUnlocked() && !HasActiveEvent() && IsEventRunning() && IsUiDefinitionLoaded()
        && !(IsActive && State.IsJoining);

    public bool ShouldInviteUnasked() => ShouldOpenStartEventPopup() && RunningEvent.EndTime - Now >= EventCalendar.LeastTimeToPlay;

    public bool Invite()
    {
        var isInvited = StartScreen != null && ShouldOpenStartEventPopup();
        if (isInvited)
            MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(StartScreen!));
        return isInvited;
    }

    public bool ShouldOpenEndEventPopup() =>
        IsEventFeatureFlagEnabled() && HasActiveEvent() && !IsActiveEventRunning()
        && State.DailyRankingEventModule?.IsMissingLastDailyRanking() != true
        && State.EndRankingEventModule?.IsMissingEndRanking() != true
        && HasEndToShow;

    public bool ShouldOpenDailyEventRankingRewardPopup() =>
        IsEventFeatureFlagEnabled() && HasActiveEvent() && State.DailyRankingEventModule?.HasDailyRankingReward() == true;

    public bool IsEventContainerLoaded() => IsEventRunning() && ZoneSimulationService.IsStageContainerLoaded(RunningEvent.EventId);

    public void LoadEventDataContainer(IStateChartDoActivity activity) => LoadContainer(RunningEvent.EventId, activity);

    public bool ShouldHandleForwardTimeEvent(Key eventType)
    {
        if (eventType != EventType)
            return false;
        if (!IsActiveEventRunning())
            return true;
        StopTimedTask();
        StartEventEndingTimer();
        SetVisible(RunningEvent);
        return false;
    }

    /// <summary>Publishes the current step again after developers' tools have changed the schedule.</summary>
    public void PublishAppropriateEventFromScheduleEventCheat()
    {
        if (IsEventRunning())
            Publish(EventStatus.EventRunning);
        else if (IsNextEventAnnounced())
            Publish(EventStatus.EventAnnounced);
    }

    /// <summary>Publishes the kind's own message for a step: announced, running, loaded, ended, finished or disabled.</summary>
    protected abstract void PublishOwn(EventStatus step);

    /// <summary>Publishes the zone action that joins the running event. This is only called while there is one.</summary>
    protected abstract void PublishParticipateAction();

    protected virtual DailyRankingEventModule? CreateDailyRankingModule() => null;

    protected virtual EndRankingEventModule? CreateEndRankingModule() => null;

    protected virtual bool IsActiveEventRunning() => !Player.Events.IsActiveEventOver(EventType, Now);

    protected bool IsEventRunning() => RunningEvent.EventId.IsValid;

    protected bool IsNextEventScheduled() => NextEvent.EventId.IsValid;

    protected bool IsNextEventAnnounced() => IsNextEventScheduled() && (NextEvent.StartTime - Now).Days < AnnounceDurationInDays;

    protected void SetEventActiveAndLoadedStatus() => State.Status = EventStatus.EventActiveAndLoaded;

    protected void PublishEventLoadedEvent() => Publish(EventStatus.EventActiveAndLoaded);

    /// <summary>Loads a container. Nothing is loaded for an invalid id.</summary>
    protected void LoadContainer(EntityId containerId, IStateChartDoActivity activity)
    {
        if (containerId.IsValid)
            ContainerLoader.Load(containerId, activity);
        else
            activity.Complete();
    }

    /// <summary>
    /// Tells the player that the end is awaited, or when the event begins. If it has begun already, the invitation opens instead.
    /// </summary>
    protected void ExplainAbsence()
    {
        if (State.IsJoining || Invite())
            return;
        if (IsEndAwaited())
        {
            ShowNotice("Events.End.waiting");
        }
        else if (NextEvent is { EventId.IsValid: true } next)
        {
            var wait = StringViewFormatter.TimeToString((long)(next.StartTime - Now).TotalSeconds).TrimEnd();
            MessageHub.Publish(new ShowNotificationTextEvent(
                Loca.GetText("Events.begins", Loca.GetText(EventName), wait), SpawnPositions.Center, FloatingTime: 2));
        }
        else
        {
            ShowNotice("ChestEventNotRunningText");
        }
    }

    protected void ShowNotice(string textKey) =>
        MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText(textKey), SpawnPositions.Center, FloatingTime: 1));

    /// <summary>Travels to the stage in the next late update, or tells the player that this is the current stage.</summary>
    protected void TravelTo(EntityId stageId)
    {
        if (Player.Stage.CurrentStage == stageId)
            ShowNotice("ChapterMaps.AlreadyOnStage");
        else
            MessageHub.PublishDeferred(new ZoneState.RequestStageSwitchAction(stageId));
    }

    /// <typeparam name="TDetermined">The message that the simulation has stored the day's rank.</typeparam>
    /// <param name="day">Returns the oldest day whose rank isn't known yet.</param>
    protected DailyRankingEventModule DailyRanking<TDetermined>(
        EventModel model, Func<int> day, Func<bool> hasReward, RankingRetries? retries = null)
        where TDetermined : IMessage =>
        new(RankingRequest.Until<TDetermined>(onFail => model.RequestDailyRanking(ActiveEvent.EventId, day(), null, onFail), retries))
        {
            IsMissingDailyRanking = () => Player.EventRanking.IsMissingEventDailyRanking(EventType, Now),
            IsMissingLastDailyRanking = () => Player.EventRanking.IsMissingEventLastDailyRanking(EventType, Now),
            HasDailyRankingReward = hasReward,
        };

    protected EndRankingEventModule EndRanking<TDetermined>(EventModel model, RankingRetries? retries = null)
        where TDetermined : IMessage =>
        new(RankingRequest.Until<TDetermined>(onFail => model.RequestEndRanking(ActiveEvent.EventId, null, onFail), retries),
            () => Player.EventRanking.IsMissingEventEndRanking(EventType));

    private bool IsUiDefinitionLoaded() =>
        SeasonalEventUiDefinitionType == SeasonalEventService.EventType.None
        || SeasonalEvents.GetLoadedEventUiDefinitionId(SeasonalEventUiDefinitionType) is { } loaded
        && (loaded == RunningEvent.EventId || !loaded.IsValid);

    private void Publish(EventStatus step)
    {
        PublishOwn(step);
        MessageHub.PublishDeferred(new EventStateChanged(EventType, step));
    }

    private void LoadEventUiDefinition(IStateChartDoActivity activity)
    {
        if (HasActiveEvent())
            SetVisible(ActiveEvent);
        else if (IsEventRunning())
            SetVisible(RunningEvent);
        else if (IsNextEventAnnounced())
            SetVisible(NextEvent);
        else
            ResetVisibleEvent();
        SeasonalEvents.UpdateLoadedEventUiDefinition(SeasonalEventUiDefinitionType, activity);
    }

    private void SetVisible(ZoneEventTimeInfo shown) =>
        SeasonalEvents.SetEventVisibleForPlayer(SeasonalEventUiDefinitionType, shown.EventId, shown.StartTime, shown.EndTime);

    private void ResetVisibleEvent()
    {
        SetVisible(default);
        SeasonalEvents.UnloadLoadedEventUiDefinition(SeasonalEventUiDefinitionType);
    }

    private bool MustLoadContainer() =>
        InfoService.GameDesign.StageConfigs.TryGet(RunningEvent.EventId) != null && !IsEventContainerLoaded();

    private void ShowLoadingScreen()
    {
        State.IsLoadingScreenOpen = true;
        LoadingScreenService.ShowLoadingScreen(LoadingCategory.InitialBoot);
    }

    /// <summary>
    /// Hides the loading screen, unless the player is on the way to the event. It then stays until the event is open, because the farm
    /// would show for a moment in between.
    /// </summary>
    private void HideLoadingScreen()
    {
        if (State.IsLoadingScreenOpen && State.WantsToEnter && HasActiveEvent())
            TimedTaskService.AddTask(LongestWaySeconds, _ => LoadingScreenService.CloseLoadingScreen());
        else if (State.IsLoadingScreenOpen)
            LoadingScreenService.CloseLoadingScreen();
        State.IsLoadingScreenOpen = false;
    }

    private void PublishEventEndedEvent()
    {
        Publish(EventStatus.EventEnded);
        MessageHub.PublishDeferred(new EventEndedGeneralEvent());
    }

    private void RenewTimes() => EventService.RenewTimes(EventType);

    // Both times are one tick later, because exactly at that moment an event isn't announced or over yet.
    private void StartEventAnnounceTimer() => StartTimer(NextEvent.StartTime.AddDays(-AnnounceDurationInDays).AddTicks(1));

    private void StartEventEndingTimer()
    {
        if (IsEventRunning())
            StartTimer(RunningEvent.EndTime.AddTicks(1));
    }

    // The computer may have slept through the start.
    private void StartEventStartingTimer() => StartTimer(IsEventRunning() ? Now : NextEvent.StartTime);

    private void StartTimer(DateTime due) =>
        State.TimedTask = TimedTaskService.AddTask(due, _ => State.Statemachine.Trigger(_timedTaskFinishedEvent));

    protected void StopTimedTask() => TimedTaskService.RemoveTask(ref State.TimedTask);

    private void StartTimerForNextEventDay() => State.NextEventDayTask =
        TimedTaskService.AddTask((float)Player.Events.GetSecondsUntilNextEventDay(EventType, Now), _ => OnEventDayChanged());

    private void StopTimerForNextEventDay() => TimedTaskService.RemoveTask(ref State.NextEventDayTask);

    private void OnEventDayChanged()
    {
        // The timer for the event's end may have fired in the same check.
        if (State.Status == EventStatus.EventEnded)
            return;
        if (RepeatsDayTimer && IsActiveEventRunning())
            StartTimerForNextEventDay();
        PublishEventDayPassed();
        State.Statemachine.Trigger(_eventDayPassedEvent);
    }
}
