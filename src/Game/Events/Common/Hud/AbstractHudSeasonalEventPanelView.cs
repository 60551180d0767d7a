namespace Pallmere.Game.Events;

/// <summary>The panel of an event with a currency. It looks at its own service again on the status messages of any kind.</summary>
public abstract class AbstractHudSeasonalEventPanelView : AbstractHudEventPanelView
{
    [Install] public IFeatureFlagService FeatureFlagService = null!;
    [UiRef] public SceneObject EventAnnouncedUiRoot = null!;
    [UiRef] public TimerWithColor AnnounceTimerText = null!;
    [UiRef] public SceneObject ActiveEventUiRoot = null!;
    [UiRef] public TimerWithColor ActiveTimerText = null!;
    [UiRef(Optional = true)] public EventCurrencyView? Currency;

    protected abstract ZoneTypeNames.Key GetActiveEventCurrency();

    protected virtual void ShowActiveEvent()
    {
        ActiveEventUiRoot.ActiveSelf = true;
        EventAnnouncedUiRoot.ActiveSelf = false;
        Currency?.Show(GetActiveEventCurrency());
    }

    protected virtual void ShowAnnouncedEvent()
    {
        ActiveEventUiRoot.ActiveSelf = false;
        EventAnnouncedUiRoot.ActiveSelf = true;
    }

    protected virtual void StartActiveTimer() => ActiveTimerText.StartTimerUpdate(GetTimeToEventEnd);

    protected virtual void StopActiveTimer() => ActiveTimerText.StopTimerUpdate();

    protected sealed override void SetupPanelChart(IStateChartEditor editor)
    {
        var featureActive = editor.Choice("FeatureActiveChoice");
        var locked = editor.State("WaitForFeatureActivation");
        var choice = editor.Choice("ActiveEventChoice");
        var active = editor.State("ActiveEvent");
        var loading = editor.State("EventLoading");
        var announced = editor.State("EventAnnounced");
        var nothing = editor.State("NoEventAnnounced");

        editor.Initial().Transition().Target(featureActive);
        featureActive.Transition().Condition(() => Service.IsEventFeatureUnlocked()).Target(choice);
        featureActive.Transition().ElseCondition().Target(locked);
        locked.Event<FeatureFlagService.FeatureFlagsUpdatedEvent>().Target(featureActive);

        choice.Transition().Condition(() => Is(EventStatus.EventActiveAndLoaded)).Target(active);
        choice.Transition().Condition(() => Is(EventStatus.EventActive)).Target(loading);
        choice.Transition()
            .Condition(() => Is(EventStatus.EventAnnounced) && !FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.HIDE_EVENT_TEASER))
            .Target(announced);
        choice.Transition().ElseCondition().Target(nothing);

        active.Entry(ShowEventButton);
        active.Entry(ShowActiveEvent);
        active.Entry(StartActiveTimer);
        active.Entry(() => StartRoutine(EnterIfAsked()));
        active.Exit(StopActiveTimer);
        active.Exit(HideEventButton);

        announced.Entry(ShowAnnouncedEvent);
        announced.Entry(() => AnnounceTimerText.StartTimerUpdate(GetTimeToNextEvent));
        announced.Entry(ShowEventButton);
        announced.Exit(AnnounceTimerText.StopTimerUpdate);
        announced.Exit(HideEventButton);

        ChooseAgain<TileEventService.TileEventEndedEvent>(active, EventStatus.EventEnded);
        ChooseAgain<TileEventService.TileEventLoadedEvent>(loading, EventStatus.EventActiveAndLoaded);
        ChooseAgain<TileEventService.TileEventStartedEvent>(announced, EventStatus.EventRunning);
        ChooseAgain<TileEventService.TileEventAnnounceEvent>(nothing, EventStatus.EventAnnounced);
        // The HUD is back from the start popup before the player has joined.
        ChooseAgain<TileEventService.TileEventLoadedEvent>(nothing, EventStatus.EventActiveAndLoaded);

        void ChooseAgain<TTileMessage>(IStateChartStateEditor state, EventStatus status) where TTileMessage : IMessage
        {
            state.Event<EventStateChanged>(changed => changed.Status == status).Target(choice);
            state.Event<TTileMessage>().Target(choice);
        }
    }

    /// <summary>As a click on the button would, when the HUD that shows it stands.</summary>
    private IEnumerator EnterIfAsked()
    {
        yield return null;
        if (OpenScreenButton.IsInteractable && Service.TakeWishToEnter())
            OnButtonClicked();
    }

    protected bool Is(EventStatus status) => Service.GetCurrentStatus() == status;
}
