namespace Pallmere.Game.Events;

/// <summary>The panel of an event that has its own currency.</summary>
public abstract class AbstractHudSeasonalEventPanelView : AbstractHudEventPanelView
{
    // The scene of an event needs a few frames until it can be shown.
    private const float OpeningSeconds = 0.4f;

    [Install] public IFeatureFlagService FeatureFlagService = null!;
    [Install] public ILoadingScreenService LoadingScreenService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [UiRef] public SceneObject EventAnnouncedUiRoot = null!;
    [UiRef] public TimerWithColor AnnounceTimerText = null!;
    [UiRef] public SceneObject ActiveEventUiRoot = null!;
    [UiRef] public TimerWithColor ActiveTimerText = null!;
    [UiRef(Optional = true)] public EventCurrencyView? Currency;

    protected abstract Key GetActiveEventCurrency();

    protected virtual void ShowActiveEvent()
    {
        ActiveEventUiRoot.ActiveSelf = true;
        EventAnnouncedUiRoot.ActiveSelf = false;
        Currency?.SceneObject.ActiveSelf = true;
        Currency?.Show(GetActiveEventCurrency());
    }

    private void ShowAnnouncedEvent()
    {
        ActiveEventUiRoot.ActiveSelf = false;
        EventAnnouncedUiRoot.ActiveSelf = true;
    }

    protected virtual void StartActiveTimer() => ActiveTimerText.StartTimerUpdate(GetTimeToEventEnd);

    protected virtual void StopActiveTimer() => ActiveTimerText.StopTimerUpdate();

    protected sealed override void SetupPanelChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("EventChoice");
        var active = editor.State("ActiveEvent");
        var running = editor.State("EventRunning");
        var announced = editor.State("EventAnnounced");
        var hidden = editor.State("NothingToShow");

        editor.Initial().Transition().Target(choice);
        choice.Transition().NotCondition(() => Service.IsEventFeatureUnlocked()).Target(hidden);
        choice.Transition().Condition(() => Is(EventStatus.EventActiveAndLoaded)).Target(active);
        choice.Transition().Condition(() => Is(EventStatus.EventRunning) && Service.RunningEvent.EventId.IsValid).Target(running);
        choice.Transition().Condition(() => Service.IsEndAwaited()).Target(running);
        choice.Transition()
            .Condition(() => Is(EventStatus.EventAnnounced) && !FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.HIDE_EVENT_TEASER))
            .Target(announced);
        choice.Transition().ElseCondition().Target(hidden);

        active.Entry(ShowEventButton);
        active.Entry(ShowActiveEvent);
        active.Entry(StartActiveTimer);
        active.Entry(() => StartRoutine(EnterIfAsked()));
        active.Exit(StopActiveTimer);

        running.Entry(ShowEventButton);
        running.Entry(ShowWithoutCurrency);
        running.Exit(ActiveTimerText.StopTimerUpdate);

        announced.Entry(ShowAnnouncedEvent);
        announced.Entry(() => AnnounceTimerText.StartTimerUpdate(GetTimeToNextEvent));
        announced.Entry(ShowEventButton);
        announced.Exit(AnnounceTimerText.StopTimerUpdate);

        foreach (var state in new[] { active, running, announced, hidden })
        {
            state.ChooseAgainOnAnyStep(choice);
            state.Exit(HideEventButton);
        }
    }

    /// <summary>Shows an event that can be joined, or whose end is awaited. The player has no use for its currency.</summary>
    private void ShowWithoutCurrency()
    {
        ActiveEventUiRoot.ActiveSelf = true;
        EventAnnouncedUiRoot.ActiveSelf = false;
        Currency?.SceneObject.ActiveSelf = false;
        ActiveTimerText.StartTimerUpdate(GetTimeToEventEnd);
    }

    /// <summary>
    /// Opens the event as a click on the button would, as soon as the HUD is ready. The loading screen closes when the event is open.
    /// </summary>
    private IEnumerator EnterIfAsked()
    {
        yield return null;
        if (!OpenScreenButton.IsInteractable || !Service.TakeWishToEnter())
            yield break;
        OnButtonClicked();
        TimedTaskService.AddTask(OpeningSeconds, _ => LoadingScreenService.CloseLoadingScreen());
    }

    protected bool Is(EventStatus status) => Service.GetCurrentStatus() == status;
}
