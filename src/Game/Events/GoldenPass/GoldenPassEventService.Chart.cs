/*
 * Builds the nested state chart that drives the season's life cycle. The outermost level follows
 * the feature flag, the next one the feature's unlock, and below that the chart splits into a
 * joined season and none. Timers started on entry fire chart events that move it onwards, and the
 * states that start them also remove them on exit. When an inner chart reaches its final state,
 * the surrounding state takes its plain transition, so the conditions are tested afresh. Entering
 * a state made by StateFor writes the status that GetCurrentStatus returns.
 */
namespace Pallmere.Game.Events;

public sealed partial class GoldenPassEventService
{
    /// <summary>
    /// Fired by the timer callbacks in StartEventTimer and StartDailyTasksTimer. The first serves
    /// announcement, start and end alike; its meaning depends on the state that receives it.
    /// </summary>
    private static readonly IStateChartEvent TimedEventTaskFinished = StateChartFactory.CreateEvent("evTimedEventTaskFinished");
    private static readonly IStateChartEvent TimedDailyTaskFinished = StateChartFactory.CreateEvent("evTimedDailyTaskFinished");

    protected override void SetupStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("FeatureActiveChoice");
        var disabled = StateFor(editor, "EventDisabled", GoldenPassEventStatus.EventDisabled);
        var enabled = editor.State("EventFeatureFlagEnabled");

        editor.Initial().Transition().Target(choice);
        choice.Transition().Condition(IsEventFeatureFlagEnabled).Target(enabled);
        choice.Transition().ElseCondition().Target(disabled);
        disabled.On<FeatureFlagService.FeatureFlagsUpdatedEvent>().Target(choice);
        enabled.Nest(SetupFlagEnabled);
        // Leaves only if the flag is now off. An update with the flag still on fails the
        // condition, so the nested state and its timers stay as they are.
        enabled.On<FeatureFlagService.FeatureFlagsUpdatedEvent>(_ => !IsEventFeatureFlagEnabled())
            .Effect(Tell<GoldenPassEventDisabledEvent>).Target(disabled);
    }

    private void SetupFlagEnabled(IStateChartEditor editor)
    {
        var unlockedChoice = editor.Choice("FeatureUnlockedChoice");
        var activeChoice = editor.Choice("ActiveEventChoice");
        var locked = editor.State("FeatureLocked");
        var active = editor.State("ActiveEvent");
        var notActive = editor.State("NoActiveEvent");

        editor.Initial().Transition().Target(unlockedChoice);
        unlockedChoice.Transition().Condition(IsEventFeatureUnlocked).Target(activeChoice);
        unlockedChoice.Transition().ElseCondition().Target(locked);
        // The message doesn't tell here which feature was unlocked, so the condition is tested
        // again and may lead back to FeatureLocked.
        locked.On<ZoneFeatureUnlockedEvent>().Target(unlockedChoice);
        activeChoice.Transition().Condition(HasActiveEvent).Target(active);
        activeChoice.Transition().ElseCondition().Target(notActive);
        active.Nest(SetupActiveEvent);
        // Taken once the finished season has ended the inner chart.
        active.Transition().Target(notActive);
        notActive.Nest(SetupNoActiveEvent);
        // Taken after the player has asked to join. The choice checks whether a season is really
        // joined, and returns to NoActiveEvent if not.
        notActive.Transition().Target(activeChoice);
    }

    private void SetupActiveEvent(IStateChartEditor editor)
    {
        var choice = editor.Choice("ActiveEventRunningChoice");
        var running = StateFor(editor, "ActiveEventRunning", GoldenPassEventStatus.EventActive);
        var ended = StateFor(editor, "ActiveEventEnded", GoldenPassEventStatus.EventEnded);

        editor.Initial().Transition().Target(choice);
        // A joined season may already be over when the chart gets here, for example after a long
        // absence. It then goes straight to the ended state, without timers or a view model.
        choice.Transition().Condition(IsActiveEventRunning).Target(running);
        choice.Transition().ElseCondition().Target(ended);

        // The timer follows the season that the player has joined. If the clock was set back, another season or none may be running now.
        running.Entry(() => StartEndTimer(Now + Pass.GetTimeUntilActiveEventEnd(Now)));
        // The view model lives only as long as this state: it is made anew on entry and dropped on
        // exit, so GoldenPassViewModel is null otherwise.
        running.Entry(() => State.GoldenPassViewModel = new GoldenPassViewModel(InfoService, ShopZoneService));
        running.Nest(SetupDailyTasks);
        running.Event(TimedEventTaskFinished).Effect(Tell<GoldenPassEventEndedEvent>).Target(ended);
        // Also removes the daily timer that the nested chart has started, which could otherwise
        // fire after the season's end.
        running.Exit(StopTimedTasks);
        running.Exit(() => State.GoldenPassViewModel = null);
        // The season stays in the ended state until its finish has been confirmed by this message.
        ended.On<ZoneFinishedGoldenPassEventEvent>().Effect(Tell<GoldenPassEventFinishedEvent>).Target(editor.Final());
    }

    /// <summary>
    /// Runs a loop beside the season's end timer: check, update if needed, wait for the next event
    /// day, check again. The surrounding state leaves it when the season ends.
    /// </summary>
    private void SetupDailyTasks(IStateChartEditor editor)
    {
        var choice = editor.Choice("UpdateDailyTasksChoice");
        var waiting = editor.State("WaitForNextDailyTasks");
        var update = editor.Step("UpdateDailyTasks", waiting, () => MessageHub.Publish(new ZoneUpdateGoldenPassDailyTasksAction()));

        editor.Initial().Transition().Target(choice);
        // Must be tested first. AreDailyTasksOutdated is false for a finished season, so without
        // this branch the chart would go on to wait and start another daily timer.
        choice.Transition().Condition(IsActiveEventOver).Target(editor.State("WaitForEventToFinish"));
        choice.Transition().Condition(AreDailyTasksOutdated).Target(update);
        choice.Transition().ElseCondition().Target(waiting);
        waiting.Entry(StartDailyTasksTimer);
        waiting.Event(TimedDailyTaskFinished).Target(choice);
    }

    private void SetupNoActiveEvent(IStateChartEditor editor)
    {
        var choice = editor.Choice("EventRunningChoice");
        var running = StateFor(editor, "EventRunning", GoldenPassEventStatus.EventRunning);
        var notRunning = editor.State("NoEventRunning");

        editor.Initial().Transition().Target(choice);
        choice.Transition().Condition(IsEventRunning).Target(running);
        choice.Transition().ElseCondition().Target(notRunning);
        // No season is joined here, so the end is taken from the one running by the calendar.
        running.Entry(() => StartEndTimer(Pass.GetRunningEventEndTime(Now)));
        // Goes back to the choice instead of a fixed state, since another season may be running by
        // then.
        running.Event(TimedEventTaskFinished).Effect(Tell<GoldenPassEventEndedEvent>).Target(choice);
        // The inner chart ends even if Participate finds no running season; the outer choice then
        // sorts out where to go.
        running.On<ParticipateOnGoldenPassEventAction>().Target(editor.Step("StartParticipating", editor.Final(), Participate));
        running.Exit(StopTimedTasks);
        notRunning.Nest(SetupNoEventRunning);
        notRunning.Transition().Target(choice);
    }

    private void SetupNoEventRunning(IStateChartEditor editor)
    {
        var choice = editor.Choice("NoEventStatusChoice");
        var announced = StateFor(editor, "EventAnnounced", GoldenPassEventStatus.EventAnnounced);
        var scheduled = StateFor(editor, "EventScheduled", GoldenPassEventStatus.EventScheduled);

        editor.Initial().Transition().Target(choice);
        // An announced season is also a scheduled one, so this test has to come before the wider
        // one, or the announced state couldn't be chosen here.
        choice.Transition().Condition(IsNextEventAnnounced).Target(announced);
        choice.Transition().Condition(IsNextEventScheduled).Target(scheduled);
        choice.Transition().ElseCondition().Target(StateFor(editor, "NoEvent", GoldenPassEventStatus.NoEvent));

        // A computer that has slept may wake up after the start, or even after the end of the last season.
        announced.Entry(() => StartEventTimer(IsEventRunning() || !IsNextEventScheduled() ? Now : Pass.GetNextEventStartTime(Now)));
        announced.Event(TimedEventTaskFinished).Effect(Tell<GoldenPassEventStartedEvent>).Target(editor.Final());
        announced.Exit(StopTimedTasks);
        // With a start on the 10th and 3 days of announcement, the timer is due on the 7th.
        scheduled.Entry(() => StartEventTimer(Pass.GetNextEventStartTime(Now).AddDays(-AnnounceDurationInDays)));
        // Goes directly to announced, not through the choice. With exactly 3 days left,
        // IsNextEventAnnounced is still false, because it compares 3 < 3.
        scheduled.Event(TimedEventTaskFinished).Effect(Tell<GoldenPassEventAnnounceEvent>).Target(announced);
        scheduled.Exit(StopTimedTasks);
    }

    /// <summary>
    /// Creates a state that records its status on entry. States made directly with editor.State
    /// leave the last status as it was.
    /// </summary>
    private IStateChartStateEditor StateFor(IStateChartEditor editor, string name, GoldenPassEventStatus status)
    {
        var state = editor.State(name);
        state.Entry(() => State.Status = status);
        return state;
    }
}
