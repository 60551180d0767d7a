/*
 * Drives a HUD button with a choice between a joined event, an invitation, an announcement and
 * nothing. The entry of each visible state calls Show, which sets icon, lock, guidance and
 * countdown, and every exit stops the timer and hides the button. EventType decides which service
 * is asked and on which stages the button may appear. A click asks the service again: an announced
 * event gets its announcement, and a joined one is entered.
 */
namespace Pallmere.Game.Events;

/// <summary>The button that leads to the multi-stage event or to a timed stage. Before the start, it is locked and counts down.</summary>
public sealed class HudStageEventPanelView : AbstractHudEventPanelView
{
    [Install] public IMultiStageEventService MultiStageEventService = null!;
    [Install] public ITimedStageEventService TimedStageEventService = null!;
    [UiRef] public ZoneTypeImage StageIcon = null!;
    [UiRef] public SceneObject EventLockedIcon = null!;
    [UiRef] public SceneObject GuidanceIndicator = null!;
    [UiRef] public TimerWithColor TimerText = null!;
    [UiRef] public CanvasGroup AlphaTargetCanvasGroup = null!;

    public Key EventType;
    public float UpcomingEventCanvasAlpha = 0.8f;

    /// <summary>
    /// Every key other than the multi-stage event is treated as a timed stage, here and in the
    /// other checks.
    /// </summary>
    protected override IStageEventService Service => IsMultiStage ? MultiStageEventService : TimedStageEventService;

    private bool IsMultiStage => EventType == Key.MultiStageEvent;

    /// <summary>The stage of the multi-stage event to which the player is being led, or an invalid id.</summary>
    private EntityId GuidedStage => IsMultiStage ? DeepLinkGuidanceService.CurrentGuidance.FirstStageIn(Player) : EntityId.Invalid;

    protected override void SetupPanelChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("EventChoice");
        var active = editor.State("ActiveEvent");
        var running = editor.State("EventRunning");
        var announced = editor.State("EventAnnounced");
        var hidden = editor.State("NothingToShow");

        editor.Initial().Transition().Target(choice);
        // Has to come first, because the conditions below don't look at the feature flag, the
        // unlocking or the current stage.
        choice.Transition().NotCondition(IsOffered).Target(hidden);
        // An awaited end keeps the button in this state even when there is no active running
        // event.
        choice.Transition().Condition(() => Service.HasActiveRunningEvent() || Service.IsEndAwaited()).Target(active);
        choice.Transition().Condition(IsInvited).Target(running);
        choice.Transition().Condition(IsAnnounced).Target(announced);
        choice.Transition().ElseCondition().Target(hidden);

        active.Entry(() => Show(Service.ActiveEvent.EventId, isLocked: false, GetTimeToEventEnd));
        running.Entry(() => Show(Service.RunningEvent.EventId, isLocked: false, GetTimeToEventEnd));
        announced.Entry(() => Show(Service.NextEvent.EventId, isLocked: true, GetTimeToNextEvent));
        // IsOffered depends on the current stage, so a hidden button has to choose again after the
        // player has travelled.
        hidden.Event<ZoneStageSwitchedEvent>().Target(choice);
        foreach (var state in new[] { active, running, announced, hidden })
        {
            state.ChooseAgainOnAnyStep(choice);
            state.Exit(TimerText.StopTimerUpdate);
            state.Exit(HideEventButton);
        }
    }

    protected override void OnButtonClicked()
    {
        if (IsAnnounced())
        {
            var stage = Service.GetFirstStage(Service.NextEvent.EventId);
            // A timed stage is announced by the name of its stage, the multi-stage event by its
            // own name.
            ShowAnnouncement(stage, IsMultiStage ? Service.EventName : Player.Stage.GetStageName(stage));
        }
        else if (Service.GetCurrentStatus() is EventStatus.EventActive or EventStatus.EventActiveAndLoaded)
        {
            // A stage to which the player is being led takes precedence over the active one. For a
            // timed stage the id is invalid, so it is entered the normal way.
            if (GuidedStage is { IsValid: true } guided)
                MultiStageEventService.EnterEventStage(guided);
            else
                Service.EnterActiveStage();
            GuidanceIndicator.ActiveSelf = false;
        }
    }

    /// <summary>The status stays for a moment after the event's end, so the running event is checked too.</summary>
    private bool IsInvited() => Service.GetCurrentStatus() == EventStatus.EventRunning && Service.RunningEvent.EventId.IsValid;

    private bool IsAnnounced() => Service.GetCurrentStatus() == EventStatus.EventAnnounced && Service.NextEvent.EventId.IsValid;

    private bool IsOffered() => Service.IsEventFeatureFlagEnabled() && Service.IsEventFeatureUnlocked() && FitsCurrentStage();

    /// <summary>
    /// The home stage suits both kinds. Elsewhere the stage's type decides: on a timed stage only
    /// the timed stage's button fits, on an exploration stage only that of the multi-stage event,
    /// and on other types neither.
    /// </summary>
    private bool FitsCurrentStage() => Player.Stage.CurrentStage == EntityIdConstants.HomeStage
        || Player.Stage.GetStageType(Player.Stage.CurrentStage) switch
        {
            ZoneStageType.Exploration or ZoneStageType.MultiStageEventStage => IsMultiStage,
            ZoneStageType.TimedStage => !IsMultiStage,
            _ => false,
        };

    private void Show(EntityId eventId, bool isLocked, Func<TimeSpan> timeLeft)
    {
        StageIcon.SetEntityId(Service.GetFirstStage(eventId));
        // Set in both cases, because the canvas group can still have the lower alpha of an
        // announcement when the event starts.
        AlphaTargetCanvasGroup.Alpha = isLocked ? UpcomingEventCanvasAlpha : 1;
        EventLockedIcon.ActiveSelf = isLocked;
        // A locked event never shows the indicator, even if guidance already points to one of its
        // stages.
        GuidanceIndicator.ActiveSelf = !isLocked && GuidedStage.IsValid;
        ShowEventButton();
        TimerText.StartTimerUpdate(timeLeft);
    }
}
