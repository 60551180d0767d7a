/*
 * Builds the state chart that drives a cinematic from its start to its end. The outer state
 * TimelineActive holds the nested states and cleans up through FinishCinematic when it is left.
 * Inside, Playing runs one step, and PlayingChoice reads Status to choose what follows: another
 * step, a checkpoint, a timeout, a scene change or the end. Events triggered by ticks and messages
 * lead out of the waits. The conditions read Status and _verdict, so these must be set before an
 * event is triggered.
 */
using static Pallmere.Game.Story.TutorialTimelineStates;

namespace Pallmere.Game.Story;

// This part contains the chart. All steps between two waits are carried out during one of its triggers.
public sealed partial class TutorialTimeline
{
    private static readonly IStateChartEvent PlayEvent = StateChartFactory.CreateEvent("evPlay");
    private static readonly IStateChartEvent CheckpointComplete = StateChartFactory.CreateEvent("evCheckpointComplete");
    private static readonly IStateChartEvent RewindFromCheckpoint = StateChartFactory.CreateEvent("evRewindFromCheckpoint");
    private static readonly IStateChartEvent TimeoutComplete = StateChartFactory.CreateEvent("evTimeoutComplete");
    private static readonly IStateChartEvent SceneLoaded = StateChartFactory.CreateEvent("evSceneLoaded");
    private static readonly IStateChartEvent SceneUnloaded = StateChartFactory.CreateEvent("evSceneUnloaded");
    private static readonly IStateChartEvent EmergencyCancelCinematic = StateChartFactory.CreateEvent("evEmergencyCancelCinematic");
    private static readonly IStateChartEvent UnloadTimeline = StateChartFactory.CreateEvent("evUnloadTimeline");

    private IStateChart? _stateChart;
    private Verdict _verdict;

    private enum Verdict
    {
        Waiting,
        Complete,
        Rewind,
    }

    private void SetupStateChart(IStateChartEditor editor)
    {
        var active = editor.State("TimelineActive");
        var final = editor.Final();
        editor.Initial("Initial").Transition().Target(active);
        // In a checkpoint or a timeout, the next tick sees IsSkipped and goes on. A scene change
        // still has to end by its own event.
        active.EventEffect<FastForwardCinematicAction>(_ => IsSkipped = true);
        // Unloading bypasses the finish state, so it neither sets Status to Finished nor sends
        // ZoneCinematicFinishedAction, but the exit below still cleans up.
        active.Event(UnloadTimeline).Target(final);
        active.Transition().Target(final);
        active.Exit(FinishCinematic);

        var inner = active.Nest();
        var playing = inner.State("Playing");
        var finish = inner.State("FinishCinematic");
        SetupPreparation(inner, playing, finish);
        SetupSteps(inner, playing, finish);
        finish.Entry(() =>
        {
            Status = Finished;
            MessageHub.PublishDeferred(new ZoneCinematicFinishedAction { Cinematic = CinematicId });
        });
        finish.Transition().Target(inner.Final());
    }

    private void SetupSteps(IStateChartEditor editor, IStateChartStateEditor playing, IStateChartStateEditor finish)
    {
        var choice = editor.Choice("PlayingChoice");
        var timeout = editor.State("TimeoutInProgress");
        var loading = editor.State("SceneLoading");
        var unloading = editor.State("SceneUnloading");

        playing.Entry(ProgressTimeline);
        playing.Transition().Target(choice);
        choice.Transition().Condition(() => Status == Playing).Target(playing);
        // The effect has to run before the next choice, which reads the verdict it sets. A
        // checkpoint that is already met thus doesn't enter CheckpointInProgress.
        choice.Transition().Condition(() => Status == CheckpointEncountered).Effect(ValidateConditions)
            .Target(SetupCheckpoint(editor, playing, finish));
        choice.Transition().Condition(() => Status == TimeoutInProgress).Target(timeout);
        choice.Transition().Condition(() => Status == SceneLoading).Target(loading);
        choice.Transition().Condition(() => Status == SceneUnloading).Target(unloading);
        // Finished is the one status left here. ProgressTimeline sets it at the end of the
        // sequence, and Attempt after an exception.
        choice.Transition().Target(finish);

        EachFrameIn(timeout, CheckTimeout);
        timeout.Event(TimeoutComplete).Target(playing);
        loading.Event(SceneLoaded).Target(playing);
        unloading.Event(SceneUnloaded).Target(playing);
    }

    private IStateChartVertexEditor SetupCheckpoint(IStateChartEditor editor, IStateChartStateEditor playing, IStateChartStateEditor finish)
    {
        var choice = editor.Choice("ValidateConditionsChoice");
        var inProgress = editor.State("CheckpointInProgress");
        var rewind = editor.State("RewindConditionsMet");
        var complete = editor.State("CheckpointCompleteDispatchEvent");

        // This condition comes first because a failed check leaves the verdict at Waiting, which
        // would otherwise lead to CheckpointInProgress.
        choice.Transition().Condition(() => Status == Finished).Target(finish);
        choice.Transition().Condition(() => _verdict == Verdict.Complete).Target(complete);
        choice.Transition().Condition(() => _verdict == Verdict.Rewind).Target(rewind);
        choice.Transition().Target(inProgress);

        EachFrameIn(inProgress, UpdateValidationTask);
        inProgress.Event(CheckpointComplete).Target(complete);
        inProgress.Event(RewindFromCheckpoint).Target(rewind);
        inProgress.Event(EmergencyCancelCinematic).Target(finish);
        // The time is already one step past the checkpoint. A checkpoint at 5 leaves 6, so
        // RewindUnits of 3 continues at 3, and RewindUnits of 1 repeats the checkpoint's own step.
        rewind.Entry(() => _player.Time -= _currentCheckpoint!.RewindUnits);
        rewind.Transition().Target(playing);
        complete.Entry(() => MessageHub.Publish(
            new CheckpointCompletedEvent(Guid.Empty, _currentCheckpoint!.CausesTrackingEvent, _currentCheckpoint.TrackingEventName)));
        complete.Transition().Target(playing);
        return choice;
    }

    private void EachFrameIn(IStateChartStateEditor state, Action<float> tick)
    {
        // Both calls get the same delegate, so the exit removes what the entry added, also when
        // the timeline is unloaded during the wait.
        state.Entry(() => _locator.TickProvider.Subscribe(tick, SubscriptionOrigin.Zone));
        state.Exit(() => _locator.TickProvider.Unsubscribe(tick));
    }
}
