namespace Pallmere.Game.Events;

public abstract partial class EventLifeCycleService<TState>
{
    private readonly IStateChartEvent _timedTaskFinishedEvent = StateChartFactory.CreateEvent("evTimedTaskFinished");
    private readonly IStateChartEvent _eventDayPassedEvent = StateChartFactory.CreateEvent("evEventDayPassed");
    private readonly IStateChartEvent _stopServiceEvent = StateChartFactory.CreateEvent("evStopService");

    protected virtual bool HasEventDays => false;

    /// <summary>Whether every new day is noticed. Otherwise only the first one after the start of the game is.</summary>
    protected virtual bool RepeatsDayTimer => false;

    protected override void StartService()
    {
        State.DailyRankingEventModule = CreateDailyRankingModule();
        State.EndRankingEventModule = CreateEndRankingModule();
        State.Statemachine = StateChartFactory.Create(SetupStateChart);
        State.Statemachine.Start();
    }

    protected override void StopService() => State.Statemachine.Trigger(_stopServiceEvent);

    /// <summary>Returns the transition for requests to join: <see cref="OnJoinRequest"/> with the message of this kind of event.</summary>
    protected abstract IStateChartTransitionEditor OnParticipation(IStateChartStateEditor eventRunning);

    /// <param name="keep">Called with the message when it is published, which is one late update before the chart changes its
    /// state.</param>
    protected IStateChartTransitionEditor OnJoinRequest<T>(IStateChartStateEditor eventRunning, Action<T>? keep = null)
        where T : IMessage =>
        eventRunning.EventDelayed<T>(request =>
        {
            keep?.Invoke(request);
            return State.IsJoining = true;
        });

    /// <summary>Returns the transition for the simulation's message that the player's event is finished.</summary>
    protected virtual IStateChartTransitionEditor OnFinished(IStateChartStateEditor activeEventEnded) =>
        activeEventEnded.EventDelayed<ZoneFinishedEventEvent>(finished => finished.EventType == EventType);

    protected virtual void PublishEventDayPassed() { }

    /// <summary>
    /// Adds what happens while the player takes part. Its entry actions run after the status and the timers were set. It sets the status
    /// "loaded" when everything is ready.
    /// </summary>
    protected abstract void SetupActiveEventRunningState(IStateChartStateEditor activeEventRunning);

    protected virtual void SetupActiveEventEndedState(IStateChartStateEditor activeEventEnded) { }

    /// <summary>
    /// Adds anything else that must be loaded before the player joins. If the loading screen is open, it stays until this has completed.
    /// </summary>
    protected virtual void SetupNoActiveEventLoadAdditionalData(IStateChartEditor editor) =>
        editor.Initial().Transition().Target(editor.Final());

    /// <summary>Adds transitions for the time in which no event is running or announced. Those of a subclass are checked first.</summary>
    protected virtual void SetupNothingAnnounced(NothingAnnounced at)
    {
        at.Choice.Transition().Condition(IsNextEventScheduled).Target(at.EventScheduled);
        at.Choice.Transition().ElseCondition().Target(at.NoEvent);
    }

    /// <summary>Adds a state that completes when the screens and pictures of the current event are loaded.</summary>
    protected IStateChartStateEditor LoadingUiDefinition(IStateChartEditor editor, string name)
    {
        var state = editor.State(name);
        var nested = state.Nest();
        var choice = nested.Choice("HasUiDefinitionChoice");
        var load = nested.State("LoadEventUiDefinition");
        var final = nested.Final();
        nested.Initial().Transition().Target(choice);
        choice.Transition().Condition(() => SeasonalEventUiDefinitionType != SeasonalEventService.EventType.None).Target(load);
        choice.Transition().ElseCondition().Target(final);
        load.Do(LoadEventUiDefinition);
        load.Transition()
            .Target(nested.Step("SetupViewTypes", final, () => SeasonalEvents.SetupEventViewTypes(SeasonalEventUiDefinitionType)));
        return state;
    }

    private void SetupStateChart(IStateChartEditor editor) =>
        editor.StateUntil(GetType().Name, _stopServiceEvent).Nest(SetupEventServiceStateChart);

    private void SetupEventServiceStateChart(IStateChartEditor editor)
    {
        var featureActive = editor.Choice("FeatureActiveChoice");
        var disabled = WithStatus(editor.State("EventDisabled"), EventStatus.EventDisabled);
        var featureUnlocked = editor.Choice("SeasonalEventsFeatureUnlockedChoice");
        var locked = editor.State("FeatureLocked");
        var activeChoice = editor.Choice("ActiveEventChoice");
        var active = editor.State("ActiveEvent");
        var notActive = editor.State("NoActiveEvent");

        editor.Initial().Transition().Target(featureActive);
        featureActive.Transition().Condition(IsEventFeatureFlagEnabled).Target(featureUnlocked);
        featureActive.Transition().ElseCondition().Target(disabled);
        disabled.Event<FeatureFlagService.FeatureFlagsUpdatedEvent>().Target(featureActive);

        featureUnlocked.Transition().Condition(IsEventFeatureUnlocked).Target(activeChoice);
        featureUnlocked.Transition().ElseCondition().Target(locked);
        locked.Event<ZoneFeatureUnlockedEvent>().Target(featureActive);

        activeChoice.Transition().Condition(HasActiveEvent).Target(active);
        activeChoice.Transition().ElseCondition().Target(notActive);

        foreach (var state in new[] { active, notActive })
        {
            state.Event<FeatureFlagService.FeatureFlagsUpdatedEvent>(_ => !IsEventFeatureFlagEnabled())
                .Effect(() => Publish(EventStatus.EventDisabled)).Target(disabled);
        }

        active.Nest(SetupActiveEventStateChart);
        active.Transition().Target(notActive);
        notActive.Entry(RenewTimes);
        notActive.Nest(SetupNoActiveEventStateChart);
        notActive.Exit(HideLoadingScreen);
        notActive.Exit(() => State.IsJoining = false);
        notActive.Transition().Target(activeChoice);
    }

    private void SetupActiveEventStateChart(IStateChartEditor editor)
    {
        var load = LoadingUiDefinition(editor, "LoadActiveEventUiDefinition");
        var choice = editor.Choice("ActiveEventRunningChoice");
        var untilTheEnd = editor.State("ActiveEventUntilItsEnd");
        var ended = WithStatus(editor.State("ActiveEventEnded"), EventStatus.EventEnded);

        editor.Initial().Transition().Target(load);
        load.Transition().Target(choice);
        choice.Transition().Condition(IsActiveEventRunning).Target(untilTheEnd);
        choice.Transition().ElseCondition().Target(ended);

        untilTheEnd.Nest(SetupRunningRegions);
        untilTheEnd.Event(_timedTaskFinishedEvent).Effect(PublishEventEndedEvent).Target(ended);

        OnFinished(ended).Effect(() => Publish(EventStatus.EventFinished)).Target(editor.Final());
        SetupActiveEventEndedState(ended);
        ended.Nest(GetEventRankings);
    }

    private void SetupRunningRegions(IStateChartEditor editor)
    {
        var fork = editor.Fork("ActiveEventRunningFork");
        var running = WithStatus(editor.State("ActiveEventRunning"), EventStatus.EventActive);
        var ranking = editor.State("ActiveEventRunningRanking");

        editor.Initial().Transition().Target(fork);
        fork.Transition().Target(running);
        fork.Transition().Target(ranking);

        running.Entry(StartEventEndingTimer);
        if (HasEventDays)
            running.Entry(StartTimerForNextEventDay);
        SetupActiveEventRunningState(running);
        running.Exit(StopTimedTask);
        running.Exit(StopTimerForNextEventDay);

        State.DailyRankingEventModule?.SetupActiveEventRankingStateChart(ranking.Nest(), _eventDayPassedEvent);
    }

    private void GetEventRankings(IStateChartEditor editor)
    {
        var daily = editor.State("ActiveEventEndGetDailyRanking");
        var end = editor.State("ActiveEventEndGetEndRanking");

        editor.Initial().Transition().Target(daily);
        State.DailyRankingEventModule?.SetupActiveEventEndedStateChart(daily.Nest());
        daily.Transition().Target(end);
        State.EndRankingEventModule?.SetupActiveEventEndedStateChart(end.Nest());
        end.Transition().Target(editor.State("WaitForFinishEvent"));
    }

    private void SetupNoActiveEventStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("EventRunningChoice");
        var load = LoadingUiDefinition(editor, "LoadRunningEventUiDefinition");
        var running = WithStatus(editor.State("EventRunning"), EventStatus.EventRunning);
        var notRunning = editor.State("NoEventRunning");

        editor.Initial().Transition().Target(choice);
        choice.Transition().Condition(IsEventRunning).Target(load);
        choice.Transition().ElseCondition().Target(notRunning);
        // The event may have ended while it was loading. No timer would then lead to the next state.
        load.Transition().Condition(IsEventRunning).Target(running);
        load.Transition().ElseCondition().Target(choice);

        running.Entry(StartEventEndingTimer);
        running.Entry(() => Publish(EventStatus.EventRunning));
        running.Event(_timedTaskFinishedEvent)
            .Effect(PublishEventEndedEvent).Effect(() => State.IsJoining = false).Effect(RenewTimes).Target(choice);
        OnParticipation(running).Target(Joining(editor));
        running.Exit(StopTimedTask);

        notRunning.Nest(SetupNoEventRunningStateChart);
        notRunning.Transition().Target(choice);
    }

    private IStateChartVertexEditor Joining(IStateChartEditor editor)
    {
        var choice = editor.Choice("IsEventContainerLoadedChoice");
        var load = editor.State("LoadEventData");
        var loaded = editor.State("EventContainerLoaded");
        var final = editor.Final();

        choice.Transition().NotCondition(IsEventRunning).Target(final);
        choice.Transition().Condition(MustLoadContainer).Target(load);
        choice.Transition().ElseCondition().Target(loaded);

        // A player who only closes the invitation stays on the farm.
        load.Entry(() =>
        {
            if (State.WantsToEnter)
                ShowLoadingScreen();
        });
        load.Do(LoadEventDataContainer);
        load.Transition().Condition(IsEventRunning).Target(loaded);
        load.Transition().ElseCondition().Target(final);

        loaded.Nest(SetupNoActiveEventLoadAdditionalData);
        loaded.Transition()
            .Condition(IsEventRunning)
            .Target(editor.Step("StartParticipating", final, PublishParticipateAction));
        loaded.Transition().ElseCondition().Target(final);
        return choice;
    }

    private void SetupNoEventRunningStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("NoEventStatusChoice");
        var load = LoadingUiDefinition(editor, "LoadAnnouncedEventUiDefinition");
        var announced = WithStatus(editor.State("EventAnnounced"), EventStatus.EventAnnounced);
        var scheduled = editor.State("EventScheduled");
        var loadAfterScheduled = LoadingUiDefinition(editor, "LoadAnnouncedEventUiDefinitionAfterScheduled");
        var noEvent = editor.State("NoEvent");
        var nothingAnnounced = editor.Choice("NothingAnnouncedChoice");
        var final = editor.Final();

        editor.Initial().Transition().Target(choice);
        choice.Transition().Condition(IsNextEventAnnounced).Target(load);
        choice.Transition().ElseCondition().Target(nothingAnnounced);
        load.Transition().Target(announced);

        announced.Entry(StartEventStartingTimer);
        announced.Event(_timedTaskFinishedEvent).Target(final);
        announced.Exit(StopTimedTask);

        scheduled.Entry(ResetVisibleEvent);
        WithStatus(scheduled, EventStatus.EventScheduled).Entry(StartEventAnnounceTimer);
        scheduled.Event(_timedTaskFinishedEvent).Target(loadAfterScheduled);
        scheduled.Exit(StopTimedTask);
        loadAfterScheduled.Transition().Effect(() => Publish(EventStatus.EventAnnounced)).Target(announced);

        noEvent.Entry(ResetVisibleEvent);
        WithStatus(noEvent, EventStatus.NoEvent);
        SetupNothingAnnounced(new NothingAnnounced(editor, nothingAnnounced, scheduled, noEvent, final));
    }

    private IStateChartStateEditor WithStatus(IStateChartStateEditor state, EventStatus status)
    {
        state.Entry(() => State.Status = status);
        return state;
    }

    /// <param name="Final">Leads to the choice that checks whether an event is running.</param>
    protected readonly record struct NothingAnnounced(
        IStateChartEditor Editor, IStateChartVertexEditor Choice, IStateChartStateEditor EventScheduled, IStateChartStateEditor NoEvent,
        IStateChartVertexEditor Final);
}
